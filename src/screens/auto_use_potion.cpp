/*
 * Both potion thresholds come back as -1, the value that stands for off.
 */
#include "screens/auto_use_potion.h"
#include "platform/log.h"
#include "platform/registration.h"

int AutoUsePotion::GetTargetHp() const { NOT_BUILT("AutoUsePotion::GetTargetHp"); return -1; }
int AutoUsePotion::GetTargetMp() const { NOT_BUILT("AutoUsePotion::GetTargetMp"); return -1; }
COMPONENT(AutoUsePotion, FIELDS(), OPERATIONS());
