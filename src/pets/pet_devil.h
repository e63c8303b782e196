// The little devil shoots its laser, every 2 s at most.
#pragma once
#include "pets/attacking_pet.h"

class PetDevil : public AttackingPet {
 public:
  PetDevil() : AttackingPet("Prefabs/Pet/DevilLaser", 10) {}

 private:
  void Strike(Object& target) override;
};
