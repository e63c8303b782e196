-- The knights who fight for the hero, and the dummy he can train with.
local function mark(name, picture) return object { name, at = { 0, 2.1 }, off = true, SpriteRenderer { picture = picture, self = 1 } } end
local function bar(tall)
  return object { "HealthBar", at = { 0, tall }, off = true, SpriteRenderer { picture = "world/bar", order = 1, self = 1 },
    object { "Gauge", at = { -0.33, 0 },
      object { "Fill", at = { 0.33, 0 }, SpriteRenderer { picture = "world/bar-fill", order = 1, self = 1 } } } }
end
template("Prefabs/System/KnightNPC", object { tag = "NPC",
  Body { mass = 2, damping = 24 }, Collider { radius = 0.35 }, NpcSupporterInfo { monTall = 1.4 },
  NpcSupporterAction { mulMoveSpeed = 1.2 },
  object { "Pivot", at = { 0, 0.05 } },
  object { "HitBox", tag = "NpcHitBox", at = { 0, 0.5 }, Collider { kind = "AllyHurt", radius = 0.45 } },
  object { "AttackBox", at = { 0, 0.45 }, Collider { kind = "Shot", radius = 0.7, on = false }, NpcSupporterAttack {} },
  object { "Radar", Collider { kind = "Radar", radius = 7 }, SupportNpcRadar { myTf = ".." } },
  object { "body", object { "Img", Figure { picture = "monsters/knight", self = 0.3 }, Animator { set = "monster" },
    Particles { effect = "swipe", playing = false } } }, bar(1.5) })
template("Prefabs/System/PuppetNPC", object { tag = "NPC",
  Body { mass = 8, damping = 40 }, Collider { radius = 0.3 }, NpcDamageInfo { monTall = 1.5 }, NpcDamageAction { baseSpriteDirec = 0 },
  object { "HitBox", tag = "MonsterHitBox", at = { 0, 0.6 }, Collider { kind = "MonsterHurt", radius = 0.5 } },
  object { "body", object { "Img", Figure { picture = "town/puppet" }, Animator { set = "monster" } } }, bar(1.7),
  mark("Speech", "dungeon/mark-speech"), mark("Question", "dungeon/mark-question"), mark("Exclamation", "dungeon/mark-exclamation") })
