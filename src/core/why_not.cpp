#include "core/why_not.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(WhyNot, FIELDS(key), OPERATIONS());

void WhyNot::Answer(const Object& button) {
  auto why = button.Get<WhyNot>();
  if (why && !why->key.empty()) Refuse(why->key);
  else the<SoundEffectManager>().UseErrorSound();
}
