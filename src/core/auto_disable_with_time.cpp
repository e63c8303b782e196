#include "core/auto_disable_with_time.h"
#include "platform/registration.h"

COMPONENT(AutoDisableWithTime, FIELDS(playTime), OPERATIONS());

Routine AutoDisableWithTime::EndParticle() {
  co_await Seconds(playTime);
  object().SetActive(false);
}
