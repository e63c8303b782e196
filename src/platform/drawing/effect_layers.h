// What an effect is made of. Content writes a table a layer:
//
//   particles("sparks", { picture = "world/fx-spark", burst = 12, life = { 0.2, 0.5 }, speed = { 2, 6 }, size = 0.4, adds = true, color = {
//   1, 0.7, 0.3, 1 } })
#pragma once
#include <string>
#include <vector>
#include "platform/drawing/painter.h"

struct Range {
  float low = 0, high = 0;
};
struct EffectLayer {
  std::string picture;                      // "": only its light
  int frames = 1;                           // side by side in the drawing, played over a particle's life
  int burst = 0;                            // at once, when it begins
  float rate = 0, seconds = 0, after = 0;   // a second, for so long (0: as long as it plays), after a while
  Range life{0.5f, 0.5f}, speed, size{1, 1}, grow{1, 1}, way{0, 360}, angle, spin;   // grow: times its size, over its life; degrees
  vec2 area{0}, at{0};                                                               // where they begin, around the object
  float rise = 0, drag = 0;   // units a second, each second; the share of its speed that it loses a second
  vec4 color{1};
  bool adds = false;   // light on top of the picture: sparks, glows
  float self = 1;
  vec2 fade{0.1f, 0.4f};                                // the shares of its life in which it comes and goes
  float flat = 1;                                       // 0.6: a ring on the floor
  bool under = false, along = false, follows = false;   // under everybody's feet; turned along its way; moves with the object
  vec4 light{0};                                        // of each particle, with its power as the fourth number
  float radius = 2;
};
const std::vector<EffectLayer>& LayersOf(const std::string& effect);
std::vector<std::string> PicturesOfEffects();   // of all that content describes
