-- The pictures of the items, by the names the items have. Equipment is one drawing a kind: the tier gives its material and fittings,
-- the rarity its gems; better ones show ornaments that are hidden in the drawing.
local tiers = {                                            -- material, fittings: base, shade, light
  [0] = { { "a8642f", "7d4520", "d99a55" }, { "e8b94a", "b9862b", "ffe08a" } },     -- ash
  { { "c4503c", "8e3030", "f0957a" }, { "e8b94a", "b9862b", "ffe08a" } },           -- redwood
  { { "e9e4d4", "b8ae94", "ffffff" }, { "c9763a", "94501f", "f5b07a" } },           -- bone
  { { "7ba442", "557a2c", "b4da78" }, { "e8b94a", "b9862b", "ffe08a" } },           -- moss
  { { "9fadc2", "6f7d96", "e0e8f2" }, { "e8b94a", "b9862b", "ffe08a" } },           -- iron
  { { "d98a3c", "a45c22", "ffc285" }, { "dfe6ef", "9fabc0", "ffffff" } },           -- bronze
  { { "4f82d6", "34599e", "a3c8ff" }, { "e8b94a", "b9862b", "ffe08a" } },           -- blue steel
  { { "2fb88a", "1f8264", "93f0cb" }, { "ffe08a", "d0a040", "fff6d0" } },           -- jade
  { { "93e2f6", "4fa3ca", "eafcff" }, { "f4efe2", "b9b09a", "ffffff" } },           -- frost
  { { "ea5a32", "a82e26", "ffa577" }, { "ffd35c", "d0902c", "fff0b0" } },           -- ember
  { { "5a4a94", "382d66", "9c8ae0" }, { "d4a4ff", "9a6ad0", "f4e4ff" } },           -- night
  { { "ffd35c", "d9932a", "fff6c8" }, { "f4f7ff", "a9b6d4", "ffffff" } },           -- sun
  { { "ff8ac6", "c24f94", "ffd6ec" }, { "c9fff6", "57c9c2", "ffffff" } },           -- star
}
local gems = {                                             -- by rarity
  [0] = { "9aa4b5", "6d778a", "d9dfe9" }, { "4aa3ff", "2a6fc4", "c4e2ff" }, { "b46bff", "7a3fc4", "e8d2ff" },
  { "ffa53a", "d9701c", "ffe9b0" },
}
local ornaments = { [0] = {}, { "r1" }, { "r1", "r2" }, { "r1", "r2", "r3" } }

