// What the item popup's buttons do.
#include <algorithm>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/skill_manager.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"

using Slot = EquipmentManager::EquipmentSlot;

// Hands back the button's Image so that a caller can change the picture in the same statement.
// DropThisItem ignores it and uses only the movement, to point at the lock.
static Ref<Image> PlaySwitch(const std::string& button) {   // it moves, so that the player sees what changed or what is in the way
  auto found = FindInScene("Canvas2/Popup_ItemDetail/Popup/" + button);
  found->Get<Animator>()->Replay("On");
  return found->Get<Image>();
}

// The pointer itself stays set while the menu is open, so code that must tell the hero's own bag
// from a shop asks here and not the field.
ItemScreen* InventoryUI::Guest() const { return the<MainCenterUI>().panelOn ? nullptr : guest; }
// With trades false for the hero's own items, ShowTrade returns before it uses guest, which may be
// null then.
ItemScreen::View InventoryUI::Shows() const {
  return Guest() ? Guest()->Shows() : ItemScreen::View{.toUse = true, .toLock = true, .compared = true, .trades = false};
}
// Slot::None stands for a change in the bag alone. Callers copy what they still need from chosen
// first, because the popup is closed here.
void InventoryUI::Changed(Slot slot) {
  CancelItemDetailPopup();
  SettingInventoryIconObjects();
  ChangeEquipItemUI(slot);
  if (slot == Slot::Weapon0) the<EquipmentManager>().ChangePlayerModelWeapon(0, false);
  changeInvenItemOn = true;
}

