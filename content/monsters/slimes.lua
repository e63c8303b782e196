-- The slimes of their eight worlds: two plain kinds, one that dashes, and a boss out of two.
for world = 11, 18 do
  local function slime(name, t)
    t.picture, t.family = "monster/" .. name, "slime"
    table.insert(t, 1, name)
    template("Prefabs/Monster/" .. name, enemy(t))
  end
  for kind, action in ipairs { SlimeMonsterAction, SlimeMonsterAction, SlimeStraightMonsterAction } do
    slime(("OtherMon%02d%02d"):format(world, kind - 1),
      { info = SlimeWorldMonsterInfo { monType = kind < 3 and "Plain" or "Special", monTall = 1.2 }, action = action {} })
  end
  for kind = 0, 1 do
    slime(("OtherBoss%02d%02d"):format(world, kind), { size = 2, tall = 2.6, mass = 8, damping = 60,
      info = SlimeWorldMonsterInfo { monType = "SlimeBoss", monTower = world, slimeNum = kind, monTall = 2.6 },
      action = SlimeBossMonsterAction { baseScanDist = 14, mulMoveSpeed = 1.6 }, SuperArmorHelper {},
      object { "SkillOnEffect", off = true, at = { 0, 0.6 }, Particles { effect = "summon" } },
      object { "SkillBox1", at = { 0, 0.8 }, Collider { kind = "MonsterHit", radius = 1.2, on = false }, Danger {},
        MonsterAttack { damPer = 1.2, forcePush = true } },
      object { "Smoke", Particles { effect = "slime-dash", playing = false }, sounds { clip = "Splash", volume = 0.6 } } })
  end
end
particles("slime-dash", { picture = "effect/glow", rate = 26, life = { 0.4, 0.7 }, speed = { 0.3, 1.2 }, size = { 0.7, 1.4 },
  grow = { 0.5, 1 }, area = { 0.8, 0.3 }, fade = { 0.1, 0.4 }, color = { 0.75, 0.9, 0.95, 0.45 } })
