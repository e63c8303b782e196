/*
 * Checks the sound in two ways. The first tests read clip, volume and place from the sound sources
 * in the scene; the later ones record what the mixer puts out and measure its loudness and its
 * sudden jumps. Recording has to be switched on before Heard is used, and levels are set to 0 to
 * keep music or effects out of the measurement.
 */
#include "core/background_music_manager.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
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
  // The button and six errors make seven sounds, and the last is back at object 0; the gold sound
  // has an object of its own and takes no turn here.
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
  // Ending the pause must not start the track ahead of its time: it is still silent 0.4 s later
  // and plays at full volume after 3.1 s more.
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

  // The boss track starts at its beginning, while the place in the first one is kept and taken up
  // again exactly.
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
  // Sets the stage's fields directly, so no floor has to be built. The volume is rounded to
  // thousandths, so 0.23f becomes 230 and can be compared exactly.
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

using Sound16 = std::vector<int16_t>;
static Sound16 Heard(TestGame& game, double seconds) {
  // Cleared first, so game.heard holds just this stretch and callers may measure it again
  // afterwards.
  game.heard.clear();
  game.Run(seconds);
  return game.heard;
}
constexpr int kSilence = 1;   // the last bit is noise, which hides the rounding
static int Loudest(const Sound16& sound) {
  int most = 0;
  for (int x : sound) most = std::max(most, std::abs(x));
  return most;
}
static int Jump(const Sound16& sound) {   // the largest change of direction: a click is far above a tone's
  int most = 0;
  // The two channels alternate, so i - 2 is the sample before in the same channel. An even rise
  // such as 0, 10, 20 gives 0, a sudden step such as 0, 0, 100 gives 100.
  for (size_t i = 4; i < sound.size(); ++i) most = std::max(most, std::abs(sound[i] - 2 * sound[i - 2] + sound[i - 4]));
  return most;
}

TEST(Sound, NothingClicks) {
  TestGame game;
  game.Record();
  EnvironmentSet::fxLv = EnvironmentSet::bgmLv = 0;
  Voice voice;
  // It starts half a second before the end of the track, and 75 pieces of 0.02 s record 1.5 s, so
  // the seam lies inside. Half a second of two channels is kRecordedRate samples.
  voice.Start("BGM0", SoundSeconds("BGM0") - 0.5f, true, true, 0.5f, 1);
  Sound16 heard;
  for (int i = 0; i < 75; ++i) {
    voice.Feed();
    std::ranges::copy(Heard(game, 0.02), std::back_inserter(heard));
  }
  const auto seam = heard.begin() + kRecordedRate;
  const int usual = std::max(Jump({heard.begin(), seam - 200}), Jump({seam + 200, heard.end()}));
  EXPECT_GT(Jump({heard.end() - 10000, heard.end()}), 0) << "it goes on";
  EXPECT_LT(Jump({seam - 200, seam + 200}), usual) << "its end leads into its start";
  // Nothing feeds the voice for 1.45 s, so what it has queued must last that long.
  const Sound16 unfed = Heard(game, 1.45);
  EXPECT_GT(Loudest({unfed.end() - 2000, unfed.end()}), kSilence) << "it still has all its pieces";
  voice.Feed();

  voice.Cut();
  const Sound16 end = Heard(game, 0.06);
  EXPECT_LT(Jump(end), usual) << "it fades when it is cut off";
  EXPECT_LE(end.back(), kSilence);
}

TEST(Sound, TheMusicStopsAndGoesOnSoftly) {
  TestGame game;
  game.Record();
  EnvironmentSet::fxLv = 0;
  game.Run(4);
  // The same four seconds give both measures; the half on top leaves room for louder passages
  // later.
  const int usual = Jump(Heard(game, 4)) * 3 / 2, loud = Loudest(game.heard);
  auto& music = the<BackgroundMusicManager>();
  for (int i = 0; i < 10; ++i) {
    music.SetPauseAudio(true);
    // The first tenth of a second is for fading out, and only the next has to be silent.
    EXPECT_LE(Jump(Heard(game, 0.1)), usual) << i;
    EXPECT_LE(Loudest(Heard(game, 0.1)), kSilence);
    music.SetPauseAudio(false);
    EXPECT_LT(Loudest(Heard(game, 0.02)), loud / 8) << i;
    EXPECT_LE(Jump(Heard(game, 0.5)), usual) << i;
  }
}

TEST(Sound, TheMusicGoesOnWithTheNextDevice) {
  TestGame game;
  game.Record();
  EnvironmentSet::fxLv = 0;
  game.Run(4);
  const int loud = Loudest(Heard(game, 4));
  CloseSoundDevice();
  OpenSoundRecorder();
  EXPECT_GT(Loudest(Heard(game, 4)), loud / 2);
}

static SoundEffectManager& WithoutMusic(TestGame& game) {   // recorded, once all is quiet
  game.Record();
  EnvironmentSet::bgmLv = 0;
  game.Run(0.1);
  // Its ringing would count as loudness, so it is ended and given 3 s to die away.
  the<DungeonGenerationSystem>().DisableMagicCircle();   // it rings
  game.Run(3);
  return the<SoundEffectManager>();
}
TEST(Sound, ManyAtOnceAreLittleLouderThanOne) {
  TestGame game;
  SoundEffectManager& fx = WithoutMusic(game);
  fx.UseButtonSound();
  const int one = Loudest(Heard(game, 0.5));
  for (int many : {6, 20}) {   // 20 are more than there are sources
    for (int i = 0; i < many; ++i) fx.UseButtonSound();
    // Not silent either: sounds that start together may be held down, but not swallowed. The next
    // line measures the same recording.
    EXPECT_GT(Loudest(Heard(game, 0.3)), one / 2) << many;
    EXPECT_LT(Loudest(game.heard), 2 * one) << many;
  }
}

TEST(Sound, ARewardRingsOutAmongWhatFallsWithIt) {
  TestGame game;
  SoundEffectManager& fx = WithoutMusic(game);
  // It starts first, so the eight that follow could take its source from it.
  fx.UseDropLegendItemSound();
  for (int i = 0; i < 8; ++i) fx.UseDropItemSound();
  game.Run(0.7);
  EXPECT_GT(Loudest(Heard(game, 0.1)), 300);

  game.Run(2);
  auto& hero = the<PlayerInfo>();
  hero.GetExps(hero.maxExps);
  game.Run(1.5);
  EXPECT_FALSE(FindInScene("Player/LevelUpEffect")->Active());
  EXPECT_GT(Loudest(Heard(game, 0.1)), 300) << "the fanfare is longer than its light";
}

TEST(Sound, WhatIsSwitchedOffIsNotHeardForAMoment) {
  TestGame game;
  game.Record();
  EnvironmentSet::fxLv = EnvironmentSet::bgmLv = 0;
  game.Run(0.1);
  the<DungeonGenerationSystem>().DisableMagicCircle();
  Object& open = *Copy("Prefabs/Monster/TreasureChest00", *FindInScene("Objects")).Find("OpenSound");
  open.SetActive(true);
  EXPECT_LE(Loudest(Heard(game, 0.2)), kSilence);
  EXPECT_TRUE(open.Get<SoundSource>()->Playing());

  EnvironmentSet::fxLv = 10;
  // The sound starts at level 10. After the change to 0, a new Play must not bring the old level
  // back.
  open.Restart();
  game.Run(2);
  EnvironmentSet::fxLv = 0;   // while its object is there
  game.Run(0.04);
  open.Get<SoundSource>()->Play();
  EXPECT_LE(Loudest(Heard(game, 0.2)), kSilence);
}
