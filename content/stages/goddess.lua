-- The goddess: her dungeons with their bosses and drops, and the exchange of tokens.
local UI = "GoddessUI."
local function entry(name, operation) return button { name, sample = "{Stage/MoveToTower {place}}", size = { 0, 108 }, off = true,
  click = UI .. operation } end

scene("Canvas", { box { "GoddessPanel", off = true,
  popup { "MainPopup", box = { 960, 930 }, fit = 69, title = "GoddessUI/Title", closes = { UI .. "SetGoddessPanelOn", false },
    button { text = "?", font = 60, dye = "slate", topleft = { 42, -30, 96, 96 }, click = { UI .. "ClickGoddessInfoPanelOn", true } },
    text { key = "GoddessUI/Greeting", top = { 0, -126, -300, 90 }, color = soft, wrap = true },
    box { "Contents", top = { 0, -225, 720, 636 }, column = 18, fit = 0, first = true,
      button { "ChangeUnknownTokenBt", sample = "{GoddessUI/Exchange {ItemUsingItem/OtherWorldItem}}", size = { 0, 114 }, dye = "gold",
        click = { UI .. "ClickChangeUnknownTokenBt", true } },
      entry("MoveStoneBt", "ClickMoveStoneBt"), entry("MoveDeathRoomBt", "ClickMoveMazeBt"),
      entry("MoveDarkBt", "ClickMoveDarkBt"), entry("MoveDragonBt", "ClickMoveDragonBt") } } } })

