-- "Other Skies", for the worlds beyond the portals: a swaying dance in 6/8. In a boss room it turns from dorian to minor.
local players = require "players"
local tunes = {
  -- the dance
  sway  = [[ a4:2 c5:1 e:3 | f:2 e:1 d:3 | b4:2 c5:1 d:3 | e:5 -:1 | a4:2 c5:1 e:3 | a:2 g:1 f:3 | g:2 d:1 b4:3 | a:5 -:1 ]],
  -- two dancers
  ask   = [[ a4:2 c5:1 e:2 g:1 | f:3 a4:2 -:1 | -:6 | -:6 | a4:2 c5:1 e:2 c:1 | b4:3 g:2 -:1 | -:6 | -:6 ]],
  reply = [[ -:6 | -:6 | d5:2 c:1 b4:2 a:1 | g:3 e:2 -:1 | -:6 | -:5 d4:1 | e:2 f:1 g:2 b:1 | a:5 -:1 ]],
  -- drifting over the clouds
  drift = [[ e5:3 c:2 e:1 | d:3 b4:3 | a:3 d5:2 e:1 | e:2 d:1 c:3 | e:3 c:2 e:1 | g:3 d:2 e:1 | f:2 e:1 d:2 c:1 | b4:5 -:1 ]],
  -- lights that answer each other
  glow  = [[ -:1 a4:1 c5:1 e:3 | -:6 | -:1 b4:1 d5:1 g:3 | -:6 | -:1 a4:1 d5:1 f:3 | -:6 | g:2 f:1 e:3 | b4:5 -:1 ]],
  deep  = [[ -:6 | e4:2 d:1 c:3 | -:6 | d:2 c:1 b3:3 | -:6 | f4:2 e:1 d:3 | -:6 | e:3 g:3 ]],
  under = [[ c5:6 | a4:6 | g:3 b:3 | c5:5 -:1 | c:6 | d:6 | b4:3 g:3 | a:5 -:1 ]],
}

local stage = {
  name = "BGM2", key = "a dorian", bpm = 108, bar = 6, loudness = -22, factor = .48, tunes = tunes,
  parts = {
    ocarina  = { 79, level = 0, pan = .2, room = .5, swell = true },
    clarinet = { 71, level = 0, pan = -.25, room = .5, swell = true, early = .03 },
    flute    = { 73, level = 0, pan = .1, room = .5, swell = true, early = .03 },
    horn     = { 60, level = -1, pan = -.1, room = .6, swell = true, early = .05, shift = -12 },
    celesta  = { 8, level = -2, pan = .35, room = .6 },
    harp     = { 46, level = -6, pan = -.35, room = .45, low = 50 },
    marimba  = { 12, level = -9, pan = .35, room = .4, low = 55 },
    strings  = { 49, level = -10, pan = .05, room = .55, low = 53, tie = true, early = .15 },
    bass     = { 32, level = -4, pan = 0, room = .2, bass = 33 },
    drums    = { 0, level = -13, room = .35, drums = true },
  },
  patterns = {
    roll  = "123432 | 123432 | 123432 | 123454",
    slow  = "1.3.4. | 1.3.5.",
    skip  = "..2.32 | ..2.3. | ..2.32 | .32.32",
    hold  = "x=====",
    walk  = "1==2== | 1==2=3",
    long  = "1=====",
    soft  = { [64] = "x..o.. | x..o.o", [70] = "..i..i" },
    dance = { [64] = "x..o.o | x..o.o | x..o.o | x.ox.o", [62] = "..o..o", [70] = "i.ii.i", [54] = "...i.." },
  },
  form = {
    { "Am | D | G | Em", harp = "slow", strings = "hold", bass = "long", drums = "soft", dyn = -6 },
    { "Am | D | G | C | Am | D | G | Am", ocarina = "sway", harp = "roll", bass = "walk", strings = "hold", drums = "soft" },
    { "Am | D | G | Em | Am | G | Em | Am", flute = "ask", clarinet = "reply", marimba = "skip", harp = "slow", bass = "walk", drums = "dance" },
    { "C | G | D | Am", harp = "slow", marimba = "skip", bass = "walk", drums = "dance", dyn = 2 },
    { "C | G | D | Am | C | G | D | Em", horn = "drift", harp = "roll", strings = "hold", bass = "walk", drums = "dance", dyn = 4 },
    { "Am | Am/G | G | G/B | D | D/C | Em | Em", celesta = "glow", clarinet = "deep", harp = "slow", strings = "hold", bass = "long", dyn = -8 },
    { "Am | D | G | C | Am | D | G | Am", clarinet = "sway", marimba = "skip", harp = "slow", bass = "walk", drums = "soft", dyn = -2 },
    { "D | Am | G | G | D | Am | Em | Em", harp = "roll", marimba = "skip", strings = "hold", bass = "walk", drums = "dance" },
    { "C | G | D | Am | C | G/B | D | Em", flute = "drift", harp = "slow", marimba = "skip", bass = "walk", drums = "soft" },
    { "Am | D | G | C | Am | D | G | Am", ocarina = "sway", horn = "under", harp = "roll", marimba = "skip", strings = "hold",
      bass = "walk", drums = "dance", dyn = 6 },
    { "D | G | Am | Em", harp = "slow", marimba = "skip", strings = "hold", bass = "long", drums = "soft", dyn = -4 },
  },
}

