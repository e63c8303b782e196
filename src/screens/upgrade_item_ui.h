// The blacksmith: raises a piece of equipment by one level at a time, for gold, Vyre and reinforce stones.
#pragma once
#include "items/item_info.h"
#include "platform/object.h"
#include "platform/routine.h"
#include "platform/widget.h"
#include "platform/found.h"

class UpgradeItemUI : public Component {
 public:
  struct UpgradeCost {                                    // below 1: that part is not charged
    BigInt gold = -1;
    int vyre = -1, stone = -1;
    bool isPossible = false;
  };
  bool panelOn = false;

  void SetUpgradeItemPanel(bool on);
  void SetInvenItemTypeView(int type);                    // 0 all, 1 weapons, 2 what is worn on the body
  void ChangeInventoryItemSorting();
  void TouchIcon(int n);                                  // n: its place as shown

  // ---- upgrading; the button repeats while it is held, ever faster
  void OnUpgradeButtonDown();
  void OnUpgradeButtonUp() { repeating.Stop(); }
  bool TryUpgradeOnce();

  // ---- prices (upgrade_costs.cpp)
  static UpgradeCost GetUpgradeCost(const ItemPtr& item); // as shown
  static bool CheckItemPossible(const ItemPtr& item);     // and the hero can pay that
  static BigInt GetGoldMultiplier(int lv, const BigInt& baseCost);
  static int GetVyreMultiplier(int lv, int baseCost);
  static int GetReinforceStoneAmount(int lv);
  void StageStartCheckPossibleUpgrade();                  // the mark over the smith

 private:
  // ---- prices
  static bool TakesStones(const ItemInfo&);
  static UpgradeCost Price(const ItemInfo&, int plainItemPercent);
  static UpgradeCost Charge(const ItemInfo&);             // what is really paid
  static const char* Missing(const UpgradeCost&);         // what the hero has too little of: a text's key, none for nothing

  // ---- the screen
  void SettingInventoryIconObjects();
  void MarkSelected() const;
  void SetUpgradePanelInfos() const;
  void ShowSide(int side, const ItemPtr& item) const;
  void ShowCost() const;
  void ShowMoney() const;

  // ---- upgrading
  Routine ContinuousUpgrade();
  std::string Refusal(const ItemInfo&) const;             // a text, "" when it can go up
  std::vector<Ref<Text>> Numbers() const;                 // of the item as it is
  Routine RejoiceRoutine(std::vector<std::string> before);
  Routine repeating;

  std::vector<ItemPtr> shown;
  std::vector<Ref<Object>> icons;
  ItemPtr selected;
  int invenItemType = 0;
  bool markOn = false;

  Found<Panel> panel{"Canvas/UpgradeItemPanel"};
  Found<Widget> toasts{"Canvas2/Messages"};
  Found<Widget> contents{"Canvas/UpgradeItemPanel/PopupInventory/ScrollRect/Contents"}, tabs{"Canvas/UpgradeItemPanel/PopupInventory/TapMenu"};
  Found<Text> sortText{"Canvas/UpgradeItemPanel/PopupInventory/Sort/Text"};
  Found<Text> goldText{"Canvas/UpgradeItemPanel/Status/StatusGold/Text"}, vyreText{"Canvas/UpgradeItemPanel/Status/StatusVyre/Text"};
  Found<Widget, 2> sides{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Item#"};
  Found<Scroll, 2> options{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Options#"};
  Found<Image, 3> costIcons{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Cost/CostBar#/Icon"};
  Found<Text, 3> costTexts{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Cost/CostBar#/Text"};
};
