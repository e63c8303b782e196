// The blacksmith: raises a piece of equipment by one level at a time, for gold, Vyre and reinforce stones.
#pragma once
#include "hero/bag/upgrade_costs.h"
#include "platform/objects/found.h"
#include "platform/objects/object.h"
#include "platform/objects/routine.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class UpgradeItemUI : public Component, public UpgradeCosts, public KeyedPanel {
 public:
  UpgradeItemUI() : KeyedPanel(Rank::Town) {}
  Answer Keys(const PanelKeys& keys) override;
  bool panelOn = false;

  void SetUpgradeItemPanel(bool on);
  void SetInvenItemTypeView(int type);   // 0 all, 1 weapons, 2 what is worn on the body
  void ChangeInventoryItemSorting();
  void TouchIcon(int n);   // n: its place as shown

  // ---- upgrading; the button repeats while it is held, ever faster
  void OnUpgradeButtonDown();
  void OnUpgradeButtonUp() { repeating.Stop(); }
  bool TryUpgradeOnce();

  void StageStartCheckPossibleUpgrade();   // the mark over the smith

 private:
  void Wake() override;

  // ---- the screen
  void SettingInventoryIconObjects();
  void MarkSelected() const;
  void SetUpgradePanelInfos() const;
  void ShowSide(int side, const ItemPtr& item) const;
  void ShowCost() const;
  void ShowMoney() const;

  // ---- upgrading
  Routine ContinuousUpgrade();
  std::string Refusal(const ItemInfo&) const;   // a text, "" when it can go up
  std::vector<Ref<Text>> Numbers() const;       // of the item as it is
  Routine RejoiceRoutine(std::vector<std::string> before);
  Routine repeating;

  std::vector<ItemPtr> shown;
  std::vector<Ref<Object>> icons;
  ItemPtr selected;
  int invenItemType = 0;
  bool markOn = false;

  Found<Panel> panel{"Canvas/UpgradeItemPanel"};
  Found<Widget> contents{"Canvas/UpgradeItemPanel/PopupInventory/Panel/ScrollRect/Contents"},
      tabs{"Canvas/UpgradeItemPanel/PopupInventory/Panel/TapMenu"};
  Found<Text> choose{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Choose"};   // said until he has chosen
  Found<Image> arrow{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Arrow"}, button{"Canvas/UpgradeItemPanel/PopupUpgradeItem/UpgradeItemBt"};
  Found<Text> sortText{"Canvas/UpgradeItemPanel/PopupInventory/Panel/Sort/Text"};
  Found<Text> goldText{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Status/StatusGold/Text"},
      vyreText{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Status/StatusVyre/Text"};
  Found<Widget, 2> sides{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Item#"};
  Found<Scroll, 2> options{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Options#"};
  Found<Image, 3> costIcons{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Cost/CostBar#/Icon"};
  Found<Text, 3> costTexts{"Canvas/UpgradeItemPanel/PopupUpgradeItem/Cost/CostBar#/Text"};
};
