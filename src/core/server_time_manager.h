// The server's clock: asked once, then carried on. Nobody can change it by changing his own.
// Its address is a setting of the build; without one nothing is asked. QUELVANE_DATE=2025-12-26T12:00:00Z answers in its place.
#pragma once
#include <chrono>
#include <string>
#include "platform/objects/object.h"
#include "platform/objects/routine.h"

class ServerTimeManager : public Component {
 public:
  using Time = std::chrono::sys_time<std::chrono::milliseconds>;
  bool IsSynced() const { return isSynced; }
  Time GetCurrentServerTime() const;   // the earliest time while it is not known
  bool IsAfter(Time target) const { return isSynced && GetCurrentServerTime() > target; }
  bool IsBetween(Time start, Time end) const { return isSynced && start <= GetCurrentServerTime() && GetCurrentServerTime() <= end; }
  void ForceSync() { SyncServerTime(); }
  std::string SERVER_TIME_URL, API_KEY;   // the key is never shown or logged

 private:
  void Wake() override;
  void Start() override { SyncServerTime(); }
  Routine SyncServerTime();
  bool isSynced = false;
  Time serverTime{};
  std::chrono::steady_clock::time_point syncedAt;
};
