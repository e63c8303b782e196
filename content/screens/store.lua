-- The store tab: two long lists of cards.
local UI = "InAppShopUI."
tag_colors { ["5F1418"] = "ffc4bc" }

-- ---- cards: a name, a picture, a few words, buttons
local function card(name, picture, title, info, ...)
  return image { name, picture = "frame/card", color = 0x4a5788, size = { 398, 402 },
    text { "Text_Name", key = "CashShop/" .. title, top = { 0, -18, -36, 42 }, font = 33, color = gold },
    image { picture = picture, top = { 0, -66, 138, 138 } }, info, { ... } }
end
local function about(key)
  return text { "Text_Value", key = "CashShop/" .. key, top = { 0, -207, -30, 84 }, font = 27, color = soft, wrap = true }
end
local function buy(sample, operation, n)
  return button { "Button_Buy", sample = sample, bottom = { 0, 18, -48, 90 }, font = 30, dye = "gold",
    click = n and { UI .. operation, n } or UI .. operation }
end
local function pay(sample, operation, n)                   -- in Vyre
  return image { "Button_Buy", picture = "frame/button-gold", bottom = { 0, 18, -48, 90 }, click = { UI .. operation, n },
    image { picture = "icon/vyre", left = { 66, 6, 54, 54 } },
    text { "Text", sample = sample, center = { 33, 6, 180, 54 }, font = 36, edge = 4 } }
end
local function own(operation, n)                           -- in its place, once it is owned
  return button { "Button_Equip", sample = "{Inventory/Release}", bottom = { 0, 18, -48, 90 }, font = 33, off = true,
    click = { UI .. operation, n } }
end
local function corner(t)                                   -- a small button on a card's picture
  t.topright, t.over = t.topright or { -12, -66, 84, 84 }, true
  return button(t)
end
local function question(operation)
  return corner { "Info", text = "?", font = 42, dye = "slate", click = { UI .. operation, true } }
end

-- ---- costumes and passes
local upper = { "Contents", row = 12,
  image { "EventShop", picture = "frame/card", color = 0x4a5788, size = { 398, 402 }, off = true,       -- a door for keys and pads
    text { key = "ItemUsingItem/Snowflake", top = { 0, -18, -36, 42 }, font = 33, color = gold },
    image { picture = "icon/snowflake", top = { 0, -78, 180, 180 } },
    button { key = "ShopUI/Shop", bottom = { 0, 18, -48, 90 }, font = 33, click = "EventShopUI.OpenFromMenu" } },
  card("RemoveAds", "icon/treasure", "RemoveAdsTitle", about "RemoveAdsContents", buy("US$ 9.99", "PurchaseRewardAdsPass")),
  card("AutoUsePotion", "icon/potion-health", "AutoUsePotionTilte", about "AutoUsePotionInfo", buy("US$ 4.99", "PurchaseAutoUsePotion")) }
for model, row in ipairs(costumes) do
  local title, ask = row.title or row[1], row.vyres and pay or buy
  upper[#upper + 1] = card(row[1] .. "Costume", row[2], title .. "Title", about(title .. "Info"),
    ask(row.vyres and "200,000" or row.earned or "US$ 9.99", "PurchaseCostume", model),
    (row.vyres or row.earned) and own("PurchaseCostume", model) or false)
end
upper[#upper + 1] = card("StartPotionPakage", "icon/brew", "StartPotionTitle", about "StartPotionInfo",
  buy("US$ 0.99", "PurchaseStartingPotionSet"), question "SetStartPotionPackPopupPanel")

-- ---- Vyre, gold, pets
local lower = { "Contents", row = 12 }
for pack = 1, 5 do
  lower[#lower + 1] = image { "Gem" .. pack - 1, picture = "frame/card", color = 0x4a5788, size = { 398, 402 },
    text { "Text_Name", sample = "150,000", top = { 0, -18, -36, 48 }, font = 42, color = cyan },
    image { picture = "icon/vyre-set" .. pack - 1, top = { 0, -72, 120 + 12 * pack, 120 + 12 * pack } },
    box { "PlusGem", top = { 0, -240, -36, 42 },
      text { "Text", sample = "{CashShop/BuyGemFirstBonus|BuyGemBonus 150000}", center = { 0, 0, 0, 0 }, font = 30, color = good } },
    buy("US$ 59.99", "PurchaseGem", pack - 1) }
