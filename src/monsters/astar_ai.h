// Walks along a found path, without a mind of its own.
#pragma once
#include "platform/objects/object.h"

class AstarAI : public Component {
 public:
  Ref<Object> targetPosition;                  // from content: where it goes
  float speed = 2, nextWaypointDistance = 3;   // a point that is nearer than that is reached

 protected:
  virtual Object& Moved() const { return object(); }
  Object& Pivot() const;

 private:
  void Start() override;
  void Frame() override;
  std::vector<vec2> path;
  size_t currentWaypoint = 0;
};
class CustomAIPath : public AstarAI {   // moves only what hangs on its pivot
  Object& Moved() const override { return Pivot(); }
};
