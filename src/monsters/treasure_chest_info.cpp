// The chest of a tower's floor and what lies in it.
#include "core/reward_levels.h"
#include "hero/loot/drop_item_info.h"
#include "monsters/chest_info.h"
#include "monsters/monster_loot.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

using enum ItemCode;

COMPONENT(TreasureChestInfo, FIELDS(), OPERATIONS());

void TreasureChestInfo::SetMonster(bool elite, bool haveItem) {
  ChestInfo::SetMonster(elite, haveItem);
  Find("DropItemInfo")->Get<DropItemInfo>()->itemInfo = ItemInfo::New(1, TreasureChest, 1);   // who stands near finds it like an item
  haveBasicItems.clear();
  havePlusItems.clear();
  adsChk = false;
  // Set before the early return, and before the gold sets below, which are scaled from it.
  haveGolds = Gold();
  if (!haveItem) return;
  // The upper bound of RandomInt is left out, so this extra set is equipment; the next line can
  // also draw a potion.
  if (RandomInt(0, 100) < 20) SettingItem(RandomInt(BowAndArmor, Potion), haveBasicItems, false);
  SettingItem(RandomInt(BowAndArmor, GoldSet), haveBasicItems, false);
  SettingItem(GoldSet, haveBasicItems, false);
  if (RandomInt(0, 100) < 10) SettingItem(VyreSet, haveBasicItems, false);
  // The second list gets one set of each sort at once, but DropRewards hands it out only when
  // adsChk is set.
  for (int type : {RandomInt(BowAndArmor, Potion), int{Potion}, int{GoldSet}, int{VyreSet}}) SettingItem(type, havePlusItems, true);
  // Told last, when both lists are filled.
  Tell(ChestReady{this});
}

void TreasureChestInfo::SettingItem(int type, ItemSets& sets, bool plus) {
  if (type == BowAndArmor || type == RingAndArmor) {
    sets.push_back(Equipment(type == RingAndArmor, plus));
  } else if (type == Potion) {
    ItemCode first = RandomInt(0, 100) < 50 ? HpPotion0 : MpPotion0;
    double roll = MonsterLoot::Roll();
    // The plus list gives 5, 6 or 7 potions at 60, 30 and 10 percent, the basic one 2 or 3 at 80
    // and 20.
    int count = plus ? (roll < 60 ? 5 : roll < 90 ? 6 : 7) : roll < 80 ? 2 : 3;
    sets.push_back({first + MonsterLoot(*this).PotionTier(), count});
  } else if (type == GoldSet) {
    BigInt gold = haveGolds.Scaled(plus ? RandomFloat(4.2f, 4.5f) : RandomFloat(0.7f, 0.9f));
    // The finished amount chooses the code: 2,500 gold times 4.2 is 10,500 and takes GoldSet1,
    // times 0.9 it is 2,250 and takes GoldSet0.
    sets.push_back({gold < 10'000 ? GoldSet0 : GoldSet1, gold});
  } else if (type == VyreSet) {
    int vyres = static_cast<int>(Vyres(plus) * (plus ? RandomFloat(1, 1.1f) : RandomFloat(0.95f, 1.05f)));
    sets.push_back({vyres < 20 ? VyreSet0 : VyreSet1, vyres});
  }
}
ChestInfo::ItemSet TreasureChestInfo::Equipment(bool ring, bool plus) const {
  // Two separate rolls, so the family doesn't sway the rarity, apart from the slightly different
  // bounds for bows.
  double kind = MonsterLoot::Roll(), roll = MonsterLoot::Roll();
  ItemCode family = kind < 30   ? (ring ? Ring0000 : Bow0000)
                    : kind < 50 ? Armor0000
                    : kind < 70 ? Head0000
                    : kind < 90 ? Shoes0000
                                : Earring0000;
  bool bow = family == Bow0000;
  // Basic sets give rarity 0, 1 and 2 at 25, 74 and 1 percent. Plus sets start at 1: a bow splits
  // 92, 7.6 and 0.4, the rest 90, 9.5 and 0.5.
  int rarity = plus ? (roll < (bow ? 92 : 90) ? 1 : roll < (bow ? 99.6 : 99.5) ? 2 : 3) : roll < 25 ? 0 : roll < 99 ? 1 : 2;
  // One plus set in a hundred becomes jewels; difficulty 4 gives 1 to 3 of them.
  if (plus && RandomInt(0, 100) == 99) return {JewelOfPotential + RandomInt(0, 3), 1 + RandomInt(0, nowTowerStatus.difficult / 2 + 1)};
  return {Gear(family, rarity, monTower), 1};
}
int TreasureChestInfo::Vyres(bool plus) const {
  int tower = static_cast<int>(nowTowerStatus.type), k = nowTowerStatus.difficult;
  // Tower 3 gives 26 at difficulty 0 and 62 at difficulty 2; from difficulty 3 the tower no longer
  // counts.
  if (plus) return k == 0 ? 2 * tower + 20 : 13 * (k + 1) + 20 + (k < 3 ? tower : 0);
  static constexpr int basic[] = {5, 18, 24, 31, 37};
  // Beyond the table it grows by one every two levels: 44 at 5, 46 at 9. The check also keeps the
  // index below in range.
  if (k > 4) return 44 + (k - 5) / 2;
  return basic[k] + (k == 0 ? tower : k < 3 ? tower / 2 : 0);
}

void TreasureChestInfo::ForceKillAndOpen(bool ads) {
  if (!isAlive) return;
  // Set before the death is started, because DropRewards reads it.
  adsChk = ads;
  DeadMonster();
}
void TreasureChestInfo::DropRewards() {
  MonsterLoot loot(*this);
  int itemLevel = CompressLevel(level);
  if (curHP <= 0) {   // broken by force
    // Two stacks of 2 or 3 stones and two of 1 to 3. Breaking the chest also unlocks the plus list
    // through adsChk.
    for (int least : {2, 2, 1, 1}) loot.Drop(EvilStone00 + (monTower + 13 * difficultItem), RandomInt(least, 4));
    loot.Drop(RedKey);
    adsChk = true;
  }
  Give(loot, haveBasicItems, 3, itemLevel, 0);
  if (adsChk) Give(loot, havePlusItems, 3, itemLevel, 0);
  Tell(ChestReady{});
}
