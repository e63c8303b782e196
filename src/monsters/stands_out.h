// In a crowd the hero is drawn before those who would hide him.
#pragma once
#include "platform/drawing/sprite_renderer.h"

class StandsOut : public Component {
 private:
  void AfterAnimation() override;
  static bool Hidden(vec2 hero);
  int stays = 0;   // steps: he doesn't flicker
};
