-- "The Last Stair", for the highest tower: a solemn tune over low strings. In a boss room the same letters in phrygian.
local players = require "players"
local tunes = {
  -- the theme, a slow climb and its way home
  hall  = [[ b4:3 c5:1 b4:2 g:2 | a:4 a:2 f:2 | g:3 a:1 g:2 e:2 | f:4 d:2 -:2
           | b4:3 d5:1 e:2 c:2 | d:4 a4:2 b:2 | c5:3 b4:1 a:2 f:2 | e:6 -:2 ]],
  -- two players, one above the other on the stairs
  ask   = [[ b4:2 e5:3 d:1 c:1 b4:1 | a:3 g:1 f:2 -:2 | -:8 | -:8 | b4:2 e5:3 f:1 g:2 | f:3 e:1 d:4 | -:8 | -:8 ]],
  reply = [[ -:8 | -:4 d4:2 f:2 | g:3 f:1 e:4 | f:4 d:2 -:2 | -:8 | -:6 a4:1 b:1 | c5:3 b4:1 a:2 c5:2 | b4:2 g:2 e:4 ]],
  -- the view from the wall: wide steps
  climb = [[ e4:3 g:1 c5:2 e:2 | d:3 b4:1 a:4 | b:3 a:1 g:2 d5:2 | e:3 c:1 b4:4
           | e5:3 d:1 c:2 b4:2 | a:3 c5:1 d:4 | c:3 b4:1 a:2 c5:2 | b4:6 -:2 ]],
  -- bells far off, and what answers from below
  bells = [[ -:2 b4:1 e5:1 g:2 f:2 | e:6 -:2 | -:2 c5:1 e:1 g:2 e:2 | d:6 -:2
           | -:2 a4:1 c5:1 e:2 d:2 | d:4 b4:4 | -:8 | -:8 ]],
  below = [[ -:8 | -:2 g4:2 e:2 b3:2 | -:8 | -:2 b3:2 d4:2 g:2 | -:8 | -:2 f4:2 d:2 b3:2 | e4:6 d:2 | d#:4 b3:4 ]],
  -- a slow voice under the last theme
  under = [[ g4:6 e:2 | f:4 d:4 | e:8 | d:6 -:2 | g:8 | a:4 f:4 | e:4 c:4 | b3:6 -:2 ]],
}

local stage = {
  name = "BGM1", key = "e minor", bpm = 96, loudness = -22, factor = .46, tunes = tunes,
  parts = {
    clarinet = { 71, level = 0, pan = -.2, room = .5, swell = true, early = .03 },
    oboe     = { 68, level = -1, pan = .2, room = .5, swell = true, early = .02 },
    flute    = { 73, level = 0, pan = .15, room = .5, swell = true, early = .03 },
    horn     = { 60, level = -1, pan = -.1, room = .6, swell = true, early = .05, shift = -12 },
    celesta  = { 8, level = -2, pan = .35, room = .6 },
    harp     = { 46, level = -6, pan = -.35, room = .45, low = 50 },
    lute     = { 24, level = -8, pan = .4, room = .4, low = 55 },
    strings  = { 49, level = -8, pan = .05, room = .55, low = 52, tie = true, early = .15 },
    choir    = { 52, level = -12, pan = -.05, room = .65, low = 55, tie = true, early = .15 },
    bass     = { 32, level = -4, pan = 0, room = .2, bass = 33 },
    drums    = { 0, level = -12, room = .4, drums = true },
  },
  patterns = {
    roll  = "1.2.3.4. | 1.2.3.4. | 1.2.3.4. | 1.3.4.5.",
    flow  = "12343234 | 12343234 | 12343234 | 12345432",
    hop   = "..2.3.2. | ..2.3.23",
    hold  = "x=======",
    walk  = "1===2=1. | 1===2=3.",
    long  = "1======= | 1===2===",
    soft  = { [64] = "x....... | x.....o.", [70] = "....i..." },
    tread = { [64] = "x...o... | x...o... | x...o... | x...o.xo", [62] = "..o...o.", [70] = "..i...i." },
  },
  form = {
    { "Em | D | C | D", harp = "roll", strings = "hold", bass = "long", dyn = -8 },
    { "Em | D | C | D | Em | D | Am | Em", clarinet = "hall", harp = "roll", strings = "hold", bass = "walk", drums = "soft", dyn = -2 },
    { "Em | D | C | Bm | Em | D | Am | Em", oboe = "ask", clarinet = "reply", lute = "hop", harp = "flow", bass = "walk", drums = "tread" },
    { "C | D | Em | Em/D", harp = "flow", lute = "hop", choir = "hold", bass = "walk", drums = "tread" },
    { "C | D | G | Em | C | D | Am | Bsus4,B", horn = "climb", harp = "flow", strings = "hold", bass = "walk", drums = "tread", dyn = 4 },
    { "Em | Em/D | C | G/B | Am | Bm | C | B", celesta = "bells", clarinet = "below", harp = "roll", choir = "hold", bass = "long", dyn = -8 },
    { "C | D | G/B | Em | C | D/F# | Am | Bsus4,B", flute = "climb", lute = "hop", harp = "roll", bass = "walk", drums = "soft", dyn = -2 },
    { "Em | D | C | D | Em | D | Am | Em", oboe = "hall", horn = "under", harp = "flow", lute = "hop", strings = "hold", choir = "hold",
      bass = "walk", drums = "tread", dyn = 6 },
    { "C | Am | Em | D", harp = "roll", lute = "hop", strings = "hold", bass = "long", drums = "soft", dyn = -4 },
  },
}

local boss = {
  name = "BGMBoss1", key = "e phrygian", bpm = 132, loudness = -21, factor = .46, tunes = tunes,
  parts = players.boss { choir = { level = -7, low = 52 }, taiko = { level = -5, room = .45, bass = 40 } },
  patterns = {
    drive = "13121312 | 13121312 | 13121312 | 13141312",
    pulse = "1.111.11 | 1.111.12",
    hold  = "x=======",
    blow  = "1======= | 1===2===",
    beat  = "1..1.1.. | 1..1.1.. | 1..1.1.. | 1.11.111",
    heart = "1......1 | 1....1.1",
    snare = { [38] = "....X.......X... | ....X.......X.oo", [36] = "X.....x.x......." },
    crash = { [38] = "....X.......X... | ....X.......X.oo", [36] = "X.....x.x.......",
      [57] = "x======= | . | . | . | . | . | . | ." },
  },
  form = {                                                   -- starts low: the game fades it in over its first 0.2 s
    { "Em | F/E | Em | F/E", choir = "hold", taiko = "heart", low = "blow", dyn = -4 },
    { "Em | Dm | C | Dm | Em | Dm | Am | Em", horns = "hall", dulcimer = "drive", strings = "hold", bass = "pulse",
      taiko = "beat", drums = "crash", dyn = 4 },
    { "Em | F | C | Dm | Em | Dm | Am | Em", trumpet = "ask", horns = "reply", strings = "hold", bass = "pulse",
      taiko = "beat", drums = "snare", dyn = 4 },
    { "C | Dm | G | Em | C | Dm | Am | Em", horns = "climb", choir = "hold", strings = "hold", low = "blow", bass = "pulse",
      taiko = "beat", drums = "crash", dyn = 8 },
    { "Em | F | Dm | Em", dulcimer = "drive", choir = "hold", bass = "pulse", taiko = "beat", drums = "snare" },
    { "Em | Em/D | C | G/B | Am | G | C | B", trumpet = "bells", horns = "below", choir = "hold", bass = "pulse",
      taiko = "heart", dyn = -4 },
    { "Em | Dm | C | Dm | Em | Dm | Am | Em", trumpet = "hall", horns = "under", dulcimer = "drive", choir = "hold",
      low = "blow", bass = "pulse", taiko = "beat", drums = "crash", dyn = 10 },
    { "C | Dm | G/B | Em | C | Dm | Am | Em", trumpet = "climb", dulcimer = "drive", strings = "hold", low = "blow",
      bass = "pulse", taiko = "beat", drums = "snare", dyn = 6 },
    { "Em | F | Em | F", dulcimer = "drive", bass = "pulse", taiko = "heart", low = "blow" },
  },
}

return { stage, boss }
