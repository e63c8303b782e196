// How much gold the store's packs hold: it follows the stage after the best one that was cleared.
#pragma once
#include "platform/objects/big_int.h"

struct GoldPack {
  static constexpr int units[] = {95, 220};   // of the small and the large pack
  // granted: what is given. What is announced before is less at the two highest difficulties.
  explicit GoldPack(bool granted);
  BigInt Amount(int pack) const;
  int tower = 0, difficulty = 0, floor = 0;

 private:
  BigInt worth;   // of a unit, before the tower's share
};
