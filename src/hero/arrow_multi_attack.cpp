/*
 * SetAttack ignores its direction, and no fields or operations are registered.
 */
#include "hero/arrow_multi_attack.h"
#include "platform/registration.h"

void ArrowMultiAttack::SetAttack(vec2) {}
COMPONENT(ArrowMultiAttack, FIELDS(), OPERATIONS());
