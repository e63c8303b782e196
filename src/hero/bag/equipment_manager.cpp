/*
 * Keeps one list of worn items per preset and passes changes on to the hero's totals, skills and
 * picture. Lookups by slot or type read the list that nowPresetNum picks. A change follows a set
 * order: first the list is edited, then SetItemOption works out totals from the new list, then the
 * weapon skills follow. Saving raises a flag, which AfterAnimation turns into a single write. At
 * the start the number of weapon slots and the save are read before a basic bow is added or skills
 * are set.
 */
#include "hero/bag/equipment_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/upgrade_costs.h"
#include "hero/body/char_controller.h"
#include "hero/learnt/skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/drawings.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/json.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"

COMPONENT(EquipmentManager, FIELDS(), OPERATIONS(ChangePreset));

using Slot = EquipmentManager::EquipmentSlot;
static constexpr const char* kEquipmentFile = "QVL-EquipmentData";

// ---- asking
ItemPtr EquipmentManager::GetItemInfoWithEquipSlot(Slot slot) const {
  for (auto& worn : Now())
    if (worn.slot == slot) return worn.item;
  return nullptr;
}
ItemPtr EquipmentManager::GetItemInfoWithEquipType(EquipmentType type) const {
  for (auto& worn : Now())
    if (worn.item->equipType == type) return worn.item;
  return nullptr;
}
int EquipmentManager::GetItemRarity(int slot) const {
  ItemPtr item = GetItemInfoWithEquipSlot(static_cast<Slot>(slot));
  return item ? item->ThisItemRarity() : 0;
}
int EquipmentManager::GetEquipedArmorLevel() const {
  ItemPtr armour = GetItemInfoWithEquipSlot(Slot::Armor);
  return armour ? armour->GetItemLevel() : 0;
}
// Weapon takes a number other than 1 or 2 as 0, and an empty slot gives the skill with value 0.
SkillName EquipmentManager::GetWeaponSkill(int slot) const {
  ItemPtr weapon = Weapon(slot);
  return static_cast<SkillName>(weapon ? weapon->GetItemOptionValue(ItemOption::Skill) : 0);
}
bool EquipmentManager::GetUpgradePossibleEquipment() const {
  return std::ranges::any_of(
      Now(), [](const Worn& worn) { return worn.item->equipType != EquipmentType::Ring && UpgradeCosts::CheckItemPossible(worn.item); });
}

// ---- putting on and off
ItemPtr EquipmentManager::TakeOff(Slot slot) {
  // A preset holds entries only for filled slots, in no fixed order, so a slot is searched for and
  // a missing entry means it is empty.
  auto& preset = equipItemInfos[nowPresetNum];
  auto worn = std::ranges::find(preset, slot, &Worn::slot);
  if (worn == preset.end()) return nullptr;
  // The pointer is copied first because erase ends the iterator.
  ItemPtr item = worn->item;
  preset.erase(worn);
  return item;
}
void EquipmentManager::SetSkill(Slot slot) {
  // The position in weaponSlots is the skill number: Weapon2 gives 2. A slot that isn't there,
  // such as Armor, gives 3, the size of the array, and leaves on the next line.
  const int skill = static_cast<int>(std::ranges::find(weaponSlots, slot) - weaponSlots.begin());
  if (skill == std::ssize(weaponSlots)) return;
  if (GetItemInfoWithEquipSlot(slot)) the<SkillManager>().SetSkill(skill);
  else the<SkillManager>().UnsetSkillAndEffects(skill, true);
}
bool EquipmentManager::EquipItem(Slot slot, ItemPtr item) {
  if (slot <= Slot::None || slot >= Slot::End) return false;
  // Leaving the bag comes first, so a failure here changes nothing. It also frees a place for the
  // old item: in a full bag of 30, the swap goes through 29 and back to 30. When something is only
  // taken off, no place is freed, and GetItem lets it fall to the floor if the bag is full.
  if (item && !the<InventoryManager>().DeleteItem(item)) return false;
  ItemPtr old = TakeOff(slot);
  if (item) equipItemInfos[nowPresetNum].push_back({item, slot});
  if (old) the<InventoryManager>().GetItem(old->ItemInfoClone(), false);
  // Both items are gone through after the list has changed, as totals are summed from the list.
  // The old one counts too: if it had Defence and the new one has none, only this call brings
  // Defence down.
  SetItemOption(old);
  SetItemOption(item);
  SetSkill(slot);
  SaveEquipment();
  return true;
}
Slot EquipmentManager::GetEquipPossibleSlot(EquipmentType type) const {
  // Weapons are tried up to weaponNum, so with two open slots Weapon2 is not offered. None means
  // no free slot, or a type other than weapon and ring.
  auto free = [this](Slot slot) { return !GetItemInfoWithEquipSlot(slot); };
  if (type == EquipmentType::Weapon)
    for (int i = 0; i < weaponNum; ++i)
      if (free(weaponSlots[i])) return weaponSlots[i];
  if (type == EquipmentType::Ring)
    for (Slot ring : {Slot::Ring0, Slot::Ring1})
      if (free(ring)) return ring;
  return Slot::None;
}
bool EquipmentManager::DeleteAndCreateNewItemInfoWithJewel(Slot slot, const ItemPtr& origin, ItemPtr changed) {
  // Compares pointers, not contents: origin must be the very object worn in that slot. Only the
  // entry is swapped; totals and the save flag stay as they were.
  if (!origin || GetItemInfoWithEquipSlot(slot) != origin) return false;
  TakeOff(slot);
  equipItemInfos[nowPresetNum].push_back({changed, slot});
  return true;
}

