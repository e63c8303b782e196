-- The store tab: two long lists of cards.
local UI = "InAppShopUI."
tag_colors { ["5F1418"] = "ffc4bc" }

-- name, what it shows, its words, its buttons
local function card(name, picture, title, info, ...)
  return image { name, picture = "frame/card", color = 0x4a5788, size = { 398, 402 },
    text { "Text_Name", key = "CashShop/" .. title, top = { 0, -18, -36, 42 }, font = 33, color = gold },
    image { picture = picture, top = { 0, -66, 138, 138 } }, info, { ... } }
end
local function about(key) return text { "Text_Value", key = "CashShop/" .. key, top = { 0, -207, -30, 84 }, font = 27, color = soft, wrap = true } end
local function buy(caption, operation, n) return button { "Button_Buy", sample = caption, bottom = { 0, 18, -48, 90 }, font = 30, dye = "gold", click = { UI .. operation, n } } end
local function own(operation, n) return button { "Button_Equip", sample = "Take off", bottom = { 0, 18, -48, 90 }, font = 33, off = true, click = { UI .. operation, n } } end

-- ---- costumes and passes
local upper = { "Contents", row = 12,
  card("RemoveAds", "icon/treasure", "RemoveAdsTitle", about "RemoveAdsContents", button { "Button_Buy", sample = "US$ 9.99", bottom = { 0, 18, -48, 90 }, font = 30, dye = "gold", click = UI .. "PurchaseRewardAdsPass" }),
  card("AutoUsePotion", "icon/potion-health", "AutoUsePotionTilte", about "AutoUsePotionInfo", button { "Button_Buy", sample = "US$ 4.99", bottom = { 0, 18, -48, 90 }, font = 30, dye = "gold", click = UI .. "PurchaseAutoUsePotion" }) }
