// Which equipment the merchant fairy sells as soon as it is picked up, and the popup where the player says so.
#pragma once
#include <array>
#include "items/item_info.h"
#include "platform/objects/component.h"

class AutoSellRatingUI : public Component {
 public:
  bool autoSellRatingOn = true;
  std::array<bool, 4> rating{};   // by rarity

  bool GetAutoSellRating(int rarity) const;
  bool Sells(const ItemInfo& item) const { return item.itemType == ItemType::Equipment && GetAutoSellRating(item.ThisItemRarity()); }
  bool SellRatingOnCheck() const;   // anything is sold
  void ClickAutoSellRatingPanel();
  void ChangeValueAutoSellRating(int n);

 private:
  void Wake() override;
};
