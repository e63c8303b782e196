// What a slime run has brought in: counted up before the player, then the way home.
#pragma once
#include <utility>
#include <vector>
#include "items/item_codes.h"
#include "platform/big_int.h"
#include "platform/scene.h"

struct SlimeDungeonResultData {
  int startLevel = 1, endLevel = 1;
  float startExpPer = 0, endExpPer = 0;                   // 0 to 100
  int maxTime = 0;                                        // seconds it lasted
  BigInt earnedExp, earnedGold;
  int earnedVyre = 0;
  std::vector<std::pair<ItemCode, int>> earnedItems;      // with their counts, the first one first
};

class SlimeDungeonResultUI : public Component {
 public:
  void ShowResult(SlimeDungeonResultData data);
  void OnCloseClick();

 private:
  Routine ShowResultAnimation(SlimeDungeonResultData data);
  static void ShowProgress(const SlimeDungeonResultData& data, double part);
  static void ShowItems(const SlimeDungeonResultData& data);
};
