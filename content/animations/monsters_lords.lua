-- The great bosses: each skill has a pose of its own, so that a player knows from the figure alone what comes.
-- It draws back, holds, strikes in the moment that hurts, and rests. States are named after what their routines play.

-- A clip with keys in seconds. What a key doesn't name stays as it was.
-- `blade`: where the sword points, 0 up, -90 ahead; `long`: how it has grown.
local function told(t)
  local seconds, now, parts = t[#t].at, { blade = 0, long = 1 }, {}
  for _, key in ipairs(t) do
    if key.blade then parts.sword = true end
    for part in pairs(key) do parts[part] = true end
  end
  parts.at, parts.blade, parts.long = nil, nil, nil
  for _, key in ipairs(t) do
    now.blade, now.long = key.blade or now.blade, key.long or now.long
    for part in pairs(parts) do now[part] = key[part] or now[part] or (part == "glow" and { 0, 0, 0, 0, 0 }) or {} end
    if parts.sword then now.sword = { now.blade - (now.arm_front and now.arm_front[1] or 0), 0, 0, 1 + (now.long - 1) * 0.3, now.long } end
    for part in pairs(parts) do key[part] = now[part] end
    key.at, key.blade, key.long = key.at / seconds, nil, nil
  end
  t.time, t.into, t.out = seconds, t.into or 0.1, t.out or 0.3
  return t
end
local function orb(size) return { 0, 0, 0, size, size } end       -- magic in a hand, fire in a mouth
local function glare(size) return { 0, 0, 0, size, size } end     -- of the eyes

-- ---- the dark lord
local ready = { body = {}, head = {}, arm_front = { -4 }, blade = -12, arm_back = { -5 }, leg_front = {}, leg_back = {}, back = {},
  eyes = {}, glow = orb(0), whole = {}, wing_front = {}, wing_back = {}, long = 1 }
local function rest(at)
  local key = { at = at }
  for part, turn in pairs(ready) do key[part] = turn end
  return key
end
local spears = { rest(0) }                                        -- his free hand calls them; when it falls, they fly
for volley = 0, 2 do
  local t = 0.55 + 1.38 * volley
  for _, key in ipairs {
    { at = t - 0.1, body = { 5, 2, 0 }, head = { 9, 2, -1 }, arm_front = { 30, -3, 0 }, blade = -80, arm_back = { -98, 9, -3 },
      glow = orb(1), eyes = glare(1.1), back = { 4 } },
    { at = t + 0.5, body = { 7, 3, 0 }, head = { 11, 3, -1 }, arm_front = { 34, -3, 0 }, blade = -84, arm_back = { -106, 9, -4 },
      glow = orb(1.6), eyes = glare(1.3) },
    { at = t + 0.66, body = { -9, -5, 1 }, head = { -8, -6, 2 }, arm_front = { 58, -8, 0 }, blade = -96, arm_back = { -18, -2, 2, 1, 1.12 },
      glow = orb(0), eyes = glare(1.15), back = { -8 } },
    { at = t + 0.95, body = { -6, -3, 1 }, head = { -5, -4, 1 }, arm_back = { -24, -2, 1 } } } do spears[#spears + 1] = key end
end
spears[#spears + 1] = rest(4.75)

-- He curls up while it gathers, and what is new breaks out of him together with the shock wave.
local function changes(breaks, lasts)
  local t = { { at = 0, horns = orb(0), flame = orb(0), wing_front = { 60, 0, 0, 0.1, 0.1 }, wing_back = { -60, 0, 0, 0.1, 0.1 },
    arm_front = { -4 }, blade = -12 } }
  for at = 0.35, breaks - 0.15, 0.3 do                            -- he trembles
    local way = #t % 2 == 0 and 1 or -1
    t[#t + 1] = { at = at, whole = { 1.5 * way, 0, 0, 1.07, 0.83 }, head = { -17 + 2 * way, -4, 9 }, arm_front = { -46, 4, 0 }, blade = 30,
      arm_back = { 56, -3, 0 }, eyes = { 0, 0, 0, 1, 0.3 }, back = { 0, 0, 0, 0.85, 1 } }
  end
  for _, key in ipairs {
    { at = breaks, whole = { 0, 0, -2, 0.95, 1.1 }, head = { 18, 3, -4 }, arm_front = { 84, -5, -5 }, blade = -46,
      arm_back = { -98, 9, -5 }, eyes = glare(1.7), glow = orb(2), horns = orb(1.25), flame = { 0, 0, 0, 1.3, 1.6 },
      wing_front = { -14, 0, 0, 1.15, 1.15 }, wing_back = { 14, 0, 0, 1.15, 1.15 }, back = { 0, 0, 0, 1.5, 1 } },
    { at = breaks + 0.5, whole = {}, head = { 15, 3, -3 }, horns = {}, flame = { 0, 0, 0, 1.1, 1.3 }, wing_front = { 10 },
      wing_back = { -10 }, glow = orb(1.3), eyes = glare(1.4) },
    { at = lasts - 0.4, head = { 17, 3, -3 }, wing_front = { -10 }, wing_back = { 10 }, flame = {} },
    { at = lasts, body = {}, head = {}, arm_front = { -4 }, blade = -12, arm_back = { -5 }, eyes = {}, glow = orb(0), back = {},
      wing_front = {}, wing_back = {} } } do t[#t + 1] = key end
  return told(t)
end

clips {
  lord_idle = { time = 2.4, loop = true,
    { at = 0, arm_front = { -4 }, sword = { -8 }, arm_back = { -5 }, glow = orb(0), wing_front = {}, wing_back = {}, flame = {},
      eyes = {} },
    { at = 0.5, body = { 0, 0, 0, 1.014, 0.984 }, head = { 1.4, 0, 1.2 }, arm_front = { -1, 0, 0.8 }, sword = { -9 },
      arm_back = { -9, 0, 0.8 }, back = { 1, 0, 0, 1.05, 1 }, glow = orb(0), wing_front = { 8 }, wing_back = { -8 },
      flame = { 0, 0, 0, 0.95, 1.16 }, eyes = {} } },
  lord_hit = { time = 0.14, into = 0.03, out = 0.2, { at = 0, body = { 5, 2, 0 }, head = { 9, 4, 1 } },
    { at = 1, body = { 3, 1, 0 }, head = { 5, 2, 1 } } },
  lord_charge = { time = 0.2, loop = true, into = 0.3, out = 0.1,
    { at = 0, body = { 5, 2, 0 }, head = { 6, 2, 0 }, arm_back = { -104, 9, -3 }, glow = orb(1) },
    { at = 0.5, body = { 6, 2, 0 }, head = { 6, 3, 0 }, arm_back = { -116, 5, -3 }, glow = orb(1.2) } },
  lord_strike = told { rest(0),                                   -- the sword behind his head, then a wide arc
    { at = 0.4, body = { 6, 2, 0 }, head = { 6, 3, 0 }, arm_front = { 96, -4, -4 }, blade = 40, arm_back = { 24 }, leg_front = { 5, -2, 0 },
      leg_back = { -4, 2, 0 }, eyes = glare(1.15) },
    { at = 0.96, body = { 10, 4, 1 }, head = { 9, 5, 1 }, arm_front = { 106, -4, -5 }, blade = 64, arm_back = { 34 }, eyes = glare(1.35),
      back = { 7 } },
    { at = 1.1, body = { -12, -7, 1 }, head = { -9, -8, 2 }, arm_front = { 56, -10, 2, 1.1, 1.1 }, blade = -112, arm_back = { -62 },
      leg_front = { 14, -7, 0 }, leg_back = { -10, 5, 0 }, back = { -12, 0, 0, 1.15, 1 } },
    { at = 1.35, body = { -9, -5, 1 }, head = { -7, -6, 2 }, arm_front = { 36, -8, 2 }, blade = -128, arm_back = { -50 } }, rest(1.9) },
  lord_spears = told(spears),
  lord_whirl = told { rest(0),                                    -- salutes, the blade before his face, then throws his arms wide
    { at = 0.35, body = { 2, 0, 1, 0.96, 0.97 }, head = { -4, 0, 3 }, arm_front = { -62, 3, -5 }, blade = 3, arm_back = { 46, -3, -3 },
      eyes = glare(1.2), back = { 0, 0, 0, 0.8, 1 } },
    { at = 0.95, body = { 2, 0, 2, 0.94, 0.95 }, head = { -6, 0, 4 }, arm_front = { -65, 3, -6 }, blade = 4, arm_back = { 50, -3, -3 },
      eyes = glare(1.4) },
    { at = 1.08, body = { 0, 0, -1, 1.05, 1.05 }, head = { 8, 0, -3 }, arm_front = { 52, -5, -3 }, blade = -88, arm_back = { -74, 6, -3 },
      glow = orb(1.8), back = { 0, 0, 0, 1.5, 0.95 }, wing_front = { 14 }, wing_back = { -14 } },
    { at = 1.5, arm_front = { 47, -5, -3 }, blade = -83, arm_back = { -69, 6, -3 }, glow = orb(1.3) },
    { at = 1.95, arm_front = { 52, -5, -3 }, blade = -88, arm_back = { -74, 6, -3 }, glow = orb(1.5) }, rest(2.45) },
  lord_leaps = told { out = 0.3, rest(0),                         -- low, then straight into the sky
    { at = 0.4, whole = { 0, 0, 0, 1.12, 0.8 }, head = { 10, 0, 5 }, arm_front = { 30, -2, 0 }, blade = -50, arm_back = { -36, 2, 0 },
      back = { 0, 0, 0, 1.35, 0.9 }, eyes = glare(1.2), wing_front = { -26 }, wing_back = { 26 }, shadow = {} },
    { at = 1.28, whole = { 0, 0, 0, 1.18, 0.72 }, head = { 14, 0, 7 }, arm_front = { 40, -2, 0 }, blade = -60, arm_back = { -46, 2, 0 },
      eyes = glare(1.4), shadow = { 0, 0, 0, 1.1, 1.1 } },
    { at = 1.4, whole = { 0, 0, -40, 0.84, 1.25 }, head = { 10, 0, -3 }, arm_front = { 150, 0, -4 }, blade = 0, arm_back = { -20 },
      back = { 0, 0, 0, 0.7, 1.2 }, wing_front = { 30 }, wing_back = { -30 }, shadow = { 0, 0, 0, 0.6, 0.6 } },
    { at = 1.6, whole = { 0, 0, -520, 0.8, 1.35 }, shadow = { 0, 0, 0, 0.5, 0.5 } } },   -- it stays: there he lands
  lord_lands = told { into = 0.01, { at = 0, whole = { 0, 0, -420, 0.85, 1.25 }, arm_front = { 150 }, blade = 0,
    shadow = { 0, 0, 0, 0.3, 0.3 }, back = { 0, 0, 0, 0.7, 1.2 }, wing_front = { 30 }, wing_back = { -30 } },
    { at = 0.14, whole = { 0, 0, 0, 1.2, 0.74 }, arm_front = { 50, -6, 0 }, blade = -100, shadow = {}, back = { 0, 0, 0, 1.4, 0.9 },
      wing_front = { -20 }, wing_back = { 20 } }, { at = 0.34, whole = { 0, 0, 0, 1.1, 0.86 } },
    { at = 0.8, whole = {}, arm_front = { -4 }, blade = -12, back = {}, wing_front = {}, wing_back = {} } },
  lord_balls = told { rest(0),                                    -- both arms high: a fan from each hand; then both come down
    { at = 0.45, body = { -4, -1, 2, 1.03, 0.94 }, head = { -8, -2, 5 }, arm_front = { -12, 0, 2 }, blade = -84, arm_back = { 12, 0, 2 },
      eyes = glare(1.15) },
    { at = 1.05, body = { 3, 0, -1, 0.97, 1.04 }, head = { 10, 1, -3 }, arm_front = { 84, -5, -5 }, blade = -46, arm_back = { -106, 5, -5 },
      glow = orb(1.2), eyes = glare(1.3), back = { 0, 0, 0, 1.25, 1 } },
    { at = 1.7, arm_front = { 90, -5, -5 }, blade = -40, arm_back = { -112, 5, -5 }, glow = orb(1.6) },
    { at = 2.34, arm_front = { 96, -5, -6 }, blade = -34, arm_back = { -110, 9, -6 }, glow = orb(1.9), eyes = glare(1.45) },
    { at = 2.46, body = { -11, -6, 2 }, head = { -10, -7, 3 }, arm_front = { 62, -10, 2, 1.05, 1.1 }, blade = -102,
      arm_back = { -30, -3, 3, 1, 1.1 }, glow = orb(0), back = { -9 } },
    { at = 3, body = { -8, -4, 1 }, head = { -7, -5, 2 }, arm_front = { 54, -8, 2 }, blade = -106 }, rest(3.5) },
  lord_dash = told { into = 0.06, { at = 0, arm_front = { -20 }, blade = 60 },   -- the sword at his hip, behind him
    { at = 0.12, whole = { 5, 4, 0, 1.06, 0.92 }, head = { -6, -2, 3 }, arm_front = { -62, 4, 0 }, blade = 100, arm_back = { 40, 0, 0 },
      leg_front = { 12, -4, 0 }, leg_back = { -16, 4, 0 }, eyes = glare(1.35), back = { -10 } },
    { at = 0.3, whole = { -15, -4, -3, 1.1, 0.93 }, head = { 8, -5, 1 }, arm_front = { -66, 4, 0 }, blade = 112, arm_back = { -70, 4, 0 },
      leg_front = { 34, -6, -2 }, leg_back = { -40, 6, -3 }, back = { -34, 4, 0, 1, 1.15 }, wing_front = { 34 }, wing_back = { 20 } } },
  lord_quick = told { into = 0.04, { at = 0, body = { 6, 2, 0 }, arm_front = { -60, 4, 0 }, blade = 106, arm_back = { -40 },
    leg_front = { 14, -6, 0 }, leg_back = { -10, 5, 0 }, back = { 10 } },
    { at = 0.22, body = { 9, 3, 0 }, head = { 6, 3, 0 }, arm_front = { -66, 4, 0 }, blade = 122, eyes = glare(1.4) },
    { at = 0.32, body = { -13, -8, 1 }, head = { -9, -9, 2 }, arm_front = { 82, -10, 0, 1.1, 1.1 }, blade = -98, arm_back = { -70 },
      back = { -16, 0, 0, 1.2, 1 } },
    { at = 0.55, body = { -10, -6, 1 }, arm_front = { 96, -9, -2 }, blade = -76 }, rest(1.05) },
  lord_long_swords = told { rest(0),                              -- high above him, and the blade grows
    { at = 0.4, body = { 4, 1, 0 }, head = { 8, 2, -1 }, arm_front = { 108, -4, -7 }, blade = -4, arm_back = { -62, 4, 0 },
      eyes = glare(1.2) },
    { at = 1, body = { 5, 2, 0 }, head = { 10, 2, -1 }, blade = 2, long = 1.3, glow = orb(0.8), back = { 0, 0, 0, 1.3, 1 } },
    { at = 1.55, body = { 8, 3, 0 }, head = { 11, 3, -1 }, blade = 12, long = 1.55, eyes = glare(1.45), glow = orb(1.2) },
    { at = 1.68, body = { -13, -8, 2 }, head = { -10, -9, 3 }, arm_front = { 66, -10, 2, 1.05, 1.1 }, blade = -97, long = 1.8,
      arm_back = { -40 }, glow = orb(0), leg_front = { 14, -7, 0 }, leg_back = { -10, 5, 0 }, back = { -14 } },
    { at = 2, body = { -11, -6, 2 }, blade = -100, long = 1.5 }, rest(2.5) },
  lord_appears = told { { at = 0, head = { -14, -2, 5 }, eyes = { 0, 0, 0, 1, 0.05 }, arm_front = { -10 }, blade = 0 },
    { at = 0.7, head = { -14, -2, 5 }, eyes = { 0, 0, 0, 1, 0.05 } },
    { at = 0.9, head = { 6, 1, -1 }, eyes = glare(1.5), arm_front = { 60, -6, 0 }, blade = -90, back = { 0, 0, 0, 1.25, 1 } },
    { at = 2.3, head = { 4, 1, 0 }, eyes = glare(1.15) }, rest(2.8) },
  lord_grows_horns = changes(1.1, 2.5), lord_grows_wings = changes(3.35, 6.05),
  lord_death = told { out = 9, { at = 0, whole = {}, head = { 16, 4, 0 }, arm_front = { 40 }, blade = -30, arm_back = { -60 },
    eyes = glare(1.4), flame = {} },
    { at = 0.25, whole = { 4, 0, 0, 1, 1 }, head = { 20, 5, 0 }, arm_front = { 60 }, blade = -60, arm_back = { -80 } },
    { at = 0.55, whole = { -5, 0, 8, 1.05, 0.82 }, head = { -16, -6, 8 }, arm_front = { 6 }, blade = -88, arm_back = { 8 },
      eyes = { 0, 0, 0, 1, 0.3 }, flame = orb(0.4) },
    { at = 1, whole = { -9, 0, 10, 1.08, 0.78 }, head = { -24, -8, 11 }, arm_front = { 2 }, blade = -96, arm_back = { 12 },
      eyes = { 0, 0, 0, 1, 0 }, flame = orb(0) } },
}
animations("dark-lord", { like = "boss", first = "IdleAni",
  AttackAni = { clip = "strike", calls = { { 1.05, "BossMonsterAction.SetAttackBox" }, { 1.05, "Particles.Play" } } },
  Phase0 = { clip = "appears" }, Phase1 = { clip = "grows_horns" }, Phase2 = { clip = "grows_wings" },
  ThrowSpear = { clip = "spears" }, SummonAroundBall = { clip = "whirl" }, WingSkyRain = { clip = "leaps", stays = true },
  Land = { clip = "lands" },
  ManyBall = { clip = "balls" }, Dash = { clip = "dash", stays = true },
  QuickAttack = { clip = "quick", calls = { { 0.25, "Particles.Play" } } },
  DoubleLongSwords = { clip = "long_swords", calls = { { 1.64, "Particles.Play" } } } })

-- ---- the dark dragon
local calm = { body = {}, head = {}, jaw = {}, glow = orb(0), eyes = {}, arm_front = {}, arm_back = {}, wing_front = {}, wing_back = {},
  tail = {}, flame = {} }
local function lies(at)
  local key = { at = at }
  for part, turn in pairs(calm) do key[part] = turn end
  return key
end
-- One hand high for swords, one that reaches out low for crystals and runes, both hands for the floor: they come down at these seconds.
local function slams(moments, up, down, last)
  local t = { lies(0) }
  for i, moment in ipairs(moments) do
    local function key(at, pose)
      local k = { at = at }
      for part, turn in pairs(pose) do k[part] = turn end
      t[#t + 1] = k
    end
    key(i == 1 and 0.6 or moment - 0.55, up)
    key(moment - 0.12, up)
    key(moment, down)
    key(moment + 0.28, down)
  end
  t[#t + 1] = lies(last)
  return told(t)
end
local one_up = { arm_front = { 96, -70, -50, 1.06, 1.06 }, head = { 12, 50, -6 }, body = { 3, 0, 0, 0.99, 1.02 }, wing_front = { -10 },
  wing_back = { 6 }, eyes = glare(1.15), tail = { 14 } }
local one_down = { arm_front = { -10, -26, 10, 1.08, 1.06 }, head = { -12, -30, 34 }, body = { -4, 0, 0, 1.03, 0.95 }, wing_front = { 14 },
  wing_back = { -14 }, eyes = glare(1.3), tail = { -10 } }
local low_reach = { arm_front = { 50, -90, 10, 1.16, 1.16 }, head = { -16, -10, 54 }, body = { -5, 0, 0, 1.04, 0.94 }, wing_front = { 30 },
  wing_back = { -30 }, eyes = { 0, 0, 0, 1.1, 0.6 }, tail = { -16 }, glow = orb(0.5), jaw = { -10 } }
local fist_down = { arm_front = { -14, 10, 16, 1.12, 1.06 }, head = { 12, 30, -10 }, body = { 4, 0, 0, 1.04, 0.97 }, wing_front = { -14 },
  wing_back = { 14 }, eyes = glare(1.3), tail = { 14 }, glow = orb(0), jaw = {} }
local both_up = { arm_front = { 98, -80, -90, 1.08, 1.08 }, arm_back = { -96, 90, -90, 1.08, 1.08 }, head = { 12, 20, -70 },
  body = { 0, 0, 0, 0.95, 1.12 }, wing_front = { -20, 0, -30, 1.08, 1.08 }, wing_back = { 20, 0, -30, 1.08, 1.08 }, eyes = glare(1.3),
  jaw = { -12 }, glow = orb(0.4) }
local both_down = { arm_front = { -8, -30, 14, 1.1, 1.06 }, arm_back = { 8, 30, 14, 1.1, 1.06 }, head = { -14, -20, 60 },
  body = { 0, 0, 0, 1.08, 0.88 }, wing_front = { 24 }, wing_back = { -24 }, jaw = {}, glow = orb(0) }
clips {
  dragon_idle = { time = 3, loop = true,
    { at = 0, head = {}, jaw = {}, glow = orb(0), wing_front = {}, wing_back = {}, tail = {}, flame = {} },
    { at = 0.5, body = { 0, 0, 0, 1.012, 0.984 }, head = { 2, 0, 9 }, jaw = { -3 }, glow = orb(0), arm_front = { 1.5 }, arm_back = { -1.5 },
      wing_front = { 7 }, wing_back = { -7 }, tail = { 7 }, flame = { 0, 0, 0, 0.96, 1.14 } } },
  dragon_hit = { time = 0.14, into = 0.03, out = 0.2, { at = 0, head = { 4, 8, 0 } }, { at = 1, head = { 2, 4, 0 } } },
  dragon_charge = { time = 0.2, loop = true, into = 0.3, out = 0.1, { at = 0, head = { 8, 20, 0 } }, { at = 0.5, head = { 9, 22, 0 } } },
  dragon_howls = told { lies(0),                                  -- its head sinks to the floor, then it howls at the sky
    { at = 0.6, head = { -20, -40, 70 }, body = { -3, 0, 0, 1.04, 0.94 }, wing_front = { 26 }, wing_back = { -26 },
      eyes = { 0, 0, 0, 1, 0.55 }, tail = { 16 } },
    { at = 2, head = { -24, -44, 84 }, body = { -4, 0, 0, 1.05, 0.92 }, wing_front = { 30 }, wing_back = { -30 } },
    { at = 2.2, head = { 44, 60, -30 }, jaw = { -30 }, glow = orb(0.7), body = { 4, 0, 0, 0.96, 1.08 }, wing_front = { -16 },
      wing_back = { 16 }, eyes = glare(1.2), tail = { -16 } },
    { at = 2.7, head = { 40, 56, -26 }, jaw = { -26 } }, { at = 3.2, head = { 45, 60, -32 }, jaw = { -32 }, glow = orb(0.9) },
    { at = 3.6, head = { 41, 56, -28 }, jaw = { -28 } }, lies(4.3) },
  dragon_shouts = told { lies(0),                                 -- draws its breath, fire in its mouth: the one to run through
    { at = 0.5, head = { 10, 60, -10 }, body = { 5, 10, 0, 1.05, 1.02 }, wing_front = { 20 }, wing_back = { -20 }, jaw = { -8 },
      glow = orb(0.45) },
    { at = 1.6, head = { 20, 104, -26 }, body = { 8, 20, 0, 1.11, 1.04 }, wing_front = { 30, 20, 0 }, wing_back = { -30, -20, 0 },
      jaw = { -14 }, glow = orb(1.15), eyes = glare(1.35), arm_front = { -14 }, arm_back = { 14 } },
    { at = 1.8, head = { 2, -90, -50 }, body = { -9, -20, 0, 1.02, 0.96 }, wing_front = { -26, 0, -20, 1.1, 1.1 },
      wing_back = { 26, 0, -20, 1.1, 1.1 }, jaw = { -40 }, glow = orb(1.25), arm_front = { 16 }, arm_back = { -16 } },
    { at = 2.3, head = { 5, -84, -56 }, jaw = { -34 }, glow = orb(1) },
    { at = 2.8, head = { 1, -92, -48 }, jaw = { -38 }, glow = orb(1.25) },
    { at = 3.5, head = { 4, -84, -54 }, jaw = { -34 }, glow = orb(0.9) }, lies(4.3) },
  dragon_hand = slams({ 2.32 }, one_up, one_down, 3.4), dragon_hand_thrice = slams({ 2.4, 4.4, 6.4 }, one_up, one_down, 7.6),
  dragon_reaches = slams({ 2.5 }, low_reach, fist_down, 3.6), dragon_both_hands = slams({ 2.4, 3.44, 4.48 }, both_up, both_down, 5.5),
  dragon_wakes = told { { at = 0, head = { -18, -30, 70 }, eyes = { 0, 0, 0, 1, 0 }, wing_front = { 26 }, wing_back = { -26 } },
    { at = 0.4, head = { -18, -30, 70 }, eyes = { 0, 0, 0, 1, 0 } },
    { at = 0.6, head = { -14, -24, 56 }, eyes = glare(1.25) },
    { at = 1, head = { 10, 20, -14 }, eyes = glare(1.1), wing_front = { -12 }, wing_back = { 12 } }, lies(1.6) },
  -- hides under its wings, and comes out burning
  dragon_burns = told { { at = 0, flame = orb(0), wing_front = {}, wing_back = {} },
    { at = 0.5, head = { -22, -20, 96 }, body = { 0, 0, 0, 1.08, 0.88 }, wing_front = { 44, 130, 40 }, wing_back = { -44, -130, 40 },
      arm_front = { -12, 30, 0 }, arm_back = { 12, -30, 0 }, eyes = { 0, 0, 0, 1, 0.2 }, flame = orb(0) },
    { at = 1.4, head = { -25, -20, 104 }, body = { 0, 0, 0, 1.1, 0.85 }, wing_front = { 48, 136, 40 }, wing_back = { -48, -136, 40 } },
    { at = 1.6, head = { 30, 40, -60 }, jaw = { -36 }, glow = orb(1.15), body = { 0, 0, 0, 0.95, 1.1 },
      wing_front = { -24, 0, -30, 1.14, 1.14 }, wing_back = { 24, 0, -30, 1.14, 1.14 }, arm_front = { 70, -20, -20 },
      arm_back = { -70, 20, -20 }, eyes = glare(1.5), flame = { 0, 0, 0, 1.3, 1.6 } },
    { at = 2.1, head = { 27, 36, -50 }, jaw = { -32 }, glow = orb(0.9), flame = { 0, 0, 0, 1.1, 1.2 } },
    { at = 2.5, head = { 31, 40, -58 }, jaw = { -36 }, glow = orb(1.1) }, lies(3.1) },
  dragon_death = told { out = 9, { at = 0, head = { 26, 40, -40 }, jaw = { -34 }, eyes = glare(1.2), glow = orb(0.6), flame = {} },
    { at = 0.35, head = { 34, 50, -50 }, jaw = { -38 }, wing_front = { -20 }, wing_back = { 20 }, glow = orb(0) },
    { at = 0.8, head = { -20, -60, 190 }, jaw = {}, eyes = { 0, 0, 0, 1, 0.1 }, body = { -3, 0, 0, 1.08, 0.8 }, wing_front = { 40, 0, 70 },
      wing_back = { -40, 0, 70 }, flame = orb(0.3) },
    { at = 1, head = { -17, -60, 180 }, eyes = { 0, 0, 0, 1, 0 }, flame = orb(0) } },
}
animations("dark-dragon", { like = "boss", first = "IdleAni",
  Phase0 = { clip = "wakes" }, Phase1 = { clip = "burns" }, Summon = { clip = "howls" }, Shout = { clip = "shouts" },
  HandUpAndDown1 = { clip = "hand" }, HandUpAndDown2 = { clip = "hand_thrice" }, HandShock = { clip = "reaches" },
  TwoHandShake = { clip = "both_hands" } })

-- ---- what they put up
clips {
  still = { time = 1, loop = true, { at = 0, whole = {}, glow = {} }, { at = 0.5, whole = {}, glow = { 0, 0, 0, 1.06, 1.06 } } },
  bomb_ticks = (function()                                        -- swells and beats faster and faster
    local t = { { at = 0, whole = {}, glow = {} }, { at = 5, whole = {}, glow = {} } }
    for i, at in ipairs { 5.1, 5.6, 6, 6.3, 6.5, 6.7, 6.9 } do
      t[#t + 1] = { at = at, whole = { i % 2 == 0 and 3 or -3, 0, 0, 1.06 + 0.03 * i, 1.06 + 0.03 * i }, glow = { 0, 0, 0, 1.2, 1.2 } }
      t[#t + 1] = { at = at + 0.09, whole = { 0, 0, 0, 1 + 0.02 * i, 1 + 0.02 * i }, glow = {} }
    end
    t[#t + 1] = { at = 7.1, whole = { 0, 0, 0, 1.4, 1.4 }, glow = { 0, 0, 0, 1.3, 1.3 } }
    return told(t)
  end)(),
}
animations("thing", { first = "IdleAni", IdleAni = { clip = "still", loop = true } })
animations("dark-bomb", { first = "IdleAni", IdleAni = { clip = "bomb_ticks", stays = true } })

-- ---- the lords with one skill: SkillAni draws back and holds as long as it takes
local function trembles(pose, more, seconds)                      -- between two poses, for ever; `blade` as above
  local t = { time = seconds or 0.18, loop = true, into = 0.4, out = 0.1, { at = 0 }, { at = 0.5 } }
  if pose.blade then pose.sword = { pose.blade - pose.arm_front[1] } pose.blade = nil end
  for part, turn in pairs(pose) do
    t[1][part] = turn
    t[2][part] = { turn[1] + (part:find("arm") and 3 or part:find("wing") and 6 or 1) * (more or 1), turn[2], turn[3], turn[4], turn[5] }
  end
  return t
end
local function devil(at)                                          -- as he stands
  return { at = at, wing_front = {}, wing_back = {}, body = {}, head = {}, arm_front = {}, arm_back = {} }
end
clips {
  -- both arms up, the swords between them
  knight_calls = trembles { body = { 3, 1, 0 }, head = { 9, 2, -1 }, arm_front = { 92, -6, -4 }, blade = -30, arm_back = { -104, 6, -4 },
    back = { 0, 0, 0, 1.2, 1 } },
  knight_throws = told { { at = 0, body = { 5, 2, 0 }, head = { 9, 3, 0 }, arm_front = { 98, -6, -5 }, blade = -24,
    arm_back = { -110, 6, -5 } },
    { at = 0.55, body = { 8, 3, 0 }, head = { 11, 3, 0 }, arm_front = { 106, -5, -6 }, blade = 20, arm_back = { -116, 6, -5 } },
    { at = 0.7, body = { -10, -6, 1 }, head = { -9, -7, 2 }, arm_front = { 48, -10, 1 }, blade = -96, arm_back = { -34, -2, 2 } },
    { at = 0.95, body = { -7, -4, 1 }, head = { -6, -5, 1 }, arm_front = { 52, -8, 1 }, blade = -92 },
    { at = 1.3, body = { 3, 1, 0 }, head = { 9, 2, -1 }, arm_front = { 92, -6, -4 }, blade = -30, arm_back = { -104, 6, -4 } } },
  -- his arms tell from the beginning which statues come. One fist high: swords
  devil_swords = told { devil(0),
    { at = 0.4, body = { 0, 0, -1, 0.98, 1.04 }, head = { 8, 1, -2 }, arm_front = { 150, -4, -6 }, arm_back = { 14, -2, 0 },
      wing_front = { 18, 4, 1 }, wing_back = { -18, -4, 1 } },
    { at = 1.22, arm_front = { 162, -4, -7 }, wing_front = { 24, 5, 2 }, wing_back = { -24, -5, 2 } },
    { at = 1.36, body = { 0, 0, 3, 1.03, 0.94 }, head = { -8, -2, 4 }, arm_front = { 58, -6, 0 }, wing_front = { -16, 0, 0, 1.1, 1.1 },
      wing_back = { 16, 0, 0, 1.1, 1.1 } },
    { at = 4.3, arm_front = { 64, -5, -1 }, wing_front = { -8 }, wing_back = { 8 } }, devil(4.9) },
  -- both arms out: spears, from two sides
  devil_spears = told { devil(0),
    { at = 0.4, body = { 0, 0, 0, 1.04, 0.98 }, head = { -6, -1, 2 }, arm_front = { 84, -4, -2 }, arm_back = { -84, 4, -2 },
      wing_front = { -24, 0, 0, 1.12, 1 }, wing_back = { 24, 0, 0, 1.12, 1 } },
    { at = 1.22, arm_front = { 92, -6, -2 }, arm_back = { -92, 6, -2 }, wing_front = { -32, 0, 0, 1.18, 1 },
      wing_back = { 32, 0, 0, 1.18, 1 } },
    { at = 1.36, body = { 0, 0, 2, 0.96, 0.98 }, head = { 6, 1, 0 }, arm_front = { -34, 3, 0 }, arm_back = { 34, -3, 0 },
      wing_front = { 22, 6, 2 }, wing_back = { -22, -6, 2 } },
    { at = 4.3, arm_front = { -26, 2, 0 }, arm_back = { 26, -2, 0 }, wing_front = { 14 }, wing_back = { -14 } }, devil(4.9) },
  -- wings shut like a cloak, which opens: wizards
  devil_wizards = told { devil(0),
    { at = 0.5, body = { 0, 0, 2, 1.02, 0.94 }, head = { -10, -2, 5 }, arm_front = { -30, 2, 0 }, arm_back = { 30, -2, 0 },
      wing_front = { 46, 12, 4 }, wing_back = { -46, -12, 4 } },
    { at = 1.22, body = { 0, 0, 3, 1.03, 0.92 }, head = { -12, -2, 6 }, wing_front = { 52, 13, 4 }, wing_back = { -52, -13, 4 } },
    { at = 1.38, body = { 0, 0, -1, 0.98, 1.05 }, head = { 10, 1, -3 }, arm_front = { 104, -4, -4 }, arm_back = { -104, 4, -4 },
      wing_front = { -22, 0, 0, 1.12, 1.12 }, wing_back = { 22, 0, 0, 1.12, 1.12 } },
    { at = 2.6, arm_front = { 98, -4, -3 }, arm_back = { -98, 4, -3 }, wing_front = { -12 }, wing_back = { 12 } }, devil(3.2) },
  being_shuts = told { { at = 0, whole = {}, wing_front = {}, wing_back = {} },
    { at = 0.7, whole = { 0, 0, -6, 0.94, 0.94 }, wing_front = { 50, 6, 4 }, wing_back = { -50, -6, 4 } },
    -- it shrinks behind its wings
    { at = 1.8, whole = { 4, 0, -10, 0.86, 0.86 }, wing_front = { 66, 10, 6 }, wing_back = { -66, -10, 6 } },
    { at = 2.3, whole = { -4, 0, -12, 0.8, 0.8 } }, { at = 2.6, whole = { 4, 0, -13, 0.77, 0.77 } },
    { at = 2.85, whole = { -4, 0, -14, 0.74, 0.74 } } },
  being_bursts = told { { at = 0, whole = { 0, 0, -14, 0.74, 0.74 }, wing_front = { 60, 10, 6 }, wing_back = { -60, -10, 6 } },
    { at = 0.1, whole = { 0, 0, 2, 1.3, 1.3 }, wing_front = { -36, 0, 0, 1.2, 1.2 }, wing_back = { 36, 0, 0, 1.2, 1.2 } },
    { at = 0.7, whole = { 0, 0, 0, 1.14, 1.14 }, wing_front = { -26 }, wing_back = { 26 } },
    { at = 1.2, whole = {}, wing_front = {}, wing_back = {} } },
  being_rams = told { { at = 0, whole = {}, wing_front = {}, wing_back = {} },
    { at = 0.5, whole = { 12, 14, -8 }, wing_front = { -30 }, wing_back = { 30 } },
    { at = 1, whole = { 18, 20, -10, 0.95, 1.05 }, wing_front = { -40 }, wing_back = { 40 } },
    { at = 1.12, whole = { -22, -26, 8, 1.15, 0.92 }, wing_front = { 40 }, wing_back = { -40 } }, { at = 1.4, whole = { -12, -14, 4 } },
    { at = 1.85, whole = {}, wing_front = {}, wing_back = {} } },
  reaper_fades = told { { at = 0, whole = {}, arm_front = {}, blade = 0, arm_back = {}, head = {}, body = {} },
    { at = 0.45, whole = { 0, 0, 0, 0.9, 1.04 }, arm_front = { -34, 4, 0 }, blade = 0, arm_back = { 40, -4, 0 }, head = { -8, 0, 4 } },
    -- folds into nothing, unfolds beside the hero
    { at = 0.73, whole = { 0, 0, 0, 0.12, 1.5 } }, { at = 0.8, whole = { 0, 0, 0, 0.3, 1.4 } },
    { at = 0.95, whole = {}, arm_front = { 60 }, blade = 10, arm_back = { -40 }, head = { 6 } },
    { at = 1.08, arm_front = { 76, -4, -3 }, blade = 24 } },
  reaper_reaps = told { { at = 0, body = { 6, 2, 0 }, head = { 6, 3, 0 }, arm_front = { 80, -4, -4 }, blade = 28, arm_back = { 24 } },
    { at = 0.46, body = { 11, 4, 0 }, head = { 9, 5, 0 }, arm_front = { 92, -4, -6 }, blade = 62, arm_back = { 34 } },
    { at = 0.6, body = { -13, -8, 1 }, head = { -9, -9, 2 }, arm_front = { 44, -12, 3, 1.1, 1.05 }, blade = -104, arm_back = { -64 } },
    { at = 0.85, body = { -10, -6, 1 }, head = { -7, -7, 2 }, arm_front = { 30, -9, 3 }, blade = -118 },
    { at = 1.2, body = {}, head = {}, arm_front = {}, blade = 0, arm_back = {} } },
  reaper_strikes = told { { at = 0, body = {}, head = {}, arm_front = {}, blade = 0, arm_back = {} },
    { at = 0.45, body = { 7, 3, 0 }, head = { 7, 3, 0 }, arm_front = { 80, -4, -4 }, blade = 30, arm_back = { 26 } },
    { at = 0.98, body = { 12, 5, 0 }, head = { 9, 5, 0 }, arm_front = { 94, -4, -6 }, blade = 66, arm_back = { 36 } },
    { at = 1.1, body = { -13, -8, 1 }, head = { -9, -9, 2 }, arm_front = { 44, -12, 3, 1.1, 1.05 }, blade = -104, arm_back = { -64 } },
    { at = 1.4, body = { -10, -6, 1 }, head = { -7, -7, 2 }, arm_front = { 30, -9, 3 }, blade = -116 },
    { at = 1.9, body = {}, head = {}, arm_front = {}, blade = 0, arm_back = {} } },
  -- floats, staff and hand to the sky
  reaper_heals = trembles { whole = { 0, 0, -8 }, body = { 0, 0, 0, 0.97, 1.05 }, head = { 12, 1, -3 }, arm_front = { 92, -6, -4 },
    blade = -6, arm_back = { -104, 6, -4 } },
}
local strikes = { { 1.05, "BossMonsterAction.SetAttackBox" }, { 1.05, "Particles.Play" } }
animations("dark-knight", { like = "boss", first = "IdleAni", AttackAni = { clip = "reaper_strikes", calls = strikes },
  SkillAni = { clip = "knight_calls", loop = true }, QuickAni = { clip = "knight_throws", next = "SkillAni" } })
animations("stone-devil", { like = "boss", first = "IdleAni", CallsSwordsAni = { clip = "devil_swords" },
  CallsSpearsAni = { clip = "devil_spears" }, CallsWizardsAni = { clip = "devil_wizards" } })
animations("unknown-being", { like = "boss", first = "IdleAni", AttackAni = { clip = "being_rams", calls = strikes },
  SkillAni = { clip = "being_shuts", stays = true }, ReleaseAni = { clip = "being_bursts" } })
animations("reaper", { like = "boss", first = "IdleAni", AttackAni = { clip = "reaper_strikes", calls = strikes },
  SkillAni = { clip = "reaper_fades", stays = true }, QuickAni = { clip = "reaper_reaps" } })
animations("reaper-healer", { like = "reaper", first = "IdleAni", SkillAni = { clip = "reaper_heals", loop = true } })
