/*
 * Gathers keys, pad buttons, mouse and fingers as events come in, and hands them to the game a
 * step at a time. ReadScreenEvent, or a test through PressKey and its like, fills keysComing,
 * buttonsComing and pointers. InputStep moves these on: Keyboard and Pad answer from keys and
 * buttons, and Screens gets the pointers. FocusStep reads the same state, so it belongs after
 * InputStep. The stick alone takes effect at once. One pad counts at a time, and keysInHand tells
 * whether the keys were used after it.
 */
#include "platform/devices/input.h"
#include <SDL.h>
#include <bitset>
#include <map>
#include <vector>
#include "platform/devices/device.h"
#include "platform/devices/window.h"
#include "platform/objects/log.h"
#include "platform/widgets/screens.h"

// down and up tell what changed within a step, held how it stood at the end. A quick tap can
// therefore have down and up set while held is not.
template <size_t N> struct Buttons {
  std::bitset<N> held, down, up, taken, again;   // taken: until it is let go; again: pressed once more within one slow picture
  void Press(size_t i, bool on) {
    // A state that is reported twice changes nothing, so callers may repeat it freely.
    if (held[i] == on) return;
    held[i] = on;
    // Down, up and down again before one step would melt into a single press. The second is kept
    // in again, and Advance gives it the following step.
    if (on && (down[i] || up[i])) again[i] = true;
    else (on ? down : up)[i] = true;
  }
};
// This holds as long as RightTrigger is the last of PadButton.
static constexpr size_t kButtonCount = static_cast<size_t>(PadButton::RightTrigger) + 1;
struct PointerEvent {
  long long finger;
  Screens::Phase phase;
  vec2 pixels;
};
struct PadDevice {
  SDL_GameController* controller;   // tests plug in one without it
  std::string name;
  bool pushed = false;   // its stick or a trigger
};

static Buttons<kKeyCount> keys, keysComing;
static Buttons<kButtonCount> buttons, buttonsComing;
static vec2 stick{0};
static std::vector<PointerEvent> pointers;
static std::map<int, PadDevice> pads;   // by instance
// 0 means no pad. SDL counts its instances from 0, so they are kept one higher; the pads of tests
// start at 1001.
static int currentPad = 0, lastPad = 0;
static bool keysInHand = false;   // used since the pad was
static bool letGo = false;
static bool lettersWalk = false;
static constexpr int kFingersOnly = 20;      // touches
// It starts at the limit, so a phone has no keyboard until a key is pressed.
static int touchesSinceKey = kFingersOnly;   // of a keyboard

static bool Pushed(vec2 stick) { return glm::length(stick) > 0.5f; }   // by a thumb: a worn one may lean aside

// ---- asked by the game
// Nothing tells whether a phone has one: it is there once it is used, until only fingers play.
bool Keyboard::Attached() { return touchesSinceKey < kFingersOnly || !Device::Mobile(); }
bool Keyboard::Down(Key k) { return keys.down[static_cast<size_t>(k)]; }
bool Keyboard::Held(Key k) { return keys.held[static_cast<size_t>(k)]; }
bool Keyboard::Up(Key k) { return keys.up[static_cast<size_t>(k)]; }
int Pad::Current() { return keysInHand ? 0 : currentPad; }
// A button must go down in this very step to count, while a stick counts for as long as it is
// pushed.
bool Pad::Used() { return !keysInHand && (buttons.down.any() || Pushed(stick)); }
std::string Pad::Name() { return currentPad ? pads[currentPad].name : ""; }
bool Pad::Down(PadButton b) { return buttons.down[static_cast<size_t>(b)]; }
bool Pad::Held(PadButton b) { return buttons.held[static_cast<size_t>(b)]; }
bool Pad::Up(PadButton b) { return buttons.up[static_cast<size_t>(b)]; }
// With the keys in hand, a stick that leans a little gives nothing, but one that is really pushed
// still counts.
vec2 Pad::LeftStick() { return keysInHand && !Pushed(stick) ? vec2(0) : stick; }

