/*
 * Sorts item codes into types, slots, rarities and pictures by comparing them with fixed ranges,
 * and answers questions about a made item's options, grades and stack count. Options are reached
 * through one index, base options first and plus options after them, with End past both. Grade
 * locks get their array when they are first asked for. The stack calls change a count only if it
 * is still the one the caller saw.
 */
#include "items/item_info.h"
#include "items/skill_names.h"

using Item = ItemInfo::Item;
static int CodeOf(Item item) { return static_cast<int>(item); }

// ---- by code
ItemType ItemInfo::GetItemType(Item item) {
  // A code inside a range still counts as unknown if the name table lacks it. The next line needs
  // ItemCode to stay in order: materials, then usable items, then equipment.
  if (item == Item::None || item == Item::End || !NamesOf(item).Has(CodeOf(item))) return ItemType::Unknown;
  return item < Item::HpPotion0 ? ItemType::Material : item < Item::Sword0000 ? ItemType::UsingItem : ItemType::Equipment;
}
EquipmentType ItemInfo::GetItemEquipmentType(Item item) {
  using enum ::EquipmentType;
  if (item < Item::Sword0000 || item >= Item::End) return None;
  if (item < Item::Armor0000) return Weapon;
  if (item < Item::Ring0000) return item < Item::Head0000 ? Armor : item < Item::Shoes0000 ? Head : Shoes;
  return item < Item::Necklace0000 ? Ring : item < Item::Earring0000 ? Necklace : Earring;
}
int ItemInfo::ItemRarity(Item item) {
  // The thousands digit holds the rarity: a code ending in 3009 gives 3009 / 1000 = 3. Digits 4 to
  // 9 count as normal.
  const int digit = CodeOf(item) % 10000 / 1000;
  return digit <= 3 ? digit : 0;
}
int ItemInfo::IsPotionType(Item item) {
  if (GetItemType(item) != ItemType::UsingItem) return 4;
  const int group = CodeOf(item) / 100 * 100;
  return group == 20000 ? 0 : group == 20100 ? 1 : group == 21000 ? 2 : 3;
}
bool ItemInfo::IsAttribute(ItemOption op) {
  return op == ItemOption::DontFrozen || op == ItemOption::RedCounterAttack || op == ItemOption::FireArmor ||
         op == ItemOption::Resurrection || (op >= ItemOption::OverCritical && op < ItemOption::End);
}

// Evil stones of one tower share a picture, so do the tokens of one world.
static Item PictureOf(Item item) {
  if (item >= Item::EvilStone00 && item <= Item::EvilStone142) return Item::EvilStone00 + (item - Item::EvilStone00) % 13;
  if (item >= Item::OtherWorldItem && item <= Item::OtherWorldItem9) return Item::OtherWorldItem;
  if (item >= Item::OtherWorldItem00 && item < Item::OtherWorldItem00 + 50)
    return Item::OtherWorldItem00 + (item - Item::OtherWorldItem00) / 10 * 10;
  return item;
}
static std::string PathOf(Item item, ItemType type, EquipmentType slot) {
  // One caller derives type and slot from the code, the other passes the stored fields; the code
  // is checked either way.
  if (type == ItemType::Unknown || ItemInfo::GetItemType(item) == ItemType::Unknown) return "Unkwon/None";
  if (type != ItemType::Equipment) return NameOf(type) + "/" + NameOf(PictureOf(item));
  return slot == EquipmentType::None ? "Unkwon/None" : NameOf(type) + "/" + NameOf(slot) + "/" + NameOf(item);
}
int ItemInfo::JellyGrade(Item item) {
  for (int grade = 0; grade < 5; ++grade)
    if (item >= SlimeJelly(grade, 0) && item <= SlimeJelly(grade, 4)) return grade;
  return -1;
}
std::string ItemInfo::GetItemPath(Item item) { return PathOf(item, GetItemType(item), GetItemEquipmentType(item)); }
std::string ItemInfo::GetItemPath() const { return PathOf(item, itemType, equipType); }

// ---- options. They are read as one list: the base options, then the plus options.
ItemOption ItemInfo::GetPlusOption(int n) const { return n >= 0 && n < plusOptionNum ? plusOptions[n] : ItemOption::End; }
ItemOption ItemInfo::GetItemOption(int n) const {
  if (n < 0) return ItemOption::End;
  // With three base options and two plus options, 3 reads the first plus option and 5 gives End.
  return n < itemOptionNum ? itemOptions[n] : GetPlusOption(n - itemOptionNum);
}
// A weapon has its skill and Attack in front, armour slots have Defence, jewellery has nothing.
// The comparison needs Armor, Head and Shoes to come before the jewellery slots in EquipmentType.
int ItemInfo::FirstRandomOption() const { return equipType == EquipmentType::Weapon ? 2 : equipType <= EquipmentType::Shoes ? 1 : 0; }
ItemOption ItemInfo::GetItemMainOption() const {
  // A normal armour has Defence as its one option, so 1 >= 1 and there is no main option.
  if (itemType != ItemType::Equipment || FirstRandomOption() >= itemOptionNum) return ItemOption::End;
  return itemOptions[FirstRandomOption()];
}

