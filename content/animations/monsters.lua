-- One set serves every monster: what differs is its family's clips.
-- A skill: SkillAni gathers strength as long as it takes, ReleaseAni lets go.
local gathers, lets_go = { clip = "charge", loop = true }, { clip = "attack", beats = { { 0.01, 0.3 }, { 0.13, 0.52 }, { 0.5, 1 } } }
animations("monster", { first = "IdleAni",
  IdleAni = { clip = "idle", loop = true }, HitAni = { clip = "hit" },
  FrozenAni = { clip = "hit", stays = true }, FrozenShakeAni = { clip = "frozen", next = "FrozenAni" },
  DeathAni = { clip = "death", stays = true, fades = { 0.68, 0.98 } },
  -- draws back, waits, strikes
  AttackAni = { clip = "attack", beats = { { 0.26, 0.25 }, { 0.62, 0.33 }, { 0.72, 0.55 }, { 0.95, 1 } },
    calls = { { 0.66, "Particles.Play" } } },
  StrikeAni = { clip = "attack", seconds = 0.45, calls = { { 0.2, "Particles.Play" } } }, SkillAni = gathers, ReleaseAni = lets_go,
  BounceDashAttackAni = { clip = "attack", beats = { { 0.3, 0.3 }, { 0.8, 0.35 }, { 0.9, 0.55 }, { 2.2, 1 } } },
  LongDelayAttackAni = { clip = "attack", seconds = 0.9, calls = { { 0.5, "Particles.Play" } } } })

animations("stone-soldier", { like = "monster", first = "IdleAni", AttackAni = { clip = "attack", stays = true, fades = { 2.1, 2.5 },
  beats = { { 0.26, 0.25 }, { 0.62, 0.33 }, { 0.72, 0.55 }, { 0.95, 1 } } } })

animations("boss", { first = "IdleAni",
  IdleAni = { clip = "idle", loop = true }, HitAni = { clip = "hit" }, SkillAni = gathers, ReleaseAni = lets_go,
  DeathAni = { clip = "death", stays = true },
  FrozenAni = { clip = "hit", stays = true }, FrozenShakeAni = { clip = "frozen", next = "FrozenAni" },
  CastAni = { clip = "attack", seconds = 0.9 }, QuickAni = { clip = "attack", seconds = 0.5 },
  AttackAni = { clip = "attack", seconds = 1.9, calls = { { 1.05, "BossMonsterAction.SetAttackBox" }, { 1.05, "Particles.Play" } } } })

clips {
  charge = { time = 0.16, loop = true, into = 0.35, out = 0.06,
    { at = 0, body = { 7, 4, 0 }, head = { 7, 5, 0 }, arm_front = { 40, -4, 0, 1.1, 1 }, arm_back = { 26 }, leg_front = { 5 },
      leg_back = { -3 }, back = { 6 } },
    { at = 0.5, body = { 8.5, 5, 1 }, head = { 5.5, 6, 1 }, arm_front = { 45, -4, 0, 1.1, 1 }, arm_back = { 29 }, leg_front = { 5 },
      leg_back = { -3 }, back = { 7 } } },
  heavy_charge = { time = 0.18, loop = true, into = 0.45, out = 0.08,
    { at = 0, body = { 4, 2, 1 }, head = { 5, 3, 1 }, arm_front = { 60, -2, -6 }, arm_back = { -14 }, leg_front = { 2 }, leg_back = {},
      back = { 4 } },
    { at = 0.5, body = { 5, 3, 2 }, head = { 4, 4, 2 }, arm_front = { 64, -2, -5 }, arm_back = { -17 }, leg_front = { 2 }, leg_back = {},
      back = { 5 } } },
  slime_charge = { time = 0.2, loop = true, into = 0.3, out = 0.05, { at = 0, body = { 0, 0, 0, 1.2, 0.78 } },
    { at = 0.5, body = { 0, 0, 0, 1.15, 0.84 } } },
  bat_charge = { time = 0.14, loop = true, into = 0.2, out = 0.05,
    { at = 0, whole = { 9, 8, -8 }, wing_front = { -24 }, wing_back = { 24 } },
    { at = 0.5, whole = { 11, 9, -6 }, wing_front = { 26 }, wing_back = { -26 } } },
  frozen = { time = 0.2, into = 0.01, out = 0.05, { at = 0, whole = { -3 } }, { at = 0.3, whole = { 3 } }, { at = 0.6, whole = { -2 } },
    { at = 1, whole = {} } },
}
