// A slime run: waves around the hero, a clock, and what the run has earned. On "SlimeRegenManager(Clone)" while there is one.
#pragma once
#include "platform/scene.h"

enum class ItemCode : int;

class SlimeMonsterRegenSystem : public Component {
 public:
  static Ref<SlimeMonsterRegenSystem> Running();          // none outside the slime dungeon
  void AddEarnedItem(ItemCode item, int count = 1);
  bool ValidateAndAddTime(int seconds);                   // refuses what no pick-up gives
};
