// What a slime run brought in.
#pragma once
#include "platform/scene.h"

class SlimeDungeonResultUI : public Component {
 public:
  void OnCloseClick();
};
