// Several items of a half chosen at once, and what they cost or bring together.
#include "core/sound_effect_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/town/shop_panel.h"

// Rarities 0 to 3 have a tick, and a rarity of 4 or more is not selected by this route. Until the
// player changes a tick, 0 and 1 count as ticked, and 2 and 3 do not.
static constexpr int kRarities = 4;
static std::string KeyOf(int rarity) { return "Select" + std::to_string(rarity) + "Shop"; }   // both shops share the ticks
bool ShopPanel::Selects(int rarity) const { return rarity < kRarities && Preferences::GetBool(KeyOf(rarity), rarity < 2); }

// The sum starts from nothing at each switch, on or off, because Choose merely adds to it and
// subtracts from it. The rarity controls are parts of the bag, so the shop's half returns before
// them.
void ShopPanel::SetMode(Half& half, bool on) {
  half.SetMode(on);
  half.accumCost = {};
  half.Part("Trade")->SetActive(on);
  ShowPrice(*half.Part("Trade"), half.accumCost);
  if (&half != &bag) return;
  selectNormalAndRareOn = false;
  bag.Part("SelectNormalAndRare")->SetActive(on);
  bag.Part("SelectItemGrade")->SetActive(on);
  bag.Part("SelectItemGradePanel")->SetActive(false);
}
void ShopPanel::SetSelectedModeWithShopPanel() {
  SetMode(shop, !shop.selectedModeOn);
  the<SoundEffectManager>().UseButtonSound();
}
void ShopPanel::SetSelectedMode() {
  SetMode(bag, !bag.selectedModeOn);
  the<SoundEffectManager>().UseButtonSound();
}

static bool IsKept(const ItemInfo& item) {
  return item.GetLock() || item.item == ItemCode::SwordEmblem || item.item == ItemCode::BowEmblem;
}
// Choose flips one item. The price is that of the whole stack in both directions: 300 and 120 gold
// make 420, and letting the 120 go leaves 300. Locked items and emblems are refused on the way in,
// while letting go is not checked.
void ShopPanel::Choose(Half& half, const ItemPtr& item) {
  Price price = PriceOf(*item, &half == &bag, 0);
  if (price.gold < 0 || ByPopupOnly(*item)) return;   // below 0: the entry for new stock
  bool chosen = !half.IsChosen(item);
  if (chosen && &half == &bag && IsKept(*item)) return the<SoundEffectManager>().UseErrorSound();
  half.Choose(item, chosen);
  if (chosen) half.accumCost += price;
  else half.accumCost -= price;
  ShowPrice(*half.Part("Trade"), half.accumCost);
  the<SoundEffectManager>().UseButtonSound();
}

// ---- by rarity
void ShopPanel::SetSelectNormalAndRareEquipment() {
  if (!bag.selectedModeOn) return;
  selectNormalAndRareOn = !selectNormalAndRareOn;
  // Because Choose flips, items already in the wanted state are passed over. One that was chosen
  // by hand stays chosen when the rest join it, and goes with them when the flag turns off.
  for (auto& item : bag.shown)
    if (item->itemType == ItemType::Equipment && !item->GetLock() && Selects(item->ThisItemRarity()) &&
        bag.IsChosen(item) != selectNormalAndRareOn)
      Choose(bag, item);
}
void ShopPanel::ShowTicks() const {
  const auto panel = bag.Part("SelectItemGradePanel");
  for (int rarity = 0; rarity < kRarities; ++rarity)
    panel->Find(std::to_string(rarity) + "/Tick")->Get<Image>()->picture = Selects(rarity) ? "frame/tick-on" : "frame/tick-off";
}
void ShopPanel::ClickSelectItemGradePanelOn(bool on) {
  bag.Part("SelectItemGradePanel")->SetActive(on);
  bag.Part("SelectItemGrade")->SetActive(!on);
  ShowTicks();
  the<SoundEffectManager>().UseButtonSound();
}
void ShopPanel::ClickSelectItemGrade(int rarity) {
  // The choice must be undone before the tick changes: once rarity 1 is unticked, the loop would
  // no longer match its items and they would stay chosen.
  if (selectNormalAndRareOn) SetSelectNormalAndRareEquipment();   // by the old ticks
  else the<SoundEffectManager>().UseButtonSound();
  Preferences::SetBool(KeyOf(rarity), !Selects(rarity));
  ShowTicks();
}
