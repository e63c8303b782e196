#include "core/sound_effect_helper.h"
#include "core/environment_set.h"
#include "platform/objects/object.h"
#include "platform/objects/registration.h"

COMPONENT(SoundEffectHelper, FIELDS(), OPERATIONS());

void SoundEffectHelper::Wake() {
  thisAS = Get<SoundSource>();
  if (thisAS) standardSound = thisAS->volume;
}
void SoundEffectHelper::Frame() {   // the player may change the level while it is there
  if (thisAS) thisAS->volume = standardSound * std::max(0, EnvironmentSet::fxLv) * 0.1f;
}
