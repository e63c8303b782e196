// The item popup while another screen uses it: a button that trades, and the count of a stack.
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"

static const std::string kPane = "Canvas2/Popup_ItemDetail/Popup/Popup/";

void ShowPrice(Object& button, const Price& price) {
  struct Part {
    const char* icon;
    std::string text;
  };
  std::vector<Part> parts;
  // Something free still shows one bar, with zero gold; a price of 5 vyres alone shows only the
  // vyres.
  if (price.gold > 0 || price.Free()) parts.push_back({"icon/gold", ChangeLongToShortString::GetString(price.gold)});
  if (price.vyres > 0) parts.push_back({"icon/vyre", Grouped(price.vyres)});
  if (price.snowflakes > 0) parts.push_back({"icon/snowflake", Grouped(price.snowflakes)});
  // A single bar has room to be larger, and so have two on a button wider than 400.
  const bool roomy = parts.size() < 2 || button.Get<Widget>()->size.x > 400;
  button.Find("Cost")->Get<Widget>()->scale = roomy ? 1.25f : 1;
  for (size_t i = 0; i < 2; ++i) {
    auto bar = button.Find("Cost/CostBar" + std::to_string(i));
    // The button may have shown a price of two parts before, so an unused bar is hidden.
    bar->SetActive(i < parts.size());
    if (i >= parts.size()) continue;
    bar->Find("Icon")->Get<Image>()->picture = parts[i].icon;
    bar->Find("Text")->Get<Text>()->text = parts[i].text;
  }
}

// Fits a screen whose selected items lie in the bag; one that keeps them elsewhere has to override
// it.
void ItemScreen::SaveSelected() { the<InventoryManager>().SaveInventory(); }

// The item must not be null. Old popups close before the new state is set, and the slot is chosen
// before the panes are drawn, because the comparison depends on it.
void InventoryUI::ShowItem(const ItemPtr& item) {
  CloseItemPopups();
  chosen = item;
  itemDetailPopupOn = true, touchInvenIcon = true;
  FindInScene("Canvas2/Popup_ItemDetail")->SetActive(true);
  SetEquipmentSlot(*item);
  SetDetailItemInfo(0, item, true);
  if (Shows().compared) SubDetailItemInfoSet();
  else FindInScene("Canvas2/Popup_ItemDetail/Popup/Popup_Second")->SetActive(false);
  the<SoundEffectManager>().UseButtonSound();
}
void InventoryUI::ShowTrade(const ItemInfo& item) {
  bool stack = item.itemType != ItemType::Equipment, trades = Shows().trades;
  FindInScene(kPane + "Count")->SetActive(trades && stack);
  FindInScene(kPane + "MenuButtons/SellItem")->SetActive(trades);
  // Past this point guest is set, as only a guest's view can have trades true.
  if (!trades) return;
  FindInScene(kPane + "MenuButtons/SellItem/Text")->Get<Text>()->text = guest->TradeCaption();
  // Each time the first pane is drawn with its buttons, the count starts anew.
  selectOneItemNum = stack ? guest->FirstCount() : 1;
  ShowCount(item);
}
void InventoryUI::ShowCount(const ItemInfo& item) const {
  std::string count = std::to_string(selectOneItemNum);
  // The number in the item's box now tells the chosen count and not the size of the stack, so this
  // must follow ShowContents.
  for (const char* text : {"Count/Text", "ItemBox/NumberArea/Text"}) FindInScene(kPane + text)->Get<Text>()->text = count;
  FindInScene(kPane + "Count/MinusBt")->Get<Widget>()->usable = selectOneItemNum > 1;
  // With 5 pieces, minus is unusable at 1 and plus at 5, the same limits at which the routine
  // stops.
  FindInScene(kPane + "Count/PlusBt")->Get<Widget>()->usable = selectOneItemNum < ItemList::Pieces(item);
  // No price differs from a price of zero: without one the bars vanish and the caption moves into
  // their space, while zero is still written out.
  auto price = guest->GetPrice(selectOneItemNum);
  FindInScene(kPane + "MenuButtons/SellItem/Cost")->SetActive(price.has_value());
  FindInScene(kPane + "MenuButtons/SellItem/Text")->Get<Text>()->shift = price ? vec2(0) : vec2(0, -21);   // in the middle
  if (price) ShowPrice(*FindInScene(kPane + "MenuButtons/SellItem"), *price);
}
void InventoryUI::ClickTrade() {
  // Asked again at the click, because the menu may have opened over the shop.
  if (Guest()) Guest()->Trade(selectOneItemNum);
}

// ---- the count runs while its button is held, ever faster
void InventoryUI::ClickChangeItemNum(int p) {
  changeItemPlusNum = p;
  // Ends a run that is still going, or two would count at once. The name must match the routine's.
  Stop("ClickChangeItemNumRoutine");
  ClickChangeItemNumRoutine();
}
void InventoryUI::EndChangeItemNum() {
  changeItemPlusNum = 0;
  Stop("ClickChangeItemNumRoutine");
}
Routine InventoryUI::ClickChangeItemNumRoutine() {
  float wait = 1;
  // Without a guest this is null and the loop never starts. The copy keeps the same item through
  // all the waits.
  ItemPtr item = Guest() ? chosen : nullptr;
  while (item) {
    // Checked before each step, so the count doesn't pass 1 or the number of pieces.
    if (changeItemPlusNum > 0 ? selectOneItemNum >= ItemList::Pieces(*item) : selectOneItemNum <= 1) break;
    selectOneItemNum += changeItemPlusNum;
    ShowCount(*item);
    the<SoundEffectManager>().UseButtonSound();
    co_await RealSeconds(wait);
    // The waits are 1, 0.7 and 0.4 seconds, then 0.32, 0.256 and so on, until they stay at about
    // 0.043.
    if (wait > 0.5f) wait -= 0.3f;
    else if (wait > 0.05f) wait *= 0.8f;
  }
  changeItemPlusNum = 0;
}
