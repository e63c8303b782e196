#include "monsters/monster_info.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(MonsterInfo, FIELDS(monType, monTall), OPERATIONS());

void MonsterInfo::TakenDamage(BigInt, vec2, bool, bool, Ref<Object>) { NOT_BUILT("MonsterInfo::TakenDamage"); }
