// All lights, summed at the corners of a grid that lies still in the world. The room is a mesh over it, sprites look themselves up in it.
#pragma once
#include <vector>
#include "platform/drawing/painter.h"

class LightGrid {
 public:
  static constexpr float kCell = 1 / 3.f;   // units: 20 pixels at the usual size
  struct Sum {
    vec3 light{0}, halo{0};
  };
  void Begin(Box seen, vec3 ambient, float lamps);   // units; lamps: a factor for what is added
  void Add(vec2 at, float radius, vec3 color, float power, float halo);
  Sum At(vec2 unit) const;
  // Strong light keeps its color: the channels shrink together. The dark room takes more light than the bright figures.
  static vec3 Limited(vec3 light, float self);

 private:
  vec2 from{0};
  int columns = 0, rows = 0;
  float lamps = 1;
  std::vector<Sum> corners;
};
