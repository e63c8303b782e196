/*
 * Keeps up to four pets beside the hero, each slot held in memory and under its own storage key.
 * Wake loads what is owned before Start fills the slots, because a stored pet that is not owned
 * has its key cleared. A slot changes through SetPet and RemoveFrom, which write the slot first
 * and then redo glow, timer and magnet. RemoveFrom also notes the pet it took off, and
 * ChangeLatestSetPet can bring it back.
 */
#include "hero/pet_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_follower.h"
#include "hero/pet_drop_system_supporter.h"
#include "platform/bodies/collider.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PetManager, FIELDS(), OPERATIONS());

namespace {
bool IsPet(int n) { return n >= 0 && n < PetManager::maxPetNum; }
std::string PetName(int n) { return NameOf(static_cast<PetType>(n)); }
std::string SlotKey(int slot) { return "NowSetPetNum" + std::to_string(slot); }
}   // namespace

// ---- the save
void PetManager::Wake() {
  Listen<StageChanged>(*this, &PetManager::ChangeStageEffect);
  CheckAndSetHavePet();
  MoveSingleSlot();
  latestSetPetNum = Preferences::GetInt("LatestSetPetNum", -1);
  // Clamped to 0 to 3, because SetPet later uses it as an index into the slots.
  latestSetPetSlotNum = std::clamp(Preferences::GetInt("LatestSetPetSlotNum", 3), 0, maxSetNum - 1);
}
void PetManager::MoveSingleSlot() {   // from the time when there was only one
  // The old key has no digit at its end, so it can't be mistaken for a slot's key. Once moved to
  // slot 0 it is deleted, and later calls do nothing.
  if (!Preferences::Has("NowSetPetNum")) return;
  Preferences::SetInt(SlotKey(0), Preferences::GetInt("NowSetPetNum"));
  Preferences::Delete("NowSetPetNum");
}
void PetManager::Start() { SetStoredPets(); }
void PetManager::CheckAndSetHavePet() {
  for (int n = 0; n < maxPetNum; ++n) have[n] = Preferences::GetInt("Have" + PetName(n)) == 1;
}
void PetManager::SetStoredPets() {
  std::array<int, maxSetNum> stored;
  for (int slot = 0; slot < maxSetNum; ++slot) stored[slot] = Preferences::GetInt(SlotKey(slot), -1);
  for (int slot = 0; slot < maxSetNum; ++slot) {
    if (GetHavePet(stored[slot])) SetPet(stored[slot], slot);
    else if (stored[slot] != -1) Preferences::SetInt(SlotKey(slot), -1);
  }
}
void PetManager::SetInfoWithCloud() {
  MoveSingleSlot();
  std::array<int, maxSetNum> stored;
  // RemoveFrom writes -1 to the keys of the slots it empties. The loaded values are therefore read
  // first and written back after the removals, before SetStoredPets reads them.
  for (int slot = 0; slot < maxSetNum; ++slot) stored[slot] = Preferences::GetInt(SlotKey(slot), -1);
  for (int slot = 0; slot < maxSetNum; ++slot) RemoveFrom(slot);
  for (int slot = 0; slot < maxSetNum; ++slot) Preferences::SetInt(SlotKey(slot), stored[slot]);
  CheckAndSetHavePet();
  SetStoredPets();
  // The removals above noted their own pets here, so both fields go back to their starting values.
  latestSetPetNum = -1;
  latestSetPetSlotNum = 3;
}

// ---- slots
bool PetManager::IsNowSettingPet(int n) const {
  // Without the range check, -1 would be found in an empty slot and count as a pet.
  return IsPet(n) && std::find(nowSetPetNum.begin(), nowSetPetNum.end(), n) != nowSetPetNum.end();
}
int PetManager::GetNowPossibleSlot() const {
  auto empty = std::find(nowSetPetNum.begin(), nowSetPetNum.end(), -1);
  // The first empty slot wins: {3, -1, 5, -1} gives 1.
  return empty == nowSetPetNum.end() ? latestSetPetSlotNum : static_cast<int>(empty - nowSetPetNum.begin());
}

void PetManager::SetPet(int n, int slot) {
  // Must be worked out before RemoveFrom changes the slots. A pet already in this very slot is
  // removed and made anew; one that follows from another slot stays there, and this slot ends up
  // empty.
  bool elsewhere = IsNowSettingPet(n) && nowSetPetNum.at(slot) != n;
  RemoveFrom(slot);
  if (!GetHavePet(n) || elsewhere) return;
  SetSlot(slot, n);
  nowSetPet[slot] = &Copy("Prefabs/Pet/" + PetName(n), *FindInScene("Effects"));   // "Objects" go with their floor
  PlaceBesideHero(slot);
  SetEffects(n, slot, true);
  PlaceMagnet();
}
void PetManager::UnsetPet(int n) {
  for (int slot = 0; slot < maxSetNum; ++slot)
    if (IsPet(n) && nowSetPetNum[slot] == n) RemoveFrom(slot);
}
void PetManager::RemoveFrom(int slot) {
  int n = nowSetPetNum.at(slot);
  if (!IsPet(n)) return;
  nowSetPet[slot]->Destroy();
  SetLatestSetPetNum(n, slot);
  // The slot is marked empty before PlaceMagnet runs, which looks for a magnet on the pet of each
  // filled slot.
  SetSlot(slot, -1);
  SetEffects(n, slot, false);
  PlaceMagnet();
}
void PetManager::SetSlot(int slot, int n) {
  nowSetPetNum[slot] = n;
  Preferences::SetInt(SlotKey(slot), n);
}

