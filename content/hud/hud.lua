-- The playing HUD.
local CONTROL = "CharControlUI."

-- Twelve action buttons. spot: { x, y, size } of each; x, y is its middle, from the lower right corner of the screen.
local slots = { AttackBtReal = caps.shoot, WeaponSkillBt0 = caps.skill[1], WeaponSkillBt1 = caps.skill[2], WeaponSkillBt2 = caps.skill[3],
  UseItemBt0 = caps.potion[1], UseItemBt1 = caps.potion[2], DashBt = caps.dash, QuickShopBt = caps.shop,
  ConversationBt = caps.talk, GetItemBt = caps.pick_up, PortalBt = caps.portal, QuickPortalBt = caps.portal }
local function buttonSet(set, spot)
  local function picture(name, file, off) return image { name, picture = "hud/act-" .. file, off = off } end
  local function portal(name, sign)                    -- where it leads
    return image { name, picture = "hud/act-portal", off = true, image { picture = "icon/" .. sign, center = { 0, 0, 66, 66 } } }
  end
  -- the part still to wait, darker
  local function gauge() return image { "Gauge", picture = "hud/shade", fill = "clock", amount = 0 } end
  local function count(name, sample) return text { name, sample = sample, topright = { 0, 9, 75, 54 }, font = 39, edge = 5,
    over = true } end
  local function lock() return image { "Lock", picture = "icon/lock", center = { 0, 0, 72, 72 }, off = true } end
  local function round(t)
    local x, y, size = table.unpack(spot[t[1]])
    t.bottomright, t.pivot, t[#t + 1] = { x, y, size, size }, "center", keycap(slots[t[1]])
    t[#t + 1] = Animator { set = "refusal", realTime = true }
    t[#t + 1] = MakesWay {}
    return image(t)
  end
  local function skill(i)
    return round { "WeaponSkillBt" .. i, off = true, press = { CONTROL .. "ClickSkillBt", i }, release = CONTROL .. "SkillFuncEnd",
      image { picture = "hud/skill-disc" }, box { "Mask", image { "Img", center = { 0, 0, 135, 135 } } }, gauge(), lock(),
      text { "Text", font = 69, edge = 6 } }
  end
  local function potion(i, file)           -- shows the item itself; an empty one stays
    return round { "UseItemBt" .. i, press = { "InventoryUI.UseQuickItem", i }, image { picture = "hud/skill-disc" },
      image { picture = "icon/" .. file, center = { 0, 0, 66, 66 }, alpha = 0.3 },         -- what belongs there
      image { "Img", picture = "icon/" .. file, center = { 0, 0, 84, 84 }, off = true },
      image { "Low", off = true, image { "Rim", center = { 0, 0, 168, 168 }, over = true, Animator { set = "throb" } } },
      -- a wide cap of the next one may hang over the right
      text { "Text", sample = "888", topleft = { 0, 9, 75, 54 }, font = 39, edge = 5, over = true }, lock() }
  end
  local function context(name, operation, ...)         -- shown on touch devices only, while there is something to do
    return image { name, size = { 144, 144 }, off = true, click = CONTROL .. operation, { ... }, keycap(slots[name]) }
  end
  return box { set, off = set == "Mob", alpha = set == "Pc" and 0.85 or 1,             -- with keys they are only labels
    round { "AttackBtReal", press = CONTROL .. "ClickAttackBt", release = CONTROL .. "AttackFuncEnd",
      picture("Icon", "attack"), picture("GetItemIcon", "pickup", true), picture("ConversationIcon", "talk", true),
      portal("PortalDown", "down"), portal("PortalUp", "up"), portal("QuickGoHome", "home"), portal("QuickGoDungeon", "sword"), lock() },
    box { "Buttons", skill(0), skill(1), skill(2), potion(0, "potion-health"), potion(1, "potion-mana"),
      round { "DashBt", off = true, press = CONTROL .. "ClickDashBt", picture("Img", "dash"), gauge(), count("AccumTx", "2"),
        text { "Text", font = 69, edge = 6 } },
      round { "QuickShopBt", off = true, click = "ShopUI.ClickQuickShopButton", image { picture = "frame/square" },
        image { picture = "icon/shop", center = { 0, 6, 66, 66 } } } },
    box { "RightPlusOptionBts", bottomright = spot.context, row = 12,
      context("ConversationBt", "ClickConversationBt", picture("Img", "talk")),
      context("GetItemBt", "ClickGetItemBt", picture("Img", "pickup")),
      context("PortalBt", "ClickPortalBt", portal("Up", "up"), portal("Down", "down")),
      context("QuickPortalBt", "ClickQuickPortalBt", portal("GoHome", "home"), portal("GoDungeon", "sword")) } }
end
local function arc(radius, degrees, size)              -- around the attack button
  return { -144 - radius * math.cos(math.rad(degrees)), 159 + radius * math.sin(math.rad(degrees)), size }
end
local pc = buttonSet("Pc", { AttackBtReal = { -144, 159, 216 }, context = { -18, 600, 612, 144 },
    WeaponSkillBt0 = arc(213, -4, 144), WeaponSkillBt1 = arc(213, 43, 144), WeaponSkillBt2 = arc(213, 90, 144),
    DashBt = arc(378, -2, 144), UseItemBt0 = arc(375, 23, 120), UseItemBt1 = arc(375, 46, 120), QuickShopBt = arc(384, 69, 114) } )
local touch = buttonSet("Mob", { AttackBtReal = { -174, 149, 216 }, context = { -43, 404, 612, 144 },
    WeaponSkillBt0 = { -355, 125, 144 }, WeaponSkillBt1 = { -313, 302, 144 }, WeaponSkillBt2 = { -133, 326, 144 },
    DashBt = { -475, 270, 144 }, UseItemBt0 = { -650, 105, 120 }, UseItemBt1 = { -514, 105, 120 }, QuickShopBt = { -784, 105, 114 } } )

local function bar(name, file, y, width, sample)
  return slider { name, picture = "frame/bar", bar = "frame/bar-" .. file, inset = 9, topleft = { 132, y, width, 48 }, value = 1,
    text { "Tx", sample = sample, edge = 4 } }
end
-- why the menu has a dot
local function reason(name, picture) return image { name, picture = "icon/" .. picture, center = { 0, 6, 72, 72 }, off = true } end
local function arrow(way) return image { "Arrow" .. way, picture = "hud/stick-arrow" .. way, off = true } end
local feed = {}
for i = 0, 4 do
  feed[i + 1] = image { "GetItemInfo" .. i, picture = "frame/found", size = { 240, 48 }, hug = 42, over = true, off = true,
    Animator { set = "feed" }, MakesWay {},
    image { "Image", left = { 12, 0, 42, 42 } }, text { "Text", sample = "{item}", left = { 63, 0, -78, 45 }, font = 30, edge = 4 } }
end

scene("Canvas/NormalPanel", {
  box { "Low", off = true, image { picture = "hud/low-left", left = { 0, 0, 150, 0 }, Animator { set = "throb" } },
    image { picture = "hud/low-right", right = { 0, 0, 150, 0 }, Animator { set = "throb" } } },
  box { "UserInfo", topleft = { 0, 0, 570, 150 }, MakesWay { faint = 0.7 },       -- in a fight his health must still be read
    slider { "Slider_Orange", picture = "frame/bar", bar = "frame/bar-boss", inset = 9, topleft = { 132, -24, 420, 48 }, value = 1 },
    slider { "Slider_Red", bar = "frame/bar-health", inset = 9, topleft = { 132, -24, 420, 48 }, value = 1,
      text { "Tx", sample = longest.health, edge = 4 },
      image { "Low", picture = "hud/low-bar", off = true, center = { 0, 0, 444, 72 }, over = true, Animator { set = "throb" } } },
    bar("Slider_Blue", "mana", -75, 384, longest.mana),
    image { "Level", picture = "frame/level", topleft = { 21, -24, 126, 126 },
      text { "Text", sample = longest.level, font = 48, edge = 5 } } },
  slider { "ExpFill", picture = "frame/bar-thin", bar = "frame/bar-exp", inset = 6, topleft = { 132, -126, 300, 24 } },
  box { "ExpBox", off = true, topleft = { 444, -120, 330, 36 }, row = 12, MakesWay {},
    text { "Name", key = "HeroNumbers/Exp", size = { 1, 0 }, hug = 0, font = 27, edge = 4, color = soft },
    text { "Text", sample = "88.88%", size = { 1, 0 }, hug = 0, font = 30, edge = 4 } },
  box { "TopBar",
    box { "Status_All", topleft = { 18, -162, 930, 78 }, row = 12, MakesWay {},
      balance("StatusGold", "icon/gold", longest.amount, gold, "InAppShopUI.ClickGoldPlusBt"),
      balance("StatusVyre", "icon/vyre", longest.vyre, cyan, "InAppShopUI.ClickVyrePlusBt"),
      button { "QuickEquipChange", sample = "{Inventory/EquipPresetTitle} 3", size = { 162, 0 }, off = true, dye = "slate",
        click = "MainCenterUI.ChangeQuickEquipment" } },
    icon { "Button_Menu", icon = "icon/bag", topright = { -18, -333, 114, 114 }, click = { "MainCenterUI.SetOptionPanelOn", true },
      MakesWay {},
      reason("IconInven", "bag"), reason("IconSkill", "book"), reason("IconArtifact", "crown"), dot(), keycap(caps.menu) } },
  box { "BossHealth", off = true, top = { 0, -48, 744, 84 }, MakesWay {}, image { picture = "frame/boss" },
    -- beside the skull, which would hide the last tenth of his health
    slider { "Slider_Orange", bar = "frame/bar-boss", center = { 33, 0, -168, 30 } },
    slider { "Slider_Red", bar = "frame/bar-health", center = { 33, 0, -168, 30 } },
    image { picture = "icon/skull", left = { 33, 0, 90, 90 } },
    box { "Boss_Text", top = { 0, 42, 600, 54 }, over = true, text { "Text_Boss", sample = "{boss}", font = 39, edge = 5 } } },
  box { "MapTitle", topright = { -18, -252, 258, 78 }, MakesWay {},     -- as wide as the map: beside it stands what he found
    text { "Text", sample = "{tower} (4/5) {difficulty}", font = 24, edge = 4, align = "topright", wrap = true } },
  image { "MapInfo", picture = "frame/toast", topright = { -18, -12, 240, 240 }, MakesWay {} },
  box { "GetItemPanel", topright = { -262, -120, 366, 417 }, column = 6, feed,
    text { "NowInvenSlotNum", sample = "295 / 300", size = { 0, 36 }, font = 30, edge = 4, off = true } },
  box { "RightBottom", pc, touch },
  box { "Player_Joystick_Left", off = true, bottomleft = { 0, 0, 840, 840 }, FloatingJoyStick {},
    press = "FloatingJoyStick.OnPointerDown", drag = "FloatingJoyStick.OnDrag", release = "FloatingJoyStick.OnPointerUp",
    image { "Illusion", picture = "hud/stick-base", bottomleft = { 330, 320, 300, 300 }, pivot = "center", alpha = 0.5,
      image { picture = "hud/stick-knob", center = { 0, 0, 138, 138 } } },
    image { "Background", picture = "hud/stick-base", bottomleft = { 330, 320, 300, 300 }, pivot = "center", off = true,
      arrow(0), arrow(1), arrow(2), arrow(3),
      image { "Handle", picture = "hud/stick-knob", center = { 0, 0, 138, 138 } } } } })
template("Prefabs/UI/RoomIconUI", image { "RoomIconUI", picture = "map/unseen", bottomleft = { 0, 0, 60, 60 },
  image { "PlusIcon", picture = "map/start", center = { 0, 0, 40, 40 }, off = true },
})

animations("refusal", { first = "Rest", Rest = { seconds = 1, loop = true },           -- shakes: this can't be done now
  Fail = { seconds = 0.25, keys = { { at = 0 }, { at = 0.05, shift = { -9, 0 } }, { at = 0.1, shift = { 8, 0 } },
    { at = 0.15, shift = { -6, 0 } }, { at = 0.2, shift = { 3, 0 } }, { at = 0.25 } } },
  -- a hop: it was used
  on = { seconds = 0.25, keys = { { at = 0 }, { at = 0.06, shift = { 0, -9 } }, { at = 0.16, shift = { 0, 3 } }, { at = 0.25 } } } })
-- too little health is left
animations("throb", { first = "On", On = { seconds = 0.8, loop = true,
  keys = { { at = 0, fade = 0.25 }, { at = 0.2 }, { at = 0.8, fade = 0.25 } } } })
animations("feed", { first = "Show", Show = { stays = true, keys = { { at = 0, shift = { 60, 0 }, fade = 0 }, { at = 0.15 } } } })
