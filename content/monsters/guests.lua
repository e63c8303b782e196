-- Those who come by chance, by the season, or because a boss leaves them behind.
for kind, action in ipairs { MonsterAction, StraightMonsterAction, MonsterAction } do
  local name = ("ChristmasMon%04d"):format(kind - 1)
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = kind == 3 and "slime" or nil,
    info = ChristmasMonsterInfo { monType = "Special", monTall = 1.2 }, action = action {} })
end

template("Prefabs/Monster/EnemyPurpleShooter", enemy { "EnemyPurpleShooter", picture = "monster/EnemyPurpleShooter", mass = 100,
  damping = 500,
  info = PurpleShooterMonsterInfo { monType = "Shooter", monTall = 1.3 },
  action = PurpleShooterMonsterAction { baseScanDist = 12, baseSpriteDirec = 0 },
  object { "AttackEff", off = true, at = { 0, 0.6 }, Particles { effect = "summon" } },
  object { "HitEff", off = true, at = { 0, 0.6 }, Particles { effect = "hit" } },
  object { "NormalEff", Light2D { radius = 2.4, intensity = 0.7, color = { 0.7, 0.4, 1 } } } })
