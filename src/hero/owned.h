// What the player owns for good. InAppPurchaseManager writes it.
#pragma once
#include "platform/objects/enum_names.h"
#include "platform/objects/news.h"

// By their models' numbers.
NAMED_ENUM(Costume, Archer, JoseonArcher, HolyArcher0, DarkArcher0, HolyArcher1, DarkArcher1, GoldenArcher0, GoldenArcher1, RangerArcher,
           ArcherGod, HalfMaskArcher, ChristmasArcher);

struct Owned {
  static inline bool haveRewardPass = false, haveAutoUsePotion = false;
  static inline bool haveJoseonCharacter = false, haveHolyArcher0 = false, haveDarkArcher0 = false, haveGoldArcher0 = false,
                     haveHolyArcher1 = false, haveDarkArcher1 = false, haveGoldArcher1 = false, haveRangerArcher = false,
                     haveArcherGod = false, haveHalfMaskArcher = false, haveChristmasArcher = false;
};
struct CostumeEarned {   // by felling its boss
  int model;
};
struct WorthSaving {};   // to the cloud, at once
