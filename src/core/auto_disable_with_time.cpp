/*
 * Each time the object is enabled, EndParticle waits for Over and then makes it inactive.
 */
#include "core/auto_disable_with_time.h"
#include "platform/objects/registration.h"

COMPONENT(AutoDisableWithTime, FIELDS(playTime), OPERATIONS());
COMPONENT(AutoDisableWithRealTime, FIELDS(), OPERATIONS());

Routine AutoDisableWithTime::EndParticle() {
  co_await Over();
  object().SetActive(false);
}
