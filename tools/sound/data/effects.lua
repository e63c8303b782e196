-- The effects. `group` sets the loudness in the game; `factor` is the volume the game plays the clip at and `pitch` its
-- average pitch there (default 1.025): both are made up for in the file. `plays` files differ by `vary`.
-- Tunes use only d, e, g and a: they fit every chord of the music. In a fight a sound is cut off after about 1.5 s.
-- A `gain` is a small reward.
local groups = { shot = -30, spell = -30, fight = -28, pickup = -27, refusal = -27, ui = -25, act = -25, kill = -25, gain = -21, reward = -17 }

local effects = {
  AttackNormal = { group = "shot", factor = .5, plays = 2, vary = .03, room = { .04, .25 },  -- bow shot: string, wood, air
    { src = "pluck", f = 220, d = .3, soft = .3, vol = .9 },
    { src = "noise", bp = { 1300, 3800, .08 }, q = 1.4, lp = 6000, a = .009, d = .3, vol = 1.2 },
    { f = { 1300, 800, .01 }, d = .04, vol = .25 } },
  MonsterHit = { group = "fight", factor = .45, plays = 2, vary = .07, room = { .05, .25 },   -- arrow hit: leather, a knock
    { src = "noise", bp = { 2200, 800, .05 }, lp = 4500, a = .001, d = .16, vol = 1 },
    { sample = 0, drums = true, notes = "d4:2", len = 2, d = .2, vol = .4 },
    { f = { 760, 360, .04 }, d = .16, a = .001, vol = .35 } },
  PlayerHit = { group = "fight", factor = .49, room = { .05, .3 },                            -- a monster's blow on the hero
    { f = { 380, 130, .08 }, d = .28, vol = .45 },
    { src = "noise", bp = { 1900, 500, .1 }, d = .3, a = .001, vol = 1.4 },
    { src = "saw", f = { 330, 180 }, lp = 1600, wobble = { 31, .06 }, d = .26, vol = .4 } },
  MonsterDeath = { group = "kill", factor = 1, pitch = 1, room = { .05, .3 },                 -- a puff and a falling voice
    { src = "noise", lp = { 5200, 700, .25 }, a = .003, d = .45, vol = .6 },
    { src = "tri", f = { 880, 260, .25 }, wobble = { 22, .05 }, a = .004, d = .42, vol = .5 },
    { f = { 700, 1500, .05 }, strokes = { { .2, 1, .5 }, { .26, 1.3, .4 }, { .31, 1.7, .3 } }, d = .09, vol = .6 } },
  BossDeath = { group = "reward", factor = 1, pitch = 1, room = { .1, 1.2 },                  -- collapse, then horns
    { sample = 116, notes = "d3:1 d:1 a2:4", len = 6, bpm = 150, ring = 4, vol = 1 },
    { src = "noise", lp = { 4200, 200, 1.3 }, a = .004, d = 2, vol = .9 },
    { f = { 180, 50, .7 }, d = 1.2, vol = .5 },
    { sample = 61, notes = "d3:1 a:1 d4:1 a:5", len = 8, bpm = 170, ring = 3, at = .7, vol = .8 } },
  GoldSound = { group = "pickup", factor = .2, pitch = 1.075,                                 -- three coins, no tune
    { f = 2500, partials = { 1, 1.53, 2.41 }, tilt = .7, a = .001, d = .24, vol = 1,
      strokes = { { 0, 1, .8 }, { .034, 1.21, .5 }, { .082, 1.09, .9 } } } },
  VyreSound = { group = "pickup", factor = .64, room = { .05, .5 },                           -- crystal: glass, a fifth
    { f = 1568, partials = { 1, 2.32, 4.25 }, tilt = 1.1, a = .002, d = .6, beat = { 8, .25 },
      strokes = { { 0, 1, .8 }, { .075, 1.5, 1 } } } },
  DropItemSound = { group = "pickup", factor = .54, room = { .04, .25 },                      -- a bag on stone, its buckle
    { f = { 760, 380, .04 }, d = .12, vol = .35, strokes = { { 0, 1, 1 }, { .12, 1.15, .45 } } },
    { src = "noise", bp = { 1900, 1100, .05 }, q = .7, d = .18, a = .002, vol = 1, strokes = { { 0, 1, 1 }, { .12, 1, .4 } } },
    { f = 3100, partials = { 1, 1.47 }, d = .1, at = .012, vol = .2 } },
  DropLegendSound = { group = "reward", factor = 1, room = { .08, .9 },                       -- harp, bells, a glitter
    { sample = 46, notes = "d4:1 a:1 d5:1 e:1 a:1 d6:7", len = 12, bpm = 300, ring = 8, d = 2, vol = 1 },
    { sample = 9, notes = "a5:1 d6:7", len = 8, bpm = 150, at = .48, ring = 4, d = 1.8, vol = .7 },
    { src = "noise", hp = 6500, a = .4, d = 1.2, beat = { 13, .8 }, vol = .08 } },
  ButtonSound = { group = "ui", factor = .75,                                                 -- a fingertip on wood
    { f = { 1250, 980, .012 }, partials = { 1, 2.6 }, tilt = 1.3, a = .001, d = .09 },
    { src = "noise", bp = 2600, q = 1.5, a = .001, d = .03, vol = .4 } },
  ErrorSound = { group = "ui", factor = .47,                                                  -- two dull notes, falling
    { f = 523, partials = { 1, 3.93 }, tilt = .3, a = .002, d = .24, strokes = { { 0, 1, .9 }, { .12, .75, 1 } } } },
  PopupOnSound = { group = "ui", factor = .55,                                                -- parchment unrolls
    { src = "noise", bp = { 1000, 4200, .14 }, q = 1, a = .006, d = .24, vol = .4 },
    { src = "tri", f = 784, a = .003, d = .2, lp = 3500, vol = .7, strokes = { { .01, 1, .6 }, { .08, 1.5, .8 } } } },
  PotionSound = { group = "act", factor = .69, room = { .03, .25 },                           -- cork, three gulps
    { f = { 700, 1500, .02 }, a = .001, d = .08, vol = 1 },
    { f = { 480, 1050, .08 }, a = .01, d = .14, strokes = { { .11, 1, .8 }, { .23, 1.12, .8 }, { .35, 1.26, .8 } } },
    { src = "noise", bp = { 1400, 2800, .07 }, q = 2, a = .01, d = .12, vol = .7,
      strokes = { { .11, 1, 1 }, { .23, 1, 1 }, { .35, 1, 1 } } } },
  LevelUp = { group = "reward", factor = 1, pitch = 1, room = { .06, 1 },                     -- fanfare over a harp run
    { sample = 56, notes = "a4:1 a:1 d5:1 e:1 a:6", len = 10, bpm = 200, vol = .8 },
    { sample = 60, notes = "d4:2 a:1 a:1 d5:6", len = 10, bpm = 200, vol = .7 },
    { sample = 46, notes = "d4:.5 e g a d5 e g a d6:6", len = 10, bpm = 200, ring = 4, d = 2.4, vol = .9 } },
  DashSound = { group = "act", factor = .7,                                                   -- cloak and air
    { src = "noise", bp = { 600, 2600, .09 }, q = 1.1, a = .012, hold = .03, d = .32, vol = 1 },
    { src = "noise", lp = { 900, 250 }, a = .006, d = .24, vol = .4 } },
  QuickPortalSound = { group = "act", factor = .7, room = { .06, .9 },                        -- a whirl that opens
    { src = "noise", bp = { 450, 3600, .55 }, q = 3, a = .006, hold = .35, d = .5, beat = { 12, .6 }, vol = 1.4 },
    { f = { 330, 1320, .5 }, fm = { 1.5, 1.3 }, wobble = { 7, .02 }, a = .006, hold = .3, d = .5, beat = { 12, .5 }, vol = .3 },
    { f = 1174, partials = { 1, 2.76 }, at = .5, d = .8, vol = .35 } },

  -- ---- the hero
  PlayerArmorHit = { group = "fight", factor = .38, room = { .05, .3 },                       -- a blow on a shield
    { f = 620, partials = { 1, 1.59, 2.31, 3.17 }, tilt = .8, a = .001, d = .3, vol = .7 },
    { src = "noise", bp = { 2400, 900, .04 }, a = .001, d = .1, vol = .9 },
    { f = { 300, 170, .05 }, d = .14, vol = .5 } },
  PlayerDeathSound = { group = "act", factor = .18, room = { .1, 1 },                         -- a fall, then a sinking horn call
    { src = "noise", lp = { 1500, 250, .3 }, a = .003, d = .5, vol = .8 },
    { f = { 160, 60, .2 }, d = .45, vol = .7 },
    { sample = 60, notes = "a4:1 g:1 e:1 d:5", len = 8, bpm = 130, at = .12, ring = 2, d = 1.6, vol = 1 } },
  SpecialPotionSound = { group = "act", factor = .78, room = { .05, .5 },                     -- one deep gulp, then it sparkles
    { f = { 700, 1500, .02 }, a = .001, d = .08, vol = 1 },
    { f = { 420, 1150, .12 }, a = .01, d = .2, at = .1, vol = .9 },
    { src = "noise", bp = { 1200, 2900, .1 }, q = 2, a = .01, d = .16, at = .1, vol = .7 },
    { f = 1175, partials = { 1, 2.76 }, tilt = 1.2, a = .002, d = .5, at = .28, vol = .5,
      strokes = { { 0, 1, .7 }, { .07, 1.335, .8 }, { .14, 1.5, .8 }, { .21, 2, 1 } } } },
  FailUseSkill = { group = "refusal", factor = .16,                                           -- two knocks on damp wood
    { f = { 330, 250, .03 }, partials = { 1, 2.1 }, tilt = 1.4, a = .003, hold = .05, d = .16,
      strokes = { { 0, 1, .9 }, { .13, .89, 1 } } } },
  MagicCircleHealSound = { group = "pickup", factor = .3, room = { .08, .9 },                 -- warm air, three soft bells
    { src = "noise", bp = { 700, 1900, .5 }, q = 2, a = .12, d = .6, vol = .5 },
    { f = 587, partials = { 1, 2, 3.01 }, tilt = 1.6, a = .02, d = .8, beat = { 6, .2 },
      strokes = { { 0, 1, .8 }, { .14, 1.335, .8 }, { .28, 1.5, 1 } } } },

  -- ---- monsters
  MonsterDashSound = { group = "fight", factor = .4,                                          -- feet off the ground, air
    { src = "noise", bp = { 400, 1500, .1 }, q = 1, a = .01, hold = .04, d = .26, vol = 1 },
    { src = "saw", f = { 140, 210, .12 }, lp = 700, a = .01, d = .18, vol = .35 } },
  MonsterPowerDashSound = { group = "fight", factor = .23, room = { .05, .4 },                -- a growl that rushes past
    { src = "noise", bp = { 260, 1200, .22 }, q = .9, a = .03, hold = .1, d = .5, vol = 1 },
    { src = "saw", f = { 75, 130, .25 }, lp = { 500, 1100, .25 }, wobble = { 27, .08 }, a = .02, hold = .15, d = .4, vol = .8 },
    { f = { 120, 60, .2 }, at = .18, d = .3, vol = .6 } },
  MonsterMagicMissile = { group = "spell", factor = .1, room = { .04, .4 },                   -- a round spark that flies off
    { f = { 440, 990, .12 }, fm = { 2, .45 }, a = .006, hold = .05, d = .3, vol = 1 },
    { src = "noise", bp = { 900, 2600, .15 }, q = 1.6, a = .01, d = .25, vol = .5 } },
  MonsterIceMissile = { group = "spell", factor = .1, room = { .05, .5 },                     -- thin ice, cracking
    { f = { 1480, 1320, .2 }, partials = { 1, 1.42, 2.13 }, tilt = .9, a = .003, hold = .1, d = .4, vol = 1 },
    { src = "noise", bp = { 3800, 1900, .12 }, q = 1.3, a = .002, d = .12, vol = .8, strokes = { { 0, 1, 1 }, { .05, 1, .6 }, { .09, 1, .5 } } } },
  ManyMagicMissile = { group = "fight", factor = .64, room = { .05, .5 },                     -- five sparks, one after the other
    { f = { 390, 900, .1 }, fm = { 2, .45 }, a = .005, d = .24, vol = 1,
      strokes = { { 0, 1, .8 }, { .09, 1.12, .8 }, { .18, .94, .9 }, { .27, 1.19, .9 }, { .36, 1.335, 1 } } },
    { src = "noise", bp = { 700, 2600, .4 }, q = 1.4, a = .02, hold = .25, d = .35, vol = .6 } },
  SummonSound = { group = "act", factor = .59, room = { .1, 1 },                              -- something rises out of the floor
    { f = { 98, 196, .55 }, fm = { 1.5, 1.5 }, wobble = { 6, .02 }, a = .03, hold = .35, d = .5, vol = .8 },
    { src = "noise", bp = { 300, 1700, .55 }, q = 2.2, a = .03, hold = .35, d = .4, beat = { 11, .5 }, vol = 1 },
    { f = { 587, 880, .06 }, at = .5, a = .004, d = .4, vol = .35 } },
  LightningAttackSound = { group = "fight", factor = .235, room = { .08, .9 },                -- a crack, then it rolls away
    { src = "noise", hp = 900, lp = 7000, a = .001, d = .09, vol = 1, strokes = { { 0, 1, 1 }, { .045, 1, .6 }, { .08, 1, .8 } } },
    { src = "noise", lp = { 1800, 160, .6 }, a = .002, hold = .08, d = .8, beat = { 9, .4 }, vol = 1.6 },
    { f = { 190, 55, .25 }, d = .5, vol = .7 } },
  StoneSummonSound = { group = "fight", factor = .45, room = { .07, .7 },                     -- blocks grind and land
    { src = "noise", lp = { 500, 1100, .3 }, a = .005, hold = .24, d = .25, beat = { 23, .6 }, vol = 1 },
    { f = { 210, 90, .08 }, d = .3, vol = 1, strokes = { { .3, 1, 1 }, { .41, 1.2, .5 } } },
    { src = "noise", bp = { 1500, 600, .06 }, a = .001, d = .16, vol = 1.3, strokes = { { .3, 1, 1 }, { .41, 1, .6 }, { .5, 1, .3 } } } },
  EnemyPortalLazer = { group = "fight", factor = .3, room = { .04, .4 },                      -- a humming beam
    { src = "saw", f = { 294, 220, .5 }, lp = { 2600, 900, .5 }, wobble = { 18, .03 }, a = .008, hold = .25, d = .35, vol = .7 },
    { f = { 1175, 880, .3 }, fm = { .5, 1.4 }, a = .004, hold = .15, d = .3, vol = .4 },
    { src = "noise", bp = { 3000, 1200, .3 }, q = 1.2, a = .003, d = .4, vol = .5 } },

  -- ---- loot and trade
  DropUniqueSound = { group = "gain", factor = .9, room = { .07, .8 },                        -- a harp's upward step and a bell
    { sample = 46, notes = "g4:1 d5:1 g:6", len = 8, bpm = 260, ring = 6, d = 1.5, vol = 1 },
    { sample = 9, notes = "d6:6", len = 6, bpm = 200, at = .24, ring = 3, d = 1.2, vol = .5 } },
  GetItemSound = { group = "pickup", factor = .36, room = { .03, .2 },                        -- into the bag, which closes
    { src = "noise", bp = { 900, 2200, .06 }, q = .8, a = .006, d = .13, vol = 1 },
    { f = { 520, 780, .05 }, partials = { 1, 2.02 }, at = .07, a = .002, d = .16, vol = .9 } },
  ShopGoldSound = { group = "gain", factor = .58, room = { .03, .25 },                        -- a handful of coins on the counter
    { f = 2350, partials = { 1, 1.53, 2.41 }, tilt = .8, a = .001, d = .22, vol = 1,
      strokes = { { 0, 1, .7 }, { .045, 1.17, .6 }, { .08, .93, .8 }, { .13, 1.26, .6 }, { .17, 1.08, .7 }, { .235, 1.19, .5 }, { .3, 1, .9 } } },
    { src = "noise", bp = 1500, q = .8, a = .002, d = .07, vol = .4, strokes = { { 0, 1, 1 }, { .13, 1, .7 }, { .3, 1, .9 } } } },
  ShopBuySound = { group = "act", factor = .55, room = { .04, .4 },                           -- a coin given, a parcel taken
    { f = 2500, partials = { 1, 1.53, 2.41 }, tilt = .8, a = .001, d = .2, vol = .6, strokes = { { 0, 1, 1 }, { .05, 1.17, .7 } } },
    { src = "noise", bp = { 1700, 700, .09 }, q = .8, at = .13, a = .005, d = .18, vol = .8 },
    { f = 784, partials = { 1, 2.76 }, tilt = 1.3, at = .2, a = .002, d = .35, vol = .9, strokes = { { 0, 1, .8 }, { .09, 1.5, 1 } } } },
  ShopButtonSound = { group = "ui", factor = .7,                                              -- wood with a glint of glass
    { f = { 1250, 980, .012 }, partials = { 1, 2.6 }, tilt = 1.3, a = .001, d = .1 },
    { f = 1760, partials = { 1, 2.32 }, at = .03, a = .002, d = .2, vol = .35 } },
  MissionClearSound = { group = "reward", factor = .5, room = { .07, .9 },                    -- lute and bells: well done
    { sample = 24, notes = "d4:1 g:1 a:1 d5:6", len = 9, bpm = 250, ring = 6, d = 1.6, vol = 1 },
    { sample = 60, notes = "-:3 d4:6", len = 9, bpm = 250, ring = 1, d = 1, vol = .7 },
    { sample = 9, notes = "-:3 a5:1 d6:5", len = 9, bpm = 250, ring = 4, d = 1.2, vol = .5 } },

  -- ---- screens
  EquipSound = { group = "act", factor = .52, room = { .03, .2 },                             -- a strap pulled tight, a buckle
    { src = "noise", bp = { 800, 2400, .09 }, q = 1, a = .01, d = .14, vol = 1 },
    { f = 1420, partials = { 1, 1.71, 2.63 }, tilt = .9, at = .1, a = .001, d = .18, vol = .6 },
    { f = { 420, 240, .03 }, at = .1, a = .001, d = .12, vol = .7 } },
  SkillUpSound = { group = "gain", factor = .42, room = { .06, .7 },                          -- four steps up
    { sample = 8, notes = "d5:1 e:1 a:1 d6:5", len = 8, bpm = 320, ring = 5, d = 1.3, vol = 1 },
    { sample = 46, notes = "d4:1 a:1 d5:1 a:5", len = 8, bpm = 320, ring = 5, d = 1.3, vol = .8 } },
  BtUpSound = { group = "ui", factor = .62, pitch = 1,                                        -- a wooden peg, pushed up
    { f = { 784, 1040, .05 }, partials = { 1, 2.6 }, tilt = 1.5, a = .002, d = .12 },
    { src = "noise", bp = 2400, q = 1.5, a = .001, d = .03, vol = .3 } },
  BtDownSound = { group = "ui", factor = .62, pitch = 1,                                      -- and down
    { f = { 784, 560, .05 }, partials = { 1, 2.6 }, tilt = 1.5, a = .002, d = .12 },
    { src = "noise", bp = 1800, q = 1.5, a = .001, d = .03, vol = .3 } },
  UpgradeWeaponSound = { group = "gain", factor = .65, room = { .06, .6 },                    -- two hammer strokes, and it gleams
    { f = 880, partials = { 1, 1.58, 2.24, 2.92 }, tilt = .7, a = .001, d = .4, vol = .8, strokes = { { 0, 1, .8 }, { .17, 1.02, 1 } } },
    { f = { 260, 140, .04 }, a = .001, d = .14, vol = 1, strokes = { { 0, 1, .9 }, { .17, 1, 1 } } },
    { f = 1175, partials = { 1, 2.76 }, at = .34, a = .003, d = .6, vol = .6, strokes = { { 0, 1, .8 }, { .08, 1.5, 1 } } } },
  BlacksmithNpcSound = { group = "ui", factor = .55, room = { .08, .7 },                      -- a far anvil: one stroke, one bounce
    { f = 740, partials = { 1, 1.58, 2.24, 2.92 }, tilt = .9, a = .001, d = .45, vol = .8, strokes = { { 0, 1, 1 }, { .14, 1.01, .4 } } },
    { f = { 240, 130, .04 }, a = .001, d = .14, vol = .8, strokes = { { 0, 1, 1 }, { .14, 1, .4 } } } },

  -- ---- for things in the world that sound by themselves: skills, bosses, doors
  Explosion = { group = "kill", factor = 1, pitch = 1, room = { .08, .7 },                    -- a thump, then falling rubble
    { f = { 170, 48, .2 }, a = .001, d = .5, vol = 1 },
    { src = "noise", lp = { 3800, 300, .35 }, a = .002, hold = .04, d = .6, vol = 1.1 },
    { src = "noise", bp = { 1800, 900, .2 }, q = 1.2, a = .002, d = .08, vol = .4, strokes = { { .22, 1, 1 }, { .31, 1.2, .6 }, { .43, .9, .5 } } } },
  FireBurst = { group = "fight", factor = 1, pitch = 1, room = { .05, .4 },                   -- a flame catches
    { src = "noise", bp = { 500, 1900, .16 }, q = .8, a = .03, hold = .1, d = .45, beat = { 17, .5 }, vol = 1.1 },
    { src = "noise", lp = { 500, 200 }, a = .02, hold = .08, d = .35, vol = .7 } },
  IceBreak = { group = "fight", factor = 1, pitch = 1, room = { .06, .5 },                    -- glass and splinters
    { f = { 1900, 1700, .1 }, partials = { 1, 1.42, 2.13 }, tilt = .9, a = .001, d = .3, vol = .7,
      strokes = { { 0, 1, 1 }, { .05, 1.26, .5 }, { .1, .84, .6 }, { .17, 1.5, .35 } } },
    { src = "noise", bp = { 4200, 2200, .1 }, q = 1.1, a = .001, d = .12, vol = .8, strokes = { { 0, 1, 1 }, { .06, 1, .5 }, { .12, 1, .4 } } } },
  Swing = { group = "fight", factor = 1, pitch = 1, swells = true,                                           -- a heavy weapon through the air
    { src = "noise", bp = { 350, 1500, .13 }, q = 1.6, a = .05, hold = .03, d = .22, vol = 1 } },
  Stomp = { group = "kill", factor = 1, pitch = 1, room = { .07, .6 },                        -- a large foot on stone
    { f = { 130, 45, .12 }, a = .001, d = .4, vol = 1.2 },
    { src = "noise", lp = { 1500, 250, .12 }, a = .001, d = .3, vol = .9 } },
  Guard = { group = "fight", factor = 1, pitch = 1, room = { .06, .5 },                       -- it glances off
    { f = 1050, partials = { 1, 1.59, 2.31, 3.17 }, tilt = .7, a = .001, d = .45, vol = .8 },
    { src = "noise", bp = 3200, q = 1, a = .001, d = .05, vol = .6 } },
  Roar = { group = "kill", factor = 1, pitch = 1, swells = true, room = { .1, 1 },                           -- a big beast, more proud than angry
    { src = "saw", f = { 95, 150, .25 }, lp = { 600, 1500, .3 }, wobble = { 24, .09 }, a = .05, hold = .35, d = .5, vol = .9 },
    { src = "saw", f = { 143, 190, .25 }, lp = { 700, 1200, .3 }, wobble = { 19, .07 }, a = .06, hold = .3, d = .5, vol = .5 },
    { src = "noise", bp = { 500, 1000, .3 }, q = .8, a = .05, hold = .3, d = .4, beat = { 24, .4 }, vol = .7 } },
  Roll = { group = "fight", factor = 1, pitch = 1, swells = true,                                            -- something round and heavy; loops
    { src = "noise", lp = 420, a = .06, hold = .7, d = .12, beat = { 7, .5 }, vol = 1.2 },
    { f = 75, a = .06, hold = .7, d = .12, beat = { 7, .6 }, vol = .5 } },
  Splash = { group = "fight", factor = 1, pitch = 1, room = { .04, .3 },                      -- slime on stone
    { src = "noise", bp = { 1100, 420, .12 }, q = 1.4, a = .002, d = .24, vol = 1 },
    { f = { 260, 620, .09 }, a = .01, d = .14, vol = .6, strokes = { { .04, 1, 1 }, { .13, 1.3, .5 } } } },
  Whirl = { group = "fight", factor = 1, pitch = 1, swells = true, room = { .04, .3 },                       -- turning blades of air
    { src = "noise", bp = { 700, 1400, .3 }, q = 1.8, a = .04, hold = .4, d = .3, beat = { 9, .8 }, vol = 1 } },
  Charge = { group = "spell", factor = 1, pitch = 1, swells = true, room = { .06, .6 },                      -- power gathers
    { f = { 220, 660, .7 }, fm = { 1.5, .5 }, a = .15, hold = .5, d = .15, beat = { 10, .3 }, vol = .7 },
    { src = "noise", bp = { 500, 2200, .7 }, q = 2.4, a = .2, hold = .45, d = .15, vol = .7 } },
  ChestOpen = { group = "gain", factor = 1, pitch = 1, room = { .06, .7 },                    -- a lid, hinges, a glitter
    { f = { 240, 170, .05 }, a = .002, d = .14, vol = .9 },
    { src = "noise", bp = { 700, 1300, .14 }, q = 3, a = .01, d = .2, at = .05, vol = .6 },
    { f = 1175, partials = { 1, 2.76 }, tilt = 1.1, a = .003, d = .5, at = .2, vol = .7, strokes = { { 0, 1, .7 }, { .07, 1.335, .8 }, { .14, 1.5, .9 }, { .21, 2, 1 } } } },
  DoorOpen = { group = "act", factor = 1, pitch = 1, swells = true, room = { .08, .8 },                      -- stone slides aside
    { src = "noise", lp = { 380, 620, .5 }, a = .03, hold = .4, d = .2, beat = { 19, .5 }, vol = 1 },
    { f = { 120, 60, .08 }, at = .5, a = .001, d = .25, vol = .9 }, { src = "noise", lp = 900, at = .5, a = .001, d = .15, vol = .6 } },
}

return { groups = groups, effects = effects }
