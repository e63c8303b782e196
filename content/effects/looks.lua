-- What a material does to a picture: tint, a share of white, a share that shines by itself. `large`: how much of it a boss shows,
-- whose poses must stay readable under steady fire.
looks {
  -- more white would look transparent
  HitMat = { tint = { 1.6, 1.6, 1.6, 1 }, flash = 0.12, large = 0.2 }, PlayerHitMat = { tint = { 1.9, 1.1, 1.1, 1 }, flash = 0.08 },
  Outline = { tint = { 1, 0.97, 0.8, 1 }, flash = 1, self = 1 },           -- around the hero while somebody hides him
  FrozenMat = { tint = { 0.6, 0.95, 1.3, 1 }, flash = 0.25, self = 0.6, feet = "effect/ice-feet" },
  EliteMat = { tint = { 1.25, 0.95, 0.7, 1 }, self = 0.6 }, EliteRim = { tint = { 1, 0.8, 0.25, 1 }, flash = 1, self = 1 },
  -- what shines around somebody whom nothing moves, and around the hero while nothing hurts him
  SuperArmorMat = { tint = { 1, 0.3, 0.22, 1 }, flash = 1, self = 1 }, HyperArmorMat = { tint = { 1, 0.86, 0.35, 1 }, flash = 1, self = 1 },
  -- seals on the halls' floors: their colors are dark, and none may outshine who waits there
  MagicCircleMat = { tint = { 3, 3, 3, 1 }, self = 1 }, YellowCircleMat = { tint = { 1.8, 1.8, 1.8, 1 }, self = 1 },
  WhiteCircleMat = { tint = { 0.65, 0.65, 0.65, 1 } },
}
-- What glimmers on the tops of the walls, in the order of the floor's styles: frost, embers, fireflies, wisps, dust, pearls.
wall_glints { { 0, 0, 0 }, { 0.6, 0.9, 1 }, { 1, 0.5, 0.2 }, { 0.75, 1, 0.4 }, { 0.75, 0.5, 1 }, { 1, 0.8, 0.5 }, { 0.35, 0.95, 0.9 } }