// ---- once a step
template <size_t N> static void Advance(Buttons<N>& now, Buttons<N>& coming) {
  // A taken press stays taken while it is held; letting go or a new press ends that. This must be
  // worked out before now is overwritten.
  const auto taken = now.taken & coming.held & ~coming.down;
  now = coming;   // a press and its release within one step are both seen
  now.taken = taken;
  // held stays in coming, as a key goes on being held until an event says otherwise. Only down and
  // up start anew.
  coming.down = std::exchange(coming.again, {});   // each press has a step of its own
  // If the second press was also let go before the step, its down and up come together in the next
  // one.
  coming.up = coming.down & ~coming.held;
}
void InputStep() {
  Advance(keys, keysComing);
  Advance(buttons, buttonsComing);
  // ForgetInput emptied the pointers, so those that wait now are newer. The old touches have to be
  // let go before they arrive.
  if (std::exchange(letGo, false)) Screens::Current().ReleaseAll();
  // Taken out as a whole, so a pointer that is added while Screens handles these waits for the
  // next step.
  auto now = std::exchange(pointers, {});
  for (auto& p : now) {
    // Each press of a finger, or of the mouse, adds 1. After 20 without a key, a phone counts as
    // having no keyboard again.
    touchesSinceKey += p.phase == Screens::Down;
    Screens::Current().Point(p.finger, p.phase, p.pixels);
  }
}
bool FocusShown() { return Screens::Current().FocusShown(); }
void HideFocus() { Screens::Current().HideFocus(); }
void LettersWalk(bool on) { lettersWalk = on; }
// Only what went down in this step is marked. Chosen then passes it over until it is let go, while
// Keyboard::Down and Pad::Down still tell of it.
void TakePresses() { keys.taken |= keys.down, buttons.taken |= buttons.down; }

template <size_t N> static bool Chosen(const Buttons<N>& all, auto which, bool held = false) {   // and nobody took it
  const auto i = static_cast<size_t>(which);
  return (all.down[i] || (held && all.held[i])) && !all.taken[i];
}
// The way is never aslant: sideways comes before up and down, and two opposite keys cancel each
// other.
static vec2 ArrowsWay(bool held) {   // or the cross's
  auto way = [held](Key k, PadButton b) { return Chosen(keys, k, held) || Chosen(buttons, b, held) ? 1.f : 0.f; };
  if (float x = way(Key::RightArrow, PadButton::DpadRight) - way(Key::LeftArrow, PadButton::DpadLeft); x != 0) return {x, 0};
  return {0, way(Key::UpArrow, PadButton::DpadUp) - way(Key::DownArrow, PadButton::DpadDown)};
}
static vec2 FocusWay(vec2 before) {
  if (const vec2 way = ArrowsWay(true); way != vec2(0)) return way;
  const bool goesOn = before != vec2(0);   // a thumb trembles: it keeps its way aslant, and until it is clearly let go
  // It takes 0.6 to begin and less than 0.4 to end, so a stick that trembles around one limit
  // doesn't start and stop all the time.
  if (glm::length(stick) < (goesOn ? 0.4f : 0.6f)) return vec2(0);
  // The axis in use weighs half as much again. Going right with the stick at (0.5, 0.6), 0.75
  // stands against 0.6 and the way stays right.
  const vec2 size = glm::abs(stick) * (1.f + 0.5f * glm::abs(before));
  return glm::sign(stick) * (size.x > size.y ? vec2(1, 0) : vec2(0, 1));
}
// Turns arrows, cross and stick into moves of the focus, and Enter or the south button into a
// confirmation. It keeps its own state between calls and counts its waits in calls, so it has to
// run once a step.
void FocusStep() {   // again and again while it is held
  static vec2 last{0};
  static int wait = 0;           // steps
  static bool walking = false;   // what began as a step of the hero never moves the focus
  auto& screens = Screens::Current();
  const vec2 way = FocusWay(last);
  const bool again = way != vec2(0) && ArrowsWay(false) == way;   // a slow picture doesn't see that it was let go in between
  // last is replaced here at every call, also while walking, so that the next one compares with
  // the newest way.
  const bool fresh = way != std::exchange(last, way) || again;
  if (way == vec2(0)) walking = false;
  else if (!walking && (fresh || --wait <= 0)) {
    // Once MoveFocus returns false, the focus stays where it is until the way is zero; turning to
    // another side isn't enough.
    walking = !screens.MoveFocus(way, !fresh);
    // A held way repeats 20 steps after the first move, and then every 7 steps.
    wait = fresh ? 20 : 7;
  }
  if (Chosen(keys, Key::Enter) || Chosen(keys, Key::NumpadEnter) || Chosen(buttons, PadButton::South)) screens.Confirm(true);
  // A release is passed on even if its press was taken, so Confirm(false) can come without a
  // Confirm(true) before it.
  if (Keyboard::Up(Key::Enter) || Keyboard::Up(Key::NumpadEnter) || Pad::Up(PadButton::South)) screens.Confirm(false);
}
// Lets go of everything through Press instead of clearing it, so the game sees an up for each key
// and button that was held. The screens learn of it at the next InputStep, through letGo.
void ForgetInput() {
  for (size_t i = 0; i < kKeyCount; ++i) keysComing.Press(i, false);
  for (size_t i = 0; i < kButtonCount; ++i) buttonsComing.Press(i, false);
  stick = vec2(0);
  pointers.clear();
  letGo = true;
}

