-- The worlds behind portals, slime worlds and bosses that come by chance.
local dash, shoot, jump = StraightMonsterAction, WizardMonsterAction, TeleportAndStraightMonsterAction
local function common(name, kind, action, family, size)
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. name, family = family, size = size,
    info = OtherWorldMonsterInfo { monType = kind, monTall = 1.2 }, action = action {} })
end
-- t: its info and its action, where they are its own, and its parts
local function boss(name, kind, tower, t)
  local fields = t.info or {}
  fields.monType, fields.monTower, fields.monTall = kind, tower, fields.monTall or 2.6
  template("Prefabs/Monster/" .. name, enemy { name, picture = "monster/" .. (t.picture or name), set = t.set or "boss",
    family = t.family or "heavy", strikes = t.strikes or "swipe-boss", mirrored = t.mirrored, size = 2, shine = t.shine or { 0.7, 0.6, 1 },
    tall = 2.6, mass = 8, damping = 40,
    info = (t.class or BossMonsterInfo)(fields), action = t.action or BossMonsterAction { baseScanDist = 14 }, SuperArmorHelper {},
      skill_begins, t[1], t[2] })
end

local reach = { 2.4, 4 }                    -- as large as they are, and from where arrows would hold them off

-- ---- the lords behind the tokens, each with four gates
local shield = { "ShieldCircle", object { "DestroyEffect", off = true, Particles { effect = "death-big" } } }
for part = 0, 3 do
  -- a plate for each gate
  shield[#shield + 1] = object { "Eff" .. part, off = true, at = { 0, 1.7 }, angle = 90 * part,
    SpriteRenderer { picture = "effect/shield-plate", self = 1, order = 1 },
    object { at = { 1.5, 1.5 }, Light2D { radius = 2.4, intensity = 0.6, color = { 0.6, 0.7, 1 } } } }
end
local snow = object { "SnowField", off = true, at = body_high, Danger {}, sounds { clip = "Whirl", volume = 0.6 },
  EnemyHitArea { warn = 0.3, hurts = 4.8, again = 1.2, pulse = 0.2, fade = 1.4, frozenTime = 2, pushesAway = 1500 },
  Collider { kind = "MonsterHit", radius = 3, on = false }, object { "Strike", off = true, Particles { effect = "snow-field" } } }
local storm = object { "LightningSkillRange", at = { 0, 2.65 }, Danger {}, Collider { kind = "MonsterHit", radius = 7.4, on = false } }
for world = 0, 4 do
  local fights = worlds[world].fights
  boss(("OtherBoss%02d00"):format(world), fights.kind or "WorldBoss", world,
    { class = OtherWorldBossMonsterInfo, info = { bossNameNum = world }, set = fights.set, family = fights.family,
      action = fights[1] { baseScanDist = 14, mulMoveSpeed = 1.5, attackDist = reach,
        skillObject = "Prefabs/" .. fights[2], skillObjectNum = fights[3] },
      object(shield), world == 1 and storm or world == 2 and snow or nil })
end
for world, style in pairs { [0] = 2, 5, 1, 4 } do                -- its gates, by the style of its floor
  template("Prefabs/Monster/OtherWorldLightObject" .. style, enemy { "OtherWorldLightObject",
    picture = "monster/OtherWorldLightObject" .. world, size = 1.3, tall = 2.2, mass = 100, damping = 500,
    info = CreationObjectMonsterInfo { monType = "ShieldGate", monTall = 2.2 },
      action = CreationObjectMonsterAction { baseScanDist = 12, baseSpriteDirec = 0 },
    object { "Creation", at = { 0, -1.2 } }, object { "CastingEffect", off = true, at = { 0, -0.9 }, Particles { effect = "summon" } } })
end

for world = 0, 10 do
  local lives = worlds[world] and worlds[world].monsters
  for kind, action in ipairs(lives and { MonsterAction, MonsterAction, dash, world % 2 == 0 and jump or shoot } or {}) do
    common(("OtherMon%02d%02d"):format(world, kind - 1), kind < 3 and "Plain" or "Special", action)
  end
end
-- ---- the lords of the last worlds
local phase = object { "PhaseEffect", off = true, at = { 0, 0.3 }, Particles { effect = "phase-gathers" } }
boss("OtherBoss0600", "StoneDevil", 6, { set = "stone-devil", info = { bossNameNum = 6 },
  action = StoneDevilMonsterAction { baseScanDist = 30 } })
boss("OtherBoss0700", "DarkLord", 7, { set = "dark-lord", family = "lord", shine = { 1, 0.42, 0.5 }, class = FinalBossMonsterInfo,
  info = { bossNameNum = 7, phases = { 0.75, 0.5 }, caps = { 0.015, 0.01, 0.005 }, dodges = true, kills = "KilledDarkLord" },
  action = DarkLordMonsterAction { baseScanDist = 30 }, phase })
local splitsInto = { 1, 3, 0 }              -- staffs into scythes, scythes into bows, and those into nobody: 18 in all
for kind, reaper in ipairs { { "ScytheReaper", RedGrimReaperMonsterAction }, { "BowReaper", RedGrimReaperBowMonsterAction },
  { "StaffReaper", RedGrimReaperStaffMonsterAction } } do
  boss("OtherBoss080" .. kind - 1, reaper[1], 8,
    { set = kind == 3 and "reaper-healer" or "reaper", class = RedGrimReaperMonsterInfo, mirrored = true,
      info = { bossNameNum = 8, girmReaperType = splitsInto[kind] },
      action = reaper[2] { baseSpriteDirec = 1, baseScanDist = 20, mulMoveSpeed = 1.5, attackDist = reach },
      appears, burns "Fire" })
end
boss("OtherBoss0900", "DarkDragon", 9, { set = "dark-dragon", family = "dragon", shine = { 1, 0.55, 0.25 }, class = FinalBossMonsterInfo,
  info = { bossNameNum = 9, monTall = 4.4, phases = { 0.5 }, caps = { 0.02, 0.01 }, kills = "KilledDarkDragon",
    resistances = { 0.1, 0.3, 0.5, 0.7, 0.9, 0.9 } },
  action = DarkDragonMonsterAction { baseScanDist = 40 }, phase,
  object { "Howl", off = true, at = { 0, 5.4 }, Particles { effect = "dragon-howls" },
    sounds { clip = "Roar", volume = 0.8, playAtEnable = true } } })
boss("OtherBoss1000", "WorldBoss", 10, { set = "reaper-healer",
  action = AngelOfDeathMonsterAction { baseScanDist = 14, mulMoveSpeed = 1.5, attackDist = reach },
  info = { bossNameNum = 10 }, burns "Fire" })
boss("BonusBoss0000", "BonusBoss", 0, { family = "slime", class = BonusMonsterInfo,
  action = PlainBossMonsterAction { baseScanDist = 14, mulMoveSpeed = 1.5, attackDist = reach } })
boss("ChristmasBoss0000", "ChristmasBoss", 0, { strikes = "snow-stamp", class = ChristmasBossMonsterInfo,
  action = ChristmasBossMonsterAction { baseScanDist = 14, attackDist = { 2.8, 5 } },
  object { "TeleportStickEffect", off = true, Particles { effect = "snow-bursts" } },
    object { "TeleportEffect", off = true, Particles { effect = "snow-bursts" } } })
