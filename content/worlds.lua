-- What belongs to a world behind the portals: its names, its colors, who lives there and who rules it. Other files take it from here.
--   material: of its token, bows and jewellery (base, shade, light); glow: of its gates
--   monsters, look: rows as in pictures/monsters.lua
--   fights: what its lord does, what he throws, how much of it at once. Not the usual ones: kind, his numbers; set and family, his poses
worlds = {
  [0] = { name = "Furnace World", gear = "Cinder", lord = "Lord of Embers", material = { "d8484f", "8a2430", "ff9a8a" }, glow = "ff8a3c",
    monsters = {
      { "goblin", dye = { green = "d8783c", red = "33294a" }, hat = "parts/horns" },
      { "bat", dye = { violet = "d8484f" } },
      { "brute", dye = { red = "b8402c" }, weapon = "parts/hammer" },
      { "imp", dye = { red = "c84a5a" }, hat = "parts/fire-hair", weapon = "parts/axe" } },
    look = { "boss-hood" },
    fights = { RedHoodAxeMonsterAction, "EnemyRedFallower", 10 } },

  { name = "Storm World", gear = "Tempest", lord = "Lord of Storms", material = { "ffe95c", "d0902c", "fffbd0" }, glow = "ffe26a",
    monsters = {
      { "skeleton", dye = { violet = "3f78b8" }, hat = "", crown = "parts/helmet", weapon = "parts/spear" },
      { "eye", dye = { lid = "3f5aa8", violet = "ffe95c" } },
      { "knight", dye = { steel = "7a9ad0", red = "ffe95c" }, hat = "parts/horns", weapon = "parts/axe" },
      { "hound", dye = { hide = "5a6ab0", eyes = "ffe95c" }, hat = "parts/blue-fire-hair" } },
    look = { "boss-witch", dye = { violet = "4a5a9a", red = "ffe95c", ice = "ffe95c" }, hat = "parts/blue-fire-hair",
      weapon = "parts/storm-staff" },
    fights = { SeStormMageMonsterAction, "EnemyLightning", 31, kind = "StormMage" } },

  { name = "Snow World", gear = "Snowbound", lord = "Lord of Snow", material = { "7fd3f0", "3f86c0", "eafcff" }, glow = "6fc8f4",
    monsters = {
      { "snowman", dye = { snow = "b8e0f4" }, hat = "parts/ice-crown" },
      { "slime", dye = { jelly = "b8d8f0" }, hat = "parts/spikes" },
      { "ghost", dye = { mist = "a8d0f0" }, weapon = "parts/ice-blade" },
      { "yeti", dye = { fur = "a8c8e8" }, weapon = "parts/hammer" } },
    look = { "boss-witch", dye = { violet = "5fb4e0", red = "e8f4fa", gold = "dff0fa" }, weapon = "parts/frost-staff" },
    fights = { IceWizardMonsterAction, "EnemyIceGeomgi", 6, kind = "IceWizard" } },

  { name = "Soul World", gear = "Soulbound", lord = "Lord of Souls", material = { "8a5ac0", "54308a", "d0a8ff" }, glow = "b46bff",
    monsters = {
      { "ghost", dye = { mist = "c8a0f0", glow = "ff8ad8" } },
      { "spider", dye = { violet = "d05a98" }, hat = "parts/spikes" },
      { "mummy", dye = { wraps = "b8a0d0" }, hat = "parts/violet-ice-crown", weapon = "parts/staff" },
      { "golem", dye = { stone = "aa8cd4", glow = "ff8ad8" }, hat = "parts/horns" } },
    look = { "eye", size = 2.8, dye = { lid = "2a2440", ball = "b8a8d8", violet = "b8322c" }, hat = "parts/violet-ice-crown" },
    fights = { UnknownBeingMonsterAction, "EnemyPurpleShake", 2, set = "unknown-being", family = "bat" } },

  { name = "World of Four", gear = "Fourfold", lord = "Lord of the Four", material = { "4a4560", "2a2440", "8a84b0" },
    monsters = {                                                        -- one from each of the other four
      { "imp", dye = { red = "e2753a" }, hat = "parts/fire-hair", weapon = "parts/spear" },
      { "crab", dye = { shell = "e0b83c" }, hat = "parts/black-horns" },
      { "knight", dye = { steel = "9fd0e8", blue = "3f78b8", red = "e8f4fa" }, weapon = "parts/ice-blade" },
      { "wizard", dye = { robe = "9a78d0", violet = "d8484f" }, hat = "parts/crown", weapon = "parts/scythe", flame = "" } },
    look = { "boss-armour", dye = { steel = "4a4560", gold = "8a2f4a", red = "9a5bd0" }, hat = "parts/black-horns",
      weapon = "parts/night-sword" },
    fights = { DarkKnightMonsterAction, "EnemyFireSword", 6, set = "dark-knight" } },

  -- ---- the goddess's dungeons
  [6] = { name = "Stone Vault", gear = "Devil's", lord = "Stone Devil", material = { "8592b0", "5d6880", "c9d3e0" },
    look = { "boss-gargoyle" } },
  [7] = { name = "Dark Throne", gear = "Dark Lord's", lord = "Dark Lord", material = { "b8322c", "6a1a2a", "ff8a5a" },
    look = { "dark-lord" } },
  [8] = { name = "Room of Death", gear = "Reaper's", lord = "Grim Reaper", material = { "e9e4d4", "a89e88", "ffffff" },
    look = { "boss-reaper", dye = { night = "7a2a3a", glow = "ff8a3c" } },
    splits = {                                                          -- the scythe is above; a bow, a staff
      { "boss-reaper", dye = { night = "3a4a3a", glow = "9bd04a" }, weapon = "parts/spear" },
      { "boss-reaper", dye = { night = "4a3a6a", glow = "d4a4ff" }, weapon = "parts/staff" } } },
  [9] = { name = "Dragon's Hall", gear = "Dragon's", lord = "Dark Dragon", material = { "3a3450", "1f1a30", "b46bff" },
    monsters = {
      { "bat", dye = { violet = "a8584a" } },
      { "imp", dye = { red = "a8584a" } },
      { "hound", dye = { hide = "a8584a" }, hat = "parts/spikes" },
      { "eye", dye = { lid = "a8584a", violet = "ff9a3c" } } },
    look = { "dark-dragon" } },

  [10] = { name = "Edge of the World", lord = "Angel of Death",
    monsters = {
      { "slime", dye = { jelly = "7a5ab0" } },
      { "skeleton", dye = { bone = "b8a8d8" } },
      { "brute", dye = { red = "5a4a9c", flesh = "c8b8e0" } },
      { "ghost", dye = { mist = "b8a0d8" }, hat = "parts/horns" } },
    look = { "boss-reaper", dye = { night = "d8d0f0", glow = "b46bff" }, weapon = "parts/night-sword" } },
}

for number = 0, 10 do
  local world = worlds[number]
  if world then
    texts("Stage", { ["OtherWorld" .. number] = world.name, ["OtherWorldBoss" .. number] = world.lord })
    if world.gear then texts("ItemEquipment", { ["N" .. 500 + number] = world.gear }) end
    if world.fights then texts("ItemUsingItem", { ["OtherWorldItem" .. number .. "0"] = world.name .. " Token" }) end
  end
end
