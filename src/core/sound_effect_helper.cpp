#include "core/sound_effect_helper.h"
#include "platform/object.h"
#include "platform/registration.h"
#include "platform/storage.h"

COMPONENT(SoundEffectHelper, FIELDS(), OPERATIONS());

void SoundEffectHelper::Wake() {
  thisAS = Get<SoundSource>();
  if (thisAS) standardSound = thisAS->volume;
}
void SoundEffectHelper::Enable() {
  if (thisAS) thisAS->volume = standardSound * std::max(0, Preferences::GetInt("FxLv", 5)) * 0.1f;
}
