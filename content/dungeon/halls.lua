-- Furniture of the great bosses' halls, by world. It has no weight in the game: what stands, stands in the walls; all else lies flat.
-- A square hall's floor reaches from 1, 0 to 25, 22, the dragon's to 31, 18. In halls 6 and 8 torches hang at a quarter and three
-- quarters of each wall: 8 and 18 above, 7 and 17 at the sides.
local warm, gold, violet, pale = { 1, 0.55, 0.2 }, { 1, 0.72, 0.26 }, { 0.8, 0.35, 0.9 }, { 0.55, 0.75, 1 }

-- ---- one piece
local function stands(picture, x, y, size)                        -- a size below 0 turns it around
  size = size or 1
  return object { at = { x, y }, SpriteRenderer { picture = picture, order = -30, scale = { size, math.abs(size) } } }
end
local function lies(picture, x, y, size, color, order)
  size = size or 1
  return object { at = { x, y }, SpriteRenderer { picture = picture, order = order or -49, scale = { size, size }, color = color } }
end
local function shines(x, y, radius, power, color)
  return object { at = { x, y }, Light2D { radius = radius, intensity = power, color = color, flicker = 0.07 } }
end
local function fire(picture, x, y, color, size)
  return object { stands(picture, x, y, size), shines(x, y + 0.9, 6, 0.95, color), shines(x, y + 1.2, 2, 0.5, color) }
end

-- ---- many of them
local function row(picture, y, places, size)
  local all = {}
  for i, x in ipairs(places) do all[i] = stands(picture, x, y, size) end
  return object(all)
end
local function fires(picture, y, places, color, size)
  local all = {}
  for i, x in ipairs(places) do all[i] = fire(picture, x, y, color, size) end
  return object(all)
end
local function beside(picture, heights, color)                    -- fires in both side walls of a square hall
  local all = {}
  for i, y in ipairs(heights) do all[i] = fires(picture, y, { 0.5, 25.5 }, color) end
  return object(all)
end
local function scattered(picture, places)
  local all = {}
  for i, at in ipairs(places) do all[i] = lies(picture, at[1], at[2]) end
  return object(all)
end

-- ---- the halls: their floor is darker than a tower's, so that fire and figures carry the colors
local function hall(world, width, height, ...)
  local dusk = SpriteRenderer { picture = "hall/dusk", order = -55, self = 1, color = { 1, 1, 1, 0.5 }, scale = { width, height } }
  template("Prefabs/System/Hall" .. world, object { object { at = { 1 + width / 2, height / 2 }, dusk }, ... })
end

hall(6, 24, 22,                                                   -- the stone devil's
  lies("hall/seal", 13, 10.6, 1.5), scattered("dungeon/rubble", { { 5, 4 }, { 21, 16 }, { 20, 5 } }),
  row("hall/pillar", 22.02, { 3, 6, 20, 23 }), beside("world/brazier", { 2.5, 12 }, violet))

local runner, windows = {}, {}
for i = 0, 10 do runner[i + 1] = lies("hall/runner", 13, 1 + 2 * i) end
for i = 0, 5 do windows[i + 1] = lies("hall/window-light", i % 2 == 0 and 8 or 18.6, 4 + 7 * (i // 2), 1.3) end
hall(7, 24, 22,                                                   -- the dark lord's
  object(windows), object(runner), lies("hall/throne-seal", 13, 10.2, 0.9, nil, -48),
  stands("hall/throne", 13, 22.05), shines(13, 21, 6, 0.9, violet),
  row("hall/pillar", 22.02, { 2.2, 6, 20, 23.8 }), row("hall/statue", 22.01, { 4.1, 21.9 }), row("dungeon/banner", 22.9, { 8, 18 }, 1.3),
  fires("world/brazier", 22.04, { 9.6, 16.4 }, warm, 1.2), beside("world/brazier", { 4.5, 10.5, 16.5 }, warm))

hall(8, 24, 22,                                                   -- the reapers'
  row("hall/coffin", 22.02, { 3, 6, 10, 16, 20, 23 }), scattered("world/bones", { { 4, 5 }, { 20, 4 }, { 22, 17 }, { 7, 18 } }),
  fires("hall/candles", 22, { 4.5, 11.6, 14.4, 21.5 }, warm), beside("hall/candles", { 2.5, 11.5 }, warm))

hall(9, 30, 18,                                                   -- the dark dragon's: it lies on gold
  lies("hall/gold-bed", 26.4, 5, 1.06, { 0.8, 0.78, 0.8, 1 }),
  scattered("hall/coins", { { 19.5, 2 }, { 19, 8.5 }, { 23.5, 12 }, { 28, 13 }, { 16.5, 5.5 } }),
  scattered("hall/coins", { { 20, 14 }, { 17, 16.6 }, { 30, 8 }, { 26, 16 }, { 11, 17 } }),
  scattered("world/bones", { { 6, 4 }, { 12, 13 }, { 17, 6 } }),
  row("hall/hoard", 18.04, { 13.5, 20.5, 24, 28.5 }), row("hall/hoard", 18.02, { 17, 26.5 }, -1.25),
  row("hall/pillar", 18.01, { 3, 8, 11, 22.4, 30.6 }),
  shines(20, 17, 7, 0.8, gold), shines(28, 16, 7, 0.8, gold), shines(29, 5, 8, 0.8, warm),
  fires("world/brazier", 18.02, { 5.5, 9.5 }, warm, 1.2), fire("world/brazier", 0.5, 4, warm), fire("world/brazier", 0.5, 13, warm))

hall(10, 24, 22,                                                  -- the angel of death's
  row("hall/pillar", 22.02, { 3, 7, 11, 15, 19, 23 }), row("hall/statue", 22.01, { 5, 21 }),
  fires("hall/candles", 22, { 9, 17 }, pale), beside("world/brazier", { 6, 16 }, pale))
