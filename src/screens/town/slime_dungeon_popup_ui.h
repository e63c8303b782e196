// The entry of the slime dungeon: which world it is, and what up to four jellies add to the run.
#pragma once
#include <array>
#include "core/stage_manager.h"
#include "monsters/slime_run_choice.h"
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"
#include "screens/town/monster_drop_item_info.h"
#include "stages/stage_builder.h"

class SlimeDungeonPopupUI : public SlimeRunChoice, public KeyedPanel {
 public:
  SlimeDungeonPopupUI() : KeyedPanel(Rank::SlimeEntry) {}
  Answer Keys(const PanelKeys& keys) override;
  static constexpr int maxSlimeNum = StageManager::slimeWorldNum, selectedSlotMaxNum = 4;
  bool panelOn = false, inventoryPopupOn = false;

  void FirstSetSlimeDungeonNum(StageManager::OtherWorld offered);
  void SetSlimeDungeonPopup(bool on);
  void SetItemInfoBox(int itemNum);   // of a row of the drops; -1 closes it
  void EnterDungeon();

  // ---- options
  static PlusDungeonOption GetPlusValueType(const ItemInfo& item);
  static int GetPlusValue(const ItemInfo& item);
  int GetAmountOptionValue(PlusDungeonOption option) const;   // of the slots

  // ---- what can be put in: materials of the bag, and the warehouse's jellies (slime_dungeon_items.cpp)
  void ClickOptionItemButton(int n);
  void InventoryPopupOn(bool on);
  void TouchIcon(int n);
  void EquipNowSelectItem();
  void UnsetNowSelectItem();

 private:
  void Wake() override { Listen<SlimePortalOpens>(*this, &SlimeDungeonPopupUI::Offer); }
  void Frame() override;
  void Offer(const SlimePortalOpens& portal) { FirstSetSlimeDungeonNum(portal.world); }
  struct ItemSource {   // -1: the bag
    std::shared_ptr<ItemInfo> item;
    int storageIndex = -1;
  };
  void BuildWorld();
  void ShowSlots();
  bool TakeItems();

  int Free(const ItemInfo& item) const;   // pieces that are in no slot
  void SettingInventoryIconObjects();
  void ShowIcon(int n);

  StageManager::OtherWorld otherWorld{OtherWorldType::None};
  StageManager::OtherWorld built{OtherWorldType::None};   // what the popup shows
  bool setAndEnterOk = false;                             // an offer waits to be entered
  MonsterDropItemInfo::List dropItemList;
  std::array<ItemSource, selectedSlotMaxNum> slots;
  int nowSelectSlotItemNum = 0, nowSelectNum = -1;   // the slot that is filled, and the item touched for it
  vec2 shownAt{0};                                   // how far the list had moved then
  std::vector<ItemSource> itemSources;
  std::vector<Ref<Object>> invenIconObjs;

  Found<Panel> panel{"Canvas/SlimeDungeonPopup"}, inventory{"Canvas/SlimeDungeonPopup/PopupInventory"};
  Found<Object> popup{"Canvas/SlimeDungeonPopup/Popup"}, optionPopup{"Canvas/SlimeDungeonPopup/SlotOptionPopup"};
  Found<Object> dropRows{"Canvas/SlimeDungeonPopup/DropItemPopup/Contents"};
  Found<Object> icons{"Canvas/SlimeDungeonPopup/PopupInventory/Popup/Panel/ScrollRect/Contents"};
  Found<Scroll> list{"Canvas/SlimeDungeonPopup/PopupInventory/Popup/Panel/ScrollRect"};
  Found<Widget> itemBox{"Canvas/SlimeDungeonPopup/ItemInfoBox"};
};
