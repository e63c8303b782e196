// The light that is everywhere: its brightness from the player's settings, its tint from the place.
#pragma once
#include "platform/drawing/light_2d.h"
#include "platform/objects/component.h"

class GlobalLightSetting : public Component {
 public:
  void ChangeLightIntensity();   // after every change of the stage or of the settings

 private:
  void Wake() override;
  Ref<AmbientLight> gLight;
  glm::vec3 tint{1};
};
