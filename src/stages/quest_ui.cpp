/*
 * Each method ignores its argument, if it has one, and passes its own qualified name to NOT_BUILT,
 * so the three panel flags keep their values through every call. SetQuestPanel also stands in the
 * OPERATIONS list, which has to follow if it is renamed.
 */
#include "stages/quest_ui.h"
#include "platform/log.h"

void QuestUI::SetQuestPanel(bool) { NOT_BUILT("QuestUI::SetQuestPanel"); }
void QuestUI::SetGiveUpQuestPanel(bool) { NOT_BUILT("QuestUI::SetGiveUpQuestPanel"); }
void QuestUI::ClickGiveUpQuest() { NOT_BUILT("QuestUI::ClickGiveUpQuest"); }
void QuestUI::ClickButton(int) { NOT_BUILT("QuestUI::ClickButton"); }
void QuestUI::TryRefreshQuest(int) { NOT_BUILT("QuestUI::TryRefreshQuest"); }
void QuestUI::OffEvilStoneMissionBt() { NOT_BUILT("QuestUI::OffEvilStoneMissionBt"); }
void QuestUI::ChangeQuickQuestViewCnt() { NOT_BUILT("QuestUI::ChangeQuickQuestViewCnt"); }
void QuestUI::ClickQuickQuestBt(int) { NOT_BUILT("QuestUI::ClickQuickQuestBt"); }
void QuestUI::CancelQuickQuestPopup() { NOT_BUILT("QuestUI::CancelQuickQuestPopup"); }
void QuestUI::QuickOneQuestPopupAndClickFunction() { NOT_BUILT("QuestUI::QuickOneQuestPopupAndClickFunction"); }
void QuestUI::QuickMoveTowerBt() { NOT_BUILT("QuestUI::QuickMoveTowerBt"); }
void QuestUI::ChangeQuickQuestInfoWithStage() { NOT_BUILT("QuestUI::ChangeQuickQuestInfoWithStage"); }
// Gives a tower of type None whatever is selected, so callers have to cope with that value.
StageManager::Tower QuestUI::GetNowSelectedQuestTower() { NOT_BUILT("QuestUI::GetNowSelectedQuestTower"); return {StageManager::TowerType::None}; }
COMPONENT(QuestUI, FIELDS(), OPERATIONS(SetQuestPanel));
