// The little devil shoots its laser at the nearest monster, every 2 s at most.
#pragma once
#include "platform/object.h"

class PetDevil : public Component {
 public:
  void SetAttack();

 private:
  void Enable() override;
  void Disable() override;
  Routine AttackRoutine();
  Ref<Object> laser;
};
