/*
 * Picks the icon and the dot on the menu button from a list of bag places and four flags. Methods
 * that change one of these then call CheckActiveMainNotifyObj, which works the whole picture out
 * again from the current state, so the order of changes does not matter. The flags get their first
 * values one second after Start. The list holds places, not items, so it stays right only if
 * deletions from the bag are reported through RemoveItemListWithDeleteItem.
 */
#include "hero/bag/notify_manager.h"
#include "core/environment_set.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(NotifyManager, FIELDS(), OPERATIONS());

using Slot = EquipmentManager::EquipmentSlot;

void NotifyManager::Start() { OneSecondLaterCheck(); }
Routine NotifyManager::OneSecondLaterCheck() {
  co_await Seconds(1);
  CheckSubWeapon();
  CheckSubWeapon2();
  if (EnvironmentSet::skillPointNotify == 1) CheckSkillPoint();
  CheckArtifact();
}

void NotifyManager::CheckActiveMainNotifyObj() {
  auto button = FindInScene("Canvas/NormalPanel/TopBar/Button_Menu");
  if (!button) return;
  // The first reason that holds wins: new items or a fillable weapon slot hide a skill point, and
  // that hides an artifact. "Icon" stands for no reason and leaves the dot off.
  const std::string reason = !itemLists.empty() || equipSubWeaponPossible || equipSubWeaponPossible2 ? "IconInven"
                             : getSkillPoint                                                         ? "IconSkill"
                             : artifactPossible                                                      ? "IconArtifact"
                                                                                                     : "Icon";
  for (const char* name : {"Icon", "IconInven", "IconSkill", "IconArtifact"})
    if (auto icon = button->Find(name)) icon->SetActive(reason == name);
  if (auto dot = button->Find("Notify")) dot->SetActive(reason != "Icon");
}

// ---- new items
void NotifyManager::SetItemList(int n) {
  if (!ExistItemList(n)) itemLists.push_back(n);
  CheckActiveMainNotifyObj();
}
bool NotifyManager::RemoveItemList(int n) {
  if (!std::erase(itemLists, n)) return false;
  CheckActiveMainNotifyObj();
  return true;
}
bool NotifyManager::RemoveItemListWithDeleteItem(int n) {
  const bool listed = std::erase(itemLists, n);
  // The comparison counts as 1 or 0. With places 2, 5 and 7 and n = 5, the 5 is erased and the 7
  // becomes 6, while 2 stays. If n was not listed the places still shift, but the list is as empty
  // or full as before, so the button needs no update.
  for (int& place : itemLists) place -= place > n;
  if (listed) CheckActiveMainNotifyObj();
  return listed;
}
void NotifyManager::ClearAllItemList() {
  itemLists.clear();
  CheckActiveMainNotifyObj();
}
void NotifyManager::ClearitemListWithoutHighRare() {
  std::erase_if(itemLists, [](int n) {
    ItemPtr item = the<InventoryManager>().GetItemInfo(n);
    // A place where the bag gives no item stays listed, as does equipment of rarity 2 or more.
    return item && (item->ThisItemRarity() < 2 || item->itemType != ItemType::Equipment);
  });
  CheckActiveMainNotifyObj();
}
void NotifyManager::CheckResetItemList() {
  // One of the three settings being on is enough to keep the marks. With an empty list NewsCleared
  // is not sent either.
  if (EnvironmentSet::itemUniqueNotify || EnvironmentSet::itemEquipmentNotify || EnvironmentSet::itemEtcNotify || itemLists.empty()) return;
  ClearAllItemList();
  Tell(NewsCleared{});
}

// ---- the other reasons
static bool CouldFill(Slot slot) {
  return !the<EquipmentManager>().GetItemInfoWithEquipSlot(slot) && the<InventoryManager>().ExistsInventoryBow();
}
void NotifyManager::CheckSubWeapon() {
  equipSubWeaponPossible = CouldFill(Slot::Weapon1);
  CheckActiveMainNotifyObj();
}
void NotifyManager::CheckSubWeapon2() {
  // With weaponNum at 2 or less the flag goes false without a look at the slot or the bag.
  equipSubWeaponPossible2 = the<EquipmentManager>().weaponNum > 2 && CouldFill(Slot::Weapon2);
  CheckActiveMainNotifyObj();
}
void NotifyManager::CheckSkillPoint() {
  bool possible = false;
  // One skill that can be raised is enough, so the loop ends at the first.
  for (int i = 0; i < static_cast<int>(CharSkill::End) && !possible; ++i)
    possible = the<CharSkillManager>().CheckUpgradeSkillStatus(static_cast<CharSkill>(i)) == CharSkillManager::Possible;
  ForceSetSkillPointPossible(possible);
}
void NotifyManager::ForceSetSkillPointPossible(bool on) {
  getSkillPoint = on;
  CheckActiveMainNotifyObj();
}
void NotifyManager::CheckArtifact() {
  artifactPossible = the<ArtifactManager>().GetUpgradePossibleArtifact();
  CheckActiveMainNotifyObj();
}
