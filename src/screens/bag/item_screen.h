// A screen that shows its items in the shared item popup while it is open: a shop, the warehouse. InventoryUI asks it for what differs.
#pragma once
#include <optional>
#include <string>
#include "items/item_info.h"
#include "platform/objects/big_int.h"

class Object;

struct Price {
  BigInt gold = 0;
  int vyres = 0, snowflakes = 0;
  bool Free() const { return gold <= 0 && vyres < 1 && snowflakes < 1; }
  Price& operator+=(const Price& p) { return gold += p.gold, vyres += p.vyres, snowflakes += p.snowflakes, *this; }
  Price& operator-=(const Price& p) { return gold -= p.gold, vyres -= p.vyres, snowflakes -= p.snowflakes, *this; }
};
void ShowPrice(Object& button, const Price& price);   // in the bars that `trade` of content/kit.lua gives a button
Price GradeResetPrice(ItemInfo& item);

class ItemScreen {
 public:
  struct View {   // compared: with what is worn in its place
    bool toUse, toLock, compared, trades = true;
  };
  virtual View Shows() const = 0;
  virtual std::string TradeCaption() const = 0;                 // of the popup's main button
  virtual int FirstCount() const = 0;                           // of a stack
  virtual std::optional<Price> GetPrice(int count) const = 0;   // none: it costs nothing
  virtual void Trade(int count) = 0;                            // that button
  virtual void SettingInventoryIconObjects() = 0;               // the bag has changed
  virtual void SaveSelected();                                  // it was locked or unlocked
  virtual void Leave() = 0;                                     // the hero is called away

 protected:
  ~ItemScreen() = default;
};
