scene("GameManager", {
  CloudService {},
  OrvaskCloudSaveData {},
  PlayCloudDataManager {},
  CloudUI {},
  PauseAndTouchStartUI {},
  ServerTimeManager {},
  EventCheckManager {},
})
