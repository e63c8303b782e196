// Scales the sound source beside it by the player's effects level. Every source that content places in the world has one.
#pragma once
#include "platform/devices/sound_source.h"
#include "platform/objects/component.h"

class SoundEffectHelper : public Component {
 private:
  void Wake() override;
  void Enable() override { Frame(); }
  void Frame() override;

  Ref<SoundSource> thisAS;
  float standardSound = 0;   // its volume as written in content
};
