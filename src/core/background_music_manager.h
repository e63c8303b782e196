// The one music source: a track for each kind of place, with a second version for boss rooms.
#pragma once
#include "platform/devices/sound_source.h"
#include "platform/objects/component.h"

class BackgroundMusicManager : public Component {
 public:
  void SetChangeStage();   // picks the track of the current place
  void SetBGM(int n);
  void SetChangeBossBgm(bool on);
  void SetPauseAudio(bool t);   // true while a full screen stops the game
  void ChangeBGMvolume();       // the music level has changed
  void CallOnRoutine();         // fades in
  void CallOffRoutine();        // fades out

 private:
  void Wake() override;
  void Start() override;
  void SetClip(const std::string& kind, float seconds);
  void FadeIn();
  void StopFades();
  Routine OneSecondLater();
  Routine OnRoutine();
  Routine OffRoutine();

  Ref<SoundSource> bgmAS;
  int nowBGMnum = -1;                            // none yet
  float standardBGMVolume = 0, saveVolume = 0;   // the track's own volume; with the player's music level
  bool nowBossBgmOn = false;
  float pTime = 0;   // where the stage's version goes on after the boss
};