// ---- from tests, or from SDL
void PressKey(Key k, bool down) {
  if (k != Key::None && k != Key::Escape) touchesSinceKey = 0;   // a phone has volume keys and a way back without a keyboard
  // Only a press puts the keys in hand. A key that is let go after the player has turned to the
  // pad doesn't take it back.
  keysInHand = keysInHand || (down && k != Key::None);
  keysComing.Press(static_cast<size_t>(k), down);
}
void PressPad(PadButton b, bool down) {   // what is held all the time may only lie on something
  const auto i = static_cast<size_t>(b);
  // This looks at held as it was before, so it has to come ahead of Press.
  keysInHand = keysInHand && (!down || buttonsComing.held[i]);
  buttonsComing.Press(i, down);
}
void MoveLeftStick(vec2 v) {
  // Only the moment when the stick goes past 0.5 brings the pad back. One that was already pushed
  // when a key was used doesn't, so the old stick is compared before it is replaced.
  keysInHand = keysInHand && (!Pushed(v) || Pushed(stick));
  stick = v;
}
// The number is passed on as it is, so Touch and Screens::Phase must list their values in the same
// order.
void TouchScreen(int finger, Touch touch, vec2 pixels) { pointers.push_back({finger, static_cast<Screens::Phase>(touch), pixels}); }

static void TakePad(int id) {   // what is held on the other one is let go
  // Asking for the pad that is already in use changes nothing, so this may be called at every
  // press.
  if (std::exchange(currentPad, id) == id) return;
  for (size_t i = 0; i < kButtonCount; ++i) buttonsComing.Press(i, false);
  stick = vec2(0);
}
static void AddPad(int id, SDL_GameController* device, std::string name) {
  pads[id] = {device, std::move(name)};
  // A new pad is taken at once, before any of its buttons is pressed.
  TakePad(id);
  keysInHand = false;
}
static void RemovePad(int id) {
  pads.erase(id);
  // If the pad in use goes, the one with the highest number takes over, or none. Losing another
  // pad leaves what is held alone.
  if (currentPad == id) TakePad(pads.empty() ? 0 : pads.rbegin()->first);
}
void PlugPad(const std::string& name) {
  // An empty name unplugs the pad that was plugged in last. Each new one gets the next number from
  // 1001 up to 2000, and then it starts again.
  if (name.empty()) RemovePad(lastPad);
  else AddPad(lastPad = 1000 + lastPad % 1000 + 1, nullptr, name);
}

void StartPads() {
  SDL_SetHint(SDL_HINT_GAMECONTROLLER_USE_BUTTON_LABELS, "0");   // buttons by their place, whatever is printed on them
  // Without pads the game goes on; the failure is only noted.
  if (SDL_InitSubSystem(SDL_INIT_GAMECONTROLLER)) LogNote(std::string("Gamepads are not available: ") + SDL_GetError());
}

