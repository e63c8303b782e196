-- The settings tab: rows of four kinds, and the small popups beside it.
local UI = "SettingUI."

local function row(name, ...)
  return image { name, picture = "frame/well", size = { 0, 132 },
    text { key = "Settings/" .. name, left = { 24, 0, 216, 96 }, wrap = true }, ... }
end
local function level(name, key, least, most, sound)
  return row(name,
    sound and image { "IconOn", picture = "icon/sound", left = { 243, 0, 57, 57 } },
    sound and image { "IconOff", picture = "icon/sound-off", left = { 243, 0, 57, 57 }, off = true },
    slider { "Slider", picture = "frame/slider-track", bar = "frame/slider-fill", knob = "frame/slider-knob", right = { -90, 0, 450, 36 },
      value = least, least = least, most = most, change = { UI .. "ChangeLevel", key },
      text { "NowTx", sample = "" .. most, right = { 72, 0, 60, 48 }, over = true } })
end
local function tick(name, operation, constant)
  return box { size = { 0, 0 }, click = { UI .. operation, constant },
    image { name, picture = "frame/tick-off", top = { 0, -6, 72, 72 } },
    text { key = "Settings/" .. name, bottom = { 0, 6, 0, 36 }, font = 27, color = soft } }
end
local function ticks(name, ...) return row(name, box { "Ticks", right = { -12, 0, 624, 120 }, row = 0, ... }) end
local function switch(name, key, x, caption)         -- exactly one of the two is shown
  local place = caption and { x, 21, 150, 84 } or { x, 0, 150, 114 }
  return { button { name .. "On", key = "Settings/On", right = place, click = { UI .. "Flip", key } },
    button { name .. "Off", key = "Settings/Off", right = place, click = { UI .. "Flip", key }, dye = "slate", off = true },
    caption and text { key = "Settings/" .. caption, right = { x, -43, 150, 36 }, align = "center", font = 27, color = soft } }
end
local function action(key, operation, dye) return button { key = "Settings/" .. key, size = { 0, 0 }, dye = dye or "slate",
  click = operation } end

local filter = button { key = "Settings/Filter", right = { -180, 0, 240, 114 }, dye = "slate", click = UI .. "ClickSmartDropRatingPanel" }
scene("Canvas/OptionPanel", box { "SettingPanel", center = { 0, 0, 1884, 1044 }, off = true,
  scroll { "Panel", top = { 0, -168, 1788, 714 }, box { "List", grid = { 2, 12 },
    level("FxOption", "FxLv", 0, 10, true), level("BgmOption", "BgmLv", 0, 10, true),
    level("LightOption", "LightLv", 0, 10), level("CameraSizeOption", "CameraSizeLv", 1, 3),
    row("SmartDropOption", filter, switch("Switch", "SmartDrop", -18)),
    row("ShakeAndVibrationOption", switch("ShakeSwitch", "Shake", -180, "Shake"), switch("VibrationSwitch", "Vibration", -18, "Vibration")),
    ticks("ItemDropNotifyOption", tick("SpecialBt", "Flip", "ItemUniqueNotify"), tick("EquipmentBt", "Flip", "ItemEquipmentNotify"),
      tick("EtcBt", "Flip", "ItemEtcNotify"), tick("MagicBt", "Flip", "SkillPointNotify")),
    ticks("FixedJoystickOption", tick("HalfFixed", "ChangeJoystick", 0), tick("Fixed", "ChangeJoystick", 1),
      tick("Floating", "ChangeJoystick", 2), tick("ViewArrow", "Flip", "ViewArrow")),
    ticks("ResolutionOption", tick("480p", "ChangeResolution", 2), tick("720p", "ChangeResolution", 0),
      tick("1080p", "ChangeResolution", 1), tick("BigButton", "ChangeValueBigButton")),
    ticks("KeysOption", tick("Arrows", "ChangeMovementKeys", 0), tick("WASD", "ChangeMovementKeys", 1)) } },
  box { "Buttons", bottom = { 0, 36, 1788, 114 }, row = 12,
    button { "AccountBt", key = "CloudTable/Account", size = { 0, 0 }, dye = "slate", off = true,
      click = { "CloudUI.SetCloudPanelOn", true } },
    action("Controls", { "ControllerSettingUI.SetControllerSettingPanel", true }),
    action("Language", "LocalizationManager.SetLocalizationPanel"), action("SoftLight", UI .. "LightErrorForceFixedPopup"),
    button { "ContactBt", key = "Settings/Contact", size = { 0, 0 }, dye = "slate", off = true, click = UI .. "ClickContectButton" },
    button { "HelpBt", key = "Settings/Help", size = { 0, 0 }, dye = "slate", off = true, click = UI .. "ClickLinkHomepageQnA" },
    action("Exit", UI .. "ClickExitGame", "red") } })

