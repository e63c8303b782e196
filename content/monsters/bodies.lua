-- What every enemy has; only this folder's files use it. strikes: the effect of its blow; shine: the color of its light. drawing: its
-- picture and its clips' family. t: fields and extra parts.
function burns(color)                                     -- on a boss, while it lives
  return object { "Fire", at = { 0, 3.7 }, Particles { effect = "burns-" .. color } }
end
for _, color in ipairs { "Soul", "Fire" } do
  particles("burns-" .. color, { picture = "shot/flame-" .. color, rate = 12, life = { 0.3, 0.6 }, size = { 0.5, 0.9 }, grow = { 1, 0.5 },
    area = { 0.5, 0.25 }, rise = 3, self = 1, follows = true })
end
skill_begins = object { "SkillOnEffect", off = true, at = { 0, 0.6 }, Particles { effect = "summon" },
  sounds { clip = "Charge", volume = 0.6, playAtEnable = true } }
-- of a boss who vanishes and stands elsewhere
appears = object { "CastingEffect", off = true, at = { 0, 0.4 }, Particles { effect = "summon" },
  sounds { clip = "Teleport", volume = 0.6, playAtEnable = true } }
function enemy(t)
  local size, tall = t.size or 1, t.tall or 1.15
  local large = size > 1                                  -- its blow shows before it falls, and sounds
  local figure = { "Img", Figure { picture = t.picture }, Animator { set = t.set or "monster", family = t.family or "" },
    Particles { effect = t.strikes or t.set == "boss" and "swipe-boss" or t.family == "heavy" and "swipe-big" or "swipe", playing = false },
    t.shine and Light2D { radius = 3.6 * size, intensity = 0.9, halo = 0.08, flicker = 0.05, color = t.shine } or nil }
  local body = { t[1], tag = "Monster",
    Body { mass = t.mass or 1.2, damping = t.damping or 24, crowds = true },
    Collider { radius = 0.45 * size },
    t.info, t.action,
    object { "Pivot", at = { 0, 0.05 } },
    object { "HitBox", tag = "MonsterHitBox", at = { 0, 0.45 * size }, Collider { kind = "MonsterHurt", radius = 0.46 * size } },
    object { "AttackBox", at = { 0, 0.4 * size }, Collider { kind = "MonsterHit", radius = (t.wide or 0.5) * size, on = false },
      t.attack or MonsterAttack {}, large and Danger {}, large and sounds { clip = "Swing", volume = 0.6 } },
    object { "body", scale = t.mirrored and { -1, 1 }, object(figure) },
    health_bar(tall + 0.1, true) }
  for i = 2, 9 do body[#body + 1] = t[i] or nil end    -- what is nil or false is left out
  return object(body)
end
