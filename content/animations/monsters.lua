-- One set serves every monster: what differs is its family's clips.
animations("monster", { first = "IdleAni",
  IdleAni = { clip = "idle", loop = true }, HitAni = { clip = "hit" },
  FrozenAni = { clip = "hit", stays = true }, FrozenShakeAni = { clip = "frozen", next = "FrozenAni" }, DeathAni = { clip = "death", stays = true, fades = { 0.68, 0.98 } },
  AttackAni = { clip = "attack", beats = { { 0.26, 0.25 }, { 0.62, 0.33 }, { 0.72, 0.55 }, { 0.95, 1 } }, calls = { { 0.66, "Particles.Play" } } },   -- draws back, waits, strikes
  StrikeAni = { clip = "attack", seconds = 0.45, calls = { { 0.2, "Particles.Play" } } }, SkillAni = { clip = "attack", seconds = 0.9 },
  BounceDashAttackAni = { clip = "attack", beats = { { 0.3, 0.3 }, { 0.8, 0.35 }, { 0.9, 0.55 }, { 2.2, 1 } } },
  LongDelayAttackAni = { clip = "attack", seconds = 0.9, calls = { { 0.5, "Particles.Play" } } } })

animations("boss", { first = "IdleAni",
  IdleAni = { clip = "idle", loop = true }, HitAni = { clip = "hit" }, SkillAni = { clip = "attack", seconds = 1 }, DeathAni = { clip = "death", stays = true, fades = { 1.05, 1.5 } },
  FrozenAni = { clip = "hit", stays = true }, FrozenShakeAni = { clip = "frozen", next = "FrozenAni" },
  CastAni = { clip = "attack", seconds = 0.9 }, QuickAni = { clip = "attack", seconds = 0.5 },
  AttackAni = { clip = "attack", seconds = 1.9, calls = { { 1.05, "BossMonsterAction.SetAttackBox" } } } })

clips {
  frozen = { time = 0.2, into = 0.01, out = 0.05, { at = 0, whole = { -3 } }, { at = 0.3, whole = { 3 } }, { at = 0.6, whole = { -2 } }, { at = 1, whole = {} } },
}
