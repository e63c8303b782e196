-- What the stone devil, the dark lord and the dark dragon raise and throw.
local SPARK = "world/fx-spark"
local violet, red = { 0.75, 0.45, 1, 1 }, { 1, 0.35, 0.3, 1 }
local function comes(effect) return object { Particles { effect = effect } } end   -- seen before it strikes

-- ---- the stone devil's statues, and the soldiers that step out of them
for kind = 0, 2 do template("Prefabs/StoneStatue" .. kind, object { Figure { picture = "monster/OtherMon060" .. kind } }) end
local function runner(name, fields, radius, clip, ...)                            -- what doesn't turn runs on the floor
  template("Prefabs/" .. name, object { EnemyIllusionAttack(fields), Danger {}, Body {},
    Collider { kind = "MonsterHit", radius = radius, offset = not fields.turns and body_high or nil, on = false }, { ... },
    sounds { clip = clip, volume = 0.6 } })
end
local function soldier(name, picture, fields)
  template("Prefabs/EnemyIllusion" .. name, object { EnemyIllusionSoldier(fields), Danger {}, Body { mass = 5, damping = 22 },
    Collider { kind = "MonsterHit", radius = 0.7, offset = body_high, on = false }, sounds { clip = "Swing", volume = 0.5 },
    object { "Img", Figure { picture = picture }, Animator { set = "stone-soldier" },
      Light2D { radius = 2, intensity = 0.5, color = { 0.6, 0.7, 1 } },
      Trail { seconds = 0.18, width = 0.6, color = { 0.6, 0.7, 1, 0.35 } } } })
end
soldier("SwordMan", "monster/OtherMon0600", { lingers = 0.1 })
soldier("SpearMan", "monster/OtherMon0601", { steps = 15, force = 3600, tires = 200, push = 2800 })
soldier("Wizard", "monster/OtherMon0602", { steps = 5, force = 750, tires = 75, share = 0.7, push = 2000,
    ball = "Prefabs/EnemyBlueFireBall" })

-- ---- the dark lord
local function flies(picture, size, width)
  return object { "Flight", SpriteRenderer { picture = picture, order = 1, self = 1, scale = { size, size } },
    Trail { seconds = 0.2, width = width, color = { 0.75, 0.4, 1, 0.5 } },
    Light2D { radius = 2.4, intensity = 0.7, color = { 0.75, 0.45, 1 } } }
end
local ends = object { "EndEffect", off = true, Particles { effect = "hit" } }
local function walls(at) return object { "WallChk", Collider { kind = "WallProbe", radius = 0.2, offset = at, on = false } } end
runner("DarkLordSpear", { waits = 0.6, back = 2, speed = 50, runs = 1.6, push = 3000, turns = true }, 0.5, "Swing",
  flies("shot/big-arrow-Purple", 1.7, 0.6), walls(), ends)
runner("DarkLordBullet", { speed = 21, hurries = 0.2, runs = 3.6, push = 1200, forcePush = false, pierces = false, turns = true }, 0.25,
  "Charge", flies("shot/orb-Purple", 0.7, 0.25), walls(), ends)
local beside = { 1.7, 0 }                                  -- of its lord
template("Prefabs/DarkLordWhirlBall", object { DarkLordWhirlBall {}, Danger {}, sounds { clip = "Whirl", volume = 0.4 },
  Collider { kind = "MonsterHit", radius = 0.8, offset = beside, on = false }, walls(beside),
  object { "Flight", off = true, at = beside, SpriteRenderer { picture = "shot/orb-Purple", order = 1, self = 1, scale = { 2.2, 2.2 },
      spin = 400 },
    Trail { seconds = 0.3, width = 1, color = { 0.75, 0.4, 1, 0.5 } }, Light2D { radius = 3, intensity = 0.8, color = { 0.75, 0.45, 1 } } },
  object { "EndEffect", off = true, at = beside, Particles { effect = "dark-whirl" } } })
