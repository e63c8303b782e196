-- The knights who fight for the hero, and the dummy he can train with.
template("Prefabs/System/KnightNPC", object { tag = "NPC",
  Body { mass = 2, damping = 24 }, Collider { radius = 0.35 }, NpcSupporterInfo { monTall = 1.4 },
  NpcSupporterAction { mulMoveSpeed = 1.2 },
  object { "Pivot", at = { 0, 0.05 } },
  object { "HitBox", tag = "NpcHitBox", at = { 0, 0.5 }, Collider { kind = "AllyHurt", radius = 0.45 } },
  object { "AttackBox", at = { 0, 0.45 }, Collider { kind = "Shot", radius = 0.7, on = false }, NpcSupporterAttack {} },
  object { "Radar", Collider { kind = "Radar", radius = 7 }, SupportNpcRadar { myTf = ".." } },
  object { "body", object { "Img", Figure { picture = "monsters/knight", self = 0.3 }, Animator { set = "monster" },
    Particles { effect = "swipe", playing = false } } }, health_bar(1.5) })
template("Prefabs/System/PuppetNPC", object { tag = "NPC",
  Body { mass = 8, damping = 40 }, Collider { radius = 0.3 }, NpcDamageInfo { monTall = 1.5 }, NpcDamageAction { baseSpriteDirec = 0 },
  object { "HitBox", tag = "MonsterHitBox", at = { 0, 0.6 }, Collider { kind = "MonsterHurt", radius = 0.5 } },
  object { "body", object { "Img", Figure { picture = "town/puppet" }, Animator { set = "monster" } } }, health_bar(1.7), marks() })
