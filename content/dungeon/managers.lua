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
scene("Canvas/NormalPanel", { image { "MinimapPanel", picture = "frame/toast", topright = { -18, -12, 240, 240 }, off = true,
  box { "MinimapOpenWorld", center = { 0, 0, 222, 222 }, MinimapOpenWorld {} } } })
template("Prefabs/UI/MinimapMark", image { "Mark", picture = "map/dot", bottomleft = { 0, 0, 9, 9 }, pivot = "center" })
