#include "core/stage_manager.h"
#include <algorithm>
#include "core/background_music_manager.h"
#include "platform/devices/storage.h"

static constexpr int Index(auto type) { return static_cast<int>(type); }

int StageManager::GetStageLevel() const {
  return nowStatusInOtherWorld && other.type != OtherWorldType::OtherWay ? GetOtherWorldLevel(other.type, other.difficult) : LevelOf(tower);
}

int StageManager::GetOtherWorldLevel(OtherWorldType type, int dif) const {
  int world = Index(type);
  if (world >= Index(OtherWorldType::SlimeWorld00) && world <= Index(OtherWorldType::SlimeWorld09)) return LevelOf(tower);
  constexpr std::array<int, 11> bonus{2, 2, 2, 2, 2, 0, 2, 10, 5, 20, 40};
  if (type == OtherWorldType::OtherWay || world < 0 || world > 10) return levelsPerDifficulty * dif + 12;
  return towerDifficultMax + levelsPerDifficulty * dif + bonus[world];
}

StageManager::Tower StageManager::GetPastStage() const {
  if (tower.floor >= 2) return {tower.type, tower.floor - 1, tower.difficult};
  if (int t = Index(tower.type); t >= 1) return {static_cast<TowerType>(t - 1), towerMaxFloor[t - 1], tower.difficult};
  if (tower.difficult >= 1) return {TowerType::Tower12, towerMaxFloor[towerNum - 1], tower.difficult - 1};
  return tower;
}

StageManager::Tower StageManager::GetNextStage() const {
  if (!IsTopFloor()) return {tower.type, tower.floor + 1, tower.difficult};
  if (tower.type < TowerType::Tower12) return {static_cast<TowerType>(Index(tower.type) + 1), 1, tower.difficult};
  return {TowerType::Tower0, 1, tower.difficult + 1};
}

bool StageManager::IsTopFloor() const { return tower.floor >= towerMaxFloor[Index(tower.type)]; }

StageManager::Tower StageManager::FrontierStage(int ahead) {
  int next = StoredHighLevel() + ahead;
  Tower stage = GetTowerTypeWithItemLevel(next);
  bool difficultyDone = LevelOf({TowerType::Tower12, towerMaxFloor[towerNum - 1], stage.difficult}) < next;
  if (!difficultyDone) return stage;
  return stage.difficult + 1 < DifficultLvMax ? Tower{TowerType::Tower0, 1, stage.difficult + 1} : stage;
}

int StageManager::StoredHighLevel() { return std::clamp(Preferences::GetInt("HighLevel"), 0, levelsPerDifficulty * DifficultLvMax); }
int StageManager::GetHighDifficultLv() { return std::clamp(StoredHighLevel() / levelsPerDifficulty, 0, DifficultLvMax - 1); }

int StageManager::GetTowerType(int lv) const {
  int t = 0;
  while (t < towerNum - 2 && towerAccumFloor[t + 1] < lv) ++t;
  return t;
}

void StageManager::SetTargetClearCondition(int t, int n) {
  if (t == 0) clearConditionMonNum = n;
}
void StageManager::UpTargetClearCondition(int t, int n) {
  if (t == 0) clearConditionMonNum += n;
}

// ---- changes
// What was stored may come from another version or a broken file: it is used as an index.
static StageManager::Tower StoredStage() {
  int type = std::clamp(Preferences::GetInt("TowerType"), 0, StageManager::towerNum - 1);
  return {static_cast<TowerType>(type), std::clamp(Preferences::GetInt("TowerFloor", 1), 1, StageManager::towerMaxFloor[type]),
          std::clamp(Preferences::GetInt("TowerDifficult"), 0, StageManager::DifficultLvMax - 1)};
}

void StageManager::Wake() {
  highLevel = StoredHighLevel();
  tower = StoredStage();
}

void StageManager::ChangeStage(Tower t) {
  changeTarget = t;
  if (t.type == TowerType::None) return;
  Change(false);
}

void StageManager::ChangeStage(OtherWorld o) {
  if (!IsTargetOtherWorldValid() || o.type != changeTargetOtherWorld.type || o.difficult != changeTargetOtherWorld.difficult) return;
  if (static_cast<size_t>(o.type) >= otherRoomSize.size()) return;
  Change(true);
}

void StageManager::Change(bool toOtherWorld) {
  Stop("ChangeStageRoutine");   // else the end of an earlier change would forget this one's target
  ChangeStageRoutine(toOtherWorld);
}

void StageManager::ChangeStageInfoWithCloud(bool cloudSave) {
  cloudAutoSave = cloudSave;
  highLevel = StoredHighLevel();
  ChangeStage(StoredStage());
}

Routine StageManager::ChangeStageRoutine(bool toOtherWorld) {
  if (auto cover = FindInScene("Canvas2/ChangeStagePanel")) cover->Restart();   // it hides itself
  const OtherWorld target = changeTargetOtherWorld;
  Tell(StageLeft{});   // a boss who still falls there counts for that floor, whose clear may offer another world
  nowStatusInOtherWorld = toOtherWorld, changeTargetOtherWorld = target;
  CommitTarget();
  SettingStage();
  Tell(StageChanged{});
  co_await RealSeconds(0.9f);
  changeTarget.type = TowerType::None;
  the<BackgroundMusicManager>().SetChangeStage();
}
void StageManager::CommitTarget() {
  if (nowStatusInOtherWorld) {
    other = changeTargetOtherWorld, changeTargetOtherWorld = {};
  } else if (changeTarget.type != TowerType::None) {
    tower = changeTarget;
    Preferences::SetInt("TowerType", static_cast<int>(tower.type));
    Preferences::SetInt("TowerFloor", tower.floor);
    Preferences::SetInt("TowerDifficult", tower.difficult);
  }
}

// ---- the clear
void StageManager::ClearConditionMinusAndCheck(int t) {
  if (t == 0) --clearConditionMonNum;
  if (clearConditionMonNum > 0) return;
  Tell(FloorCleared{});
  the<BackgroundMusicManager>().SetChangeBossBgm(false);
}
void StageManager::RaiseHighLevel() {
  int level = GetStageLevel();
  if (level <= highLevel) return;
  if (tower.type == TowerType::Tower12 && IsTopFloor()) level += 5;   // the next level is the next difficulty's first floor
  highLevel = level;
  Preferences::SetInt("HighLevel", level);
}

COMPONENT(StageManager, FIELDS(), OPERATIONS());
