// To find out what piles up in the scene: put it on any object, and the log tells which new ones look forgotten.
#pragma once
#include <vector>
#include "platform/objects/object.h"

class SceneObjectCreationTracker : public Component {
 public:
  float checkInterval = 0.5f;   // seconds
  void OnDungeonTransition(const std::string& fromFloor, const std::string& toFloor);

 private:
  void Start() override;
  void Frame() override;
  void Check();
  std::vector<Ref<Object>> trackedObjects;   // told already
  size_t lastChildCount = 0;
  float timer = 0;
};
