/*
 * Keeps the level, main artifact and notification settings of the artifacts, in memory and in
 * Preferences. Reading goes from levels to main artifacts, since a main artifact must have a
 * level. Raising one looks up the price, checks it, pays, stores the new level and has the
 * abilities worked out again.
 */
#include "hero/artifacts/artifact_manager.h"
#include <algorithm>
#include <map>
#include "core/message_popup_ui.h"
#include "core/stage_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(ArtifactManager, FIELDS(), OPERATIONS());

static std::string LevelKey(int n) { return "Artifact" + std::to_string(n) + "Lv"; }
static std::string NotificationKey(int n) { return "Artifact" + std::to_string(n) + "NotificationOn"; }
static std::string MainKey(int preset) { return "MainArtifact" + std::to_string(preset); }

// ---- reading
void ArtifactManager::Wake() {
  // The catalogue comes first, because ReadLevels caps the levels with its maxLv.
  FillCatalogue();
  ReadLevels();
  ReadMainArtifacts(-1);
  ReadNotifications();
}
void ArtifactManager::ReadLevels() {   // a stored level that is too high stays as it is
  for (int n = 0; n < artifactNum; ++n) artifactLvs[n] = std::min(Preferences::GetInt(LevelKey(n)), artifactUpMats[n].maxLv);
}
// missing is the artifact assumed for a preset with no stored choice: none at Wake, number 0 after
// a cloud load. Either way one below level 1 is dropped, and -1 is stored in its place.
void ArtifactManager::ReadMainArtifacts(int missing) {
  for (int preset = 0; preset < 3; ++preset) {
    int n = Preferences::GetInt(MainKey(preset), missing);
    if (Exists(n) && artifactLvs[n] < 1) Preferences::SetInt(MainKey(preset), n = -1);
    mainArtifactNum[preset] = Exists(n) ? n : -1;
  }
}
void ArtifactManager::ReadNotifications() {
  allArtifactNotificationOn = Preferences::GetBool("AllArtifactNotificationOn", true);
  for (int n = 0; n < artifactNum; ++n) artifactNotificationOn[n] = Preferences::GetBool(NotificationKey(n), true);
}
void ArtifactManager::SetInfoWithCloud() {
  ReadLevels();
  ReadMainArtifacts(0);
  ReadNotifications();
  SetAbilitys();
}

// ---- prices
const ArtifactManager::Price* ArtifactManager::GetUpgradeMatInfo(int n, int lv) const {
  // The price at index lv leads from lv to lv + 1, so with a maxLv of 5 the levels 0 to 4 have one
  // and level 5 gets null.
  return Exists(n) && lv >= 0 && lv < artifactUpMats[n].maxLv ? &artifactUpMats[n].needsItems[lv] : nullptr;
}
int ArtifactManager::GetTotalMaterialNum(ItemCode item) { return the<InventoryManager>().GetTotalJewelNum(item); }
bool ArtifactManager::UseMaterialFromInventoryAndStorage(ItemCode item, int needNum) {
  return the<InventoryManager>().UseJewelFromInventoryAndStorage(item, needNum);
}
const char* ArtifactManager::Missing(const Price& price) const {
  std::map<ItemCode, int> needed;   // a price may name one thing twice
  for (auto& [item, num] : price) {
    // Checks the running sum: entries of 100 and 50 of one item are tested as 100 and then 150,
    // where single tests could both pass with only 100 there.
    int all = needed[item] += num;
    if (item == ItemCode::Vyre && !the<PlayerInfo>().CheckVyre(all)) return "Inventory/NotEnoughGem";
    if (item != ItemCode::Vyre && GetTotalMaterialNum(item) < all) return "Inventory/NotEnoughMaterial";
  }
  return nullptr;
}
void ArtifactManager::Pay(const Price& price) {
  // Checks nothing itself and ignores what the calls return, so Missing must have found nothing
  // first.
  for (auto& [item, num] : price) item == ItemCode::Vyre ? the<PlayerInfo>().UseVyre(num) : UseMaterialFromInventoryAndStorage(item, num);
}

