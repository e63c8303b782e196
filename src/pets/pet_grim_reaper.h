// The little reaper cuts a monster down, every 5 s at most. Only special and elite ones survive it.
#pragma once
#include "pets/attacking_pet.h"

class PetGrimReaper : public AttackingPet {
 public:
  PetGrimReaper() : AttackingPet("Prefabs/Pet/DeathSlashEffect", 25) {}

 private:
  void Enable() override;
  void Strike(Object& target) override;
};
