// The bag tab: what the hero wears on the left, the bag on the right, and the popup that shows one item with what can be done to it.
#pragma once
#include <array>
#include <glm/vec4.hpp>
#include <string>
#include <vector>
#include "hero/bag/equipment_manager.h"
#include "hero/bag/quick_items.h"
#include "items/item_info.h"
#include "screens/bag/item_screen.h"
#include "screens/bag/item_views.h"
#include "screens/hud/panel_keys.h"

class InventoryUI : public QuickItems, public KeyedPanel {
 public:
  InventoryUI() : KeyedPanel(Rank::InMenu) {}
  Answer Keys(const PanelKeys& keys) override;
  using EquipmentSlot = EquipmentManager::EquipmentSlot;
  bool itemDetailPopupOn = false, jewelPopupOn = false, gradeInfoPanelOn = false, gradeResetPopupOn = false, plusSlotPopupOn = false;
  bool changeInvenItemOn = false;   // something left the bag while the menu was open: there may be room for what lies about

  // ---- the tab (inventory_ui.cpp)
  void SetInventoryPanel(bool on);
  void ChangeEquipItemUI(EquipmentSlot slot);   // draws one slot of what is worn
  void SetWeaponIconNumber();                   // the tabs of two or three weapons
  void ChangeSelectWeaponSlot(int n);
  void ChangeEquipmentPreset(int preset);
  void TouchEquipedIcon(int slot);
  void SetNotifyBtWithArtifact();

  void SetInfoWithCloud() { firstSet = true, OneFrameLaterSet(); }   // everything is new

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

  // ---- new grades for an item's options (grade_reset.cpp)
  void ChangeGradeThisItem();
  void ChangeGradeThisLeftEquipItem();   // of the item in the second pane
  void SetItemGradeResetPopupOff();
  void SetLockOption(int n);   // a locked option keeps its grade, and the rest costs more
  void SetGradeInfoPanelOn(bool on);
  void ChangeGradeOkButton();   // asks first when the best grade could be lost
  void ChangeGradeOkButton2();
  void SetWarningLegendPopup(bool on);

  // ---- jewels (jewels.cpp, jewel_exchange.cpp)
  void ClickJewelPopup(int kind);
  void ClickUseJewel();
  void CheckButtonInJewelPopup();   // seen, and on to the next
  void ClickSetBeforeOption();      // of two results, the old one or the new one
  void ClickSetChangeOption();
  void CancelJewelPopup();
  void SetUpgradeJewelPanel(bool on);   // fifty for one of a stronger kind
  void ChangeUpgradeJewelValue();
  void SetUpgradeJewelOkButton();

  // ---- for every screen with items
  void ShowItemBox(Object& box, ItemCode item, int rarity) const;   // its frame and picture
  std::array<glm::vec4, 6> iconBackColor{glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1)};
  std::array<std::string, 6> iconFrame{"frame/slot-normal", "frame/slot-rare",   "frame/slot-unique",
                                       "frame/slot-legend", "frame/slot-legend", "frame/slot-legend"};

 private:
  void Wake() override;

  // ---- the bag
  std::vector<ItemPtr> shown;   // in their order, also what the filter hides
  std::vector<Ref<Object>> icons;
  int invenItemType = 0;

  // ---- what is chosen
  ItemPtr chosen;              // in the popup, wherever it lies
  ItemScreen* Guest() const;   // none while the menu is open, also when that stands over a shop
  void SetEquipmentSlot(const ItemInfo& item);
  void UseChosen(const ItemPtr& item);
  void WearChosen(const ItemPtr& item);
  void TakeOffChosen();
  void Changed(EquipmentSlot slot);   // closes the popup and draws all that is new
  void FlipLock(const ItemPtr& item, int pane);
  ItemPtr SecondItem() const;   // in the second pane
  void ShowTrade(const ItemInfo& item);
  void ShowCount(const ItemInfo& item) const;
  Routine ClickChangeItemNumRoutine();
  int selectOneItemNum = 1, changeItemPlusNum = 0;
  bool touchInvenIcon = false;                    // the popup shows an item of the bag, not a worn one
  EquipmentSlot selectEquipSlot{}, equipSlot{};   // touched; where the item in the popup would go
  int selectWeaponSlot = 0;
  bool firstSet = true;

  // ---- grades
  ItemPtr GradeItem() const { return changeGradeSelectMainItem ? chosen : SecondItem(); }
  void OpenGradeReset(const ItemPtr& item, bool main);
  void SetGradePanelTxValues(const ItemPtr& item) const;
  void ItemChanged(const ItemPtr& item,
                   ItemOption lost);   // in place: it is written, drawn and counted anew. lost: a kind it may have no more
  bool changeGradeSelectMainItem = true;

  // ---- jewels
  void ShowJewels(const ItemInfo& item) const;      // those that could be used on it
  const char* JewelRefusal(ItemInfo& item) const;   // a text's key, "" for the error sound alone, none when it can be used
  void ApplyJewel(const ItemPtr& item);
  void SetJewelPopupDetailInfos() const;
  void SetNowJewelPopupHaveJewel() const;
  void ShowJewelButtons(bool use, bool check, bool choice) const;
  bool ChoicePending() const;                         // between the old item and the new one
  int jewelNum = 0, optionNum = 0, useJewelCnt = 0;   // the kind; the option it changed; how many were used since the start
  ItemPtr jewelBeforeInfo, jewelChangeInfo;           // copies: the item as it was, and what the jewel made of it

  // ---- the potion slots
  void ShowQuickButtons() const;   // in the popup
  bool inventoryQuickSlotOn = false;
};
