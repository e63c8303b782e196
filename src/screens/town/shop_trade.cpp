// Buying, selling, buying back, and new stock.
#include <algorithm>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/drawing/animator.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/town/shop_panel.h"

// Equipment can't be divided, and a count below 1 stands for the whole stack. Of 20 pieces, the
// counts 0, 20 and 25 are the whole, and 5 is a part.
static bool IsWhole(const ItemInfo& item, int count) {
  return item.itemType == ItemType::Equipment || count < 1 || count >= ItemList::Pieces(item);
}

// ---- prices. A used thing is worth about a tenth, a little less at high levels.
// Who buys it back pays in single precision: now and then one Vyre more than he got.
template <class Real> static Price Share(const ItemInfo& item, int count) {
  // The share of Vyre falls by 0.00005 for each level. At level 1 it is 0.1, so a cost of 105
  // gives 10.5, cut to 10. At level 201 it is 0.09, so 1005 gives 90. The share of gold comes from
  // the item itself.
  Real vyre = static_cast<Real>(item.GetItemLevel()) * static_cast<Real>(-0.00005) + static_cast<Real>(0.10005);
  return {BigInt(item.SaleShare() * static_cast<double>(item.GetCostGold(count))),
          static_cast<int>(vyre * static_cast<Real>(item.GetCostVyre(count)))};
}
Price ShopPanel::StockPrice(const ItemInfo& item, int count) const {
  return {item.GetCostGold(count), static_cast<int>(item.GetCostVyre(count))};
}
Price ShopPanel::SalePrice(const ItemInfo& item, int count) const { return Share<double>(item, count); }
Price ShopPanel::BuyBackPrice(const ItemInfo& item, int count) { return Share<float>(item, count); }
Price ShopPanel::PriceOf(const ItemInfo& item, bool ofBag, int count) const {
  if (!ofBag && !BuysBack()) return StockPrice(item, count);
  return item.GetCostGold(count) < 0 ? Price{-1} : BuyBackPrice(item, count);
}
std::string ShopPanel::TradeCaption() const { return Say("ShopUI", selectedOfBag ? "Sell" : "Buy"); }
int ShopPanel::FirstCount() const {   // of the shop's things: as many as he can pay
  int count = ItemList::Pieces(*selected);
  if (selectedOfBag) return count;
  auto& hero = the<PlayerInfo>();
  Price one = PriceOf(*selected, false, 1);
  // With 250 gold and a price of 60, a stack of 10 starts at 4. A price of 0 sets no limit and
  // must not become a divisor. The minimum is taken as BigInt, since the hero's gold may not fit
  // an int, whereas the result can't exceed the stack.
  if (one.gold > 0) count = static_cast<int>(std::min(BigInt(count), hero.GetHaveGolds() / one.gold).AsInt64());
  if (one.vyres > 0) count = std::min(count, hero.GetHaveVyres() / one.vyres);
  if (one.snowflakes > 0) count = std::min(count, the<InventoryManager>().GetItemAmountNum(ItemCode::Snowflake) / one.snowflakes);
  // The popup starts at one piece even when he can't pay for it; Pay then refuses and tells him
  // what is missing.
  return std::max(count, 1);
}

// Gold, Vyre and snowflakes are all checked before the first of them is spent, so a refusal takes
// nothing. Callers hand the item over only after true.
bool ShopPanel::Pay(const ItemInfo& item, int count) {
  auto& hero = the<PlayerInfo>();
  const Price price = PriceOf(item, false, count);
  // Rounding down can make a single piece free: a share of 0.5 Vyre becomes 0, while 100 such
  // pieces come to about 50. So the price of the whole stack is looked at too. This refusal shows
  // no message.
  if (price.Free()) return BuysBack() && PriceOf(item, false, 0).Free();   // what was sold for nothing; no stack piece by piece
  if (price.gold > 0 && !hero.CheckGold(price.gold)) {
    Refuse("Inventory/NotEnoughGold");
    return false;
  }
  if (price.vyres > 0 && !hero.CheckVyre(price.vyres)) {
    Refuse("Inventory/NotEnoughGem");
    return false;
  }
  auto& items = the<InventoryManager>();
  if (price.snowflakes > items.GetItemAmountNum(ItemCode::Snowflake)) {
    Refuse("Inventory/NotEnoughMaterial");
    return false;
  }
  if (price.gold > 0) hero.UseGold(price.gold);
  if (price.vyres > 0) hero.UseVyre(price.vyres);
  if (price.snowflakes > 0) items.UseMaterialItem(ItemCode::Snowflake, price.snowflakes);
  return true;
}
// Gold and Vyre are paid out here; snowflakes in a price are not.
void ShopPanel::Credit(const Price& price) const {
  auto& hero = the<PlayerInfo>();
  if (price.gold > 0) hero.GetGolds(price.gold);
  if (price.vyres > 0) hero.GetVyres(price.vyres);
}

