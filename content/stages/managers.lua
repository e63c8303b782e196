scene("GameManager", {
  StageManager {},
  StageBuilder {},
  QuickPortalManager {},
  PortalUI {},
  QuestManager {},
  QuestUI {},
  GoddessUI {},
  SlimeDungeonPopupUI {},
  MonsterDropItemInfo {},
})
