-- What bosses throw and raise.
template("Prefabs/SnowBall", object { EnemySnowBall {}, Danger {}, Body { mass = 1.5, damping = 2 },
  Collider { kind = "MonsterHit", radius = 1.1, on = false }, sounds { clip = "Roll", volume = 0.7 },
  wall_check(0.5),
  object { "Ball", SpriteRenderer { picture = "shot/snowball", order = 1, scale = { 1.5, 1.5 }, spin = 360 },
    Light2D { radius = 3, color = { 0.25, 0.85, 0.95 }, intensity = 0.7 } },
  object { "Explosion", off = true, Particles { effect = "snow-burst" },
    object { sounds { clip = "IceBreak", playAtEnable = true } } } })
particles("snow-burst", { picture = "world/fx-ice", frames = 3, burst = 1, life = 0.5, size = 2.4, fade = { 0, 0.3 },
  light = { 0.25, 0.85, 0.95, 1 }, radius = 4.5 },
  { picture = "world/fx-spark", adds = true, burst = 24, life = { 0.3, 0.7 }, speed = { 2, 6 }, size = { 0.25, 0.5 }, drag = 4,
    color = { 0.7, 0.95, 1, 1 } }, strike_wave(1.6, { 0.6, 0.92, 1, 1 }))

particles("spikes", { picture = "shot/spikes", burst = 1, life = 0.8, size = 1.5, fade = { 0.05, 0.35 }, self = 0.6,
  light = { 0.7, 0.3, 1, 0.8 }, radius = 2.4 },
  { picture = "effect/puff", burst = 5, life = { 0.3, 0.6 }, speed = { 0.4, 1.4 }, size = { 0.4, 0.7 }, grow = { 0.6, 1.3 }, drag = 3,
    self = 0.3, color = { 0.7, 0.66, 0.8, 0.6 } })
hit_area("EnemySpikeGround", { shoves = true }, { radius = 0.85 }, "spikes", "Stomp")

-- ---- middle bosses
hit_area("ShockGround", { shoves = true }, { radius = 0.9 }, "shock", "Stomp")
particles("shock", { picture = "shot/rock", burst = 5, life = { 0.3, 0.5 }, speed = { 2, 5 }, way = { 50, 130 }, size = { 0.25, 0.45 },
  rise = -14, spin = { -300, 300 }, self = 0.4 },
  { picture = "effect/puff", burst = 7, life = { 0.3, 0.6 }, speed = { 0.6, 2 }, size = { 0.4, 0.8 }, grow = { 0.6, 1.4 }, drag = 3,
    self = 0.3, color = { 0.75, 0.7, 0.68, 0.6 } }, strike_wave(0.9, { 1, 0.8, 0.5, 0.9 }))

-- A breath of frost, along its x axis.
template("Prefabs/IceDragonBreath", object {
  EnemyHitArea { warn = 0.2, hurts = 0.15, fade = 1.5, frozenTime = 1.8 }, Danger {}, sounds { clip = "IceBreak", volume = 0.7 },
  Collider { kind = "MonsterHit", points = { { -0.4, -0.4 }, { 4.4, -1.7 }, { 5, 0 }, { 4.4, 1.7 }, { -0.4, 0.4 } }, on = false },
  object { "Warning", Particles { effect = "frost-gathers" } }, object { "Strike", off = true, Particles { effect = "frost-breath" } } })
particles("frost-gathers", { picture = "world/fx-spark", adds = true, rate = 90, seconds = 0.2, life = 0.15, speed = { -5, -3 },
  size = { 0.3, 0.5 }, color = { 0.6, 0.92, 1, 1 }, light = { 0.4, 0.85, 1, 0.1 } })
particles("frost-breath", { picture = "shot/shard-Ice", burst = 24, life = { 0.25, 0.4 }, speed = { 2, 6 }, at = { 2.6, 0 },
  area = { 2.2, 1 }, way = { -19, 19 }, angle = { 0, 360 }, spin = { -500, 500 }, size = { 0.3, 0.6 }, drag = 2, self = 1 },
  { picture = "effect/puff", burst = 34, life = { 0.3, 0.7 }, speed = { 1, 4 }, at = { 2.6, 0 }, area = { 2.2, 1 }, way = { -20, 20 },
    size = { 0.5, 1 }, grow = { 0.5, 1.6 }, drag = 3, self = 1, color = { 0.75, 0.95, 1, 0.55 }, light = { 0.4, 0.85, 1, 0.1 },
    radius = 2.5 })

