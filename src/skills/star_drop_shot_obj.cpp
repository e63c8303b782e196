#include "skills/star_drop_shot_obj.h"
#include "platform/log.h"
#include "platform/registration.h"

void StarDropShotObj::SetAttack(BigInt, Ref<SkillStarDropShot>) { NOT_BUILT("StarDropShotObj::SetAttack"); }
COMPONENT(StarDropShotObj, FIELDS(), OPERATIONS());
