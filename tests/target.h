// Somebody to shoot at: stands there for ever and remembers what struck it.
#pragma once
#include "monsters/monster_info.h"

struct Target : MonsterInfo {
  struct Strike {
    double at;   // seconds of the game
    BigInt damage;
  };
  std::vector<Strike> strikes;   // of the hero's side; pushes don't count
  int Hits() const { return static_cast<int>(strikes.size()); }

  void Wake() override { isAlive = true; }
  void TakenDamage(BigInt damage, vec2 push, bool skill, bool freezes, Ref<Object> attacker) override;
};
Target& MakeTarget(vec2 place);
