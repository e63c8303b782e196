#include "skills/skill_star_drop_shot.h"
#include "platform/registration.h"

COMPONENT(SkillStarDropShot, FIELDS(), OPERATIONS());
