/*
 * Chooses the text of one key cap and hides the cap if there is none. A changed type, Hide and the
 * news KeysNamed all end in Set, which asks Label. Label first settles which device counts, then
 * takes types 1 to 12 from the HUD's bindings or the pad's actions, and higher ones from the table
 * of fixed keys. Caps therefore keep only their type and have to be told when bindings or device
 * change.
 */
#include "screens/hud/key_box_setter.h"
#include <algorithm>
#include "input/gamepad_manager.h"
#include "input/keyboard_checker.h"
#include "platform/objects/news.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "screens/hud/char_control_ui.h"

COMPONENT(KeyBoxSetter, FIELDS(type), OPERATIONS());

std::string KeyBoxSetter::KeyToShortLabel(Key key) {
  // Digit1 to Digit9 must be consecutive in Key: Digit3 lies 2 after Digit1 and gives "3". Digit0
  // is left to the switch below.
  if (key >= Key::Digit1 && key <= Key::Digit9) return std::to_string(static_cast<int>(key) - static_cast<int>(Key::Digit1) + 1);
  if (key >= Key::Numpad0 && key <= Key::Numpad9) return std::to_string(static_cast<int>(key) - static_cast<int>(Key::Numpad0));
  // The characters stand in the order of Key from Backquote to Equals, so the key 3 after
  // Backquote gives a comma. A key inserted in that range needs its character at the same place.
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

// type must be 1 to 12, which Label checks before it calls. Types 7, 8 and 9 share the interaction
// button.
int KeyBoxSetter::ActionOf(int type) {   // one button talks, picks up and uses portals
  using P = GamepadManager;
  static constexpr P::Action actions[12] = {P::attack,      P::skill1,      P::skill2,      P::skill3,          P::potion1, P::potion2,
                                            P::interaction, P::interaction, P::interaction, P::changeEquipment, P::dash,    P::quickShop};
  return actions[type - 1];
}

// ---- what it says
struct FixedKey {
  Key key;
  PadButton button;
};
// Marks a key without a counterpart on the pad. Label turns it into an empty text, which hides the
// cap there.
static constexpr auto kNone = static_cast<PadButton>(-1);
// Entry i belongs to type 13 + i, so new ones go at the end, or the caps with higher types would
// name other keys.
static constexpr FixedKey kFixed[] = {{Key::Enter, PadButton::South},
                                      {Key::Escape, PadButton::East},
                                      {Key::Slash, PadButton::North},
                                      {Key::S, PadButton::West},
                                      {Key::S, PadButton::DpadRight},    // 17: sells in shops
                                      {Key::A, PadButton::DpadLeft},     // 18: chooses all there
                                      {Key::S, kNone},                   // 19: puts into the warehouse
                                      {Key::A, kNone},                   // 20: chooses all there
                                      {Key::Escape, PadButton::Start},   // 21: the menu
                                      {Key::None, PadButton::North}};    // 22: the talk key's place in a chest
std::string KeyBoxSetter::Label() const {
  auto& pad = the<GamepadManager>();
  const bool playsPad = pad.Playing();
  if (!playsPad && !KeyboardChecker::isPC && !KeyboardChecker::keyboardOn) return "";
  if (type >= 1 && type <= 12)
    return playsPad ? pad.LabelOf(static_cast<GamepadManager::Action>(ActionOf(type))) : KeyToShortLabel(the<CharControlUI>().KeyOf(type));
  // A type outside the table takes its nearest end: 0 gives the first entry, 30 the last.
  const auto& fixed = kFixed[std::clamp(type - 13, 0, static_cast<int>(std::size(kFixed)) - 1)];
  if (!playsPad) return KeyToShortLabel(fixed.key == Key::None ? the<CharControlUI>().KeyOf(CharControlUI::Conversation) : fixed.key);
  return fixed.button == kNone ? "" : GamepadManager::GetButtonName(fixed.button, pad.currentGamepadType);
}

// Without the HUD there are no bindings to name yet, and Label would ask it for them.
void KeyBoxSetter::Wake() {
  Listen<KeysNamed>(*this, &KeyBoxSetter::Set);
  if (theOrNone<CharControlUI>()) Set();   // else the HUD tells it once it is there
}
void KeyBoxSetter::Show(int other) {
  type = other;
  Set();
}
// The type is kept, and Show may even change it meanwhile: the cap stays away until Hide(false)
// and then names the latest one.
void KeyBoxSetter::Hide(bool on) {
  hidden = on;
  Set();
}
void KeyBoxSetter::Set() {
  const std::string label = hidden ? "" : Label();
  object().SetActive(!label.empty());
  Find("Tx")->Get<Text>()->text = label;
}