static Key KeyOf(SDL_Scancode code) {
  static const auto table = [] {
    std::map<int, Key> t;
    // Runs need both sides to be numbered alike without gaps. SDL puts 0 after 9, so the tenth
    // digit from Digit1 on has to be 0 in Key as well.
    auto run = [&](int from, Key to, int count) {
      for (int i = 0; i < count; ++i) t[from + i] = static_cast<Key>(static_cast<int>(to) + i);
    };
    run(SDL_SCANCODE_A, Key::A, 26);
    run(SDL_SCANCODE_1, Key::Digit1, 10);
    run(SDL_SCANCODE_F1, Key::F1, 12);
    run(SDL_SCANCODE_KP_1, Key::Numpad1, 9);
    for (auto [from, to] : std::initializer_list<std::pair<int, Key>>{{SDL_SCANCODE_SPACE, Key::Space},
                                                                      {SDL_SCANCODE_RETURN, Key::Enter},
                                                                      {SDL_SCANCODE_TAB, Key::Tab},
                                                                      {SDL_SCANCODE_GRAVE, Key::Backquote},
                                                                      {SDL_SCANCODE_APOSTROPHE, Key::Quote},
                                                                      {SDL_SCANCODE_SEMICOLON, Key::Semicolon},
                                                                      {SDL_SCANCODE_COMMA, Key::Comma},
                                                                      {SDL_SCANCODE_PERIOD, Key::Period},
                                                                      {SDL_SCANCODE_SLASH, Key::Slash},
                                                                      {SDL_SCANCODE_BACKSLASH, Key::Backslash},
                                                                      {SDL_SCANCODE_LEFTBRACKET, Key::LeftBracket},
                                                                      {SDL_SCANCODE_RIGHTBRACKET, Key::RightBracket},
                                                                      {SDL_SCANCODE_MINUS, Key::Minus},
                                                                      {SDL_SCANCODE_EQUALS, Key::Equals},
                                                                      {SDL_SCANCODE_LSHIFT, Key::LeftShift},
                                                                      {SDL_SCANCODE_RSHIFT, Key::RightShift},
                                                                      {SDL_SCANCODE_LALT, Key::LeftAlt},
                                                                      {SDL_SCANCODE_RALT, Key::RightAlt},
                                                                      {SDL_SCANCODE_LCTRL, Key::LeftCtrl},
                                                                      {SDL_SCANCODE_RCTRL, Key::RightCtrl},
                                                                      {SDL_SCANCODE_LGUI, Key::LeftMeta},
                                                                      {SDL_SCANCODE_RGUI, Key::RightMeta},
                                                                      {SDL_SCANCODE_APPLICATION, Key::ContextMenu},
                                                                      {SDL_SCANCODE_ESCAPE, Key::Escape},
                                                                      {SDL_SCANCODE_AC_BACK, Key::Escape},
                                                                      {SDL_SCANCODE_LEFT, Key::LeftArrow},
                                                                      {SDL_SCANCODE_RIGHT, Key::RightArrow},
                                                                      {SDL_SCANCODE_UP, Key::UpArrow},
                                                                      {SDL_SCANCODE_DOWN, Key::DownArrow},
                                                                      {SDL_SCANCODE_BACKSPACE, Key::Backspace},
                                                                      {SDL_SCANCODE_PAGEDOWN, Key::PageDown},
                                                                      {SDL_SCANCODE_PAGEUP, Key::PageUp},
                                                                      {SDL_SCANCODE_HOME, Key::Home},
                                                                      {SDL_SCANCODE_END, Key::End},
                                                                      {SDL_SCANCODE_INSERT, Key::Insert},
                                                                      {SDL_SCANCODE_DELETE, Key::Delete},
                                                                      {SDL_SCANCODE_CAPSLOCK, Key::CapsLock},
                                                                      {SDL_SCANCODE_NUMLOCKCLEAR, Key::NumLock},
                                                                      {SDL_SCANCODE_PRINTSCREEN, Key::PrintScreen},
                                                                      {SDL_SCANCODE_SCROLLLOCK, Key::ScrollLock},
                                                                      {SDL_SCANCODE_PAUSE, Key::Pause},
                                                                      {SDL_SCANCODE_KP_ENTER, Key::NumpadEnter},
                                                                      {SDL_SCANCODE_KP_DIVIDE, Key::NumpadDivide},
                                                                      {SDL_SCANCODE_KP_MULTIPLY, Key::NumpadMultiply},
                                                                      {SDL_SCANCODE_KP_PLUS, Key::NumpadPlus},
                                                                      {SDL_SCANCODE_KP_MINUS, Key::NumpadMinus},
                                                                      {SDL_SCANCODE_KP_PERIOD, Key::NumpadPeriod},
                                                                      {SDL_SCANCODE_KP_EQUALS, Key::NumpadEquals},
                                                                      {SDL_SCANCODE_KP_0, Key::Numpad0}})
      t[from] = to;
    return t;
  }();
  // A key that isn't in the table gives None, which PressKey doesn't count as use of the keyboard.
  auto found = table.find(code);
  return found == table.end() ? Key::None : found->second;
}

