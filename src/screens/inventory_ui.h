// The bag's screen and the two quick slots.
#pragma once
#include <array>
#include <string>
#include <glm/vec4.hpp>
#include "platform/component.h"

class InventoryUI : public Component {
 public:
  bool ForceUsePotionType(int kind);                      // 0 health, 1 mana, from its quick slot
  std::array<glm::vec4, 6> iconBackColor{glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1), glm::vec4(1)};   // by grade
  std::array<std::string, 6> iconFrame{"frame/slot-normal", "frame/slot-rare", "frame/slot-unique", "frame/slot-legend", "frame/slot-legend", "frame/slot-legend"};
};
