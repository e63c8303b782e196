-- Short effects and fires. One unit is 128 of a drawing at size 1; lights have their power as the fourth number.
local warm, gold, ice, violet = { 1, 0.7, 0.35, 1 }, { 1, 0.85, 0.45, 1 }, { 0.55, 0.9, 1, 1 }, { 0.75, 0.5, 1, 1 }
local SPARK = "world/fx-spark"

local function sparks(t)                           -- what flies off, in the hand of all effects
  return { picture = SPARK, adds = true, burst = t.count, life = { 0.15, t.life or 0.45 }, speed = { 1, t.speed or 5 },
    size = { 0.2, 0.45 * (t.size or 1) }, grow = { 1, 0.3 },
    drag = 4, rise = t.rise, color = t.color or warm, area = t.area, at = t.at, way = t.way }
end
local function frames(picture, size, seconds, color)
  return { picture = picture, frames = 3, burst = 1, life = seconds or 0.2, size = size, fade = { 0, 0.2 },
    light = color or { 1, 0.72, 0.26, 1.2 }, radius = 2.2 * size }
end
local function ring(color, size, seconds, under)
  return { picture = "effect/ring", adds = true, burst = 1, life = seconds or 0.4, size = size, grow = { 0.3, 1 }, fade = { 0, 0.7 },
    color = color, under = under ~= false, flat = under ~= false and 0.6 or 1 }
end
local function glow(color, size, seconds) return { picture = "effect/glow", adds = true, burst = 1, life = seconds or 0.3, size = size,
  grow = { 0.6, 1 }, fade = { 0, 0.8 }, color = color } end

particles("hit", frames("world/fx-hit", 1), sparks { count = 7 })
particles("low-health", { picture = "effect/ring", rate = 1.4, life = 0.7, size = 2.4, grow = { 0.4, 1 }, fade = { 0, 0.6 }, flat = 0.5,
  self = 1, under = true, follows = true, color = { 1, 0.3, 0.24, 1 }, light = { 1, 0.2, 0.15, 0.5 }, radius = 2.5 })
particles("hero-hit", frames("world/fx-hit", 0.9, 0.2, { 1, 0.3, 0.25, 1 }), sparks { count = 6, color = { 1, 0.4, 0.35, 1 } })
particles("armour-hit", ring({ 0.8, 0.9, 1, 0.8 }, 1.1, 0.25, false), sparks { count = 8, color = { 0.8, 0.9, 1, 1 } })
particles("holy-hit", ring({ 1, 0.9, 0.5, 0.9 }, 1.4, 0.3, false), sparks { count = 10, color = gold })
particles("arrow-begins", { picture = "effect/glow", adds = true, burst = 1, life = 0.12, size = 0.9, grow = { 0.6, 1 }, fade = { 0, 0.8 },
    color = { 1, 0.76, 0.4, 0.8 } }, sparks { count = 3, life = 0.2, speed = 2 })
particles("arrow-end", sparks { count = 5, life = 0.3, speed = 3 })
particles("dash-dust", { picture = "effect/puff", burst = 7, life = { 0.25, 0.5 }, speed = { 0.4, 1.6 }, size = { 0.35, 0.6 },
  grow = { 0.6, 1.3 }, drag = 3, self = 0.3, area = { 0.3, 0.12 }, color = { 0.8, 0.8, 0.85, 0.6 } })
particles("dash", { picture = "effect/glow", adds = true, rate = 400, life = { 0.18, 0.3 }, size = { 0.8, 1.1 }, grow = { 1, 0.2 },
  area = { 0.1, 0.12 }, color = { 0.35, 0.9, 0.55, 0.14 } },
  { picture = SPARK, adds = true, rate = 90, life = { 0.2, 0.45 }, speed = { 0.2, 1 }, size = { 0.15, 0.35 }, area = { 0.2, 0.45 },
    color = { 0.6, 1, 0.75, 1 } })
particles("death", { picture = "effect/puff", burst = 9, life = { 0.3, 0.7 }, speed = { 0.5, 2 }, size = { 0.5, 0.9 }, grow = { 0.5, 1.4 },
  drag = 3, rise = 1, self = 0.4, area = { 0.3, 0.2 }, at = { 0, 0.4 }, color = { 0.85, 0.82, 0.95, 0.75 } },
  sparks { count = 12, color = violet, at = { 0, 0.5 }, speed = 4, rise = 3 })
particles("death-big", frames("world/fx-explosion", 2, 0.35, { 1, 0.58, 0.16, 1.3 }), ring(warm, 4, 0.5),
  sparks { count = 40, speed = 9, life = 0.9, size = 1.6 },
  { picture = "effect/puff", burst = 16, life = { 0.5, 1.1 }, speed = { 1, 3.4 }, size = { 0.9, 1.5 }, grow = { 0.5, 1.5 }, drag = 3,
    rise = 1, self = 0.4, area = { 0.8, 0.5 }, color = { 0.8, 0.76, 0.9, 0.7 } })
particles("summon", ring(violet, 2, 0.6), { picture = SPARK, adds = true, rate = 60, seconds = 0.5, life = { 0.3, 0.6 }, speed = 0,
  size = { 0.3, 0.5 }, rise = 6, area = { 0.6, 0.2 }, color = violet, light = { 0.68, 0.36, 1, 0.15 } })
particles("ice-break", frames("world/fx-ice", 1.1, 0.35, { 0.25, 0.85, 0.95, 0.7 }), sparks { count = 14, color = ice })