// ---- one item
void ShopPanel::Trade(int count) {
  ItemPtr item = selected;
  if (!item) return;
  if (!selectedOfBag) {
    // Room is checked before Buy, because Buy pays first and puts the item into the bag
    // afterwards.
    if (!the<InventoryManager>().HasRoomFor(*item)) return Refuse("Inventory/InventoryIsFull");
    Buy(item, count);
  } else if (item->GetLock()) {
    FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup/LockBt")->Get<Animator>()->SetTrigger("On");
    the<SoundEffectManager>().UseErrorSound();
    return Refuse("ShopUI/ImpossibleSellLockItem");
  } else if (item->item == ItemCode::SwordEmblem || item->item == ItemCode::BowEmblem || item->GetCostGold(0) < 0) {
    return the<SoundEffectManager>().UseErrorSound();
  } else {
    Sell(item, count);
    shop.Part("TapMenu/4")->Get<Animator>()->SetTrigger("on");   // there it can be bought back
  }
  // The refusals above leave the popup open. From here it closes and both halves are drawn again,
  // even if Buy or Sell stopped at one of its own checks.
  the<InventoryUI>().CancelItemDetailPopup();
  Refresh();
}
void ShopPanel::Refresh() {
  SettingInventoryIconObjects();
  SettingShopIconObjects();
  the<SoundEffectManager>().UseButtonSound();
}

void ShopPanel::Buy(const ItemPtr& item, int count) {
  ItemList& list = ShopList();
  bool whole = IsWhole(*item, count);
  // The item must still be in the list on show, and this is asked before Pay, which spends the
  // money. A whole stack is priced with count 0.
  if (list.IndexOf(item) < 0 || !Pay(*item, whole ? 0 : count)) return;
  ItemPtr bought = item;
  if (whole) list.entries.erase(list.entries.begin() + list.IndexOf(item));
  else {
    // A part leaves the stack in the shop under its own pointer, with fewer pieces, and the bag
    // gets a new item of the same level and code. For 5 out of 20, 15 stay for sale.
    item->UseItemNumber(ItemList::Pieces(*item), count);
    bought = ItemInfo::New(item->GetItemLevel(), item->item, count);
  }
  the<InventoryManager>().GetItem(bought, false);
  Traded(bought->item);
  the<SoundEffectManager>().UseShopBuySound();
}
void ShopPanel::Sell(const ItemPtr& item, int count) {
  bool whole = IsWhole(*item, count);
  int pieces = whole ? ItemList::Pieces(*item) : count;
  // Pieces and price are read while the stack is still complete. The hero is paid, and the item
  // kept for buying back, only if the bag really gave it up.
  Price price = SalePrice(*item, whole ? 0 : count);
  auto& items = the<InventoryManager>();
  if (!(whole ? items.DeleteItem(item) : items.DeleteItem(item, count))) return;
  Credit(price);
  Traded(item->item);
  the<SoundEffectManager>().UseShopGoldSound();
  KeepSold(item, pieces);
}
// Equipment is kept as the very same object, so it comes back just as it was sold. Other things
// are handed to AddStack by code and count, and for a usable item the quick slot's number is
// brought up to date.
void ShopPanel::KeepSold(const ItemPtr& item, int count) {
  if (item->itemType == ItemType::Equipment) return selledItems.entries.push_back(item);
  selledItems.AddStack(item->item, count);
  if (item->itemType == ItemType::UsingItem) the<InventoryUI>().CheckAndSetQuickItemNum(item->item);
}

