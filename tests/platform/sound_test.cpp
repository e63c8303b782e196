#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include "core/background_music_manager.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "platform/devices/mixer.h"
#include "test_game.h"

static SoundSource& Source(const std::string& path) { return *FindInScene(path)->Get<SoundSource>(); }

TEST(Sound, EffectsTakeTurnsAndFollowTheLevel) {
  TestGame game;
  auto& fx = the<SoundEffectManager>();
  fx.UseButtonSound();
  fx.UseGoldSound();
  EXPECT_FLOAT_EQ(Source("FxManager/FxObject0").volume, 0.375f);
  EXPECT_FLOAT_EQ(Source("FxManager/GoldObject0").volume, 0.1f);
  EXPECT_GE(Source("FxManager/GoldObject0").pitch, 1.05f);
  for (int i = 0; i < 6; ++i) fx.UseErrorSound();
  EXPECT_EQ(Source("FxManager/FxObject0").clip, "ErrorSound") << "the seventh cuts off the first";

  fx.UseMonsterHitSound();
  fx.UseMonsterHitSound();
  EXPECT_EQ(Source("FxManager/HitObject0").clip, "MonsterHit1");
  EXPECT_EQ(Source("FxManager/HitObject1").clip, "MonsterHit0");
}

TEST(Sound, MusicFadesInKeepsItsPlaceAndGivesWayToTheBoss) {
  TestGame game;
  auto& music = the<BackgroundMusicManager>();
  SoundSource& source = Source("BgmManager");
  game.Run(0.5);
  music.SetPauseAudio(true);   // a menu, before the first track has begun
  music.SetPauseAudio(false);
  game.Run(0.4);
  EXPECT_FALSE(source.Playing());
  game.Run(3.1);
  EXPECT_EQ(source.clip, "BGM0");
  EXPECT_FLOAT_EQ(source.volume, 0.26f);

  music.SetPauseAudio(true);
  float place = source.Seconds();
  game.Run(1);
  EXPECT_EQ(source.Seconds(), place);
  music.SetPauseAudio(false);
  EXPECT_EQ(source.volume, 0);
  game.Run(0.3);
  EXPECT_FLOAT_EQ(source.volume, 0.26f);

  place = source.Seconds();
  music.SetChangeBossBgm(true);
  game.Run(2);
  EXPECT_EQ(source.clip, "BGMBoss0");
  EXPECT_NEAR(source.Seconds(), 2, 0.05);
  music.SetChangeBossBgm(false);
  EXPECT_FLOAT_EQ(source.Seconds(), place);
}

TEST(Sound, ThePlacePicksTheTrack) {
  TestGame game;
  auto& stage = the<StageManager>();
  SoundSource& source = Source("BgmManager");
  auto heard = [&](TowerType type, bool otherWorld) {
    stage.nowStatusInOtherWorld = otherWorld, stage.tower.type = type;
    the<BackgroundMusicManager>().SetChangeStage();
    game.Run(0.3);
    return std::pair(source.clip, std::lround(source.volume * 1000));
  };
  EXPECT_EQ(heard(TowerType::Tower12, false), std::pair(std::string("BGM1"), 230L));
  EXPECT_EQ(heard(TowerType::Tower11, false), std::pair(std::string("BGM0"), 260L));
  EXPECT_EQ(heard(TowerType::Tower11, true), std::pair(std::string("BGM2"), 240L));
  the<BackgroundMusicManager>().SetChangeBossBgm(true);
  game.Run(0.3);
  EXPECT_FLOAT_EQ(source.volume, 0.19f);
}

// What the player would hear, mixed into memory.
class Ear {
 public:
  Ear() {
    device = alcLoopbackOpenDeviceSOFT(nullptr);
    const ALCint format[] = {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT, ALC_FREQUENCY, 48000, 0};
    alcMakeContextCurrent(alcCreateContext(device, format));
  }
  ~Ear() { CloseSoundDevice(); }
  std::vector<float> Hear(int milliseconds) {   // the left side
    std::vector<float> both(milliseconds * 96), left;
    for (int at = 0; at < milliseconds; at += 20) alcRenderSamplesSOFT(device, &both[at * 96], std::min(20, milliseconds - at) * 48);
    for (size_t i = 0; i < both.size(); i += 2) left.push_back(both[i]);
    return left;
  }

 private:
  ALCdevice* device;
};
static float Jump(const std::vector<float>& sound) {   // the largest change of direction: a click is far above a tone's
  float most = 0;
  for (size_t i = 2; i < sound.size(); ++i) most = std::max(most, std::abs(sound[i] - 2 * sound[i - 1] + sound[i - 2]));
  return most;
}

TEST(Sound, NothingClicks) {
  TestGame game;
  Ear ear;
  Voice voice;
  voice.Start("BGM0", SoundSeconds("BGM0") - 0.5f, true, true, 1, 1);
  std::vector<float> heard;
  for (int i = 0; i < 75; ++i) {
    voice.Feed();
    for (float x : ear.Hear(20)) heard.push_back(x);
  }
  const auto seam = heard.begin() + 24000;
  float usual = std::max(Jump({heard.begin(), seam - 100}), Jump({seam + 100, heard.end()}));
  EXPECT_GT(Jump({heard.end() - 5000, heard.end()}), 0) << "it goes on";
  EXPECT_LT(Jump({seam - 100, seam + 100}), usual) << "its end leads into its start";

  voice.Cut();
  std::vector<float> end = ear.Hear(60);
  EXPECT_LT(Jump(end), usual) << "it fades when it is cut off";
  EXPECT_EQ(end.back(), 0);
}

TEST(Sound, WhatIsSwitchedOffIsNotHeardForAMoment) {
  TestGame game;
  game.Run(0.1);
  EnvironmentSet::fxLv = EnvironmentSet::bgmLv = 0;
  Ear ear;
  Object& open = *Copy("Prefabs/Monster/TreasureChest00", *FindInScene("Objects")).Find("OpenSound");
  open.SetActive(true);
  for (int i = 0; i < 10; ++i) {
    game.Run(0.02);
    for (float x : ear.Hear(20)) ASSERT_EQ(x, 0) << i;
  }
  EXPECT_TRUE(open.Get<SoundSource>()->Playing());
}
