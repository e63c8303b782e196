// The experience in numbers: beside its bar, or at the bottom of the screen, as the player wants it.
#pragma once
#include "platform/objects/component.h"

class IPhoneResetExpTxPosition : public Component {
 public:
  void SetResetExpTxPosition();

 private:
  void Start() override { SetResetExpTxPosition(); }
};
