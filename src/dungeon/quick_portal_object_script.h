// One end of a pair of quick portals: i in a far room, 100 + i in the start room.
#pragma once
#include "platform/objects/scene.h"

class QuickPortalObjectScript : public Component {
 public:
  int type = 0;
  void SetType(int t) { type = t; }

 protected:
  void TriggerEnter(Collider& other) override;
  void TriggerExit(Collider& other) override;
};
