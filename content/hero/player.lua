-- The hero: his body, what he can be hit on, what he finds things with, and the effects on him.
local function effect(name, particles, seconds, clip)      -- plays once each time it is shown; seconds: then it hides itself
  return object { name, off = true, Particles { effect = particles }, seconds and AutoDisableWithTime { playTime = seconds },
    clip and sounds { clip = clip, playAtEnable = true, volume = 0.5 } }
end
local function healing(name, particles) return numbered(3, name, function(n) return effect(n, particles) end) end
local function wave(component, name, particles, radius)
  return numbered(2, name, function(n)
    return object { n, off = true, Particles { effect = particles }, Collider { kind = "Shot", radius = radius, on = false }, component {} }
  end)
end

scene("Player", {
  Body { mass = 1, damping = 32 },
  Collider { radius = 0.3 },
  PlayerInfo {},
  CharController { mulMoveSpeed = 8.2, mulAttackPush = 50 },
  Light2D { radius = 6.6, color = { 1, 0.76, 0.44 } },
})
scene("Player", {
  object { "HitBox", tag = "PlayerHitBox", at = body_high, Collider { kind = "PlayerHurt", radius = 0.38 } },
  object { "Pivot", at = { 0, 0.05 } },
  object { "Low", off = true, Particles { effect = "low-health" }, sounds { clip = "Stomp", playAtEnable = true, volume = 0.5 } },
  object { "Ring", at = { 0, 0.05 }, SpriteRenderer { picture = "hero/ring", self = 1, order = -1 } },
  object { "Arrow", at = { 0, 0.42 }, object { "Img", at = { 0, 1.5 }, SpriteRenderer { picture = "hero/aim", self = 1, order = -1 } } },
  object { "ItemRadar", Collider { kind = "Radar", radius = 1.6 }, ItemRadar {} },
  object { "MonsterRadar", Collider { kind = "Radar", radius = 8 }, PlayerRadar { myTf = ".." } },
  object { "MoveLineEffect", at = { 0, 0.5 }, Particles { effect = "dash", playing = false } },
  effect("FrozenEndEffect0", "ice-break", 0.6, "IceBreak"), effect("FrozenEndEffect1", "ice-break", 0.6, "IceBreak"),
  object { "PetDivineShield", off = true, at = { 0, 0.5 }, Particles { effect = "holy-shield" },
    effect("OnEffect0", "holy-hit"), effect("OnEffect1", "holy-hit") },
})
scene("Player", { healing("HpHeal", "heal-health") })
scene("Player", { healing("MpHeal", "heal-mana") })
scene("Player", { healing("BothHeal", "heal-both") })
scene("Player", { wave(ManaWaveCharSkill, "ManaWave", "mana-wave", 3) })
scene("Player", { wave(RedCounterAttackSkill, "RedCounterAttack", "red-wave", 3) })
scene("Player", {
  object { "FireArmor", off = true, Particles { effect = "fire-armour" }, Collider { kind = "Shot", radius = 2, on = false },
    FireArmorSkill {} },
  object { "LevelUpEffect", off = true, Particles { effect = "level-up" }, Collider { kind = "Shot", radius = 4.5, on = false },
    LevelUpAttack {},
    object { sounds { clip = "LevelUp", playAtEnable = true, volume = 0.9, lowersMusic = true } } },
  object { "ResurrectionEffect", off = true, Particles { effect = "resurrection" }, Collider { kind = "Shot", radius = 4.5, on = false },
    LevelUpAttack {},
    object { sounds { clip = "MagicCircleHealSound", playAtEnable = true, volume = 0.6 } } },
})
scene("TargetIcon", { SpriteRenderer { picture = "hero/target", self = 1, order = 1 }, TargetIconFallow {} })

-- Costumes: one drawing each, with the same parts.
local function costume(name, picture, ...)
  template("Prefabs/CharacterModel/" .. name .. "Model", object {
    HyperArmorHelper {},
    object { "Center", Figure { picture = picture, held = "world/bow", self = 0.55, through = true },
      Animator { set = "hero", family = "hero" } },
    object { "Weapon", at = { 0, 0.42 }, object { "CenterW", at = { -0.55, 0 } } },
    ... })
end
costume("Archer", "hero/hero")
for _, row in ipairs(costumes) do
  local swords = row[1] == "ArcherGod" and { object { "SoulSwords", at = { 0.35, 1.1 } }, ZeruvazoSoulSwordsSystem {} }
  costume(row[1], row[2], swords)
end

-- ---- arrows: drawn along their way, pointing right
local function arrow(component, name, start)
  return object { name, Body {}, Collider { kind = "Shot", radius = 0.22, on = false }, component {},
    object { "WallChk", at = { 0.15, 0 }, Collider { kind = "WallProbe", radius = 0.08, on = false } },
    object { "WallChk2", at = { 0.15, 0 }, Collider { kind = "WallProbe", radius = 0.08, on = false } },
    object { "TopArrow", SpriteRenderer { picture = "world/arrow", scale = { -1, 1 }, self = 1 },
      object { at = { -0.35, 0 }, Trail { seconds = 0.14, width = 0.22, color = { 1, 0.72, 0.34, 1.3 } } },
      Light2D { radius = 1.6, intensity = 0.6, halo = 0.25, color = { 1, 0.72, 0.26 } } },
    object { "HitEffect", off = true, Particles { effect = "arrow-end" } }, start }
end
template("Prefabs/NormalArrow",
  arrow(ArrowAttack, nil, object { "StartEffect", off = true, Particles { effect = "arrow-begins" } }))
template("Prefabs/NormalMultiArrow", object { SkillArrowAttackedColParent {}, ArrowMultiAttack {},
  arrow(NormalMultiArrowObj, "0"), arrow(NormalMultiArrowObj, "1"), arrow(NormalMultiArrowObj, "2") })
