-- What lies, stands and hangs about in the towers, where one drawing serves several. clutter.lua says which tower has what.
colors { pale = { "e8e8e8", "b8b8b8", "ffffff" }, caps = { "57b8a8", "3f9a8c", "c9fff0" }, clay = { "c4703c", "a8562c", "eaa06a" },
  petals = { "e890ac", "b8607e" }, plume = { "dfe7f4", "aab6ce" },
  pedestal = { "56607a", "7c88a6", "4d5670", "3f475e", "8592b0" }, burning = { "ffa53a", "f0592b", "fff0a0" },
  gravel = { "7c88a6", "6a7590", "56607a", "a9b5d0" } }

drawing("towers/banner", "dungeon/banner", { dye = { pale = { "3f7a78", "2d5c5c", "7ab8b0" } } })
drawing("towers/barrels", "towers/crates", { add = { { "world/barrel", 15, 8, 0, 0.8 } } })
drawing("towers/arms", "towers/rack", { add = { { "parts/sword", 60, 166, 0, 1.3 }, { "parts/spear", 178, 150, 6, 1.2 },
  { "parts/shield", 118, 142, 0, 1.3 } } })
drawing("towers/trophy", "towers/plaque", { add = { { "parts/sword", 44, 112, 45, 1.3 }, { "parts/sword", 116, 112, -45, 1.3 },
  { "parts/shield", 80, 82, 0, 0.7 } } })

drawing("towers/weeds", "scenery/tuft", { dye = { green = "7f8a4a" } })
drawing("towers/daisies", "towers/flowers", { dye = { petals = { "d8cfe4", "a99cc0" } } })
drawing("towers/grey-shards", "dungeon/shards", { dye = { clay = { "7a8096", "5c6278", "aab0c4" } } })
drawing("towers/frozen-bones", "world/bones", { dye = { bone = { "a8d4e8", "6a9cc0" } } })
drawing("towers/dark-bones", "world/bones", { dye = { bone = { "8a7aa8", "5c4c7c" } } })
drawing("towers/brown-mushrooms", "dungeon/mushrooms", { dye = { caps = { "c47a3c", "9a5a2c", "f0d0a0" } } })
drawing("towers/blue-bottle", "towers/bottle", { dye = { green = "5f9cb8" } })
drawing("towers/gold-mask", "towers/mask", { dye = { ball = { "d8a83c", "a87a28" } } })
drawing("towers/black-feather", "towers/feather", { dye = { petals = { "e890ac", "b8607e" }, plume = { "4a4266", "2e2746" } } })
drawing("towers/obsidian", "towers/ice", { dye = { ice = { "5c4450", "3c2a36" } } })
drawing("towers/fire-crystal", "towers/ice", { dye = { ice = { "e07a34", "a8442a" } } })
drawing("towers/violet-crystal", "towers/ice", { dye = { ice = { "9a68cc", "61378f" } } })
drawing("towers/slag", "dungeon/rubble", { dye = { gravel = { "5a4248", "4c363e", "3c2a32", "8a6a70" } } })

drawing("towers/iron-fire", "world/brazier", { dye = { pedestal = "4a4450" } })
drawing("towers/ice-fire", "world/brazier", { dye = { pedestal = "9cc4e0" } })
drawing("towers/moss-fire", "world/brazier", { dye = { pedestal = "6a8a5a" } })
drawing("towers/violet-fire", "world/brazier", { dye = { pedestal = "4a3a6a", burning = { "b46bff", "7a3ac0", "f0dcff" } } })
drawing("towers/ship-lantern", "towers/lantern", { dye = { wood = "5c7a8c" } })
