// A treasure chest is an enemy that only stands there. Each hit opens it a little, however hard it was.
//
//   TreasureChestInfo         of a tower's floor: can also be opened by hand, with an advertisement to its full contents
//   SpecialTreasureChestInfo  the prize of a goddess dungeon
#pragma once
#include "items/item_codes.h"
#include "monsters/monster_action.h"
#include "monsters/monster_info.h"
#include "platform/objects/news.h"

class MonsterLoot;

class ChestInfo : public MonsterInfo {
 public:
  struct ItemSet {   // num: how many, or how much gold or Vyre
    ItemCode item;
    BigInt num;
  };
  using ItemSets = std::vector<ItemSet>;
  void SetMonster(bool elite, bool haveItem) override;   // monster_numbers.cpp
  void TakenDamage(BigInt dam, vec2 direc, bool skill, bool frozen, Ref<Object> attacker) override;

 protected:
  explicit ChestInfo(bool special) : special(special) {}
  Routine DeathRoutine() override;
  bool Fights() const override { return false; }
  BigInt Gold() const;
  void SetOpen(bool open);
  // Gold and Vyre fly out as three balls: two of one part each and the rest.
  void Give(MonsterLoot& loot, const ItemSets& sets, int parts, int itemLevel, int levelSpread);

 private:
  const bool special;
};

struct ChestReady {   // none: it is open
  Ref<class TreasureChestInfo> chest;
};

class TreasureChestInfo : public ChestInfo {
 public:
  TreasureChestInfo() : ChestInfo(false) {}
  void SetMonster(bool elite, bool haveItem) override;
  void ForceKillAndOpen(bool ads);   // by hand. ads: with the second list
  const ItemSets& GetHaveBasicItemInfo() const { return haveBasicItems; }
  const ItemSets& GetHavePlusItemInfo() const { return havePlusItems; }

 private:
  enum Kind { BowAndArmor, RingAndArmor, Potion, GoldSet, VyreSet };
  void SettingItem(int type, ItemSets& sets, bool plus);
  ItemSet Equipment(bool ring, bool plus) const;
  int Vyres(bool plus) const;
  void DropRewards() override;

  ItemSets haveBasicItems, havePlusItems;
  bool adsChk = false;   // the second list comes out too
};

class SpecialTreasureChestInfo : public ChestInfo {
 public:
  SpecialTreasureChestInfo() : ChestInfo(true) {}
  void SetMonster(bool elite, bool haveItem) override;
  const ItemSets& GetHaveItemInfo() const { return haveItems; }

 private:
  void SettingItem();
  void DropRewards() override;

  ItemSets haveItems;
};

class TreasureChestAction : public MonsterAction {
 protected:
  Routine CheckPattern() override;
};
