-- What skills look like, once in each color of the shots: a flash where they begin, a burst where they hit.
local SPARK = "world/fx-spark"
local function light(name, power)
  local c = shot_lights[name]
  return { c[1], c[2], c[3], power }
end

-- As large as what it hurts: made for a radius of 1, its object has the blast's own as its scale. Sparks, flames and splinters fly as far
-- as the shock runs.
local function blast(name, core, thrown, after)
  local what = ({ Fire = "shot/flame-Fire", Ice = "shot/shard-Ice" })[name] or "shot/burst-" .. name
  local layers = {
    { picture = "effect/glow", adds = true, burst = 1, life = 0.45, size = 2.4, grow = { 0.6, 1 }, fade = { 0, 0.8 }, under = true,
      color = light(name, 0.9), light = light(name, 1.3), radius = 4.5 },
    { picture = SPARK, adds = true, burst = 50, life = { 0.3, 0.7 }, speed = { 1.5, 5 }, drag = 5, size = { 0.1, 0.26 }, grow = { 1, 0.3 },
      color = light(name, 1) },
    { picture = what, burst = thrown, life = { 0.25, 0.55 }, speed = { 1.5, 6.3 }, drag = 6, size = { 0.17, 0.3 }, grow = { 0.7, 1 },
      fade = { 0, 0.4 }, angle = { -20, 20 } },
    { picture = "shot/burst-" .. name, burst = 1, life = 0.24, size = core, grow = { 0.5, 1.1 }, fade = { 0, 0.4 }, angle = { 0, 360 } },
    shock_wave(1, light(name, 1), 0.14) }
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
  local function star(size, seconds) return { picture = "shot/burst-" .. name, burst = 1, life = seconds, size = size,
    grow = { 0.5, 1.1 }, fade = { 0, 0.4 }, angle = { 0, 360 } } end

  particles("struck-" .. name, star(0.55, 0.16), sparks { count = 6 }, glow(1.4, 0.2, 0.5))
  particles("shot-begins-" .. name, glow(1.3, 0.25), sparks { count = 5, speed = 3, life = 0.3 })
  particles("shot-charges-" .. name, { picture = "effect/glow", adds = true, rate = 25, life = 0.25, size = { 0.9, 1.3 },
    grow = { 1, 0.2 }, follows = true, color = light(name, 0.5), light = light(name, 0.12) },
    { picture = SPARK, adds = true, rate = 40, life = 0.25, speed = 0, area = { 0.5, 0.5 }, size = { 0.2, 0.35 }, grow = { 0.2, 1 },
      follows = true, color = full })
  particles("shot-flies-" .. name, { picture = SPARK, adds = true, rate = 60, life = { 0.2, 0.45 }, speed = { 0, 0.8 },
    size = { 0.2, 0.4 }, grow = { 1, 0.2 }, area = { 0.1, 0.15 }, color = full })
  particles("shot-ends-" .. name, star(0.4, 0.14), sparks { count = 6, life = 0.3, speed = 4 })
  particles("blast-" .. name, blast(name, 0.65, 12))
  particles("wave-" .. name, blast(name, 0.35, 0))
  local passing = { blast(name, 0.65, 12) }              -- its object flies on: the ring doesn't stay
  passing[#passing] = nil
  particles("impact-" .. name, table.unpack(passing))
  particles("pulses-" .. name, shock(1, full, { rate = 2.8, life = 0.34, grow = { 0.5, 1 }, fade = { 0, 0.8 }, follows = true,
    under = false }))
  -- Ahead of the bow, as far and as wide as it hurts. Drawn along the object's own direction.
  local beam = { { picture = SPARK, adds = true, burst = 24, life = { 0.2, 0.6 }, speed = { 1, 5 }, way = { -50, 50 },
    size = { 0.2, 0.5 }, at = { 3.6, 0 }, area = { 3.6, 0.4 }, color = full } }
  for x = 1.26, 7, 2.52 do
    beam[#beam + 1] = { picture = "shot/beam-" .. name, burst = 1, life = 0.3, size = 2.54, fade = { 0, 0.6 }, along = true,
      way = { 0, 0 }, at = { x, 0 }, light = light(name, 0.5), radius = 3.5 }
  end
  beam[#beam + 1] = star(1.1, 0.3)                       -- it bursts from the bow
  beam[#beam].at = { -0.1, 0 }
  particles("beam-" .. name, table.unpack(beam))
  local storm = {}
  for x = 0.4, 6.2, 0.58 do
    for _, after in ipairs { 0, 0.16 } do
      storm[#storm + 1] = { picture = "shot/thunder-" .. name, burst = 1, after = after, life = { 0.12, 0.28 }, size = { 0.8, 1.05 },
        fade = { 0, 0.5 }, angle = { -12, 12 }, at = { x, 0 }, area = { 0.25, 0.3 }, light = light(name, 0.3), radius = 3 }
    end
  end
  particles("storm-" .. name, sparks { count = 20, speed = 9 }, table.unpack(storm))
  particles("spray-" .. name, { picture = "shot/missile-" .. name, burst = 24, life = { 0.16, 0.26 }, speed = { 8, 26 },
    size = { 0.5, 0.8 }, fade = { 0, 0.5 }, along = true, way = { -7, 7 }, drag = 3, at = { 0.2, 0 }, area = { 0.3, 1.35 },
    light = light(name, 0.06) },
    { picture = "shot/wave-" .. name, burst = 1, life = 0.24, speed = 24, drag = 3, way = 0, along = true, size = 2, grow = { 0.5, 1.15 },
      fade = { 0, 0.6 } }, glow(2.2, 0.2), sparks { count = 20, way = { -30, 30 }, speed = 14 })
  particles("rain-" .. name, disc { picture = "shot/flame-" .. name, rate = 320, seconds = 0.5, after = 0.08, life = 0.17, speed = 8.4,
      way = { 268, 272 }, size = { 0.2, 0.31 }, fade = { 0, 0.2 }, at = { 0, 1.4 }, light = light(name, 0.05) })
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
for _, ring in ipairs { { 0.82, 13 }, { 0.5, 8 }, { 0.18, 4 } } do      -- they open outwards
  for n = 1, ring[2] do
    local way = 2 * math.pi * (n + 0.5 * ring[1]) / ring[2]
    local x, y = ring[1] * math.cos(way), ring[1] * math.sin(way)
    petals[#petals + 1] = { picture = "shot/shard-Ice", burst = 1, after = 0.08 * ring[1], life = { 0.6, 0.9 }, size = { 0.34, 0.44 },
      grow = { 0.7, 1 }, fade = { 0.1, 0.4 }, angle = -40 * x, at = { x, y } }
  end
end
particles("ice-flower", table.unpack(petals))
-- What the Maelstrom Arrow does after its blast: everything runs together in its middle.
local maelstrom = {}
for pull = 0, 2 do
  local after = 0.34 + 0.07 * pull
  maelstrom[#maelstrom + 1] = shock(1.1, light("Purple", 1), { after = after, life = 0.22, grow = { 1, 0.1 }, fade = { 0.3, 0.1 } })
  for way = 20 * pull, 359, 45 do
    local x, y = math.cos(math.rad(way)), math.sin(math.rad(way))
    maelstrom[#maelstrom + 1] = { picture = "shot/missile-Purple", burst = 1, after = after, life = 0.2, speed = 4.6,
      at = { x, y }, way = { way + 180, way + 180 }, along = true, size = 0.21, fade = { 0.2, 0.1 } }
  end
end
particles("maelstrom", table.unpack(maelstrom))
particles("lightning-lands", { picture = "shot/thunder-Lightning", burst = 3, life = { 0.1, 0.25 }, size = { 0.5, 0.8 }, fade = { 0, 0.5 },
  angle = { 0, 360 }, area = { 0.2, 0.2 }, light = { 1, 0.88, 0.35, 0.5 }, radius = 3 },
  { picture = SPARK, adds = true, rate = 60, seconds = 0.4, life = { 0.15, 0.35 }, speed = { 0.5, 2.5 }, size = { 0.2, 0.4 }, drag = 3,
    color = { 1, 0.88, 0.35, 1 } })
particles("fire-falls", { picture = "shot/missile-Fire", burst = 1, life = 0.36, speed = 12.4, way = { 270, 270 }, along = true,
  size = 1.05, fade = { 0.1, 0 }, at = { 0, 4.5 }, light = { 1, 0.55, 0.2, 0.9 }, radius = 4 },
  { picture = "world/fx-explosion", frames = 3, after = 0.36, burst = 1, life = 0.3, size = 0.95, fade = { 0, 0.2 } },
  blast("Fire", 0, 14, 0.36))
particles("star-falls", { picture = "shot/missile-Soul", burst = 1, life = 0.28, speed = 24.5, way = { 270, 270 }, along = true,
    size = 0.9, fade = { 0.1, 0 }, at = { 0, 6.9 }, light = { 0.66, 0.72, 1, 0.3 } },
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
particles("burning-floor", { picture = "shot/flame-Fire", rate = 14, life = { 0.3, 0.55 }, speed = { 0.2, 0.6 }, way = { 80, 100 },
  size = { 0.5, 0.85 }, grow = { 0.7, 0.9 }, fade = { 0.2, 0.4 }, area = { 0.6, 0.5 }, light = { 1, 0.5, 0.15, 0.13 }, radius = 2.4 })
particles("mirror-appears", { picture = "effect/puff", burst = 6, life = { 0.25, 0.45 }, speed = { 0.3, 1.2 }, size = { 0.5, 0.8 },
  grow = { 0.5, 1.2 }, drag = 3, self = 0.7, area = { 0.3, 0.4 }, at = { 0, 0.5 }, color = { 0.8, 0.85, 1, 0.7 } })
particles("orb-hovers", { picture = "effect/glow", adds = true, rate = 12, life = 0.4, size = { 0.8, 1.1 }, follows = true,
  color = { 0.6, 0.7, 1, 0.4 }, light = { 0.6, 0.7, 1, 0.1 } },
  { picture = SPARK, adds = true, rate = 14, life = { 0.4, 0.7 }, speed = { 0, 0.4 }, size = { 0.15, 0.3 }, area = { 0.15, 0.15 },
    color = { 0.7, 0.78, 1, 1 } })
