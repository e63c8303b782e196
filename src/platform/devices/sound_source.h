#pragma once
#include <string>
#include "platform/devices/mixer.h"
#include "platform/objects/component.h"

class SoundSource : public Component {
 public:
  std::string clip;              // "GoldSound": a file under content/sounds
  float volume = 1, pitch = 1;   // at once, also while it plays
  float vary = 0;                // so much higher or lower each time, as a share: many at once are a crowd
  bool loop = false, playAtEnable = false, music = false;
  bool lowersMusic = false;   // a reward: the music gives way for a second, and it rings out though its source is hidden or plays again
  void Play();                // from the start; what it played before fades at once
  void Stop();
  void Pause();
  void Resume();   // goes on where it paused, or where SetSeconds put it
  bool Playing() const { return playing; }
  float Seconds() const { return seconds; }   // how far it has played; counts by the game's real time, with or without a device
  void SetSeconds(float);

 private:
  void Wake() override;
  void Enable() override;
  void Frame() override;
  void Disable() override;
  float Heard() const;   // the volume, with the music lowered

  Voice voice, reward;
  bool begins = false;                   // at its next step
  bool playing = false, begun = false;   // begun: the voice holds the clip, at the right place
  bool rewards = false;                  // what the voice plays is one
  float seconds = 0, length = 0;
  float shade = 1, share = 1;   // of the pitch and of the volume, this time
};