end
for pack = 1, 2 do
  lower[#lower + 1] = image { "Gold" .. pack, picture = "frame/card", color = 0x4a5788, size = { 398, 402 },
    text { "Text_Value", sample = longest.amount .. " {Informations/Gold}", top = { 0, -18, -36, 48 }, font = 39, color = gold },
    image { picture = "icon/gold-set" .. pack, top = { 0, -72, 138, 138 } },
    text { "Text_Tower", sample = "{CashShop/GoldContents {tower} {Stage/Floor 5} ({difficulty})}", top = { 0, -216, -42, 72 }, font = 27,
      color = soft, wrap = true },
    buy("US$ 5.99", "PurchaseTowerGolds", pack - 1) }
end
for n, row in ipairs(pets) do
  lower[#lower + 1] = card(row[1] .. "Pet", row[2], row[1] .. "PetTitle", about(row[1] .. "PetInfo"),
    buy(row.earned or "US$ 9.99", "PurchasePet", n - 1), row.earned and own("PurchasePet", n - 1) or false,
    row[1] == "MerchantFairy" and corner { "AutoSellBt", sample = "{ShopUI/Auto}", font = 24, topright = { -12, -66, 126, 84 },
      dye = "slate", off = true, click = "AutoSellRatingUI.ClickAutoSellRatingPanel" },
    n == 1 and question "SetPetInfoPopupPanel")
end

-- ---- the tab and its popups
scene("Canvas/OptionPanel", box { "CashShopPanel", center = { 0, 0, 1884, 1044 }, off = true,
  box { "Panel",
    scroll { "UpScrollRect", topleft = { 48, -168, 1788, 402 }, box(upper) },
    scroll { "DownScrollRect", topleft = { 48, -588, 1788, 402 }, box(lower) } } })
scene("Canvas2/OptionPanel",
  popup { "PetInfoPanel", box = { 1050, 570 }, title = "CashShop/AboutPets", closes = { UI .. "SetPetInfoPopupPanel", false },
    text { "Text_Info", key = "CashShop/PetInfo", center = { 0, -30, -120, -180 }, wrap = true, font = 42 } },
  popup { "StartPotionPackPanel", box = { 1050, 810 }, title = "CashShop/StartPotionTitle",
    closes = { UI .. "SetStartPotionPackPopupPanel", false },
    text { "Text_Info", sample = "Potion of Speed: faster for 10 minutes.", center = { 0, -30, -120, -180 }, wrap = true, font = 39 } })
scene("GameManager", { StoreService {} })

