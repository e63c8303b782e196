-- The bosses. Each tower has two middle ones and its own. The words above a look tell which attacks it is made for.
local middle = {
  [0] = {
    -- shield goblin
    { "goblin", size = 1.9, dye = { red = "3f78b8" }, hat = "parts/helmet", weapon = "parts/shield" },
    -- stamp
    { "boss-turnkey" } },
  {
    -- three strikes
    { "skeleton", size = 1.9, dye = { rags = "7a2430" }, hat = "", crown = "parts/helmet", weapon = "parts/sword" },
    -- summoner
    { "wizard", size = 1.8, dye = { robe = "3f6f5a", violet = "9bd04a" } } },
  {
    -- bounce ball
    { "slime", size = 2.6, dye = { jelly = "ff8a3c" }, hat = "parts/fire-hair" },
    -- shocks the ground
    { "boss-ogre", dye = { green = "d0683c", leather = "4a3540" }, hat = "parts/fire-hair" } },
  {
    -- snowball
    { "yeti", size = 1.7, dye = { skin = "7a4ab8" }, hat = "parts/ice-crown" },
    -- ice dragon
    { "boss-dragon" } },
  {
    -- bounce
    { "plant", size = 2.1, dye = { red = "f29ac0" }, hat = "parts/leaves" },
    -- swings around
    { "brute", size = 1.7, dye = { red = "7a9a3c" }, weapon = "parts/axe" } },
  {
    -- three strikes
    { "knight", size = 2, dye = { steel = "e0b85a", blue = "a32f3b" }, weapon = "parts/sword" },
    -- shocks the ground
    { "boss-armour", dye = { steel = "b07a5a", red = "3f78b8" }, hat = "parts/gold-helmet", weapon = "parts/hammer" } },
  {
    -- stamp
    { "crab", size = 2.3, dye = { shell = "7a9a3c" }, hat = "parts/mushroom-cap" },
    -- magic missiles
    { "ghost", size = 2.1, dye = { mist = "b8e0a0" }, weapon = "parts/leaf-staff", hat = "parts/antlers" } },
  {
    -- swings around
    { "boss-ogre", dye = { green = "4fa8a0", leather = "a8642f" }, hat = "parts/feathers", weapon = "parts/axe" },
    -- bounce
    { "spider", size = 2.4, dye = { violet = "c85a3c" }, hat = "parts/leaves" } },
  {
    -- lightning thief
    { "boss-hood", dye = { red = "2f5c92", hide = "5a4a9c" }, hat = "parts/pirate-hat", weapon = "parts/cutlass" },
    -- bounce ball
    { "slime", size = 2.6, dye = { jelly = "4ac0b0", gold = "d8689c" }, hat = "parts/pirate-hat" } },
  {
    -- illusions
    { "boss-witch", dye = { violet = "d8689c", red = "33294a" } },
    -- teleports
    { "eye", size = 2.2, dye = { lid = "a32f3b", violet = "5a4a9c" }, hat = "parts/witch-hat" } },
  {
    -- magic missiles
    { "imp", size = 2, dye = { red = "a8443a" }, hat = "parts/fire-hair", weapon = "parts/fire-staff" },
    -- stamp
    { "golem", size = 1.8, dye = { stone = "5a3a42", glow = "ff8a3c", green = "e2553f" }, back = "parts/red-crystals" } },
  {
    -- lightning thief
    { "knight", size = 2, dye = { steel = "5a7ab8", red = "ffe95c", blue = "5a4a9c" }, weapon = "parts/storm-staff" },
    -- teleports
    { "bat", size = 2.4, dye = { violet = "e0b03c" }, hat = "parts/blue-fire-hair" } },
  {
    -- illusions
    { "boss-reaper", dye = { night = "5a3a7a", glow = "ff8ad8" }, weapon = "parts/night-sword" },
    -- ice dragon
    { "boss-dragon", dye = { ice = "7a5ab0", blue = "5a3a7a", skin = "8a5ac0" } } },
}
local last = {
  -- green hammer
  [0] = { "boss-ogre" },
  -- skeleton knight
  { "boss-bones" },
  -- fire wizard
  { "boss-kiln" },
  -- ghost warrior
  { "boss-armour", dye = { steel = "9fd0e8", gold = "e8f4fa", red = "3f78b8", flesh = "7fd3f0" }, hat = "parts/ice-crown",
    weapon = "parts/ice-blade" },
  -- druid
  { "boss-treant" },
  -- heavy armour
  { "boss-armour" },
  -- crayfish
  { "boss-crayfish" },
  -- plain attacks
  { "boss-gargoyle", dye = { stone = "8a9a5a", blade = "f0dfb8" }, hat = "parts/feathers", weapon = "parts/spear" },
  -- octopus
  { "boss-octopus" },
  -- necromancer
  { "boss-bones", dye = { bone = "c8d8b8", gold = "9a5bd0", rags = "3a2a4a" }, hat = "parts/witch-hat", weapon = "parts/leaf-staff" },
  -- fire witch
  { "boss-witch", dye = { violet = "e2552b", red = "ffb13c", gold = "ffe26a", ice = "ff9a3c" } },
  -- warlock
  { "boss-hood", dye = { red = "3f5aa8", hide = "4a4560", leather = "e8b94a" }, hat = "parts/blue-fire-hair",
    weapon = "parts/storm-staff" },
  -- guide of death
  { "boss-reaper" },
}
for tower = 0, 12 do
  middle[tower][3] = last[tower]
  Looks("TowerBoss%02d%02d", tower, middle[tower])
