// Whoever the hero's side can hit.
#pragma once
#include "platform/objects/big_int.h"
#include "platform/objects/object.h"

class Enemy : public Component {
 public:
  bool isAlive = false;
  float monTall = 1;   // numbers show that far above it

  struct Hit {
    bool skill = false, freezes = false;
    Ref<Object> by;   // none: of the hero's side
  };
  void Strike(BigInt damage, vec2 push, Hit how) { TakenDamage(std::move(damage), push, how.skill, how.freezes, how.by); }
  void Strike(BigInt damage, vec2 push = vec2(0)) { Strike(std::move(damage), push, {}); }   // below 0 it only pushes and freezes
  virtual void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) = 0;   // what Strike calls
};
