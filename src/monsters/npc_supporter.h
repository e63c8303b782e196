// The two knights of the start room: built like monsters, but they fight on the hero's side and go back to their posts.
#pragma once
#include "hero/body/monster_check_radar.h"
#include "monsters/monster_action.h"
#include "monsters/monster_attack.h"

class NpcSupporterInfo : public MonsterInfo {
 public:
  void SetMonster(bool elite, bool haveItem) override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 private:
  Routine DeathRoutine() override;
  void CountDeath() override { CountForFloor(); }   // he is no kill
};

class NpcSupporterAction : public MonsterAction {
 public:
  float attackDist = 1.3f;                         // from content: half of what it covers with a dash
  void SetStandPos(vec2 pos) { standPos = pos; }   // its post; (0, 0): it has none
  void SetPattern(bool on) override;

 private:
  void Wake() override;
  Routine CheckPattern() override;
  Routine CheckMoveToReset();
  Routine MoveToPlayer() override;   // to the nearest monster
  Routine MoveToReset();
  Routine AttackToPlayer() override;
  Ref<Object> Nearest() const { return radar->GetMonsterInRadar(0); }
  void FindWay(vec2 to);
  vec2 NextWay(vec2 to);   // towards the next corner of the path
  void Walk(vec2 way, float force);
  void StopWalks();

  Ref<MonsterCheckRadar> radar;
  std::vector<vec2> path;
  vec2 standPos{0};
  bool moveToResetOn = false;
};

class NpcSupporterAttack : public MonsterAttack {
 private:
  void TriggerEnter(Collider& other) override;
};

class SupportNpcRadar : public MonsterCheckRadar {   // sees what belongs to a floor, not the training dummy
 private:
  void TriggerEnter(Collider& other) override;
};
