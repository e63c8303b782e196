-- What will strike, seen on the floor before it does. `hurt`: whose feet must stay outside. Each kind has a rim of its own, so that it is
-- known without its color, too.
dangers {
  hurt = "Player/HitBox", fill = "effect/danger-fill",
  Hurts = { rim = "effect/danger-hurts", color = { 1, 0.36, 0.22, 1 } },
  Freezes = { rim = "effect/danger-freezes", color = { 0.5, 0.86, 1, 1 } },
  Pulls = { rim = "effect/danger-pulls", color = { 0.66, 0.38, 0.95, 1 } },
  Heals = { rim = "effect/danger-heals", color = { 0.5, 0.9, 0.42, 1 } },
}
