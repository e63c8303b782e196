// The marker above the monster that the hero aims at: pale while his arrows don't reach it.
#pragma once
#include "platform/drawing/sprite_renderer.h"

class TargetIconFallow : public Component {
 public:
  void SetTarget(Ref<Object> t);

 private:
  void Frame() override;
  Ref<Object> targetTf;
  Ref<Figure> figure;
  vec2 gap{0};
};
