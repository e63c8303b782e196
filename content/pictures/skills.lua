-- The pictures of skills: pieces on a ground in the element's color. A piece is { name, x, y, turn, size } on 128 x 128.
local elements = { Soul = "6f7fc8", Fire = "f0702c", Ice = "4fb0e8", Lightning = "d8a820" }
local function arrow(x, y, turn, size) return { "skill/arrow", x, y, turn or -45, size or 0.8 } end
local function skill(name, element, ...)
  drawing("UI/SkillIcon/WeaponSkill/" .. name, "skill/ground", { dye = { spell = elements[element] }, add = { ... } })
end
skill("DoubleShot", "Soul", arrow(52, 52), arrow(76, 76))
skill("MultiShot", "Soul", arrow(64, 34, -24, 0.66), arrow(68, 64, 0, 0.66), arrow(64, 94, 24, 0.66))
skill("ThreeShot", "Soul", arrow(44, 44, -45, 0.7), arrow(64, 64, -45, 0.7), arrow(84, 84, -45, 0.7))
skill("BounceArrow", "Soul", { "skill/trail", 42, 44, 45, 0.5 }, { "skill/burst", 58, 92, 0, 0.45 }, arrow(82, 58, -45, 0.8))
skill("ShotgunShot", "Soul", arrow(60, 28, -40, 0.55), arrow(70, 46, -20, 0.55), arrow(74, 66, 0, 0.55), arrow(70, 86, 20, 0.55),
  arrow(60, 104, 40, 0.55))
skill("GreenBigShot", "Soul", arrow(64, 64, -45, 1.15))
skill("PushBigShot", "Soul", arrow(54, 74, -45, 1), { "skill/wave", 86, 42, -45, 0.7 })
skill("PurpleWaveShot", "Soul", { "skill/trail", 43, 85, -45, 0.6 }, { "skill/wave", 76, 52, -45, 1 })
skill("GreenWaveShot", "Soul", { "skill/wave", 50, 78, -45, 0.8 }, { "skill/wave", 80, 48, -45, 1 })
skill("FireArrowJr", "Fire", { "skill/flame", 84, 46, 45, 0.6 }, arrow(58, 70, -45, 0.85))
skill("FireArrow", "Fire", { "skill/flame", 78, 52, 45, 1 }, arrow(60, 70, -45, 1))
skill("IceArrowJr", "Ice", { "skill/shard", 86, 42, 45, 0.6 }, arrow(56, 72, -45, 0.8))
skill("IceArrow", "Ice", { "skill/flake", 80, 48, 0, 0.8 }, arrow(58, 72, -45, 1))
skill("ThreeMultiFireShot", "Fire", { "skill/flame", 34, 72, -30, 0.62 }, { "skill/flame", 64, 56, 0, 0.75 },
  { "skill/flame", 94, 72, 30, 0.62 })
skill("FiveMultiFireShot", "Fire", { "skill/flame", 24, 86, -50, 0.5 }, { "skill/flame", 40, 58, -25, 0.55 },
  { "skill/flame", 64, 46, 0, 0.62 }, { "skill/flame", 88, 58, 25, 0.55 }, { "skill/flame", 104, 86, 50, 0.5 })
skill("LightningStormShot", "Lightning", { "skill/ring", 64, 92, 0, 1 }, { "skill/bolt", 46, 58, 10, 0.8 },
  { "skill/bolt", 84, 58, -10, 0.8 })
skill("LightningSniperShot", "Lightning", { "skill/trail", 43, 85, -45, 0.65 }, { "skill/bolt", 84, 42, 45, 0.7 }, arrow(66, 62, -45, 0.9))
skill("ChainLightningShotJr", "Lightning", { "skill/bolt", 44, 46, -20, 0.7 }, { "skill/bolt", 82, 84, -20, 0.7 })
skill("ChainLightningShot", "Lightning", { "skill/bolt", 34, 38, -20, 0.62 }, { "skill/bolt", 64, 64, -20, 0.7 },
  { "skill/bolt", 94, 90, -20, 0.62 })
skill("PowerBlueShot", "Ice", { "skill/trail", 40, 88, -45, 0.5 }, { "skill/orb", 74, 54, 0, 1.15 })
skill("PowerLightShot", "Soul", { "skill/burst", 68, 60, 0, 1 }, { "skill/star", 68, 60, 0, 0.6 })
skill("ThreeFireShot", "Fire", arrow(36, 92, -45, 0.6), { "skill/flame", 50, 50, 30, 0.7 }, { "skill/flame", 82, 40, 45, 0.7 },
  { "skill/flame", 84, 78, 60, 0.7 })
