// The title panel, which holds the game until the player touches it.
#pragma once
#include "platform/scene.h"

class PauseAndTouchStartUI : public Component {
 public:
  bool panelOn = false;
  void SetPanel(bool on);
};
