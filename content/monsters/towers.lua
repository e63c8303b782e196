-- The towers' enemies: two plain kinds, two special ones, two middle bosses and the tower's own.
local ram = MonsterAction
local dash = StraightMonsterAction
local jump = TeleportAndStraightMonsterAction
local shoot = WizardMonsterAction
local function ice(t) t.iceBullet = true return WizardMonsterAction(t) end
local big = BigWizardMonsterAction
local call = SummonWizardMonsterAction
local heavy = { family = "heavy", tall = 1.5 }
local bat = { family = "bat", tall = 1.3 }
local slime = { family = "slime", tall = 0.9 }
local casters = { [shoot] = true, [ice] = true, [big] = true, [call] = true }

-- each: what it does, the room it takes, how fast it is
local towers = {
  [0] = { plain = { { ram }, { ram, slime, 0.85 } }, special = { { dash, heavy }, { shoot } } },
  { plain = { { ram }, { ram, bat, 1.15 } }, special = { { dash }, { jump } } },
  { plain = { { ram }, { ram, nil, 0.9 } }, special = { { dash, heavy }, { big } } },
  { plain = { { ram }, { ram, nil, 1.15 } }, special = { { dash, heavy }, { ice } } },
  { plain = { { ram, nil, 0.85 }, { ram, nil, 1.1 } }, special = { { call }, { dash, heavy } } },
  { plain = { { ram }, { ram, slime, 0.9 } }, special = { { dash, heavy }, { jump, bat } } },
  { plain = { { ram, slime, 0.9 }, { ram } }, special = { { call }, { shoot } } },
  { plain = { { ram }, { ram } }, special = { { jump }, { dash, heavy } } },
  { plain = { { ram }, { ram } }, special = { { big }, { dash, heavy } } },
  { plain = { { ram }, { ram, nil, 1.1 } }, special = { { dash }, { call } } },
  { plain = { { ram, nil, 1.15 }, { ram } }, special = { { jump }, { dash, heavy } } },
  { plain = { { ram, bat, 1.1 }, { ram } }, special = { { dash }, { big } } },
  { plain = { { ram }, { ram } }, special = { { dash, heavy }, { call } } },
}
local casts = object { "CastingEffect", off = true, at = { 0, 0.4 }, Particles { effect = "summon" } }

-- The middle bosses' kinds. The faster one is, the further away it charges from: as far as arrows fly, or they would hold it off.
local function fast(fields, speed)
  fields.baseScanDist, fields.mulMoveSpeed = 14, speed or 1.8
  return fields
end
local function throws(class, skillObject, number)
  return function() return class(fast { skillObject = "Prefabs/" .. skillObject, skillObjectNum = number }) end
end
-- A blow hits with its box: how far, how hard, what is seen and what is heard of it.
local function strikes(class, reach, damage, effect, clip, speed)
  return function()
    return class(fast({}, speed)), object { "SkillBox", at = { 0, 0.5 },
      Collider { kind = "MonsterHit", radius = reach, on = false }, Danger {}, MonsterAttack { damPer = damage, forcePush = true },
      object { "Effect", at = { 0, -0.5 }, Particles { effect = effect, playing = false },
        clip and sounds { clip = clip, volume = 0.6 } } }
  end
end
local shield = object { "Shield", off = true, at = { 0, 1.2 },
  Particles { effect = "raised-shield" }, sounds { clip = "Guard", volume = 0.6, playAtEnable = true } }
local goblin = strikes(SpShieldGoblinMonsterAction, 1, 1.3, "rush", "Guard")
local stamp = strikes(SpStampMonsterAction, 4.5, 1.6, "stamp", "Slam", 1.55)
local swing = strikes(SpAroundSwingMonsterAction, 4, 1.4, "swing", "Swing", 2)
local bounce = strikes(SpBounceMonsterAction, 1, 1.5, "rush", "Whirl", 2)
local thrice = strikes(SpThreeTimesAttackMonsterAction, 0.9, 1.2, "rush")
local thief = strikes(SpLightningTheifMonsterAction, 1, 1.5, "rush")
local snowball = throws(SpSnowBallMonsterAction, "SnowBall", 2)
local ball = throws(SpBounceBallMonsterAction, "BounceBall", 4)
local breath = throws(SpIceDragonMonsterAction, "IceDragonBreath", 2)
local illusion = throws(SpIllusionMonsterAction, "IllusionAttack", 2)
local shocks = throws(SpShockGroundMonsterAction, "ShockGround", 6)
local missiles = throws(SpMagicMissileMonsterAction, "EnemyMagicMissile", 5)
local teleports = throws(SpTeleportAttackMonsterAction, "EnemyMagicMissileUp", 10)
local function summons() return SpSummonerMonsterAction(fast {}) end
local middle = { [0] = { goblin, stamp }, { thrice, summons }, { ball, shocks }, { snowball, breath }, { bounce, swing },
  { thrice, shocks }, { stamp, missiles }, { swing, bounce }, { thief, ball }, { illusion, teleports }, { missiles, stamp },
  { thief, teleports }, { illusion, breath } }

