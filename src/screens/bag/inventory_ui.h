// The bag tab: what the hero wears on the left, the bag on the right, and the popup that shows one item with what can be done to it.
#pragma once
#include <array>
#include <glm/vec4.hpp>
#include <string>
#include <vector>
#include "hero/bag/equipment_manager.h"
#include "hero/bag/quick_items.h"
#include "items/item_info.h"
#include "screens/bag/grade_reset.h"
#include "screens/bag/item_views.h"
#include "screens/bag/jewels.h"
#include "screens/hud/panel_keys.h"

class InventoryUI : public QuickItems, public KeyedPanel, public GradeReset, public Jewels {
 public:
  InventoryUI() : KeyedPanel(Rank::InMenu) {}
  Answer Keys(const PanelKeys& keys) override;
  using EquipmentSlot = EquipmentManager::EquipmentSlot;
  bool itemDetailPopupOn = false, plusSlotPopupOn = false;
  bool changeInvenItemOn = false;   // something left the bag while the menu was open: there may be room for what lies about

  // ---- the tab (inventory_ui.cpp)
  void SetInventoryPanel(bool on);
  void ChangeEquipItemUI(EquipmentSlot slot);   // draws one slot of what is worn
  void SetWeaponIconNumber();                   // the tabs of two or three weapons
  void ChangeSelectWeaponSlot(int n);
  void ClickPreset(int preset);   // the buttons; asks before he stands there without anything
  void ChangeEquipmentPreset(int preset);
  void TouchEquipedIcon(int slot);
  void SetNotifyBtWithArtifact();

  void SetInfoWithCloud();   // everything is new

  // ---- the bag (bag_grid.cpp)
  void SettingInventoryIconObjects();    // draws all of it
  void SetInvenItemTypeView(int type);   // 0 all, 1 weapons, 2 other equipment, 3 to use, 4 materials
  void ChangeInventoryItemSorting();
  void TouchIcon(int n);   // n: its place as shown

  // ---- the popup (item_detail.cpp)
  void SetDetailItemInfo(int pane, const ItemPtr& item, bool invenItem);   // pane 1: what is worn instead; invenItem: it can be compared
  void SubDetailItemInfoSet();
  void CancelItemDetailPopup();
  bool CloseFront();        // the popup in front; false: none is open
  void CloseItemPopups();   // all of them, without a sound: every screen that shows items calls it when it closes

  // ---- while a shop or the warehouse shows its items in it (item_trade.cpp)
  ItemScreen* guest = nullptr;
  void ShowItem(const ItemPtr& item);
  void ClickTrade();
  void ClickChangeItemNum(int p);   // 1 or -1, until
  void EndChangeItemNum();

  // ---- its buttons (item_actions.cpp)
  void EquipThisItem();   // puts on, uses or takes off
  void DropThisItem();
  void ClickChangeOtherEquipItem();   // compares with the other weapon or ring
  void ChangeLockThisItem();
  void ChangeLockThisLeftEquipItem();
  void ChangeTargetOnThisItem();   // whether the weapon's skill aims by itself

  void SetQuickThisItem(int slot);   // to the item in the popup; a slot that has it is emptied
  void SetQuickItemBts();            // shows or hides the popup's buttons for that

  // ---- a larger bag, and what a weapon's skill does (bag_popups.cpp)
  void SetPlusSlotPopupOn();   // closes it when it is open
  void ClickPlusSlot();
  void PointDownWeaponSkillInfo(int pane);
  void PointUpWeaponSkillInfo(int pane);

  // ---- for every screen with items
  void ShowItemBox(const Object& box, ItemCode item, int rarity) const;   // its frame and picture
  std::array<glm::vec4, 6> iconBackColor{glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1)};
  std::array<std::string, 6> iconFrame{"frame/slot-normal", "frame/slot-rare",   "frame/slot-unique",
                                       "frame/slot-legend", "frame/slot-legend", "frame/slot-legend"};

 private:
  void Wake() override;
  void ShowWorn();
  Routine AskRoutine(int preset);
  int emptyAsked = -1;   // the preset that takes a second press now

  // ---- the bag
  std::vector<ItemPtr> shown;   // in their order, also what the filter hides
  std::vector<Ref<Object>> icons;
  int invenItemType = 0;

  // ---- what is chosen
  ItemScreen* Guest() const override;   // none while the menu is open, also when that stands over a shop
  ItemScreen::View Shows() const;       // what the popup has for them
  ItemPtr SecondItem() const override;
  void ItemChanged(const ItemPtr& item, ItemOption lost) override;
  void ShowChosen() override;
  void SetEquipmentSlot(const ItemInfo& item);
  void UseChosen(const ItemPtr& item);
  void WearChosen(const ItemPtr& item);
  void TakeOffChosen();
  void Changed(EquipmentSlot slot);   // closes the popup and draws all that is new
  void FlipLock(const ItemPtr& item, int pane);
  void ShowButtons(Object& pane, const ItemInfo& item);
  void ShowTrade(const ItemInfo& item);
  void ShowCount(const ItemInfo& item) const;
  Routine ClickChangeItemNumRoutine();
  int selectOneItemNum = 1, changeItemPlusNum = 0;
  bool touchInvenIcon = false;                    // the popup shows an item of the bag, not a worn one
  EquipmentSlot selectEquipSlot{}, equipSlot{};   // touched; where the item in the popup would go
  int selectWeaponSlot = 0;
  bool firstSet = true;

  // ---- the potion slots
  void ShowQuickButtons() const;   // in the popup
  bool FitsQuickSlot() const;      // what it shows: a potion of the bag
  bool inventoryQuickSlotOn = false;
};
