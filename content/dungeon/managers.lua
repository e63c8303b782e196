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

-- Another floor plan, for a scene that wants one: copied, it lays its corridors on the empty ground.
template("Prefabs/System/MapLine", object { "MapLine", Line {} })
template("Prefabs/System/PartitionedMap", object { "PartitionedMap",
  DungeonGeneratorByBinarySpacePartitioning { mapSize = { 60, 40 }, maxNode = 3, tilemap = "/Grid/TileMap_Base",
    line = "Prefabs/System/MapLine", rectangle = "Prefabs/System/MapLine", lineHolder = "Lines" },
  object { "Lines" } })
