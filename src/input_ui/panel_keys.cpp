/*
 * Turns the presses of one device into a set of flags and gives them to whichever panel is open.
 * Read fills the flags from the pad or from the keyboard; Drive then asks the panel handlers in a
 * fixed order, and in its main list the first that does not answer Closed ends the search. Free
 * and Acted differ in what Drive returns for the keyboard; for the pad it returns false either
 * way. Handlers test their inner popups before the panel itself, so that back closes the innermost
 * layer first.
 */
#include "input_ui/panel_keys.h"
#include "artifacts/artifact_ui.h"
#include "core/auto_sell_rating_ui.h"
#include "core/localization_manager.h"
#include "dungeon/treasure_chest_ui.h"
#include "hero/player_death.h"
#include "input_ui/char_control_ui.h"
#include "input_ui/gamepad_manager.h"
#include "input_ui/key_changer.h"
#include "input_ui/main_center_ui.h"
#include "input_ui/new_input.h"
#include "platform/scene.h"
#include "save/cloud_ui.h"
#include "save/pause_and_touch_start_ui.h"
#include "screens/auto_use_potion_ui.h"
#include "screens/controller_setting_ui.h"
#include "screens/dark_shop_ui.h"
#include "screens/event_shop_ui.h"
#include "screens/in_app_shop_ui.h"
#include "screens/inventory_ui.h"
#include "screens/reload_rewarded_ads_button.h"
#include "screens/setting_ui.h"
#include "screens/shop_ui.h"
#include "screens/storage_ui.h"
#include "screens/upgrade_item_ui.h"
#include "stages/goddess_ui.h"
#include "stages/portal_ui.h"
#include "stages/quest_ui.h"
#include "stages/slime_dungeon_popup_ui.h"
#include "stages/slime_dungeon_result_ui.h"

// The pad branch fills the direction, north, west, menu and interaction flags as well. The
// keyboard branch sets just back, attack, talk and the two potions, so handlers ask for further
// keys through Pressed and Digit.
PanelKeys PanelKeys::Read(bool pad) {
  using P = GamepadManager;
  auto& gamepad = the<P>();
  auto& hud = the<CharControlUI>();
  PanelKeys k;
  k.pad = pad;
  const bool ring = FocusShown();                         // then its button presses what the ring is on, and does nothing else
  if (pad) {
    auto is = [&](PadButton b) { return gamepad.GetButtonDown(b); };
    // An action bound to South is dropped while the ring shows, since South then presses the
    // focused control. With attack bound to South, one press would otherwise click the control and
    // also count as attack. An action bound to another button still works.
    auto does = [&](P::Action a) { return gamepad.Down(a) && !(ring && gamepad.buttonMapping[a] == PadButton::South); };
    // Talk and north both come from the North button, so a single press sets both, and each
    // handler reads the one it needs.
    k.back = is(PadButton::East), k.attack = does(P::attack), k.interaction = does(P::interaction), k.talk = is(PadButton::North);
    k.menu = does(P::menu), k.potion1 = does(P::potion1), k.potion2 = does(P::potion2);
    k.up = is(PadButton::DpadUp), k.down = is(PadButton::DpadDown), k.left = is(PadButton::DpadLeft), k.right = is(PadButton::DpadRight);
    k.north = is(PadButton::North), k.west = is(PadButton::West);
  } else {
    // Enter plays the part here that South has on the pad: a slot bound to it stays silent while
    // the ring shows.
    auto is = [&](int slot) { return NewInput::KDown(hud.KeyOf(slot)) && !(ring && hud.KeyOf(slot) == Key::Enter); };
    k.back = NewInput::KDown(Key::Escape), k.attack = is(1), k.talk = is(7), k.potion1 = is(5), k.potion2 = is(6);
  }
  return k;
}
// For a pad this is false whatever the code, so shortcuts by letter or digit exist for the
// keyboard alone.
bool PanelKeys::Pressed(int code) const { return !pad && NewInput::KDown(code); }
// Gives the lowest digit pressed, or -1 if there is none, which is also the answer for a pad.
// Callers must tell 0, a real key, from -1.
int PanelKeys::Digit() const {
  for (int n = 0; n <= 9; ++n)
    if (Pressed(NewInput::Alpha0 + n)) return n;
  return -1;
}

