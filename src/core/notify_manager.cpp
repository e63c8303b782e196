/*
 * Registers the component; the item list reads as empty at all times, and the checks leave the
 * three public flags as they are.
 */
#include "core/notify_manager.h"
#include "platform/log.h"
#include "platform/registration.h"

void NotifyManager::CheckSkillPoint() { NOT_BUILT("NotifyManager::CheckSkillPoint"); }
void NotifyManager::CheckResetItemList() { NOT_BUILT("NotifyManager::CheckResetItemList"); }
COMPONENT(NotifyManager, FIELDS(), OPERATIONS());
bool NotifyManager::ItemListCountNotZero() const { NOT_BUILT("NotifyManager::ItemListCountNotZero"); return false; }
void NotifyManager::CheckArtifact() { NOT_BUILT("NotifyManager::CheckArtifact"); }
