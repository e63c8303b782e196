// One of the three arrows of a volley.
#pragma once
#include "hero/arrows/arrow_attack.h"

class NormalMultiArrowObj : public ArrowAttack {
 public:
  NormalMultiArrowObj() : ArrowAttack({-1.8f, 620, 0.6f, false}) {}
};
