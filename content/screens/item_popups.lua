-- What can be done to an item for good: new grades, jewels, and their exchange; and a larger bag.
local UI = "InventoryUI."

scene("Canvas2", popup { "PlusSlotPopup", box = { 780, 420 }, closes = UI .. "SetPlusSlotPopupOn",
  text { "ContentsTx", sample = "{Inventory/ExpansionInventory}\n295 -> 300", top = { 0, -54, -210, 150 }, font = 39, wrap = true },
  trade { "BuyItem", key = "Inventory/Expand", bottom = { 0, 60, 480, 117 }, click = UI .. "ClickPlusSlot" } })

-- ---- grades
local rows = {}
for n = 0, 9 do
  rows[n + 1] = image { "Option" .. n, picture = "frame/well", size = { 0, 87 }, off = n > 4,
    text { "GradeTx", sample = "Inventory/Highest", left = { 24, 0, 168, 42 } },
    text { "TitleTx", sample = "{stat}", left = { 198, 0, 318, 78 }, font = 28, wrap = true,
      align = "left" },
    text { "ValueTx", sample = longest.amount, left = { 522, 0, 186, 42 }, font = 30, color = cream },
    text { "RangeTx", sample = longest.amount .. " ~ " .. longest.amount, left = { 714, 0, 339, 42 }, font = 25, color = soft },
    image { "Lock", picture = "icon/unlock", right = { -18, 0, 66, 66 }, click = { UI .. "SetLockOption", n },
      Animator { set = "switch", realTime = true } } }
end
scene("Canvas2", popup { "ResetGradePanel", box = { 1260, 960 }, title = "Inventory/GradeReset", closes = UI .. "SetItemGradeResetPopupOff",
  button { text = "?", font = 60, dye = "slate", topleft = { 42, -30, 96, 96 }, click = { UI .. "SetGradeInfoPanelOn", true } },
  scroll { "ScrollRect", top = { 0, -141, 1146, 627 }, box { "Content", column = 6, rows } },
  trade { "ResetItem", key = "Inventory/Reset", bottom = { 0, 45, 540, 117 }, click = UI .. "ChangeGradeOkButton" },
  image { "GradeInfoPanel", picture = "frame/popup", center = { 0, 0, 900, 420 }, off = true, over = true,
    click = { UI .. "SetGradeInfoPanelOn", false },
    text { key = "Inventory/GradeInfo", center = { 0, 0, -120, 300 }, wrap = true } } })
scene("Canvas2", popup { "WarningLegendPanel", box = { 840, 480 }, closes = { UI .. "SetWarningLegendPopup", false },
  careful = true,
  text { key = "Inventory/WarningLegend", top = { 0, -66, -210, 180 }, font = 39, wrap = true },
  trade { "ResetItem", key = "Inventory/Reset", bottom = { 0, 60, 480, 117 }, click = UI .. "ChangeGradeOkButton2" } })

-- ---- jewels
animations("jewel", { first = "Rest", Rest = { seconds = 1, loop = true },
  New = { keys = { { at = 0, grown = 1.25, fade = 0 }, { at = 0.15, grown = 1.1 }, { at = 0.5 } } } })
local function list(name, x, key)
  return box { top = { x, -213, 714, 480 },
    image { picture = "frame/well", top = { 0, -54, 0, 426 } }, text { key = "Inventory/" .. key, top = { 0, 0, 0, 48 }, color = soft } },
    scroll { name, top = { x, -279, 672, 402 }, options(33), Animator { set = "jewel", realTime = true } }
end
local function choice(name, key, operation, dye)
  return button { name, key = "Inventory/" .. key, size = { 0, 0 }, dye = dye, off = name ~= "UseBt", click = UI .. operation }
