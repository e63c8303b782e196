/*
 * Runs the bag's screen: it opens and closes it, draws what is worn, switches weapon tabs and
 * presets, and answers keys. ChangeEquipItemUI draws a single worn slot, and ShowWorn goes through
 * all of them on the first opening and after a change of preset. The chosen item and the popup
 * flags are shared with the item popups, and CloseItemPopups puts them back together.
 * SetInfoWithCloud sets firstSet again, so that the next opening draws the worn items anew.
 */
#include "screens/bag/inventory_ui.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/notify_manager.h"
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "input/keyboard_checker.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/artifact_ui.h"

COMPONENT(InventoryUI, FIELDS(),
          OPERATIONS(ChangeSelectWeaponSlot, ClickPreset, TouchEquipedIcon, SetInvenItemTypeView, ChangeInventoryItemSorting,
                     CancelItemDetailPopup, EquipThisItem, DropThisItem, ClickChangeOtherEquipItem, ChangeLockThisItem,
                     ChangeLockThisLeftEquipItem, ChangeTargetOnThisItem, SetQuickItemBts, SetQuickThisItem, ClickTrade, ClickChangeItemNum,
                     EndChangeItemNum, SetPlusSlotPopupOn, ClickPlusSlot, PointDownWeaponSkillInfo, PointUpWeaponSkillInfo,
                     ChangeGradeThisItem, ChangeGradeThisLeftEquipItem, SetItemGradeResetPopupOff, SetLockOption, SetGradeInfoPanelOn,
                     ChangeGradeOkButton, ChangeGradeOkButton2, SetWarningLegendPopup, ClickJewelPopup, ClickUseJewel,
                     CheckButtonInJewelPopup, ClickSetBeforeOption, ClickSetChangeOption, CancelJewelPopup, SetUpgradeJewelPanel,
                     ChangeUpgradeJewelValue, SetUpgradeJewelOkButton));

using Slot = EquipmentManager::EquipmentSlot;
static const std::string kWorn = "Canvas/OptionPanel/InvenPanel/Panel/Left_Panel/";
static constexpr glm::vec4 kChosen(1), kOther(0.6132076f, 0.6132076f, 0.6132076f, 1);

void InventoryUI::Wake() {
  Listen<ButtonsChanged>(*this, &InventoryUI::KeyboardSet);
  Listen<WeaponSlotOpened>(*this, [](InventoryUI& screen) {
    screen.SetWeaponIconNumber();
    screen.ChangeEquipItemUI(Slot::Weapon2);   // and whether a bow could fill it
  });
}

// ---- opening and closing
void InventoryUI::SetInventoryPanel(bool on) {
  FindInScene("Canvas/OptionPanel/InvenPanel")->SetActive(on);
  if (!on) {
    CloseItemPopups();
    the<NotifyManager>().ClearitemListWithoutHighRare();
    the<MainCenterUI>().SetNotifyInvenTab(false);
    // The flag is read and cleared in one step, so closing a second time does not start the pet's
    // magnet again.
    if (std::exchange(changeInvenItemOn, false)) the<PetManager>().ResetMagnetAndGetDropItem();
    SaveAfterJewels(5);
    return;
  }
  // Later openings skip this, because a worn slot that changes is drawn by its own call of
  // ChangeEquipItemUI.
  if (std::exchange(firstSet, false)) ShowWorn();
  SetNotifyBtWithArtifact();
  // Asked only when another tab is open, as the call makes a button sound even if nothing changes.
  if (selectWeaponSlot != 0) ChangeSelectWeaponSlot(0);
  // SetInvenItemTypeView draws the icons itself, but returns at once when the type stays the same;
  // so with type 0 they have to be drawn directly.
  if (invenItemType != 0) SetInvenItemTypeView(0);
  else SettingInventoryIconObjects();
  // Cleared at the end of opening, so that at closing the flag tells only of what happened in
  // between.
  changeInvenItemOn = false;
}
void InventoryUI::SetInfoWithCloud() {
  firstSet = true;
  OneFrameLaterSet();
  the<MainCenterUI>().SetQuickEquipmentChangeTx();
}
void InventoryUI::SetNotifyBtWithArtifact() {
  auto dot = [](const std::string& owner, bool on) { FindInScene(kWorn + owner + "/Notify")->SetActive(on); };
  auto& news = the<NotifyManager>();
  dot("WeaponTabs/SelectWeapon1", news.equipSubWeaponPossible);
  dot("WeaponTabs/SelectWeapon2", news.equipSubWeaponPossible2);
  dot("Artifact", news.artifactPossible);
}