particles("dark-whirl", { picture = "shot/slash-Purple", burst = 2, life = 0.3, size = 2.8, angle = { 0, 360 }, spin = 900, self = 1,
  light = { 0.75, 0.45, 1, 0.9 }, radius = 2.5 }, flying_sparks(14, 8, violet))
hit_area("DarkLordArrow", { warn = 0.5, hurts = 0.12, fade = 0.5 }, { radius = 0.5 }, "dark-arrow-lands", "CastSpell",
  comes "dark-arrow-falls")
particles("dark-arrow-falls", { picture = "shot/arrow-Purple", after = 0.3, burst = 1, life = 0.2, size = 1.6, at = { 0, 8.6 }, way = -90,
  speed = 40, along = true, self = 1, fade = { 0.1, 0 } })
particles("dark-arrow-lands", { picture = "shot/arrow-Purple", burst = 1, life = 0.25, size = 1.6, angle = -90, at = { 0, 0.6 }, self = 1,
    fade = { 0, 0.4 }, light = { 0.75, 0.45, 1, 0.5 } }, flying_sparks(6, 4, violet))
hit_area("DarkLordLongSword", { warn = 0.45, hurts = 0.2, fade = 0.6 }, { size = { 7.5, 1.2 } }, "long-sword", "Swing")
particles("long-sword", { picture = "shot/great-sword-Purple", burst = 1, life = 0.35, size = 1, way = 0, along = true, self = 1,
  fade = { 0, 0.5 }, light = { 0.75, 0.45, 1, 0.9 }, radius = 4 }, { picture = SPARK, adds = true, burst = 30, life = { 0.2, 0.5 },
    speed = { 1, 4 }, area = { 3.5, 0.3 }, size = { 0.3, 0.6 }, color = violet })

-- ---- the dark dragon
-- Swords fly in from the right, or fall from above, and strike when they arrive. Between two lines of them there is no gap.
hit_area("DragonSword", { warn = 1.42, hurts = 0.15, fade = 0.6 }, { size = { 2.5, 2.5 } }, "dragon-sword", "IceBreak",
  comes "dragon-sword-flies")
particles("dragon-sword-flies", { picture = "shot/sword-Red", after = 0.8, burst = 1, life = 0.52, size = 2.6, angle = 180,
    at = { 31, 0.5 },
  way = 180, speed = 60, self = 1, fade = { 0.1, 0 } })
particles("dragon-sword", { picture = "shot/sword-Red", burst = 1, life = 0.45, size = 2.6, angle = 200, at = { 0, 0.4 }, self = 1,
  fade = { 0, 0.4 }, light = { 1, 0.35, 0.3, 0.5 } }, flying_sparks(8, 6, red))
hit_area("BigDragonSword", { warn = 1.37, hurts = 0.1, fade = 1, pushesAway = 4500 }, { radius = 2.6 }, "big-sword", "Explosion",
  comes "big-sword-falls")
particles("big-sword-falls", { picture = "shot/great-sword-Red", burst = 1, life = 1.12, size = 1.2, angle = -90, at = { 0, 12.3 },
    self = 1, fade = { 0.1, 0 } },
  { picture = "shot/great-sword-Red", after = 1.1, burst = 1, life = 0.31, size = 1.2, angle = -90, at = { 0, 12.3 }, way = -90,
    speed = 26, self = 1, fade = { 0, 0 } })
particles("big-sword", { picture = "shot/great-sword-Red", burst = 1, life = 0.5, size = 1.2, angle = -90, at = { 0, 4.7 }, self = 1,
  fade = { 0, 0.8 } }, flying_sparks(40, 11, red), strike_wave(2.6, red))
hit_area("DragonShout", { warn = 0.15, hurts = 0.45, fade = 1, pulse = 0.025, grows = { { 10, 0 }, { 44, -17 } } }, { size = { 10, 30 } },
  "dragon-shout", "Roar")
for i = 0, 3 do
  particles("dragon-shout", shock(34, red, { after = i * 0.1, life = 0.5, grow = { 0.1, 1 }, light = { 1, 0.4, 0.3, 0.8 }, radius = 9 }))