end
local before, beforeList = list("OriginalScrollRect", -372, "SelectBeforeOption")
local after, afterList = list("ChangeScrollRect", 372, "SelectChangeOption")
scene("Canvas2", popup { "JewelPopup", box = { 1560, 930 }, closes = UI .. "CancelJewelPopup",
  text { "Title", sample = "ItemUsingItem/JewelOfEvolution", top = { 0, -39, -600, 60 }, font = 48, color = gold },
  text { "Contents", sample = "ItemUsingItem/JewelOfAbyssUseMent", top = { 0, -132, -240, 90 }, color = soft, wrap = true },
  slot { "Item", topright = { -141, -30, 120, 120 }, scale = 0.8 },
  image { "JewelNumber", picture = "frame/well", topleft = { 42, -36, 222, 78 },
    image { "Icon", left = { 12, 0, 57, 57 } }, text { "Text", sample = longest.count, left = { 75, 0, 135, 48 } },
    image { "Button_Add", picture = "frame/square", right = { 84, 0, 78, 78 }, over = true, click = { UI .. "SetUpgradeJewelPanel", true },
      image { picture = "icon/arrow-right", center = { 0, 3, 48, 48 } } } },
  before, beforeList, after, afterList,
  box { "Buttons", bottom = { 0, 42, 960, 120 }, row = 24, first = true,
    choice("UseBt", "UseJewel", "ClickUseJewel", "gold"), choice("CheckBt", "Good", "CheckButtonInJewelPopup"),
    choice("SelectBeforeOption", "KeepBefore", "ClickSetBeforeOption", "slate"),
    choice("SelectAfterOption", "TakeAfter", "ClickSetChangeOption") } })
scene("Canvas2", popup { "UpgradeJewelPanel", box = { 900, 540 }, closes = { UI .. "SetUpgradeJewelPanel", false },
  text { "Text_Info", sample = "{GoddessUI/UpgradeTokenMent {jewel}}", top = { 0, -60, -210, 144 }, font = 39,
    wrap = true },
  slider { "Slider", picture = "frame/slider-track", bar = "frame/slider-fill", knob = "frame/slider-knob", center = { 0, -33, 510, 36 },
    least = 1, most = 2, value = 1, change = UI .. "ChangeUpgradeJewelValue" },
  text { "NowTx", sample = "2199", center = { -330, -33, 90, 48 } }, text { "MaxTx", sample = "2199", center = { 330, -33, 90, 48 } },
  button { key = "Inventory/Exchange", bottom = { 0, 48, 420, 120 }, dye = "gold", click = UI .. "SetUpgradeJewelOkButton" } })

texts("Inventory", {
  ExpansionInventory = "Five more slots for the bag",
  Expand = "Buy",
  GradeReset = "New grades",
  Reset = "Reset",
  GradeInfo = "Every option gets a new grade, for better or worse. A locked option keeps its grade, but makes the reset cost more.",
  WarningLegend = "A legendary grade is not locked. You may lose it!",
  ImpossibleChangeGrade = "It is locked. Unlock it first.",
  ImpossibleAllChangeGrade = "All options are locked.",
  SuccessChangeGrade = "New grades!",
  ImpossibleChangeGradeOptionOne = "First unlock all of its options.",
  NotUniqueError = "Only a unique item can become legendary.",
  OnlyChoosError = "First choose: {TARGET0} or {TARGET1}.",
  SelectBeforeOption = "Old",
  SelectChangeOption = "New",
  UseJewel = "Use one",
  Good = "Done",
  KeepBefore = "Keep the old",
  TakeAfter = "Take the new",
  Exchange = "Exchange",
})
texts("GoddessUI", {
  UpgradeTokenMent = "{NUM0} x {TARGET0} make {NUM1} x {TARGET1}",
  ExchangeSuccess = "Exchanged!",
})
texts("ItemUsingItem", {
  JewelOfPotentialUseMent = "Adds an option. An item can have three added options.",
  JewelOfChaosUseMent = "Changes one added option by chance.",
  JewelOfFateUseMent = "Changes one basic option by chance.",
  JewelOfEvolutionUseMent = "Makes a unique item legendary.",
  JewelOfAbyssUseMent = "Changes one added option by chance. You keep the old or the new one.",
  JewelOfChanceUseMent = "Changes one basic option by chance. You keep the old or the new one.",
})
