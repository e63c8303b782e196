-- Fire and lamps. What burns stands below "FireEffect": the game starts and stops it room by room.
local fires = {
  orange = { "dungeon/flame", { 1, 0.58, 0.16 } }, red = { "dungeon/flame-red", { 1, 0.48, 0.24 } },
  violet = { "dungeon/flame-violet", { 0.78, 0.56, 0.74 } },
  blue = { "dungeon/flame-blue", { 0.28, 0.33, 0.34 } }, yellow = { "dungeon/flame-yellow", { 1, 0.8, 0.42 } } }

local function light(name, color, radius, power, halo) return object { name, at = { 0, -0.3 },
  Light2D { radius = radius, intensity = power, halo = halo, color = color, flicker = 0.09 } } end
local function fire(kind, height, hangs, shines)
  local picture, color = table.unpack(fires[kind])
  return object { "FireEffect", at = { 0, height },
    Particles { effect = "fire", playing = false },
    object { "Flame", off = true, SpriteRenderer { picture = picture, self = 1, order = hangs and -23 or 0 } },
    shines and { light("Light 2D", color, 8.4, 1.45), light("Halo", color, 2.6, 0.4, 0.4) } }
end

local function torch(name, kind)
  template("Prefabs/System/" .. name, object { Light2dOnOff {},
    object { "Top", SpriteRenderer { picture = "dungeon/torch-holder", order = -25 } },
    object { "Right", SpriteRenderer { picture = "dungeon/torch-holder-side", order = -25 } },
    fire(kind, 0.5, true, true) })
end
for style, kind in ipairs { "orange", "orange", "orange", "orange", "violet" } do torch("TorchObj" .. style - 1, kind) end
for _, row in ipairs { { "Lightning", "yellow" }, { "Snow", "blue" }, { "Flame", "orange" }, { "RedFlame", "red" },
  { "PurpleFlame", "violet" } } do
  torch(row[1] .. "TorchObj", row[2])
end
template("Prefabs/System/PurpleCircleTorch", object { Light2dOnOff {}, SpriteRenderer { picture = "dungeon/circle-torch", order = -25 },
  fire("violet", 0.3, false, true) })

for style, kind in ipairs { "orange", "blue", "red", "yellow", "violet" } do
  template("Prefabs/System/SkullLightObject" .. style - 1, object { Light2dTwinkle {}, SpriteRenderer { picture = "dungeon/skull-lamp" },
    fire(kind, 1.65), light("Light", fires[kind][2], 7, 1.25) })
end
for _, row in ipairs { { 1, "blue" }, { 2, "red" }, { 4, "violet" }, { 5, "yellow" } } do
  template("Prefabs/System/Brazier" .. row[1], object { SpriteRenderer { picture = "world/brazier" },
    light("Light", fires[row[2]][2], 6.4, 1.15) })
end
