// Small things that bosses put up. Every hit takes exactly one point, and they leave nothing.
#pragma once
#include "monsters/monster_info.h"

class CountedMonsterInfo : public MonsterInfo {
 public:
  int hits = 5;   // from content: that many it stands
  void SetMonster(bool elite, bool haveItem) override;
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;
  void DeadMonster() override;

 protected:
  virtual void Fallen() {}
  void Disable() override;

 private:
  Routine DeathRoutine() override;
};

class DarkRuneInfo : public CountedMonsterInfo {   // a bomb, or it draws the hero, or throws him away
 public:
  float life = 0;   // from content: seconds until it goes by itself; 0 never
  void SetRune(const BigInt& power);

 private:
  Routine LifeRoutine();
};

class DragonCrystalInfo : public CountedMonsterInfo {   // seals the hero's skills, his potions, or both while it stands
 public:
  void SetSealMonster(int type);

 private:
  void Fallen() override;
  int sealType = 0;
};
