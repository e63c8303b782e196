// A slime run: a clock that pick-ups lengthen, ever more slimes around the hero, and what he earns until it stands still.
// It belongs to its floor: there is one while the hero is in a slime world.
#pragma once
#include "items/item_codes.h"
#include "platform/objects/big_int.h"
#include "platform/objects/found.h"
#include "platform/objects/news.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"

struct SlimeDungeonResultData {
  int startLevel = 1, endLevel = 1;
  float startExpPer = 0, endExpPer = 0;   // 0 to 100
  int maxTime = 0;                        // seconds it lasted
  BigInt earnedExp, earnedGold;
  int earnedVyre = 0;
  std::vector<std::pair<ItemCode, int>> earnedItems;   // with their counts, the first one first
};

class SlimeMonsterRegenSystem : public Component {
 public:
  static Ref<SlimeMonsterRegenSystem> Running() { return theOrNone<SlimeMonsterRegenSystem>(); }
  void SetRegenOn();
  void EndSlimeDungeon();
  void ForceExitRegen();   // without a result

  // ---- the clock
  void SetPlusSecItem(int seconds, vec2 place);   // 1, 3, 5 or 7; nothing comes while five of them lie there
  bool ValidateAndAddTime(int seconds);           // refuses what no pick-up gives
  bool GetCounting() const { return counter > 0; }
  float GetNowCounter() const { return counter; }
  float GetMaxTime() const { return static_cast<float>(result.maxTime); }

  // ---- what the slimes pay, by the jellies that were put in
  int GetExpMul100() const { return expMul100; }
  int GetGoldMul100() const { return goldMul100; }
  double GetDropPer() const { return dropPer; }
  int GetvyreLv() const { return vyreLv; }

  // ---- what it has brought in
  void AddEarnedGold(const BigInt& gold) { result.earnedGold += gold; }
  void AddEarnedVyre(int vyre) { result.earnedVyre += vyre; }
  void AddEarnedExp(const BigInt& exp) { result.earnedExp += exp; }
  void AddEarnedItem(ItemCode item, int count = 1);

 private:
  void Wake() override;
  void Destroyed() override;
  Routine StartCounting();
  Routine MonsterRegenRoutine();
  void SpawnWave() const;
  vec2 GetValidSpawnPosition(float minDist, float maxDist) const;
  void ShowTime() const;

  bool regenOn = false;
  float counter = 0;   // seconds left
  int expMul100 = 100, goldMul100 = 100, vyreLv = 0;
  double dropPer = 0;
  SlimeDungeonResultData result;
  Found<Object> clock{"Canvas/NormalPanel/MapCounter"};
  Found<Text> countTx{"Canvas/NormalPanel/MapCounter/Text"}, plusTimeTx{"Canvas/NormalPanel/MapCounter/PlusTime"};
};
