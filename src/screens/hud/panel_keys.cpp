/*
 * Turns the presses of a pad or a keyboard into one PanelKeys and offers it to the registered
 * panels by rank, until one of them is open. Read fills the struct; Drive asks the panels, and its
 * result tells the HUD whether it may act on the same presses. PauseGame is what the panels share
 * to stop time and music.
 */
#include "screens/hud/panel_keys.h"
#include <algorithm>
#include "core/background_music_manager.h"
#include "input/gamepad_manager.h"
#include "platform/objects/scene.h"
#include "screens/hud/char_control_ui.h"

bool PanelKeys::GoesBack() { return NewInput::KDown(Key::Escape); }
PanelKeys PanelKeys::Read(bool pad) {
  using P = GamepadManager;
  auto& gamepad = the<P>();
  using Hud = CharControlUI;
  auto& hud = the<Hud>();
  PanelKeys k;
  k.pad = pad;
  const bool ring = FocusShown();   // then the cross moves it and its button presses what it is on: they do nothing else
  if (pad) {
    auto is = [&](PadButton b) { return gamepad.GetButtonDown(b); };
    auto rings = [](PadButton b) { return b == PadButton::South || (b >= PadButton::DpadUp && b <= PadButton::DpadRight); };
    // An action whose button also moves or presses the ring is dropped here; the raw cross fields
    // below are still filled.
    auto does = [&](P::Action a) { return gamepad.Down(a) && !(ring && rings(gamepad.buttonMapping[a])); };
    k.back = is(PadButton::East), k.attack = does(P::attack), k.interaction = does(P::interaction), k.talk = is(PadButton::North);
    k.menu = does(P::menu), k.potion1 = does(P::potion1), k.potion2 = does(P::potion2);
    k.up = is(PadButton::DpadUp), k.down = is(PadButton::DpadDown), k.left = is(PadButton::DpadLeft), k.right = is(PadButton::DpadRight);
    k.north = is(PadButton::North), k.west = is(PadButton::West);
  } else {
    auto is = [&](int slot) { return NewInput::KDown(hud.KeyOf(slot)) && !(ring && hud.KeyOf(slot) == Key::Enter); };
    k.back = GoesBack(), k.attack = is(Hud::Attack), k.talk = is(Hud::Conversation);
    k.potion1 = is(Hud::Potion1), k.potion2 = is(Hud::Potion2);
  }
  return k;
}
int PanelKeys::Digit() const {
  for (int n = 0; n <= 9; ++n)
    if (Pressed(NewInput::Alpha0 + n)) return n;
  return -1;
}

// No count is kept: the last call decides, whichever panel made it.
void KeyedPanel::PauseGame(bool on) {
  SetTimeScale(on ? 0 : 1);
  the<BackgroundMusicManager>().SetPauseAudio(on);
}
bool PanelKeys::Drive() const {
  using enum KeyedPanel::Answer;
  // A copy is sorted, so the list itself keeps its order of registration, which also decides
  // between equal ranks.
  auto panels = KeyedPanel::all;
  std::ranges::stable_sort(panels, {}, &KeyedPanel::rank);
  for (KeyedPanel* panel : panels) {
    auto answer = panel->Keys(*this);
    if (answer == Acted) TakePresses();
    // On a pad the result is false even for Free.
    if (answer != Closed) return answer == Free && !pad;
  }
  return !pad;
}
