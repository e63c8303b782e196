/*
 * Registers ManaVestigeCharSkill; SetManaVestige just passes its name to NOT_BUILT.
 */
#include "skills/mana_vestige_char_skill.h"
#include "platform/log.h"
#include "platform/registration.h"

void ManaVestigeCharSkill::SetManaVestige() { NOT_BUILT("ManaVestigeCharSkill::SetManaVestige"); }
COMPONENT(ManaVestigeCharSkill, FIELDS(), OPERATIONS());
