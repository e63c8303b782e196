// Which devices there are, and the HUD that fits them.
#pragma once
#include "platform/objects/component.h"

struct ButtonsChanged {};   // another device counts: whoever shows buttons picks those of it

class KeyboardChecker : public Component {
 public:
  static inline bool isPC = true;         // no phone: keys rather than touch
  static inline bool keyboardOn = true;   // one is attached
  void SetKeyboardOn(bool on);
  void ApplyUI();   // everything that shows buttons picks those of this device

 private:
  void Start() override;
  void Frame() override;
};