static void TakeArrows() {                                // they have done something, so the focus stays where it is
  // Both devices lose their presses, whichever of them acted. Of the keyboard only left and right
  // are taken, of the pad all four directions.
  for (Key key : {Key::LeftArrow, Key::RightArrow}) Keyboard::Take(key);
  for (PadButton button : {PadButton::DpadLeft, PadButton::DpadRight, PadButton::DpadUp, PadButton::DpadDown}) Pad::Take(button);
}

bool PanelKeys::Drive() {
  // The slime popup is asked only when the title is closed, so one press cannot answer both.
  Answer title = Title(), slime = title == Closed ? SlimePopup() : Closed;
  // Title and SlimePopup answer Free even after acting, so the keyboard gets true here in both
  // cases. With the pad the handlers below are still asked.
  if ((title != Closed || slime != Closed) && !pad) return true;
  using Row = Answer (PanelKeys::*)();
  // The order is the priority between panels that are open together: the slime result comes before
  // the portal, and shops come before the menu. Moving a row changes which panel gets the press.
  for (Row row : {&PanelKeys::SlimeResult, &PanelKeys::Portal, &PanelKeys::Death, &PanelKeys::Shop, &PanelKeys::DarkShop, &PanelKeys::EventShop, &PanelKeys::Goddess,
                  &PanelKeys::Menu, &PanelKeys::Blacksmith, &PanelKeys::Warehouse, &PanelKeys::Quests, &PanelKeys::QuickQuest, &PanelKeys::TreasureChest})
    if (Answer answer = (this->*row)(); answer != Closed) return answer == Free && !pad;
  // No panel in the list was open: true for the keyboard, false for the pad.
  return !pad;
}

PanelKeys::Answer PanelKeys::Title() {
  auto& title = the<PauseAndTouchStartUI>();
  if (!title.panelOn) return Closed;
  if (back || attack) title.SetPanel(false);
  return Free;
}
PanelKeys::Answer PanelKeys::SlimePopup() {
  auto& popup = the<SlimeDungeonPopupUI>();
  if (!popup.panelOn) return Closed;
  // With the item popup open, back and attack concern that popup alone, so the dungeon can be
  // neither left nor entered until it is gone. The void() gives the conditional a last arm of the
  // same type.
  if (popup.inventoryPopupOn) back ? popup.UnsetNowSelectItem() : attack ? popup.EquipNowSelectItem() : void();
  else if (back) {
    popup.SetSlimeDungeonPopup(false);
    // The portal panel may be open as well; it closes with the popup instead of coming back into
    // view.
    if (the<PortalUI>().panelOn) the<PortalUI>().PortalPanelOn(false);
  } else if (attack) popup.EnterDungeon();
  return Free;
}
PanelKeys::Answer PanelKeys::SlimeResult() {
  if (!the<CharControlUI>().slimeResultPopupOn) return Closed;
  if (back || attack) the<SlimeDungeonResultUI>().OnCloseClick();
  return Free;
}

PanelKeys::Answer PanelKeys::Portal() {
  auto& portal = the<PortalUI>();
  if (!portal.panelOn) return Closed;
  // The comma makes the result Acted whether or not a key matched, so an open popup swallows each
  // press and nothing reaches the floor keys below. The next two popups work alike.
  if (portal.thisDropInfoPopupOn) return attack ? portal.ClickRetryBt() : back ? portal.SetThisDropInfoPopup(false) : void(), Acted;
  if (portal.clickOtherStagePopupOn) return attack ? portal.ClickOtherTowerOk() : back ? portal.ClickOtherTowerCancel() : void(), Acted;
  if (portal.clickDropInfoPopupOn) return back ? portal.ClickDropInfoPopupOn(false) : void(), Acted;
  // Quick retry has two forms that share attack; back closes the one that is open, the panel
  // first. Unlike the popups above, it answers Free when neither key is pressed.
  if (portal.quickRetryPanelOn || portal.quickRetryBottomOn) {
    if (attack) portal.ClickQuickRetryBt();
    else if (back) portal.quickRetryPanelOn ? portal.SetQuickRetryBt(false) : portal.SetQuickRetryBottomBt(false);
    return attack || back ? Acted : Free;
  }
  // Under WASD the letters A and D change the tower type, under another scheme the arrow keys do.
  bool letters = the<InputManager>().GetCurrentScheme() == InputManager::WASD;
  // Digits 1 to 9 go to ClickMovePortal as they are. Both 0 and -1 fall through to the checks
  // below.
  if (int floor = Digit(); floor >= 1) return portal.ClickMovePortal(floor), Acted;
  if (back || interaction) return portal.PortalPanelOn(false), Acted;
  if (north || Pressed(NewInput::Slash)) return portal.ClickDropInfoPopupOn(true), Acted;
  bool less = left || Pressed(letters ? NewInput::LetterA : NewInput::LeftArrow), more = right || Pressed(letters ? NewInput::LetterD : NewInput::RightArrow);
  if (!less && !more) return Free;
  // Must come before the return, or the same left or right press would move the focus too.
  TakeArrows();
  // If both sides are pressed at once, less wins and the step is -1.
  return portal.ClickChangeTowerTypeButton(less ? -1 : 1), Acted;
}

