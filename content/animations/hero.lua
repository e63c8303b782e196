animations("hero", { first = "Idle",
  Idle = { clip = "idle", loop = true }, Run = { clip = "run", loop = true },
  Attack = { clip = "attack" }, Attack2 = { clip = "attack" }, SkillAttack0 = { clip = "attack" }, SkillAttack1 = { clip = "attack" },
  DashAvoid = { clip = "dash", next = "Run" }, Hit = { clip = "hit" }, Death = { clip = "death", stays = true } })

clips {
  hero_dash = { time = 0.24, into = 0.03, out = 0.12,
    { at = 0, whole = { 8 }, body = { -8, -4, 2 }, head = { -6, -6, 2 }, arm_front = { -40, 0, 2 }, arm_back = { 50, 0, 2 }, leg_front = { 40, -6, -2 }, leg_back = { -44, 8, -4 }, back = { -26 }, bow = { -70 } },
    { at = 1, whole = { 4 }, body = { -10, -5, 2 }, head = { -8, -7, 2 }, arm_front = { -44, 0, 2 }, arm_back = { 56, 0, 2 }, leg_front = { 46, -7, -2 }, leg_back = { -50, 9, -4 }, back = { -32 }, bow = { -74 } } },
}
