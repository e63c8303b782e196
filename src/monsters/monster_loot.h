// The dice for what one dead enemy leaves. All chances are percents; most grow with the hero's luck.
#pragma once
#include <initializer_list>
#include "items/item_codes.h"
#include "monsters/monster_info.h"
#include "platform/objects/news.h"

struct LittleCame {};   // of a tower's boss

class MonsterLoot {
 public:
  explicit MonsterLoot(const MonsterInfo& monster);
  void OfPlainMonster();   // room_loot.cpp
  void OfSpecialMonster();
  void OfMiddleBoss();
  void OfTowerBoss();   // boss_loot.cpp
  void OfOtherBoss();
  void OfOtherWorldMonster();   // world_loot.cpp
  void OfChristmasMonster();
  void OfChristmasBoss();

  static double Roll();
  static bool Below(double chance) { return Roll() < chance; }
  void Drop(ItemCode item, int count = 1, int level = 1);
  bool Waited(const std::string& counter, double base, int step, int most = 1 << 30);   // each miss raises the next chance
  double Luck() const { return luck; }
  int ItemLevel() const { return itemLevel; }
  int PotionTier() const { return potionTier; }

 private:
  struct Choice {
    ItemCode item;
    double below;
  };
  struct Range {
    int rarity;
    double below;
  };

  // ---- one roll each
  void DropHere(ItemCode item) { Drop(item, 1, itemLevel); }   // of the level of this place
  bool OneOf(std::initializer_list<Choice> choices, bool here = false);
  void RollGear(ItemCode family, std::initializer_list<Range> ranges) { RollGear(family, Roll(), ranges); }
  void RollGear(ItemCode family, double roll, std::initializer_list<Range> ranges);   // of the enemy's tier
  void EitherGear(ItemCode first, ItemCode second);                                   // unique or, mostly, rare
  void EvilStone(int count = 1) { Drop(ItemCode::EvilStone00 + (tier + 13 * stageDifficulty), count); }
  void HealthPotion() { Drop(ItemCode::HpPotion0 + potionTier); }
  void ManaPotion() { Drop(ItemCode::MpPotion0 + potionTier); }

  // ---- rare things. Says whether it came; longWaited: it had been missing for some time
  struct Pity {
    bool came, longWaited;
  };
  Pity Wait(const std::string& counter, double base, int step, ItemCode item, int most = 1 << 30, int patience = 8);
  int WaitForGear(ItemCode family, int rarity, int step, int counterTier, int patience = 8);   // +1 came, -1 missed once more
  void ReinforceStones(int points, bool pairs = true);

  // ---- groups that several enemies share
  void EitherPotion();
  void SpecialPotions(double luck, bool elite);
  void FirstBow(int& uniques, int step);
  void Demons(double fangs, double emblem);
  void Energies(double part);
  void Jewels(std::initializer_list<Choice> first, std::initializer_list<Choice> second) { OneOf(first), OneOf(second); }
  void ShowDropsIfNothingCame(bool nothingCame, int floorsBelowTop);
  void TowersGear(int step, int& uniques);
  void TowerBossMaterials(int uniques, int step);
  void DungeonMaterials();
  void WorldBoss(int step);
  void Relics(std::initializer_list<ItemCode> relics, int step);
  void Jewelry(double unique, double legend);
  void DragonWorld();
  void DarkWorld();
  void StoneWorld();
  void CountQuest(int type);

  const MonsterInfo& monster;
  double luck = 1;
  int itemLevel = 1, potionTier = 0, tier = 0;                               // tier: of the gear it drops
  int stageDifficulty = 0, difficulty = 0, tower = 0, towerDifficulty = 0;   // difficulty: the enemy's own
};