texts("CashShop", {
  InitPurchaseMent = "Buying {TARGET}",
  StoreClosed = "The store cannot be reached.",
  BuyImpossible = "You cannot carry more Vyre.",
  VyreBuyComplete = "TARGET0 Vyre are yours. Thank you!",
  GoldBuyComplete = "TARGET0 gold is yours. Thank you!",
  StartPotionBuyComplete = "The potions are in your bag.",
  ArtifactMaterialsBuyComplete = "The materials are in your bag.",
  RemoveAdsBuyComplete = "Rewards now come without advertisements.",
  AutoUsePotionBuyComplete = "From now on you drink potions automatically.",
  CostumeBuyComplete = "{TARGET} is yours!",
  Neads5InvenSlot = "The bag needs {TARGET} free slots.",
  NeadsHaveSnowflake = "This takes {TARGET} snowflakes.",
  NeadsChristmasEventDate = "It only comes at Christmas.",
  ZeruvazoConditionMent = "Beat the {TARGET} five times in all.",
  Gems = " Vyre",
  BuyComplete = "Yours",
  GoldContents = "From TARGET0",
  BuyGemFirstBonus = "First time: +{TARGET}",
  BuyGemBonus = "Bonus: +{TARGET}",
  RemoveAdsCost = "US$ 9.99",
  AutoUsePotionCost = "US$ 4.99",
  AutoUsePotionSettings = "Settings",
  StartPotionCost = "US$ 0.99",
  SatgatCharecterCost = "US$ 4.99",
  HolyArcher0Cost = "US$ 9.99",
  DarkArcher0Cost = "US$ 9.99",
  GoldenArcher0Cost = "US$ 14.99",
  HalfMaskArcherCost = "US$ 19.99",
  AllPetCost = "US$ 4.99",
  AllPetCost2 = "US$ 7.99",
  SkeletonKnightGetNeads = "Clear Hell",
  ZeruvazoCondition = "Slay 5 Dark Lords",
  SantaKnightGetNeads = "200 snowflakes",
  LittleRudolphGetNeads = "100 snowflakes",
  ChristmasTreeFairyGetNeads = "A Christmas gift",
  Gem0Cost = "US$ 0.99",
  Gem1Cost = "US$ 4.99",
  Gem2Cost = "US$ 12.99",
  Gem3Cost = "US$ 29.99",
  Gem4Cost = "US$ 59.99",
  Gold1Cost = "US$ 2.99",
  Gold2Cost = "US$ 5.99",
  RemoveAdsTitle = "Reward pass",
  RemoveAdsContents = "Every reward, no advertisements",
  AutoUsePotionTilte = "Potion belt",
  AutoUsePotionInfo = "Drinks potions when you need them",
  StartPotionTitle = "First potions",
  StartPotionInfo = "Ten each of five potions",
  StartPotionPackInfoContents = "{move}\n{moveInfo}\n{exp}\n{expInfo}\n{gold}\n{goldInfo}\n{drop}\n{dropInfo}\n{resur}\n{resurInfo}",
  JoseonCharacterTitle = "Wanderer",
  JoseonCharacterInfo = "Movement speed +20%",
  HolyArcher0Title = "Acolyte",
  HolyArcher0Info = "Items found +15%",
  DarkArcher0Title = "Shadow",
  DarkArcher0Info = "Critical chance +15%",
  HolyArcher1Title = "Archangel",
  HolyArcher1Info = "Items found +20%",
  DarkArcher1Title = "Night Lord",
  DarkArcher1Info = "Critical damage +20%",
  GoldenArcher0Title = "Golden Archer",
  GoldenArcher0Info = "Items found +25%",
  GoldenArcher1Title = "Golden King",
  GoldenArcher1Info = "Skills 20% stronger and ready 10% sooner",
  RangerArcherTitle = "Ranger",
  RangerArcherInfo = "Ignores 10% of resistance",
  ArcherGodTitle = "God of Archers",
  ArcherGodInfo = "Soul swords, and dashes ready 0.5 s sooner",
  HalfMaskArcherTitle = "Half Mask",
  HalfMaskArcherInfo = "Attack +20% in the Hour of the Archer",
  ChristmasArcherTitle = "Santa",
  ChristmasArcherInfo = "Items found +10%",
  LittleAngelPetTitle = "Little Angel",
  LittleAngelPetInfo = "Blocks one hit every 20 s",
  LittleDevilPetTitle = "Little Devil",
  LittleDevilPetInfo = "Burns monsters with a beam",
  LittleGrimReaperPetTitle = "Little Reaper",
  LittleGrimReaperPetInfo = "Strikes monsters down",
  SoulFairyPetTitle = "Soul Fairy",
  SoulFairyPetInfo = "Soul skills +20%",
  FireFairyPetTitle = "Fire Fairy",
  FireFairyPetInfo = "Fire skills +20%",
  WaterFairyPetTitle = "Water Fairy",
  WaterFairyPetInfo = "Ice skills +20%",
  LightningFairyPetTitle = "Lightning Fairy",
  LightningFairyPetInfo = "Lightning skills +20%",
  LittleDemonDragonPetTitle = "Little Dragon",
  LittleDemonDragonPetInfo = "Damage to bosses +20%",
  TornadoFairyPetTitle = "Wind Fairy",
  TornadoFairyPetInfo = "Movement speed +25%",
  MerchantFairyPetTitle = "Merchant Fairy",
  MerchantFairyPetInfo = "Sells what you don't need",
  ChristmasTreeFairyPetTitle = "Tree Fairy",
  ChristmasTreeFairyPetInfo = "Gathers what lies near",
  LittleRudolphPetTitle = "Little Rudolph",
  LittleRudolphPetInfo = "Movement speed +20%",
  PetInfo = "Up to four pets follow you. They pull in what lies on the floor and pick it up, and each helps in its own way. " ..
    "When all four places are taken, a new pet takes over the place that changed last.",
  AboutPets = "About pets",
  AutoSellTip = "The fairy sells what you pick up, if its kind is ticked.",
  Closed = "Closed",
  ClosedMent = "Not for sale here. You will find plenty in the towers.",
  Free = "Free",
})
texts("Inventory", {
  AlreadyBuyItem = "You have bought this already.",
})
texts("Stage", {
  NeadsClearDifficult = "First clear {TARGET}.",
})
