scene("GameManager", {
  OrvaskCloudSaveData {},
  CloudUI {},
  PauseAndTouchStartUI {},
  ServerTimeManager {},
  EventCheckManager {},
})
