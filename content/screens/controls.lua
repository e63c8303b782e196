-- The controls: where the touch buttons stand, or which keys do what.
local UI, KEYS = "ControllerSettingUI.", "KeyChanger."
local switches = { "Switches", picture = "frame/popup", topleft = { 36, -24, 630, 1032 },
  text { key = "Settings/Controls", top = { 0, -42, -150, 60 }, font = 48, color = gold } }
for n, name in ipairs { "AttackWithOptionFunction", "GetItemRightView", "SetSmallButtons", "ChangeQuickEquipment", "ChangeExpValueTopView",
  "ChangeQuickRetryBottom", "ChangeNowInvenSlotNumView" } do
  local flip = { UI .. "Flip", name }
  switches[#switches + 1] = image { name, picture = "frame/tick-off", topleft = { 42, -18 - 108 * n, 78, 78 }, click = flip }
  switches[#switches + 1] = text { key = "Settings/" .. name, topleft = { 138, 0 - 108 * n, 456, 114 }, font = 30, wrap = true,
    align = "left", click = flip, surface = true }        -- a thumb finds the words sooner
end
switches[#switches + 1] = button { "Ok", key = "Settings/Ok", bottomleft = { 36, 36, 330, 114 },
  click = UI .. "OkAndChangeNowButtonsPosition" }
switches[#switches + 1] = button { "Cancel", key = "Settings/Cancel", bottomright = { -36, 36, 198, 114 }, dye = "slate", font = 33,
  click = { UI .. "SetControllerSettingPanel", false } }

-- ---- touch: copies of the buttons to be moved
local function copy(name, x, y, size, picture, ...) return image { name, picture = picture, bottomright = { x, y, size, size },
  pivot = "center", ... } end
local function skill(n, x, y)
  return copy("WeaponSkillBt" .. n, x, y, 144, "hud/skill-disc",
    text { "Text", key = "Settings/KeySkill" .. n + 1, center = { 0, 0, -36, 0 }, font = 33, edge = 5, wrap = true })
end
local editor = box { "RightBottom",
  text { key = "Settings/DragButtons", topleft = { 684, -270, 780, 84 }, wrap = true, color = soft },
  box { "Mob", copy("AttackBtReal", -174, 149, 216, "hud/act-attack",
    image { "CommunicationIcon", picture = "hud/act-talk", topleft = { -6, 6, 90, 90 }, off = true }),
    image { "RightPlusOptionBts", picture = "hud/act-talk", bottomright = { -43, 404, 144, 144 } },
    box { "Buttons", skill(0, -355, 125), skill(1, -313, 302), skill(2, -133, 326),
      copy("UseItemBt0", -650, 105, 120, "hud/act-potion-health"), copy("UseItemBt1", -514, 105, 120, "hud/act-potion-mana"),
      copy("QuickShopBt", -784, 105, 114, "frame/square", image { picture = "icon/shop", center = { 0, 6, 66, 66 } }),
      copy("DashBt", -475, 270, 144, "hud/act-dash") } } }
local presets = { "Presets", topleft = { 684, -24, 780, 108 }, row = 12 }
for n = 0, 3 do
  presets[#presets + 1] = button { "Preset" .. n, sample = "{Settings/Preset} 3", size = { 0, 0 }, font = 33, dye = "slate",
    click = { UI .. "SetButtonPositionsPreset", n } } end
local arrows = { "MoveAllPosion", topleft = { 684, -150, 780, 108 }, row = 12 }
for n, sign in ipairs { "←", "→", "↑", "↓" } do
  arrows[#arrows + 1] = button { "" .. n, text = sign, size = { 0, 0 }, dye = "slate",
    press = { UI .. "ChangeAllButtonPositionDirec", n - 1 }, release = UI .. "StopAllButtonPositionDirec" }
end

-- ---- keys: a row for each action
local function row(name, key, click) return image { name, picture = "frame/well", size = { 0, 105 },
  text { key = "Settings/" .. key, left = { 24, 0, 270, 90 }, font = 33, wrap = true, align = "left" },
  image { "Key", picture = "frame/button-slate", right = { -12, 0, 240, 90 }, click = click,
    text { "Tx", sample = "Space", font = 36, edge = 4, center = { 0, 3, -18, 54 } } } } end
local rows = { "Content", grid = { 2, 12 } }
for slot, key in ipairs { "KeyAttack", "KeySkill1", "KeySkill2", "KeySkill3", "KeyPotion1", "KeyPotion2", "KeyTalk", "KeyPortal",
  "KeyPickUp", "KeyEquipment", "KeyDash", "KeyShop" } do
  rows[#rows + 1] = row("" .. slot, key, { KEYS .. "ChangeTargetKeyOn", slot })
end
rows[#rows + 1] = row("MovementScheme", "KeysOption", UI .. "OnMovementSchemeButtonClick")
local keys = image { "KeySettingPopup", picture = "frame/popup", topleft = { 672, -24, 1212, 1032 }, off = true,
  text { key = "Settings/KeySetting", top = { 0, -42, -150, 60 }, font = 48, color = gold },
  scroll { "ScrollRect", top = { 0, -120, -84, 738 }, box(rows) },
  button { "Reset", key = "Settings/KeyReset", bottom = { 0, 36, 480, 114 }, dye = "slate", click = KEYS .. "ResetAllShortKeyToBasic" } }

scene("Canvas2", panel { "ControllerSettingPanel", off = true, box(presets), box(arrows), editor, image(switches), keys })

texts("Settings", {
  Controls = "Controls",
  Cancel = "Cancel",
  DragButtons = "Drag the buttons to where your thumbs reach them.",
  AttackWithOptionFunction = "One button to shoot, talk, pick up and use portals",
  GetItemRightView = "Found items on the right",
  SetSmallButtons = "Small buttons",
  ChangeQuickEquipment = "A button to change your set of equipment",
  ChangeExpValueTopView = "Experience as a number beside its bar",
  ChangeQuickRetryBottom = "Quick retry at the bottom",
  ChangeNowInvenSlotNumView = "Show how full the bag is",
  Preset = "Layout",
  KeySetting = "Keys",
  KeyReset = "Defaults",
  AlreadyKeyError = "Another action has this key.",
  KeyAttack = "Shoot",
  KeySkill1 = "Skill 1",
  KeySkill2 = "Skill 2",
  KeySkill3 = "Skill 3",
  KeyPotion1 = "Potion 1",
  KeyPotion2 = "Potion 2",
  KeyTalk = "Talk",
  KeyPortal = "Portal",
  KeyPickUp = "Pick up",
  KeyEquipment = "Next set",
  KeyDash = "Dash",
  KeyShop = "Fairy's shop",
})
