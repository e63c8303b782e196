// How the parts of one figure stand now: standing and running by a share, one clip played over them, and a short fade from
// wherever they were when it began. Nothing can jump, whatever interrupts what.
#pragma once
#include <string>
#include "platform/drawing/gallery.h"
#include "platform/drawing/poses.h"

class Animator;

class FigureMotion {
 public:
  void Step(const Drawing&, const Animator*, float walked, float aim);   // walked: units since the last step, they drive the feet
  Pose At(float between) const;                                          // between the last two steps
  float Alpha(float between) const { return alphaWas + (alpha - alphaWas) * between; }
  float Size() const { return size; }   // of its legs: poses are written for those of 25 units

 private:
  void Begin(const Animator&);
  void Act();

  std::string family;
  const Clip *stand = nullptr, *run = nullptr, *action = nullptr;
  uint32_t started = 0;
  float size = 1, alpha = 1, alphaWas = 1;
  float idle = 0, feet = 0, gait = 0;   // shares of standing and running; how much he runs, up to 1
  float share = 0, over = 0;            // of the action; seconds since it has ended
  float fade = 0, fadeFor = 1;          // seconds left of so many, out of `from`
  float aimed = 0;                      // degrees
  Pose was{}, now{}, from{};
  bool first = true;
};
