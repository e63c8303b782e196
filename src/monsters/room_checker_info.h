// The box of one room: tells the room map who comes in.
#pragma once
#include <glm/vec2.hpp>
#include "platform/objects/component.h"

class RoomCheckerInfo : public Component {
 public:
  glm::ivec2 pos{0};
  void InitCheckerInfo(int x, int y) { pos = {x, y}; }

 protected:
  void TriggerEnter(Collider& other) override;
};