scene("Canvas2/OptionPanel", popup { "ContectPanel", box = { 900, 270 }, closes = UI .. "ClickContectButton",
  text { "Text", sample = "{Settings/ContectPanel support@quelvane.example}", top = { 0, -48, -240, 174 }, font = 39, wrap = true,
    align = "center" } })
local function ask(name, operation, ...)             -- a sentence over a line of ticks or buttons
  scene("Canvas2/OptionPanel", popup { name, box = { 900, 420 }, closes = operation,
    text { key = "Settings/" .. name, top = { 0, -48, -240, 174 }, font = 39, wrap = true, align = "center" },
    box { "Ticks", bottom = { 0, 60, -96, 132 }, row = 0, ... } })
end
ask("SmartDropRatingPanel", UI .. "ClickSmartDropRatingPanel", tick("NormalBt", "Flip", "SmartDropNormal"),
  tick("RareBt", "Flip", "SmartDropRare"),
  tick("UniqueBt", "Flip", "SmartDropUnique"), tick("LegendBt", "Flip", "SmartDropLegend"))
ask("LightErrerForceFixedPanel", UI .. "LightErrorForceFixedPopup", tick("FixBt", "Flip", "LightErrerForceFixed"))
ask("ResetJoystickPosPopup", UI .. "LeaveJoystick", action("Ok", UI .. "ResetFixedJoystickPosOkButton"),
  action("LeaveIt", { UI .. "ResetFixedJoystickPosPopup", false }))

texts("Settings", {
  FxOption = "Sounds",
  BgmOption = "Music",
  LightOption = "Brightness",
  CameraSizeOption = "Field of view",
  FixedJoystickOption = "Joystick",
  SmartDropOption = "Auto pick-up",
  ShakeAndVibrationOption = "Shake and vibration",
  ItemDropNotifyOption = "Tell me about",
  KeysOption = "Walk with",
  KeysChanged = "You now walk with: {TARGET}",
  Arrows = "Arrows",
  WASD = "WASD",
  ResolutionOption = "Resolution",
  HalfFixed = "Half fixed",
  Fixed = "Fixed",
  Floating = "Floating",
  ViewArrow = "Aim arrow",
  SpecialBt = "Unique",
  EquipmentBt = "Gear",
  EtcBt = "Other",
  MagicBt = "Skills",
  ["480p"] = "480p",
  ["720p"] = "720p",
  ["1080p"] = "1080p",
  BigButton = "Big buttons",
  On = "On",
  Off = "Off",
  Filter = "Choose",
  SoftLight = "Flickering?",
  Contact = "Contact",
  Help = "Help",
  Exit = "Quit",
  Ok = "OK",
  NormalBt = "Normal",
  RareBt = "Rare",
  UniqueBt = "Unique",
  LegendBt = "Legend",
  FixBt = "Soft light",
  SmartDropRatingPanel = "What would you like to pick up?",
  LightErrerForceFixedPanel = "Does the picture flicker? Try the soft light.",
  ContectPanel = "Write to us: {TARGET}",
  ResetJoystickPosPopup = "Put the joystick back in its original place?",
  LeaveIt = "Leave it here",
  Shake = "Shake",
  Vibration = "Vibration",
})
