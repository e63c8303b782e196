// The entry of the slime dungeon: which world it is, and what the jellies put in add to the run.
#pragma once
#include "platform/scene.h"
#include "stages/stage_manager.h"

class SlimeDungeonPopupUI : public Component {
 public:
  static constexpr bool open = false;                     // not built: no portal leads there
  static constexpr int maxSlimeNum = 8;
  enum class PlusDungeonOption { Exp, Gold, Drop, Time, Vyre };
  bool panelOn = false, inventoryPopupOn = false;
  int dungeonBossType = 0;                                // which of the two bosses waits there
  void FirstSetSlimeDungeonNum(StageManager::OtherWorld offered);
  void SetSlimeDungeonPopup(bool on);
  void EnterDungeon();
  void EquipNowSelectItem();
  void UnsetNowSelectItem();
  void TouchIcon(int n);
  int GetPlusDungeonOption(PlusDungeonOption option) const;   // of the last run: all that was put in
  int GetDungeonBossType() const { return dungeonBossType; }
};
