-- What helps the hero for a while: a row in the lower left corner, with the time that is left. The latest stands last.
local function buff(name, picture, ...)
  return image { name, picture = "frame/well", size = { 78, 0 }, off = true, MakesWay {},
    image { picture = picture, top = { 0, -6, 45, 45 } }, { ... },
    text { "Text", sample = "29:59", bottom = { 0, 3, 78, 30 }, font = 24, edge = 4 } }
end
local gauge = image { "Gauge", picture = "pet/little-angel", fill = "clock", top = { 0, -6, 45, 45 } }
local row = { "DurationPanel", bottomleft = { 18, 18, 750, 78 }, row = 6 }
for _, potion in ipairs { "MoveSpeedPotion", "DropPotion", "ExpPotion", "GoldPotion" } do
  row[#row + 1] = buff(potion, "UsingItem/" .. potion) end
for _, pet in ipairs { { "PetSoulDamageUp", "soul-fairy" }, { "PetFireDamageUp", "fire-fairy" }, { "PetWaterDamageUp", "water-fairy" },
  { "PetLightningDamageUp", "lightning-fairy" },
  { "PetBossDamageUp", "little-demon-dragon" }, { "PetMoveSpeedUp", "tornado-fairy" }, { "PetChristmasMoveSpeedUp", "little-rudolph" } } do
  row[#row + 1] = buff(pet[1], "pet/" .. pet[2])
end
row[#row + 1] = buff("PetShield", "icon/shield", gauge)
row[#row + 1] = buff("TimeOfArcher", "UI/SkillIcon/CharSkill/TimeOfArcher")
scene("Canvas/NormalPanel", { box(row) })

particles("archer-hour", { picture = "world/fx-spark", adds = true, rate = 70, life = { 0.35, 0.7 }, speed = { 0.3, 0.8 },
  size = { 0.6, 1 }, rise = 5, area = { 0.7, 0.4 }, at = { 0, 0.4 },
  follows = true, color = { 1, 0.85, 0.45, 1 }, light = { 1, 0.8, 0.4, 0.05 } })
scene("Player", { object { "TimeOfArcher", Particles { effect = "archer-hour", playing = false } } })
