// Which devices there are.
#pragma once
#include "platform/component.h"

class KeyboardChecker : public Component {
 public:
  static inline bool isPC = true, keyboardOn = true;
};
