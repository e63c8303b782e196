// Three normal arrows at once, in place of one when the passive skill MultiShot is learnt.
#pragma once
#include "platform/component.h"

class ArrowMultiAttack : public Component {
 public:
  void SetAttack(vec2 dir);
};
