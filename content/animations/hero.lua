animations("hero", { first = "Idle",
  Idle = { clip = "idle", loop = true }, Run = { clip = "run", loop = true },
  Attack = { clip = "attack" }, Attack2 = { clip = "attack" }, SkillAttack0 = { clip = "cast0" }, SkillAttack1 = { clip = "cast1" },
  QuickAttack = { clip = "attack" },
  ChargeShot = { clip = "charge" }, UpShot = { clip = "up" }, DownShot = { clip = "down" },
  DashAvoid = { clip = "dash", next = "Run" }, Hit = { clip = "hit" }, Death = { clip = "death", stays = true } })

-- Shots of skills: the string is drawn for 0.7 of the time, aiming where the bow points, at the sky or at the floor.
local function shot(aim, lean, time)
  local arm = 8 + aim * 0.6
  local function pose(at, arrow, back, draw, turn)
    return { at = at, body = { lean + turn, (lean + turn) / 2 }, head = { (lean + turn) * 0.8, (lean + turn) / 2 },
      arm_front = { arm + turn, -15, 0, 1.35, 1 }, arm_back = back, leg_front = { 10, -6, 0 }, leg_back = { -10, 6, -1 },
      back = { 4 + turn }, bow = { aim + arrow }, string_top = { -draw, 0, 0, 1, 1 + draw / 225 },
      string_bottom = { draw, 0, 0, 1, 1 + draw / 225 } }
  end
  return { time = time, into = 0.05, out = 0.14, pose(0, -4, { -20, 0, 2 }, 12, 0), pose(0.3, 0, { 4, -6, -4 }, 26, 2),
    pose(0.68, 0, { 10, -4, -4 }, 32, 4), pose(0.76, 8, { -40, 4, 0 }, -5, 8), pose(1, 2, { -22, 2, 0 }, 0, 2) }
end

clips {
  hero_cast0 = shot(0, -9, 0.24), hero_cast1 = shot(0, 14, 0.24),      -- in turn
  hero_charge = shot(0, 0, 0.52), hero_up = shot(78, 6, 0.52), hero_down = shot(-52, -6, 0.52),
  hero_dash = { time = 0.24, into = 0.03, out = 0.12,
    { at = 0, whole = { -12, 0, 0, 1.06, 0.96 }, body = { -8, -4, 2 }, head = { -6, -6, 2 }, arm_front = { -40, 0, 2 },
      arm_back = { 50, 0, 2 }, leg_front = { 40, -6, -2 }, leg_back = { -44, 8, -4 }, back = { -26 }, bow = { -70 } },
    { at = 1, whole = { -16, 0, 0, 1.08, 0.94 }, body = { -10, -5, 2 }, head = { -8, -7, 2 }, arm_front = { -44, 0, 2 },
      arm_back = { 56, 0, 2 }, leg_front = { 46, -7, -2 }, leg_back = { -50, 9, -4 }, back = { -32 }, bow = { -74 } } },
}
