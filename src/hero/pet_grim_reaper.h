// The little reaper cuts down the nearest monster, every 5 s at most. Only special and elite ones survive it.
#pragma once
#include "platform/object.h"

class PetGrimReaper : public Component {
 public:
  void SetAttack();

 private:
  void Enable() override;
  void Disable() override;
  Routine AttackRoutine();
  void Strike(Object& target);
  Ref<Object> deathSlashEffect;
};
