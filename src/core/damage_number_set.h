// One number: it pops up, rises to one side, shrinks and fades.
#pragma once
#include "core/damage_expression.h"

class DamageNumberSet : public Component {
 public:
  void Show(vec2 place, const std::string& digits, DamageExpression::ExpressStyle style);

 private:
  Routine StyleOne(float fading);
};
