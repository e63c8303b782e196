-- The towers' enemies: two plain kinds, two special ones, two middle bosses and the tower's own.
local ram, dash, jump, shoot, ice, big, call = MonsterAction, StraightMonsterAction, TeleportAndStraightMonsterAction, WizardMonsterAction,
  function(t) t.iceBullet = true return WizardMonsterAction(t) end, BigWizardMonsterAction, SummonWizardMonsterAction
local heavy = { family = "heavy", tall = 1.5 }
local bat, slime = { family = "bat", tall = 1.3 }, { family = "slime", tall = 0.9 }

-- each: what it does, the room it takes, how fast it is
local towers = {
  [0] = { { ram }, { ram, slime, 0.85 }, { dash, heavy }, { shoot } },
  { { ram }, { ram, bat, 1.15 }, { dash }, { jump } },
  { { ram }, { ram, nil, 0.9 }, { dash, heavy }, { big } },
  { { ram }, { ram, nil, 1.15 }, { dash, heavy }, { ice } },
  { { ram, nil, 0.85 }, { ram, nil, 1.1 }, { call }, { dash, heavy } },
  { { ram }, { ram, slime, 0.9 }, { dash, heavy }, { jump, bat } },
  { { ram, slime, 0.9 }, { ram }, { call }, { shoot } },
  { { ram }, { ram }, { jump }, { dash, heavy } },
  { { ram }, { ram }, { big }, { dash, heavy } },
  { { ram }, { ram, nil, 1.1 }, { dash }, { call } },
  { { ram, nil, 1.15 }, { ram }, { jump }, { dash, heavy } },
  { { ram, bat, 1.1 }, { ram }, { dash }, { big } },
  { { ram }, { ram }, { dash, heavy }, { call } },
}
local casts = object { "CastingEffect", off = true, at = { 0, 0.4 }, Particles { effect = "summon" } }
local cast = object { "SkillOnEffect", off = true, at = { 0, 0.6 }, Particles { effect = "summon" } }
for tower = 0, 12 do
  for kind = 0, 3 do
    local does, body, speed = table.unpack(towers[tower][kind + 1])
    local name = ("TowerMon%02d%02d"):format(tower, kind)
    template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = body and body.family, tall = body and body.tall,
      info = MonsterInfo { monType = kind < 2 and 0 or 1, monTower = tower, monTall = body and body.tall or 1.15 },
      action = does { mulMoveSpeed = speed or 1 }, casts })
  end
  for kind = 0, 2 do
    local name = ("TowerBoss%02d%02d"):format(tower, kind)
    if kind < 2 then                                 -- a middle boss; the second one is stronger
      template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = "heavy", size = 1.5, tall = 2, mass = 5, damping = 20,
        info = MonsterInfo { monType = 100 + 3 * kind, monTower = tower, monTall = 2 },
        action = SpSnowBallMonsterAction { baseScanDist = 10, skillObject = "Prefabs/SnowBall", skillObjectNum = 2 }, SuperArmorHelper {}, cast })
    else
      template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, set = "boss", family = "heavy", size = 1.8, tall = 2.4, mass = 8, damping = 40,
        info = BossMonsterInfo { monType = 200, monTower = tower, monTall = 2.4 },
        action = DarkWomanMonsterAction { baseScanDist = 12, skillObject = "Prefabs/EnemySpikeGround", skillObjectNum = 6 }, SuperArmorHelper {}, cast })
    end
  end
end
scene("GameManager", { MonsterManager {} })