-- ---- a dungeon
local marks = { "Difficult", bottom = { 0, 0, 420, 60 }, row = 3 }
for _, kind in ipairs { { "Normal", white }, { "Hard", 0xff8d86 } } do
  for k = 0, 5 do
    marks[#marks + 1] = image { kind[1] .. k, picture = "icon/skull", size = { 60, 60 }, color = kind[2], off = kind[1] == "Hard" } end
end
local function step(name, operation, side, picture)
  return image { name, picture = "frame/square", [side] = { 0, 0, 96, 96 }, click = UI .. operation,
    image { picture = picture, center = { 0, 6, 57, 57 } } }
end
scene("Canvas/GoddessPanel", { panel { "DetailDungeonPanel", off = true, click = { UI .. "SetDetailDungeonPanel", false },
  image { "Popup", picture = "frame/popup", center = { 0, 0, 1680, 960 },
    text { "TitleTx", sample = "{place}", top = { 0, -39, -240, 66 }, font = 54, color = gold },
    box { "Boss", topleft = { 66, -129, 480, 480 }, image { "Img", picture = "frame/well", center = { 0, 0, 0, 0 }, box(marks) } },
    box { "ChangeDifficult", topleft = { 66, -633, 480, 96 },
      text { "Text", sample = "{difficulty}", center = { 0, 0, 276, 60 }, font = 42 },
      step("MinusBt", "MinusSelectedDifficultLv", "left", "icon/arrow-left"),
      step("PlusBt", "PlusSelectedDifficultLv", "right", "icon/arrow-right") },
    box { "MenuButtons", bottomleft = { 66, 54, 480, 120 }, row = 18, first = true,
      button { "ExitBt", key = "GoddessUI/Leave", size = { 0, 0 }, font = 36, wrap = true, dye = "slate", off = true,
        click = UI .. "ClickExitButton" },
      button { "ReEnterBt", key = "Stage/ReEnter", size = { 0, 0 }, font = 36, wrap = true, off = true, click = UI .. "ClickMoveOkBt" },
      button { "MoveBt", key = "GoddessUI/Enter", size = { 0, 0 }, click = UI .. "ClickMoveOkBt" } },
    close(UI .. "SetDetailDungeonPanel", false) },
  drop_list { "DropItemPopup", center = { 264, -45, 1044, 786 }, columns = 9, touch = UI .. "SetItemInfoBox",
    text { key = "GoddessUI/Drops", top = { 0, -12, -36, 48 }, color = soft },
    text { key = "GoddessUI/Chances", bottom = { 0, 18, -60, 84 }, font = 30, color = soft, wrap = true } },
  drop_info(UI .. "SetItemInfoBox") } })
for _, boss in ipairs { "OtherBoss0600", "OtherBoss0700", "OtherBoss0800", "OtherBoss0900" } do
  template("Prefabs/Monster/" .. boss .. "UI", image { boss .. "UI", picture = "monster/" .. boss, center = { 0, 24, 390, 390 } })
end

-- ---- tokens
local unknown = {}
for d = 0, 7 do
  unknown[d + 1] = image { "" .. d, picture = "frame/well", size = { 0, 84 }, click = { UI .. "SetSelectTokenPanel", d },
    image { picture = "Material/OtherWorldItem", left = { 18, 0, 66, 66 } },
    text { "Text", sample = "{difficulty}", left = { 102, 0, 420, 54 }, font = 39 },
    text { "NumTx", sample = "8,888", right = { -30, 0, 180, 54 }, font = 39, color = gold, align = "right" } }
end
local types = { "Items", top = { 0, -204, -108, 540 }, column = 6 }
for t = 0, 4 do
  types[#types + 1] = image { "" .. t, picture = "frame/well", size = { 0, 84 }, press = { UI .. "SelectTypeToken", t },
    release = UI .. "EndSelectTypeToken",
    image { picture = ("UsingItem/OtherWorldItem%d0"):format(t), left = { 18, 0, 66, 66 } },
    text { key = ("ItemUsingItem/OtherWorldItem%d0"):format(t), left = { 102, 0, 384, 78 }, font = 33, wrap = true, align = "left" },
    text { "NumTx", sample = "8,888", right = { -180, 0, 120, 54 }, font = 39, color = gold, align = "right" },
    button { "AllBt", key = "GoddessUI/All", right = { -9, 0, 156, 78 }, font = 33, off = true, click = UI .. "SelectTypeAllButton" } }
end
types[#types + 1] = image { "UpBt", picture = "frame/button-gold", size = { 0, 84 }, off = true,
  click = { UI .. "ClickUpgradeTokenOn", true },
  image { picture = "icon/star", left = { 30, 6, 51, 51 } },
  text { "Text", sample = "{difficulty}", center = { 0, 6, 480, 48 }, font = 39, edge = 4 } }
scene("Canvas/GoddessPanel", {
  popup { "UnknownTokenPanel", box = { 900, 960 }, fit = 60, closes = { UI .. "ClickChangeUnknownTokenBt", false },
    text { "TitleTx", sample = "{GoddessUI/Exchange {ItemUsingItem/OtherWorldItem}}", top = { 0, -42, -210, 60 }, font = 45, color = gold },
    scroll { "Scroll", top = { 0, -129, -108, 774 }, fit = 0, box { "Items", column = 9, unknown } } },
  popup { "SelectTokenPanel", box = { 900, 960 }, closes = UI .. "CloseSelectTokenPanel",
    text { "TitleTx", sample = "{token}", top = { 0, -42, -210, 60 }, font = 45, color = gold },
    image { "HaveNumber", picture = "frame/toast", top = { 0, -114, 270, 72 },
      image { picture = "Material/OtherWorldItem", left = { 18, 0, 54, 54 } },
      text { "Text", sample = "8,888", center = { 24, 0, 150, 54 }, font = 39 } },
    box(types), button { key = "Inventory/Exchange", bottom = { 0, 48, 480, 120 }, click = UI .. "ChangeOkTokens" } },
  popup { "GoddessInfoPanel", box = { 960, 540 }, title = "GoddessUI/Title", closes = { UI .. "ClickGoddessInfoPanelOn", false },
    text { key = "GoddessUI/Info", center = { 0, -39, -150, 330 }, font = 36, wrap = true } } })
scene("Canvas/GoddessPanel/SelectTokenPanel",
  { popup { "UpgradeTokenPanel", box = { 900, 540 }, closes = { UI .. "ClickUpgradeTokenOn", false },
    text { "Text_Info", sample = "{GoddessUI/UpgradeTokenMent {token}}", top = { 0, -60, -210, 144 },
      font = 36, wrap = true },
    slider { "Slider", picture = "frame/slider-track", bar = "frame/slider-fill", knob = "frame/slider-knob", center = { 0, -33, 510, 36 },
      least = 1, most = 2, value = 1, change = UI .. "ChangeUpgradeTokenValue" },
    text { "NowTx", sample = "1", center = { -330, -33, 90, 48 } }, text { "MaxTx", sample = "199", center = { 330, -33, 90, 48 } },
    button { key = "Inventory/Exchange", bottom = { 0, 48, 420, 120 }, dye = "gold", click = UI .. "ChangeUpgradeTokenOkButton" } } })

texts("GoddessUI", {
  Title = "Goddess",
  Greeting = "Clear every tower of a difficulty, and I'll open another world.",
  Info = "Bosses leave unknown tokens. I turn each into the token of a world you choose. " ..
    "Use it from your bag, and a portal opens. Ten unknown tokens make one of the next difficulty.",
  Exchange = "Exchange {TARGET}s",
  Drops = "What its boss may drop",
  Chances = "Chances in white grow with every boss, until the item drops.",
  Enter = "Enter",
  Leave = "Leave",
  All = "All",
})
