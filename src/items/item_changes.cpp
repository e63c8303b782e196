// What becomes of an item after it was made: upgrades, grade resets, jewels, and records of older versions.
#include "core/stage_manager.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"

// ---- values follow the kind, the grade, the level and the rarity
void ItemInfo::RecomputeMainStat() {
  // The main stat sits just before the first random option. If that is option 0, stat becomes -1
  // and the test below skips the item.
  const int stat = FirstRandomOption() - 1;
  const ItemOption kind = equipType == EquipmentType::Weapon ? ItemOption::Attack : ItemOption::Defence;
  // The kind is checked too: a slot that holds neither Attack for a weapon nor Defence for other
  // gear keeps its value.
  if (stat >= 0 && stat < itemOptionNum && itemOptions[stat] == kind) equipmentOptionValues[stat] = MainStat(itemOptionGrades[stat]);
}
void ItemInfo::RecomputeOption(int n) {
  // The fourth argument is false for the first random option alone. If that is slot 2, slot 2
  // passes false and slot 3 passes true.
  equipmentOptionValues[n] = GetItemOptionNum(itemOptions[n], itemLevel, itemOptionGrades[n], n != FirstRandomOption(), false);
}
void ItemInfo::RecomputePlusOptions() {
  for (int i = 0; i < plusOptionNum; ++i)
    plusOptionValues[i] = GetItemOptionNum(plusOptions[i], itemLevel, plusOptionGrades[i], true, true);
}
void ItemInfo::Recompute() {
  RecomputeMainStat();
  // Starts behind the main stat, which has its own formula and would be overwritten by
  // RecomputeOption.
  for (int i = FirstRandomOption(); i < itemOptionNum; ++i) RecomputeOption(i);
  RecomputePlusOptions();
}

// ---- the blacksmith's upgrade
int ItemInfo::HighestUpgrade() const {
  static constexpr int ahead[] = {3, 5, 10};
  const int difficult = StageManager::FrontierStage(2).difficult;
  // This must stay ahead of the lookup below, since ahead has entries for difficulties 0 to 2
  // only.
  if (GetItemLevel() >= 200 || difficult > 2) return maxLevel;
  // With a stored high level of 40, difficulty 1 and rarity 2, the limit is 40 + 5 + 6 = 51.
  return StageManager::StoredHighLevel() + ahead[difficult] + (ThisItemRarity() >= 2 ? 6 : 0);
}
bool ItemInfo::UpgradeThisItem(int lv) {
  // lv is the level the caller believes the item has. A request repeated with the old number, say
  // 12 after the item went to 13, is refused and does not upgrade twice.
  if (itemType != ItemType::Equipment || lv != GetItemLevel() || lv >= HighestUpgrade()) return false;
  // The level goes up first, because the values, and then the costs, are worked out for the new
  // one.
  ++itemLevel;
  Recompute();
  costGold = GetSettingCostGold(), costVyre = GetSettingCostVyre();
  return true;
}
// Builds a preview one level higher and leaves the item alone. HighestUpgrade is not asked, so a
// preview exists even at the limit; what is not equipment gives null.
ItemPtr ItemInfo::GetUpgradeThisItemInfo() const {
  if (itemType != ItemType::Equipment) return nullptr;
  ItemPtr next = ItemInfoClone();
  ++next->itemLevel;
  next->itemOptionValues = itemOptionValues ? itemOptionValues.With(itemOptionValues.size()) : itemOptionValues;
  // Recompute writes into the value arrays, so the preview takes its own through With before that
  // call.
  next->equipmentOptionValues = equipmentOptionValues.With(itemOptionNum);
  if (plusOptionNum) next->plusOptionValues = plusOptionValues.With(plusOptionNum);
  next->isLock = false, next->versionNum = 0;
  next->Recompute();
  return next;
}

// ---- grades
static int RollResetGrade() {
  const int draw = RandomInt(0, 1000);
  // Out of 1000 draws 235 give grade 0, 200 each give 1, 2 and 3, 150 give 4 and 15 give 5. The
  // test for 5 comes before 4: a draw of 840 gives 5, one of 900 gives 4.
  return draw < 235 ? 0 : draw < 435 ? 1 : draw < 635 ? 2 : draw < 835 ? 3 : draw < 850 ? 5 : 4;
}
bool ItemInfo::ChangeGradeAndOptions() {
  // All grades are rolled before any value is computed, since values depend on them. Locked slots
  // keep grade and value, and the kinds of the options do not change.
  for (int i = 0; i < itemOptionNum; ++i)
    if (!GetGradeLock(i)) itemOptionGrades[i] = RollResetGrade();
  RecomputeMainStat();
  for (int i = FirstRandomOption(); i < itemOptionNum; ++i)
    if (!GetGradeLock(i)) RecomputeOption(i);
  return true;
}

