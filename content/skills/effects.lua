-- What skills look like, once in each color of the shots: a flash where they begin, a burst where they hit.
local SPARK = "world/fx-spark"
local function light(name, power)
  local c = shot_lights[name]
  return { c[1], c[2], c[3], power }
end

local function star(name, size, seconds)
  return { picture = "shot/burst-" .. name, burst = 1, life = seconds, size = size, grow = { 0.5, 1.1 }, fade = { 0, 0.4 },
    angle = { 0, 360 } }
end
local flung = { Fire = "shot/flame-Fire", Ice = "shot/shard-Ice" }
-- As large as what it hurts: made for a radius of 1, its object has the blast's own as its scale. Sparks, flames and splinters fly as far
-- as the shock runs.
local function blast(name, core, thrown, after)
  local middle = star(name, core, 0.24)
  if name == "Fire" then
    middle = { picture = "world/fx-explosion", frames = 3, burst = 1, life = 0.3, size = 1.45 * core, fade = { 0, 0.4 } }
  elseif name == "Ice" then
    middle = { picture = "world/fx-ice", frames = 3, burst = 1, life = 0.42, size = 1.45 * core, at = { 0, 0.25 }, fade = { 0, 0.3 } }
  end
  local layers = {
    { picture = "effect/glow", adds = true, burst = 1, life = 0.45, size = 2.4, grow = { 0.6, 1 }, fade = { 0, 0.8 }, under = true,
      color = light(name, 0.9), light = light(name, 1.3), radius = 4.5 },
    { picture = SPARK, adds = true, burst = 50, life = { 0.3, 0.7 }, speed = { 1.5, 5 }, drag = 5, size = { 0.1, 0.26 }, grow = { 1, 0.3 },
      color = light(name, 1) },
    { picture = flung[name] or "shot/burst-" .. name, burst = thrown, life = { 0.25, 0.55 }, speed = { 1.5, 6.3 }, drag = 6,
      size = { 0.17, 0.3 }, grow = { 0.7, 1 }, fade = { 0, 0.4 }, angle = { -20, 20 } },
    middle, shock_wave(1, light(name, 1), 0.14) }
  for _, layer in ipairs(layers) do layer.after = (layer.after or 0) + (after or 0) end
  return table.unpack(layers)
end
local function disc(t)                                    -- all over a circle: boxes that fill it
  local boxes = {}
  for n, box in ipairs { { 0.95, 0.25 }, { 0.8, 0.55 }, { 0.55, 0.8 }, { 0.25, 0.95 } } do
    boxes[n] = { area = box, rate = t.rate / 4 }
    for field, value in pairs(t) do boxes[n][field] = boxes[n][field] or value end
  end
  return table.unpack(boxes)
end

