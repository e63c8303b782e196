/*
 * Asks in Start for a path to the target's place at that moment, then walks it point by point in
 * Frame. Distances are measured from the pivot, while Moved() decides which object is shifted.
 */
#include "monsters/astar_ai.h"
#include "core/directions.h"
#include "platform/bodies/walls.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(AstarAI, FIELDS(targetPosition, speed, nextWaypointDistance), OPERATIONS());
COMPONENT(CustomAIPath, FIELDS(), OPERATIONS());

Object& AstarAI::Pivot() const {
  auto pivot = Find("Pivot");
  return pivot ? *pivot : object();
}
void AstarAI::Start() {
  if (!targetPosition) return;
  RequestPath(*this, Pivot().Position(), targetPosition->Position(), [this](const Path& found) {
    if (!found.error) path = found.points, currentWaypoint = 0;
  });
}
void AstarAI::Frame() {
  if (path.empty() || TimeScale() == 0) return;
  vec2 from = Pivot().Position();
  auto distance = [&] { return glm::distance(from, path[currentWaypoint]); };
  while (currentWaypoint + 1 < path.size() && distance() < nextWaypointDistance) ++currentWaypoint;
  bool arrives = currentWaypoint + 1 == path.size() && distance() < nextWaypointDistance;
  // Slows down towards the last point: at a quarter of nextWaypointDistance the root still leaves
  // half the speed.
  float slower = arrives ? std::sqrt(distance() / nextWaypointDistance) : 1;
  Moved().SetPosition(Moved().Position() + Unit(path[currentWaypoint] - from) * (speed * slower * kStepSeconds));
}