end

for world = 0, 10 do
  local lord = worlds[world]
  if lord then Looks("OtherBoss%02d%02d", world, { lord.look, table.unpack(lord.splits or {}) }) end
end
-- What a new phase makes of them for good: the lord grows horns, then wings; the dragon begins to burn.
drawing("monster/OtherBoss0700-1", "monsters/dark-lord", { show = { "horned" } })
drawing("monster/OtherBoss0700-2", "monsters/dark-lord", { show = { "horned", "wings", "cracks" } })
drawing("monster/OtherBoss0900-1", "monsters/dark-dragon", { show = { "rage" } })
Looks("BonusBoss%02d%02d", 0, { { "slime", size = 2.4, dye = { jelly = "ffd04a", gold = "d8484f" }, hat = "parts/crown" } })
Looks("ChristmasBoss%02d%02d", 0, { { "yeti", size = 1.8, dye = { fur = "d8484f", skin = "f2c9a0" }, hat = "parts/antlers" } })

-- ---- what bosses put up
drawing("monster/DarkRune0", "monsters/dark-rune", { show = { "draws" } })                                         -- arrows inwards
drawing("monster/DarkRune1", "monsters/dark-rune", { show = { "throws" }, dye = { violet = "57c0d8" } })          -- arrows outwards
drawing("monster/DarkRune2", "monsters/dark-bomb")
drawing("monster/DragonCrystal0", "monsters/dragon-crystal")
drawing("monster/DragonCrystal1", "monsters/dragon-crystal", { dye = { ice = "e2553f" } })
for world = 0, 3 do                                                    -- gates that send monsters
  drawing("monster/OtherWorldLightObject" .. world, "monsters/light-gate", { dye = { violet = worlds[world].glow } })
end
drawing("monster/EnemyPurpleShooter", "monsters/shooter")

-- Slime worlds: two worlds share their slimes, each has its own two bosses.
local jellies = { "62c9ee", "8cc04f", "e88ab8", "9a7ad8" }
local hats = { "flower", "helmet", "bow-tie", "witch-hat" }
local rivals = { { "antlers", "ffb13c" }, { "fire-hair", "d8484f" }, { "pirate-hat", "3f78b8" }, { "feathers", "e8793c" },
  { "mushroom-cap", "f0dfb8" }, { "spikes", "8592b0" }, { "black-horns", "5a4570" }, { "violet-ice-crown", "b46bff" } }
for world = 11, 18 do
  local set = (world - 11) // 2 + 1
  local jelly = jellies[set]
  Looks("OtherMon%02d%02d", world, {
    { "slime", dye = { jelly = jelly } },
    { "slime", size = 0.85, dye = { jelly = jelly }, hat = "parts/" .. hats[set] },
    { "slime", size = 1.3, dye = { jelly = jellies[set % 4 + 1] }, hat = "parts/horns" } })
  Looks("OtherBoss%02d%02d", world, {
    { "slime", size = 2.6, dye = { jelly = jelly }, hat = world % 2 == 1 and "parts/crown" or "parts/ice-crown" },
    { "slime", size = 2.6, dye = { jelly = rivals[world - 10][2] }, hat = "parts/" .. rivals[world - 10][1] } })
end

-- the same on the card that offers such a world
local meadows = { {}, { green = "4fa88a", jelly = "ffb13c" }, { green = "d890b8", jelly = "f6c3da" },
  { green = "7a64b8", jelly = "9a7ad8" } }
for set = 0, 3 do
  drawing(("UI/SlimeUI/SlimeBack%02d"):format(set), "scenery/meadow", { dye = meadows[set + 1] })
  for kind = 0, 2 do drawing(("UI/SlimeUI/Slime%02d%02d"):format(set, kind), ("monster/OtherMon%02d%02d"):format(11 + 2 * set, kind)) end
end
for world = 0, 7 do
  for boss = 0, 1 do
    drawing(("UI/SlimeUI/SlimeBoss%02d%02d"):format(world, boss), ("monster/OtherBoss%02d%02d"):format(11 + world, boss)) end
end

-- ---- a chest for each tower, closed and open
local planks = { "a8642f", "8a97a8", "9a4a3c", "6fa8d0", "7a9a4a", "8a6a5a", "5a8a6a", "c08a4a", "4f7a9a", "7a4a6a", "6a3a3a", "5a6a9a",
  "5a4a86" }
local fittings = { "e8b94a", "c9d3e0", "ffb13c", "e8f4fa", "e8b94a", "aab6ce", "e8d08a", "d8484f", "ffd35c", "d4a4ff", "ff8a3c", "ffe95c",
  "ff8ad8" }
for tower = 0, 12 do
  local dye = { planks = planks[tower + 1], gold = fittings[tower + 1] }
  drawing(("monster/TreasureChest%02d"):format(tower), "world/chest", { dye = dye })
  drawing(("monster/TreasureChest%02dOpen"):format(tower), "world/chest-open", { dye = dye })
end
drawing("monster/SpecialTreasureChest", "world/chest", { dye = { planks = "d8484f", gold = "ffe08a" }, size = 1.4 })
drawing("monster/SpecialTreasureChestOpen", "world/chest-open", { dye = { planks = "d8484f", gold = "ffe08a" }, size = 1.4 })
