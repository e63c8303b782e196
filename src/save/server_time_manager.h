// The server's clock.
#pragma once
#include "platform/scene.h"

// Reports itself as not synced, whatever ForceSync has done before.
class ServerTimeManager : public Component {
 public:
  bool IsSynced() const { return false; }
  void ForceSync();
};
