/*
 * Answers whether a named event is on by looking up its span in a fixed table and handing both
 * ends to ServerTimeManager. A name without an entry counts as not active. IsChristmasEventActive
 * also keeps a mark on the HUD in step with the answer.
 */
#include "core/event_check_manager.h"
#include "core/server_time_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(EventCheckManager, FIELDS(), OPERATIONS());

using namespace std::chrono;

struct GameEvent {
  const char* name;
  sys_seconds start, end;
};
// Both ends are UTC; the end works out as 20 January 2026, 23:59:59.
static constexpr GameEvent events[] = {{"Christmas", sys_days(2025y / 12 / 25), sys_days(2026y / 1 / 21) - 1s}};
static const GameEvent* Event(const std::string& name) {
  for (auto& event : events)
    if (event.name == name) return &event;
  return nullptr;
}

bool EventCheckManager::IsEventActive(const std::string& name) const {
  auto event = Event(name);
  return event && the<ServerTimeManager>().IsBetween(event->start, event->end);
}
bool EventCheckManager::IsChristmasEventActive() {
  bool active = IsEventActive("Christmas");
  // exchange stores the new state and returns the old one, so the scene is searched only on a
  // change.
  if (std::exchange(markOn, active) != active) FindInScene("Canvas/NormalPanel/TopBar/ChristmasMark")->SetActive(active);
  return active;
}
float EventCheckManager::GetEventRemainingTime(const std::string& name) const {
  auto event = Event(name);
  auto& clock = the<ServerTimeManager>();
  return event && clock.IsSynced() ? duration<float>(event->end - clock.GetCurrentServerTime()).count() : 0;
}