PanelKeys::Answer PanelKeys::Death() {
  auto& death = the<PlayerDeath>();
  if (!death.deathPanelOn) return Closed;
  // Until Stands() is true the panel swallows every press, so a key still being hit from the fight
  // cannot choose retry or the tower list.
  if (!death.Stands()) return Acted;
  if (attack) return death.pastDropInfoPopupOn ? death.ClickPastRetryBt() : death.ClickRetryBt(), Acted;
  if (back) return death.pastDropInfoPopupOn ? death.SetThisDropInfoPopup(false) : death.ClickSelectTowerBt(), Acted;
  // With the drop popup open even unused keys are swallowed; without it they are Free.
  return death.pastDropInfoPopupOn ? Acted : Free;
}

// ---- shops, and what the town's people offer
template <class S> bool PanelKeys::LeavesShop(S& shop) {
  // Tells AnyShop and EventShop whether the press was spent on closing something. Interaction
  // leaves the shop only with no item detail open. Back removes one layer per press: grade info,
  // then the reset popup, then the item detail, and the shop itself when no detail is open.
  auto& bag = the<InventoryUI>();
  if (interaction && !bag.itemDetailPopupOn) return shop.SetShopPanel(false), true;
  if (!back) return false;
  if (!bag.itemDetailPopupOn) shop.SetShopPanel(false);
  else if (bag.gradeInfoPanelOn) bag.SetGradeInfoPanelOn(false);
  else if (bag.gradeResetPopupOn) bag.SetItemGradeResetPopupOff();
  else bag.CancelItemDetailPopup();
  return true;
}
template <class S> PanelKeys::Answer PanelKeys::AnyShop(S& shop) {
  if (!shop.panelOn) return Closed;
  if (LeavesShop(shop)) return Acted;
  // Left counts only in selection mode, so outside it the left arrow is not taken and can still
  // move the focus.
  if (right || (left && shop.bag.selectedModeOn)) TakeArrows();
  // The same key has two stages: the first press turns selection mode on, the next one sells. Left
  // or A picks normal and rare equipment in between.
  if (right || Pressed(NewInput::LetterS)) return shop.bag.selectedModeOn ? shop.ClickSellBt() : shop.SetSelectedMode(), Acted;
  if (shop.bag.selectedModeOn && (left || Pressed(NewInput::LetterA))) return shop.SetSelectNormalAndRareEquipment(), Acted;
  return Free;
}
PanelKeys::Answer PanelKeys::Shop() { return AnyShop(the<ShopUI>()); }
PanelKeys::Answer PanelKeys::DarkShop() { return AnyShop(the<DarkShopUI>()); }
PanelKeys::Answer PanelKeys::EventShop() {                 // it buys nothing
  auto& shop = the<EventShopUI>();
  return !shop.panelOn ? Closed : LeavesShop(shop) ? Acted : Free;
}
PanelKeys::Answer PanelKeys::Goddess() {
  auto& goddess = the<GoddessUI>();
  // These four can be open while the main panel is closed, so the handler must look at them before
  // it answers Closed.
  bool sub = goddess.goddessInfoPanelOn || goddess.unknownTokenPanelOn || goddess.selectTokenOn || goddess.detailDungeonPanelOn;
  if (!goddess.panelOn && !sub) return Closed;
  // Back closes whichever layer is open, but interaction closes the main panel alone and does
  // nothing while one of the four is up.
  if (!back && !(interaction && !sub)) return Free;
  if (goddess.goddessInfoPanelOn) goddess.ClickGoddessInfoPanelOn(false);
  else if (goddess.selectTokenOn) goddess.CloseSelectTokenPanel();
  else if (goddess.unknownTokenPanelOn) goddess.ClickChangeUnknownTokenBt(false);
  else if (goddess.detailDungeonPanelOn) goddess.SetDetailDungeonPanel(false);
  else goddess.SetGoddessPanelOn(false);
  return Acted;
}
PanelKeys::Answer PanelKeys::Blacksmith() {
  auto& smith = the<UpgradeItemUI>();
  if (!smith.panelOn) return Closed;
  return back || interaction ? (smith.SetUpgradeItemPanel(false), Acted) : Free;
}
PanelKeys::Answer PanelKeys::Warehouse() {
  auto& store = the<StorageUI>();
  if (!store.panelOn) return Closed;
  // With the purchase popup open interaction is ignored and back cancels the popup; otherwise
  // either key closes the storage.
  if (back || (interaction && !store.buyStoragePopupOn)) return store.buyStoragePopupOn ? store.CancelBuyStoragePopup() : store.SetStoragePanel(false), Acted;
  // The four directions and west stand for tabs 1 to 5, which gives the pad a way to the first
  // five; without them the digit decides, and -1 means no tab was asked for.
  int tab = up ? 1 : down ? 2 : left ? 3 : right ? 4 : west ? 5 : Digit();
  // Tabs count from 0 while keys count from 1: key 1 opens tab 0, key 9 opens tab 8, and key 0
  // stands for the tenth, tab 9.
  if (tab >= 0) return TakeArrows(), store.ClickChangeStorageNumber(tab == 0 ? 9 : tab - 1), Acted;
  // As in the shops, S first turns selection mode on and then stores what is selected; A selects
  // all, but only in that mode.
  if (Pressed(NewInput::LetterS)) return store.bag.selectedModeOn ? store.ClickStoreItems() : store.SetSelectedModeWithInventory(), Acted;
  if (store.bag.selectedModeOn && Pressed(NewInput::LetterA)) return store.ClickSelectAll(), Acted;
  return Free;
}
PanelKeys::Answer PanelKeys::Quests() {
  auto& quests = the<QuestUI>();
  if (!quests.panelOn) return Closed;
  // The give-up question lies over the quest list, so back answers it first, and interaction is
  // ignored until it is gone.
  if (back || (interaction && !quests.giveUpQuestPanelOn)) return quests.giveUpQuestPanelOn ? quests.SetGiveUpQuestPanel(false) : quests.SetQuestPanel(false), Acted;
  return attack && quests.giveUpQuestPanelOn ? (quests.ClickGiveUpQuest(), Acted) : Free;
}
PanelKeys::Answer PanelKeys::QuickQuest() {
  auto& quests = the<QuestUI>();
  if (!quests.quickQuestCheckPanelOn) return Closed;
  return back || interaction ? (quests.CancelQuickQuestPopup(), Acted) : Free;
}
PanelKeys::Answer PanelKeys::TreasureChest() {
  auto& chest = the<TreasureChestUI>();
  if (!chest.treasureChestPanelOn) return Closed;
  if (back) chest.ClosePanel();
  else if (attack) chest.ClickGetButton();
  else if (talk && !chest.adsCheck) {
    chest.ClickAdsButton();
    // The button is found by its place in the scene, so renaming or moving an object on this path
    // means no ad is shown, without an error here.
    if (auto ads = FindInScene("Canvas/TreasureChestPanel/Popup/Popup/MenuButtons/AdsBt")) ads->Get<RewardedAdsButton>()->ShowAd();
    return Acted;                                         // else the talk key would act once more
  }
  return Free;
}

