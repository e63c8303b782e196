/*
 * Switches an arrow's two wall colliders in turn: both off for two physics steps, WallChk2 alone
 * for 0.2 seconds, then WallChk alone.
 */
#include "hero/hits.h"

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
