/*
 * Tints all figures below the object, gives them a rim and lights them up, and undoes it when the
 * glow ends or the component is disabled.
 */
#include "core/armor_glow.h"
#include "platform/objects/registration.h"

COMPONENT(SuperArmorHelper, FIELDS(), OPERATIONS());
COMPONENT(HyperArmorHelper, FIELDS(), OPERATIONS());

void ArmorGlow::Show(bool on, glm::vec4 shine, const char* rim) {
  // Needed because self is added to and subtracted from: showing twice would add 0.25 twice and
  // leave light behind.
  if (on == shown) return;
  shown = on;
  constexpr float selfLit = 0.25f;
  for (auto& figure : object().AllInChildren<Figure>()) {
    figure->color = on ? shine : glm::vec4(1);
    figure->rim = on ? rim : "";
    figure->self += on ? selfLit : -selfLit;
  }
}
