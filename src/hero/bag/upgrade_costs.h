// What the blacksmith asks, and how far he goes.
#pragma once
#include "items/item_info.h"

class UpgradeCosts {
 public:
  struct UpgradeCost {   // below 1: that part is not charged
    BigInt gold = -1;
    int vyre = -1, stone = -1;
    bool isPossible = false;
  };
  static UpgradeCost GetUpgradeCost(const ItemPtr& item);   // as shown
  static bool CheckItemPossible(const ItemPtr& item);       // and the hero can pay that
  static BigInt GetGoldMultiplier(int lv, const BigInt& baseCost);
  static int GetVyreMultiplier(int lv, int baseCost);
  static int GetReinforceStoneAmount(int lv);

 protected:
  static bool TakesStones(const ItemInfo&);
  static UpgradeCost Price(const ItemInfo&, int plainItemPercent);
  static UpgradeCost Charge(const ItemInfo&);       // what is really paid
  static const char* Missing(const UpgradeCost&);   // what the hero has too little of: a text's key, none for nothing
};
