/*
 * Steering and wall handling that arrows share: turning by a fixed angle, switching the two wall
 * checks, and backing out of a wall.
 */
#include "hero/arrows/hits.h"
#include "core/directions.h"
#include "platform/bodies/collider.h"
#include "platform/bodies/walls.h"

vec2 TurnTowards(Object& arrow, vec2 place, float degrees) {
  float angle = arrow.Angle();
  vec2 ahead = Towards(angle), way = place - arrow.Position();
  // The sign of the cross product tells the side: ahead (1, 0) and way (0, 1) give 1, so the angle
  // grows. It turns by the full degrees even when less would do.
  angle += ahead.x * way.y - ahead.y * way.x > 0 ? degrees : -degrees;
  arrow.SetAngle(angle);
  return Towards(angle);
}

void SetWallChecks(Component& arrow, bool first, bool second) {
  arrow.object().Find("WallChk")->Get<Collider>()->SetOn(first);
  arrow.object().Find("WallChk2")->Get<Collider>()->SetOn(second);
}
Routine DoubleWallChkRoutine(Component& arrow) {
  SetWallChecks(arrow, false, false);
  co_await PhysicsStep();
  co_await PhysicsStep();
  SetWallChecks(arrow, false, true);
  co_await Seconds(0.2f);
  SetWallChecks(arrow, true, false);
}
void LeaveWall(Object& arrow, vec2 way) {
  vec2 place = arrow.Position();
  // Backs out by at most 40 * 0.1 = 4 units, even if that place is still solid.
  for (int tenth = 0; tenth < 40 && Walls().Solid(place); ++tenth) place -= Unit(way) * 0.1f;
  arrow.SetPosition(place);
}
