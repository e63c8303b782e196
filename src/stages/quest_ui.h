// The quest board, and the rows on the main screen that show how far each quest is.
#pragma once
#include "platform/scene.h"
#include "stages/stage_manager.h"

class QuestUI : public Component {
 public:
  bool panelOn = false, giveUpQuestPanelOn = false, quickQuestCheckPanelOn = false;
  void SetQuestPanel(bool on);
  void SetGiveUpQuestPanel(bool on);
  void ClickGiveUpQuest();
  void ClickButton(int level);
  void TryRefreshQuest(int level);
  void OffEvilStoneMissionBt();
  void ChangeQuickQuestViewCnt();
  void ClickQuickQuestBt(int level);
  void CancelQuickQuestPopup();
  void QuickOneQuestPopupAndClickFunction();
  void QuickMoveTowerBt();
  void ChangeQuickQuestInfoWithStage();
  StageManager::Tower GetNowSelectedQuestTower();
};
