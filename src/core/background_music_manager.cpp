/*
 * Plays the stage and boss music through one SoundSource. SetChangeStage picks track and volume,
 * SetBGM or SetChangeBossBgm swaps the clip, and FadeIn brings it up from silence. The fades work
 * from saveVolume, the track's own volume times the player's level. Wake must have found the
 * source before anything else is called.
 */
#include "core/background_music_manager.h"
#include "core/environment_set.h"
#include "core/stage_manager.h"
#include "platform/objects/registration.h"

COMPONENT(BackgroundMusicManager, FIELDS(), OPERATIONS(CallOnRoutine, CallOffRoutine));

void BackgroundMusicManager::Wake() { bgmAS = Get<SoundSource>(); }
void BackgroundMusicManager::Start() {
  ChangeBGMvolume();
  OneSecondLater();
}
Routine BackgroundMusicManager::OneSecondLater() {
  co_await Seconds(1);
  SetChangeStage();
}

void BackgroundMusicManager::SetChangeStage() {
  auto& stage = the<StageManager>();
  const int track = stage.nowStatusInOtherWorld ? 2 : stage.tower.type == TowerType::Tower12 ? 1 : 0;
  standardBGMVolume = std::array{0.52f, 0.46f, 0.48f}[track];
  SetBGM(track);
}

void BackgroundMusicManager::SetBGM(int n) {
  StopAll();
  // The same track in its stage version keeps its clip and only fades in. Coming from the boss
  // version it goes on at pTime; another track starts at 0.
  if (n != nowBGMnum || nowBossBgmOn) {
    if (n != nowBGMnum) pTime = 0;
    nowBGMnum = n, nowBossBgmOn = false;
    SetClip("BGM", pTime);
  }
  FadeIn();
}
void BackgroundMusicManager::SetClip(const std::string& kind, float seconds) {
  bgmAS->volume = 0;
  bgmAS->clip = nowBGMnum < 0 ? "" : kind + std::to_string(nowBGMnum);
  bgmAS->SetSeconds(seconds);
}
void BackgroundMusicManager::FadeIn() {
  bgmAS->volume = 0;
  bgmAS->Resume();
  OnRoutine();
}

void BackgroundMusicManager::SetChangeBossBgm(bool on) {
  if (on == nowBossBgmOn) return;
  nowBossBgmOn = on;
  // Must come before SetClip, which changes the clip and its position.
  if (on) pTime = bgmAS->Seconds();
  SetClip(on ? "BGMBoss" : "BGM", on ? 0 : pTime);
  // Only track 2 has a different volume for its boss version; the others keep theirs.
  if (nowBGMnum == 2) standardBGMVolume = on ? 0.38f : 0.48f;
  FadeIn();
}

void BackgroundMusicManager::SetPauseAudio(bool t) {
  if (t) return bgmAS->Pause();
  StopFades();
  FadeIn();
}

void BackgroundMusicManager::ChangeBGMvolume() {
  saveVolume = standardBGMVolume * std::max(0, EnvironmentSet::bgmLv) * 0.1f;
  bgmAS->volume = saveVolume;
}

void BackgroundMusicManager::CallOnRoutine() {
  StopFades();
  OnRoutine();
}
void BackgroundMusicManager::CallOffRoutine() {
  StopFades();
  OffRoutine();
}
void BackgroundMusicManager::StopFades() {   // the first track may still be waiting for its start
  Stop("OnRoutine");
  Stop("OffRoutine");
}

Routine BackgroundMusicManager::OnRoutine() {
  saveVolume = standardBGMVolume * std::max(0, EnvironmentSet::bgmLv) * 0.1f;
  // With track volume 0.52 and level 5, saveVolume is 0.26, reached in ten steps within 0.2 s. At
  // level 0 the loop is skipped and the source stays silent.
  for (int tenth = 1; tenth <= 10 && saveVolume > 0; ++tenth) {
    co_await Seconds(0.02f);
    bgmAS->volume = saveVolume * tenth * 0.1f;
  }
}
Routine BackgroundMusicManager::OffRoutine() {
  for (int tenth = 10; tenth > 0; --tenth) {
    co_await Seconds(0.015f);
    bgmAS->volume = saveVolume * tenth * 0.1f;
  }
  bgmAS->volume = 0;
  // Paused, not stopped, so that Resume in FadeIn can go on from here.
  bgmAS->Pause();
}
