// The HUD's two potion slots. A found potion takes a free one, and an empty one takes the best that is left in the bag.
#include <algorithm>
#include "core/sound_effect_manager.h"
#include "hero/player_info.h"
#include "input_ui/char_control_ui.h"
#include "input_ui/keyboard_checker.h"
#include "input_ui/message_popup_ui.h"
#include "items/inventory_manager.h"
#include "platform/animator.h"
#include "platform/scene.h"
#include "platform/storage.h"
#include "platform/texts.h"
#include "platform/widget.h"
#include "screens/inventory_ui.h"

// The preferences hold one item code per slot, under QuickItemSlot0 and QuickItemSlot1.
static std::string KeyOf(int slot) { return "QuickItemSlot" + std::to_string(slot); }
// 1000 is shown as 999+, 999 as itself, and anything below 1 as no text.
static std::string Counted(int num) { return num > 999 ? "999+" : num < 1 ? "" : std::to_string(num); }
static bool IsEmpty(ItemCode item) { return item == ItemCode{}; }

// ---- what is in them
Routine InventoryUI::OneFrameLaterSet() {                 // once the bag is read
  // Fill asks the bag for the amount and wipes the stored choice when it finds none, so the slots
  // must not be read before the bag is.
  co_await NextStep();
  for (int slot : {0, 1}) {
    auto stored = static_cast<ItemCode>(Preferences::GetInt(KeyOf(slot)));
    if (ItemInfo::IsPotionType(stored) < None) Fill(slot, stored);
    else Show(slot);
  }
}
// Puts the item into the slot with its amount in the bag, stores the choice and shows it. If the
// bag has none, the slot is emptied instead and the answer is false.
bool InventoryUI::Fill(int slot, ItemCode item) {
  int num = the<InventoryManager>().GetItemAmountNum(item), kind = ItemInfo::IsPotionType(item);
  if (num < 1) return Empty(slot), false;
  // An elixir takes the role the other slot lacks: beside a Health slot it serves as Mana,
  // otherwise as Health.
  if (kind == Elixir) kind = quick[1 - slot].kind == Health ? Mana : Health;
  quick[slot] = {item, num, kind};
  Preferences::SetInt(KeyOf(slot), static_cast<int>(item));
  Show(slot);
  return true;
}
// The kind outlives the item: an emptied slot can still remember which role it had.
void InventoryUI::Empty(int slot, int kind) {
  quick[slot] = {{}, 0, kind};
  Preferences::SetInt(KeyOf(slot), 0);
  Show(slot);
}
void InventoryUI::Show(int slot, bool drunk) const {
  auto button = FindInScene(std::string("Canvas/NormalPanel/RightBottom/") + (KeyboardChecker::isPC ? "Pc" : "Mob") + "/Buttons/UseItemBt" + std::to_string(slot));
  const QuickItem& now = quick[slot];
  button->SetActive(!IsEmpty(now.item));
  if (IsEmpty(now.item)) return;
  int kind = ItemInfo::IsPotionType(now.item);
  button->Find("Img")->Get<Image>()->picture = kind == Health ? "hud/act-potion-health" : kind == Mana ? "hud/act-potion-mana" : ItemInfo::GetItemPath(now.item);
  // The rim follows the slot's role and the picture the item's own type, so an elixir standing in
  // for health gets the health rim.
  button->Find("Low/Rim")->Get<Image>()->picture = now.kind == Health ? "hud/low-rim" : "";
  button->Find("Text")->Get<Text>()->text = Counted(now.num);
  if (drunk) button->Get<Animator>()->SetTrigger("on");
}
// The path of the buttons depends on isPC, so both are drawn again.
void InventoryUI::KeyboardSet() { Show(0), Show(1); }