local boss = {
  name = "BGMBoss2", key = "a minor", bpm = 144, bar = 6, loudness = -21, factor = .38, tunes = tunes,
  parts = players.boss { dulcimer = { level = -10 }, taiko = { bass = 45 } },
  patterns = {
    drive = "123123 | 123123 | 123123 | 123432",
    pulse = "1.11.1 | 1.11.2",
    hold  = "x=====",
    blow  = "1===== | 1==2==",
    beat  = "1..1.1 | 1..1.1 | 1..1.1 | 1.1111",
    heart = "1..... | 1..1..",
    snare = { [38] = "......X..... | ......X...oo", [36] = "X........x.." },
    crash = { [38] = "......X..... | ......X...oo", [36] = "X........x..", [57] = "x===== | . | . | . | . | . | . | ." },
  },
  form = {
    { "Am | F/A | Dm/A | Am", dulcimer = "drive", taiko = "heart", low = "blow", dyn = -4 },
    { "Am | Dm | G | C | Am | Dm/A | G | Am", horns = "sway", dulcimer = "drive", strings = "hold", bass = "pulse",
      taiko = "beat", drums = "crash", dyn = 4 },
    { "Am | Dm | G | Em | Am | G | Em | Am", trumpet = "ask", horns = "reply", dulcimer = "drive", bass = "pulse",
      taiko = "beat", drums = "snare", dyn = 4 },
    { "F | G | Am | Am", dulcimer = "drive", choir = "hold", bass = "pulse", taiko = "beat", drums = "snare" },
    { "C | G | Dm | Am | C | G | Dm | Em", horns = "drift", choir = "hold", strings = "hold", low = "blow", bass = "pulse",
      taiko = "beat", drums = "crash", dyn = 8 },
    { "Am | Am/G | G | G/B | Dm | Dm/C | Em | Em", trumpet = "glow", horns = "deep", choir = "hold", bass = "pulse",
      taiko = "heart", dyn = -4 },
    { "F | G | Am | Dm | F | G | Am | Em", dulcimer = "drive", strings = "hold", bass = "pulse", taiko = "beat", drums = "crash", dyn = 4 },
    { "Am | Dm | G | C | Am | Dm/A | G | Am", trumpet = "sway", horns = "under", dulcimer = "drive", choir = "hold",
      low = "blow", bass = "pulse", taiko = "beat", drums = "crash", dyn = 10 },
    { "C | G | Dm | Am | C | G | Dm | Em", trumpet = "drift", dulcimer = "drive", strings = "hold", low = "blow",
      bass = "pulse", taiko = "beat", drums = "snare", dyn = 6 },
    { "Am | Dm | G | C | Am | Dm/A | G | Am", horns = "sway", trumpet = "under", choir = "hold", bass = "pulse",
      taiko = "beat", drums = "crash", dyn = 8 },
    { "F | Dm | Am | Em", dulcimer = "drive", bass = "pulse", taiko = "heart", low = "blow" },
  },
}

return { stage, boss }
