// Skills that strike with one volume of force: it charges on the bow, is released, and hurts what is in it while it is open.
// Shotgun, big shots, beams and the straight lightnings; what tells them apart are their values in content.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillVolumeShot : public SkillBase {
 public:
  std::string animation = "ChargeShot";   // the hero's; "": the two usual ones in turn
  float lockOut = 0.52f;
  float offset = 0.35f;       // ahead of the bow
  std::vector<vec2> charge;   // speed along the aim, and for how many seconds
  float speed = 0;            // once it is released
  float recoil = -30;
  int shake = 0;
  float delay = 0;                 // from the release until it first opens
  int pulses = 1;                  // how often it opens,
  float open = 0.2f, closed = 0;   // for how long, and the gap between
  bool eachPulseHurts = false;     // a pulse hurts again whom the last one hurt
  bool pushesOn = false;           // whom it doesn't hurt again it pushes again
  float push = 2000, effectChance = 1;
  bool freezes = false, upright = false;   // upright: its picture isn't turned over when it flies left
  float tail = 1;                          // seconds of its end

 private:
  void Reset() override;
  Routine AttackRoutine() override;
  void TriggerEnter(Collider& other) override;
  void Show(const char* part, bool on);
  vec2 direcVec{0};
};
