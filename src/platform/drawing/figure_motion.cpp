/*
 * Builds a figure's pose step by step from clips for standing and running, an action clip over
 * them and a short fade. Step keeps the last pose in was and computes now; on the way Begin picks
 * a new action and Act lays it on top. At mixes the two poses for a moment between two steps. At
 * speed 0 both are equal, so the figure holds still.
 */
#include "platform/drawing/figure_motion.h"
#include "platform/drawing/animator.h"

static int Leg(int side) {
  static const int legs[] = {Joint("leg-front"), Joint("leg-back")};
  return legs[side];
}

void FigureMotion::Step(const Drawing& drawing, const Animator* animator, float walked, float aim) {
  static const int hand = Joint("arm-front"), bow = Joint("bow");
  const std::string wanted = animator ? animator->family : "";
  size = 1;
  for (auto& part : drawing.parts)
    if (part.joint == Leg(0)) size = std::max(0.3f, (part.max.y - part.pivot.y) / 27.5f);
  if (family != wanted || !stand) {
    family = wanted;
    stand = FindClip(family, "idle"), run = FindClip(family, "run");
    if (!stand || !run) return;
  }
  const float speed = animator ? animator->speed : 1, seconds = kStepSeconds * speed;
  was = now;
  alphaWas = alpha, alpha = animator ? animator->Alpha() : 1;
  if (alpha > alphaWas) alphaWas = alpha;   // another one rises in its place
  if (speed <= 0) return;
  // Begin copies now into from, so it must come before now is computed anew: the fade starts at
  // the last step's pose.
  if (animator && animator->Started() != started) Begin(*animator);
  // From standing to running in a tenth of a second, and back; up to 0.4 units a second count as
  // standing.
  gait = glm::clamp(gait + (walked > seconds * 0.4f ? seconds : -seconds) / 0.1f, 0.f, 1.f);
  idle = std::fmod(idle + seconds / stand->time, 1.f);
  feet = std::fmod(feet + std::min(walked / std::max(0.05f, run->stride * size), seconds * 4.5f), 1.f);
  now = Mix(stand->At(idle), run->At(feet), gait);

  const bool plays = action && animator && FindClip(family, animator->ClipName()) == action;
  aimed += ((plays ? aim : 0) - aimed) * std::min(1.f, seconds * 20);
  if (plays) share = animator->Share(), over = 0;
  else over += seconds;
  if (action) Act();
  if (fade > 0) {
    fade = std::max(0.f, fade - seconds);
    const float k = fade / fadeFor;
    now = Mix(now, from, k * k * (3 - 2 * k));
  }
  if (first) was = now, first = false;
  now[hand].degrees += aimed * 0.5f, now[bow].degrees += aimed;   // the arm takes half of the aim
}
void FigureMotion::Begin(const Animator& animator) {   // a new state
  started = animator.Started();
  const std::string& clip = animator.ClipName();
  const Clip* next = clip.empty() || clip == "idle" || clip == "run" ? nullptr : FindClip(family, clip);
  if (next) action = next, from = now, fade = fadeFor = next->in, over = 0;
  else if (action && action->out > 1) action = nullptr, from = now, fade = fadeFor = 0.3f;   // it lay for good, and rises after all
}
void FigureMotion::Act() {   // who runs keeps his legs
  float weight = 1 - glm::clamp(over / action->out, 0.f, 1.f);
  // This makes it w * w * (3 - 2 * w), soft at both ends: 0.75 becomes 0.84, 0.5 stays.
  weight *= weight * (3 - 2 * weight);
  const Pose pose = action->At(share);
  for (int j = 0; j < kJoints; ++j)
    if (action->moves[j]) now[j] = Mix(now[j], pose[j], j == Leg(0) || j == Leg(1) ? weight * (1 - gait) : weight);
  if (over >= action->out) action = nullptr;
}
Pose FigureMotion::At(float between) const { return Mix(was, now, between); }
