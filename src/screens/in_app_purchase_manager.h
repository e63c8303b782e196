// What the player owns from the store.
#pragma once
#include "platform/component.h"

class InAppPurchaseManager : public Component {
 public:
  bool haveRewardPass = false, haveAutoUsePotion = false;
  bool haveJoseonCharacter = false, haveHolyArcher0 = false, haveDarkArcher0 = false, haveGoldArcher0 = false, haveHolyArcher1 = false,
       haveDarkArcher1 = false, haveGoldArcher1 = false, haveRangerArcher = false, haveArcherGod = false, haveHalfMaskArcher = false,
       haveChristmasArcher = false;
  void BuyRangerArcher() { haveRangerArcher = true; }     // the reward for the third difficulty
};
