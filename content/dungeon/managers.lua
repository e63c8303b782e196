scene("GameManager", {
  DungeonGenerationSystem {},
  MapCheckManager {},
  TreasureChestUI {},
})
