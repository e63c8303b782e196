-- The hero's costumes and pets, by their numbers: name and drawing of each. earned: what the store's card asks for; vyres: it costs them.
costumes = {
  { "JoseonArcher", "hero/hero-joseon", title = "JoseonCharacter" },
  { "HolyArcher0", "hero/hero-holy0" },
  { "DarkArcher0", "hero/hero-dark0" },
  { "HolyArcher1", "hero/hero-holy1", vyres = true },
  { "DarkArcher1", "hero/hero-dark1", vyres = true },
  { "GoldenArcher0", "hero/hero-golden0" },
  { "GoldenArcher1", "hero/hero-golden1", vyres = true },
  { "RangerArcher", "hero/hero-ranger", earned = "CashShop/SkeletonKnightGetNeads" },
  { "ArcherGod", "hero/hero-god", earned = "CashShop/ZeruvazoCondition" },
  { "HalfMaskArcher", "hero/hero-half-mask" },
  { "ChristmasArcher", "hero/hero-christmas", earned = "CashShop/SantaKnightGetNeads" },
}
pets = {
  { "LittleAngel", "pet/little-angel" }, { "LittleDevil", "pet/little-devil" }, { "LittleGrimReaper", "pet/little-grim-reaper" },
  { "SoulFairy", "pet/soul-fairy" }, { "FireFairy", "pet/fire-fairy" }, { "WaterFairy", "pet/water-fairy" },
  { "LightningFairy", "pet/lightning-fairy" }, { "LittleDemonDragon", "pet/little-demon-dragon" }, { "TornadoFairy", "pet/tornado-fairy" },
  { "MerchantFairy", "pet/merchant-fairy" },
  { "ChristmasTreeFairy", "pet/christmas-tree-fairy", earned = "CashShop/ChristmasTreeFairyGetNeads" },
  { "LittleRudolph", "pet/little-rudolph", earned = "CashShop/LittleRudolphGetNeads" },
}
