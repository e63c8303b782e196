-- Poses of everything with arms and legs, as drawn (facing left): degrees (plus is clockwise), shift x y in drawing units,
-- stretch x y. A smooth curve runs through the keys; `at` is the share of the clip's time. Parts that a clip doesn't name keep
-- what they were doing. "heavy_run" is the run of the family "heavy"; a family without a clip of its own uses the plain one.

-- A foot on the floor moves back exactly as fast as the figure moves on, with its lowest corner on the floor; then it swings
-- forward. `stride` (units a round, at 1.2 times the room's size) follows from that, so feet don't slide at any speed.
local function run(o)
  local stand, leg, up = .3, 25, math.sin(math.rad(o.turn))
  local reach = leg * up + o.shift
  local function foot(phase)
    phase = phase % 1
    local down = phase <= stand + .001
    local t = down and phase / stand or (1 - phase) / (1 - stand)          -- 0 in front, 1 behind
    local s = up * (1 - 2 * t)
    local c = math.sqrt(1 - s * s)
    local low = math.max(leg * c - o.toe * s, leg * c + 9 * s)
    return { math.deg(math.asin(s)), o.shift * (2 * t - 1), leg - low - (down and 0 or o.lift * math.sin(t * math.pi)) }
  end
  local clip = { time = .3, loop = true, stride = 2 * reach / stand * 1.2 / 128 }
  for i = 0, 9 do
    local p = i / 10
    -- lowest over the standing foot
    local swing, bob = math.cos(2 * math.pi * (p - .05)), -1.5 + o.bob * math.cos(4 * math.pi * (p - .15))
    clip[i + 1] = { at = p, leg_front = foot(p), leg_back = foot(p + .5),
      body = { -o.lean, -2, bob }, head = { -o.lean * .7 + 1.5 * math.cos(4 * math.pi * (p - .25)), -4, bob * 1.3 },
      arm_front = { o.arm - o.swing * .35 * swing, -3, bob }, arm_back = { 2 + o.swing * swing, -2, bob },
      back = { -12 + 3 * math.cos(4 * math.pi * (p - .3)), 0, bob }, bow = { -58 + 4 * swing } }
    for part, turn in pairs(o.also or {}) do clip[i + 1][part] = turn end
  end
  return clip
end

local idle = { time = 1.6, loop = true,
  { at = 0, arm_front = { -14 }, arm_back = { 3 }, bow = { -50 } },
  { at = .5, body = { 0, 0, 0, 1.02, .98 }, head = { 1, 0, 1.5 }, arm_front = { -11, 0, 1 }, arm_back = { 5, 0, 1 }, back = { 1, 0, 1 },
    bow = { -48 } } }
local flap = { time = .24, loop = true, stride = .6,
  { at = 0, wing_front = { -24 }, wing_back = { 24 }, whole = { 0, 0, -3 } },
  { at = .5, wing_front = { 22 }, wing_back = { -22 }, whole = { 0, 0, 4 } } }

clips {
  idle = idle,
  run = run { turn = 30, shift = 7, toe = 17, lift = 8, lean = 6, bob = 2.5, arm = -15, swing = 28 },
  hero_idle = { time = 1.6, loop = true,
    { at = 0, arm_front = { -26, 2, 2 }, arm_back = { 3 }, bow = { -56 } },
    { at = .5, body = { 0, 0, 0, 1.02, .98 }, head = { 1, 0, 1.5 }, arm_front = { -23, 2, 3 }, arm_back = { 5, 0, 1 }, back = { 1, 0, 1 },
      bow = { -54 } } },
  hero_run = run { turn = 30, shift = 7, toe = 17, lift = 8, lean = 7, bob = 2.5, arm = -26, swing = 28 },
  lord_run = run { turn = 14, shift = 5, toe = 26, lift = 6, lean = 5, bob = 1.5, arm = 16, swing = 10,
    also = { sword = { -60 }, glow = { 0, 0, 0, 0, 0 }, wing_front = { 14 }, wing_back = { -4 } } },
  heavy_run = run { turn = 15, shift = 5, toe = 26, lift = 6, lean = 3, bob = 1.5, arm = -8, swing = 14 },

  attack = { time = .36, into = .05, out = .16,                              -- draws back, strikes at .17 s, holds
    { at = 0, body = { 3, 1, 0 }, head = { 3, 1, 0 }, arm_front = { 12, -4, 0 }, arm_back = { 10 }, leg_front = { 2 }, leg_back = { -2 },
      back = {} },
    { at = .25, body = { 7, 4, 0 }, head = { 6, 5, 0 }, arm_front = { 36, -4, 2, 1.1, 1 }, arm_back = { 24 }, leg_front = { 5 },
      leg_back = { -3 }, back = { 6 } },
    { at = .48, body = { -8, -5, 0 }, head = { -6, -6, 1 }, arm_front = { -6, -17, 0, 1.35, 1 }, arm_back = { -66, 0, 2 },
      leg_front = { 14, -7, -1 }, leg_back = { -12, 6, -2 }, back = { -8 } },
    { at = 1, body = { -5, -3, 0 }, head = { -4, -3, 1 }, arm_front = { 0, -12, 0, 1.2, 1 }, arm_back = { -50, 0, 2 },
      leg_front = { 11, -5, 0 }, leg_back = { -10, 5, -1 }, back = { -5 } } },
  heavy_attack = { time = .6, into = .08, out = .25,                         -- lifts its fist, slams at .33 s
    { at = 0, body = { 2, 1, 0 }, head = { 2, 1, 0 }, arm_front = { 14 }, arm_back = { 0 }, leg_front = {}, leg_back = {}, back = {} },
    { at = .35, body = { 4, 2, 1 }, head = { 5, 3, 1 }, arm_front = { 58, -2, -6 }, arm_back = { -14 }, leg_front = { 2 }, leg_back = {},
      back = { 4 } },
    { at = .55, body = { -5, -4, 1 }, head = { -5, -6, 2 }, arm_front = { -4, -8, 4, 1.1, 1.05 }, arm_back = { -34, 0, 1 },
      leg_front = { 6, -3, 0 }, leg_back = { -4, 2, 0 }, back = { -5 } },
    { at = 1, body = { -3, -2, 0 }, head = { -3, -3, 1 }, arm_front = { 4, -5, 2, 1.05, 1 }, arm_back = { -24 }, leg_front = { 4, -2, 0 },
      leg_back = { -3, 1, 0 }, back = { -3 } } },
  hero_attack = { time = .22, into = .04, out = .14,                         -- the arrow leaves at .08 s
    { at = 0, body = { 0, 0, 0 }, head = { 0, 0, 0 }, arm_front = { 8, -8, 0, 1.2, 1 }, arm_back = { -20, 0, 2 }, leg_front = { 8, -5, 0 },
      leg_back = { -8, 5, -1 }, back = { 2 }, bow = { -4 }, string_top = { -14, 0, 0, 1, 1.03 }, string_bottom = { 14, 0, 0, 1, 1.03 } },
    { at = .34, body = { 3, 2, 0 }, head = { 3, 2, 0 }, arm_front = { 8, -15, 0, 1.35, 1 }, arm_back = { 4, -6, -4 },
      leg_front = { 10, -6, 0 }, leg_back = { -10, 6, -1 }, back = { 4 }, bow = {}, string_top = { -27, 0, 0, 1, 1.12 },
      string_bottom = { 27, 0, 0, 1, 1.12 } },
    { at = .5, body = { 6, 4, 0 }, head = { 4, 4, 0 }, arm_front = { 12, -9, 0, 1.25, 1 }, arm_back = { -40, 4, 0 },
      leg_front = { 10, -6, 0 }, leg_back = { -10, 6, -1 }, back = { 8 }, bow = { 8 }, string_top = { 5 }, string_bottom = { -5 } },
    { at = 1, body = { 1, 1, 0 }, head = { 1, 1, 0 }, arm_front = { 4, -8, 0, 1.2, 1 }, arm_back = { -20, 2, 0 }, leg_front = { 8, -5, 0 },
      leg_back = { -8, 5, -1 }, back = { 2 }, bow = { -6 }, string_top = {}, string_bottom = {} } },
  hit = { time = .14, into = .03, out = .16,
    { at = 0, body = { 10, 5, 0 }, head = { 18, 9, 1 }, arm_front = { 34, 5, 0 }, arm_back = { -38, 5, 0 }, leg_front = { -10, 0, -1 },
      leg_back = { 4 }, back = { 14, 5, 0 } },
    { at = 1, body = { 7, 3, 0 }, head = { 10, 5, 1 }, arm_front = { 18, 3, 0 }, arm_back = { -22, 3, 0 }, leg_front = { -6, 0, 0 },
      leg_back = { 2 }, back = { 8, 3, 0 } } },
  death = { time = .42, into = .05, out = 9,                                 -- thrown up, falls on its back, settles
    { at = 0, whole = {}, shadow = {}, body = { 8, 4, 0 }, head = { 14, 7, 1 }, arm_front = { 24, 4, 0 }, arm_back = { -30, 4, 0 },
      leg_front = { -8 }, leg_back = {}, back = { 10, 4, 0 } },
    { at = .4, whole = { 34, 2, -30 }, shadow = { 0, 14, 0, .9, .9 }, body = { 4 }, head = { -8, 2, 2 }, arm_front = { 12, -4, -2 },
      arm_back = { -60 }, leg_front = { 30, 0, -3 }, leg_back = { 8 }, back = { -6 } },
    { at = .78, whole = { 83, -6, -32 }, shadow = { 0, 44, 0, 1.5, 1.2 }, body = { 6 }, head = { 10, 3, 3 }, arm_front = { 26, -6, -2 },
      arm_back = { -80 }, leg_front = { 34, 0, -3 }, leg_back = { 0 }, back = {} },
    { at = 1, whole = { 76, -6, -32 }, shadow = { 0, 44, 0, 1.5, 1.2 }, body = { 6 }, head = { 14, 4, 4 }, arm_front = { 8, -4, -2 },
      arm_back = { -70 }, leg_front = { 26, 0, -3 }, leg_back = { -10 }, back = {} } },

  bat_idle = flap, bat_run = flap,
  bat_attack = { time = .3, into = .05, out = .15, { at = 0, whole = { 10, 8, -8 } },
    { at = .5, whole = { -16, -22, 10 }, wing_front = { 34 }, wing_back = { -34 } },
    { at = 1, whole = { -6, -8, 4 }, wing_front = { 10 }, wing_back = { -10 } } },
  bat_death = { time = .4, into = .05, out = 9, { at = 0, whole = {} },
    { at = .4, whole = { 45, -42, -8 }, wing_front = { 40 }, wing_back = { -40 } },
    { at = 1, whole = { 95, -62, -26 }, wing_front = { 30 }, wing_back = { -50 } } },
  chest_idle = { time = 1, loop = true, { at = 0, whole = {} } },
  chest_hit = { time = .18, into = .03, out = .1, { at = 0, lid = { -7, 0, -2 }, whole = { 2 } }, { at = .5, lid = { -2 }, whole = { -2 } },
    { at = 1, lid = {}, whole = {} } },
  chest_death = { time = .3, into = .02, out = 9, { at = 0, whole = { 0, 0, 0, 1.12, .85 } }, { at = .5, whole = { 0, 0, -6, .94, 1.1 } },
    { at = 1, whole = {} } },
  slime_idle = { time = 1.2, loop = true, { at = 0, body = { 0, 0, 0, 1, 1 } }, { at = .5, body = { 0, 0, 0, 1.05, .95 } } },
  slime_run = { time = .5, loop = true, stride = .9,                         -- a hop a round, on the floor for a third of it
    { at = 0, whole = {}, body = { 0, 0, 0, 1.16, .82 }, shadow = {} },
    { at = .2, whole = { 0, 0, -4 }, body = { 0, 0, 0, .9, 1.14 }, shadow = { 0, 0, 0, .95, .95 } },
    { at = .45, whole = { 0, 0, -22 }, body = { 0, 0, 0, 1, 1.02 }, shadow = { 0, 0, 0, .75, .75 } },
    { at = .7, whole = { 0, 0, -8 }, body = { 0, 0, 0, .93, 1.08 }, shadow = { 0, 0, 0, .9, .9 } },
    { at = .85, whole = {}, body = { 0, 0, 0, 1.1, .88 }, shadow = {} } },
  slime_attack = { time = .36, into = .05, out = .15, { at = 0, body = { 0, 0, 0, 1.1, .9 }, whole = {} },
    { at = .3, body = { 0, 0, 0, 1.22, .74 }, whole = { 0, 4, 0 } }, { at = .6, body = { 0, 0, 0, .88, 1.16 }, whole = { -10, -20, -16 } },
    { at = 1, body = { 0, 0, 0, 1.12, .88 }, whole = { 0, -6, 0 } } },
  slime_hit = { time = .14, into = .03, out = .16, { at = 0, body = { 0, 0, 0, 1.2, .78 } }, { at = 1, body = { 0, 0, 0, .92, 1.1 } } },
  slime_death = { time = .35, into = .05, out = 9, { at = 0, body = {}, shadow = {} },
    { at = .3, body = { 0, 0, 0, .8, 1.25 }, shadow = {} }, { at = 1, body = { 0, 0, 0, 1.3, .42 }, shadow = { 0, 0, 0, 1.25, 1 } } },
}
