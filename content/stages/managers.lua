scene("GameManager", {
  StageManager {},
  QuickPortalManager {},
  PortalUI {},
  QuestManager {},
  QuestUI {},
  GoddessUI {},
  SlimeDungeonPopupUI {},
  MonsterDropItemInfo {},
})
