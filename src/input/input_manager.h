// The two ways to move by keys, each with the keys for everything else.
#pragma once
#include <array>
#include "platform/devices/input.h"

struct MovementKeysChanged {};

class InputManager : public Component {
 public:
  enum MovementScheme { Arrows, WASD };
  // attack, skill1, skill2, skill3, potion1, potion2, conversation, portal, getItem, changeEquipment, dash, quickShop
  using KeyPreset = std::array<Key, 12>;
  static constexpr KeyPreset ArrowsPreset{Key::Space, Key::Q, Key::W, Key::E, Key::Digit1,    Key::Digit2,
                                          Key::A,     Key::S, Key::Z, Key::C, Key::LeftShift, Key::Digit0};
  static constexpr KeyPreset WASDPreset{Key::Space, Key::J, Key::K, Key::L, Key::Digit8,    Key::Digit9,
                                        Key::T,     Key::G, Key::X, Key::C, Key::LeftShift, Key::Digit0};

  MovementScheme GetCurrentScheme() const { return currentScheme; }
  static const char* KeysOf(MovementScheme scheme) { return scheme == WASD ? "WASD" : "↑↓←→"; }
  void SetMovementScheme(MovementScheme scheme);
  const KeyPreset& GetCurrentPreset() const { return currentScheme == Arrows ? ArrowsPreset : WASDPreset; }

 private:
  void Wake() override;
  MovementScheme currentScheme = Arrows;
};