skill("FlameFloorArrow", "Fire", { "skill/ring", 64, 98, 0, 1 }, { "skill/flame", 40, 76, 0, 0.6 }, { "skill/flame", 88, 76, 0, 0.6 },
  { "skill/flame", 64, 62, 0, 0.9 })
skill("BombFireArrow", "Fire", { "skill/burst", 74, 54, 0, 1 }, arrow(44, 84, -45, 0.7))
skill("IceFlowerArrow", "Ice", { "skill/shard", 64, 40, 0, 0.6 }, { "skill/shard", 40, 58, -72, 0.6 }, { "skill/shard", 88, 58, 72, 0.6 },
  { "skill/shard", 50, 86, -144, 0.6 }, { "skill/shard", 78, 86, 144, 0.6 }, { "skill/orb", 64, 65, 0, 0.45 })
skill("FireRainShot", "Fire", { "skill/flame", 36, 40, 200, 0.6 }, { "skill/flame", 72, 52, 200, 0.75 },
  { "skill/flame", 98, 88, 200, 0.5 }, { "skill/flame", 44, 92, 200, 0.5 })
skill("IceRainShot", "Ice", { "skill/shard", 36, 40, 200, 0.6 }, { "skill/shard", 72, 52, 200, 0.8 }, { "skill/shard", 98, 88, 200, 0.5 },
  { "skill/shard", 48, 92, 200, 0.5 })
skill("LightImpactArrow", "Soul", { "skill/ring", 64, 92, 0, 1.1 }, { "skill/burst", 64, 90, 0, 0.5 }, arrow(64, 48, 90, 0.8))
skill("MultiBounceShot", "Soul", { "skill/burst", 32, 98, 0, 0.4 }, { "skill/burst", 98, 98, 0, 0.4 }, arrow(46, 62, -60, 0.7),
  arrow(84, 58, -45, 0.7))
skill("DragonLightningShot", "Lightning", { "skill/bolt", 36, 86, 40, 0.7 }, { "skill/dragon", 70, 56, 0, 0.95 })
skill("MirrorBowMan", "Soul", { "skill/bow", 46, 64, 0, 0.8 }, { "skill/bow", 82, 64, 180, 0.8 })
skill("FireDropShot", "Fire", { "skill/trail", 64, 29, 90, 0.5 }, { "skill/flame", 64, 66, 180, 0.9 }, { "skill/burst", 64, 104, 0, 0.4 })
skill("LightningFiveShot", "Lightning", { "skill/bolt", 26, 74, 24, 0.5 }, { "skill/bolt", 44, 54, 12, 0.6 },
  { "skill/bolt", 64, 50, 0, 0.75 }, { "skill/bolt", 84, 54, -12, 0.6 }, { "skill/bolt", 102, 74, -24, 0.5 })
skill("BigIceThrowArrow", "Ice", { "skill/trail", 41, 87, -45, 0.55 }, { "skill/shard", 72, 56, 45, 1.15 })
skill("StarDropShot", "Soul", { "skill/trail", 43, 41, 45, 0.55 }, { "skill/star", 76, 76, 15, 0.75 })
skill("PamaArrow", "Soul", { "skill/ring", 64, 64, -45, 1.1 }, arrow(64, 64, 45, 1.1))
skill("ChristmasShot", "Ice", { "skill/flake", 46, 50, 0, 0.7 }, { "skill/star", 84, 82, 10, 0.65 })

-- ---- passive skills: four sets, each with its own ground
local sets = { "3f9a6b", "3f78b8", "7a4ab8", "b8722c" }
local function passive(set, name, ...)
  drawing("UI/SkillIcon/CharSkill/" .. name, "skill/ground", { dye = { spell = sets[set + 1] }, add = { ... } })
