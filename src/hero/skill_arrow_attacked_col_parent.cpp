/*
 * Registers the component with maxChainNum as its one field.
 */
#include "hero/skill_arrow_attacked_col_parent.h"
#include "platform/registration.h"

COMPONENT(SkillArrowAttackedColParent, FIELDS(maxChainNum), OPERATIONS());