local function price(button, vyres)                        -- in Vyre: no code writes it
  button[#button + 1] = image { picture = "icon/vyre", left = { 30, 6, 48, 48 } }
  button[2].text, button[2].sample = vyres, nil
  return button
end
for model, row in ipairs { { "JoseonArcher", "joseon", "JoseonCharacter" }, { "HolyArcher0", "holy0" }, { "DarkArcher0", "dark0" }, { "HolyArcher1", "holy1", vyres = "12,000" },
  { "DarkArcher1", "dark1", vyres = "12,000" }, { "GoldenArcher0", "golden0" }, { "GoldenArcher1", "golden1", vyres = "200,000" }, { "RangerArcher", "ranger", earned = "Clear Hell" },
  { "ArcherGod", "god", earned = "Beat the Dark Overlord" }, { "HalfMaskArcher", "half-mask" }, { "ChristmasArcher", "christmas", earned = "200 snowflakes" } } do
  local title = row[3] or row[1]
  upper[#upper + 1] = card(row[1] .. "Costume", "hero/hero-" .. row[2], title .. "Title", about(title .. "Info"),
    buy(row.vyres or row.earned or "US$ 9.99", "PurchaseCostume", model), (row.vyres or row.earned) and own("PurchaseCostume", model) or false)
end
upper[#upper + 1] = card("StartPotionPakage", "icon/brew", "StartPotionTitle", about "StartPotionInfo", buy("US$ 0.99", "PurchaseStartingPotionSet"),
  image { "Info", picture = "frame/square", topright = { -9, -63, 66, 66 }, click = { UI .. "SetStartPotionPackPopupPanel", true }, text { text = "?", center = { 0, 4, 0, 0 }, font = 39 } })

-- ---- Vyre, gold, pets
local lower = { "Contents", row = 12 }
for pack, amount in ipairs { "1,100", "10,000", "30,000", "70,000", "150,000" } do
  lower[#lower + 1] = image { "Gem" .. pack - 1, picture = "frame/card", color = 0x4a5788, size = { 398, 402 }, text { "Text_Name", text = amount, top = { 0, -18, -36, 48 }, font = 42, color = cyan },
    image { picture = "icon/vyre-set" .. math.min(pack // 2, 2), top = { 0, -72, 120 + 12 * pack, 120 + 12 * pack } },
    box { "PlusGem", top = { 0, -240, -36, 42 }, text { "Text", sample = "First time: +150000", center = { 0, 0, 0, 0 }, font = 30, color = good } },
    button { "Button_Buy", key = "CashShop/Gem" .. pack - 1 .. "Cost", bottom = { 0, 18, -48, 90 }, font = 33, dye = "gold", click = { UI .. "PurchaseGem", pack - 1 } } }
end
for pack = 1, 2 do
  lower[#lower + 1] = image { "Gold" .. pack, picture = "frame/card", color = 0x4a5788, size = { 398, 402 }, text { "Text_Value", sample = "128.450 M Gold", top = { 0, -18, -36, 48 }, font = 39, color = gold },
    image { picture = "icon/gold-set" .. pack, top = { 0, -72, 138, 138 } }, text { "Text_Tower", sample = "Worth Phantom Castle Floor 5 (Transcendence)", top = { 0, -216, -42, 72 }, font = 27, color = soft, wrap = true },
    button { "Button_Buy", key = "CashShop/Gold" .. pack .. "Cost", bottom = { 0, 18, -48, 90 }, font = 33, dye = "gold", click = { UI .. "PurchaseTowerGolds", pack - 1 } } }
end
for n, row in ipairs { { "LittleAngel", "little-angel" }, { "LittleDevil", "little-devil" }, { "LittleGrimReaper", "little-grim-reaper" }, { "SoulFairy", "soul-fairy" }, { "FireFairy", "fire-fairy" },
  { "WaterFairy", "water-fairy" }, { "LightningFairy", "lightning-fairy" }, { "LittleDemonDragon", "little-demon-dragon" }, { "TornadoFairy", "tornado-fairy" }, { "MerchantFairy", "merchant-fairy" },
  { "ChristmasTreeFairy", "christmas-tree-fairy" }, { "LittleRudolph", "little-rudolph" } } do
  lower[#lower + 1] = card(row[1] .. "Pet", "pet/" .. row[2], row[1] .. "PetTitle", about(row[1] .. "PetInfo"), buy("100 snowflakes", "PurchasePet", n - 1), n > 10 and own("PurchasePet", n - 1) or false,
    n == 10 and button { "AutoSellBt", sample = "OFF", topright = { -9, -63, 108, 66 }, font = 27, dye = "slate", off = true, click = "AutoSellRatingUI.ClickAutoSellRatingPanel" } or false,
    n == 1 and image { "Info", picture = "frame/square", topright = { -9, -63, 66, 66 }, click = { UI .. "SetPetInfoPopupPanel", true }, text { text = "?", center = { 0, 4, 0, 0 }, font = 39 } } or false)
end

scene("Canvas/OptionPanel", box { "CashShopPanel", center = { 0, 0, 1884, 1044 }, off = true, box { "Panel",
  scroll { "UpScrollRect", topleft = { 48, -168, 1788, 402 }, box(upper) }, scroll { "DownScrollRect", topleft = { 48, -588, 1788, 402 }, box(lower) } } })
scene("Canvas/OptionPanel/TopBar/Status_All", icon { "MovePet", icon = "pet/little-angel", size = { 84, 84 }, off = true, click = UI .. "ClickMovePetBt" })
scene("Canvas2/OptionPanel",
  popup { "PetInfoPanel", box = { 1050, 570 }, title = "CashShop/PetInfoTitle", closes = { UI .. "SetPetInfoPopupPanel", false }, text { "Text_Info", key = "CashShop/PetInfo", center = { 0, -30, -120, -180 }, wrap = true, font = 42 } },
  popup { "StartPotionPackPanel", box = { 1050, 810 }, title = "CashShop/StartPotionTitle", closes = { UI .. "SetStartPotionPackPopupPanel", false },
    text { "Text_Info", sample = "Potion of Speed: faster for 10 minutes.", center = { 0, -30, -120, -180 }, wrap = true, font = 39 } })
for _, bar in ipairs { "Canvas/NormalPanel/TopBar/Status_All/Status", "Canvas/OptionPanel/TopBar/Status_All/Status" } do
  for _, money in ipairs { "Gold", "Vyre" } do
    scene(bar .. money, box { "PlusBt", left = { 0, 0, 75, 78 }, click = UI .. "Click" .. money .. "PlusBt", text { text = "+", bottomright = { 0, 0, 39, 48 }, font = 48, edge = 6, color = good } })
  end
end
scene("GameManager", { StoreService {} })

local function rows(list)
  local all = {}
  for i = 1, #list, 3 do all[#all + 1] = { list[i], en = list[i + 1], ko = list[i + 2] } end
  return all
end
texts("CashShop", rows {
  -- what happens
  "InitPurchaseMent", "Buying {TARGET}", "{TARGET} 구매 중", "StoreClosed", "The store cannot be reached.", "상점에 연결할 수 없습니다.", "BuyImpossible", "You have too much Vyre already.", "바이르가 너무 많습니다.",
  "VyreBuyComplete", "TARGET0 Vyre are yours. Thank you!", "바이르 TARGET0개를 받았습니다. 감사합니다!", "GoldBuyComplete", "TARGET0 gold are yours. Thank you!", "골드 TARGET0을 받았습니다. 감사합니다!",
  "StartPotionBuyComplete", "The potions are in your bag.", "물약이 가방에 들어왔습니다.", "ArtifactMaterialsBuyComplete", "The materials are in your bag.", "재료가 가방에 들어왔습니다.",
  "RemoveAdsBuyComplete", "Rewards come without advertisements now.", "이제 광고 없이 보상을 받습니다.", "AutoUsePotionBuyComplete", "Potions are drunk by themselves now.", "이제 물약을 자동으로 마십니다.",
  "CostumeBuyComplete", "{TARGET} is yours!", "{TARGET}을(를) 얻었습니다!", "RestoreSuccess", "Your purchases are back.", "구매를 복원했습니다.",
  "Neads5InvenSlot", "The bag needs {TARGET} free slots.", "가방에 빈칸 {TARGET}개가 필요합니다.", "NeadsHaveSnowflake", "This takes {TARGET} snowflakes.", "눈송이 {TARGET}개가 필요합니다.",
  "NeadsChristmasEventDate", "It comes at Christmas.", "크리스마스에 찾아옵니다.", "ZeruvazoConditionMent", "Beat the {TARGET} more often.", "{TARGET}을(를) 더 쓰러뜨리세요.",
  "Gems", " Vyre", " 바이르", "BuyComplete", "Yours", "구매 완료", "GoldContents", "Worth TARGET0", "TARGET0 기준", "BuyGemFirstBonus", "First time: +{TARGET}", "첫 구매: +{TARGET}", "BuyGemBonus", "Bonus: +{TARGET}", "보너스: +{TARGET}",
  -- prices
  "RemoveAdsCost", "US$ 9.99", "₩12,000", "AutoUsePotionCost", "US$ 4.99", "₩6,000", "AutoUsePotionSettings", "Settings", "설정", "StartPotionCost", "US$ 0.99", "₩1,200",
  "SatgatCharecterCost", "US$ 4.99", "₩6,000", "HolyArcher0Cost", "US$ 9.99", "₩12,000", "DarkArcher0Cost", "US$ 9.99", "₩12,000", "GoldenArcher0Cost", "US$ 14.99", "₩19,000", "HalfMaskArcherCost", "US$ 19.99", "₩25,000",
  "AllPetCost", "US$ 4.99", "₩6,000", "AllPetCost2", "US$ 7.99", "₩10,000", "SkeletonKnightGetNeads", "Clear Hell", "지옥 클리어", "ZeruvazoCondition", "Five Dark Overlords", "암흑 군주 5회",
  "SantaKnightGetNeads", "200 snowflakes", "눈송이 200개", "LittleRudolphGetNeads", "100 snowflakes", "눈송이 100개", "ChristmasTreeFairyGetNeads", "A Christmas gift", "크리스마스 선물",
  "Gem0Cost", "US$ 0.99", "₩1,200", "Gem1Cost", "US$ 4.99", "₩6,000", "Gem2Cost", "US$ 12.99", "₩16,000", "Gem3Cost", "US$ 29.99", "₩38,000", "Gem4Cost", "US$ 59.99", "₩75,000", "Gold1Cost", "US$ 2.99", "₩3,600", "Gold2Cost", "US$ 5.99", "₩7,500",
  -- passes and potions
  "RemoveAdsTitle", "Reward pass", "보상 패스", "RemoveAdsContents", "Every reward without its advertisement", "광고 없이 모든 보상 받기", "AutoUsePotionTilte", "Potion belt", "물약 벨트", "AutoUsePotionInfo", "Drinks potions when they are needed", "필요할 때 물약을 자동으로 사용",
  "StartPotionTitle", "First steps", "첫걸음 묶음", "StartPotionInfo", "Ten each of five potions", "다섯 가지 물약 10개씩",
  "StartPotionPackInfoContents", "{move}\n{moveInfo}\n{exp}\n{expInfo}\n{gold}\n{goldInfo}\n{drop}\n{dropInfo}\n{resur}\n{resurInfo}", "{move}\n{moveInfo}\n{exp}\n{expInfo}\n{gold}\n{goldInfo}\n{drop}\n{dropInfo}\n{resur}\n{resurInfo}",
  -- costumes: owned, each helps whatever the hero wears
  "JoseonCharacterTitle", "Wanderer", "방랑자", "JoseonCharacterInfo", "Movement speed +20%", "이동 속도 +20%", "HolyArcher0Title", "Acolyte", "수련 사제", "HolyArcher0Info", "Items found +15%", "아이템 획득 +15%",
  "DarkArcher0Title", "Shadow", "그림자", "DarkArcher0Info", "Critical chance +15%", "치명타 확률 +15%", "HolyArcher1Title", "Archangel", "대천사", "HolyArcher1Info", "Items found +20%", "아이템 획득 +20%",
  "DarkArcher1Title", "Night Lord", "밤의 군주", "DarkArcher1Info", "Critical damage +20%", "치명타 피해 +20%", "GoldenArcher0Title", "Golden Archer", "황금 궁수", "GoldenArcher0Info", "Items found +25%", "아이템 획득 +25%",
  "GoldenArcher1Title", "Golden King", "황금 왕", "GoldenArcher1Info", "Skill damage +20%, cooldown -10%", "스킬 피해 +20%, 재사용 -10%", "RangerArcherTitle", "Ranger", "레인저", "RangerArcherInfo", "Breaks resistance by 10%", "저항 무시 +10%",
  "ArcherGodTitle", "God of Archers", "궁신", "ArcherGodInfo", "Dashes are ready half a second sooner", "대시 재사용 0.5초 감소", "HalfMaskArcherTitle", "Half Mask", "반가면", "HalfMaskArcherInfo", "Attack +20% in the Archer's Hour", "궁수의 시간에 공격력 +20%",
  "ChristmasArcherTitle", "Santa", "산타", "ChristmasArcherInfo", "Items found +10%", "아이템 획득 +10%",
  -- pets
  "LittleAngelPetTitle", "Little Angel", "꼬마 천사", "LittleAngelPetInfo", "A shield now and then", "가끔 보호막을 줍니다", "LittleDevilPetTitle", "Little Devil", "꼬마 악마", "LittleDevilPetInfo", "Burns monsters with a beam", "광선으로 몬스터를 태웁니다",
  "LittleGrimReaperPetTitle", "Little Reaper", "꼬마 사신", "LittleGrimReaperPetInfo", "Slashes monsters", "몬스터를 벱니다", "SoulFairyPetTitle", "Soul Fairy", "영혼 요정", "SoulFairyPetInfo", "Soul skills +20%", "영혼 스킬 +20%",
  "FireFairyPetTitle", "Fire Fairy", "불 요정", "FireFairyPetInfo", "Fire skills +20%", "화염 스킬 +20%", "WaterFairyPetTitle", "Water Fairy", "물 요정", "WaterFairyPetInfo", "Ice skills +20%", "얼음 스킬 +20%",
  "LightningFairyPetTitle", "Lightning Fairy", "번개 요정", "LightningFairyPetInfo", "Lightning skills +20%", "번개 스킬 +20%", "LittleDemonDragonPetTitle", "Little Dragon", "꼬마 용", "LittleDemonDragonPetInfo", "Damage to bosses +20%", "보스 피해 +20%",
  "TornadoFairyPetTitle", "Wind Fairy", "바람 요정", "TornadoFairyPetInfo", "Movement speed +25%", "이동 속도 +25%", "MerchantFairyPetTitle", "Merchant Fairy", "상인 요정", "MerchantFairyPetInfo", "Sells what you don't want", "필요 없는 장비를 팝니다",
  "ChristmasTreeFairyPetTitle", "Tree Fairy", "트리 요정", "ChristmasTreeFairyPetInfo", "Gathers what lies near", "가까운 아이템을 모읍니다", "LittleRudolphPetTitle", "Little Rudolph", "꼬마 루돌프", "LittleRudolphPetInfo", "Movement speed +20%", "이동 속도 +20%",
  "PetInfoTitle", "Pets", "펫", "PetInfo", "Four pets can follow you. They draw things on the floor to themselves and take them, and each helps in its own way. With all four places taken, a new pet replaces the one that changed last.",
  "펫은 네 마리까지 따라다닙니다. 바닥의 물건을 끌어와 줍고, 저마다의 방법으로 돕습니다. 자리가 모두 차면 마지막에 바뀐 펫과 교대합니다.",
})
texts("Inventory", { { "AlreadyBuyItem", en = "You have bought this already.", ko = "이미 구매했습니다." } })
texts("Stage", { { "NeadsClearDifficult", en = "Clear {TARGET} first.", ko = "먼저 {TARGET}을(를) 클리어하세요." } })
