/*
 * Registers the shared hit list, with maxChainNum as its one field.
 */
#include "hero/arrows/skill_arrow_attacked_col_parent.h"
#include "platform/objects/registration.h"

COMPONENT(SkillArrowAttackedColParent, FIELDS(maxChainNum), OPERATIONS());
