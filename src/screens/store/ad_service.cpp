/*
 * Runs initialising, loading and showing as routines that share a few flags and the name of the
 * one loaded unit. LoadRoutine records a unit only once initialising has succeeded and online is
 * set. ShowRoutine uses that unit up and plays the panel until the time is over or Close sets
 * closed, which decides between Completed and Skipped.
 */
#include "screens/store/ad_service.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(AdListener, FIELDS(), OPERATIONS());
COMPONENT(AdService, FIELDS(seconds, online), OPERATIONS(Close));

void AdService::Initialize(const std::string&, bool) {
  if (!Runs("InitializeRoutine")) InitializeRoutine();
}
Routine AdService::InitializeRoutine() {
  co_await RealSeconds(0.1f);
  initialized = online;
}

Routine AdService::LoadRoutine(std::string unit, Ref<AdListener> listener) {
  co_await RealSeconds(0.3f);
  bool works = initialized && online;
  if (works) loaded = unit;
  if (!listener) co_return;
  works ? listener->AdLoaded(unit) : listener->AdFailedToLoad(unit);
}

void AdService::Show(const std::string& unit, Ref<AdListener> listener) {
  if (!Runs("ShowRoutine")) ShowRoutine(unit, listener);
}
Routine AdService::ShowRoutine(std::string unit, Ref<AdListener> listener) {
  closed = false;
  // Gives a load still under way about two seconds to finish.
  for (float waited = 0; loaded != unit && waited < 2; waited += 0.1f) co_await RealSeconds(0.1f);
  if (loaded != unit) {
    if (listener) listener->AdShowFailed(unit);
    co_return;
  }
  if (!listener || !listener->object().Active()) co_return;   // he has closed its question meanwhile
  // Cleared only now: a show given up above leaves the unit loaded for the next one.
  loaded.clear();
  auto panel = FindInScene("Canvas2/AdPanel");
  panel->SetActive(shown = true);
  double end = RealTime() + seconds;
  while (!closed && RealTime() < end) {
    panel->Find("Time")->Get<Slider>()->value = static_cast<float>((end - RealTime()) / seconds);
    co_await NextStep();
  }
  panel->SetActive(shown = false);
  if (listener) listener->AdShowCompleted(unit, closed ? AdListener::State::Skipped : AdListener::State::Completed);
}
void AdService::Close() { closed = true; }

KeyedPanel::Answer AdService::Keys(const PanelKeys& keys) {   // whatever lies under it waits
  if (!shown) return Answer::Closed;
  if (!keys.back) return Answer::Alone;
  Close();
  return Answer::Acted;
}
