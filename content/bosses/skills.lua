-- What bosses throw and raise.
local function sound(clip) return SoundSource { clip = clip, volume = 0.7 }, SoundEffectHelper {} end

local throw, helper = sound "Roll"
template("Prefabs/SnowBall", object { EnemySnowBall {}, Body { mass = 1.5, damping = 2 }, Collider { kind = "MonsterHit", radius = 1.1, on = false }, throw, helper,
  object { "WallChk", Collider { kind = "WallProbe", radius = 0.5, on = false } },
  object { "Ball", SpriteRenderer { picture = "shot/snowball", scale = { 1.5, 1.5 }, spin = 360 }, Light2D { radius = 3, color = { 0.25, 0.85, 0.95 }, intensity = 0.7 } },
  object { "Explosion", off = true, Particles { effect = "snow-burst" }, object { SoundSource { clip = "IceBreak", playAtEnable = true }, SoundEffectHelper {} } } })
particles("snow-burst", { picture = "world/fx-ice", frames = 3, burst = 1, life = 0.5, size = 2.4, fade = { 0, 0.3 }, light = { 0.25, 0.85, 0.95, 1 }, radius = 4.5 },
  { picture = "effect/ring", adds = true, burst = 1, life = 0.4, size = 4, grow = { 0.3, 1 }, fade = { 0, 0.7 }, color = { 0.6, 0.92, 1, 1 }, under = true, flat = 0.6 },
  { picture = "world/fx-spark", adds = true, burst = 24, life = { 0.3, 0.7 }, speed = { 2, 6 }, size = { 0.25, 0.5 }, drag = 4, color = { 0.7, 0.95, 1, 1 } })

-- A warning on the floor, and what strikes there.
local function strike(name, area, radius, warning, effect, clip)
  area = area or EnemyHitArea {}
  template("Prefabs/" .. name, object { area, Collider { kind = "MonsterHit", radius = radius, on = false }, SoundSource { clip = clip, volume = 0.5 }, SoundEffectHelper {},
    object { "Warning", Particles { effect = warning } }, object { "Strike", off = true, Particles { effect = effect } } })
end
particles("strike-warning", { picture = "effect/glow", adds = true, burst = 1, life = 0.5, size = 1.7, grow = { 0.4, 1 }, fade = { 0.3, 0.2 }, flat = 0.6, under = true, color = { 1, 0.25, 0.3, 0.75 } })
particles("spikes", { picture = "shot/spikes", burst = 1, life = 0.8, size = 1.5, fade = { 0.05, 0.35 }, self = 0.6, light = { 0.7, 0.3, 1, 0.8 }, radius = 2.4 },
  { picture = "effect/puff", burst = 5, life = { 0.3, 0.6 }, speed = { 0.4, 1.4 }, size = { 0.4, 0.7 }, grow = { 0.6, 1.3 }, drag = 3, self = 0.3, color = { 0.7, 0.66, 0.8, 0.6 } })
strike("EnemySpikeGround", nil, 0.85, "strike-warning", "spikes", "Stomp")
