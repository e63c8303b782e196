/*
 * Keeps two potion slots in step with the bag, the HUD and the preferences. Fill and Empty change
 * a slot, store its item code and redraw it. The amounts are copies of what the bag holds, so they
 * must be read again after the bag changes: CheckAndSetQuickItemNum does it on request, AfterDrink
 * after a potion was used from a slot. When drinking has used up an item, Refill looks for a
 * successor of the same kind.
 */
#include "hero/bag/quick_items.h"
#include <algorithm>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/drawing/animator.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"

COMPONENT(QuickItems, FIELDS(), OPERATIONS(UseQuickItem));

static std::string KeyOf(int slot) { return "QuickItemSlot" + std::to_string(slot); }
// 999 is shown as it is, 1000 as "999+", and 0 as no text.
std::string QuickItems::Counted(int num) { return num > 999 ? "999+" : num < 1 ? "" : std::to_string(num); }

// ---- what is in them
Routine QuickItems::OneFrameLaterSet() {   // once the bag is read
  // Fill asks the bag for the amount and stores 0 for the slot if there is none, so running before
  // the bag is read would wipe the saved choice.
  co_await NextStep();
  for (int slot : {0, 1}) {
    auto stored = static_cast<ItemCode>(Preferences::GetInt(KeyOf(slot)));
    if (ItemInfo::IsPotionType(stored) < None) Fill(slot, stored);
    else quick[slot] = {}, Show(slot);
  }
}
bool QuickItems::Fill(int slot, ItemCode item) {
  int num = the<InventoryManager>().GetItemAmountNum(item), kind = ItemInfo::IsPotionType(item);
  if (num < 1) {
    Empty(slot);
    return false;
  }
  // An elixir counts as Mana if the other slot's kind is Health, otherwise as Health. Later calls
  // go by this kind, not by the item's own.
  if (kind == Elixir) kind = quick[1 - slot].kind == Health ? Mana : Health;
  quick[slot] = {item, num, kind};
  Preferences::SetInt(KeyOf(slot), static_cast<int>(item));
  Show(slot);
  return true;
}
void QuickItems::Empty(int slot, int kind) {
  quick[slot] = {{}, 0, kind};
  Preferences::SetInt(KeyOf(slot), 0);
  Show(slot);
}
static Ref<Object> ButtonOf(int slot) {
  return FindInScene(std::string("Canvas/NormalPanel/RightBottom/") + (KeyboardChecker::isPC ? "Pc" : "Mob") + "/Buttons/UseItemBt" +
                     std::to_string(slot));
}
void QuickItems::Show(int slot, bool drunk) const {
  auto button = ButtonOf(slot);
  const QuickItem& now = quick[slot];
  const bool filled = !IsEmpty(now.item);
  button->Find("Img")->SetActive(filled);
  if (filled) button->Find("Img")->Get<Image>()->picture = ItemInfo::GetItemPath(now.item);
  button->Find("Low/Rim")->Get<Image>()->picture = filled && now.kind == Health ? "hud/low-rim" : "";
  button->Find("Text")->Get<Text>()->text = Counted(now.num);
  if (drunk) button->Get<Animator>()->SetTrigger("on");
}
void QuickItems::KeyboardSet() { Show(0), Show(1); }

