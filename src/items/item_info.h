// One item: a piece of equipment, or a stack of a material or usable item. Its code gives what it is; the rest is rolled when it is
// made and changed by upgrades, grade resets and jewels.
//
//   ItemPtr bow = ItemInfo::New(50, Item::Bow0000 + 3009, 1);     a legend bow of level 50
//
// Containers, drops and screens hold the same item by its pointer; none is nullptr.
#pragma once
#include <glm/vec4.hpp>
#include <memory>
#include <string>
#include "core/change_long_to_short_string.h"
#include "items/item_codes.h"
#include "items/shared_array.h"
#include "platform/objects/json_fwd.h"

class ItemInfo;
enum class SkillName : int;   // skill_names.h
using ItemPtr = std::shared_ptr<ItemInfo>;
using ItemInfoSave = ItemInfo;   // the cloud keeps the same fields

class ItemInfo {
 public:
  static constexpr int hpRecovery[] = {50, 140, 360, 850, 1800, 4000, 9000, 20000, 50000};   // by potion
  static constexpr int mpRecovery[] = {30, 70, 160, 360, 800, 2000, 4500, 10000, 25000};
  using Item = ItemCode;
  using ItemType = ::ItemType;
  using EquipmentType = ::EquipmentType;
  using ItemOption = ::ItemOption;
  using Vector2Long = ChangeLongToShortString::Vector2Long;
  static constexpr int nowVersionNum = 10, maxLevel = 660, gradeTypeNum = 5, resetSpecialGradeTypeNum = 6, maxPlusOptionNum = 3;
  static constexpr int specialOptionStart = 1000, specialOptionEnd = 1102;

  // Options of equipment in order: a weapon's Skill, the main stat (Attack or Defence; none on jewellery), the main option, which
  // names the item and is larger, and further ones. Materials and usable items have one option, Number, the stack's count.
  Item item = Item::None;
  ItemType itemType = ItemType::Unknown;
  EquipmentType equipType = EquipmentType::None;
  int itemLevel = 0;   // the shown level + the effective rarity
  int itemOptionNum = 0;
  SharedArray<ItemOption> itemOptions;
  SharedArray<int> itemOptionValues;   // a weapon's skill, or a stack's count
  SharedArray<int64_t> equipmentOptionValues;
  SharedArray<int> itemOptionGrades;   // 0 to 5
  int costType = 0;                    // 0 gold, 1 Vyre, -1 can't be sold
  int64_t costGold = 0;                // for one piece
  int costVyre = 0;
  bool isLock = false;
  int versionNum = 0;
  SharedArray<int> gradeLocks;
  int plusOptionNum = 0;
  SharedArray<ItemOption> plusOptions;
  SharedArray<int64_t> plusOptionValues;
  SharedArray<int> plusOptionGrades;
  int rarityUp = 0;   // 1 once a unique item was raised to a legend

  // ---- by code
  static ItemType GetItemType(Item);
  static EquipmentType GetItemEquipmentType(Item);
  static int ItemRarity(Item);                            // 0 normal, 1 rare, 2 unique, 3 legend
  static int IsPotionType(Item);                          // 0 health, 1 mana, 2 elixir, 3 another usable item, 4 none
  static std::string GetItemPath(Item);                   // its picture below "Images/"
  static int JellyGrade(Item);                            // 0 to 4; -1: it is no slime jelly
  static std::string GetFixedBaseWeaponSkillName(Item);   // the skill every bow of that code has
  static std::string GetWeaponSkillName(Item);            // the same for the player
  static bool IsSpecialOption(ItemOption op) {
    return static_cast<int>(op) >= specialOptionStart && static_cast<int>(op) <= specialOptionEnd;
  }
  static bool IsAttribute(ItemOption);   // a special option that is there or not: its value is 1

  // ---- making one
  static ItemPtr New(int itemLv, Item, int num);
  void SettingItem(int itemLv, Item, int num);   // itemLv: the shown level of equipment; num: the count of a stack
  void SettingBasicNormalBow() { SettingBasicWeapon(Item::Bow0000); }
  void SettingBasicNormalSword() { SettingBasicWeapon(Item::Sword0000); }
  ItemPtr ItemInfoClone() const { return std::make_shared<ItemInfo>(*this); }
  void ItemGetOkInitSetting();   // taken: whoever still holds it sees no item