// Stands for buttons that the game doesn't use. ReadPadEvent drops it before PressPad would take
// it as an index.
static constexpr PadButton kNoButton = static_cast<PadButton>(31);
static PadButton ButtonOf(int button) {
  switch (button) {
    case SDL_CONTROLLER_BUTTON_A: return PadButton::South;
    case SDL_CONTROLLER_BUTTON_B: return PadButton::East;
    case SDL_CONTROLLER_BUTTON_X: return PadButton::West;
    case SDL_CONTROLLER_BUTTON_Y: return PadButton::North;
    case SDL_CONTROLLER_BUTTON_BACK: return PadButton::Select;
    case SDL_CONTROLLER_BUTTON_START: return PadButton::Start;
    case SDL_CONTROLLER_BUTTON_LEFTSTICK: return PadButton::LeftStick;
    case SDL_CONTROLLER_BUTTON_RIGHTSTICK: return PadButton::RightStick;
    case SDL_CONTROLLER_BUTTON_LEFTSHOULDER: return PadButton::LeftShoulder;
    case SDL_CONTROLLER_BUTTON_RIGHTSHOULDER: return PadButton::RightShoulder;
    case SDL_CONTROLLER_BUTTON_DPAD_UP: return PadButton::DpadUp;
    case SDL_CONTROLLER_BUTTON_DPAD_DOWN: return PadButton::DpadDown;
    case SDL_CONTROLLER_BUTTON_DPAD_LEFT: return PadButton::DpadLeft;
    case SDL_CONTROLLER_BUTTON_DPAD_RIGHT: return PadButton::DpadRight;
    default: return kNoButton;
  }
}

static void ReadAxes(int id) {
  auto& pad = pads[id];
  auto axis = [&](SDL_GameControllerAxis a) { return static_cast<float>(SDL_GameControllerGetAxis(pad.controller, a)) / 32767.f; };
  // SDL counts y downwards; here up is positive.
  const vec2 raw{axis(SDL_CONTROLLER_AXIS_LEFTX), -axis(SDL_CONTROLLER_AXIS_LEFTY)};
  const float left = axis(SDL_CONTROLLER_AXIS_TRIGGERLEFT), right = axis(SDL_CONTROLLER_AXIS_TRIGGERRIGHT);
  const bool before = pad.pushed;
  // Stick and triggers count together, and the strongest decides. Past 0.5 the pad counts as
  // pushed until all are at 0.4 or less.
  pad.pushed = std::max({glm::length(raw), left, right}) > (before ? 0.4f : 0.5f);
  // Only the moment of pushing takes the pad over, so one that stays pushed can't take the play
  // back at each tremble.
  if (pad.pushed && !before) TakePad(id);
  if (currentPad != id) return;   // it lies about, perhaps on its stick, and trembles
  // A trigger becomes a button that goes down above 0.5 and up at 0.4 or below, so it doesn't
  // flicker around one limit.
  auto pull = [](PadButton b, float way) { PressPad(b, way > (buttonsComing.held[static_cast<size_t>(b)] ? 0.4f : 0.5f)); };
  pull(PadButton::LeftTrigger, left);
  pull(PadButton::RightTrigger, right);
  constexpr float rest = 0.24f, rim = 0.9f;   // neither is exact, least of all on a worn one
  const float length = glm::length(raw);
  // The direction stays and the length is stretched: 0.57 gives (0.57 - 0.24) / 0.66 = 0.5, and
  // 0.9 or more gives 1. Below the rest there is no division, so a length of 0 does no harm.
  MoveLeftStick(length > rest ? raw / length * std::min((length - rest) / (rim - rest), 1.f) : vec2(0));
}
static void ReadPadEvent(const SDL_Event& e) {
  if (e.type == SDL_CONTROLLERDEVICEADDED) {
    if (auto device = SDL_GameControllerOpen(e.cdevice.which)) {
      const char* name = SDL_GameControllerName(device);
      // When a pad is added, which is its place in SDL's list, but in the other events it is the
      // instance. So the instance is asked of the opened device.
      AddPad(SDL_JoystickInstanceID(SDL_GameControllerGetJoystick(device)) + 1, device, name ? name : "pad");
    }
  } else if (e.type == SDL_CONTROLLERDEVICEREMOVED) {
    if (auto pad = pads.find(e.cdevice.which + 1); pad != pads.end())
      SDL_GameControllerClose(pad->second.controller), RemovePad(e.cdevice.which + 1);
  } else if (e.type == SDL_CONTROLLERBUTTONDOWN || e.type == SDL_CONTROLLERBUTTONUP) {
    const bool down = e.type == SDL_CONTROLLERBUTTONDOWN;
    // A press on another pad makes that one the pad in use. A release doesn't, and is dropped if
    // it comes from a pad that isn't in use.
    if (down) TakePad(e.cbutton.which + 1);
    if (auto b = ButtonOf(e.cbutton.button); b != kNoButton && currentPad == e.cbutton.which + 1) PressPad(b, down);
  } else if (e.type == SDL_CONTROLLERAXISMOTION && pads.contains(e.caxis.which + 1)) {
    // Only known pads may get here, as pads[id] in there would add an empty one.
    ReadAxes(e.caxis.which + 1);
  }
}