for _, name in ipairs { "Soul", "Fire", "Ice", "Lightning", "Green", "Purple" } do
  local full = light(name, 1)
  local function sparks(t)
    return { picture = SPARK, adds = true, burst = t.count, life = { 0.15, t.life or 0.5 }, speed = { 1, t.speed or 6 },
      size = { 0.2, t.size or 0.45 }, grow = { 1, 0.3 }, drag = 4, area = t.area, way = t.way, after = t.after, color = full }
  end
  local function glow(size, seconds, power)
    return { picture = "effect/glow", adds = true, burst = 1, life = seconds, size = size, grow = { 0.6, 1 }, fade = { 0, 0.8 },
      color = light(name, 0.8), light = light(name, power or 0.8), radius = size * 1.2 }
  end

  particles("struck-" .. name, star(name, 0.55, 0.16), sparks { count = 6 }, glow(1.4, 0.2, 0.5))
  particles("shot-begins-" .. name, glow(1.3, 0.25), sparks { count = 5, speed = 3, life = 0.3 })
  particles("shot-charges-" .. name, { picture = "effect/glow", adds = true, rate = 25, life = 0.25, size = { 0.9, 1.3 },
    grow = { 1, 0.2 }, follows = true, color = light(name, 0.5), light = light(name, 0.12) },
    { picture = SPARK, adds = true, rate = 40, life = 0.25, speed = 0, area = { 0.5, 0.5 }, size = { 0.2, 0.35 }, grow = { 0.2, 1 },
      follows = true, color = full })
  particles("shot-flies-" .. name, { picture = SPARK, adds = true, rate = 60, life = { 0.2, 0.45 }, speed = { 0, 0.8 },
    size = { 0.2, 0.4 }, grow = { 1, 0.2 }, area = { 0.1, 0.15 }, color = full })
  particles("shot-ends-" .. name, star(name, 0.4, 0.14), sparks { count = 6, life = 0.3, speed = 4 })
  particles("blast-" .. name, blast(name, 0.65, 12))
  particles("wave-" .. name, blast(name, 0.35, 0))
  particles("wave-" .. name, { picture = "effect/puff", burst = 28, life = { 0.35, 0.6 }, speed = { 9.5, 12 }, drag = 10,
    size = { 0.22, 0.36 }, grow = { 0.5, 1.2 }, fade = { 0, 0.7 }, color = light(name, 0.75) })          -- the dust that it drives along
  local passing = { blast(name, 0.65, 12) }              -- its object flies on: the ring doesn't stay
  passing[#passing] = nil
  particles("impact-" .. name, table.unpack(passing))
  particles("pulses-" .. name, shock(1, full, { rate = 2.8, life = 0.34, grow = { 0.5, 1 }, fade = { 0, 0.8 }, follows = true,
    under = false }))
  -- Ahead of the bow, as far and as wide as it hurts. Drawn along the object's own direction.
  particles("beam-" .. name, { picture = SPARK, adds = true, burst = 24, life = { 0.2, 0.6 }, speed = { 1, 5 }, way = { -50, 50 },
    size = { 0.2, 0.5 }, at = { 3.6, 0 }, area = { 3.6, 0.4 }, color = full },
    beam(name, 7.6, 2, { life = 0.24, fade = { 0, 0.4 }, light = light(name, 0.5), radius = 3.5 }))
  local burst = star(name, 1.1, 0.26)                    -- from the bow
  burst.at = { -0.1, 0 }
  particles("beam-" .. name, burst)
  local storm = {}                                       -- strikes all over its strip, twice
  for n = 0, 15 do
    storm[#storm + 1] = { picture = "shot/thunder-" .. name, burst = 1, after = n < 8 and 0 or 0.16, life = { 0.14, 0.26 },
      size = { 0.85, 1.05 }, fade = { 0, 0.4 }, angle = { -16, 16 }, at = { 0.5 + 0.77 * (n % 8), n % 2 == 0 and 0.4 or -0.2 },
      area = { 0.25, 0.2 }, light = light(name, 0.45), radius = 3 }
  end
  particles("storm-" .. name, sparks { count = 20, speed = 9 }, table.unpack(storm))
  particles("spray-" .. name, { picture = "shot/splinter-" .. name, burst = 24, life = { 0.16, 0.26 }, speed = { 8, 26 },
    size = { 0.5, 0.8 }, fade = { 0, 0.5 }, along = true, way = { -7, 7 }, drag = 3, at = { 0.2, 0 }, area = { 0.3, 1.35 },
    light = light(name, 0.06) },
    { picture = "shot/wave-" .. name, burst = 1, life = 0.24, speed = 24, drag = 3, way = 0, along = true, size = 2, grow = { 0.5, 1.15 },
      fade = { 0, 0.6 } }, glow(2.2, 0.2), sparks { count = 20, way = { -30, 30 }, speed = 14 })
  particles("rain-" .. name, disc { picture = flung[name] or "shot/flame-" .. name, rate = 320, seconds = 0.5, after = 0.08, life = 0.17,
      speed = 8.4, way = { 268, 272 }, size = { 0.2, 0.31 }, fade = { 0, 0.2 }, at = { 0, 1.4 }, angle = name == "Ice" and 180 or 0,
      light = light(name, 0.05) })
  particles("rain-" .. name, disc { picture = "shot/burst-" .. name, rate = 180, seconds = 0.5, after = 0.24, life = 0.18,
      size = { 0.13, 0.24 }, grow = { 0.5, 1 }, fade = { 0, 0.6 }, light = light(name, 0.06) })
  particles("rain-" .. name, { picture = "shot/circle-" .. name, burst = 1, life = 1, size = 1.12, flat = 1.25, fade = { 0.2, 0.25 },
    under = true, color = { 1, 1, 1, 0.7 } })
end

particles("ice-shards", { picture = "shot/shard-Ice", burst = 11, life = { 0.5, 0.8 }, size = { 0.7, 1.2 }, grow = { 0.7, 1 },
  fade = { 0.1, 0.4 }, angle = { -24, 24 }, area = { 1.7, 0.9 }, light = { 0.4, 0.8, 1, 0.15 } })
local petals = { shock(1, light("Ice", 1), { life = 0.5, grow = { 0.97, 1 }, fade = { 0.2, 0.7 } }),
  { picture = "shot/circle-Ice", burst = 1, life = 0.9, size = 1.08, flat = 1.25, fade = { 0.1, 0.5 }, under = true,
    color = { 1, 1, 1, 0.7 }, light = light("Ice", 0.8), radius = 4.5 } }
for _, ring in ipairs { { 0.68, 12, 0.46 }, { 0.3, 6, 0.42 } } do       -- how far out, how many, how large. They open outwards
  for n = 1, ring[2] do
    local way = 2 * math.pi * (n + 0.5 * ring[1]) / ring[2]
    petals[#petals + 1] = { picture = "shot/shard-Ice", burst = 1, after = 0.1 * ring[1], life = { 0.7, 0.9 }, size = ring[3],
      grow = { 0.6, 1 }, fade = { 0.1, 0.4 }, angle = math.deg(way) - 90, at = { ring[1] * math.cos(way), ring[1] * math.sin(way) } }
  end
end
particles("ice-flower", table.unpack(petals))
-- What the Maelstrom Arrow does after its blast: everything runs together in its middle.
particles("maelstrom", { picture = "effect/vortex", adds = true, burst = 1, after = 0.3, life = 0.44, size = 0.56, grow = { 1, 0.15 },
  spin = 900, fade = { 0.25, 0.2 }, under = true, color = light("Purple", 1), light = light("Purple", 0.8), radius = 4.5 })
particles("lightning-lands", { picture = "shot/thunder-Lightning", burst = 2, life = { 0.12, 0.25 }, size = { 0.5, 0.7 }, fade = { 0, 0.5 },
  angle = { -30, 30 }, at = { 0, 0.8 }, area = { 0.25, 0.1 }, light = { 1, 0.88, 0.35, 0.5 }, radius = 3 },
  { picture = SPARK, adds = true, rate = 60, seconds = 0.4, life = { 0.15, 0.35 }, speed = { 0.5, 2.5 }, size = { 0.2, 0.4 }, drag = 3,
    color = { 1, 0.88, 0.35, 1 } })
particles("fire-falls", { picture = "shot/comet-Fire", burst = 1, life = 0.36, speed = 12.4, way = 270, along = true,
  size = 0.52, fade = { 0.1, 0 }, at = { 0, 4.5 }, light = { 1, 0.55, 0.2, 0.9 }, radius = 4 },
  blast("Fire", 0.65, 14, 0.36))
particles("star-falls", { picture = "shot/comet-Soul", burst = 1, life = 0.28, speed = 24.5, way = 270, along = true,
    size = 0.45, fade = { 0.1, 0 }, at = { 0, 6.9 }, light = { 0.66, 0.72, 1, 0.3 } },
  shock(1, light("Soul", 1), { after = 0.28, life = 0.26, grow = { 0.5, 1 }, fade = { 0, 0.7 } }),
  { picture = "shot/burst-Soul", after = 0.28, burst = 1, life = 0.22, size = 0.95, grow = { 0.5, 1.1 }, fade = { 0, 0.5 },
    light = { 0.66, 0.72, 1, 0.5 } },
  { picture = SPARK, adds = true, after = 0.28, burst = 8, life = { 0.2, 0.5 }, speed = { 1, 5 }, size = { 0.2, 0.4 }, drag = 5,
    color = { 0.8, 0.85, 1, 1 } })
particles("snow-falls", { picture = "shot/snowball", burst = 1, life = 0.12, speed = 26, way = { 270, 270 }, size = 1, at = { 0, 3.2 },
  light = { 0.6, 0.85, 1, 0.3 } },
  { picture = "world/fx-ice", frames = 3, after = 0.12, burst = 1, life = 0.4, size = 1.25, at = { 0, 0.4 }, fade = { 0, 0.3 },
    light = { 0.25, 0.85, 0.95, 0.7 } },
  { picture = SPARK, adds = true, after = 0.12, burst = 10, life = { 0.3, 0.8 }, speed = { 1, 4 }, size = { 0.2, 0.4 }, drag = 3,
    rise = 1, color = { 0.8, 0.95, 1, 1 } })
particles("burning-floor", { picture = "effect/glow", adds = true, rate = 2.5, life = 0.8, size = 1.9, fade = { 0.5, 0.5 }, flat = 0.8,
  under = true, color = { 1, 0.4, 0.1, 0.5 } },
  { picture = "shot/flame-Fire", rate = 8, life = { 0.35, 0.6 }, speed = { 0.2, 0.6 }, way = { 80, 100 },
  size = { 0.7, 1.1 }, grow = { 0.7, 0.9 }, fade = { 0.2, 0.4 }, area = { 0.6, 0.5 }, light = { 1, 0.5, 0.15, 0.13 }, radius = 2.4 })
particles("mirror-appears", { picture = "effect/puff", burst = 6, life = { 0.25, 0.45 }, speed = { 0.3, 1.2 }, size = { 0.5, 0.8 },
  grow = { 0.5, 1.2 }, drag = 3, self = 0.7, area = { 0.3, 0.4 }, at = { 0, 0.5 }, color = { 0.8, 0.85, 1, 0.7 } })
particles("orb-hovers", { picture = "effect/glow", adds = true, rate = 12, life = 0.4, size = { 0.8, 1.1 }, follows = true,
  color = { 0.6, 0.7, 1, 0.4 }, light = { 0.6, 0.7, 1, 0.1 } },
  { picture = SPARK, adds = true, rate = 14, life = { 0.4, 0.7 }, speed = { 0, 0.4 }, size = { 0.15, 0.3 }, area = { 0.15, 0.15 },
    color = { 0.7, 0.78, 1, 1 } })
