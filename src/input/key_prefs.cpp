/*
 * Stores bindings as key numbers, passing each through Canonical on the way in.
 */
#include "input/key_prefs.h"
#include "input/new_input.h"
#include "platform/devices/storage.h"

Key KeyPrefs::Canonical(Key key) {
  switch (key) {
    case Key::RightShift: return Key::LeftShift;
    case Key::RightAlt: return Key::LeftAlt;
    case Key::RightCtrl: return Key::LeftCtrl;
    case Key::NumpadEnter: return Key::Enter;
    default:
      // Relies on the number pad keys being consecutive: Numpad7 becomes Digit7.
      return key >= Key::Numpad0 && key <= Key::Numpad9 ? NewInput::Digit(static_cast<int>(key) - static_cast<int>(Key::Numpad0)) : key;
  }
}
Key KeyPrefs::Load(std::string_view preference, Key standard) {
  // Saving first means the standard comes back in its canonical form too.
  if (!Preferences::Has(preference)) Save(preference, standard);
  int stored = Preferences::GetInt(preference);
  // Numbers out of range give None and are never cast.
  return stored > 0 && stored < kKeyCount ? static_cast<Key>(stored) : Key::None;
}
void KeyPrefs::Save(std::string_view preference, Key key) { Preferences::SetInt(preference, static_cast<int>(Canonical(key))); }