// Its glow and timer on the HUD; the bonus itself comes from the slots alone.
void PetManager::SetEffects(int n, int slot, bool on) {
  const auto pet = static_cast<PetType>(n);
  const bool quickens = pet == PetType::TornadoFairy || pet == PetType::LittleRudolph;
  if (petEffect[slot]) petEffect[slot]->Destroy();
  const auto buff = DurationSystem::OfPet(pet);
  // Removal ends the timer and leaves no glow, as the old one was destroyed above.
  if (!on) the<DurationSystem>().ForceZeroDuration(buff);
  else if (buff != BuffType::End) {
    the<DurationSystem>().SetValueAndCheckDuration(buff);
    auto hero = FindInScene("Player");
    const vec2 place = hero->Find("Pivot")->Position() + vec2(0, quickens ? 0.5f : -0.07f);
    petEffect[slot] = &CopyAt("Prefabs/Pet/Buff" + PetName(n), *hero, place);
  }
  if (quickens) the<CharController>().SetMoveSpeedMul();
  if (pet == PetType::MerchantFairy)
    for (auto buttons : {"Mob", "Pc"})
      FindInScene(std::string("Canvas/NormalPanel/RightBottom/") + buttons + "/Buttons/QuickShopBt")->SetActive(on);
}

// The pet in the first filled slot draws things on the floor to itself, the further the more pets there are.
void PetManager::PlaceMagnet() {
  int pets = static_cast<int>(maxSetNum - std::count(nowSetPetNum.begin(), nowSetPetNum.end(), -1));
  bool placed = false;
  for (int slot = 0; slot < maxSetNum; ++slot) {
    if (nowSetPetNum[slot] == -1) continue;
    auto magnet = nowSetPet[slot]->Find("Magnet");
    bool weak = pets == 1 && nowSetPetNum[slot] == static_cast<int>(PetType::ChristmasTreeFairy);
    // One pet gives a radius of 8, four give 14. A lone ChristmasTreeFairy gets 4.5, but beside
    // one other pet it counts in full, for 10.
    if (!placed) magnet->Get<Collider>()->SetRadius(weak ? 4.5f : 2.0f * pets + 6);
    magnet->SetActive(!placed);
    placed = true;
  }
}

// ---- the pet that was removed last
void PetManager::SetLatestSetPetNum(int n, int slot) {
  latestSetPetNum = n, latestSetPetSlotNum = slot;
  Preferences::SetInt("LatestSetPetNum", n);
  Preferences::SetInt("LatestSetPetSlotNum", slot);
}
bool PetManager::ChangeLatestSetPet() {
  // SetPet may remove the pet that now holds the slot, and that one then becomes the last removed.
  // A second call so swaps the two back.
  int n = latestSetPetNum;
  if (!GetHavePet(n) || IsNowSettingPet(n)) return false;
  SetPet(n, latestSetPetSlotNum);
  return true;
}
bool PetManager::CheckViewQuickChangeBt() const {
  bool full = std::find(nowSetPetNum.begin(), nowSetPetNum.end(), -1) == nowSetPetNum.end();
  // Offered only with all four slots full; as long as one is empty, a pet can be added without a
  // swap.
  return latestSetPetNum != -1 && full && !IsNowSettingPet(latestSetPetNum);
}

// ---- in the field
void PetManager::PlaceBesideHero(int slot) {
  auto hero = FindInScene("Player");
  auto& pet = *nowSetPet[slot];
  vec2 gap = PlayerFollower::GetPlayerGapPos(slot);
  bool right = hero->Mirrored();
  pet.SetActive(false);
  // The gap is mirrored along with the hero, so the pet keeps to the same side of him whichever
  // way he faces.
  pet.SetPosition(hero->Position() + vec2(right ? -gap.x : gap.x, gap.y));
  pet.SetScale({right ? -1 : 1, 1});
  pet.SetActive(true);
  if (auto follower = pet.Get<PlayerFollower>()) follower->SetFollow(slot);
}
void PetManager::ChangeStageEffect() {
  for (int slot = 0; slot < maxSetNum; ++slot) {
    if (nowSetPet[slot]) PlaceBesideHero(slot);
    if (petEffect[slot]) petEffect[slot]->Restart();
  }
}
void PetManager::ResetMagnetAndGetDropItem() {
  for (auto& pet : nowSetPet)
    if (pet) pet->Get<PetDropSystemSupporter>()->ResetColliders();
}