// ---- the pause menu: first what is open in its tab
PanelKeys::Answer PanelKeys::Menu() {
  auto& center = the<MainCenterUI>();
  if (!center.panelOn) return Closed;
  // Indexed by nowSelectOption. Tabs 0 and 1 have no handler, and the range check below keeps both
  // the null entries and numbers past the end from being called.
  bool (PanelKeys::*tabs[])() = {nullptr, nullptr, &PanelKeys::Bag, &PanelKeys::Store, &PanelKeys::Settings, &PanelKeys::Artifacts};
  int tab = center.nowSelectOption;
  // The tab goes first: with a popup open in it, back closes the popup, and only a further press
  // closes the menu.
  if (tab >= 2 && tab <= 5 && (this->*tabs[tab])()) return Acted;
  if (back || menu) return center.SetOptionPanelOn(false), Acted;
  return Free;
}
bool PanelKeys::Bag() {
  auto& bag = the<InventoryUI>();
  if (back) {
    // The checks run from the innermost popup outwards. The item detail is last because other
    // popups can be open along with it; one press closes one of them.
    if (bag.jewelPopupOn) return bag.CancelJewelPopup(), true;
    if (bag.gradeInfoPanelOn) return bag.SetGradeInfoPanelOn(false), true;
    if (bag.gradeResetPopupOn) return bag.SetItemGradeResetPopupOff(), true;
    if (bag.plusSlotPopupOn) return bag.SetPlusSlotPopupOn(), true;
    if (bag.itemDetailPopupOn) return bag.CancelItemDetailPopup(), true;
  }
  if (!bag.itemDetailPopupOn || (!potion1 && !potion2)) return false;
  // With an item detail open the potion keys choose the quick slot, 0 or 1; slot 0 wins if both
  // are pressed.
  return bag.SetQuickThisItem(potion1 ? 0 : 1), true;
}
bool PanelKeys::Store() {
  // False tells Menu that nothing was closed in this tab, so the same back press then closes the
  // whole menu.
  if (!back) return false;
  auto& store = the<InAppShopUI>();
  if (store.petInfoPopupOn) return store.SetPetInfoPopupPanel(false), true;
  if (store.startPotionPackPopupOn) return store.SetStartPotionPackPopupPanel(false), true;
  if (the<AutoUsePotionUI>().autoUsePotionPanelOn) return the<AutoUsePotionUI>().SetAutoUsePotionPanelOn(false), true;
  if (the<AutoSellRatingUI>().autoSellRatingPopupOn) return the<AutoSellRatingUI>().ClickAutoSellRatingPanel(), true;
  return false;
}
bool PanelKeys::Settings() {
  // While a binding is awaited, a press goes to CaptureKey instead of the popups. Back is the
  // exception: it falls through and keeps its usual meaning.
  if (the<KeyChanger>().changeOn && !back) return CaptureKey();
  if (!back) return false;
  auto& settings = the<SettingUI>();
  if (settings.smartDropRatingPopupOn) return settings.ClickSmartDropRatingPanel(), true;
  if (settings.contectPopupOn) return settings.ClickContectButton(), true;
  if (settings.lightErrorForceFixedPopupOn) return settings.LightErrorForceFixedPopup(), true;
  if (the<CloudUI>().cloudPanelOn) return the<CloudUI>().SetCloudPanelOn(false), true;
  if (the<LocalizationManager>().localizationPanelOn) return the<LocalizationManager>().SetLocalizationPanel(), true;
  if (the<ControllerSettingUI>().panelOn) return the<ControllerSettingUI>().SetControllerSettingPanel(false), true;
  return false;
}
bool PanelKeys::Artifacts() {
  if (!back || !the<ArtifactUI>().artifactUpgardePopupOn) return false;
  return the<ArtifactUI>().ClickBuyReadyButton(false), true;
}

bool PanelKeys::CaptureKey() {                            // the next key or button becomes the binding that waits for one
  auto& changer = the<KeyChanger>();
  if (pad) {
    // Only the listed buttons can be bound, and if two go down together the earlier in the list
    // wins.
    for (int b : {6, 4, 7, 10, 11, 32, 33, 2, 3, 0, 1, 13, 8, 9})
      if (the<GamepadManager>().GetButtonDown(static_cast<PadButton>(b))) return changer.ChangeTargetGamepadButtonEnd(static_cast<PadButton>(b)), true;
    return false;
  }
  // Starts at 1, so code 0 is never bound. Of several keys pressed together the lowest code wins,
  // and Escape is passed over.
  for (int k = 1; k < kKeyCount; ++k)
    if (auto key = static_cast<Key>(k); key != Key::Escape && Keyboard::Down(key)) return changer.ChangeTargetKeyEnd(key), true;
  return false;
}
