/*
 * Lets the player rebind twelve actions on working copies of the keys and the pad's buttons.
 * SetChangeKeyPanel loads the copies, ChangeTargetKeyOn marks a slot as waiting, and Keys passes
 * the next press to ChangeTargetKeyEnd or ChangeTargetGamepadButtonEnd.
 * CloseControlPanelAndSetKeyPP hands both copies to the classes that use them. changeOn and
 * selectedType belong together: End clears both, and every path that finishes a binding goes
 * through it.
 */
#include "screens/menu/key_changer.h"
#include <algorithm>
#include "core/message_popup_ui.h"
#include "input/key_prefs.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/key_box_setter.h"

COMPONENT(KeyChanger, FIELDS(), OPERATIONS(ChangeTargetKeyOn, ResetAllShortKeyToBasic));

static constexpr int kSlots = 12;
bool KeyChanger::OnPad() { return the<GamepadManager>().Playing(); }

void KeyChanger::Show(int slot) const {
  // Slot 0 means that none was waiting; ChangeTargetKeyOn passes it on unchecked and relies on
  // this return.
  if (slot < 1 || slot > kSlots) return;
  auto box = FindInScene("Canvas2/ControllerSettingPanel/KeySettingPopup/ScrollRect/Content/" + std::to_string(slot) + "/Key");
  const bool waits = changeOn && selectedType == slot;
  box->Get<Image>()->picture = waits ? "frame/button-gold" : "frame/button-slate";
  // The two copies are indexed differently: buttons by action, which ActionOf finds for the slot,
  // keys by slot minus one.
  auto pad = GamepadManager::GetButtonName(buttons[KeyBoxSetter::ActionOf(slot)], the<GamepadManager>().currentGamepadType);
  box->Find("Tx")->Get<Text>()->text = waits ? "..." : OnPad() ? pad : KeyBoxSetter::KeyToShortLabel(keys[slot - 1]);
}
void KeyChanger::ShowAll() const {
  for (int slot = 1; slot <= kSlots; ++slot) Show(slot);
}
void KeyChanger::SetChangeKeyPanel() {
  for (int slot = 1; slot <= kSlots; ++slot) keys[slot - 1] = the<CharControlUI>().KeyOf(slot);
  buttons = the<GamepadManager>().buttonMapping;
  ShowKeys();
}
void KeyChanger::ShowKeys() {
  End();
  ShowAll();
}

// ---- one action
void KeyChanger::ChangeTargetKeyOn(int slot) {
  // Ends the old wait first and remembers its slot, so that its box can lose the "..." too.
  int before = End();
  // With slot 3 waiting, another click on 3 leaves none waiting, while a click on 5 moves the wait
  // to 5.
  if (slot != before) selectedType = slot, changeOn = true;
  Show(before);
  Show(slot);
}
int KeyChanger::End() {
  changeOn = false;
  return std::exchange(selectedType, 0);
}
int KeyChanger::ChangeTargetKeyEnd(Key key) {
  if (!changeOn) return 0;
  int slot = End();
  key = KeyPrefs::Canonical(key);
  // A key counts as used even if it is this slot's own, so pressing the present key again is
  // refused as well. This keeps a key from being bound to two slots here. Tab can't be bound at
  // all.
  bool used = key == Key::Tab || std::ranges::find(keys, key) != keys.end(), taken = key != Key::None && !used;
  if (used) Refuse("Settings/AlreadyKeyError");
  if (taken) {
    keys[slot - 1] = key;
    Preferences::SetInt("KeysCustomized", 1);
  }
  // Needed after a refusal too, since the box still shows "...".
  Show(slot);
  return taken ? slot : 0;
}
int KeyChanger::ChangeTargetGamepadButtonEnd(PadButton button) {
  if (!changeOn) return 0;
  int slot = End();
  PadButton& mine = buttons[KeyBoxSetter::ActionOf(slot)];
  // The other action must get the old button before mine is overwritten, because mine is a
  // reference into the same mapping. If this action has West and another has South, pressing South
  // leaves them with South and West.
  if (auto other = std::ranges::find(buttons, button); other != buttons.end()) *other = mine;
  mine = button;
  // A swap changes two boxes, so all are drawn again.
  ShowAll();
  return slot;
}

// ---- all of them
void KeyChanger::ResetAllShortKeyToBasic() {
  End();
  if (OnPad()) {
    the<GamepadManager>().ResetToDefault();
    buttons = the<GamepadManager>().buttonMapping;
  } else {
    keys = the<InputManager>().GetCurrentPreset();
  }
  ShowAll();
}
void KeyChanger::PreviewPreset(InputManager::MovementScheme scheme) {
  if (!OnPad()) keys = scheme == InputManager::Arrows ? InputManager::ArrowsPreset : InputManager::WASDPreset;   // else he doesn't see them
  ShowAll();
}
void KeyChanger::CloseControlPanelAndSetKeyPP() {   // of both devices: he may confirm with the other one
  // Stops before menu, so that action keeps the button it has.
  for (int action = 0; action < GamepadManager::menu; ++action)
    the<GamepadManager>().SetButton(static_cast<GamepadManager::Action>(action), buttons[action]);
  the<CharControlUI>().SetKeys(keys);
}

// ---- keys
KeyedPanel::Answer KeyChanger::Keys(const PanelKeys& keys) {
  // The parameter hides the member keys in this method: keys.back and keys.pad tell about the
  // press, not the bindings.
  if (!changeOn || keys.back) return Answer::Closed;
  using enum PadButton;   // all but those that close panels
  // The first button of this list that went down wins; the return keeps a second one in the same
  // frame from being bound.
  for (PadButton button : {South, North, West, LeftShoulder, RightShoulder, LeftTrigger, RightTrigger, DpadLeft, DpadRight, DpadUp,
                           DpadDown, Select, LeftStick, RightStick})
    if (keys.pad && the<GamepadManager>().GetButtonDown(button)) {
      ChangeTargetGamepadButtonEnd(button);
      return Answer::Acted;
    }
  // Escape is skipped and so can't be bound. Tab does get through, and ChangeTargetKeyEnd refuses
  // it.
  for (int k = 1; k < kKeyCount && !keys.pad; ++k)
    if (auto key = static_cast<Key>(k); key != Key::Escape && Keyboard::Down(key)) {
      ChangeTargetKeyEnd(key);
      return Answer::Acted;
    }
  return Answer::Closed;
}