// A letter is the key that it is printed on, as the screen names it; every other key is known by its place, as are letters of keyboards
// that print others, and the four that walk: they lie under the left hand.
static Key KeyOf(const SDL_Keysym& pressed) {
  const Key there = KeyOf(pressed.scancode);
  const bool walks = lettersWalk && (there == Key::W || there == Key::A || there == Key::S || there == Key::D);
  const bool letter = pressed.sym >= SDLK_a && pressed.sym <= SDLK_z;
  // On a French keyboard the key in W's place prints Z: it gives Key::Z, but Key::W while letters
  // walk.
  return letter && !walks ? KeyOf(static_cast<SDL_Scancode>(SDL_SCANCODE_A + (pressed.sym - SDLK_a))) : there;
}

static void ReadKey(const SDL_KeyboardEvent& e) {
  static std::map<SDL_Scancode, Key> pressed;   // it stays the same key until it is let go, whatever layout is chosen meanwhile
  // The system's own repeats are dropped; FocusStep makes its own.
  if (e.repeat) return;
  Key& key = pressed[e.keysym.scancode];
  if (e.type == SDL_KEYDOWN) key = KeyOf(e.keysym);
  PressKey(key, e.type == SDL_KEYDOWN);
}

void ReadScreenEvent(const SDL_Event& e) {
  auto window = Window::Current();
  auto mouse = [&](Screens::Phase phase, int x, int y) {   // its last move counts: behind another window they would pile up
    auto moves = [](const PointerEvent& p) { return p.finger == Screens::kMouse && p.phase == Screens::Move; };
    const PointerEvent now{Screens::kMouse, phase, window->PicturePoint(vec2(x, y))};
    // Only a move at the very end is replaced, so moves before and after a press keep their order
    // around it.
    if (moves(now) && !pointers.empty() && moves(pointers.back())) pointers.pop_back();
    pointers.push_back(now);
  };
  if (e.type == SDL_KEYDOWN || e.type == SDL_CONTROLLERBUTTONDOWN) SDL_ShowCursor(SDL_DISABLE);   // it would lie over the fight
  if (e.type == SDL_MOUSEMOTION) SDL_ShowCursor(SDL_ENABLE);
  switch (e.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP: ReadKey(e.key); break;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (e.button.button == SDL_BUTTON_LEFT) mouse(e.type == SDL_MOUSEBUTTONDOWN ? Screens::Down : Screens::Up, e.button.x, e.button.y);
      break;
    case SDL_MOUSEMOTION: mouse(Screens::Move, e.motion.x, e.motion.y); break;
    case SDL_MOUSEWHEEL: {
      int x, y;
      SDL_GetMouseState(&x, &y);
      // The wheel goes to the screens at once, without waiting for InputStep, at the place where
      // the mouse is now.
      Screens::Current().Wheel(window->PicturePoint(vec2(x, y)), {e.wheel.preciseX, e.wheel.preciseY});
      break;
    }
    case SDL_FINGERDOWN:
    case SDL_FINGERUP:
    case SDL_FINGERMOTION: {
      auto phase = e.type == SDL_FINGERDOWN ? Screens::Down : e.type == SDL_FINGERUP ? Screens::Up : Screens::Move;
      // SDL gives fingers as shares of the window from its top left, so y is turned over and both
      // are stretched to the screens' pixels.
      pointers.push_back({e.tfinger.fingerId, phase, vec2(e.tfinger.x, 1 - e.tfinger.y) * vec2(Screens::Current().Pixels())});
      break;
    }
    default: ReadPadEvent(e);
  }
}
// These ask for the current screens at each call and keep nothing of them.
void DrawScreens(Painter& painter) { Screens::Current().Draw(painter); }
bool ScreensHideWorld() { return Screens::Current().HidesWorld(); }
bool ScreensAreBusy() { return Screens::Current().Busy(); }
bool ScreensScroll() { return Screens::Current().Scrolls(); }
void ForgetScreens() { Screens::Current().Forget(); }