local function equipment(name, icon, material, fittings, tier, rarity)
  local shown = table.move(ornaments[rarity], 1, #ornaments[rarity], 1, {})
  if tier >= 5 then shown[#shown + 1] = "t5" end
  if tier >= 9 then shown[#shown + 1] = "t9" end
  drawing("Equipment/" .. name, "icon/" .. icon, {
    dye = { wood = material, metal = material, gold = fittings, vyre = gems[rarity] }, show = shown })
  -- in the hero's hand
  if icon == "bow" then
    drawing("held/" .. name:sub(8), "world/bow", { dye = { limb = { material[1], material[3] }, gold = fittings, red = gems[rarity] } }) end
end

local kinds = {
  { "Weapon/Sword", "sword" }, { "Weapon/Bow", "bow" }, { "Armor/Armor", "armour" }, { "Head/Head", "helmet" },
  { "Shoes/Shoes", "boots" }, { "Ring/Ring", "ring" }, { "Necklace/Necklace", "necklace" }, { "Earring/Earring", "earring" },
}
for _, kind in ipairs(kinds) do
  for rarity = 0, 3 do
    for tier = 0, kind[2] == "necklace" and rarity < 2 and 0 or 12 do
      equipment(("%s%02d0%d"):format(kind[1], tier, rarity), kind[2], tiers[tier][1], tiers[tier][2], tier, rarity)
    end
  end
end
for rarity = 4, 6 do equipment("Weapon/Sword000" .. rarity, "sword", tiers[rarity + 5][1], tiers[rarity + 6][2], 9, 3) end

-- What the worlds behind the portals hold: the world gives the material, the difficulty the fittings.
local green, red = { "5c8f2e", "3f6a22", "9bd04a" }, { "d8484f", "a32f3b", "ffb0a0" }
equipment("Weapon/SwordEvent0003", "sword", green, red, 9, 3)
equipment("Weapon/BowEvent0003", "bow", green, red, 9, 3)
local difficulties = { "", "Nightmare", "Hell", "Challenge", "Transcendence" }
local edges = { { "e8b94a", "b9862b", "ffe08a" }, { "c9d3e0", "8a97b5", "ffffff" }, { "ff7a4a", "b8322c", "ffc08a" },
  { "6fe0ff", "3f9ad0", "e0fbff" }, { "ff8ad8", "c24f94", "ffe0f4" } }
for world = 0, 9 do
  local material = worlds[world] and worlds[world].material
  if material then
    for i, difficulty in ipairs(world <= 4 and difficulties or {}) do
      if i <= 4 then equipment(("Weapon/SwordOther%02d03%s"):format(world, difficulty), "sword", material, edges[i], 9, 3) end
      equipment(("Weapon/BowOther%02d03%s"):format(world, difficulty), "bow", material, edges[i], 9, 3)
    end
    equipment(("Necklace/NecklaceOther%02d03"):format(world), "necklace", material, edges[1], 9, 3)
    equipment(("Earring/EarringOther%02d03"):format(world), "earring", material, edges[1], 9, 3)
  end
end

-- ---- materials: a drawing, and for most the color that its violet turns into
local materials = {
  GoldSet0 = { "gold-set0" }, GoldSet1 = { "gold-set1" }, GoldSet2 = { "gold-set2" },
  VyreSet0 = { "vyre-set0" }, VyreSet1 = { "vyre-set1" }, VyreSet2 = { "vyre-set2" }, Gold = { "gold" }, Vyre = { "vyre" },
  Snowflake = { "snowflake" }, ReinforceStone = { "stone" }, OtherWorldItem = { "token" }, ReloadAds = { "reload" },
  TreasureChest = { "chest" },

  GoldenTwig = { "twig" }, RedKey = { "key", gold = "d8484f" }, GoldenCoinFragment = { "fragment", "e8b94a" },
  RedClawFragment = { "claw", "d8484f" },
  DemonsFang = { "fang", "d8484f" }, DemonsHorn = { "horn", "a32f3b" }, DemonsCore = { "core", "d8484f" },
  GoldenCrystal = { "crystal", "e8b94a" },
  RecoveryLyre = { "lyre", "8cc04f" }, SturdyShield = { "shield", "4f82d6" }, ManaBracelet = { "bracelet", "3f8cf0" },
  LifeNecklace = { "pendant", "d8484f" },
  DemonsBone = { "bone" }, GoldenScroll = { "scroll" }, ExperienceBook = { "book", "3f9a6b" }, DemonsEmblem = { "emblem", "a32f3b" },
  OddDice = { "dice" }, DemonsBrightHorn = { "horn", "ffb13c" },

  FireEnergy = { "energy", "ff7a3c" }, IceEnergy = { "energy", "5fc0ee" }, LightningEnergy = { "energy", "f0c83c" },
  SoulEnergy = { "energy", "57e0a8" },
  WingCrystal = { "wings", "5fb4e0" }, MoonCrystal = { "moon", "ffd35c" }, MagicStone = { "fragment", "4f82d6" },
  DimensionCube = { "cube" },
  DragonShield = { "shield", "3f9a6b" }, MagicGlasses = { "glasses", "57c0d8" }, CoreOfDarkOverlord = { "core", "5a3a8a" },
  TreasureOfDeath = { "treasure", "57e0a8", planks = "5a6480" },
  HaetaeMaskFragment = { "mask", "e8793c" }, DragonsFang = { "fang", "3f9a6b" }, DragonsHorn = { "horn", "3f9a6b" },
  DragonsScale = { "scale", "3f9a6b" },
  DragonsCore = { "core", "3f9a6b" }, DarknessEye = { "eye" }, AncientTriangle = { "triangle", "e8793c" },
  CupOfDeath = { "cup", "57e0a8", gold = "8a97b5" },
  BookOfDeath = { "book", "4a4560" }, CrownOfDeath = { "crown", "57e0a8", gold = "8a97b5" }, CupOfDarkOverLord = { "cup", "a32f3b" },
  FeatherOfDarkOverLord = { "feather", "4a4560" }, AncientTreasure = { "treasure", "e8b94a" }, BloodCrystal = { "crystal", "c8303c" },
  HornOfDarkOverlord = { "horn", "5a4a70" }, BookOfSoul = { "book", "57b0d8" }, AncientOfMask = { "mask", "a8834a" },
  EyeOfDeath = { "eye", "57c08a" },
  SoulOfDarkOverLord = { "soul" }, MagicBallOfDark = { "ball", "5a3a8a" }, AncientJewel = { "jewel", ruby = "e8a23a" },
  RuneOfDeath = { "rune", "57e0a8" },
  EyeOfDarkOverLord = { "eye", "d8484f" }, EyeOfDemonDragon = { "eye", "ff9a3c" },

  JewelOfPotential = { "reset-jewel", "4aa3ff" }, JewelOfChaos = { "reset-jewel", "d8484f" }, JewelOfFate = { "reset-jewel" },
  JewelOfEvolution = { "reset-jewel", "57c06a" }, JewelOfAbyss = { "reset-jewel", "4a4570" }, JewelOfChance = { "reset-jewel", "ffb13c" },
}
local function dyes(look)
  local dye = { violet = look[2] }
  for _, group in ipairs { "gold", "planks", "ruby" } do dye[group] = look[group] end
  return dye
end
local names = {}
for name in pairs(materials) do names[#names + 1] = name end
table.sort(names)
for _, name in ipairs(names) do drawing("Material/" .. name, "icon/" .. materials[name][1], { dye = dyes(materials[name]) }) end

for tower = 0, 12 do
  drawing(("Material/EvilStone%02d"):format(tower), "icon/evil-stone", { dye = { violet = tiers[tower][1][1] } })
end
-- Jellies: the kind is the color, the grade what it wears.
local jellies, grades = { "57b8ee", "8cc04f", "f08ab8", "ffb13c", "9a5bd0" },
  { "", "parts/leaves", "parts/helmet", "parts/crown", "parts/ice-crown" }
for kind = 0, 4 do
  for grade = 0, 4 do
    drawing(("Material/SlimeJelly%d%d"):format(kind, grade), "icon/jelly",
      { dye = { violet = jellies[kind + 1] }, hat = grades[grade + 1] })
  end
end
local relics = { "crown", "cup", "pendant", "bracelet", "glasses", "mask", "book", "dice", "ball", "lyre" }
for i = 0, 19 do
  drawing(("Material/SlimeArtifact%02d"):format(i), "icon/" .. relics[i % 10 + 1],
    { dye = { violet = jellies[i // 10 + i % 2 * 2 + 1], gold = i < 10 and "9fd0b0" or "f0b8d0" } })
end

-- ---- usable items. Of nine potions the stopper and the ring tell the strength; the last four come in a larger flask.
local stoppers = { "a8642f", "c9763a", "9fadc2", "e8b94a", "57e0d8", "a8642f", "9fadc2", "e8b94a", "ff8ac6" }
for i = 0, 8 do
  local ring = { wood = stoppers[i + 1], gold = stoppers[i + 1] }
  local strong = { violet = "d8484f", wood = stoppers[i + 1], gold = stoppers[i + 1] }
  drawing("UsingItem/HpPotion" .. i, i < 5 and "icon/potion-health" or "icon/brew", { dye = i < 5 and ring or strong })
  drawing("UsingItem/MpPotion" .. i, i < 5 and "icon/potion-mana" or "icon/brew",
    { dye = i < 5 and ring or { violet = "3f8cf0", wood = ring.wood, gold = ring.gold } })
  drawing("UsingItem/Elixir" .. i, "icon/elixir", { dye = { violet = tiers[i + 4][1][1], wood = stoppers[i + 1] } })
end
local brews = { "MoveSpeedPotion", "57c06a", "ExpPotion", "4aa3ff", "GoldPotion", "e8b94a", "DropPotion", "f08ab8", "ResurrectionPotion",
  "f4efe2" }
for i = 1, #brews, 2 do drawing("UsingItem/" .. brews[i], "icon/brew", { dye = { violet = brews[i + 1] } }) end
for world = 0, 4 do
  drawing(("UsingItem/OtherWorldItem%d0"):format(world), "icon/token", { dye = { violet = worlds[world].material[1] } })
end
drawing("UsingItem/SwordEmblem", "icon/emblem", { dye = { violet = "d8484f" } })
drawing("UsingItem/BowEmblem", "icon/emblem", { dye = { violet = "57c06a" } })
drawing("UsingItem/UniqueSwordRecipe", "icon/recipe")

-- ---- artifacts: most are made of the material of the same name and look like it
local artifacts = {
  LightFeather = { "feather", "e9e4d4" }, RedFeather = { "feather", "d8484f" }, BlackFeather = { "feather", "4a4560" },
  WonderfulFeather = { "feather", "57c0d8" },
  GreenCrystal = { "crystal", "57c06a" }, YellowCrystal = { "crystal", "f0c83c" }, RedCrystal = { "crystal", "e2553f" },
  BlueCrystal = { "crystal", "3f8cf0" },
  GoldenCoin = { "gold" }, RedClaw = { "claw", "d8484f" }, HaetaeMask = { "mask", "e8793c" },
}
local traces = { "scale", "claw", "fang", "horn", "core", "eye", "bone", "fragment", "wings", "rune", "ball", "crown" }
for i, icon in ipairs(traces) do artifacts["BlackDragonTrace" .. i] = { icon, "5a4570", gold = "8a6ab0" } end
names = {}
for name in pairs(artifacts) do names[#names + 1] = name end
table.sort(names)
for _, name in ipairs(names) do drawing("Artifact/" .. name, "icon/" .. artifacts[name][1], { dye = dyes(artifacts[name]) }) end
for _, name in ipairs {
  "GoldenTwig", "RedKey", "DemonsFang", "DemonsHorn", "DemonsCore", "GoldenCrystal", "RecoveryLyre", "SturdyShield", "ManaBracelet",
  "LifeNecklace",
  "FireEnergy", "IceEnergy", "LightningEnergy", "SoulEnergy", "WingCrystal", "MoonCrystal", "MagicStone", "DimensionCube", "DragonShield",
  "MagicGlasses",
  "CoreOfDarkOverlord", "TreasureOfDeath", "DemonsBone", "DragonsFang", "DragonsHorn", "DragonsScale", "DragonsCore", "GoldenScroll",
  "ExperienceBook",
  "DemonsEmblem", "OddDice", "DarknessEye", "AncientTriangle", "CupOfDeath", "BookOfDeath", "CrownOfDeath", "CupOfDarkOverLord",
  "FeatherOfDarkOverLord",
  "DemonsBrightHorn", "AncientTreasure", "BloodCrystal", "HornOfDarkOverlord", "BookOfSoul", "AncientOfMask", "EyeOfDeath",
  "SoulOfDarkOverLord",
  "MagicBallOfDark", "AncientJewel", "RuneOfDeath", "EyeOfDarkOverLord", "EyeOfDemonDragon" } do
  drawing("Artifact/" .. name, "Material/" .. name)
end
for i = 0, 15 do drawing(("Artifact/SlimeArtifact%02d"):format(i), ("Material/SlimeArtifact%02d"):format(i)) end
