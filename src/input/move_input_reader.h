// Where the player steers: keys or a pad's stick. Whichever changed last counts.
#pragma once
#include <array>
#include <functional>
#include "platform/objects/component.h"

class MoveInputReader : public Component {
 public:
  vec2 Direction() const { return _direction; }   // length up to 1
  std::function<void(vec2)> Move = [](vec2) {};   // called with every new value

 private:
  void Frame() override;
  std::array<vec2, 3> past{};   // of the stick, W A S D, the arrows
  vec2 _direction{0};
};
