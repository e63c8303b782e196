// The aura of some armours: burns every monster in it once a second.
#pragma once
#include "hero/arrows/hits.h"

class FireArmorSkill : public Component {
 public:
  void SetFireArmor(int armorLevel);   // its object was just switched on
  void UnsetFireArmor() { object().SetActive(false); }

 private:
  void TriggerEnter(Collider& other) override;
  Routine FireArmorRoutine();
  HitList attackedColList;
  int level = 0;
};