// ---- making and raising
bool ArtifactManager::TryBuyArtifact(int n) {
  if (!Exists(n)) return false;
  const Price* price = GetUpgradeMatInfo(n, artifactLvs[n]);
  const char* missing = price ? Missing(*price) : "UpgradeUI/UpgradeMax";
  if (missing) {
    Refuse(missing);
    return false;
  }
  Pay(*price);
  Preferences::SetInt(LevelKey(n), ++artifactLvs[n]);
  SetAbilitys();
  Praise(artifactLvs[n] == 1 ? "Inventory/CreateOkMent" : "UpgradeUI/UpgradeOk");
  return true;
}
bool ArtifactManager::GetUpgradePossibleArtifact(int n) const {
  const Price* price = GetUpgradeMatInfo(n, GetArtifactLevel(n));
  return price && !Missing(*price);
}
bool ArtifactManager::GetUpgradePossibleArtifact() const {
  // The main switch is part of the loop's condition: when it is off, no artifact is looked at and
  // the answer is false.
  for (int n = 0; allArtifactNotificationOn && n < artifactNum; ++n)
    if (artifactNotificationOn[n] && GetUpgradePossibleArtifact(n)) return true;
  return false;
}

bool ArtifactManager::GetPossibleBuyMaterials(int n) const {
  struct Offer {   // from that tower on, or in any higher difficulty
    ArtifactName trace;
    int difficult;
    TowerType tower;
  };
  using enum ::ArtifactName;
  static constexpr Offer offers[] = {
      {BlackDragonTrace1, 0, TowerType::Tower6},   {BlackDragonTrace2, 0, TowerType::Tower12}, {BlackDragonTrace3, 1, TowerType::Tower6},
      {BlackDragonTrace4, 1, TowerType::Tower12},  {BlackDragonTrace5, 2, TowerType::Tower6},  {BlackDragonTrace6, 2, TowerType::Tower12},
      {BlackDragonTrace7, 3, TowerType::Tower6},   {BlackDragonTrace8, 3, TowerType::Tower12}, {BlackDragonTrace9, 4, TowerType::Tower12},
      {BlackDragonTrace10, 5, TowerType::Tower12}, {BlackDragonTrace11, 6, TowerType::Tower12}};
  auto best = StageManager::GetTowerTypeWithItemLevel(the<StageManager>().highLevel);
  return std::ranges::any_of(offers, [&](const Offer& offer) {
    // With a best of difficulty 1 and Tower6, traces 1 to 3 are on offer, but trace 4 still needs
    // Tower12. An artifact that isn't in the table gets false.
    return Index(offer.trace) == n && (best.difficult > offer.difficult || (best.difficult == offer.difficult && best.type >= offer.tower));
  });
}

// ---- the main one
int ArtifactManager::GetMainArtifactNum() const { return mainArtifactNum[the<EquipmentManager>().nowPresetNum]; }
void ArtifactManager::SetMainArtifact(int n, int lv) {
  int preset = the<EquipmentManager>().nowPresetNum;
  // A level other than the present one, or an unknown number, leaves the preset without a main
  // artifact.
  mainArtifactNum[preset] = Exists(n) && artifactLvs[n] == lv ? n : -1;
  Preferences::SetInt(MainKey(preset), mainArtifactNum[preset]);
  SetAbilitys();
}

// ---- notifications
void ArtifactManager::SetAllArtifactNotificationOn(bool on) {
  // exchange returns the old value, so Preferences is written only on a real change.
  if (std::exchange(allArtifactNotificationOn, on) != on) Preferences::SetBool("AllArtifactNotificationOn", on);
}
void ArtifactManager::SetArtifactNotificationOn(int n, bool on) {
  if (Exists(n) && std::exchange(artifactNotificationOn[n], on) != on) Preferences::SetBool(NotificationKey(n), on);
}
