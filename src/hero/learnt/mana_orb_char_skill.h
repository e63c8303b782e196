// The support orb: hovers near the hero and shoots at the nearest monster in its reach.
#pragma once
#include <array>
#include "hero/arrows/hits.h"

class ManaOrbMissile;

class ManaOrbCharSkill : public Component {
 public:
  void SetManaOrbCharSkill(bool on);
  void SetAroundPos(vec2 offset);   // from the hero; without a call it drifts after 4 s

 private:
  void TriggerEnter(Collider& other) override;
  void TriggerExit(Collider& other) override;
  void Destroyed() override;
  Routine MoveRoutine();
  Routine AutoChangeAroundPos();
  Routine AttackDelay();
  void Shoot();
  void JumpTo(vec2 place);
  void DestroyMissiles();

  vec2 aroundPos{0};
  std::array<Ref<Object>, 10> missiles;
  std::vector<Ref<Collider>> around;   // hit boxes in reach
};
