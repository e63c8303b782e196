scene("GameManager", {
  DungeonGenerationSystem { carpetObj = "/Carpet" },
  MapCheckManager {},
  TreasureChestUI {},
})
scene("", {
  object { "Carpet", off = true, SpriteRenderer { order = -50 } },
  object { "Town" },                                       -- what every floor uses again: people, circles, quick portals
})
scene("Grid", { object { "TileMap_Base", TileMap {} } })