bool QuickItems::QuickSlotIsSetFull() const { return !IsEmpty(quick[0].item) && !IsEmpty(quick[1].item); }
bool QuickItems::CheckAndSetQuickItemNum(ItemCode item) {
  bool there = false;
  for (int slot : {0, 1}) {   // both may hold the same elixir
    if (quick[slot].item != item) continue;
    there = true;
    quick[slot].num = the<InventoryManager>().GetItemAmountNum(item);
    // The slot keeps its kind here, and no successor is sought as it is after drinking.
    if (quick[slot].num < 1) Empty(slot, quick[slot].kind);
    else Show(slot);
  }
  return there;
}
// The item must already be in the bag, since Fill counts it there.
void QuickItems::SetQuickItemWithDropItem(ItemCode item) {
  int kind = ItemInfo::IsPotionType(item);
  if (kind > Elixir) return;
  // With both slots empty, mana goes to slot 1, health and elixirs to slot 0.
  if (IsEmpty(quick[0].item) && IsEmpty(quick[1].item) && Fill(kind == Mana, item)) return;
  // One slot is taken: the free one accepts the item only if its type differs from the
  // neighbour's. Beside a health potion, a second sort of health potion is turned away, but mana
  // or an elixir goes in.
  for (int slot : {0, 1})
    if (IsEmpty(quick[slot].item) && (IsEmpty(quick[1 - slot].item) || ItemInfo::IsPotionType(quick[1 - slot].item) != kind))
      return void(Fill(slot, item));
}

// ---- drinking
void QuickItems::UseQuickItem(int slot) {
  auto& sounds = the<SoundEffectManager>();
  auto& bag = the<InventoryManager>();
  ItemCode item = quick[slot].item;
  const bool sealed = the<PlayerInfo>().GetSealStatus(2);
  if (sealed || IsEmpty(item)) ButtonOf(slot)->Get<Animator>()->SetTrigger("Fail");
  // Emptiness is tested before the seal, so an empty slot gives the error sound even while he is
  // sealed.
  if (IsEmpty(item)) return sounds.UseErrorSound();
  if (sealed) return sounds.UseFailUseSkillSound();
  if (bag.UseInventoryItem(item)) {
    AfterDrink(slot);
    return sounds.UsePotionSound();
  }
  // Using can also fail while the bag still has the item, for example when the hero is dead, so
  // the slot is cleared only if none is left.
  if (!bag.ExistsInventoryItem(item)) Empty(slot);
  sounds.UseErrorSound();
}
bool QuickItems::ForceUsePotionType(int kind) {
  if (kind > Mana || the<PlayerInfo>().GetSealStatus(2)) return false;
  for (int slot : {0, 1}) {
    // The slot's own kind is compared, so an elixir that stands in for health answers a call for
    // kind 0.
    if (IsEmpty(quick[slot].item) || quick[slot].kind != kind) continue;
    the<InventoryManager>().UseAutoUsePotion(quick[slot].item, kind);
    AfterDrink(slot);
    the<SoundEffectManager>().UsePotionSound();
    return true;
  }
  return false;
}
void QuickItems::AfterDrink(int slot) {
  // A copy is needed: Refill may put another item into this slot while the loop still has to
  // compare the second slot with the old one. If both held the last elixir, both are refilled.
  const ItemCode item = quick[slot].item;
  const int left = the<InventoryManager>().GetItemAmountNum(item);
  for (int one : {0, 1}) {
    if (quick[one].item != item) continue;
    quick[one].num = left;
    if (left > 0) Show(one, one == slot);
    else Refill(one);
  }
}
// Searches from tier 8 down to 0, first the potions of the slot's kind, then the elixirs. A weak
// potion is therefore taken before the best elixir. The nine tiers must have consecutive item
// codes.
void QuickItems::Refill(int slot) {
  constexpr int tiers = 9;
  int kind = quick[slot].kind;
  if (kind <= Mana)
    for (ItemCode first : {kind == Health ? ItemCode::HpPotion0 : ItemCode::MpPotion0, ItemCode::Elixir0})
      for (int tier = tiers - 1; tier >= 0; --tier)
        if (the<InventoryManager>().GetItemAmountNum(first + tier) > 0) {
          Fill(slot, first + tier);
          // Fill may have given an elixir the other kind, judging by the neighbour. The slot goes
          // on serving the kind it had.
          quick[slot].kind = kind;
          return;
        }
  // Empty sets the slot's kind to None, so the message below relies on the local copy.
  Empty(slot);
  if (kind <= Mana) Refuse(kind == Health ? "Inventory/UseAllHpPotion" : "Inventory/UseAllMpPotion");
}