template("Prefabs/BounceBall", object { EnemyBounceBall {}, Danger {}, Body { mass = 1, bouncy = true },
  Collider { kind = "MonsterHit", radius = 0.6, on = false }, Collider { radius = 0.5, offset = { 0, -body_high[2] } },
  sounds { clip = "Charge", volume = 0.7 },
  object { "Ball", SpriteRenderer { picture = "shot/orb-Ice", order = 1, self = 1, scale = { 1.5, 1.5 }, spin = 240 },
    Particles { effect = "wake-cold" }, Light2D { radius = 3, intensity = 0.8, color = { 0.44, 0.82, 1 } } },
  object { "ExplosionEffect", off = true, scale = { 1.2, 1.2 }, Particles { effect = "snow-burst" },
    object { sounds { clip = "IceBreak", playAtEnable = true } } } })
particles("wake-cold", { picture = "world/fx-spark", adds = true, rate = 40, life = { 0.2, 0.5 }, speed = { 0, 1 }, size = { 0.3, 0.6 },
  grow = { 1, 0.2 }, area = { 0.3, 0.3 }, color = { 0.6, 0.9, 1, 1 } })

template("Prefabs/IllusionAttack", object { EnemyIllusionAttack { allyShare = 2 / 3 }, Danger {}, Body {},
  Collider { kind = "MonsterHit", radius = 0.8, offset = body_high, on = false },
  sounds { clip = "Whirl", volume = 0.7 },
  object { "Flight", Figure { self = 1, color = { 0.75, 0.6, 1.3, 0.65 } },                  -- of whoever sends it
    Animator { set = "monster", family = "heavy" } },
  object { "EndEffect", off = true, Particles { effect = "illusion-ends" } },
  Trail { seconds = 0.3, width = 1.2, color = { 0.6, 0.4, 1, 0.35 } }, Light2D { radius = 3, color = { 0.7, 0.4, 1 }, intensity = 0.7 } })
particles("illusion-ends", { picture = "effect/puff", burst = 14, life = { 0.3, 0.6 }, speed = { 0.3, 1.4 }, size = { 0.8, 1.5 },
  at = { 0, 1.2 }, area = { 0.5, 0.9 }, grow = { 0.6, 1.3 }, drag = 3, self = 1, color = { 0.7, 0.5, 1, 0.5 } })

local function missile(name, fields, color, size)
  template("Prefabs/" .. name, object { EnemyMagicMissile(fields), Danger {}, Body { mass = 2, damping = 4 },
    Collider { kind = "MonsterHit", radius = 0.3, on = false },
    object { "Flight", SpriteRenderer { picture = "shot/missile-" .. color, self = 1, scale = { size, size } },
      Trail { seconds = 0.2, width = 0.25, color = { 0.8, 0.5, 1, 0.5 } },
      Light2D { radius = 1.8, intensity = 0.6, color = { 0.75, 0.45, 1 } } },
    object { "EndEffect", off = true, Particles { effect = "hit" } } })
end
missile("EnemyMagicMissile", {}, "Purple", 0.8)
missile("EnemyMagicMissileUp", { kick = { 1600, 2300 }, rest = 0.12, thrusts = 18, keeps = 0.985, thrust = 480, push = 125, strong = true },
  "Red", 1)

-- The goblin's bubble: nobody shoots at him by mistake.
particles("raised-shield",
  { picture = "effect/bubble", adds = true, rate = 4, life = 0.6, size = 4, follows = true, fade = { 0.3, 0.5 },
    color = { 1, 0.9, 0.55, 0.8 } })

-- What they hit with themselves, seen while they do.
particles("swing", { picture = "shot/slash-Soul", burst = 1, life = 0.3, size = 4.3, spin = -1000, follows = true, at = { 0, 0.5 },
  self = 1 }, { picture = "shot/slash-Soul", burst = 1, life = 0.3, size = 4.3, angle = 180, spin = -1000, follows = true, at = { 0, 0.5 },
    self = 1 }, strike_wave(4, { 0.8, 0.85, 1, 0.8 }))
particles("stamp", { picture = "shot/rock", burst = 16, life = { 0.4, 0.6 }, speed = { 4, 10 }, way = { 20, 160 }, size = { 0.25, 0.5 },
    rise = -15, spin = { -300, 300 }, self = 0.4 },
  { picture = "effect/puff", burst = 34, life = { 0.4, 0.8 }, speed = { 3, 12 }, size = { 0.5, 1 }, grow = { 0.6, 1.5 }, drag = 3,
    self = 0.3, color = { 0.78, 0.72, 0.7, 0.6 } }, strike_wave(4.5, { 1, 0.8, 0.5, 1 }))
particles("rush", { picture = "effect/puff", rate = 45, life = { 0.25, 0.5 }, speed = { 0.2, 1 }, size = { 0.4, 0.8 }, grow = { 0.7, 1.3 },
  self = 0.3, area = { 0.4, 0.15 }, color = { 0.8, 0.78, 0.82, 0.55 } },
  { picture = "effect/glow", adds = true, rate = 40, life = 0.2, size = 1.6, at = { 0, 0.6 }, color = { 1, 0.5, 0.4, 0.35 } })
