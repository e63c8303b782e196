// A pet that strikes whatever the hero aims at, once it has rested.
#pragma once
#include "platform/objects/object.h"

class AttackingPet : public Component {
 public:
  void SetAttack();   // rests anew

 protected:
  AttackingPet(const char* weaponPath, int rest) : weaponPath(weaponPath), rest(rest) {}   // rest: fifths of a second
  virtual void Strike(Object& target) = 0;
  void Enable() override;
  Ref<Object> weapon;   // hidden until it strikes

 private:
  void Disable() override;
  Routine AttackRoutine();
  const char* weaponPath;
  int rest;
};
