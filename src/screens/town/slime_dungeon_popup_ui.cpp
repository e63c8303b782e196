/*
 * Lets the player put items into slots to improve a run through a slime world, and sends him
 * there. FirstSetSlimeDungeonNum stores the offered world and must come before the popup can open.
 * Opening builds the world's pictures and drops if they have changed, and empties the slots. On
 * entering, the values in the slots are summed for each option, one piece is taken for each filled
 * slot, and the stage is changed. The slots only point to items until then, so leaving the popup
 * costs nothing.
 */
#include "screens/town/slime_dungeon_popup_ui.h"
#include <algorithm>
#include <cstdio>
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "platform/objects/texts.h"
#include "screens/bag/inventory_ui.h"
#include "screens/town/drop_rows.h"
#include "screens/town/portal_ui.h"

using Option = SlimeDungeonPopupUI::PlusDungeonOption;
constexpr int kFirstWorld = static_cast<int>(OtherWorldType::SlimeWorld00);

// ---- options
Option SlimeDungeonPopupUI::GetPlusValueType(const ItemInfo& item) {
  constexpr std::array kinds{Option::Exp, Option::Gold, Option::Drop, Option::Vyre, Option::Time};
  // For a jelly, the item code modulo 5 picks the option: a remainder of 0 gives Exp and 3 gives
  // Vyre. Any other item counts towards Exp.
  return ItemInfo::JellyGrade(item.item) >= 0 ? kinds[static_cast<int>(item.item) % 5] : Option::Exp;
}
int SlimeDungeonPopupUI::GetPlusValue(const ItemInfo& item) {
  // The row is the number of the option and the column the grade of the jelly, so option 2 at
  // grade 4 gives 60. The rows therefore depend on the order of PlusDungeonOption.
  constexpr int values[5][5] = {{10, 20, 40, 80, 160}, {10, 20, 40, 80, 160}, {5, 10, 20, 40, 60}, {10, 15, 25, 40, 60}, {1, 2, 3, 4, 5}};
  constexpr std::array byRarity{3, 6, 10, 15};
  if (int grade = ItemInfo::JellyGrade(item.item); grade >= 0) return values[static_cast<int>(GetPlusValueType(item))][grade];
  int rarity = item.ThisItemRarity();
  // Other items count by rarity: 1 gives 6 and 3 gives 15, while a rarity outside the table gives
  // 5.
  return rarity >= 0 && rarity < 4 ? byRarity[rarity] : 5;
}
int SlimeDungeonPopupUI::GetAmountOptionValue(Option option) const {
  // Values of the same option add up over the slots: 20 and 40 make 60. Empty slots are skipped.
  int sum = 0;
  for (auto& slot : slots)
    if (slot.item && GetPlusValueType(*slot.item) == option) sum += GetPlusValue(*slot.item);
  return sum;
}

// ---- the popup
void SlimeDungeonPopupUI::FirstSetSlimeDungeonNum(StageManager::OtherWorld offered) { otherWorld = offered, setAndEnterOk = true; }

void SlimeDungeonPopupUI::SetSlimeDungeonPopup(bool on) {
  if (otherWorld.type == OtherWorldType::None) return;
  panelOn = on;
  PauseGame(on);
  panel->object().SetActive(on);
  SetItemInfoBox(-1);
  if (!on) return;
  // The same offer opened again keeps its pictures, boss and drops.
  if (built.type != otherWorld.type || built.difficult != otherWorld.difficult) BuildWorld();
  popup->Find("TitleTx")->Get<Text>()->text = Say("Stage", NameOf(built.type));   // in the language of this moment
  slots = {};
  ShowSlots();
}

void SlimeDungeonPopupUI::BuildWorld() {
  // The boss is drawn anew only for another world, so a change of difficulty alone leaves it as it
  // was.
  if (built.type != otherWorld.type) dungeonBossType = RandomInt(0, 4) > 2;
  built = otherWorld;
  // Counted from the first slime world. World 5 is an evening one: it shares background 02 and the
  // monsters of 02 with world 4, in a darker tint, but has its own boss picture, 05.
  int world = static_cast<int>(built.type) - kFirstWorld;
  const bool evening = world % 2;   // each second world is the other's at night
  auto picture = [&](const char* path, const char* form, int first, int second, glm::vec4 dim = {0.619f, 0.677f, 1, 1}) {
    char name[48];
    std::snprintf(name, sizeof name, form, first, second);
    auto image = popup->Find(path)->Get<Image>();
    image->picture = std::string("UI/SlimeUI/") + name;
    image->color = evening ? dim : glm::vec4(1);
  };
  picture("WorldImg/Background", "SlimeBack%02d", world / 2, 0, {0.682f, 0.747f, 1, 1});
  for (int kind = 0; kind < 3; ++kind) picture(("WorldImg/Mon" + std::to_string(kind) + "/Img").c_str(), "Slime%02d%02d", world / 2, kind);
  picture("WorldImg/Boss/Img", "SlimeBoss%02d%02d", world, dungeonBossType);
  dropItemList = the<MonsterDropItemInfo>().GetDropItemList(built.type, built.difficult);
  ShowDropRows(*dropRows, dropItemList);
}

