-- A run through a slime world: its clock, what lengthens it, and what it has brought in.
colors { clock = { "5fc9f0" } }
drawing("world/time3", "world/time", { dye = { clock = "8fe05a" } })
drawing("world/time5", "world/time", { dye = { clock = "ffb13c" } })
drawing("world/time7", "world/time", { dye = { clock = "e86ad0" } })
local spawner = { "SlimeRegenManager", SlimeMonsterRegenSystem {}, SlimeDungeonResultUI {} }
for seconds, look in pairs { [1] = { "", 0.5, { 0.4, 0.85, 1 } }, [3] = { "3", 0.62, { 0.6, 0.95, 0.4 } },
  [5] = { "5", 0.7, { 1, 0.75, 0.3 } }, [7] = { "7", 0.85, { 1, 0.5, 0.9 } } } do
  local picture, size, color = table.unpack(look)
  particles("time" .. seconds, { picture = "effect/glow", adds = true, rate = 2, life = 1, size = 1.9 * size, fade = { 0.4, 0.4 },
    flat = 0.6, under = true, color = { color[1], color[2], color[3], 0.6 }, follows = true },
    { picture = "world/fx-spark", adds = true, rate = 5, life = { 0.5, 0.9 }, speed = 0, size = { 0.15, 0.28 }, rise = 1.4,
      area = { 0.35, 0.15 }, color = { color[1], color[2], color[3], 1 }, follows = true })
  for _ = 1, 5 do
    spawner[#spawner + 1] = object { tag = "PlusTime", off = true, PlusSecondItem { seconds = seconds }, PosZOrderOneTime {},
      Collider { kind = "PickUp", radius = 0.45 },
      object { "Body", Particles { effect = "time" .. seconds }, Light2D { radius = 2, intensity = 0.5, color = color },
        object { at = { 0, 0.5 }, Animator { set = "drop" },
          SpriteRenderer { picture = "world/time" .. picture, self = 0.75, scale = { 2 * size, 2 * size } } } },
      object { "Hit", at = { 0, 0.4 }, Particles { effect = "time-taken", playing = false },
        sounds { clip = "GetItemSound", volume = 0.5 } } }
  end
end
particles("time-taken", { picture = "effect/ring", adds = true, burst = 1, life = 0.35, size = 1.8, grow = { 0.2, 1 },
  color = { 0.8, 0.95, 1, 1 } },
  { picture = "world/fx-spark", adds = true, burst = 12, life = { 0.25, 0.5 }, speed = { 1, 4 }, size = { 0.2, 0.4 }, rise = 2,
    color = { 0.8, 0.95, 1, 1 } })
template("Prefabs/System/SlimeDungeon/SlimeRegenManager", object(spawner))

scene("Canvas/NormalPanel", image { "MapCounter", picture = "frame/toast", top = { 0, -138, 270, 72 }, off = true,
  image { picture = "world/time", left = { 18, 0, 60, 60 } },
  text { "Text", sample = "120.00", left = { 90, 0, 165, 72 }, font = 54, edge = 5, align = "left", color = cream },
  text { "PlusTime", left = { 282, 0, 120, 72 }, sample = "10{Informations/Sec}", font = 51, edge = 6, align = "left", color = good,
    over = true,
    Animator { set = "plus-time" } } })
animations("plus-time", { first = "Rest", Rest = { seconds = 1, loop = true, keys = { { at = 0, fade = 0 } } },
  Up = { seconds = 1, keys = { { at = 0, grown = 1.5, fade = 1 }, { at = 0.12, grown = 1, fade = 1 },
    { at = 0.7, shift = { 0, 18 }, fade = 1 }, { at = 1, shift = { 0, 42 }, fade = 0 } } } })

-- ---- the result
local UI = "SlimeDungeonResultUI.OnCloseClick"
local function earned(name, picture, color)
  return image { name, picture = "frame/well", size = { 0, 0 }, image { picture = picture, left = { 18, 0, 57, 57 } },
    text { "Text", sample = "+" .. longest.amount, left = { 87, 0, -102, 54 }, font = 39, color = color, align = "left" } }
end
local items = { "Contents", grid = { 3, 12 } }
for n = 0, 11 do
  items[n + 2] = image { "Item" .. n, picture = "frame/well", size = { 0, 84 },
    image { "Image", picture = "frame/slot-back", left = { 6, 0, 72, 72 }, image { "Img", center = { 0, 0, 63, 63 } } },
    text { "Text_Value", left = { 90, 0, -102, 78 }, sample = "{jelly} x3", font = 27, wrap = true, align = "left" } }
end
scene("Canvas", panel { "SlimeDungeonResultPopup", off = true, image { "Popup", picture = "frame/popup", center = { 0, 0, 1350, 978 },
  text { "Text_Title", sample = "{place}", top = { 0, -42, 900, 72 }, font = 57, color = gold },
  text { "Text_Dif", sample = "{difficulty}", top = { 0, -111, 600, 45 }, font = 36, color = soft },
  image { picture = "world/time", topright = { -222, -48, 72, 72 } },
  text { "Text_Time", sample = "120{Informations/Sec}", topright = { -96, -54, 120, 60 }, font = 42, align = "left" },
  image { "Level", picture = "frame/level", topleft = { 60, -162, 138, 138 },
    text { "Text", sample = longest.level, font = 51, edge = 5 } },
  slider { "Slider_Exp", picture = "frame/bar", bar = "frame/bar-exp", inset = 9, topleft = { 216, -204, 1074, 57 },
    text { "Tx", sample = "46.50%", edge = 4 } },
  box { "Earned", top = { 0, -318, -120, 84 }, row = 18, earned("Exp", "icon/star", good), earned("Gold", "icon/gold", gold),
    earned("Vyre", "icon/vyre", cyan) },
  text { "NoneItemTx", key = "Stage/NoneItem", center = { 0, -96, 900, 60 }, font = 39, color = soft, off = true },
  scroll { "ScrollRect", top = { 0, -420, -108, 375 }, box(items) },
  button { "OkBt", key = "Settings/Ok", bottom = { 0, 42, 360, 114 }, click = UI, first = true, keycap(caps.shoot) }, close(UI) } })

texts("Stage", {
  SlimeWorldFinish = "{TARGET}: time is up!",
  NoneItem = "No items this time",
})