// ---- jewels
void ItemInfo::RollPlusOption(int n) {
  plusOptionGrades[n] = RandomInt(0, gradeTypeNum);
  // Draws kinds 2 to 23, Attack to NormalSp, so the special ones from 1000 up cannot come from a
  // jewel. Kind and grade must be set before the value.
  plusOptions[n] = static_cast<ItemOption>(RandomInt(2, 24));
  plusOptionValues[n] = GetItemOptionNum(plusOptions[n], itemLevel, plusOptionGrades[n], true, true);
}
int ItemInfo::SetPlusOptionOne() {
  if (!PlusOptionPossible() || ThisItemRarity() <= 1) return 0;
  const int n = plusOptionNum++;
  // The arrays grow before RollPlusOption writes to slot n.
  plusOptions = plusOptions.With(n + 1), plusOptionValues = plusOptionValues.With(n + 1), plusOptionGrades = plusOptionGrades.With(n + 1);
  RollPlusOption(n);
  // Plus options are numbered on from the item's own: with 4 of those, the second plus option is
  // 5. A refusal gives 0.
  return itemOptionNum + n;
}
int ItemInfo::ChangePlusOptionOne() {
  if (plusOptionNum < 1 || ThisItemRarity() <= 1) return 0;
  const int n = RandomInt(0, plusOptionNum);
  RollPlusOption(n);
  return itemOptionNum + n;
}
int ItemInfo::ChangeBasicOptionOne() {
  if (itemOptionNum < 1 || ThisItemRarity() <= 1 || itemType != ItemType::Equipment) return 0;
  // The range starts at the first random option, so the main stat is never exchanged.
  const int n = RandomInt(FirstRandomOption(), itemOptionNum);
  itemOptions[n] = RollOption(itemOptionNum);   // every option it has counts as an earlier one
  itemOptionGrades[n] = RandomInt(0, gradeTypeNum);
  RecomputeOption(n);
  return n;
}
int ItemInfo::UpgradeItemRarity(int nowRarity, int opNum, int plusNum) {
  // The caller's three numbers must match the item, and rarityUp must still be 0, so an item is
  // raised once at most; otherwise -1.
  if (nowRarity != ThisItemRarity() || opNum != itemOptionNum || rarityUp != 0 || plusNum != plusOptionNum) return -1;
  const int old = itemOptionNum;
  rarityUp = 1;
  ++itemLevel;
  itemOptionNum = OptionCount(ThisItemRarity(), itemOptionNum);
  itemOptions = itemOptions.With(itemOptionNum), equipmentOptionValues = equipmentOptionValues.With(itemOptionNum);
  itemOptionGrades = itemOptionGrades.With(itemOptionNum), gradeLocks = gradeLocks.With(itemOptionNum);
  RecomputeMainStat();
  // Rolls just the added slots: going from 3 options to 4, only slot 3.
  for (int i = old; i < itemOptionNum; ++i) RollInto(i);
  return itemOptionNum;
}

// ---- records of older versions
void ItemInfo::ForceSetAbilitys() {
  if (equipmentOptionValues || itemType != ItemType::Equipment) return;
  // The skill is read before itemOptionValues is replaced below, or it would be lost.
  const int skill = equipType == EquipmentType::Weapon && itemOptionValues.size() ? itemOptionValues[0] : 0;
  itemOptions = itemOptions.With(itemOptionNum), itemOptionGrades = SharedArray<int>(itemOptionNum);
  equipmentOptionValues = SharedArray<int64_t>(itemOptionNum);
  itemOptionValues = equipType == EquipmentType::Weapon ? SharedArray<int>{skill} : SharedArray<int>();
  // These records get fixed grades, 2 for a skill and 4 for the rest, which Recompute then needs.
  for (int i = 0; i < itemOptionNum; ++i) itemOptionGrades[i] = itemOptions[i] == ItemOption::Skill ? 2 : 4;
  Recompute();
}
void ItemInfo::ForceSetVersionAbilitys() {
  if (versionNum == nowVersionNum) return;
  // Set before the next test, so that items with nothing to convert are marked as done too.
  versionNum = nowVersionNum;
  if (itemType != ItemType::Equipment || !equipmentOptionValues) return;
  RecomputeMainStat();
  int specials = 0;   // an item keeps at most one
  for (int i = FirstRandomOption(); i < itemOptionNum; ++i) {
    // The first special option stays and later ones are rolled anew: with specials in slots 2 and
    // 4, slot 4 changes.
    if (IsSpecialOption(itemOptions[i]) && ++specials > 1) RollInto(i);
    else RecomputeOption(i);
  }
  RecomputePlusOptions();
}
