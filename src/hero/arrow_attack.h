// The hero's normal arrow; EffectManager places and activates it, then calls SetAttack.
#pragma once
#include "platform/component.h"

class ArrowAttack : public Component {
 public:
  void SetAttack(vec2 direc);
};
