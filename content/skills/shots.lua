-- The weapon skills' shots, named after their skill. Everything flies and opens along its own x axis.
local function sound(name, clip, pitch)
  return object { name, sounds { clip = clip, pitch = pitch or 1, volume = 0.7 } }
end
local function heard(clip, volume)                       -- each time what it belongs to is shown
  return object { sounds { clip = clip, playAtEnable = true, volume = volume } }
end
local function shown(name, effect, at) return object { name, off = true, at = at, Particles { effect = effect } } end
local function through(name, effect, radius)             -- a whole crowd
  return object { name, off = true, scale = radius and { radius, radius }, Particles { effect = effect, order = 1 } }
end
local function blast(radius, effect, name)               -- as large as what it hurts
  return object { name, off = name ~= nil, scale = { radius, radius }, Particles { effect = effect } }
end
local function hits(radius) return Collider { kind = "Shot", radius = radius, on = false } end
local function strikes(radius, effect, name) return { hits(radius), blast(radius, effect, name) } end
local function strip(from, to, width)
  return Collider { kind = "Shot", offset = { (from + to) / 2, 0 }, size = { to - from, width }, on = false }
end
local function probe(name) return object { name, at = { 0.15, 0 }, Collider { kind = "WallProbe", radius = 0.08, on = false } } end

local function look(name, picture, color, size, off)     -- a shot in flight: its picture, a tail and its light
  local c = shot_lights[color]
  return object { name, off = off,
    SpriteRenderer { picture = "shot/" .. picture .. "-" .. color, self = 1, order = 1, scale = { size, size } },      -- over whom it hits
    object { at = { -0.3, 0 },
      Trail { seconds = 0.14, width = 0.22 * size, jagged = color == "Lightning" and 0.22 or 0, color = { c[1], c[2], c[3], 1.2 } } },
    Light2D { radius = 1.8 + 0.6 * size, intensity = 0.7, halo = 0.25, color = c },
    object { Particles { effect = "shot-flies-" .. color } } }
end
local function skill(name, color, what)                  -- its own component comes first
  what[1].skill = what[1].skill or name
  template("Prefabs/Skill/" .. name, object(what))
  template("Prefabs/Skill/" .. name .. "Hit", object { Particles { effect = "struck-" .. color }, AutoDisableWithTime { playTime = 0.6 } })
end

-- ---- volleys
local function arrow(component, color, size, radius)
  return function(name)
    return object { name, Body {}, hits(radius or 0.22), component {}, probe "WallChk", probe "WallChk2",
      look("TopArrow", "arrow", color, size), shown("StartEffect", "shot-begins-" .. color), shown("HitEffect", "shot-ends-" .. color) }
  end
end
local bow = sound("Sound", "AttackNormal0")
skill("DoubleShot", "Soul", { SkillDoubleShot {}, numbered(2, "", arrow(SkillArrowObj, "Soul", 1)), bow,
  shown("StartEffect", "shot-begins-Soul") })
skill("MultiShot", "Soul", { SkillMultiShot {}, SkillArrowAttackedColParent {}, numbered(5, "", arrow(SkillArrowObj, "Soul", 1)), bow })
skill("ThreeShot", "Soul", { SkillThreeShot {}, numbered(3, "", arrow(SkillArrowObj, "Soul", 1)), bow })
skill("ThreeFireShot", "Fire", { SkillThreeFireShot {}, numbered(5, "", arrow(SkillArrowObj, "Fire", 1.2)), sound("Sound", "FireBurst") })
for _, row in ipairs {
  { "ThreeMultiFireShot", multiShotNum = 3, maxHits = 4, spread = 20, gap = 0.24 },
  { "FiveMultiFireShot", multiShotNum = 5, maxHits = 6, spread = 15, gap = 0.22 } } do
  local name = table.remove(row, 1)
  skill(name, "Fire", { SkillMultiGuideShot(row), SkillArrowAttackedColParent {},
    numbered(row.multiShotNum, "", arrow(SkillGuideArrowObj, "Fire", 1.1)), shown("StartEffect", "shot-charges-Fire"),
    sound("Sound", "FireBurst", 1.15), sound("Sound2", "AttackNormal0", 0.9) })
end

-- ---- what comes off walls
local rebound = sound("ReflexionSound", "AttackNormal1", 1.2)
skill("BounceArrow", "Green", { SkillBounceArrow {}, Body { bouncy = true }, hits(0.3), Collider { radius = 0.1 },
  look("StaticEffect", "arrow", "Green", 1.3, true), shown("HitEffect", "shot-ends-Green"), bow, rebound })
