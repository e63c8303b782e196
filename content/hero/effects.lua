-- Short effects that EffectManager keeps ready.
local function effect(path, particles, seconds, clip, volume, order)
  template("Prefabs/" .. path, object { Particles { effect = particles, order = order }, AutoDisableWithTime { playTime = seconds },
    clip and object { sounds { clip = clip, playAtEnable = true, volume = volume, vary = 0.06 } } })
end
effect("Skill/NormalHit", "hit", 0.5)
effect("Skill/PlayerHit", "hero-hit", 0.5, nil, nil, 1)   -- between him and who struck him: over both
effect("Skill/PlayerArmorHit", "armour-hit", 0.5, nil, nil, 1)
effect("DashEffect", "dash-dust", 0.6)
effect("CharSkill/LevelUpHitEffect", "hit", 0.5)
effect("DeathMonsterEffect", "death", 1, "MonsterDeath", 0.35)
effect("DeathBigMonsterEffect", "death-big", 1.2, "MonsterDeath", 0.7)
effect("DeathBigBigMonsterEffect", "death-big", 2.3)
effect("SummonMonsterEffect", "summon", 1)
effect("MonsterHpHeal", "heal-health", 1)
effect("MonsterMpHeal", "heal-mana", 1)
effect("MonsterBothHeal", "heal-both", 1)

-- Missiles of enemies.
local function bullet(name, component, color, light)
  template("Prefabs/" .. name, object { Body {}, Collider { kind = "MonsterHit", radius = 0.2, on = false }, component,
    wall_check(0.12),
    object { "Effect", object { "StaticEff",
      SpriteRenderer { picture = "shot/orb-" .. color, order = 1, self = 1, scale = { 1.05, 1.05 }, spin = 200 },
      -- its light is seen before it is
      Trail { seconds = 0.16, width = 0.3, color = { light[1], light[2], light[3], 0.7 } },
      Light2D { radius = 4, intensity = 1, halo = 0.35, color = light } } },
    object { "EndEffect", off = true, Particles { effect = "arrow-end" } } })
end
bullet("Bullet", BulletScript {}, "Red", { 1, 0.4, 0.3 })
bullet("IceBullet", IceBulletScript { frozenTime = 1 }, "Ice", { 0.4, 0.8, 1 })
bullet("PurpleBullet", BulletScript { mulSpeed = 1.15 }, "Purple", { 0.7, 0.4, 1 })
