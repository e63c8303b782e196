// Several items of a half chosen at once, and what they cost or bring together.
#include <algorithm>
#include "core/sound_effect_manager.h"
#include "platform/scene.h"
#include "platform/storage.h"
#include "platform/widget.h"
#include "screens/shop_panel.h"

static constexpr int kRarities = 4;
static std::string KeyOf(int rarity) { return "Select" + std::to_string(rarity) + "Shop"; }   // both shops share the ticks
// Until the player sets a tick, rarities 0 and 1 are on, 2 and 3 off. Rarities from 4 up have no
// tick and are never picked this way.
bool ShopPanel::Selects(int rarity) const { return rarity < kRarities && Preferences::GetBool(KeyOf(rarity), rarity < 2); }

// Switching either way starts afresh: the choices, their sum and the focus marks are all dropped.
void ShopPanel::SetMode(Half& half, bool on) {
  half.selectedModeOn = on;
  half.selectItems.clear(), half.accumCost = {};
  for (auto& icon : half.icons) icon->Find("Focus")->SetActive(false);
  auto part = [&](const char* name) { return FindInScene(half.path + "/" + name); };
  auto button = part("Trade");
  button->SetActive(on);
  ShowPrice(*button, half.accumCost);
  // Only the bag's half has the controls for choosing by rarity.
  if (&half != &bag) return;
  // The choices are gone, so the next press must select again, not deselect.
  selectNormalAndRareOn = false;
  part("SelectNormalAndRare")->SetActive(on), part("SelectItemGrade")->SetActive(on), part("SelectItemGradePanel")->SetActive(false);
}
void ShopPanel::SetSelectedModeWithShopPanel() {
  SetMode(shop, !shop.selectedModeOn);
  the<SoundEffectManager>().UseButtonSound();
}
void ShopPanel::SetSelectedMode() {
  SetMode(bag, !bag.selectedModeOn);
  the<SoundEffectManager>().UseButtonSound();
}

// A locked item and the two emblems cannot be chosen for sale.
static bool IsKept(const ItemInfo& item) { return item.GetLock() || item.item == ItemCode::SwordEmblem || item.item == ItemCode::BowEmblem; }
// Turns the choice of one item over and keeps the sum in step. The check for kept items applies
// only when adding, so a chosen item can always be taken out again.
void ShopPanel::Choose(Half& half, const ItemPtr& item) {
  Price price = PriceOf(*item, &half == &bag, 0);
  if (price.gold < 0) return;                              // the entry for new stock
  auto found = std::ranges::find(half.selectItems, item);
  bool chosen = found == half.selectItems.end();
  if (!chosen) half.selectItems.erase(found), half.accumCost -= price;
  else if (&half == &bag && IsKept(*item)) return the<SoundEffectManager>().UseErrorSound();
  else half.selectItems.push_back(item), half.accumCost += price;
  // The item's place in shown picks its icon, so both lists must have the same order and the item
  // must be in shown.
  auto place = std::ranges::find(half.shown, item) - half.shown.begin();
  half.icons[place]->Find("Focus")->SetActive(chosen);
  ShowPrice(*FindInScene(half.path + "/Trade"), half.accumCost);
  the<SoundEffectManager>().UseButtonSound();
}

// ---- by rarity
void ShopPanel::SetSelectNormalAndRareEquipment() {
  if (!bag.selectedModeOn) return;
  selectNormalAndRareOn = !selectNormalAndRareOn;
  // Walks a copy, so the loop does not depend on bag.shown staying the same while Choose runs.
  for (auto& item : std::vector(bag.shown)) {
    bool chosen = std::ranges::find(bag.selectItems, item) != bag.selectItems.end();
    // Choose turns a choice over, so only items that differ from the wanted state go to it: one
    // already chosen by hand stays chosen when the rest are added.
    if (item->itemType == ItemType::Equipment && !item->GetLock() && Selects(item->ThisItemRarity()) && chosen != selectNormalAndRareOn) Choose(bag, item);
  }
}
void ShopPanel::ShowTicks() const {
  for (int rarity = 0; rarity < kRarities; ++rarity)
    FindInScene(bag.path + "/SelectItemGradePanel/" + std::to_string(rarity))->Get<Image>()->picture = Selects(rarity) ? "frame/tick-on" : "frame/tick-off";
}
void ShopPanel::ClickSelectItemGradePanelOn(bool on) {
  FindInScene(bag.path + "/SelectItemGradePanel")->SetActive(on);
  FindInScene(bag.path + "/SelectItemGrade")->SetActive(!on);
  ShowTicks();
  the<SoundEffectManager>().UseButtonSound();
}
void ShopPanel::ClickSelectItemGrade(int rarity) {
  // If the tick changed first, items of a rarity just unticked would no longer match and would
  // stay chosen.
  if (selectNormalAndRareOn) SetSelectNormalAndRareEquipment();   // by the old ticks
  else the<SoundEffectManager>().UseButtonSound();
  Preferences::SetBool(KeyOf(rarity), !Selects(rarity));
  ShowTicks();
}