// ---- presets
void EquipmentManager::ChangePreset(int setNum) {
  if (setNum == nowPresetNum || setNum < 0 || setNum >= presetNum) return;
  // Taken before nowPresetNum changes, because Now() follows that number. Options found only in
  // the old preset must be worked out again as well, or their totals would stay.
  const auto before = Now();
  nowPresetNum = setNum;
  Preferences::SetInt("NowPresetNum", setNum);
  for (auto& worn : before) SetItemOption(worn.item);
  for (auto& worn : Now()) SetItemOption(worn.item);
  for (int i = 0; i < weaponNum; ++i) SetSkill(weaponSlots[i]);
  the<ArtifactManager>().SetAbilitys();   // each preset has its main artifact
  ChangePlayerModelWeapon(0, false);
}
int EquipmentManager::ChangePossibleOtherPreset() const {
  // Goes round from the present preset: from 1 it tries 2, then 0.
  for (int step = 1; step < presetNum; ++step)
    if (const int other = (nowPresetNum + step) % presetNum; !equipItemInfos[other].empty()) return other;
  return -1;
}
void EquipmentManager::SetWeaponNumber() { weaponNum = Preferences::GetInt("UsedBowEmblem") == 1 ? 3 : 2; }
void EquipmentManager::SetWeaponSkills() {
  for (int i = 0; i < weaponNum; ++i)
    if (GetItemInfoWithEquipSlot(weaponSlots[i])) the<SkillManager>().SetSkill(i);
}

void EquipmentManager::Start() {
  ResetModel();
  SetWeaponNumber();
  LoadEquipment();
  // This comes after loading, which would clear the bow again. It applies at each start with
  // preset 0 chosen and its first weapon slot empty.
  if (nowPresetNum == 0 && !GetItemInfoWithEquipSlot(Slot::Weapon0)) {
    auto bow = std::make_shared<ItemInfo>();
    bow->SettingBasicNormalBow();
    equipItemInfos[0].push_back({bow, Slot::Weapon0});
    SetItemOption(bow);
    SaveEquipment();
  }
  SetWeaponSkills();
  ChangePlayerModelWeapon(0, false);
}

