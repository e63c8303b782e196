// Keys and pad buttons: while playing they do what the HUD's buttons do, while a panel pauses the game they drive that panel.
#include "core/message_popup_ui.h"
#include "dungeon/quick_portal_manager.h"
#include "hero/body/char_controller.h"
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "input/new_input.h"
#include "platform/objects/scene.h"
#include "screens/bag/inventory_ui.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/main_center_ui.h"
#include "screens/hud/panel_keys.h"
#include "screens/menu/controller_setting_ui.h"
#include "screens/menu/key_changer.h"
#include "screens/menu/localization_manager.h"
#include "screens/town/portal_ui.h"
#include "screens/town/shop_ui.h"

// Every pause is recognised by the time scale alone, so whatever pauses the game also hands the
// keys and buttons over to the panels.
static bool Playing() { return TimeScale() > 0.1f; }

// One device is read per step. In gamepad mode neither the bindings nor Tab are looked at.
// Otherwise the keyboard counts if there is one, or if PanelKeys reports a step back. Playing or
// paused is decided anew in each step.
void CharControlUI::Frame() {
  if (the<GamepadManager>().currentMode == GamepadManager::InputMode::Gamepad) {
    Playing() ? PlayingPad() : static_cast<void>(PanelKeys::Read(true).Drive());
  } else if (KeyboardChecker::keyboardOn || PanelKeys::GoesBack()) {
    if (NewInput::KDown(Key::Tab) && !the<KeyChanger>().changeOn) ChangeMovementKeys();
    if (Playing()) {
      PlayingKeys();
      // KeyTail stands outside the list in PlayingKeys, so talking and portals still work in a
      // step in which an attack or skill key went down too.
      KeyTail();
    } else if (PanelKeys::Read(false).Drive()) KeyTail();
  }
  ReleaseRepeats();
}

void CharControlUI::ChangeMovementKeys() {   // perhaps by mistake, so he is told
  SkillFuncEnd();   // its key may be another one now
  auto& moving = the<InputManager>();
  moving.SetMovementScheme(moving.GetCurrentScheme() == InputManager::Arrows ? InputManager::WASD : InputManager::Arrows);
  the<MessagePopupUI>().TakeBack("Stage/HintWalk");   // it names the other keys
  Inform("Stage/HintWalk", InputManager::KeysOf(moving.GetCurrentScheme()));
}

// Only the first pressed key of this list acts.
void CharControlUI::PlayingKeys() {
  // The binding is looked up at the press, so newly chosen keys count from the next step on
  // without being registered anywhere.
  auto down = [this](Slot slot) { return NewInput::KDown(KeyOf(slot)); };
  if (down(Attack)) AttackPcSpaceBar();
  else if (down(Skill1)) ClickSkillBt(0);
  else if (down(Skill2)) ClickSkillBt(1);
  else if (down(Skill3)) ClickSkillBt(2);
  else if (down(Potion1)) the<InventoryUI>().UseQuickItem(0);
  else if (down(Potion2)) the<InventoryUI>().UseQuickItem(1);
  else if (down(Dash)) ClickDashBt();
  else if (down(QuickShop)) the<ShopUI>().ClickQuickShopButton();
  else if (down(GetItem)) ClickGetItemBt();
  else if (NewInput::KDown(Key::Escape)) the<MainCenterUI>().SetOptionPanelOn(!the<MainCenterUI>().panelOn);
  else if (down(ChangeEquipment)) the<MainCenterUI>().ChangeQuickEquipment();
}
// After a panel has had the keys, this runs only if Drive returned true. The portal key goes by
// what the attack button shows: 3 and 4 use a portal, 5 and 6 a quick portal, and with 0 to 2 it
// does nothing.
void CharControlUI::KeyTail() {   // the talk key also closes what it opened
  if (NewInput::KDown(KeyOf(Conversation))) return ClickConversationBt();
  if (!NewInput::KDown(KeyOf(Portal))) return;
  if (nowAttackBtType == PortalDown || nowAttackBtType == PortalUp) ClickPortalBt();
  else if (nowAttackBtType >= QuickHome) ClickQuickPortalBt();
}

// Unlike the keys, these are separate tests: dash and a potion pressed in the same step both act.
void CharControlUI::PlayingPad() {
  auto& pad = the<GamepadManager>();
  using P = GamepadManager;
  if (pad.Down(P::attack)) AttackPcSpaceBar();
  // This needs skill1, skill2 and skill3 to follow each other in GamepadManager::Action, as sk = 2
  // is turned into skill1 + 2.
  for (int sk = 0; sk < 3; ++sk)
    if (pad.Down(static_cast<P::Action>(P::skill1 + sk))) ClickSkillBt(sk);
  if (pad.Down(P::potion1)) the<InventoryUI>().UseQuickItem(0);
  if (pad.Down(P::potion2)) the<InventoryUI>().UseQuickItem(1);
  if (pad.Down(P::dash)) ClickDashBt();
  if (pad.Down(P::changeEquipment)) the<MainCenterUI>().ChangeQuickEquipment();
  if (pad.Down(P::quickShop) && Playing()) the<ShopUI>().ClickQuickShopButton();   // one screen at a time
  if (pad.Down(P::interaction)) InteractionButton();
  // The interaction button just above may have paused the game in this very step, so Playing is
  // asked again before the menu opens.
  if (pad.Down(P::menu) && Playing()) the<MainCenterUI>().SetOptionPanelOn(!the<MainCenterUI>().panelOn);
}
// If several things are in reach, the first in this order wins: with an item and somebody to talk
// to, the press talks, and the item has to wait until conversationCnt is 0 again.
void CharControlUI::InteractionButton() {
  if (quickPortalGoHomeOn || quickPortalGoDungeonOn) ClickQuickPortalBt();
  else if (portalUpOn || portalDownOn) ClickPortalBt();
  else if (conversationCnt > 0) ClickConversationBt();
  else if (getItemOn) ClickGetItemBt();
}

// With the option on, a press that UseContext has used up doesn't also attack. The routine is
// asked for by its name as text, so renaming it means changing that string too. The question keeps
// a second attack loop from starting beside the first.
void CharControlUI::AttackPcSpaceBar() {
  if (the<ControllerSettingUI>().attackWithOptionFunction && UseContext()) return;
  if (!Runs("AutoClickAttackRoutine")) AutoClickAttackRoutine();
}
// Both devices are asked whatever the current mode is, so changing the device while a button is
// held doesn't leave the attack repeating. Letting go of any one of the three skill keys ends the
// skill.
void CharControlUI::ReleaseRepeats() {   // in every step: a button let go under an open panel is let go
  auto& pad = the<GamepadManager>();
  using P = GamepadManager;
  if (NewInput::KUp(KeyOf(Attack)) || pad.Up(P::attack)) AttackFuncEnd();
  if (NewInput::KUp(KeyOf(Skill1)) || NewInput::KUp(KeyOf(Skill2)) || NewInput::KUp(KeyOf(Skill3)) || pad.Up(P::skill1) ||
      pad.Up(P::skill2) || pad.Up(P::skill3))
    SkillFuncEnd();
}
