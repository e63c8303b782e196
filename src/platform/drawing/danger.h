// What will strike, shown on the floor before it does. Its outline is where the collider beside it will hit the hero's feet, so
// place, shape and size can't differ from the blow. It fills until then, flares while the collider is on, and fades.
//
//   object { EnemyHitArea {}, Collider { kind = "MonsterHit", radius = 1.5, on = false }, Danger {} }
#pragma once
#include <vector>
#include "platform/bodies/collider.h"
#include "platform/drawing/shown.h"
#include "platform/drawing/smoothed.h"

NAMED_ENUM(DangerKind, Hurts, Freezes, Pulls, Heals);

class Danger : public Component, public Shown<Danger> {
 public:
  DangerKind kind = DangerKind::Hurts;   // its color and its rim: dangers { ... } in content
  bool burstsInWalls = false;            // else it comes out of one that it begins in
  // It strikes in so many seconds, and flies that way from there: to the next wall at most.
  void Announce(float seconds, vec2 way = vec2(0));
  void Announce(float seconds, DangerKind, vec2 way = vec2(0));
  void AnnounceTurns(float seconds, std::vector<vec2> turns);   // it comes off walls there, and ends at the last one
  void Turned();                                                // at the first of them
  void Withdraw();                                              // it won't strike any more
  vec2 Floor() const;                                           // the place under its object: what it shows belongs there
  static vec2 Above(vec2 floor);                                // where an object must be to strike around that place

 private:
  friend class WorldPainter;
  void Disable() override { Hide(); }
  void Step();   // only where there is a picture
  vec2 UpToTheWall() const;
  static constexpr float kSeen = 2;   // seconds before the blow, at most
  float seconds = 0;                  // from when it is seen to the blow
  float age = 0;                      // since it is seen; below 0 it isn't yet
  float flare = 0;                    // 1 when it strikes, 0 when it has faded
  bool struck = false;
  vec2 flies{0}, way{0};   // way: to the next wall, from where it is now
  std::vector<vec2> turns;
  Smoothed place;
};