// ---- where it goes
void InventoryUI::SetEquipmentSlot(const ItemInfo& item) {
  // Indexed by the number of the EquipmentType, so the order has to follow that enum. Rings start
  // at Ring0; weapons are dealt with before the table is read.
  static constexpr Slot slots[] = {Slot::None,  Slot::Weapon0, Slot::Armor,    Slot::Head,
                                   Slot::Shoes, Slot::Ring0,   Slot::Necklace, Slot::Earring};
  // In the hero's own bag a ring keeps Ring1 if that was the slot last compared, so going through
  // several rings doesn't jump back to Ring0. Over a guest screen, weapons and rings start again
  // at their first slot.
  if (item.itemType != ItemType::Equipment) equipSlot = Slot::None;
  else if (item.equipType == EquipmentType::Weapon) equipSlot = EquipmentManager::weaponSlots[Guest() ? 0 : selectWeaponSlot];
  else if (Guest() || item.equipType != EquipmentType::Ring || equipSlot != Slot::Ring1)
    equipSlot = slots[static_cast<int>(item.equipType)];
}
// With a third weapon the round is 0, 1, 2, 0; without it 0, 1, 0. Ring1 falls to the default and
// returns to Ring0.
static Slot NextOfItsKind(Slot slot, bool thirdWeapon) {
  switch (slot) {
    case Slot::Weapon0: return Slot::Weapon1;
    case Slot::Weapon1: return thirdWeapon ? Slot::Weapon2 : Slot::Weapon0;
    case Slot::Weapon2: return Slot::Weapon0;
    case Slot::Ring0: return Slot::Ring1;
    default: return Slot::Ring0;
  }
}
void InventoryUI::ClickChangeOtherEquipItem() {
  auto& worn = the<EquipmentManager>();
  // equipSlot moves on before the check for an empty slot, so even when only the message appears,
  // WearChosen starts from the new slot.
  equipSlot = NextOfItsKind(equipSlot, worn.GetWeaponNumber() > 2 && (Guest() || worn.GetItemInfoWithEquipSlot(Slot::Weapon2)));
  if (!worn.GetItemInfoWithEquipSlot(equipSlot)) return Inform("Inventory/OtherFree");   // the next item goes there
  // Both panes are drawn again: the first compares its options with the worn item, which has just
  // changed, and the second shows that item.
  SetDetailItemInfo(0, chosen, true);
  SubDetailItemInfoSet();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- putting on, using, taking off
void InventoryUI::EquipThisItem() {
  ItemPtr item = chosen;
  if (!item) return;
  // For a worn item the same button takes it off, whatever its type.
  if (!touchInvenIcon) TakeOffChosen();
  else if (item->itemType == ItemType::UsingItem) UseChosen(item);
  else if (item->itemType == ItemType::Equipment) WearChosen(item);
}
void InventoryUI::WearChosen(const ItemPtr& item) {
  auto& sounds = the<SoundEffectManager>();
  auto& worn = the<EquipmentManager>();
  Slot slot = equipSlot;   // which stays the player's choice
  // A slot named by GetEquipPossibleSlot goes before the one compared in the popup; None leaves
  // the compared slot, whose ring is then replaced.
  if (item->equipType == EquipmentType::Ring)
    if (Slot free = worn.GetEquipPossibleSlot(EquipmentType::Ring); free != Slot::None) slot = free;
  // On failure the popup stays open and nothing is redrawn, since Changed is reached only after
  // EquipItem has succeeded.
  if (slot == Slot::None || !worn.EquipItem(slot, item)) return sounds.UseErrorSound();
  Changed(slot);
  sounds.UseEquipSound();
}
void InventoryUI::TakeOffChosen() {
  // What is taken off needs a place in the bag, so this is asked before the slot is emptied.
  if (the<InventoryManager>().IsFull()) return Refuse("Inventory/InventoryIsFull");
  if (the<EquipmentManager>().EquipItem(selectEquipSlot, nullptr)) Changed(selectEquipSlot);
}
void InventoryUI::UseChosen(const ItemPtr& item) {
  auto& sounds = the<SoundEffectManager>();
  ItemCode code = item->item;
  // Refused before UseInventoryItem, so the attempt costs nothing.
  if (code == ItemCode::ResurrectionPotion) return Refuse("Inventory/ImpossibleUse", item->GetItemName());
  if (!the<InventoryManager>().UseInventoryItem(item)) return sounds.UseErrorSound();
  // Relies on these codes being consecutive in the enum. It returns early, so the quick slots and
  // the potion sounds below are left out.
  if (code >= ItemCode::OtherWorldItem00 && code <= ItemCode::OtherWorldItem49) {   // its portal waits outside
    CancelItemDetailPopup();
    return Guest() ? Guest()->Leave() : the<MainCenterUI>().SetOptionPanelOn(false);
  }
  bool buff =
      code == ItemCode::MoveSpeedPotion || code == ItemCode::ExpPotion || code == ItemCode::GoldPotion || code == ItemCode::DropPotion;
  // The index is asked after the use: below 0 the stack has left the bag. Then, or after one of
  // the four buffs, the popup closes; otherwise it stays open for another use and is drawn with
  // the new number.
  if (bool usedUp = the<InventoryManager>().GetItemInfoIndex(item) < 0; buff || usedUp) Changed(Slot::None);
  else {
    SetDetailItemInfo(0, item, true);
    SettingInventoryIconObjects();
  }
  CheckAndSetQuickItemNum(code);
  if (ItemInfo::IsPotionType(code) < Elixir) sounds.UsePotionSound();
  else sounds.UseSpecialPotionSound();
}

// ---- onto the floor
void InventoryUI::DropThisItem() {
  // A copy, because the item is needed while the popup and the bag change around it.
  ItemPtr item = chosen;
  if (!item || !touchInvenIcon || Guest()) return;
  if (item->GetLock()) {
    PlaySwitch("Popup/LockBt");
    return Refuse("Inventory/ImpossibleDropLockItem");
  }
  ItemCode code = item->item;
  auto& hero = the<PlayerInfo>();
  ivec2 room = hero.GetRoomPos();
  auto& field = the<EffectManager>();
  // The item is laid on the floor first and then deleted from the bag. If the deletion fails, the
  // last drop is taken back, so the item is never left in both places; no other drop may be
  // created between the two calls.
  field.CreateDropItem(room, the<MonsterManager>().PlaceNear(hero.object().Position(), room), item, 2, false);
  if (!the<InventoryManager>().DeleteItem(item)) return field.RollbackLastDropItem();
  Changed(Slot::None);
  CheckAndSetQuickItemNum(code);
  CountEvilStonesInBag(code);
  if (code == ItemCode::BowEmblem) Preferences::SetInt("GetBowEmblem", 0);
}

// ---- locks, and the skill's aim
void InventoryUI::FlipLock(const ItemPtr& item, int pane) {
  auto& sounds = the<SoundEffectManager>();
  if (!item) return sounds.UseErrorSound();
  item->SetLock(!item->GetLock());
  PlaySwitch(pane ? "Popup_Second/LockBt" : "Popup/LockBt")->picture = item->GetLock() ? "icon/lock" : "icon/unlock";
  sounds.UseButtonSound();
  // Only the first pane can show an item that isn't worn. That may lie in a guest's store, so the
  // guest decides what to save.
  if (pane == 0 && touchInvenIcon) {
    SettingInventoryIconObjects();
    return Guest() ? Guest()->SaveSelected() : the<InventoryManager>().SaveInventory();
  }
  // Here the item is worn: the second pane shows the one in equipSlot, the first the one the
  // player touched, in selectEquipSlot.
  ChangeEquipItemUI(pane ? equipSlot : selectEquipSlot);
  the<EquipmentManager>().SaveEquipment();
}
void InventoryUI::ChangeLockThisItem() { FlipLock(chosen, 0); }
void InventoryUI::ChangeLockThisLeftEquipItem() {
  if (equipSlot != Slot::None) FlipLock(the<EquipmentManager>().GetItemInfoWithEquipSlot(equipSlot), 1);
}
void InventoryUI::ChangeTargetOnThisItem() {
  ItemPtr item = chosen;
  if (!item || item->equipType != EquipmentType::Weapon) return the<SoundEffectManager>().UseErrorSound();
  // The setting belongs to the skill, not to the weapon: two weapons with skill 12 share
  // "SkillTargetOn12". ShowSkill reads the same key, so both must build it alike.
  std::string key = "SkillTargetOn" + std::to_string(item->GetItemOptionValue(ItemOption::Skill));
  Preferences::SetBool(key, !Preferences::GetBool(key));
  PlaySwitch("Popup/SkillIcon/TargetOnBt")->picture = Preferences::GetBool(key) ? "frame/tick-on" : "frame/tick-off";
  the<SoundEffectManager>().UseButtonSound();
  // A weapon in the bag needs only the stored setting. For a worn one the skill manager is told
  // its place in weaponSlots, so the third entry gives 2.
  if (touchInvenIcon) return;
  auto& slots = EquipmentManager::weaponSlots;
  the<SkillManager>().ResetTargetOn(static_cast<int>(std::ranges::find(slots, selectEquipSlot) - slots.begin()));
}

// ---- an item was changed where it lies
void InventoryUI::ItemChanged(const ItemPtr& item, ItemOption lost) {
  auto& bag = the<InventoryManager>();
  auto& worn = the<EquipmentManager>();
  bool isWorn = false;
  // Looks for the very same object in the worn slots instead of trusting selectEquipSlot, as the
  // changed item may lie anywhere.
  for (int n = 1; n < EquipmentManager::equipNum; ++n)
    if (auto slot = static_cast<EquipmentSlot>(n); worn.GetItemInfoWithEquipSlot(slot) == item) ChangeEquipItemUI(slot), isWorn = true;
  if (isWorn) {
    worn.CheckAndSetOptions(item, lost);
    worn.SaveEquipment();
  } else if (bag.GetItemInfoIndex(item) >= 0) bag.SaveInventory();
  // Only a warehouse tab that holds the item is saved.
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab)
    if (auto& tabs = the<StorageManager>(); tabs.GetItemInfoIndex(item, tab) >= 0) tabs.SaveStorage(tab);
  ShowChosen();
}
void InventoryUI::ShowChosen() {
  SettingInventoryIconObjects();
  if (chosen) SetDetailItemInfo(0, chosen, touchInvenIcon);
  // Asked first because SubDetailItemInfoSet would open the second pane wherever something is
  // worn, even if it was closed.
  if (FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup_Second")->ActiveSelf()) SubDetailItemInfoSet();
}
