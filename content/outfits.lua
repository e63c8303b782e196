-- The hero's costumes and pets, by their numbers: the name of each, and its drawing. earned, vyres: what the store's card asks for it.
costumes = {
  { "JoseonArcher", "hero/hero-joseon", title = "JoseonCharacter" },
  { "HolyArcher0", "hero/hero-holy0" },
  { "DarkArcher0", "hero/hero-dark0" },
  { "HolyArcher1", "hero/hero-holy1", vyres = "12,000" },
  { "DarkArcher1", "hero/hero-dark1", vyres = "12,000" },
  { "GoldenArcher0", "hero/hero-golden0" },
  { "GoldenArcher1", "hero/hero-golden1", vyres = "200,000" },
  { "RangerArcher", "hero/hero-ranger", earned = "CashShop/SkeletonKnightGetNeads" },
  { "ArcherGod", "hero/hero-god", earned = "CashShop/ZeruvazoCondition" },
  { "HalfMaskArcher", "hero/hero-half-mask" },
  { "ChristmasArcher", "hero/hero-christmas", earned = "CashShop/SantaKnightGetNeads" },
}
pets = {
  { "LittleAngel", "pet/little-angel" }, { "LittleDevil", "pet/little-devil" }, { "LittleGrimReaper", "pet/little-grim-reaper" },
  { "SoulFairy", "pet/soul-fairy" }, { "FireFairy", "pet/fire-fairy" }, { "WaterFairy", "pet/water-fairy" },
  { "LightningFairy", "pet/lightning-fairy" }, { "LittleDemonDragon", "pet/little-demon-dragon" }, { "TornadoFairy", "pet/tornado-fairy" },
  { "MerchantFairy", "pet/merchant-fairy" }, { "ChristmasTreeFairy", "pet/christmas-tree-fairy" },
  { "LittleRudolph", "pet/little-rudolph" },
}
