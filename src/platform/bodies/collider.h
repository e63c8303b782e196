// A shape that meets others. Apart from Solid ones, which keep bodies off walls, colliders only report:
// both sides get TriggerEnter and TriggerExit on the collider's object and on the object that holds its body.
//
// Enter comes at the next step for every overlap that began since the collider was last switched on, also for what was
// already inside. Switched off, hidden or destroyed: both sides get their exit at once, inside that call.
#pragma once
#include <memory>
#include "platform/bodies/body.h"
#include "platform/objects/enum_names.h"

// Which kinds meet is written in one table in physics.cpp.
NAMED_ENUM(ContactKind, Solid, PlayerHurt, AllyHurt, MonsterHurt, MonsterHit, Shot, WallProbe, Radar, RoomBox, PickUp, Zone);

class Collider : public Component {
 public:
  Collider();
  ~Collider() override;
  ContactKind kind = ContactKind::Solid;
  float radius = 0.5f;        // a circle,
  vec2 size{0};               // or, with a size, a box,
  std::vector<vec2> points;   // or a convex polygon
  vec2 offset{0};
  bool on = true;

  void SetOn(bool);
  void Rearm();   // as off and then on at once: all inside enter again, nobody gets an exit
  void SetRadius(float);
  void SetSize(vec2);
  void SetOffset(vec2);
  Ref<Body> body() const;                    // the nearest on its object or above it
  bool Tagged(std::string_view tag) const;   // its object's tag; walls are one collider tagged "World"

 private:
  friend class Physics;
  friend class Body;
  void Enable() override;
  void Disable() override;
  void Join();
  void Leave();
  void ShapeChanged();
  struct State;
  std::unique_ptr<State> state;   // while it takes part
};
