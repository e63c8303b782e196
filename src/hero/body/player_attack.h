// Parts of the hero for blows to come: no content has them yet. An animation's calls can arm the two hit boxes.
#pragma once
#include "hero/arrows/hits.h"

class PlayerAttack : public Component {   // strikes with the weapon that he uses, the way he aims
 public:
  void SetAttack();
  void UnsetAttack() { attackedColList.Clear(); }

 private:
  void TriggerEnter(Collider& other) override;
  HitList attackedColList;
  int nowWeapon = 0;
};
class ArcherDashAttack : public Component {   // strikes whom he dashes through
 public:
  void SetAttack(int lv);   // 1 to 3
  void UnsetAttack() { damage = 0, attackedColList.Clear(); }

 private:
  void TriggerEnter(Collider& other) override;
  HitList attackedColList;
  BigInt damage;
};
class DropShotArrow : public Component {};
class PlayerIllusionCut : public Component {};
