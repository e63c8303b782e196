// A body that moves and is kept off walls. Seen from above: no gravity.
#pragma once
#include "platform/objects/component.h"

class b2Body;

class Body : public Component {
 public:
  float mass = 1, damping = 0;
  bool bouncy = false;   // comes off walls as fast as it met them
  bool crowds = false;   // bodies with this push each other; all others pass through each other

  vec2 Velocity() const;
  void SetVelocity(vec2);
  void AddForce(vec2);   // acts during the next step: the velocity changes by force x 0.02 / mass
  void SetDamping(float);
  void SetMass(float);
  void Pin(bool on);   // nothing moves it

 private:
  friend class Physics;
  friend class Collider;
  void Wake() override;
  void Enable() override;
  void Disable() override;
  void Destroyed() override;
  void MakeShapes();
  void FollowScale();

  b2Body* solid = nullptr;
  vec2 from{0}, flew{0};   // where the last step began, and the way it covered
  vec2 shapesFor{0};       // the scale its shapes were made for
  bool lopsided = false;   // they lie beside its middle, so turning round moves them
  uint32_t placed = 0;     // Object::Moved when solid and object agreed last
  int index = -1;
};
