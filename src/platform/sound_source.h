#pragma once
#include <string>
#include "platform/component.h"

class SoundSource : public Component {
 public:
  std::string clip;                                // "GoldSound": a file under content/sounds
  float volume = 1, pitch = 1;                     // at once, also while it plays
  bool loop = false, playAtEnable = false, music = false;
  bool lowersMusic = false;                        // for a second, so that a reward is heard
  void Play();                                     // from the start; what it played before fades for 5 ms
  void Stop();
  void Pause();
  void Resume();                                   // goes on where it paused, or where SetSeconds put it
  bool Playing() const;
  float Seconds() const;                           // how far it has played
  void SetSeconds(float);
};
