// A figure shines while nothing moves it (enemies) or nothing hurts it (the hero).
#pragma once
#include <glm/vec4.hpp>
#include <vector>
#include "platform/drawing/sprite_renderer.h"

class ArmorGlow : public Component {
 protected:
  void Show(bool on, glm::vec4 shine, const char* rim);
  void Disable() override { Show(false, glm::vec4(1), ""); }

 private:
  bool shown = false;
};
class SuperArmorHelper : public ArmorGlow {
 public:
  void SetSuperArmor(bool on) { Show(on, {1.3f, 0.85f, 0.8f, 1}, "SuperArmorMat"); }
};
class HyperArmorHelper : public ArmorGlow {
 public:
  void SetHyperArmor(bool on) { Show(on, {1.14f, 1.14f, 0.98f, 1}, "HyperArmorMat"); }
};
