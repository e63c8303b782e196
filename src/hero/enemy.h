// Whoever the hero's side can hit.
#pragma once
#include "platform/objects/big_int.h"
#include "platform/objects/object.h"

class Enemy : public Component {
 public:
  bool isAlive = false;
  float monTall = 1;   // numbers show that far above it
  // attacker: none for the hero's side. A damage below 0 only pushes and freezes.
  virtual void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) = 0;
};
