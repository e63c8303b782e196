-- What the passive skills send out.
template("Prefabs/CharSkill/ManaOrb", object { ManaOrbCharSkill {}, Body { mass = 1, damping = 5 }, Collider { kind = "Shot",
  radius = 7 }, Particles { effect = "orb-hovers" },
  SpriteRenderer { picture = "shot/orb-Soul", self = 1 }, Light2D { radius = 2.6, intensity = 0.6, halo = 0.2, color = { 0.6, 0.7, 1 } } })
template("Prefabs/CharSkill/ManaOrbMissile", object { ManaOrbMissile {}, Body {}, Collider { kind = "Shot", radius = 0.3, on = false },
  object { "Look", SpriteRenderer { picture = "shot/orb-Soul", self = 1, scale = { 0.7, 0.7 } },
    Trail { seconds = 0.15, width = 0.16, color = { 0.66, 0.72, 1, 0.6 } } },
  object { "EndEffect", off = true, Particles { effect = "struck-Soul" } } })
template("Prefabs/CharSkill/ManaVestige", object { ManaVestigeCharSkill {}, Body { mass = 1 }, Collider { kind = "Shot", radius = 0.35,
  on = false },
  object { "WallChk", Collider { kind = "WallProbe", radius = 0.1, on = false } },
  object { "AttackEffect", off = true, SpriteRenderer { picture = "shot/orb-Purple", self = 1 }, Trail { seconds = 0.3, width = 0.2,
    color = { 0.7, 0.5, 1, 0.6 } }, Light2D { radius = 1.8, intensity = 0.5, halo = 0.2, color = { 0.7, 0.5, 1 } } },
  object { "BeAttackedEffect", off = true, Particles { effect = "struck-Purple" } } })
template("Prefabs/CharSkill/SoulSword", object { SoulSwordScript {}, Body {}, Collider { kind = "Shot", radius = 0.4, on = false },
  object { "Img", angle = 90, SpriteRenderer { picture = "shot/sword-Soul", self = 1, scale = { 0.6, 0.5 }, color = { 1, 1, 1, 0.85 } },
    Light2D { radius = 1, intensity = 0.25, halo = 0.1, color = { 0.66, 0.72, 1 } } },
  object { "MoveLineEffect", off = true, Trail { seconds = 0.2, width = 0.35, color = { 0.66, 0.72, 1, 0.7 } } } })