void SlimeDungeonPopupUI::SetItemInfoBox(int itemNum) {
  // The index serves both the list of drops and the row's name on the screen. Any number outside
  // the list, such as -1, just hides the box.
  bool on = itemNum >= 0 && itemNum < static_cast<int>(dropItemList.size());
  itemBox->object().SetActive(on);
  if (!on) return;
  const ItemInfo& item = *dropItemList[itemNum].item;
  ShowItemExample(*itemBox, item, item.ThisItemRarity(), *dropRows->Find(std::to_string(itemNum))->Get<Widget>());
}

void SlimeDungeonPopupUI::ShowSlots() {
  bool any = false;
  for (int n = 0; n < selectedSlotMaxNum; ++n) {
    auto& item = slots[n].item;
    Ref<Object> frame = popup->Find(std::to_string(n))->Find("GradeFrame"),
                option = optionPopup->Find("Contents/Contents/Option" + std::to_string(n));
    frame->Find("ItemIcon")->SetActive(item != nullptr);
    frame->Find("Icon")->SetActive(!item);
    option->SetActive(item != nullptr);
    frame->Get<Image>()->picture = item ? the<InventoryUI>().iconFrame[item->ThisItemRarity()] : "frame/slot-empty";
    any = any || item;
    if (!item) continue;
    frame->Find("ItemIcon")->Get<Image>()->picture = item->GetItemPath();
    constexpr std::array names{"SlimeExp", "SlimeGold", "SlimeDrop", "SlimeTime", "SlimeVyre"};
    std::string text = Say("Stage", names[static_cast<int>(GetPlusValueType(*item))]);
    option->Find("Text")->Get<Text>()->text = Filled(text, "{TARGET}", std::to_string(GetPlusValue(*item)));
  }
  // The panel of options is shown only if at least one slot is filled.
  optionPopup->SetActive(any);
}

// ---- in
bool SlimeDungeonPopupUI::TakeItems() {
  auto& bag = the<InventoryManager>();
  auto& store = the<StorageManager>();
  // A stack of 2 that lies in three slots has -1 free and fails here, as does an item that is no
  // longer where it was chosen. Since this loop removes nothing, a failure leaves the bag and the
  // storage untouched.
  for (auto& slot : slots)   // first all are looked for, so that none is lost
    if (slot.item && (Free(*slot.item) < 0 ||
                      (slot.storageIndex < 0 ? bag.GetItemInfoIndex(slot.item) : store.GetItemInfoIndex(slot.item, slot.storageIndex)) < 0))
      return false;
  int tab = store.nowSelectStorageNum;
  for (auto& slot : slots) {
    if (!slot.item) continue;
    if (slot.storageIndex < 0) bag.DeleteItem(slot.item, 1);
    else {
      // DeleteItem is not told a tab, so the item's tab is selected first. The tab that the player
      // had selected is put back after the loop.
      store.ChangeNowSelectedStorageNum(slot.storageIndex);
      store.DeleteItem(slot.item, 1);
    }
  }
  store.ChangeNowSelectedStorageNum(tab);
  return true;
}

void SlimeDungeonPopupUI::EnterDungeon() {
  if (!setAndEnterOk) return;
  std::array<int, 5> sums;
  // The sums are read while the slots are still filled. They become the run's values only once
  // TakeItems has succeeded; if it fails, slots and popup stay as they are.
  for (int option = 0; option < 5; ++option) sums[option] = GetAmountOptionValue(static_cast<Option>(option));
  if (!TakeItems()) return the<SoundEffectManager>().UseErrorSound();
  run = sums, slots = {};
  if (inventoryPopupOn) InventoryPopupOn(false);
  SetSlimeDungeonPopup(false);
  // One offer is good for one entry: EnterDungeon does nothing more until FirstSetSlimeDungeonNum
  // is called again.
  setAndEnterOk = false;
  auto& portal = the<PortalUI>();
  portal.SetPortalType(0);
  portal.panelOn = portal.thisDropInfoPopupOn = portal.thisDropItemPanelOn = false;
  Preferences::SetInt("LatestOtherWorldType", static_cast<int>(otherWorld.type));
  the<StageManager>().SetOtherInfo(otherWorld);
  the<StageManager>().ChangeStage(otherWorld);
}

COMPONENT(SlimeDungeonPopupUI, FIELDS(),
          OPERATIONS(SetSlimeDungeonPopup, SetItemInfoBox, EnterDungeon, ClickOptionItemButton, InventoryPopupOn, TouchIcon,
                     EquipNowSelectItem, UnsetNowSelectItem));

// ---- keys
KeyedPanel::Answer SlimeDungeonPopupUI::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  // The inner popup takes the keys first, so an attack there fills the slot and doesn't enter the
  // dungeon. While the panel is on, the answer is Alone, even if no key was pressed.
  if (inventoryPopupOn) {
    if (keys.back) UnsetNowSelectItem();
    else if (keys.attack) EquipNowSelectItem();
  } else if (keys.back) {
    SetSlimeDungeonPopup(false);
    if (the<PortalUI>().panelOn) the<PortalUI>().PortalPanelOn(false);
  } else if (keys.attack) {
    EnterDungeon();
  }
  return Answer::Alone;
}
