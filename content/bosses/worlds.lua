-- What the lords of the other worlds raise and throw.
local SPARK = "world/fx-spark"

hit_area("EnemyLightning", { shoves = true, warn = 0.5, hurts = 0.15, fade = 0.6 }, { radius = 0.8 }, "bolt-strikes", "Thunder")
particles("bolt-strikes", { picture = "shot/thunder-Lightning", burst = 1, life = 0.2, size = 1.5, at = { 0, 1.6 }, self = 1,
  fade = { 0, 0.5 } }, { picture = SPARK, adds = true, burst = 14, life = { 0.15, 0.4 }, speed = { 1, 6 }, size = { 0.3, 0.5 },
    color = { 1, 0.95, 0.5, 1 } }, strike_wave(0.8, { 1, 0.95, 0.5, 1 }))

hit_area("EnemyIceGeomgi", { warn = 0.35, hurts = 0.35, fade = 0.6, frozenTime = 2,
    grows = { { 1.2, 0.5 }, { 1.3, 0.9 }, { 1.35, 1.1 }, { 1.4, 1.3 }, { 1.4, 1.5 }, { 1.35, 1.7 }, { 1.35, 1.8 } } },
  { radius = 1.35 }, "ice-wave", "IceBreak", object { Particles { effect = "frost-gathers" } })
particles("ice-wave", { picture = "shot/wave-Ice", burst = 1, life = 0.4, speed = 5, way = 0, at = { 1, 0 }, along = true, size = 2.2,
  self = 1, fade = { 0.05, 0.4 } }, { picture = "shot/shard-Ice", burst = 14, life = { 0.25, 0.45 }, speed = { 4, 10 }, way = { -35, 35 },
    angle = { 0, 360 }, size = { 0.3, 0.6 }, drag = 2, self = 1, light = { 0.4, 0.85, 1, 0.1 } })
particles("snow-field", shock(announced(3), { 0.6, 0.92, 1, 0.7 }, { rate = 3, life = 0.9, grow = { 0.2, 1 }, spin = 60,
  light = { 0.4, 0.85, 1, 0.3 }, radius = 4 }),
  { picture = "shot/snowball", rate = 40, life = { 0.5, 0.9 }, speed = { 0.5, 2 }, size = { 0.1, 0.25 }, area = { 3, 1.8 }, rise = 2,
    self = 1, spin = { -200, 200 } })

hit_area("EnemyPurpleShake", { warn = 0.6, hurts = 0.7, pulse = 0.1, fade = 1, pushesAway = 4500 }, { radius = 4 }, "shake", "Roar")
for i = 0, 3 do
  particles("shake", shock(announced(4), { 0.8, 0.4, 1, 1 }, { after = i * 0.16, life = 0.4, grow = { 0.15, 1 }, spin = 200,
    light = { 0.7, 0.35, 1, 0.8 }, radius = 5 }))
end

local function shot(picture, size) return SpriteRenderer { picture = picture, order = 1, self = 1, scale = { size, size } } end
-- Followers harm nobody until they burst.
template("Prefabs/EnemyRedFallower", object { EnemyFireBall { thrust = { 50, 98 }, burstPush = 4500 }, Danger {},
    Body { mass = 0.75, damping = 4 },
  Collider { kind = "MonsterHit", radius = 0.3, on = false },
  wall_check(0.15),
  object { "Flight", shot("shot/orb-Red", 1.2), Trail { seconds = 0.3, width = 0.4, color = { 1, 0.3, 0.25, 0.6 } },
    Light2D { radius = 2.6, intensity = 0.8, color = { 1, 0.35, 0.25 } } },
  object { "EndEffect", off = true, Particles { effect = "floor-explodes" },
    sounds { clip = "Explosion", volume = 0.5, playAtEnable = true } } })
template("Prefabs/EnemyFireSword", object { EnemyIllusionAttack { waits = 0.5, back = 2, speed = 26, runs = 1, push = 3000, turns = true },
  Danger {}, Body {}, Collider { kind = "MonsterHit", radius = 0.55, on = false }, sounds { clip = "FireBurst", volume = 0.6 },
  shot("shot/sword-Fire", 1.9), Trail { seconds = 0.2, width = 0.7, color = { 1, 0.55, 0.2, 0.5 } },
  Light2D { radius = 3, intensity = 0.8, color = { 1, 0.55, 0.2 } },
  object { "Aim", off = true, Line { points = { { 1, 0 }, { 14, 0 } }, width = 0.05, color = { 1, 0.5, 0.25, 0.5 } } } })

-- Lies under whom the staff reaper will heal.
template("Prefabs/HpHealBossMonster", object { Danger { kind = "Heals" }, Collider { kind = "MonsterHit", radius = 1.5, on = false },
  object { "Heal", off = true, at = { 0, -0.9 }, Particles { effect = "heals-boss" },
    sounds { clip = "Charge", volume = 0.6, playAtEnable = true } } })
particles("heals-boss", { picture = SPARK, adds = true, burst = 34, life = { 0.5, 1 }, speed = { 0.2, 1 }, size = { 0.3, 0.6 },
    area = { 1, 0.5 },
  rise = 3, color = { 0.45, 1, 0.5, 1 }, light = { 0.4, 1, 0.5, 0.1 } },
  { picture = "effect/beam", adds = true, burst = 1, life = 0.7, size = 4, at = { 0, 1.3 }, grow = { 1, 0.8 },
    color = { 0.5, 1, 0.55, 1 } })
