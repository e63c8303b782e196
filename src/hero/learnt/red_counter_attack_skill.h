// The answer of some armours to a hit: a wave that gives back a multiple of its damage.
#pragma once
#include "hero/learnt/mana_wave_char_skill.h"

class RedCounterAttackSkill : public ManaWaveCharSkill {
 public:
  RedCounterAttackSkill() : ManaWaveCharSkill({3200, 0}) {}
  void SetManaWave(BigInt dam, int armorLevel);   // dam: as the hit brought it, before defence

 private:
  BigInt Damage() const override;
  void Disable() override { damage = 0; }
  BigInt damage;
  double lvMul = 1;
};