// ---- saves
void EquipmentManager::AfterAnimation() {
  // Reads and clears the flag in one go, so several changes in a step cost one write.
  if (std::exchange(unsaved, false)) Files::Write(kEquipmentFile, GetSaveEquipmentStringWithCloud());
}
// The first list has no number: equipItemInfos, equipItemInfos1, equipItemInfos2. Reading and
// writing share these names.
static std::string ListName(int preset) { return "equipItemInfos" + (preset ? std::to_string(preset) : ""); }
std::string EquipmentManager::GetSaveEquipmentStringWithCloud() const {
  Json record;
  for (int preset = 0; preset < presetNum; ++preset) {
    Json& list = record[ListName(preset)] = Json::array();
    for (auto& worn : equipItemInfos[preset]) list.push_back({{"itemInfo", worn.item->ToJson()}, {"equipSlot", worn.slot}});
  }
  return record.dump();
}
bool EquipmentManager::Read(const Json& record, Presets& presets) {
  bool whole = true;
  for (int preset = 0; preset < presetNum; ++preset) {
    presets[preset].clear();
    const Json list = record.value(ListName(preset), Json::array());
    // A list that is missing counts as empty and sound. One with more than 110 entries is dropped
    // whole.
    const bool sound = list.is_array() && list.size() <= 10 * equipNum;
    whole = whole && sound;
    for (auto& entry : sound ? list : Json::array()) {
      const Json number = entry.is_object() ? entry.value("equipSlot", Json()) : Json();
      // Whatever is not a whole number becomes 0, which is None, and the next line turns it away;
      // slots 1 to 10 pass.
      const int slot = number.is_number_integer() ? number.get<int>() : 0;
      ItemPtr item = slot > 0 && slot < equipNum ? ItemInfo::FromJson(entry.value("itemInfo", Json())) : nullptr;
      if (item && item->itemType == ItemType::Equipment) presets[preset].push_back({item, static_cast<Slot>(slot)});
      else whole = false;
    }
  }
  return whole;
}
bool EquipmentManager::CanRead(const std::string& text) {
  const Json record = ParseRecord(text);
  // Reads into a list that is thrown away, so a test never touches what is worn.
  Presets presets;
  return record.is_object() && record.contains(ListName(0)) && Read(record, presets);
}
void EquipmentManager::LoadEquipment() {
  nowPresetNum = std::clamp(Preferences::GetInt("NowPresetNum"), 0, presetNum - 1);
  // The entries that could be read stay worn. The file is set aside before the save is asked for,
  // since that save goes to the same name.
  if (!Read(ReadRecord(kEquipmentFile), equipItemInfos)) {
    Files::SetAside(kEquipmentFile, false);
    SaveEquipment();
  }
  ResetChangeEquipmentOptions();
}
void EquipmentManager::LoadEquipmentWithCloud(const std::string& text) {
  if (!CanRead(text)) return;
  // Must be a copy: Read clears the lists, and the old items are needed below to bring down totals
  // that the new ones don't touch.
  const auto before = Now();
  nowPresetNum = std::clamp(Preferences::GetInt("NowPresetNum"), 0, presetNum - 1);
  Read(ParseRecord(text), equipItemInfos);
  ResetChangeEquipmentOptions();
  for (auto& worn : before) SetItemOption(worn.item);   // their totals end
  SetWeaponNumber();
  // Goes through all three slots, not just the open ones, so a skill left from before is unset
  // where no weapon is now.
  for (Slot weapon : weaponSlots) SetSkill(weapon);
  ChangePlayerModelWeapon(0, false);
  the<ArtifactManager>().SetAbilitys();   // the main artifact is the preset's
  SaveEquipment();
}
void EquipmentManager::DeleteAllDatas() {
  for (auto& preset : equipItemInfos) preset.clear();
  SaveEquipment();
}

// ---- what is seen
void EquipmentManager::ResetModel() {
  if (playerModelTfInUI) playerModelTfInUI->Destroy();
  Object& panel = *FindInScene("Canvas/OptionPanel/InvenPanel/Panel/Left_Panel");
  playerModelTfInUI = &Copy(the<CharController>().CostumeTemplate() + "UI", panel);
  ChangePlayerModelWeapon(0, false);
}

// The bow in his hand, on the field and on the bag screen. While a skill is cast, it is the weapon that has the skill.
void EquipmentManager::ChangePlayerModelWeapon(int weapon, bool skillChange) {
  static constexpr glm::vec4 casting{0.9760418f, 1, 0.8459119f, 1}, plain{1};
  ItemPtr item = Weapon(weapon);
  std::string held = item ? "held/" + NameOf(item->item) : "";
  if (item && !HasDrawing(held)) held = "world/bow";
  if (playerModelTfInUI) playerModelTfInUI->Find("Weapon/CenterW/Img")->Get<Image>()->picture = held;
  // The bag screen is done by now, so it changes even when there is no model on the field.
  auto model = the<CharController>().modelTf;
  if (!model) return;
  auto figure = model->GetInChildren<Figure>();
  figure->held = held;
  if (item) figure->heldColor = skillChange ? casting : plain;
}
