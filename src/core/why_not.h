// Beside a button: what the player is told when he presses it while it cannot be used.
#pragma once
#include <string>
#include "platform/objects/component.h"

class WhyNot : public Component {
 public:
  std::string key;   // a text; "": only a sound
  static void Answer(const Object& button);
};
