// Where the player steers: keys or a pad's stick.
#pragma once
#include "platform/component.h"

class MoveInputReader : public Component {
 public:
  vec2 Direction() const { return _direction; }
  vec2 Read() const { return _direction; }

 private:
  void Frame() override;
  vec2 _direction{0};
};
