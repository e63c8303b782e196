scene("GameManager", {
  CloudService {},
  OrvaskCloudSaveData {},
  CloudUI {},
  PauseAndTouchStartUI {},
  ServerTimeManager {},
  EventCheckManager {},
})