end
particles("dragon-howls", shock(4, red, { rate = 6, seconds = 1.3, life = 0.6, grow = { 0.1, 1 }, under = false }))
hit_area("DragonShake", { warn = 0.1, hurts = 0.35, fade = 0.6, grows = { { 10, 0 }, { 14, 0 }, { 18, 0 }, { 21, 0 }, { 24, 0 }, { 26, 0 },
    { 28, 0 } } },
  { radius = 10 }, "dragon-shakes", "Stomp")
particles("dragon-shakes", { picture = "shot/rock", burst = 30, life = { 0.4, 0.8 }, speed = { 2, 7 }, way = { 50, 130 }, area = { 9, 5 },
    size = { 0.25, 0.5 }, rise = -14, spin = { -300, 300 }, self = 0.4 },
  shock(announced(28), { 1, 0.6, 0.3, 1 }, { life = 0.4, grow = { 0.1, 1 }, light = { 1, 0.6, 0.3, 0.9 }, radius = 9 }))

-- ---- runes and crystals: a few hits break them
local function stands(picture, set)
  return object { "HitBox", tag = "MonsterHitBox", at = { 0, 0.5 }, Collider { kind = "MonsterHurt", radius = 0.55 } },
    object { "body", object { "Img", Figure { picture = picture }, Animator { set = set or "thing" } } }
end
local function bursts(look, color) return object { "OffEffect", off = true, at = { 0, 0.6 }, Particles { effect = "breaks-" .. look },
  Light2D { radius = 2, intensity = 0.3, color = color }, sounds { clip = "IceBreak", volume = 0.5, playAtEnable = true } } end
for look, color in pairs { Purple = violet, Ice = { 0.55, 0.9, 1, 1 }, Red = red } do
  particles("breaks-" .. look, { picture = "shot/shard-" .. look, burst = 14, life = { 0.3, 0.6 }, speed = { 2, 6 }, size = { 0.3, 0.5 },
    angle = { 0, 360 }, spin = { -400, 400 }, rise = -8, self = 1 }, flying_sparks(12, 5, color))
end
local function rune(kind, life, fields, radius, color, effect)
  fields.fade = 0.2
  template("Prefabs/Monster/DarkRune" .. kind, object { tag = "Monster", DarkRuneInfo { hits = 5, life = life, monTall = 1.3 },
      Light2D { radius = 2.8, intensity = 0.7, color = color },
    object { "OnEffect", at = body_high, EnemyHitArea(fields), Danger {}, Collider { kind = "MonsterHit", radius = radius, on = false },
      kind == 2 and sounds { clip = "Explosion", volume = 0.6 },
      object { "Strike", off = true, Particles { effect = effect } } }, bursts("Purple", color),
      stands("monster/DarkRune" .. kind, kind == 2 and "dark-bomb") })
end
local forever = 100000
rune(0, 0, { warn = 0.4, hurts = forever, rests = 0.6, pushesAway = -3200 }, 3.4, { 0.7, 0.4, 1 }, "rune-draws")
rune(1, 0, { warn = 0.4, hurts = forever, rests = 0.6, pushesAway = 3200 }, 2.2, { 0.4, 0.8, 1 }, "rune-throws")
rune(2, 7.4, { warn = 7.1, hurts = 0.3, pushesAway = 4000 }, 2.6, { 1, 0.35, 0.35 }, "rune-bomb")
particles("rune-bomb", flying_sparks(36, 10, violet), { picture = "shot/burst-Purple", burst = 1, life = 0.35, size = 4,
    grow = { 0.5, 1 }, self = 1 }, strike_wave(2.6, violet))
particles("rune-draws", { picture = "effect/vortex", adds = true, burst = 1, rate = 1.3, life = 1.6, size = 1.9, grow = { 1, 0.5 },
  spin = 220, fade = { 0.4, 0.5 }, color = { 0.75, 0.45, 1, 0.4 }, under = true })
particles("rune-throws", shock(announced(2.2), { 0.4, 0.85, 1, 1 }, { rate = 2, life = 0.6, grow = { 0.1, 1 } }))

