#include "hero/loot/plus_second_item.h"
#include "core/magnet.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/effects.h"
#include "platform/objects/registration.h"

COMPONENT(PlusSecondItem, FIELDS(seconds), OPERATIONS());

void PlusSecondItem::SettingPlusSeconds(vec2 place) {
  object().SetPosition(place);
  object().SetActive(true);
  Find("Body")->SetActive(true);
  Find("Hit")->Get<Particles>()->Play();   // it comes as it goes
  RestoreItem();
}
void PlusSecondItem::RestoreItem() {
  setOk = true;
  TimeCounter();
}
Routine PlusSecondItem::TimeCounter() {
  co_await Seconds(5);
  DisableItem(false);
}

void PlusSecondItem::OfferTime() {
  if (TryGetItem().isValid) Tell(TimeOffered{this});
}
PlusSecondItem::ItemData PlusSecondItem::TryGetItem() {
  if (!setOk) return {};
  setOk = false;
  Stop("TimeCounter");
  return {true, seconds};
}
void PlusSecondItem::DisableItem(bool hit) {
  setOk = false;
  Stop("MagnetRoutine");
  if (hit) {
    Find("Hit")->Get<Particles>()->Play();
    Find("Hit")->Get<SoundSource>()->Play();
  }
  OffRoutine();
}
Routine PlusSecondItem::OffRoutine() {
  Find("Body")->SetActive(false);
  co_await Seconds(0.8f);
  object().SetActive(false);
}

void PlusSecondItem::MagnetItem(Ref<Object> target) {
  if (!setOk || !target) return;
  Stop("TimeCounter");
  Stop("MagnetRoutine");
  MagnetRoutine(target);
}
Routine PlusSecondItem::MagnetRoutine(Ref<Object> target) {
  co_await Seconds(0.1f);
  Magnet magnet{target, 0.025f, 0.45f, 1.05f};
  while (magnet.Pull(object())) co_await PhysicsStep();
}
