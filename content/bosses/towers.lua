-- What the towers' own bosses raise and throw.
local SPARK = "world/fx-spark"
local fire, ice, green, dark = { 1, 0.55, 0.2, 1 }, { 0.55, 0.9, 1, 1 }, { 0.55, 1, 0.45, 1 }, { 0.75, 0.4, 1, 1 }

-- the green hammer's blow, and the fire it leaves
hit_area("EnemySpikeAndBurn", { warn = 0.6, hurts = 0.15, fade = 9 }, { radius = 1.5 }, "ground-bursts", "Explosion",
  object { "Burn", EnemyHitArea { warn = 1.75, hurts = 6.3, again = 1.5, fade = 0.7, pushesAway = 1500, allyShare = 0.8 }, Danger {},
    sounds { clip = "FireBurst", volume = 0.6 },
    Collider { kind = "MonsterHit", radius = 1.3, on = false },
    object { "Strike", off = true, Particles { effect = "burning-ground" },
      Light2D { radius = 3.4, intensity = 0.7, color = { 1, 0.5, 0.2 } } } })
particles("ground-bursts", { picture = "shot/spikes", burst = 3, life = 0.7, size = { 1.4, 1.9 }, area = { 0.8, 0.4 },
    fade = { 0.05, 0.35 }, self = 0.6 }, flying_sparks(26, 8, fire),
  { picture = "shot/rock", burst = 8, life = { 0.4, 0.7 }, speed = { 3, 7 }, way = { 40, 140 }, size = { 0.25, 0.5 }, rise = -15,
    spin = { -300, 300 }, self = 0.4 }, strike_wave(1.5, fire))
particles("burning-ground", { picture = "shot/flame-Fire", rate = 16, life = { 0.3, 0.6 }, size = { 0.5, 0.9 }, grow = { 0.8, 1.1 },
    rise = 2, area = { 1, 0.5 }, self = 1 })

particles("ice-slash", { picture = "shot/slash-Ice", burst = 1, life = 0.3, size = 2.6, angle = -30, spin = 500, follows = true, self = 1 },
  { picture = "shot/shard-Ice", burst = 12, life = { 0.2, 0.4 }, speed = { 3, 8 }, size = { 0.3, 0.5 }, angle = { 0, 360 }, self = 1 },
  strike_wave(1.7, ice))

hit_area("EnemyExcalibur", { warn = 0.9, hurts = 0.3, fade = 1.2, frozenTime = 2.4 }, { size = { 6, 1.6 } }, "sword-falls", "IceBreak")
particles("sword-falls", { picture = "shot/great-sword-Ice", burst = 1, life = 0.5, size = 0.82, along = true, way = 0, self = 1,
  fade = { 0.05, 0.5 } }, { picture = "shot/shard-Ice", burst = 22, life = { 0.3, 0.6 }, speed = { 1, 6 }, area = { 3, 0.4 },
    size = { 0.3, 0.6 }, angle = { 0, 360 }, self = 1 },
  { picture = SPARK, adds = true, burst = 40, life = { 0.2, 0.6 }, speed = { 1, 5 }, area = { 3, 0.4 }, size = { 0.3, 0.6 }, color = ice,
    light = { 0.5, 0.85, 1, 0.1 } })

hit_area("EnemyGreenLazer", { warn = 0.75, hurts = 0.2, fade = 0.8, pushesAway = 2400 }, { radius = 1.15 }, "light-falls", "Beam")
particles("light-falls", { picture = "effect/beam", adds = true, burst = 1, life = 0.35, size = 4, at = { 0, 1.5 }, grow = { 1, 0.8 },
  fade = { 0, 0.8 }, color = { green[1], green[2], green[3], 0.5 } }, flying_sparks(20, 6, green), strike_wave(1.15, green))

hit_area("EnemyExplosionFloor", { warn = 0.7, hurts = 0.3, fade = 1, pushesAway = 2800 }, { radius = 1.2 }, "floor-explodes", "Explosion")
particles("floor-explodes", { picture = "world/fx-explosion", frames = 3, burst = 1, life = 0.35, size = 2.1, at = { 0, 0.4 }, self = 1,
    light = { 1, 0.55, 0.2, 1.3 }, radius = 4 }, flying_sparks(22, 8, fire), strike_wave(1.2, fire))

template("Prefabs/EnemyPortalLazer", object {
  EnemyPortalLazer { warn = 2.5, hurts = 0.2, fade = 0.8, frozenTime = 2.7 }, Danger {},
  Collider { kind = "MonsterHit", size = { 26, 0.9 }, offset = { 13, 0 }, on = false },
  object { Particles { effect = "portal-opens-dark" } },
  object { "Strike", off = true, Particles { effect = "portal-beam", order = 1 } } })
particles("portal-opens-dark", { picture = "shot/circle-Dark", burst = 1, life = 3, size = 0.8, spin = 140, fade = { 0.1, 0.15 }, self = 1,
  light = { 0.7, 0.35, 1, 0.5 } })
particles("portal-beam", beam("Ice", 26, 12, { life = 0.3, light = { 0.44, 0.82, 1, 0.7 }, radius = 3 }))

-- what slides, and what follows
template("Prefabs/EnemyPushAttack", object { EnemyPushAttack {}, Danger {}, Body { mass = 1, damping = 0.5 },
  Collider { kind = "MonsterHit", radius = 1.5, on = false }, sounds { clip = "Stomp" },
  object { "Wave", off = true, SpriteRenderer { picture = "shot/wave-Red", order = 1, self = 1, scale = { 1.9, 1.9 } },
    Particles { effect = "rush" }, Light2D { radius = 3, color = { 1, 0.4, 0.3 } } } })
local function ball(name, color, light, burst, clip)
  template("Prefabs/" .. name, object { EnemyFireBall {}, Danger {}, Body { mass = 0.45, damping = 4 },
    Collider { kind = "MonsterHit", radius = 0.3, on = false }, wall_check(0.15),
    object { "Flight", SpriteRenderer { picture = "shot/orb-" .. color, order = 1, self = 1, scale = { 1.15, 1.15 }, spin = 200 },
      Trail { seconds = 0.25, width = 0.35, color = { light[1], light[2], light[3], 0.6 } },
      Light2D { radius = 2.6, intensity = 0.8, color = light } },
    object { "EndEffect", off = true, Particles { effect = burst }, sounds { clip = clip, volume = 0.5, playAtEnable = true } } })
end
ball("EnemyBlueFireBall", "Ice", { 0.5, 0.8, 1 }, "cold-bursts", "IceBreak")
ball("EnemyFireBall", "Fire", { 1, 0.55, 0.2 }, "floor-explodes", "Explosion")
ball("EnemyWarlockBall", "Purple", { 0.75, 0.4, 1 }, "dark-bursts", "Explosion")
for name, look in pairs { cold = { "Ice", ice }, dark = { "Purple", dark } } do
  particles(name .. "-bursts", { picture = "shot/burst-" .. look[1], burst = 1, life = 0.35, size = 2.6, grow = { 0.5, 1 }, self = 1 },
    flying_sparks(22, 8, look[2]), strike_wave(1.25, look[2]))
end