local function sealed(kind, ...) return object { kind, off = true, at = { 0, 2.7 }, ... } end
local function crossed(x, what)
  return object { at = { x, 0 },
    SpriteRenderer { picture = "effect/sealed-" .. what, self = 1, order = 2, scale = { 0.8, 0.8 } } }
end
for kind, hits in pairs { [0] = 20, 30 } do
  local color = kind == 0 and { 0.45, 0.8, 1 } or { 1, 0.45, 0.35 }
  template("Prefabs/Monster/DragonCrystal" .. kind, object { tag = "Monster", DragonCrystalInfo { hits = hits, monTall = 1.6 },
      Light2D { radius = 3.4, intensity = 0.8, color = color },
    object { "ImpossibleUse", sealed("1", crossed(0, "skills")), sealed("2", crossed(0, "potions")),
      sealed("3", crossed(-0.47, "skills"), crossed(0.47, "potions")) },
    bursts(kind == 0 and "Ice" or "Red", color), stands("monster/DragonCrystal" .. kind) })
end
particles("phase-gathers", { picture = "effect/vortex", adds = true, rate = 5, seconds = 0.6, life = 0.6, size = 1.5, grow = { 1, 0.3 },
    spin = 260, fade = { 0.3, 0.4 }, color = { 0.75, 0.45, 1, 0.6 }, under = true },
  { picture = SPARK, adds = true, rate = 70, seconds = 0.8, life = { 0.4, 0.8 }, speed = 0, size = { 0.3, 0.6 }, rise = 7,
    area = { 1.4, 0.5 }, color = violet, light = { 0.75, 0.45, 1, 0.1 } })
hit_area("PhaseWave", { warn = 0.6, hurts = 0.3, fade = 0.8, pushesAway = 4000 }, { radius = 3.4 }, "phase-begins", "Roar")
for i = 0, 2 do
  particles("phase-begins", shock(announced(3.4), violet, { after = i * 0.08, life = 0.25, grow = { 0.2, 1 }, spin = 200,
    light = { 0.8, 0.4, 1, 0.9 }, radius = 6 }))
end
particles("phase-begins", flying_sparks(40, 12, violet))

-- ---- the angel of death, and the boss of Christmas
runner("EnemyMagicMissileWithDirec", { turns = true, speed = 11, runs = 3.4, push = 1320, pierces = false }, 0.3, "Charge",
  flies("shot/missile-Purple", 1, 0.3), ends)
runner("EnemyIlusionAngelOfDeath", { waits = 0.45, speed = 14, runs = 0.8, push = 3300 }, 0.8, "Swing",
  object { "Flight", Figure { picture = "monster/OtherBoss1000", color = { 0.8, 0.5, 1, 0.6 } },
    Light2D { radius = 3, intensity = 0.6, color = { 0.75, 0.45, 1 } } },
  object { "EndEffect", off = true, Particles { effect = "illusion-ends" } })
particles("snow-bursts", { picture = "shot/snowball", burst = 24, life = { 0.3, 0.7 }, speed = { 2, 7 }, size = { 0.15, 0.35 }, rise = -8,
  at = { 0, 1 }, self = 1 }, { picture = "effect/puff", burst = 16, life = { 0.3, 0.7 }, speed = { 0.5, 2 }, size = { 0.8, 1.6 },
    area = { 0.8, 1 }, at = { 0, 1.2 }, grow = { 0.6, 1.3 }, drag = 3, self = 0.6, color = { 0.85, 0.95, 1, 0.8 } })
local stamp = { strike_wave(1, { 0.7, 0.92, 1, 1 }) }
for _, layer in ipairs(stamp) do layer.at = { 0, 0.25 } end                       -- as his blow lies
particles("snow-stamp", stamp[1], stamp[2], { picture = "shot/snowball", burst = 16, life = { 0.3, 0.5 }, speed = { 3, 6 },
  way = { 30, 150 }, size = { 0.15, 0.35 }, rise = -14, self = 1 })
