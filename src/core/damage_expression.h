// Floating numbers.
#pragma once
#include "platform/big_int.h"
#include "platform/component.h"

class DamageExpression : public Component {
 public:
  enum ExpressStyle { normal, critical, critical2, beAttacked };
  void SettingNumbers(vec2 place, const BigInt& amount, ExpressStyle style);
};
