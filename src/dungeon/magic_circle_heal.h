// Heals a tenth of whoever steps on it, and again every 2 seconds while he stays.
#pragma once
#include <vector>
#include "platform/collider.h"

class MagicCircleHeal : public Component {
 public:
  int type = 0;                                            // 0 health, 1 mana, else both

 protected:
  void Enable() override { MagicHealRoutine(); }
  void TriggerEnter(Collider& other) override;

 private:
  Routine MagicHealRoutine();
  void HealHero(class PlayerInfo& hero);

  std::vector<Ref<Collider>> attackedColList;              // served since the last time
};
