-- What can be done to an item for good: new grades, jewels, and their exchange; and a larger bag.
local UI = "InventoryUI."

scene("Canvas2", popup { "PlusSlotPopup", box = { 780, 420 }, closes = UI .. "SetPlusSlotPopupOn",
  text { "ContentsTx", sample = "Five more slots for the bag\n295 -> 300", top = { 0, -54, -210, 150 }, font = 39, wrap = true },
  trade { "BuyItem", key = "Inventory/Expand", bottom = { 0, 48, 480, 144 }, click = UI .. "ClickPlusSlot" } })

-- ---- grades
local rows = {}
for n = 0, 9 do
  rows[n + 1] = image { "Option" .. n, picture = "frame/well", size = { 0, 87 }, off = n > 4, text { "GradeTx", sample = "Highest", left = { 24, 0, 150, 42 } },
    text { "TitleTx", sample = "Chance to steal health", left = { 186, 0, 372, 42 } }, text { "ValueTx", sample = "486.2M", left = { 552, 0, 168, 42 }, color = cream },
    text { "RangeTx", sample = "312.1M ~ 512.8M", left = { 723, 0, 324, 42 }, font = 27, color = soft },
    image { "Lock", picture = "icon/unlock", right = { -18, 0, 66, 66 }, click = { UI .. "SetLockOption", n } } }
end
scene("Canvas2", popup { "ResetGradePanel", box = { 1260, 960 }, title = "Inventory/GradeReset", closes = UI .. "SetItemGradeResetPopupOff",
  icon { icon = "icon/scroll", topleft = { 36, -24, 96, 96 }, click = { UI .. "SetGradeInfoPanelOn", true } },
  scroll { "ScrollRect", top = { 0, -141, 1146, 627 }, box { "Content", column = 6, rows } },
  trade { "ResetItem", key = "Inventory/Reset", bottom = { 0, 33, 540, 144 }, click = UI .. "ChangeGradeOkButton" },
  image { "GradeInfoPanel", picture = "frame/popup", center = { 0, 0, 900, 420 }, off = true, over = true, click = { UI .. "SetGradeInfoPanelOn", false },
    text { key = "Inventory/GradeInfo", center = { 0, 0, -120, 300 }, wrap = true } } })
scene("Canvas2", popup { "WarningLegendPanel", box = { 840, 480 }, closes = { UI .. "SetWarningLegendPopup", false },
  text { key = "Inventory/WarningLegend", top = { 0, -66, -210, 180 }, font = 39, wrap = true },
  trade { "ResetItem", key = "Inventory/Reset", bottom = { 0, 48, 480, 144 }, click = UI .. "ChangeGradeOkButton2" } })

-- ---- jewels
animations("jewel", { first = "Rest", Rest = { seconds = 1, loop = true }, New = { keys = { { at = 0, grown = 1.25, fade = 0 }, { at = 0.15, grown = 1.1 }, { at = 0.5 } } } })
local function list(name, x, key, moves)
  return box { name == "" or name .. "Side", top = { x, -213, 714, 480 }, image { picture = "frame/well", top = { 0, -54, 0, 426 } }, text { key = "Inventory/" .. key, top = { 0, 0, 0, 48 }, color = soft } },
    scroll { name, top = { x, -279, 672, 402 }, options(660), Animator { set = "jewel", realTime = true } }
end
local function choice(name, key, operation, dye) return button { name, key = "Inventory/" .. key, size = { 0, 0 }, dye = dye, off = name ~= "UseBt", click = UI .. operation } end
local before, beforeList = list("OriginalScrollRect", -372, "SelectBeforeOption")
local after, afterList = list("ChangeScrollRect", 372, "SelectChangeOption")
scene("Canvas2", popup { "JewelPopup", box = { 1560, 930 }, closes = UI .. "CancelJewelPopup",
  text { "Title", sample = "Jewel of Evolution", top = { 0, -39, -600, 60 }, font = 48, color = gold },
  text { "Contents", sample = "Adds a further option to a unique or legend item. It can have three of them.", top = { 0, -132, -240, 90 }, color = soft, wrap = true },
  image { "JewelNumber", picture = "frame/well", topleft = { 42, -36, 222, 78 }, image { "Icon", left = { 12, 0, 57, 57 } }, text { "Text", sample = "9,999", left = { 75, 0, 135, 48 } },
    image { "Button_Add", picture = "frame/square", right = { 84, 0, 78, 78 }, over = true, click = { UI .. "SetUpgradeJewelPanel", true }, image { picture = "icon/arrow-right", center = { 0, 3, 48, 48 } } } },
  before, beforeList, after, afterList,
  box { "Buttons", bottom = { 0, 42, 960, 120 }, row = 24, choice("UseBt", "UseJewel", "ClickUseJewel", "gold"), choice("CheckBt", "Good", "CheckButtonInJewelPopup"),
    choice("SelectBeforeOption", "KeepBefore", "ClickSetBeforeOption", "slate"), choice("SelectAfterOption", "TakeAfter", "ClickSetChangeOption") } })
