#include "screens/hud/key_box_setter.h"
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "platform/objects/scene.h"
#include "screens/hud/char_control_ui.h"

COMPONENT(KeyBoxSetter, FIELDS(type), OPERATIONS());

std::string KeyBoxSetter::KeyToShortLabel(Key key) {
  if (key >= Key::Digit1 && key <= Key::Digit9) return std::to_string(static_cast<int>(key) - static_cast<int>(Key::Digit1) + 1);
  if (key >= Key::Numpad0 && key <= Key::Numpad9) return std::to_string(static_cast<int>(key) - static_cast<int>(Key::Numpad0));
  if (key >= Key::Backquote && key <= Key::Equals)
    return std::string(1, "`';,./\\[]-="[static_cast<int>(key) - static_cast<int>(Key::Backquote)]);
  switch (key) {
    case Key::Digit0: return "0";
    case Key::NumpadEnter: return "Enter";
    case Key::LeftShift:
    case Key::RightShift: return "Shift";
    case Key::LeftAlt:
    case Key::RightAlt: return "Alt";
    case Key::LeftCtrl:
    case Key::RightCtrl: return "Ctrl";
    case Key::LeftMeta:
    case Key::RightMeta: return "Command";
    case Key::Escape: return "ESC";
    default: return NameOf(key);
  }
}

int KeyBoxSetter::ActionOf(int type) {   // one button talks, picks up and uses portals
  using P = GamepadManager;
  static constexpr P::Action actions[12] = {P::attack,      P::skill1,      P::skill2,      P::skill3,          P::potion1, P::potion2,
                                            P::interaction, P::interaction, P::interaction, P::changeEquipment, P::dash,    P::quickShop};
  return actions[type - 1];
}

Routine KeyBoxSetter::InitializeDelayed() {
  co_await NextStep();
  Set();
}
void KeyBoxSetter::Set() {
  auto& pad = the<GamepadManager>();
  bool shown = KeyboardChecker::isPC || KeyboardChecker::keyboardOn || pad.Playing();
  Get<Widget>()->alpha = shown ? 1 : 0;
  auto label = Find("Tx")->Get<Text>();
  using P = GamepadManager;
  static constexpr PadButton buttons[4] = {PadButton::South, PadButton::East, PadButton::North, PadButton::West};
  static constexpr Key keys[4] = {Key::Enter, Key::Escape, Key::Slash, Key::S};
  if (type >= 1 && type <= 12)
    label->text = pad.Playing() ? pad.LabelOf(static_cast<P::Action>(ActionOf(type))) : KeyToShortLabel(the<CharControlUI>().KeyOf(type));
  else if (type >= 13 && type <= 16)
    label->text = pad.Playing() ? P::GetButtonName(buttons[type - 13], pad.currentGamepadType) : KeyToShortLabel(keys[type - 13]);
}