for _, blow in ipairs { { "swipe", 0.75 }, { "swipe-big", 1.3 }, { "swipe-boss", 2.4 } } do         -- before the monster that strikes
  local size = blow[2]
  particles(blow[1], { picture = "shot/slash-Soul", adds = true, burst = 1, life = 0.18, size = size, grow = { 0.8, 1.1 }, speed = 4 * size,
    drag = 6, way = 180, along = true, at = { -0.7 * size, 0.5 * size }, follows = true, fade = { 0.1, 0.7 },
    color = { 1, 0.95, 0.9, 0.9 }, light = { 1, 0.9, 0.8, 0.25 } })
end
particles("casts", { picture = "effect/glow", adds = true, burst = 1, life = 0.3, size = 1.3, grow = { 0.5, 1 }, at = { -0.6, 0.9 },
  fade = { 0.2, 0.7 }, color = { 0.75, 0.5, 1, 0.9 }, light = { 0.68, 0.36, 1, 0.5 } },
  sparks { count = 5, color = violet, at = { -0.6, 0.9 }, speed = 3, life = 0.35 })

particles("fire", { picture = SPARK, adds = true, rate = 6, life = { 0.6, 1.3 }, speed = { 0.1, 0.4 }, way = { 60, 120 },
  size = { 0.15, 0.3 }, grow = { 1, 0.4 }, rise = 0.9, area = { 0.12, 0.1 }, color = { 1, 0.6, 0.25, 1 } })
particles("portal", { picture = SPARK, adds = true, rate = 9, life = { 0.8, 1.4 }, speed = { 0.1, 0.3 }, way = { 70, 110 },
  size = { 0.2, 0.35 }, rise = 0.6, area = { 0.7, 0.35 }, color = { 0.4, 0.95, 1, 1 } })
particles("portal-opens", ring({ 0.4, 0.95, 1, 1 }, 3, 0.6), sparks { count = 24, color = { 0.4, 0.95, 1, 1 }, speed = 5 },
  glow({ 0.3, 0.85, 1, 0.8 }, 3, 0.5))

particles("level-up", ring(gold, 5, 0.5), glow({ 1, 0.8, 0.4, 0.9 }, 4, 0.6),
  { picture = SPARK, adds = true, rate = 90, seconds = 0.7, life = { 0.5, 1 }, speed = 0, size = { 0.3, 0.6 }, rise = 5,
    area = { 0.8, 0.3 }, color = gold, light = { 1, 0.76, 0.3, 0.1 }, radius = 3 }, shock_wave(4.5, gold, 0.26, true))
particles("resurrection",
  { picture = "effect/beam", adds = true, burst = 1, life = 1, size = 4, grow = { 1, 0.6 },
    at = { 0, 1.3 }, fade = { 0, 0.8 }, color = { 1, 0.92, 0.6, 0.5 } },
  { picture = SPARK, adds = true, rate = 120, seconds = 1, life = { 0.5, 1.2 }, speed = 0, size = { 0.3, 0.7 }, rise = 5,
    area = { 0.9, 0.4 }, color = gold, light = { 1, 0.9, 0.6, 0.1 }, radius = 3 }, shock_wave(4.5, { 1, 0.95, 0.8, 1 }, 0.26, true))
for _, heal in ipairs { { "health", { 1, 0.45, 0.45, 1 } }, { "mana", { 0.4, 0.65, 1, 1 } }, { "both", { 0.9, 0.55, 1, 1 } } } do
  local color, around = heal[2], ring(heal[2], 1.8, 0.5)
  around.follows = true                                  -- they belong to who is healed, also as he walks on
  particles("heal-" .. heal[1], around,
    { picture = "effect/plus", adds = true, burst = 6, life = { 0.5, 0.9 }, speed = 0, size = { 0.25, 0.45 }, rise = 3, area = { 0.5, 0.4 },
      at = { 0, 0.4 }, follows = true, color = color, light = { color[1], color[2], color[3], 0.15 } })
end
particles("mana-wave", sparks { count = 30, color = { 0.4, 0.6, 1, 1 }, speed = 12 }, shock_wave(3, { 0.4, 0.6, 1, 1 }, 0.16, true))
particles("red-wave", sparks { count = 30, color = { 1, 0.35, 0.3, 1 }, speed = 12 }, shock_wave(3, { 1, 0.3, 0.3, 1 }, 0.16, true))
particles("fire-armour", { picture = "shot/flame-Fire", rate = 28, life = { 0.4, 0.65 }, speed = { 0.3, 0.8 }, way = { 80, 100 },
    size = { 0.65, 1 }, grow = { 0.6, 1 }, fade = { 0.2, 0.4 }, area = { 1.6, 1.4 }, follows = true, light = { 1, 0.5, 0.15, 0.14 } },
  { picture = "effect/glow", adds = true, burst = 1, rate = 2.5, life = 0.8, size = 4.4, fade = { 0.5, 0.5 }, under = true, follows = true,
    color = { 1, 0.4, 0.1, 0.3 } },
  shock(2, { 1, 0.5, 0.2, 0.7 }, { rate = 1.2, life = 0.8, grow = { 0.3, 1 }, fade = { 0.1, 0.6 }, follows = true }))
particles("holy-shield", { picture = "effect/bubble", adds = true, burst = 1, life = 0.6, size = 1.7, follows = true, fade = { 0, 0.5 },
    color = { 1, 0.9, 0.55, 0.8 } },
  { picture = "effect/bubble", adds = true, rate = 2, life = 0.6, size = 1.7, follows = true, fade = { 0.3, 0.5 },
    color = { 1, 0.9, 0.55, 0.8 } })