// ---- what is worn
void InventoryUI::ShowWorn() {
  // Starts at 1, since slot 0 stands for no slot and has no name in the table.
  for (int slot = 1; slot < EquipmentManager::equipNum; ++slot) ChangeEquipItemUI(static_cast<Slot>(slot));
  SetWeaponIconNumber();
  the<ArtifactUI>().SetInventoryArtifactIcon();
  int preset = the<EquipmentManager>().GetNowPresetNum();
  for (int n = 0; n < EquipmentManager::presetNum; ++n)
    FindInScene(kWorn + "Presets/Preset" + std::to_string(n) + "/Text")->Get<Text>()->color = n == preset ? kChosen : kOther;
}
void InventoryUI::ChangeEquipItemUI(Slot slot) {
  // Both tables are indexed by the slot's number and must keep the order of EquipmentSlot. The
  // third weapon stands at 9, apart from the first two, so a new slot needs its entry at the same
  // place in each.
  static constexpr const char* names[] = {"",      "Weapon0", "Weapon1",  "Armor",   "Head",   "Shoes",
                                          "Ring0", "Ring1",   "Necklace", "Weapon2", "Earring"};
  static constexpr const char* weaponTabs[] = {
      "", "WeaponTabs/SelectWeapon0", "WeaponTabs/SelectWeapon1", "", "", "", "", "", "", "WeaponTabs/SelectWeapon2", ""};
  if (slot <= Slot::None || slot >= Slot::End) return;
  int n = static_cast<int>(slot);
  auto view = FindInScene(kWorn + names[n]);
  ItemPtr item = the<EquipmentManager>().GetItemInfoWithEquipSlot(slot);
  // An empty slot gets the frame of rarity 0.
  const std::string& frame = iconFrame[item ? item->ThisItemRarity() : 0];
  view->Find("LineFrame")->Get<Image>()->picture = frame;
  // Icon is the sign of an empty slot and ItemIcon the picture of what is worn, so just one of
  // them is seen.
  view->Find("Icon")->SetActive(!item);
  view->Find("ItemIcon")->SetActive(item != nullptr);
  view->Find("Lock")->SetActive(item && item->GetLock());
  if (item) view->Find("ItemIcon")->Get<Image>()->picture = item->GetItemPath();
  // An empty name means that the slot is no weapon: it has neither a skill picture nor a tab, and
  // the checks for the other weapons are not needed.
  if (*weaponTabs[n] == 0) return;
  view->Find("SkillImg")->SetActive(item != nullptr);
  if (item) view->Find("SkillImg")->Get<Image>()->picture = "UI/SkillIcon/WeaponSkill/" + item->GetSkillName();
  FindInScene(kWorn + weaponTabs[n] + "/LineFrame")->Get<Image>()->picture = frame;
  auto& news = the<NotifyManager>();
  // The checks come before the dots are drawn, since SetNotifyBtWithArtifact reads its flags from
  // the same manager.
  news.CheckSubWeapon();
  news.CheckSubWeapon2();
  SetNotifyBtWithArtifact();
  the<MainCenterUI>().SetNotifyInvenTab(false);
}
// The third tab is seen only with more than two weapon slots: with 2 it is hidden, with 3 it
// appears.
void InventoryUI::SetWeaponIconNumber() {
  FindInScene(kWorn + "WeaponTabs/SelectWeapon2")->SetActive(the<EquipmentManager>().GetWeaponNumber() > 2);
}
void InventoryUI::ChangeSelectWeaponSlot(int n) {
  auto show = [](int weapon, bool on) {
    FindInScene(kWorn + "Weapon" + std::to_string(weapon))->SetActive(on);
    FindInScene(kWorn + "WeaponTabs/SelectWeapon" + std::to_string(weapon) + "/Text")->Get<Text>()->color = on ? kChosen : kOther;
  };
  if (n != selectWeaponSlot) {
    // The old tab is hidden while selectWeaponSlot still names it; the next line sets the new
    // number and shows that one.
    show(selectWeaponSlot, false);
    show(selectWeaponSlot = n, true);
  }
  the<SoundEffectManager>().UseButtonSound();
}
void InventoryUI::ClickPreset(int preset) {   // an empty one takes off all that he wears
  auto& worn = the<EquipmentManager>();
  // It changes at once if the wanted preset holds something, if the present one is empty and
  // nothing would be taken off, or if this very preset was asked about a moment ago. Otherwise,
  // the first click on an empty preset only warns, and a second one within three seconds goes
  // through.
  if (!worn.IsEmpty(preset) || worn.IsEmpty(worn.GetNowPresetNum()) || emptyAsked == preset) return ChangeEquipmentPreset(preset);
  // Ends the wait of an earlier question, which would otherwise set emptyAsked back to -1 while
  // the new one still stands.
  Stop("AskRoutine");
  AskRoutine(preset);
}
Routine InventoryUI::AskRoutine(int preset) {
  // Presets count from 0 but are told from 1: preset 2 is named as 3.
  Refuse("Inventory/EmptySet", std::to_string(preset + 1));
  emptyAsked = preset;
  co_await RealSeconds(3);   // as long as it can be read
  emptyAsked = -1;
}
void InventoryUI::ChangeEquipmentPreset(int preset) {
  the<SoundEffectManager>().UseButtonSound();
  // Has to come before ShowWorn, which reads the worn items and the preset's number from the
  // manager.
  the<EquipmentManager>().ChangePreset(preset);
  ShowWorn();
  if (selectWeaponSlot != 0) ChangeSelectWeaponSlot(0);
  the<MainCenterUI>().SetQuickEquipmentChangeTx();
}
void InventoryUI::TouchEquipedIcon(int slot) {
  if (slot <= 0 || slot >= EquipmentManager::equipNum) return;
  // Kept even when the slot turns out to be empty; only the popup needs an item.
  selectEquipSlot = static_cast<Slot>(slot);
  the<SoundEffectManager>().UseButtonSound();
  ItemPtr item = the<EquipmentManager>().GetItemInfoWithEquipSlot(selectEquipSlot);
  if (!item) return;
  // Has to come first: it clears chosen and itemDetailPopupOn, which are set just below.
  CloseItemPopups();
  chosen = item;
  // With touchInvenIcon false the item counts as worn and not as one from the bag, so
  // FitsQuickSlot refuses it.
  touchInvenIcon = false, itemDetailPopupOn = true;
  auto popup = FindInScene("Canvas2/Popup_ItemDetail");
  popup->SetActive(true);
  popup->Find("Popup/Popup_Second")->SetActive(false);
  SetDetailItemInfo(0, item, false);
  auto menu = popup->Find("Popup/Popup/MenuButtons");
  menu->Find("UseItem")->SetActive(true);
  menu->Find("UseItem/Text")->Get<Text>()->text = Say("Inventory", "Release");
  // What is worn can only be taken off from here, so the buttons for the potion slots, dropping
  // and selling are hidden, as is the count.
  for (const char* other : {"QuickItem", "DropItem", "SellItem"}) menu->Find(other)->SetActive(false);
  popup->Find("Popup/Popup/Count")->SetActive(false);
}