int64_t ItemInfo::GetItemOptionValue(int n) const {
  if (n < 0 || n >= itemOptionNum) return 0;
  // Counts and skills are kept in the int array, which on a weapon has one element; the other
  // values of equipment are in the 64-bit array.
  const bool small = itemType != ItemType::Equipment || (equipType == EquipmentType::Weapon && n == 0);
  return small ? itemOptionValues[n] : equipmentOptionValues[n];
}
int64_t ItemInfo::GetItemOptionValue(ItemOption option) const {
  for (int i = 0; i < itemOptionNum; ++i)
    if (itemOptions[i] == option) return GetItemOptionValue(i);
  return 0;
}
int64_t ItemInfo::GetPlusOptionValue(int n) const { return n >= 0 && n < plusOptionNum && plusOptionValues ? plusOptionValues[n] : 0; }
int64_t ItemInfo::GetPlusOptionValue(ItemOption option) const {
  for (int i = 0; i < plusOptionNum; ++i)
    if (plusOptions[i] == option) return GetPlusOptionValue(i);
  return 0;
}
int64_t ItemInfo::GetAmountItemOptionValue(ItemOption option) const {
  int64_t sum = 0;
  // Adds by place, since the lookup by kind stops at the first match and would miss repeats.
  for (int i = 0; i < itemOptionNum; ++i) sum += itemOptions[i] == option ? GetItemOptionValue(i) : 0;
  for (int i = 0; i < plusOptionNum; ++i) sum += plusOptions[i] == option ? GetPlusOptionValue(i) : 0;
  return sum;
}
bool ItemInfo::FirstOptionCheck(int n) const {
  if (GetItemOption(n) == ItemOption::End) return false;
  for (int i = 0; i < n; ++i)
    if (GetItemOption(i) == GetItemOption(n)) return false;
  return true;
}
int ItemInfo::CheckSpecialOption() const {
  // A result of itemOptionNum or more means a plus option, at the result less itemOptionNum.
  for (int i = 0; i < itemOptionNum + plusOptionNum; ++i)
    if (IsSpecialOption(GetItemOption(i))) return i;
  return -1;
}
std::string ItemInfo::GetSkillName() const {
  for (int i = 0; i < itemOptionNum; ++i)
    if (itemOptions[i] == ItemOption::Skill) return NameOf(static_cast<SkillName>(GetItemOptionValue(i)));
  return "";
}

// ---- grades
int ItemInfo::GetGrade(int n) const { return n >= 0 && n < itemOptionNum ? itemOptionGrades[n] : -1; }
int ItemInfo::GetBaseOptionGrade() const {
  const int stat = equipType == EquipmentType::Weapon ? 1 : 0;
  return itemType == ItemType::Equipment ? GetGrade(stat) : -1;
}
void ItemInfo::NeedGradeLocks() {
  // A short array is replaced whole, so locks held in it are dropped. Both lock calls come here
  // first, and reading a lock can thus change the item.
  if (gradeLocks.size() < itemOptionNum) gradeLocks = SharedArray<int>(itemOptionNum);
}
bool ItemInfo::GetGradeLock(int n) {
  NeedGradeLocks();
  return n >= 0 && n < itemOptionNum && gradeLocks[n] == 1;
}
void ItemInfo::SetGradeLock(int n, bool lock) {
  NeedGradeLocks();
  if (n >= 0 && n < itemOptionNum) gradeLocks[n] = lock;
}
int ItemInfo::GetChangeableOptionGrade() {
  int open = 0;
  // Skill is left out whether it is locked or not, so this count and the locked one add up to the
  // options without it.
  for (int i = 0; i < itemOptionNum; ++i) open += itemOptions[i] != ItemOption::Skill && !GetGradeLock(i);
  return open;
}
int ItemInfo::GetImpossibleOptionGrade() {
  int locked = 0;
  for (int i = 0; i < itemOptionNum; ++i) locked += itemOptions[i] != ItemOption::Skill && GetGradeLock(i);
  return locked;
}
bool ItemInfo::CheckLegendOptionLockNoploblem() {
  for (int i = 0; i < itemOptionNum; ++i)
    if (itemOptions[i] != ItemOption::Skill && !GetGradeLock(i) && itemOptionGrades[i] == 5) return false;
  return true;
}

// ---- stacks
static int StackOf(const ItemInfo& item, int count) {   // the place of that count
  // If the count went from 20 to 18 in the meantime, a caller that still says 20 finds no place,
  // and nothing is changed.
  for (int i = 0; i < item.itemOptionNum && item.itemType != ItemType::Equipment; ++i)
    if (item.itemOptions[i] == ItemOption::Number && item.itemOptionValues[i] == count) return i;
  return -1;
}
void ItemInfo::PlusItemNumber(int nowNum, int getNum) {
  if (int at = StackOf(*this, nowNum); at >= 0) itemOptionValues[at] += getNum;
}
bool ItemInfo::UseItemNumber(int nowNum, int useNum) {
  const int at = StackOf(*this, nowNum);
  if (nowNum < useNum || at < 0) return false;
  // A stack that reaches 0 is not removed here; ItemList::Take erases used-up entries itself and
  // calls this only to take a part.
  itemOptionValues[at] -= useNum;
  return true;
}

void ItemInfo::ItemGetOkInitSetting() {
  ItemInfo empty;
  // Slot, cost type and version outlive the reset. The assignment goes into the same object, so
  // every pointer to it sees the change.
  empty.equipType = equipType, empty.costType = costType, empty.versionNum = versionNum;
  *this = empty;
}
