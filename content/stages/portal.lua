-- The portal screen: a tower's floors stacked over each other, the towers before and after beside them.
local UI = "PortalUI."

local function floorButton(k)
  return button { "F" .. k, sample = "{Stage/Floor " .. k .. "}", size = { 0, 120 }, font = 48, click = { UI .. "ClickMovePortal", k },
    WhyNot { key = "Stage/FloorLocked" }, image { "FocusTx", picture = "map/here", right = { -30, 6, 66, 60 } } }
end
local function step(name, sign, side)                      -- to the tower before or after
  local x = side == "left" and 1 or -1
  return image { name, picture = "frame/well", [side] = { 39 * x, -48, 219, 264 }, fit = 15,
    click = { UI .. "ClickChangeTowerTypeButton", sign }, WhyNot {},
    image { "Img", picture = "map/unseen", top = { 0, -16, 186, 186 },
      image { picture = "icon/arrow-" .. side, center = { 0, 0, 96, 96 } } },
    text { "TitleTx", sample = "{difficulty}", top = { 0, -204, -6, 42 }, font = 27 } }
end
local function info(name, side)                            -- how dangerous the difficulty is
  local away = side == "left" and -420 or 420
  animations(name, { first = "On", On = { stays = true, keys = { { at = 0, shift = { away, 0 }, fade = 0 }, { at = 0.25 } } },
    Off = { stays = true, keys = { { at = 0 }, { at = 0.2, shift = { away, 0 }, fade = 0 } } } })
  return image { name, picture = "frame/toast", [side] = { side == "left" and 36 or -36, 90, 360, 174 }, off = true,
    Animator { set = name, realTime = true },
    text { "TitleTx", sample = "{Stage/MagicResistance}", top = { 0, -24, -36, 48 }, font = 33, color = soft },
    text { "ContentsTx", sample = "{difficulty}", bottom = { 0, 27, -36, 66 }, font = 48 } }
end
local function banner(name, side, cancel)
  return image { name, picture = "frame/toast", [side] = { 0, side == "top" and -6 or 6, 840, 126 }, off = true,
    button { "Retry", sample = longest.floor .. "\n{Stage/ReEnter}", left = { 24, 0, 660, 114 }, dye = "gold", font = 30,
      click = UI .. "ClickQuickRetryBt", keycap(caps.shoot, side == "bottom" and "top" or nil) },      -- inside the screen
    image { "Close", picture = "frame/close", right = { -24, 0, 102, 102 }, click = { UI .. cancel, false }, keycap(caps.back) } }
end

local function drops(t)
  t.touch, t.places, t.most = UI .. "SetItemInfoBox", 30, 24
  return drop_list(t)
end
local function chances(y) return text { key = "GoddessUI/Chances", top = { 0, y, -120, 84 }, font = 30, color = soft, wrap = true } end

local floors = {}
for k = 9, 1, -1 do floors[#floors + 1] = floorButton(k) end
scene("Canvas", { panel { "PortalPanel", off = true, click = { UI .. "PortalPanelOn", false },
  box { "Popup",
    image { "GradationImg", picture = "effect/glow", center = { 0, 0, 1800, 1080 }, off = true },
    image { "Popup", picture = "frame/popup", center = { 0, 0, 1020, 810 },
      text { "TitleTx", sample = longest.place, top = { 0, -42, -340, 66 }, font = 42 },
      image { "Line", picture = "frame/plain", top = { 0, -117, 660, 9 } },
      step("MinusBt", -1, "left"), step("PlusBt", 1, "right"),
      scroll { "ScrollRect", center = { 0, -48, 480, 630 }, box { "Content", column = 5, floors } },
      icon { "DropBt", icon = "icon/treasure", topleft = { 48, -42, 114, 114 }, click = { UI .. "ClickDropInfoPopupOn", true },
        keycap(caps.drops) },
      icon { "LevelInfoBt", icon = "icon/skull", bottomleft = { 48, 48, 114, 114 }, click = UI .. "ToggleLevelInfo" },
      close(UI .. "PortalPanelOn", false) },
    info("LeftPlusInfoPopup", "left"), info("RightPlusInfoPopup", "right"),
    banner("QuickRetryPanel", "top", "SetQuickRetryBt"), banner("QuickRetryPanelBottom", "bottom", "SetQuickRetryBottomBt") },
  panel { "DropInfoPopup", off = true, click = { UI .. "ClickDropInfoPopupOn", false },
    image { "Popup", picture = "frame/popup", center = { 0, 0, 1560, 960 },
      text { "TitleTx", sample = longest.place, top = { 0, -42, -240, 66 }, font = 48 },
      text { "ContentsTx", sample = "{Stage/OtherPortalInfoMain}", top = { 0, -108, -240, 42 }, color = soft },
      drops { "Unique", topleft = { 48, -165, 720, 672 }, columns = 6,
        text { "UniqueTx", sample = "{Stage/OtherPortalInfoUnique {boss}}", top = { 0, -12, -36, 48 }, font = 39,
          color = rarities[3][2] } },
      drops { "Legend", topright = { -48, -165, 720, 672 }, columns = 6, from = 100,
        text { "LegendTx", sample = "{Stage/OtherPortalInfoLegend {boss}}", top = { 0, -12, -36, 48 }, font = 39,
          color = rarities[4][2] } }, chances(-852),
      close(UI .. "ClickDropInfoPopupOn", false) } },
  panel { "ThisDropInfoPopup", off = true, click = { UI .. "SetThisDropInfoPopup", false },
    image { "Popup", picture = "frame/popup", center = { 0, 0, 1176, 870 },
      text { "BossTx", sample = "{Stage/Gatekeeper {tower}}", top = { 0, -42, -240, 60 }, font = 48, color = gold },
      drops { "DropItems", top = { 0, -126, -96, 471 }, columns = 9, under = 18 }, chances(-612),
      button { "RetryBt", sample = "{Stage/Floor 5} - {DeathUI/Retry}", bottom = { 0, 48, 540, 114 }, dye = "gold",
        click = UI .. "ClickRetryBt", first = true, keycap(caps.shoot) },
      close(UI .. "SetThisDropInfoPopup", false) } },
  drop_info(UI .. "SetItemInfoBox"),
  panel { "CheckPanel", off = true, click = UI .. "ClickOtherTowerCancel",
    image { "Popup", picture = "frame/popup", center = { 0, 0, 960, 450 },
      text { "Text_Title", sample = "{Stage/MoveToTower " .. longest.floor .. "}", top = { 0, -54, -150, 126 }, font = 48, color = gold,
        wrap = true },
      text { "Text_Info", key = "Stage/MoveToTowerMent", center = { 0, -9, -150, 60 }, color = soft },
      box { bottom = { 0, 54, -108, 114 }, row = 12,
        button { key = "Stage/Stay", size = { 0, 0 }, dye = "slate", click = UI .. "ClickOtherTowerCancel", keycap(caps.back) },
        button { "GoBt", key = "Stage/Go", size = { 0, 0 }, click = UI .. "ClickOtherTowerOk", first = true, keycap(caps.shoot) } } } } } })