end
local up = { "skill/up", 100, 30, 0, 0.4 }
passive(0, "MoveSpeedUp", { "skill/trail", 35, 68, 0, 0.55 }, { "skill/boot", 70, 66, 0, 0.85 }, up)
passive(0, "AttackSpeedUp", { "skill/bow", 56, 66, 0, 0.9 }, { "skill/trail", 88, 66, 0, 0.6 }, up)
passive(0, "PiercingUp", { "skill/shield", 74, 56, 0, 0.7 }, arrow(60, 70, -45, 1), up)
passive(0, "CriticalUp", { "skill/burst", 64, 64, 0, 0.95 }, { "skill/eye", 64, 64, 0, 0.5 }, up)
passive(0, "AttackDistanceUp", { "skill/trail", 42, 86, -45, 0.6 }, arrow(66, 62, -45, 1), up)
passive(0, "SecondChance", { "skill/heart", 64, 66, 0, 0.9 }, { "skill/plus", 64, 62, 0, 0.55 })
passive(0, "Resurrection", { "skill/wing", 98, 62, -8, 0.62 }, { "skill/heart", 60, 68, 0, 0.8 })
passive(0, "SixShot", arrow(40, 52, -45, 0.5), arrow(58, 36, -45, 0.5), arrow(56, 72, -45, 0.5), arrow(76, 54, -45, 0.5),
  arrow(74, 92, -45, 0.5), arrow(94, 74, -45, 0.5))
passive(0, "MultiShot", arrow(64, 34, -24, 0.66), arrow(68, 64, 0, 0.66), arrow(64, 94, 24, 0.66))
passive(1, "Dash", { "skill/trail", 36, 64, 0, 0.65 }, { "skill/boot", 78, 62, -12, 0.85 })
passive(1, "DashCooldownTime", { "skill/boot", 54, 62, 0, 0.8 }, { "skill/clock", 92, 90, 0, 0.5 })
passive(1, "DashAccumNum", { "skill/boot", 42, 50, 0, 0.6 }, { "skill/boot", 82, 78, 0, 0.6 }, { "skill/plus", 96, 34, 0, 0.42 })
passive(1, "Evasion", { "skill/wing", 64, 64, 0, 0.95 })
passive(1, "EvasionAttack", { "skill/wing", 52, 70, 0, 0.8 }, arrow(78, 54, -45, 0.75))
passive(1, "DashDistance", { "skill/trail", 36, 50, 0, 0.5 }, { "skill/trail", 36, 80, 0, 0.5 }, { "skill/boot", 82, 62, 0, 0.8 }, up)
passive(1, "TimeOfArcher", { "skill/clock", 64, 64, 0, 1 }, { "skill/bow", 94, 92, -45, 0.45 })
passive(2, "MpUp", { "skill/drop", 60, 66, 0, 0.9 }, up)
passive(2, "MpRecovery", { "skill/drop", 56, 60, 0, 0.85 }, { "skill/plus", 92, 88, 0, 0.5 })
passive(2, "DecreaseSkillMp", { "skill/drop", 64, 62, 0, 0.6 }, { "skill/ring", 64, 92, 0, 0.9 })
passive(2, "IncreaseSkillDamage", { "skill/burst", 60, 68, 0, 0.95 }, up)
passive(2, "DecreaseSkillDelay", { "skill/orb", 52, 56, 0, 0.9 }, { "skill/clock", 88, 88, 0, 0.55 })
passive(2, "SupportOrb", { "skill/ring", 64, 68, -15, 1.1 }, { "skill/orb", 64, 60, 0, 0.85 })
passive(2, "ManaVestige", { "skill/drop", 40, 78, 0, 0.45 }, { "skill/drop", 66, 50, 0, 0.6 }, { "skill/drop", 92, 82, 0, 0.45 })
passive(2, "ManaWave", { "skill/wave", 42, 64, 180, 0.75 }, { "skill/wave", 86, 64, 0, 0.75 }, { "skill/drop", 64, 64, 0, 0.45 })
passive(3, "DamagePerUp", arrow(56, 72, -45, 1), up)
passive(3, "DefencePerUp", { "skill/shield", 58, 68, 0, 0.9 }, up)
passive(3, "HpPerUp", { "skill/heart", 58, 70, 0, 0.85 }, up)
passive(3, "MpPerUp", { "skill/drop", 58, 68, 0, 0.9 }, up)
passive(3, "AllSkillUp", { "skill/star", 60, 68, 0, 0.95 }, up)

-- ---- signs on the item screens
for _, element in ipairs { "Fire", "Ice", "Lightning", "Soul" } do drawing("UI/" .. element, "icon/" .. element:lower()) end
