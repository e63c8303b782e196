-- The worlds behind portals, slime worlds and bosses that come by chance.
local dash, shoot, jump = StraightMonsterAction, WizardMonsterAction, TeleportAndStraightMonsterAction
local function common(name, kind, action, family, size)
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = family, size = size,
    info = MonsterInfo { monType = kind, monTower = 0, monTall = 1.2 }, action = action {} })
end
local function boss(name, kind, tower, family, info)
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, set = "boss", family = family or "heavy", size = 2, tall = 2.6, mass = 8,
    info = (info or BossMonsterInfo) { monType = kind, monTower = tower, monTall = 2.6 }, action = BossMonsterAction { baseScanDist = 14 }, SuperArmorHelper {} })
end

for _, world in ipairs { 0, 1, 2, 3, 4, 9 } do
  for kind, action in ipairs { MonsterAction, MonsterAction, dash, world % 2 == 0 and jump or shoot } do
    common(("OtherMon%02d%02d"):format(world, kind - 1), kind < 3 and 0 or 1, action)
  end
end
for world = 0, 10 do
  for kind = 0, world == 8 and 2 or 0 do
    if world ~= 5 then boss(("OtherBoss%02d%02d"):format(world, kind), 300 + world, world) end
  end
end
for world = 11, 18 do
  for kind, action in ipairs { MonsterAction, MonsterAction, dash } do common(("OtherMon%02d%02d"):format(world, kind - 1), kind < 3 and 0 or 1, action, "slime") end
  for kind = 0, 1 do boss(("OtherBoss%02d%02d"):format(world, kind), 390, 0, "slime") end
end
boss("BonusBoss0000", 390, 0, "slime", BonusMonsterInfo)
boss("ChristmasBoss0000", 390, 0)
