// The item popup and those over it, pressed by finger, keys and pad, and read as the player reads them.
#include <algorithm>
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/objects/json.h"
#include "platform/objects/texts.h"
#include "platform/widgets/screens.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/town/shop_ui.h"
#include "screens/town/storage_ui.h"
#include "test_game.h"

namespace {
// Each path is built from the one before it, so their order in this declaration matters.
const std::string kPopup = "Canvas2/Popup_ItemDetail", kPane = kPopup + "/Popup/Popup/", kButtons = kPane + "MenuButtons/";
const std::string kBag = "Canvas/OptionPanel/InvenPanel/Panel/Right_Panel/ScrollRect/Contents";
const std::string kWarehouseBag = "Canvas/StoragePanel/PopupInventory/Panel/ScrollRect/Contents";

struct ItemPopups : testing::Test {
  TestGame game;
  // Asked for only after the game has run for a moment.
  InventoryManager& bag = (game.Run(0.1), the<InventoryManager>());

  // Gives back the item in the last place. That is the new one only if it took a place of its own
  // and did not join a stack.
  ItemPtr Put(ItemCode item, int count = 1) {
    bag.GetItem(ItemInfo::New(50, item, count), false);
    return bag.GetItemInfo(bag.GetCurInvenNum() - 1);
  }
  void OpenBag() { the<MainCenterUI>().SetOptionPanelOn(true), the<MainCenterUI>().SetTab(MainCenterUI::Bag), game.Run(0.3); }
  // Taps the cell with a real finger, so whatever lies over it gets the tap. A place that the grid
  // does not have throws instead of tapping at random.
  void Touch(int place, const std::string& grid = kBag) { game.Tap(*FindInScene(grid)->Children().at(place)), game.Run(0.3); }
  void Press(const std::string& button) { game.Tap(button), game.Run(0.3); }
  static std::string Reads(const std::string& text) { return FindInScene(text)->Get<Text>()->Shown(); }
  // Lists them in the fixed order below, not in the order they were opened, so the lists to
  // compare with have to keep that order too.
  static std::vector<std::string> Open() {   // of the item popups
    std::vector<std::string> open;
    for (const char* popup :
         {"Popup_ItemDetail", "ResetGradePanel", "WarningLegendPanel", "JewelPopup", "UpgradeJewelPanel", "PlusSlotPopup"})
      if (FindInScene(std::string("Canvas2/") + popup)->ActiveSelf()) open.push_back(popup);
    return open;
  }
};

TEST_F(ItemPopups, TheButtonSaysWhatItDoes) {
  Put(ItemCode::HpPotion0);
  Put(Gear(ItemCode::Bow0000, Legend, 0));
  OpenBag();
  Touch(1);
  EXPECT_EQ(Reads(kButtons + "UseItem/Text"), "Equip");
  Press(kPane + "Close");
  Touch(0);
  EXPECT_EQ(Reads(kButtons + "UseItem/Text"), "Use");
  Press(kButtons + "UseItem");
  EXPECT_EQ(Open(), std::vector<std::string>()) << "it was the last one";
  // The popup closed with the last potion and the bow moved into its place. A tap where the button
  // was must not drop the bow.
  Press(kButtons + "DropItem");   // where that button was
  EXPECT_EQ(bag.GetCurInvenNum(), 1) << "the bow has moved up and stays";
  // The weapon that he wears from the start, not the bow in the bag. Taken off, it makes the
  // second item there.
  Press("Canvas/OptionPanel/InvenPanel/Panel/Left_Panel/Weapon0");
  EXPECT_EQ(Reads(kButtons + "UseItem/Text"), "Take off");
  EXPECT_TRUE(FindInScene(kPane + "LockBt")->ActiveSelf());
  Press(kButtons + "UseItem");
  EXPECT_EQ(bag.GetCurInvenNum(), 2);
}

TEST_F(ItemPopups, LeaveWithTheirScreen) {
  Put(Gear(ItemCode::Ring0000, Legend, 0));
  Put(ItemCode::JewelOfFate, 60);
  game.PlugPad();
  // Both ways lead to a second popup over that of the item, and Start has to close the two of them
  // together with the menu.
  for (const char* opened : {"ItemGrade", "JewelContents/2"}) {
    OpenBag();
    Touch(0);
    Press(kPane + opened);
    EXPECT_EQ(Open().size(), 2u) << opened;
    game.Tap(PadButton::Start);
    game.Run(0.3);
    EXPECT_EQ(Open(), std::vector<std::string>()) << opened;
    EXPECT_FALSE(the<MainCenterUI>().panelOn);
  }
}

TEST_F(ItemPopups, BackClosesTheFrontOneFirst) {
  ItemPtr ring = Put(Gear(ItemCode::Ring0000, Legend, 0));
  // A grade this high brings the warning up when the grades are to be rolled again, which makes
  // three popups.
  ring->itemOptionGrades[0] = 5;
  Put(ItemCode::JewelOfFate, 60);
  OpenBag();
  using Names = std::vector<std::string>;
  Touch(0);
  Press(kPane + "ItemGrade");
  Press("Canvas2/ResetGradePanel/Popup/ResetItem");
  EXPECT_EQ(Open(), (Names{"Popup_ItemDetail", "ResetGradePanel", "WarningLegendPanel"}));
  game.Tap(Key::Escape);
  game.Run(0.3);
  EXPECT_EQ(Open(), (Names{"Popup_ItemDetail", "ResetGradePanel"}));
  game.Tap(Key::Escape);
  game.Run(0.3);
  Press(kPane + "JewelContents/2");
  Press("Canvas2/JewelPopup/Popup/JewelNumber/Button_Add");
  EXPECT_EQ(Open(), (Names{"Popup_ItemDetail", "JewelPopup", "UpgradeJewelPanel"}));
  // Each press may close just one: three are open, then 2, 1 and 0, and the menu is still there.
  for (int left = 2; left >= 0; --left) {
    game.Tap(Key::Escape);
    game.Run(0.3);
    EXPECT_EQ(Open().size(), static_cast<size_t>(left));
  }
  EXPECT_TRUE(the<MainCenterUI>().panelOn);
  game.Tap(Key::Escape);
  auto& warehouse = the<StorageUI>();
  warehouse.SetStoragePanel(true);
  warehouse.SetSelectedModeWithInventory();
  warehouse.ClickSelectItemTypePanelOn(true);
  // The first press closes only the list of kinds, the second the whole warehouse; the mode of
  // selecting takes no press of its own.
  for (bool stays : {true, false}) {
    game.Tap(Key::Escape);
    EXPECT_EQ(warehouse.panelOn, stays) << "the kinds to tick close first";
  }
}

TEST_F(ItemPopups, ADoubleTapIsOne) {
  Put(ItemCode::HpPotion0);
  OpenBag();
  const Object& potion = *FindInScene(kBag)->Children().at(0);
  game.Tap(potion);
  // These four come with no pause after the first tap and have to be swallowed. After 0.3 s a tap
  // counts again.
  for (int i = 0; i < 4; ++i) game.Tap(potion);   // now it lies beside the popup, and a tap there closes that
  EXPECT_EQ(Open().size(), 1u);
  game.Run(0.3);
  game.Tap(potion);
  EXPECT_EQ(Open().size(), 0u);
}

TEST_F(ItemPopups, AJewelsChoiceIsNotLost) {
  ItemPtr ring = Put(Gear(ItemCode::Ring0000, Legend, 0)), bow = Put(Gear(ItemCode::Bow0000, Legend, 0));
  Put(ItemCode::JewelOfChance);
  // Both items are kept as text, so that a change to the wrong one is seen as well.
  std::string before = ring->ToJson().dump(), other = bow->ToJson().dump();
  game.PlugPad();
  OpenBag();
  Touch(0);
  Press(kPane + "JewelContents/5");
  Press("Canvas2/JewelPopup/Popup/Buttons/UseBt");
  // Start would close the menu and East go back one step. Neither may pass while the choice
  // between old and new options is open, or the jewel would be spent for nothing.
  game.Tap(PadButton::Start);
  game.Tap(PadButton::East);
  game.Run(0.3);
  EXPECT_EQ(Open().size(), 2u) << "first he has to choose";
  Press("Canvas2/JewelPopup/Popup/Buttons/SelectAfterOption");
  EXPECT_NE(ring->ToJson().dump(), before);
  EXPECT_EQ(bow->ToJson().dump(), other);
}

TEST_F(ItemPopups, OnlyPotionsFitAQuickSlot) {
  // The order gives the places used below: jewel 0, resurrection potion 1, healing potion 2, ring
  // 3.
  Put(ItemCode::JewelOfFate, 5);
  Put(ItemCode::ResurrectionPotion);
  Put(ItemCode::HpPotion0 + 4, 3);
  Put(ItemCode::Ring0000);
  auto slot = [](int n) { return FindInScene("Canvas/NormalPanel/RightBottom/Pc/Buttons/UseItemBt" + std::to_string(n) + "/Img"); };
  EXPECT_EQ(slot(0)->Get<Image>()->picture, ItemInfo::GetItemPath(ItemCode::HpPotion0 + 4)) << "it shows the potion itself";
  OpenBag();
  // Everything but the healing potion: the key must leave the second slot empty.
  for (int place : {0, 1, 3}) {
    Touch(place);
    game.Tap(Key::Digit2);
    EXPECT_FALSE(slot(1)->ActiveSelf()) << place;
    // Closes the popup, so that the next touch reaches the bag.
    game.Tap(Key::Escape);
    game.Run(0.3);
  }
  Touch(2);
  // Moves the potion from the first slot, which it took by itself, to the second.
  game.Tap(Key::Digit2);
  EXPECT_TRUE(slot(1)->ActiveSelf());
  EXPECT_FALSE(slot(0)->ActiveSelf()) << "each kind has one slot";
  game.PlugPad();
  // The popup is still open, so the cross has to move the focus and not fill or empty a slot.
  game.Tap(PadButton::DpadDown);
  game.Tap(PadButton::DpadLeft);
  game.Tap(PadButton::DpadRight);
  EXPECT_TRUE(FocusShown());
  EXPECT_TRUE(slot(1)->ActiveSelf()) << "the cross moves the ring now";
}

TEST_F(ItemPopups, NoneOpensOverTheFight) {
  Put(ItemCode::HpPotion0);
  game.PlugPad();
  OpenBag();
  game.Tap(PadButton::DpadDown);
  PressPad(PadButton::South, true);
  game.Run(0.04);
  // No time passes between the two calls, so the game sees the release and the new press in the
  // same picture. South would open the item and East closes the menu; an item popup that came up
  // after that would hang over the fight.
  PressPad(PadButton::South, false), PressPad(PadButton::East, true);   // a thumb rolls from one to the other
  game.Run(0.3);
  EXPECT_EQ(Open(), std::vector<std::string>());
  EXPECT_EQ(TimeScale(), 1);
}

TEST_F(ItemPopups, AThirdRingTakesTheFirstOnesPlace) {   // unless the player chooses the other
  for (int tower : {0, 1, 2}) Put(Gear(ItemCode::Ring0000, Legend, tower));
  // Kept now, because the places change as soon as the first ring is put on.
  const ItemPtr second = bag.GetItemInfo(1), third = bag.GetItemInfo(2);
  OpenBag();
  for (int n = 0; n < 3; ++n) {
    // Place 0 is a new ring each time, since the one before has left the bag. The first goes to
    // Ring0, the second to Ring1, and the third sends the first back.
    Touch(0);
    Press(kButtons + "UseItem");
  }
  auto& worn = the<EquipmentManager>();
  EXPECT_EQ(worn.GetItemInfoWithEquipSlot(EquipmentManager::EquipmentSlot::Ring0), third);
  EXPECT_EQ(worn.GetItemInfoWithEquipSlot(EquipmentManager::EquipmentSlot::Ring1), second);
}

TEST_F(ItemPopups, NothingIsSoldBehindThem) {
  Put(Gear(ItemCode::Ring0000, Rare, 0));
  the<ShopUI>().SetShopPanel(true);
  game.Run(0.3);
  Touch(0, "Canvas/ShopPanel/PopupInventory/Panel/ScrollRect/Contents");
  // Without an open popup the keys below would go to the shop itself and prove nothing, so the
  // test stops here.
  ASSERT_EQ(Open().size(), 1u);
  for (Key key : {Key::S, Key::A, Key::S}) game.Tap(key);
  EXPECT_EQ(bag.GetCurInvenNum(), 1);
}

TEST_F(ItemPopups, TheWarehouseBehindHearsNoKeys) {
  auto& tabs = the<StorageManager>();
  // Opens the second tab. If it stayed locked, the key 2 could not switch to it anyway and the
  // check below would say nothing.
  tabs.SetStoragePossible(1);
  tabs.GetItem(ItemInfo::New(50, Gear(ItemCode::Ring0000, Legend, 0), 1));
  // Enough of both for new grades whatever they cost.
  the<PlayerInfo>().GetGolds(1'000'000'000);
  the<PlayerInfo>().GetVyres(1'000'000);
  the<StorageUI>().SetStoragePanel(true);
  game.Run(0.3);
  Touch(0, "Canvas/StoragePanel/PopupStorage/Panel/ScrollRect/Contents");
  game.Tap(Key::Digit2);
  EXPECT_EQ(tabs.nowSelectStorageNum, 0);
  Press(kPane + "ItemGrade");
  Press("Canvas2/ResetGradePanel/Popup/ResetItem");
  // The ring's grades are rolled, so the warning comes up only sometimes.
  if (Open().size() > 2) Press("Canvas2/WarningLegendPanel/Popup/ResetItem");
  // Taken after the new grades, so that the last line shows that they were saved in the warehouse.
  std::string now = tabs.GetItemInfo(0)->ToJson().dump();
  game.Tap(Key::Escape);
  // One press for the grades and one for the item; the warehouse must not take either for itself.
  game.Tap(Key::Escape);
  game.Run(0.3);
  EXPECT_EQ(Open(), std::vector<std::string>());
  EXPECT_TRUE(the<StorageUI>().panelOn);
  game.Restart();
  game.Run(0.1);
  EXPECT_EQ(the<StorageManager>().GetItemInfo(0)->ToJson().dump(), now);
}

// Every name that equipment can have, and every option a bow can have.
TEST_F(ItemPopups, ShowEveryItemWhole) {
  // With all the options that still fit added to it, the bow has the longest list to show.
  ItemPtr bow = Put(Gear(ItemCode::Bow0000, Legend, 12));
  while (bow->PlusOptionPossible()) bow->SetPlusOptionOne();
  for (auto jewel = ItemCode::JewelOfPotential; jewel <= ItemCode::JewelOfChance; jewel = jewel + 1) Put(jewel, 5);
  OpenBag();
  Touch(0);
  auto list = FindInScene(kPane + "ScrollRect");
  // The list is at least as high as its content, so nothing has to be scrolled.
  EXPECT_GE(list->Get<Widget>()->Extent().y, list->Find("Content")->Get<Widget>()->Extent().y) << "all options are in sight";
  game.Draw();
  std::map<std::pair<ItemCode, ItemOption>, ItemPtr> kinds;   // the option that it is named after is rolled
  using enum ItemCode;
  // The main option cannot be chosen, only rolled. 500 rolls for each family make it very likely,
  // though not certain, that all its options turn up; a repeated one just replaces the item.
  for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000, Necklace0000, Earring0000})
    for (int roll = 0; roll < 500; ++roll) {
      ItemPtr item = ItemInfo::New(50, Gear(family, Legend, 0), 1);
      kinds[{family, item->GetItemMainOption()}] = item;
    }
  auto text = FindInScene(kPane + "Text_ItemName")->Get<Text>();
  Screens::Current().Measure({1280, 720});
  for (const char* language : kLanguages) {
    SCOPED_TRACE(language);
    SetLanguage(language);
    std::vector<std::string> names;
    for (auto& [kind, item] : kinds)
      for (int tier = 0; tier < 13; ++tier) {
        // The rolled option stays and only the code changes, so one item gives the names of all 13
        // tiers.
        item->item = Gear(kind.first, Legend, tier);
        names.push_back(text->text = item->GetItemName());
        // The height the name needs when wrapped to the width of its box must not exceed the box.
        EXPECT_LE(text->Height(text->Extent().x), text->Extent().y) << text->text;
      }
    // Longest first, counted in bytes and not in letters. Only the first three go through the
    // check of the whole screen.
    std::ranges::sort(names, std::greater{}, &std::string::size);
    for (int n = 0; n < 3; ++n) {
      text->text = names[n];
      Screens::Current().Measure({1280, 720});
      EXPECT_EQ(Screens::Current().Faults(), std::vector<std::string>());
    }
  }
  // The language outlives this test, and others here compare English words such as Equip.
  SetLanguage("en");
}
}   // namespace
