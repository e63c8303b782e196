// Heals a tenth of whoever steps on it, monsters too, and again every 2 seconds while he stays. It tells a new hero so.
#pragma once
#include <vector>
#include "hero/arrows/hits.h"

class MagicCircleHeal : public Component {
 public:
  int type = 0;   // 0 health, 1 mana, else both

 protected:
  void Wake() override;
  void Enable() override { MagicHealRoutine(); }
  void TriggerEnter(Collider& other) override;

 private:
  Routine MagicHealRoutine();
  void HealHero(class PlayerInfo& hero);
  void HealMonster(class MonsterInfo& monster) const;

  bool told = false;
  HitList attackedColList;                   // served since the last time
  std::vector<Ref<Object>> monHealEffects;   // seen on monsters
};