scene("Canvas2", popup { "UpgradeJewelPanel", box = { 900, 540 }, closes = { UI .. "SetUpgradeJewelPanel", false },
  text { "Text_Info", sample = "100 x Jewel of Potential make\n2 x Jewel of Evolution", top = { 0, -60, -210, 144 }, font = 39, wrap = true },
  slider { "Slider", picture = "frame/slider-track", bar = "frame/slider-fill", knob = "frame/slider-knob", center = { 0, -33, 510, 36 }, least = 1, most = 2, value = 1, change = UI .. "ChangeUpgradeJewelValue" },
  text { "NowTx", sample = "1", center = { -330, -33, 90, 48 } }, text { "MaxTx", sample = "199", center = { 330, -33, 90, 48 } },
  button { key = "Inventory/Exchange", bottom = { 0, 48, 420, 120 }, dye = "gold", click = UI .. "SetUpgradeJewelOkButton" } })

texts("Inventory", {
  { "ExpansionInventory", en = "Five more slots for the bag", ko = "가방을 다섯 칸 늘립니다", ja = "バッグを5枠広げる", ru = "Ещё пять ячеек в сумке" }, { "Expand", en = "Buy", ko = "구매", ja = "買う", ru = "Купить" },
  { "GradeReset", en = "New grades", ko = "등급 재설정", ja = "等級の再設定", ru = "Новые степени" }, { "Reset", en = "Reset", ko = "재설정", ja = "再設定", ru = "Сменить" },
  { "GradeInfo", en = "Every option gets a new grade, better or worse. What you lock keeps its grade, and makes the reset more expensive.",
    ko = "모든 옵션의 등급이 새로 정해집니다. 잠근 옵션은 그대로 남지만 비용이 늘어납니다." },
  { "WarningLegend", en = "A legendary grade is not locked. It may be lost!", ko = "전설 등급 옵션이 잠겨 있지 않습니다. 잃을 수 있습니다!" },
  { "ImpossibleChangeGrade", en = "It is locked.", ko = "잠긴 아이템입니다.", ja = "ロックされています。", ru = "Предмет заперт." },
  { "ImpossibleAllChangeGrade", en = "All options are locked.", ko = "모든 옵션이 잠겨 있습니다." }, { "SuccessChangeGrade", en = "New grades!", ko = "등급이 바뀌었습니다!", ja = "等級が変わった！", ru = "Новые степени!" },
  { "ImpossibleChangeGradeOptionOne", en = "First unlock all its options.", ko = "먼저 옵션 잠금을 모두 푸세요." }, { "NotUniqueError", en = "Only a unique item can become a legend.", ko = "유니크 장비만 전설이 될 수 있습니다." },
  { "OnlyChoosError", en = "Choose first: {TARGET0} or {TARGET1}.", ko = "먼저 고르세요: {TARGET0} 또는 {TARGET1}." },
  { "SelectBeforeOption", en = "Before", ko = "변경 전", ja = "変更前", ru = "До" }, { "SelectChangeOption", en = "After", ko = "변경 후", ja = "変更後", ru = "После" },
  { "UseJewel", en = "Use one", ko = "사용", ja = "使う", ru = "Применить" }, { "Good", en = "Good", ko = "확인", ja = "確認", ru = "Хорошо" },
  { "KeepBefore", en = "Keep the old", ko = "이전 것 유지", ja = "前のまま", ru = "Оставить" }, { "TakeAfter", en = "Take the new", ko = "새것으로", ja = "新しい方", ru = "Взять новое" },
  { "Exchange", en = "Exchange", ko = "교환", ja = "交換", ru = "Обменять" } })
texts("GoddessUI", { { "UpgradeTokenMent", en = "{NUM0} x {TARGET0} make {NUM1} x {TARGET1}", ko = "{TARGET0} {NUM0}개로 {TARGET1} {NUM1}개를 만듭니다" },
  { "ExchangeSuccess", en = "Exchanged!", ko = "교환했습니다!", ja = "交換しました！", ru = "Обменяно!" } })
texts("ItemUsingItem", {
  { "JewelOfPotentialUseMent", en = "Adds a further option. An item can have three of them.", ko = "추가 옵션을 하나 붙입니다. 세 개까지 가능합니다." },
  { "JewelOfChaosUseMent", en = "Changes one of the added options.", ko = "추가 옵션 하나를 바꿉니다." }, { "JewelOfFateUseMent", en = "Changes one of the basic options.", ko = "기본 옵션 하나를 바꿉니다." },
  { "JewelOfEvolutionUseMent", en = "Makes a unique item a legend.", ko = "유니크 장비를 전설로 만듭니다." },
  { "JewelOfAbyssUseMent", en = "Changes one of the added options, if you like the new one.", ko = "추가 옵션 하나를 바꾸고, 마음에 드는 쪽을 고릅니다." },
  { "JewelOfChanceUseMent", en = "Changes one of the basic options, if you like the new one.", ko = "기본 옵션 하나를 바꾸고, 마음에 드는 쪽을 고릅니다." } })
