-- The screens, and what lies over everything: toasts, the cover of a stage change.
local large = { "OptionPanel", "ShopPanel", "DarkShopPanel", "EventShopPanel", "StoragePanel", "UpgradeItemPanel" }
scene("", { box { "Canvas", box { "NormalPanel", MakesWay { faint = 0, to = large } } }, box { "Canvas2" } })

-- What lies over what, the lowest first. A new screen needs its place here.
layers("Canvas", { "NormalPanel", "OptionPanel", "ShopPanel", "DarkShopPanel", "EventShopPanel", "StoragePanel", "UpgradeItemPanel",
  "GoddessPanel", "QuestPanel", "QuickQuestCheckPanel", "SlimeDungeonPopup", "SlimeDungeonResultPopup", "TreasureChestPanel",
  "DeathPanel", "PortalPanel" })      -- the fallen hero may choose another tower

local function toast(i)
  return box { "Message" .. i, size = { 360, 123 }, hug = 45, fit = 15, Animator { set = "toast", realTime = true },
    MakesWay { faint = 0.7 }, image { "BackGlow", picture = "frame/message" }, image { "Line", picture = "frame/message-line" },
    text { "Text", top = { 0, -15, -72, 93 }, fit = 3, font = 36 } }
end
scene("Canvas2", {
  panel { "ChangeStagePanel", off = true, clear = true, covers = true, AutoDisableWithRealTime { playTime = 0.9 },
    image { picture = "frame/plain", color = 0x0b0e16 },
    image { picture = "icon/star", center = { 0, 0, 96, 96 }, Animator { set = "wait", realTime = true } } },
  -- code says how high they stand
  box { "Messages", top = { 0, -210, 900, 270 }, column = 9, toast(0), toast(1), toast(2) } })

animations("toast", { first = "Hidden", Hidden = { seconds = 1, loop = true, keys = { { at = 0, fade = 0 }, { at = 1, fade = 0 } } },
  on = { keys = { { at = 0, shift = { -120, 0 }, fade = 0 }, { at = 0.15 }, { at = 3.15 }, { at = 3.45, fade = 0 } } } })
animations("wait",
  { first = "Turn",
    Turn = { seconds = 0.8, loop = true, keys = { { at = 0, grown = 0.8 }, { at = 0.4, grown = 1.1 }, { at = 0.8, grown = 0.8 } } } })
