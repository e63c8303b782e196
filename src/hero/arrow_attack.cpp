#include "hero/arrow_attack.h"
#include "platform/registration.h"

void ArrowAttack::SetAttack(vec2) {}
COMPONENT(ArrowAttack, FIELDS(), OPERATIONS());