  // ---- asking
  bool ItemSetOk() const { return item != Item::None; }
  Item GetItemInfo() const { return item; }
  ItemType GetItemType() const { return itemType; }
  EquipmentType GetItemEquipmentType() const { return equipType; }
  std::string GetItemPath() const;
  int ThisItemRarity() const { return ItemRarity(item) + rarityUp; }   // a raised unique counts as legend
  int GetItemLevel() const { return itemLevel - ThisItemRarity(); }
  int GetOptionNum() const { return itemOptionNum; }
  int GetItemHaveOptionNum() const { return itemOptionNum; }
  int GetPlusHaveOptionNum() const { return plusOptionNum; }
  ItemOption GetItemMainOption() const;    // End: none
  ItemOption GetItemOption(int n) const;   // base options, then plus options; End past them
  ItemOption GetPlusOption(int n) const;
  int64_t GetItemOptionValue(int n) const;
  int64_t GetItemOptionValue(ItemOption) const;         // of the first such option; Number: the stack's count
  int64_t GetAmountItemOptionValue(ItemOption) const;   // of all, plus options too
  int64_t GetPlusOptionValue(int n) const;
  int64_t GetPlusOptionValue(ItemOption) const;
  Vector2Long GetOptionMinAndMax(int n) const;   // what the option can be at the lowest and the highest grade
  bool FirstOptionCheck(int n) const;            // none before it is of its kind
  int CheckSpecialOption() const;                // where the first special option is; -1: there is none
  std::string GetSkillName() const;
  int GetGrade(int n) const;
  int GetBaseOptionGrade() const;   // of the main stat

  bool GetLock() const { return isLock; }
  void SetLock(bool lock) { isLock = lock; }
  bool GetGradeLock(int n);
  void SetGradeLock(int n, bool);
  int GetChangeableOptionGrade();          // how many options a grade reset changes
  int GetImpossibleOptionGrade();          // and how many are locked against it
  bool CheckLegendOptionLockNoploblem();   // a grade reset can lose no legend grade

  // ---- stacks; nowNum is the count the caller saw
  void PlusItemNumber(int nowNum, int getNum);
  bool UseItemNumber(int nowNum, int useNum);

  // ---- changes
  int HighestUpgrade() const;               // some levels ahead of the best floor that was cleared; from 200 on it takes stones instead
  bool UpgradeThisItem(int lv);             // lv: the shown level the caller saw
  ItemPtr GetUpgradeThisItemInfo() const;   // how it would be, only to show
  bool ChangeGradeAndOptions();
  bool PlusOptionPossible() const { return plusOptionNum < maxPlusOptionNum; }
  int SetPlusOptionOne();   // these three return the changed option's place, 0: refused
  int ChangePlusOptionOne();
  int ChangeBasicOptionOne();
  int UpgradeItemRarity(int nowRarity, int opNum, int plusNum);   // the new number of options, -1: refused

  // ---- texts and prices
  std::string GetItemName() const;   // in the colour of its rarity
  std::string GetItemInfoContents() const;
  std::string GetItemTypeName() const;
  static std::string GetItemOptionName(ItemOption);
  static std::string GetItemOptionValueString(int64_t value, ItemOption);
  std::string GetPlusOptionValueString(int n) const;
  std::string GetGradeString(int n) const;     // of option n
  static std::string GetGradeStr(int grade);   // of slime jellies
  glm::vec4 GetGradeColor(int n) const;
  int GetCostType() const { return costType; }
  double SaleShare() const { return GetItemLevel() * -0.00005 + 0.10005; }   // of its price: what it sells for
  int64_t GetCostGold(int n) const { return costGold * Pieces(n); }          // n < 1: the whole stack
  int64_t GetCostVyre(int n) const { return int64_t{costVyre} * Pieces(n); }
  int64_t GetSettingCostGold() const;   // what it is worth; the first bow is given away for less
  void ForceSetCost();

  // ---- saves
  Json ToJson() const;
  static ItemPtr FromJson(const Json&);   // checked and brought to this version; none for an empty record
  ItemInfoSave GetThisItemInfoSave() const { return *this; }
  void SetThisItemInfoSave(const ItemInfoSave& saved) { *this = saved; }
  void ForceSetAbilitys();          // records from before option values had 64 bits
  void ForceSetVersionAbilitys();   // records of older versions

  // ---- what an option is worth and which kinds turn up
  static int64_t GetItemOptionNumWeaponAttack(int itemLv, int rarity, int grade);
  static int64_t GetItemOptionNumArmorDefence(int itemLv, int rarity, int grade);
  static int64_t GetItemOptionNumHeadAndShoesDefence(int itemLv, int rarity, int grade);
  int64_t GetItemOptionNum(ItemOption, int lv, int grade, bool subOption, bool plusOption) const;   // lv: the stored level

  static double TowerFactor(int level);                                 // how wealth grows with the towers
  bool HasBefore(int position, ItemOption from, ItemOption to) const;   // an earlier option of these kinds
  int FirstRandomOption() const;                                        // the main option's place

 private:
  void SettingEquipment(int itemLv);
  void SettingBasicWeapon(Item);
  static SkillName FixedSkill(Item);
  int OptionCount(int rarity, int now) const;
  ItemOption RollOption(int position) const;
  void RollInto(int position);
  int64_t MainStat(int grade) const;   // Attack or Defence at its level and rarity
  void Recompute();                    // all values, for its kinds, grades, level and rarity
  void RecomputeMainStat();
  void RecomputeOption(int n);
  void RecomputePlusOptions();
  void RollPlusOption(int n);
  void NeedGradeLocks();
  bool Mend();
  int64_t Pieces(int n) const;
  int GetSettingCostType() const;
  int GetSettingCostVyre() const;
};