-- The towers' own bosses: what they do, and what their skill needs.
local spell = object { "SpellPos", at = { -0.6, 1.2 }, sounds { clip = "CastSpell", volume = 0.6 } }
local tentacles = object { "SkillBox", at = { 0, 0.5 }, Collider { kind = "MonsterHit", radius = 1.2, on = false }, Danger {},
  MonsterAttack { damPer = 1.4, forcePush = true }, sounds { clip = "Swing", volume = 0.6 } }
local slash = object { "IceSlash", off = true, at = { 0, 0.8 }, Danger {},
  EnemyHitArea { warn = 0.1, hurts = 0.3, fade = 0.6, frozenTime = 2.4, pushesAway = 3600 },
  Collider { kind = "MonsterHit", radius = 1.7, on = false }, sounds { clip = "Swing", volume = 0.6 },
  object { Particles { effect = "frost-gathers" } }, object { "Strike", off = true, Particles { effect = "ice-slash" } } }
local reach = object { "SlashRange", at = body_high, Danger {}, Collider { kind = "MonsterHit", radius = 4.4, on = false } }
local function hand(i, x, y) return object { "Hand" .. i, at = { x, y } } end
local hands = object { hand(0, -0.9, 1.2), hand(1, 0.9, 1.2), hand(2, -0.8, 0.7), hand(3, 0.8, 0.7) }   -- the warlock's
-- each: its class, what its skill throws, how many of it, and another part; where it is its own, how fast it is, and half of how far it
-- strikes and casts
local own = { [0] = { GreenHammerMonsterAction, "EnemySpikeAndBurn", 3 },
  { SkeletonKnightMonsterAction, nil, nil, object { slash, reach, burns "Soul" }, speed = 1.5 },
  { FireWizardMonsterAction, "EnemyFireBall", 6, strikes = 3.5, casts = 5 },
  { GhostWarriorMonsterAction, "EnemyExcalibur", 3 },
  { DruidMonsterAction, "EnemyGreenLazer", 6, strikes = 3.5, casts = 5 },
  { HeavyArmorMonsterAction, "EnemyPushAttack", 1 },
  { CrayfishMonsterAction },
  { DarkWomanMonsterAction, "EnemySpikeGround", 6 },
  { OctopusMonsterAction, nil, nil, tentacles },
  { NecromancerMonsterAction },
  { FireWitchMonsterAction, "EnemyExplosionFloor", 15, strikes = 3.5, casts = 5 },
  { WarlockMonsterAction, "EnemyWarlockBall", 8, hands, strikes = 3.5, casts = 5 },
  { GuideOfDeathMonsterAction, "EnemyPortalLazer", 12 } }

local fire, pale, cold, leaf, violet = { 1, 0.58, 0.2 }, { 0.8, 0.76, 1 }, { 0.28, 0.5, 0.6 }, { 0.65, 0.95, 0.45 }, { 0.75, 0.45, 1 }
local shine = { [0] = fire, pale, fire, cold, leaf, fire, violet, leaf, cold, violet, fire, cold, violet }

local plainKinds = {}
for tower = 0, 12 do
  local plain, special = towers[tower].plain, towers[tower].special
  if #plain == 0 or #special == 0 then error "a tower has plain kinds of monsters and special ones" end
  plainKinds[tower + 1] = #plain
  for kind = 0, #plain + #special - 1 do
    local does, body, speed = table.unpack(plain[kind + 1] or special[kind + 1 - #plain])
    local name = ("TowerMon%02d%02d"):format(tower, kind)
    template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = body and body.family,
      tall = body and body.tall, strikes = casters[does] and "casts",
      info = MonsterInfo { monType = kind < #plain and "Plain" or "Special", monTower = tower, monTall = body and body.tall or 1.15 },
      action = does { mulMoveSpeed = speed or 1, baseScanDist = 6 }, casts })
  end
  for kind = 0, 1 do                                       -- the second one is stronger
    local name, does = ("TowerBoss%02d%02d"):format(tower, kind), middle[tower][kind + 1]
    local action, box = does()
    local numbers = { monType = kind == 0 and "MiddleBoss" or "StrongMiddleBoss", monTower = tower, monTall = 2 }
    template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = "heavy", size = 1.5, tall = 2, mass = 5,
      wide = 0.33,                         -- its charge: who walks at once comes out of its way
      -- what makes it stop: its charge ends just behind the hero, and its missiles don't throw it out of sight
      damping = does == stamp and 20 or does == missiles and 37 or 26,
      info = does == goblin and SpShieldGoblinMonsterInfo(numbers) or MonsterInfo(numbers), action = action, SuperArmorHelper {},
      skill_begins, (does == thief or does == teleports) and appears, box, does == goblin and shield })
  end
  local name, does = ("TowerBoss%02d02"):format(tower), own[tower]
  local fields = { baseScanDist = 12, mulMoveSpeed = does.speed or 1.35, attackDist = does.strikes and { does.strikes, does.casts },
    skillObject = does[2] and "Prefabs/" .. does[2], skillObjectNum = does[3] }
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, set = "boss", family = "heavy", size = 1.8,
    shine = shine[tower], tall = 2.4, mass = 8, damping = 40,
    info = BossMonsterInfo { monType = "TowerBoss", monTower = tower, monTall = 2.4 }, action = does[1](fields), SuperArmorHelper {},
    skill_begins, appears, spell, does[4] })
end
scene("GameManager", { MonsterManager { plainKinds = plainKinds } })
