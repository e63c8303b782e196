-- Pets hover beside the hero, draw things on the floor to themselves and take them. Some fight or lend a bonus, which glows on him.
local pictures = {}
for _, row in ipairs(pets) do pictures[row[1]] = row[2] end
local function pet(name, glow, ...)
  template("Prefabs/Pet/" .. name, object { PlayerFollower { speedMul = 40 }, PetDropSystemSupporter {}, Body { mass = 1, damping = 8 },
    Figure { picture = pictures[name], self = 0.6, scale = { 0.72, 0.72 } }, Animator { set = "monster", family = "bat" },
      Light2D { radius = 1.6, intensity = 0.4, halo = 0.12, color = glow },
    object { "Magnet", off = true, Collider { kind = "Radar", radius = 8 }, PetMagnetItemRadar {} },
    object { "ItemDrop", Collider { kind = "Radar", radius = 0.9 }, NearItemDropHelper {} }, ... })
end
local function bonus(name, glow)
  pet(name, glow)
  local color = { glow[1], glow[2], glow[3], 0.5 }
  particles("buff-" .. name, { picture = "effect/glow", adds = true, rate = 3, life = 0.9, size = 1.3, fade = { 0.4, 0.4 }, flat = 0.6,
    under = true, follows = true, color = color },
    { picture = "world/fx-spark", adds = true, rate = 5, life = { 0.5, 0.9 }, speed = 0, size = { 0.15, 0.28 }, rise = 1.6,
      area = { 0.4, 0.15 }, follows = true, color = color })
  template("Prefabs/Pet/Buff" .. name, object { Particles { effect = "buff-" .. name } })
end
pet("LittleAngel", { 1, 0.92, 0.6 })
pet("LittleDevil", { 1, 0.35, 0.3 }, PetDevil {}, object { "CenterEffect", at = { 0, 0.5 } })
pet("LittleGrimReaper", { 0.6, 0.45, 0.9 }, PetGrimReaper {},
  object { "OnEffect", off = true, at = { 0, 0.5 }, Particles { effect = "struck-Purple" } })
pet("MerchantFairy", { 1, 0.82, 0.4 })
pet("ChristmasTreeFairy", { 0.5, 1, 0.5 })
bonus("SoulFairy", { 0.66, 0.72, 1 })
bonus("FireFairy", { 1, 0.54, 0.2 })
bonus("WaterFairy", { 0.44, 0.82, 1 })
bonus("LightningFairy", { 1, 0.88, 0.35 })
bonus("LittleDemonDragon", { 0.9, 0.35, 0.6 })
bonus("TornadoFairy", { 0.6, 1, 0.85 })
bonus("LittleRudolph", { 1, 0.5, 0.4 })

template("Prefabs/Pet/DevilLaser", object { DevilLaser {}, Body {}, Collider { kind = "Shot", offset = { 4.5, 0 }, size = { 9, 0.7 },
  on = false }, Particles { effect = "devil-laser", order = 1 },
  sounds { clip = "Beam", volume = 0.5 } })
particles("devil-laser", { picture = "effect/glow", adds = true, burst = 1, life = 0.3, size = 1.2, color = { 1, 0.4, 0.3, 1 } },
  beam("Red", 9, 6, { after = 0.14, life = 0.25, fade = { 0, 0.5 }, light = { 1, 0.3, 0.25, 0.3 } }))
particles("death-slash", { picture = "shot/slash-Purple", burst = 1, life = 0.3, size = 1.6, grow = { 0.7, 1.1 }, fade = { 0.1, 0.5 },
  light = { 0.7, 0.4, 1, 0.8 } },
  { picture = "shot/slash-Dark", after = 0.08, burst = 1, life = 0.3, size = 1.5, grow = { 0.7, 1.1 }, fade = { 0.1, 0.5 }, angle = 90 })
template("Prefabs/Pet/DeathSlashEffect", object { Particles { effect = "death-slash" }, AutoDisableWithTime { playTime = 0.6 } })