bool InventoryUI::QuickSlotIsSetFull() const { return !IsEmpty(quick[0].item) && !IsEmpty(quick[1].item); }
// Brings the amount up to date and tells whether a slot holds this item. At zero the slot is
// emptied but keeps its role; no other potion is looked for, unlike after a drink.
bool InventoryUI::CheckAndSetQuickItemNum(ItemCode item) {
  for (int slot : {0, 1}) {
    if (quick[slot].item != item) continue;
    quick[slot].num = the<InventoryManager>().GetItemAmountNum(item);
    if (quick[slot].num < 1) Empty(slot, quick[slot].kind), the<CharControlUI>().UpdateNowInvenSlotNum();
    else Show(slot);
    return true;
  }
  return false;
}
void InventoryUI::SetQuickItemWithDropItem(ItemCode item) {
  int kind = ItemInfo::IsPotionType(item);
  if (kind > Elixir) return;
  // With both slots free, mana goes to slot 1, health or an elixir to slot 0. Otherwise a free
  // slot is filled only if the other holds a different type: a second health potion does not go
  // beside the first.
  if (IsEmpty(quick[0].item) && IsEmpty(quick[1].item) && Fill(kind == Mana, item)) return;
  for (int slot : {0, 1})
    if (IsEmpty(quick[slot].item) && (IsEmpty(quick[1 - slot].item) || ItemInfo::IsPotionType(quick[1 - slot].item) != kind)) return void(Fill(slot, item));
}
void InventoryUI::SetQuickThisItem(int slot) {              // each kind of potion has one slot
  ItemPtr item = the<InventoryManager>().GetItemInfo(nowSelectItem);
  if (!item || item->GetItemOptionValue(ItemOption::Number) < 1) return;
  // Must be read before the loop, which empties this slot too if the type is the same. Choosing
  // the item already in the slot therefore takes it out, and choosing one from the other slot
  // moves it.
  bool was = quick[slot].item == item->item;
  for (int other : {0, 1})
    if (!IsEmpty(quick[other].item) && ItemInfo::IsPotionType(quick[other].item) == ItemInfo::IsPotionType(item->item)) Empty(other);
  if (!was) Fill(slot, item->item);
  the<SoundEffectManager>().UseButtonSound();
  ShowQuickButtons();
}
void InventoryUI::ShowQuickButtons() const {
  for (int slot : {0, 1}) {
    auto button = FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup/QuickItemBt" + std::to_string(slot));
    const QuickItem& now = quick[slot];
    button->SetActive(inventoryQuickSlotOn);
    button->Find("Img")->SetActive(!IsEmpty(now.item));
    if (!IsEmpty(now.item)) button->Find("Img")->Get<Image>()->picture = ItemInfo::GetItemPath(now.item);
    button->Find("Text")->Get<Text>()->text = Counted(now.num);
  }
}
void InventoryUI::SetQuickItemBts() {
  inventoryQuickSlotOn = !inventoryQuickSlotOn;
  ShowQuickButtons();
  the<SoundEffectManager>().UseButtonSound();
}

// ---- drinking
void InventoryUI::UseQuickItem(int slot) {
  auto& sounds = the<SoundEffectManager>();
  auto& bag = the<InventoryManager>();
  ItemCode item = quick[slot].item;
  if (IsEmpty(item)) return sounds.UseErrorSound();
  if (the<PlayerInfo>().GetSealStatus(2)) return sounds.UseFailUseSkillSound();
  if (bag.UseInventoryItem(item)) {
    AfterDrink(slot);
    return sounds.UsePotionSound();
  }
  // A refused drink leaves the slot alone as long as the bag still has the item.
  if (!bag.ExistsInventoryItem(item)) Empty(slot);
  sounds.UseErrorSound();
}
// Goes by the slot's role, not the item's type, so an elixir in the Health role answers a call for
// Health. False means nothing was drunk: a kind beyond Mana, the seal, or no slot in that role.
bool InventoryUI::ForceUsePotionType(int kind) {
  if (kind > Mana || the<PlayerInfo>().GetSealStatus(2)) return false;
  for (int slot : {0, 1}) {
    if (IsEmpty(quick[slot].item) || quick[slot].kind != kind) continue;
    the<InventoryManager>().UseAutoUsePotion(quick[slot].item, kind);
    AfterDrink(slot);
    the<SoundEffectManager>().UsePotionSound();
    return true;
  }
  return false;
}
void InventoryUI::AfterDrink(int slot) {
  quick[slot].num = the<InventoryManager>().GetItemAmountNum(quick[slot].item);
  if (quick[slot].num > 0) Show(slot, true);
  else Refill(slot);
}
// Looks for the highest tier first, from 8 down to 0, among the slot's own kind and then among the
// elixirs. This relies on the codes of the tiers following one another.
void InventoryUI::Refill(int slot) {
  constexpr int tiers = 9;
  int kind = quick[slot].kind;
  if (kind <= Mana)
    for (ItemCode first : {kind == Health ? ItemCode::HpPotion0 : ItemCode::MpPotion0, ItemCode::Elixir0})
      for (int tier = tiers - 1; tier >= 0; --tier)
        if (the<InventoryManager>().GetItemAmountNum(first + tier) > 0) {
          Fill(slot, first + tier);
          // Fill picks an elixir's role from the other slot, which could turn a Mana slot into a
          // Health one; the old role is put back.
          quick[slot].kind = kind;
          return;
        }
  Empty(slot);
  if (kind <= Mana) the<MessagePopupUI>().SetMessagePopup(Say("Inventory", kind == Health ? "UseAllHpPotion" : "UseAllMpPotion"), MessagePopupUI::Error);
}
