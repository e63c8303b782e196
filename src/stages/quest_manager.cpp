/*
 * Each method ignores its arguments and passes its own qualified name to NOT_BUILT; no quest is
 * read, counted or stored here.
 */
#include "stages/quest_manager.h"
#include "platform/log.h"

void QuestManager::SetAllQuestReadyList() { NOT_BUILT("QuestManager::SetAllQuestReadyList"); }
void QuestManager::PlusQuestCurNum(int, int, QuestType, int) { NOT_BUILT("QuestManager::PlusQuestCurNum"); }
void QuestManager::SetQuestCurNum(int, int, QuestType, int) { NOT_BUILT("QuestManager::SetQuestCurNum"); }
// The answer is 0 for every stone, whatever the hero owns.
int QuestManager::GetTotalEvilStoneNum(ItemCode) { NOT_BUILT("QuestManager::GetTotalEvilStoneNum"); return 0; }
void QuestManager::SetInfoWithCloud() { NOT_BUILT("QuestManager::SetInfoWithCloud"); }
void QuestManager::AllQuestSet() { NOT_BUILT("QuestManager::AllQuestSet"); }
COMPONENT(QuestManager, FIELDS(), OPERATIONS());