skill("MultiBounceShot", "Soul", { SkillMultiBounceShot {}, SkillArrowAttackedColParent {}, sound("ShotSound", "AttackNormal0"),
  numbered(7, "", function(name)
    return object { name, off = true, SkillBounceArrowObj {}, Body { bouncy = true }, hits(0.24), Collider { radius = 0.1 },
      look("TopArrow", "arrow", "Soul", 1), shown("HitEffect", "shot-ends-Soul"), rebound }
  end) })
skill("FlameFloorArrow", "Fire", { SkillFlameFloorArrow {}, SkillArrowAttackedColParent {}, Body { bouncy = true }, hits(0.35),
  Collider { radius = 0.12 }, look("StaticEffect", "big-arrow", "Fire", 1, true), blast(0.8, "blast-Fire", "HitEffect"),
  sound("ShotSound", "FireBurst") })
template("Prefabs/FlameFloorObj", object { SkillFlameFloorAttackObj {}, Collider { kind = "Shot", radius = 0.75, on = false },
  Particles { effect = "burning-floor" } })

-- ---- arrows that burst
local function bursting(name, color, class, size, blast, values)
  skill(name, color, { class(values), Body {}, hits(0.3), probe "WallChk", probe "WallChk2",
    look("BaseEffect", "big-arrow", color, size, true), shown("StartEffect", "shot-begins-" .. color), blast })
end
local function bomb(radius, effect, clip)
  return object { "BombEffect", off = true, strikes(radius, effect), heard(clip, 0.6) }
end
bursting("FireArrowJr", "Fire", SkillBombArrow, 0.8, bomb(1.7, "blast-Fire", "Explosion"), { speed = 23, push = 2600 })
bursting("FireArrow", "Fire", SkillBombArrow, 1, bomb(2.3, "blast-Fire", "Explosion"), { speed = 25, push = 3000 })
bursting("IceArrowJr", "Ice", SkillBombArrow, 0.8, bomb(1.7, "blast-Ice", "IceBreak"),
  { speed = 20, push = 1500, freezes = true, flashesLate = true })
bursting("IceArrow", "Ice", SkillBombArrow, 1, bomb(2.3, "blast-Ice", "IceBreak"),
  { speed = 23, push = 1800, freezes = true, flashesLate = true })
bursting("BombFireArrow", "Fire", SkillBombArrow, 1.15, bomb(2.7, "blast-Fire", "Explosion"),
  { hold = 0.08, drift = 2, driftTime = 0.16, speed = 25, flightTime = 0.25, delay = 0.05, push = 3000, pushesAhead = true,
    needsLiving = true, tail = 1.5 })
bursting("IceFlowerArrow", "Ice", SkillBombArrow, 1.1, bomb(2.5, "ice-flower", "IceBreak"),
  { hold = 0.08, drift = 2, driftTime = 0.16, speed = 21, flightTime = 0.25, push = 2000, pushesAhead = true, freezes = true })
bursting("PamaArrow", "Purple", SkillPamaArrow, 1.2,
  object { "BombEffect", off = true, scale = { 5.5, 5.5 }, strikes(0.6, "blast-Purple"), blast(0.6, "maelstrom"),
    heard("Explosion", 0.7) },
  { hold = 0.08, drift = 2, driftTime = 0.16, speed = 38, flightTime = 0.2, push = 2400, tail = 0.8 })

-- ---- one volume of force: shotgun, straight lightnings, big shots, beams
local function volume(name, color, area, flying, ending, clip, values)
  values.charge = values.charge or { { 0, 0.08 }, { -0.96, 0.2 }, { 0, 0.04 }, { 1.8, 0.024 }, { 0, 0.02 } }      -- speed and seconds
  skill(name, color, { SkillVolumeShot(values), Body {}, area, flying, ending, sound("Sound", clip),
    object { "Charge", off = true, SpriteRenderer { picture = "shot/arrow-" .. color, self = 1 },
      Particles { effect = "shot-charges-" .. color } } })
end
volume("ShotgunShot", "Soul", strip(-0.2, 4.2, 3.2), through("Effect", "spray-Soul"), nil, "AttackNormal1",
  { animation = "", lockOut = 0.5, protects = 0.25, charge = { { -1.65, 0.1 }, { 0, 0.05 }, { 1.5, 0.04 } }, delay = 0.03,
    pulses = 4, open = 0.02, pushesOn = true, push = 1600, effectChance = 0.5, tail = 1.2, upright = true })
