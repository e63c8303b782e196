// Bodies against walls (Box2D), and the platform's own pass that finds which colliders overlap. Only the platform uses this.
#pragma once
#include <memory>
#include "platform/bodies/collider.h"
#include "platform/bodies/walls.h"
#include "platform/drawing/outline.h"

class Physics {
 public:
  Physics();
  ~Physics();
  static Physics& Current();
  void Step();   // moves the bodies, then reports who met and who parted

  void SetWalls(Cells);
  const Cells& Walls() const;

  // Where the feet of somebody with that hurt box must not be, also while the blow flies `way`.
  static Outline Reach(const Collider& blow, const Collider& hurt, vec2 way = vec2(0));

 private:
  friend class Body;
  friend class Collider;
  void MoveBodies();
  void FindOverlaps();
  void Deliver();
  void PartFromAll(Collider&);
  static void Tell(Collider& to, Collider& other, bool enter);
  struct World;
  std::unique_ptr<World> world;
};
