-- Fire and lamps. What burns stands below "FireEffect": the game starts and stops it room by room.
local fires = {
  orange = { picture = "dungeon/flame", color = { 1, 0.58, 0.16 } },
  red = { picture = "dungeon/flame-red", color = { 1, 0.36, 0.14 } },
  violet = { picture = "dungeon/flame-violet", color = { 0.68, 0.36, 1 } },
  blue = { picture = "dungeon/flame-blue", color = { 0.3, 0.72, 1 } },
  yellow = { picture = "dungeon/flame-yellow", color = { 1, 0.86, 0.3 } },
}

local function fire(name, height)
  local kind = fires[name]
  return object { "FireEffect", at = { 0, height },
    Particles { effect = "fire", playing = false },
    object { "Flame", off = true, SpriteRenderer { picture = kind.picture, self = 1 } },
    object { "Light 2D", at = { 0, -0.4 }, Light2D { radius = 5.4, intensity = 1.25, color = kind.color } } }
end

local function torch(name, kind)
  template("Prefabs/System/" .. name, object {
    object { "Top", SpriteRenderer { picture = "dungeon/torch-holder" } },
    object { "Right", SpriteRenderer { picture = "dungeon/torch-holder-side" } },
    fire(kind, 0.45) })
end
for style, kind in ipairs { "orange", "orange", "orange", "red", "orange" } do torch("TorchObj" .. style - 1, kind) end
for _, row in ipairs { { "Lightning", "yellow" }, { "Snow", "blue" }, { "Flame", "orange" }, { "RedFlame", "red" }, { "PurpleFlame", "violet" } } do
  torch(row[1] .. "TorchObj", row[2])
end
template("Prefabs/System/PurpleCircleTorch", object { SpriteRenderer { picture = "dungeon/circle-torch" }, fire("violet", 0.3) })

for style = 0, 4 do
  template("Prefabs/System/SkullLightObject" .. style, object { SpriteRenderer { picture = "dungeon/skull-lamp" }, fire(style == 4 and "violet" or "red", 1.6) })
end
for _, row in ipairs { { 1, "blue" }, { 2, "red" }, { 4, "violet" }, { 5, "yellow" } } do
  template("Prefabs/System/Brazier" .. row[1], object { SpriteRenderer { picture = "world/brazier" }, fire(row[2], 0.8) })
end
