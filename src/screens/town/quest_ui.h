// The quest board, and the rows on the main screen that show how far each quest is.
#pragma once
#include "core/stage_manager.h"
#include "hero/quest_manager.h"
#include "platform/drawing/animator.h"
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class QuestUI : public Component, public KeyedPanel {
 public:
  QuestUI() : KeyedPanel(Rank::Town) {}
  Answer Keys(const PanelKeys& keys) override;
  bool panelOn = false, giveUpQuestPanelOn = false, quickQuestCheckPanelOn = false;

  // ---- the board
  void SetQuestPanel(bool on);
  void ClickButton(int level);   // accepts, gives up or claims
  void TryRefreshQuest(int level);
  void OffEvilStoneMissionBt();
  void SetGiveUpQuestPanel(bool on);
  void ClickGiveUpQuest();

  // ---- the rows (quick_quests.cpp)
  static constexpr int viewQuestNum = 3;
  void ClickQuickQuestBt(int level);
  void CancelQuickQuestPopup();
  void QuickOneQuestPopupAndClickFunction();
  void QuickMoveTowerBt();
  void ChangeQuickQuestViewCnt();   // how many of them may show: 3, 2, 1, 3
  void ChangeQuickQuestView();
  void ChangeQuickQuestInfoWithStage();
  void SetQuickQuestInfo(int level);
  void SetQuickQuestRewardImage(int level);
  void ChangeQuickQuestPanelColor(int level);
  void SetNotify(int level, bool on);
  void ResetQuickOrder(int level);
  StageManager::Tower GetNowSelectedQuestTower();
  void SetInfoWithCloud();   // other quests than before

 protected:
  void Wake() override;
  void Follow(const QuestChanged& quest);

 private:
  using Level = QuestManager::QuestLevel;
  void ReadViewCount();
  void SetQuestPopups(int level);
  static void FillRewardBox(Object& box, int level);
  void ShowEvilStoneSwitch();
  Object& RowAt(int position) const { return *quickPanel->Children().at(position); }   // rows change places, their names stay

  int giveUpNum = 0, selectedQuickQuestNum = 0, quickQuestViewCnt = viewQuestNum;

  Found<Panel> board{"Canvas/QuestPanel"}, giveUpPopup{"Canvas/QuestPanel/CheckPanel"}, quickPopup{"Canvas/QuickQuestCheckPanel"};
  Found<Object, viewQuestNum> popups{"Canvas/QuestPanel/List/PopupQuest#"}, rows{"Canvas/NormalPanel/QuickQuestPanel/Info#"};
  Found<Image> evilStoneSwitch{"Canvas/QuestPanel/OffEvilStoneMission"};
  Found<Object> quickPanel{"Canvas/NormalPanel/QuickQuestPanel"};
  Found<Image> quickCount{"Canvas/NormalPanel/TopBar/Status_All/QuickQuestCount"};   // the button that changes how many rows may show
};