// ---- keys
KeyedPanel::Answer InventoryUI::Keys(const PanelKeys& keys) {
  if (!the<MainCenterUI>().Shows(MainCenterUI::Bag)) return Answer::Closed;
  // Back closes one popup for each press, and answers Closed once none is left.
  if (keys.back) return CloseFront() ? Answer::Acted : Answer::Closed;
  if (!itemDetailPopupOn) return Answer::Closed;
  if (keys.menu && !ChoicePending()) return Answer::Closed;   // the menu closes, and this with it
  if (keys.menu) CancelJewelPopup();                          // tells that he has to choose
  else if ((keys.potion1 || keys.potion2) && FitsQuickSlot()) SetQuickThisItem(keys.potion1 ? 0 : 1);
  else return Answer::Alone;   // nothing behind it hears a key
  return Answer::Acted;
}
bool InventoryUI::CloseFront() {
  if (CloseFrontOfJewels() || CloseFrontOfGrades()) return true;
  // Called while the popup is open, so it closes it.
  if (plusSlotPopupOn) SetPlusSlotPopupOn();
  else if (itemDetailPopupOn) CancelItemDetailPopup();
  else return false;
  return true;
}
// Closes everything at once, where CloseFront takes one popup at a time.
void InventoryUI::CloseItemPopups() {
  CloseJewels();
  CloseGrades();
  for (const char* popup : {"Canvas2/PlusSlotPopup", "Canvas2/Popup_ItemDetail"}) FindInScene(popup)->SetActive(false);
  // The flags are cleared before ShowQuickButtons, which hides the slot buttons by reading
  // inventoryQuickSlotOn.
  plusSlotPopupOn = itemDetailPopupOn = inventoryQuickSlotOn = false;
  ShowQuickButtons();
  EndChangeItemNum();
  chosen = nullptr;
}
