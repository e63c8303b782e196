/*
 * Tests eight places around standPos by moving one child probe to each, restarting it and
 * collecting those that met no wall. SetStandardPos must come first, and the list of free places
 * keeps its former content until the new answers are in.
 */
#include "monsters/can_move_checker.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

COMPONENT(CanMoveCheckBox, FIELDS(), OPERATIONS());
COMPONENT(CanMoveChecker, FIELDS(), OPERATIONS());

Routine CanMoveChecker::SetTargetEightDirecWithPlayer() {
  static constexpr vec2 around[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}, {0.8f, 0.8f}, {-0.8f, 0.8f}, {0.8f, -0.8f}, {-0.8f, -0.8f}};
  auto probes = object().AllInChildren<CanMoveCheckBox>();
  // A second call during a running check ends here and leaves that check undisturbed.
  if (onCheckRoutine || !setStandPos || probes.size() < std::size(around)) co_return;
  onCheckRoutine = true;
  for (size_t i = 0; i < std::size(around); ++i) {
    probes[i]->object().SetPosition(standPos + around[i]);
    probes[i]->object().Restart();
  }
  // Contacts are reported by the physics step, so asking earlier would find each restarted probe
  // still free.
  co_await NextStep();
  co_await PhysicsStep();
  free.clear();
  for (size_t i = 0; i < std::size(around); ++i) {
    if (probes[i]->IsPossible()) free.push_back(standPos + around[i]);
    probes[i]->object().SetActive(false);
  }
  onCheckRoutine = false;
}
vec2 CanMoveChecker::GetRandomTargetEightDirecWithPlayer() const {
  return free.empty() ? vec2(0) : free[RandomInt(0, static_cast<int>(free.size()))];
}
