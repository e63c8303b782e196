#include "core/damage_expression.h"
#include "platform/log.h"
#include "platform/registration.h"

void DamageExpression::SettingNumbers(vec2, const BigInt&, ExpressStyle) { NOT_BUILT("DamageExpression::SettingNumbers"); }
COMPONENT(DamageExpression, FIELDS(), OPERATIONS());
