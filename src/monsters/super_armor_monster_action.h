// A strong enemy: it waits until the hero enters its room, and while it uses a skill nothing moves it.
#pragma once
#include "monsters/monster_action.h"

class SuperArmorHelper;

class SuperArmorMonsterAction : public MonsterAction {
 public:
  bool nowSuperArmor = false;
  int delayCnt = 0;   // seconds its target has been within reach since its last skill

  void SetPattern(bool on) override;
  void SetAniHit() override;
  void SetAniDeath() override;
  void PushMonster(vec2 direc) override;

 protected:
  void Disable() override;
  Routine PushRoutine(vec2 force) override;
  Routine UpgradeScanDistCount() override;
  virtual void PushPlusOffOption() {}             // a push ends its running skill
  virtual float PushSeconds(float force) const;   // how long a push holds it
  void SetSuperArmor(bool on);

 private:
  Routine DelayCounterRoutine();
  bool delayCounterOn = false;
};
