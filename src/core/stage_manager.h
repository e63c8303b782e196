// Where the hero is: his tower stage, an other world he may be visiting, and the change to the next place.
#pragma once
#include <glm/vec4.hpp>
#include <string>
#include "core/stage_tables.h"
#include "platform/objects/news.h"
#include "platform/objects/scene.h"

// What StageManager tells, in this order.
struct StageLeft {};
struct StageEntered {};   // also when the game starts. The new floor stands when all have heard it
struct StageChanged {};
struct FloorCleared {};   // the last of the monsters that count has died

class StageManager : public Component, public StageTables {
 public:
  Tower tower{TowerType::Tower0, 1, 0};   // the home stage: kept while he is in an other world
  bool nowStatusInOtherWorld = false;
  OtherWorld other;                    // the current one
  int highLevel = 0;                   // the best stage level ever cleared
  OtherWorld changeTargetOtherWorld;   // where the next change may lead; a floor below 1: nowhere
  int clearConditionMonNum = 0;        // monsters that still have to die for the floor to count as cleared

  // ---- the stage as a number, and back
  int GetStageLevel() const;
  int GetOtherWorldLevel(OtherWorldType type, int dif) const;
  int GetTowerType(bool otherWorld) const { return otherWorld ? static_cast<int>(other.type) : static_cast<int>(tower.type); }
  int GetDifficultLevel() const { return nowStatusInOtherWorld ? other.difficult : tower.difficult; }
  int GetDifficultLevelTower() const { return tower.difficult; }
  int GetTowerFloor() const { return nowStatusInOtherWorld ? other.floor : tower.floor; }
  Tower GetNowStage() const { return tower; }
  OtherWorld GetOtherInfo() const { return other; }
  Tower GetPastStage() const;
  Tower GetNextStage() const;
  bool IsTopFloor() const;
  int GetHighLevel() const { return highLevel; }
  static int StoredHighLevel();                // never beyond what can be reached, whatever the save says
  static int GetHighDifficultLv();             // of the best stage level
  int GetTowerType(int lv) const;              // by the floor's number within one difficulty
  static Tower FrontierStage(int ahead = 1);   // the first stage not yet cleared, or one further on
  bool InOtherWay() const { return nowStatusInOtherWorld && other.type == OtherWorldType::OtherWay; }

  // ---- the next other world
  void SetOtherInfo(OtherWorld info) { changeTargetOtherWorld = info; }
  bool IsTargetOtherWorldValid() const { return changeTargetOtherWorld.floor > 0; }
  OtherWorldType GetTargetOtherWorldType() const { return IsTargetOtherWorldValid() ? changeTargetOtherWorld.type : OtherWorldType::None; }
  int GetTargetOtherWorldDifficult() const { return changeTargetOtherWorld.difficult; }

  // ---- names. strType 0: "Tower Floor 2 (Hell)", else "Tower (2/5) Hell"
  static std::string GetTowerName(TowerType type, int dif, bool withDifficult);
  static std::string GetTowerName(OtherWorldType type, int dif, bool withDifficult);
  static std::string GetDifficultString(int dif);
  static std::string TowerFullName(TowerType type, int floor, int dif, int strType);
  static std::string OtherFullName(OtherWorldType type, int floor, int dif, int strType);
  static std::string TowerFullNameWithInAppPurchase(TowerType type, int floor, int dif);
  std::string GetStageName(bool nowOriginTower) const;
  std::string GetDownFloorName() const;
  std::string GetUpFloorName() const;
  static glm::vec4 GetDifficultColorPortalUI(int dif);
  static std::string GetDifficultColorTxPortalUI(int dif, std::string text);

  // ---- changes. The new stage stands when ChangeStage returns; a cover hides it for a moment.
  void ChangeStage(Tower t);
  void ChangeStage(OtherWorld o);                  // only to changeTargetOtherWorld
  void ChangeStageInfoWithCloud(bool cloudSave);   // after a load: goes to the stored stage
  void SettingStage() { Tell(StageEntered{}); }

  // ---- clearing the floor; t is always 0
  void SetTargetClearCondition(int t, int n);
  void UpTargetClearCondition(int t, int n);
  void ClearConditionMinusAndCheck(int t);   // one of those monsters has died
  bool ClearConditionMonNumZero() const { return clearConditionMonNum == 0; }
  void RaiseHighLevel();   // this stage is cleared

  bool cloudAutoSave = true;   // the cloud saves at this change

 protected:
  void Wake() override;
  void Start() override { SettingStage(); }

 private:
  void Change(bool toOtherWorld);
  Routine ChangeStageRoutine(bool toOtherWorld);
  void CommitTarget();

  Tower changeTarget;
};
