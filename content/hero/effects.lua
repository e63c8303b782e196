-- Short effects that EffectManager keeps ready.
local function effect(path, particles, seconds)
  template("Prefabs/" .. path, object { Particles { effect = particles }, AutoDisableWithTime { playTime = seconds } })
end
effect("Skill/NormalHit", "hit", 0.5)
effect("Skill/PlayerHit", "hero-hit", 0.5)
effect("Skill/PlayerArmorHit", "armour-hit", 0.5)
effect("DashEffect", "dash-dust", 0.6)
effect("CharSkill/LevelUpHitEffect", "hit", 0.5)
effect("DeathMonsterEffect", "death", 1)
effect("DeathBigMonsterEffect", "death-big", 1.2)
effect("DeathBigBigMonsterEffect", "death-big", 1.5)
effect("SummonMonsterEffect", "summon", 1)
