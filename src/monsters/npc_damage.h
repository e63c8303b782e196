// The training dummy of the start room: it shows what a hit would do, and gives a twig when it falls after some hundred.
#pragma once
#include "monsters/monster_action.h"

class NpcDamageInfo : public MonsterInfo {
 public:
  void SetMonster(bool elite, bool haveItem) override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;
  void DeadMonster() override;

 private:
  Routine DeathRoutine() override;
  void EndDeath() override;   // it is gone until the next floor
};

class NpcDamageAction : public MonsterAction {   // stands there
  Routine CheckPattern() override { co_return; }
};