volume("LightningStormShot", "Lightning", strip(0, 6.4, 2.6), through("Effect", "storm-Lightning"), nil, "Thunder",
  { delay = 0.03, pulses = 2, open = 0.08, closed = 0.08, eachPulseHurts = true, pushesOn = true, push = 2400,
    effectChance = 0.5, tail = 0.92, upright = true })
volume("LightningSniperShot", "Lightning", strip(0, 7.6, 1.2), through("Effect", "beam-Lightning"), nil, "Thunder",
  { delay = 0.03, push = 3400, effectChance = 0.5, tail = 1.1 })
volume("GreenBigShot", "Green", hits(0.8), look("Effect", "wave", "Green", 1.4, true), blast(0.9, "blast-Green", "End"), "Swing",
  { offset = 0.1, speed = 28, open = 0.5, push = 3000, tail = 1.5 })
volume("PushBigShot", "Soul", hits(1), look("Effect", "wave", "Soul", 1.8, true), blast(1.1, "blast-Soul", "End"), "Swing",
  { offset = 0.2, speed = 40, pulses = 8, open = 0.04, pushesOn = true, push = 2000, tail = 1.5 })
local gathered = { { 0, 0.08 }, { -2, 0.16 }, { 0, 0.12 } }
volume("PowerBlueShot", "Ice", hits(0.9), look("Effect", "comet", "Ice", 1.6, true), blast(1, "blast-Ice", "End"), "IceBreak",
  { offset = 0.15, charge = gathered, speed = 40, recoil = -40, shake = 1, open = 0.5, push = 1800, freezes = true })
volume("PowerLightShot", "Soul", hits(0.9), look("Effect", "comet", "Soul", 1.7, true), blast(1, "blast-Soul", "End"), "Beam",
  { offset = 0.15, charge = gathered, speed = 45, recoil = -40, shake = 1, open = 0.45, push = 2150 })

-- ---- around the hero
for _, row in ipairs { { "PurpleWaveShot", "Purple", 1700 }, { "GreenWaveShot", "Green", 2000 } } do
  local name, color, push = table.unpack(row)
  skill(name, color, { SkillWaveShot { push = push }, Body {}, shown("StartEffect", "shot-begins-" .. color),
    object { "Arrow", off = true, SpriteRenderer { picture = "shot/arrow-" .. color, self = 1, order = 1 } },      -- in front of the hero
    object { "BombEffect", off = true, strikes(3.3, "wave-" .. color) },
    sound("ShotSound", "Slam") })
end

-- ---- lightning that leaps
local function leaping(name, class, values, ...)
  skill(name, "Lightning", { class(values), Body {}, hits(0.4), probe "WallChk", look("BaseEffect", "orb", "Lightning", 1.2, true),
    shown("StartEffect", "shot-begins-Lightning"), sound("Sound0", "Thunder"), sound("Sound1", "Thunder", 1.3), ... })
end
leaping("ChainLightningShotJr", SkillChainLightningShot,
  { reach = 4.2, firstPush = 1500, maxChainNum = 25, maxStrikes = 2, lookSteps = 3, pushesAlongJump = true })
leaping("ChainLightningShot", SkillChainLightningShot, {})
leaping("DragonLightningShot", SkillDragonLightningShot, {}, numbered(7, "Sub", function(name)
  return object { name, off = true, Collider { kind = "Shot", radius = 4.5, on = false },
    Trail { seconds = 0.16, width = 0.26, jagged = 0.3, color = { 1, 0.88, 0.35, 1.2 } }, shown("Look", "lightning-lands") }
end))
skill("LightningFiveShot", "Lightning", { SkillLightningFiveShot {}, Body {},
  object { "Arrow", off = true, SpriteRenderer { picture = "shot/arrow-Lightning", self = 1 },
    Particles { effect = "shot-charges-Lightning" } },
  numbered(5, "", function(name)
    return object { name, off = true, angle = (tonumber(name) - 2) * 7, strip(0, 7, 1.3),
      object { scale = { 0.92, 0.92 }, Particles { effect = "beam-Lightning", order = 1 } }, heard("Thunder", 0.4) }
  end) })

