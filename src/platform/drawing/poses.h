// How figures move: each part of a drawing turns about its pivot, is shifted and stretched. Content writes the clips:
//
//   clips { hit = { time = 0.14, { at = 0, body = { 10, 5, 0 } }, { at = 1, body = {} } } }      degrees, then x y in drawing units
//
// "heavy_run" is the run of the family "heavy"; a family without a clip of its own uses the plain one.
#pragma once
#include <array>
#include <glm/vec2.hpp>
#include <string>
#include <vector>

struct Turn {
  float degrees = 0, x = 0, y = 0, stretchX = 1, stretchY = 1;
};
constexpr int kJoints = 32;   // joint 0 is the whole figure, turned about its standing point
using Pose = std::array<Turn, kJoints>;
int Joint(const std::string& part);   // a number for each part name, the same for all drawings
Turn Mix(const Turn&, const Turn&, float t);
Pose Mix(const Pose&, const Pose&, float t);

struct Clip {   // keys with a smooth curve through them
  struct Key {
    float at;
    Pose pose;
  };
  std::vector<Key> keys;
  std::array<bool, kJoints> moves{};         // which joints it has a say in
  float time = 1, in = 0.06f, out = 0.12f;   // seconds
  float stride = 0;                          // units walked a round: feet are driven by the way, not by time
  bool loop = false;
  Pose At(float share) const;
};
const Clip* FindClip(const std::string& family, const std::string& name);   // none if neither the family nor all have it