// ---- all that was chosen, the last first
template <class Sound> static void Often(size_t times, Sound sound) {
  // However many items change hands, the sound is started three times at most: 2 for two items, 3
  // for eight.
  for (size_t i = 0; i < std::min<size_t>(times, 3); ++i) sound();
}
void ShopPanel::ClickBuyBt() {
  auto& items = the<InventoryManager>();
  // Room is asked for the whole choice at once, so either there is place for everything or nothing
  // is bought.
  if (!items.HasRoomFor(shop.selectItems)) return Refuse("Inventory/InventoryIsFull");
  auto chosen = shop.selectItems;
  Often(chosen.size(), [] { the<SoundEffectManager>().UseShopBuySound(); });
  for (auto item = chosen.rbegin(); item != chosen.rend(); ++item) {
    int place = ShopList().IndexOf(*item);
    // An item that is gone from the list or can't be paid is passed over, and the loop goes on, so
    // a cheaper one after it may still be bought. The place is looked up anew each time because
    // every purchase moves the entries behind it.
    if (place < 0 || !Pay(**item, 0)) continue;
    ShopList().entries.erase(ShopList().entries.begin() + place);
    items.GetItem(*item, false);
    Traded((*item)->item);
  }
  SetMode(shop, false);
  Refresh();
}
void ShopPanel::ClickSellBt() {
  auto& items = the<InventoryManager>();
  auto chosen = bag.accumCost.Free() ? std::vector<ItemPtr>() : bag.selectItems;   // for nothing he keeps them
  Often(chosen.size(), [] { the<SoundEffectManager>().UseShopGoldSound(); });
  for (auto item = chosen.rbegin(); item != chosen.rend(); ++item) {
    // What the bag doesn't give up brings no money and is not offered for buying back.
    if (!items.DeleteMoreNumSellItem(*item)) continue;
    Credit(ShopPanel::SalePrice(**item, 0));
    CountEvilStones((*item)->item);
    Traded((*item)->item);
    KeepSold(*item, ItemList::Pieces(**item));
  }
  // One save after the loop covers the whole sale.
  if (!chosen.empty()) items.SaveInventory();
  SetMode(bag, false);
  Refresh();
}

// ---- stock
void ShopPanel::SetStageShopItems() {
  shopItems.entries.clear();
  Roll();
  // The entry is there only while rerolls are left, so reloadOk has to be right before the stock
  // is rolled.
  if (reloadOk > 0) Add(ItemCode::ReloadAds, 1);   // touching it offers new stock
}
void ShopPanel::Add(ItemCode item, int level, int count) { shopItems.entries.push_back(ItemInfo::New(level, item, count)); }
// NewStock calls this before SetStageShopItems, which reads reloadOk. The list of sold things is
// emptied here and not there, so a reroll within the stage leaves it alone.
void ShopPanel::SetStageShopItemsPlusSet() {
  reloadOk = rerolls;
  selledItems.entries.clear();
  ShowMark(markOn = true);
}
void ShopPanel::SetReloadPopup(bool on) {
  bool pass = the<InAppPurchaseManager>().haveRewardPass;
  // With the reward pass and a reroll left, the new stock comes at once and no question is asked.
  if (on && pass && reloadOk > 0) return ReloadOk();
  auto popup = FindInScene(path + "/ReloadCheckPanel");
  popup->SetActive(on);
  if (!on) return the<SoundEffectManager>().UseButtonSound();
  auto say = [&](const char* part, const std::string& text) { popup->Find(part)->Get<Text>()->text = text; };
  say("Popup/Text_Title", Filled(Say("RewardAds/ShopReloadTitle"), "{TARGET}", Say("ShopUI/Shop")));
  say("Popup/Text_Info", Say("RewardAds", pass ? "ShopReloadFreeContents" : "ShopReloadContents"));
  say("Popup/Button_OK/Text", pass ? Say("MenuTitle/Reset") : Say("RewardAds/AdsRewardResetBt"));
}
void ShopPanel::ReloadOk() {
  if (reloadOk < 1) return;
  // The reroll is used up before the stock is rolled. With one reroll for the stage, the new stock
  // thus has no entry for another.
  --reloadOk;
  the<SoundEffectManager>().UseMissionClearSound();
  SetStageShopItems();
  SettingShopIconObjects();
  SetReloadPopup(false);
}
void ShopPanel::ClickAdsButton() { the<SoundEffectManager>().UseButtonSound(); }
