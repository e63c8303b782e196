#pragma once
#include <glm/vec3.hpp>
#include "platform/drawing/shown.h"
#include "platform/drawing/smoothed.h"

// A round pool of light on the floor.
class Light2D : public Component, public Shown<Light2D> {
 public:
  bool on = true;                              // it goes on and out in half a second
  float radius = 5, intensity = 1, halo = 0;   // halo: seen in the air, too
  float flicker = 0;                           // 0.09: as fire does
  glm::vec3 color{1, 0.58f, 0.16f};

 private:
  friend class WorldPainter;
  void Enable() override { place.Begin(), lit = on ? 1 : 0, Show(this); }
  void Disable() override { Hide(); }
  Smoothed place;
  float lit = 1;   // follows "on"
};

// The light that is everywhere; one in the scene, on "GlobalLight".
class AmbientLight : public Component {
 public:
  float intensity = 1;
  float lamps = 1;   // how much all others count: they are weak in daylight
  glm::vec3 color{0.36f, 0.42f, 0.66f};
  glm::vec3 exposure{1};   // how much brighter its pictures are than the light
};
