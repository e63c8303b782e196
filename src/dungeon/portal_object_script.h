// A portal that leads to another stage. The hero's touch shows where to and offers the portal button, or says why it is closed.
#pragma once
#include "core/stage_manager.h"
#include "platform/objects/scene.h"

class PortalObjectScript : public Component {
 public:
  // Content gives these numbers; 2 and 3 are other ways to open the portal screen.
  enum Kind { Down, Up, FirstFloor = 4, ToOtherWorld, LastFloor, OtherWorldExit, SlimeDungeon };
  int type = Down;
  StageManager::OtherWorld otherWorldInfo;   // where kinds 5 and 8 lead
  void SetType(int t);
  void SetOtherWorldInfo(StageManager::OtherWorld other) { otherWorldInfo = other; }
  void OnPortal(bool on, bool clear);

 protected:
  void Wake() override;
  void TriggerEnter(Collider& other) override;
  void TriggerExit(Collider& other) override;

 private:
  std::string Caption() const;
  bool WaitsForGatekeeper() const;

  bool open = false;
  Ref<Object> onEffect, offEffect, clearEffect;
};
