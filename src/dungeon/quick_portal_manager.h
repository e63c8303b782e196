// Moves the hero from the quick portal he stands on to its other end.
#pragma once
#include "platform/objects/scene.h"

class QuickPortalManager : public Component {
 public:
  int quickPortalType = -1;   // the one he last stepped on; -1 after a use
  void SetQuickPortalType(int n) { quickPortalType = n; }
  int GetQuickPortalTypeNum() const { return quickPortalType; }
  void UseQuickPortal();
};
