// A body that moves and is kept off walls. Seen from above: no gravity.
#pragma once
#include "platform/component.h"

class Body : public Component {
 public:
  float mass = 1, damping = 0;
  bool bouncy = false;                             // comes off walls as fast as it met them
  bool crowds = false;                             // bodies with this push each other; all others pass through each other

  vec2 Velocity() const;
  void SetVelocity(vec2);
  void AddForce(vec2);                             // acts during the next step: the velocity changes by force x 0.02 / mass
  void SetDamping(float);
  void SetMass(float);
};
