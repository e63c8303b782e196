// Items as the saves and the cloud hold them. What comes from there is checked before anything uses it.
#include "items/item_info.h"
#include "platform/objects/json.h"

// Starting from an array matters: with no elements the result is still a list and not null.
template <class T> static Json ListOf(const SharedArray<T>& array) {
  Json list = Json::array();
  for (int i = 0; i < array.size(); ++i) list.push_back(array[i]);
  return list;
}
// The keys must stay the same as in FromJson. itemType, equipType and the three costs are written
// too, but on loading they are derived from the item again and the saved ones are ignored.
Json ItemInfo::ToJson() const {
  return {{"item", item},
          {"itemType", itemType},
          {"equipType", equipType},
          {"itemLevel", itemLevel},
          {"itemOptionNum", itemOptionNum},
          {"itemOptions", ListOf(itemOptions)},
          {"itemOptionValues", ListOf(itemOptionValues)},
          {"equipmentOptionValues", ListOf(equipmentOptionValues)},
          {"itemOptionGrades", ListOf(itemOptionGrades)},
          {"costType", costType},
          {"costGold", costGold},
          {"costVyre", costVyre},
          {"isLock", isLock},
          {"versionNum", versionNum},
          {"gradeLocks", ListOf(gradeLocks)},
          {"plusOptionNum", plusOptionNum},
          {"plusOptions", ListOf(plusOptions)},
          {"plusOptionValues", ListOf(plusOptionValues)},
          {"plusOptionGrades", ListOf(plusOptionGrades)},
          {"rarityUp", rarityUp}};
}

// A missing key or anything but a whole number gives 0, without a look at the bounds, so 0 has to
// be acceptable to the caller. Numbers out of range are moved to the nearest bound: level -5
// becomes 0.
static int64_t Whole(const Json& record, const char* key, int64_t least, int64_t most) {
  auto found = record.find(key);
  return found != record.end() && found->is_number_integer() ? std::clamp(found->get<int64_t>(), least, most) : 0;
}
static int Small(const Json& record, const char* key, int least, int most) { return static_cast<int>(Whole(record, key, least, most)); }
// A missing key, something other than a list, or more than 100 entries gives an empty array. A bad
// entry becomes zero instead of being dropped, so the later ones keep their index and still match
// the lists beside them.
template <class T> static SharedArray<T> Read(const Json& record, const char* key) {   // an empty list reads as absent
  constexpr int64_t most = INT64_MAX / 1000;                                           // all that he wears still adds up
  auto found = record.find(key);
  if (found == record.end() || !found->is_array() || found->empty() || found->size() > 100) return {};
  SharedArray<T> array(static_cast<int>(found->size()));
  for (int i = 0; i < array.size(); ++i)
    array[i] = (*found)[i].is_number_integer() ? static_cast<T>(std::clamp((*found)[i].template get<int64_t>(), -most, most)) : T{};
  return array;
}

// Null if the record is no object, the item is unknown or Mend gives up. The order matters: the
// item decides type, slot and rarity, and these decide what is read after them.
ItemPtr ItemInfo::FromJson(const Json& record) {
  if (!record.is_object()) return nullptr;
  auto info = std::make_shared<ItemInfo>();
  info->item = static_cast<Item>(Small(record, "item", 0, static_cast<int>(Item::End)));
  info->itemType = GetItemType(info->item);
  if (info->itemType == ItemType::Unknown) return nullptr;
  info->equipType = GetItemEquipmentType(info->item);
  info->itemLevel = Small(record, "itemLevel", 0, maxLevel + 5);
  info->itemOptions = Read<ItemOption>(record, "itemOptions");
  // Only uniques can be raised. This comes before the option count, which may have to be worked
  // out from ThisItemRarity().
  info->rarityUp = ItemRarity(info->item) == 2 ? Small(record, "rarityUp", 0, 1) : 0;
  info->itemOptionNum = Small(record, "itemOptionNum", 0, 10);
  if (!info->itemOptionNum) info->itemOptionNum = info->OptionCount(info->ThisItemRarity(), 1);   // the first versions wrote none
  // The count never exceeds the options really read: 4 claimed with 3 listed becomes 3. The grades
  // and locks below use the capped count, so they must come after it.
  info->itemOptionNum = std::min(info->itemOptionNum, info->itemOptions.size());
  info->itemOptionValues = Read<int>(record, "itemOptionValues");
  info->equipmentOptionValues = Read<int64_t>(record, "equipmentOptionValues");
  info->itemOptionGrades = Read<int>(record, "itemOptionGrades").With(info->itemOptionNum);
  info->gradeLocks = Read<int>(record, "gradeLocks").With(info->itemOptionNum);
  // The first half also covers a missing key, so the second half reads the key only when it is
  // there.
  info->isLock = record.value("isLock", Json()).is_boolean() && record["isLock"].get<bool>();
  info->versionNum = Small(record, "versionNum", 0, nowVersionNum);
  info->plusOptions = Read<ItemOption>(record, "plusOptions"), info->plusOptionValues = Read<int64_t>(record, "plusOptionValues");
  // Capped by both lists, so an index below plusOptionNum is valid in each of them.
  info->plusOptionNum =
      std::min({Small(record, "plusOptionNum", 0, maxPlusOptionNum), info->plusOptions.size(), info->plusOptionValues.size()});
  info->plusOptionGrades = Read<int>(record, "plusOptionGrades").With(info->plusOptionNum);
  return info->Mend() ? info : nullptr;
}

// Brings a record to what this version expects; false if nothing can be made of it.
bool ItemInfo::Mend() {
  // A stack keeps nothing of its saved options but the count, held within 0 to 9999, or 1 if none
  // was saved. The count is taken before the lists are replaced.
  if (itemType != ItemType::Equipment) {
    const int count = itemOptionValues.size() ? std::clamp(itemOptionValues[0], 0, 9999) : 1;
    itemOptionNum = 1;
    itemOptions = {ItemOption::Number}, itemOptionValues = {count}, itemOptionGrades = {0}, gradeLocks = {0}, equipmentOptionValues = {};
  } else {
    // Equipment without options is given up. Past this line itemOptions[0] exists, which the
    // weapon check relies on.
    if (!itemOptionNum) return false;
    // The index runs on from the item's own options into the plus options.
    for (int i = 0; i < itemOptionNum + plusOptionNum; ++i)
      if (GetItemOption(i) == ItemOption::Number) return false;   // only stacks have a count
    if (equipType == EquipmentType::Weapon) {
      // A weapon's first option is its skill and at least one more must follow.
      if (itemOptions[0] != ItemOption::Skill || itemOptionNum < 2) return false;
      // Only the skill's value is kept, 1 if it is missing.
      itemOptionValues = itemOptionValues.size() ? itemOptionValues.With(1) : SharedArray<int>{1};
    }
    if (equipmentOptionValues) equipmentOptionValues = equipmentOptionValues.With(itemOptionNum);
    ForceSetAbilitys();
  }
  // Costs come after the repairs, as they depend on the type, slot, level and rarityUp settled by
  // now.
  ForceSetCost();
  ForceSetVersionAbilitys();
  return true;
}
