/*
 * Fetches the time once from a server and then carries it forward with the device's steady clock.
 * SyncServerTime waits for the answer, reads it through TimeIn and Parse, and sets serverTime and
 * syncedAt together. A failed sync clears isSynced, even after an earlier success.
 */
#include "core/server_time_manager.h"
#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <ctime>
#include <optional>
#include "build_settings.h"
#include "core/event_check_manager.h"
#include "platform/devices/web.h"
#include "platform/objects/json.h"
#include "platform/objects/registration.h"

COMPONENT(ServerTimeManager, FIELDS(), OPERATIONS());

using namespace std::chrono;

// "2025-12-26T12:00:00Z" or with an offset; without either it is this device's local time.
static std::optional<ServerTimeManager::Time> Parse(const char* text) {
  std::tm t{};
  int read = 0, hours = 0, minutes = 0;
  // Only the six numbers count as conversions; the skipped T or space and %n do not.
  if (std::sscanf(text, "%4d-%2d-%2d%*[T ]%2d:%2d:%2d%n", &t.tm_year, &t.tm_mon, &t.tm_mday, &t.tm_hour, &t.tm_min, &t.tm_sec, &read) != 6)
    return std::nullopt;
  // tm counts years from 1900 and months from 0; -1 lets mktime find out about summer time.
  t.tm_year -= 1900, t.tm_mon -= 1, t.tm_isdst = -1;
  const char* zone = text + read;
  // Fractions of a second are dropped.
  if (*zone == '.') zone += std::strspn(zone, ".0123456789");
  if (*zone == 'Z') return ServerTimeManager::Time(seconds(timegm(&t)));
  // 12:00 with +09:00 is 03:00 UTC. Only the hours carry the sign, so the minutes take it over
  // from them.
  if (std::sscanf(zone, "%3d:%2d", &hours, &minutes) == 2)
    return ServerTimeManager::Time(seconds(timegm(&t) - hours * 3600 - (hours < 0 ? -minutes : minutes) * 60));
  return ServerTimeManager::Time(seconds(std::mktime(&t)));
}

static std::optional<ServerTimeManager::Time> TimeIn(const std::string& answer) {   // {"serverTime": "2025-12-26T12:00:00Z"}
  // With false, malformed text throws nothing, and the search below then finds no entry.
  const Json record = Json::parse(answer, nullptr, false);
  const auto time = record.find("serverTime");
  return time != record.end() && time->is_string() ? Parse(time->get_ref<const std::string&>().c_str()) : std::nullopt;
}

void ServerTimeManager::Wake() { SERVER_TIME_URL = BuildSettings::clockAddress, API_KEY = BuildSettings::clockKey; }
Routine ServerTimeManager::SyncServerTime() {
  co_await RealSeconds(0.1f);
  std::optional<Time> time;
  // A date from the environment takes the place of the request.
  if (const char* instead = std::getenv("QUELVANE_DATE")) time = Parse(instead);
  else if (!SERVER_TIME_URL.empty()) {
    WebRequest request(SERVER_TIME_URL, {"qvx-api-key: " + API_KEY});
    while (!request.Done()) co_await NextStep();
    if (request.Succeeded()) time = TimeIn(request.Text());
  }
  isSynced = time.has_value();
  if (!isSynced) co_return;
  serverTime = *time, syncedAt = steady_clock::now();
  // Comes last, as the event check asks for the time just set.
  Get<EventCheckManager>()->IsChristmasEventActive();
}
ServerTimeManager::Time ServerTimeManager::GetCurrentServerTime() const {
  // Steady time ignores changes to the device's clock. Before a sync the result is the earliest
  // time there is.
  return isSynced ? serverTime + duration_cast<milliseconds>(steady_clock::now() - syncedAt) : Time::min();
}
