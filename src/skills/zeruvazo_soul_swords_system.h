// On a costume: up to five spectral swords hang behind the hero and dash, one at a time, into the nearest monster.
#pragma once
#include <array>
#include "platform/objects/object.h"

class SoulSwordScript;

class ZeruvazoSoulSwordsSystem : public Component {
 private:
  static constexpr int soulSwordMaxNum = 5;
  void Enable() override;
  void Disable() override;
  Routine CreateSwordCheckRoutine();
  Routine CheckAutoAttack();
  std::array<Ref<SoulSwordScript>, soulSwordMaxNum> soulSwords;
};