-- ---- arrows that go through everybody
skill("BigIceThrowArrow", "Ice", { SkillBigIceThrowArrow {}, SkillArrowAttackedColParent {}, Body {}, hits(1.1),
  probe "WallChk", probe "WallChk2", look("StaticEffect", "big-arrow", "Ice", 2.4, true), shown("StartEffect", "shot-charges-Ice"),
  through("MoveEffect", "pulses-Ice", 1.1), shown("EndEffect", "ice-shards"), sound("EndSound", "IceBreak") })
skill("LightImpactArrow", "Soul", { SkillLightImpactArrow {}, Body {}, hits(0.6), look("StaticEffect", "big-arrow", "Soul", 1.2, true),
  object { "BombCol", Collider { kind = "Shot", size = { 3, 2.6 }, on = false } },
  numbered(3, "Bomb", function(name) return object { name, off = true, blast(1.45, "impact-Soul"), heard("Explosion", 0.45) } end) })

-- ---- from the sky
local function sky(name, color, what)
  table.move({ Body {}, look("Arrow", "arrow", color, 1.2, true), shown("StartEffect", "shot-begins-" .. color),
    sound("Sound", "AttackNormal0") }, 1, 4, #what + 1, what)
  skill(name, color, what)
end
sky("FireRainShot", "Fire", { SkillRainShot {}, strikes(3.1, "rain-Fire", "Rain"), sound("ShotSound", "FireBurst") })
sky("IceRainShot", "Ice", { SkillRainShot { push = 950, freezes = true }, strikes(3.1, "rain-Ice", "Rain"),
  sound("ShotSound", "IceBreak") })
sky("FireDropShot", "Fire", { SkillFireDropShot {}, SkillArrowAttackedColParent {}, hits(2.1), numbered(5, "Drop", function(name)
  return object { name, off = true, FireDropShotObj {}, Body {}, strikes(2.1, "fire-falls"),
    sound("Sound", "Explosion") }
end) })
sky("StarDropShot", "Soul", { SkillStarDropShot {}, SkillArrowAttackedColParent {}, hits(9), shown("Effect", "shot-begins-Soul"),
  sound("ShotSound", "ManyMagicMissile") })
template("Prefabs/Skill/StarDropShotObj", object { StarDropShotObj {}, strikes(1.1, "star-falls") })
sky("ChristmasShot", "Ice", { SkillChristmasShot {}, sound("ShotSound", "IceBreak"),
  object { "Range", off = true, Collider { kind = "Shot", offset = { 8, 0 }, size = { 16, 7 } } } })
template("Prefabs/Skill/ChristmasShotObj", object { Particles { effect = "snow-falls" }, AutoDisableWithTime { playTime = 1 } })

-- ---- mirror images. Their arrows are wide enough to meet whoever stands between two of them.
skill("MirrorBowMan", "Soul", { SkillMirrorBowMan {}, SkillArrowAttackedColParent {}, numbered(4, "Mirror", function(name)
  return object { name, off = true, MirrorBowManObj {}, shown("StartEffect", "mirror-appears"), bow,
    object { "Model", Figure { picture = "hero/hero", held = "world/bow", self = 0.9, color = { 0.6, 0.7, 1, 0.65 } },
      Animator { set = "hero", family = "hero" } },
    numbered(3, "Arrow", arrow(MirrorArrow, "Soul", 1, 0.42)) }
end) })

-- ---- for skills to come: none of today's shoots these
local function free(component, glowing)
  return object { Body {}, hits(0.22), component {}, look(glowing, "arrow", "Soul", 1), shown("HitEffect", "shot-ends-Soul") }
end
template("Prefabs/Skill/ThrowArrow", free(SkillThrowArrowObj, "BaseEffect"))
template("Prefabs/Skill/MoveToTargetArrow", free(SkillMoveToTargetArrow, "TopArrow"))
template("Prefabs/Skill/MoveToVectorArrow", free(SkillMoveToVectorArrowObj, "TopArrow"))
template("Prefabs/Skill/GuideArrow1", arrow(SkillGuideArrowObj1, "Fire", 1.1)())
leaping("LightningBounceShot", SkillLightningBounceShot, { skill = "ChainLightningShot" })
template("Prefabs/Skill/LightningBounceShot1", object { SkillLightningBounceShot1 {}, Body { bouncy = true }, hits(0.4),
  Collider { radius = 0.12 },
  look("StaticEffect", "orb", "Lightning", 1.4, true), shown("HitEffect", "struck-Lightning") })
