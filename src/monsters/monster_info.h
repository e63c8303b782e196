// An enemy's numbers.
#pragma once
#include "platform/big_int.h"
#include "platform/object.h"

class MonsterInfo : public Component {
 public:
  // attacker: none for the hero's side. A damage below 0 only pushes.
  virtual void TakenDamage(BigInt damage, vec2 push, bool skill, bool freeze, Ref<Object> attacker);

  int monType = 0;                                        // 0 plain, 1-99 other room kinds, 100 middle, 200 tower, 300 other bosses
  float monTall = 1;
  BigInt maxHP = 100, curHP = 100;
  bool isAlive = true, isElite = false;
};
