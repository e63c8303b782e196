/*
 * The numbers behind the hero are checked here: health, mana and experience by level, money, seals
 * and the slow return of mana. Many tests write a value to the preferences and call
 * SetInfoWithCloud, the same way a saved game is read, so they also show how stored values are
 * repaired on loading. Experience and gold outgrow 64 bits and are handled as BigInt, in places
 * compared as text.
 */
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "test_game.h"

namespace {
struct HeroNumbers : testing::Test {
  TestGame game;
  PlayerInfo& hero = the<PlayerInfo>();
  void SetUp() override { game.Run(0.1); }
  // Storing the level is not enough; reading it in again is what recalculates health, mana and the
  // experience needed.
  void SetLevel(int level) {
    Preferences::SetInt("PlayerLevel", level);
    hero.SetInfoWithCloud();
  }
};

TEST_F(HeroNumbers, GrowWithTheLevel) {
  // An empty text, or a 0 for health or mana, means that the value is not checked in that row. The
  // rows lie in pairs around levels such as 29 and 30 or 100 and 101, where a wrong step in the
  // growth would show.
  struct {
    int level;
    const char* exps;
    int64_t health;
    int mana, power;
  } cases[] = {{1, "234", 97, 62, 1},
               {2, "403", 104, 66, 3},
               {5, "1350", 123, 77, 7},
               {29, "83528", 305, 167, 43},
               {30, "105472", 315, 171, 45},
               {40, "", 412, 208, 75},
               {41, "", 422, 212, 78},
               {100, "72393851", 1566, 0, 505},
               {101, "", 1852, 0, 521},
               {360, "", 27540, 0, 287175},
               {361, "", 31752, 0, 296775},
               {499, "127532606773213422068", 0, 0, 0},
               {500, "9999999999999999990000", 0, 740462, 7936175}};
  for (auto& c : cases) {
    SCOPED_TRACE(c.level);
    SetLevel(c.level);
    if (*c.exps) { EXPECT_EQ(hero.maxExps.Text(), c.exps); }
    if (c.health) { EXPECT_EQ(hero.GetMaxHP(), c.health); }
    if (c.mana) { EXPECT_EQ(hero.GetMaxMP(), c.mana); }
  }
}

TEST_F(HeroNumbers, ExperienceLevelsUpAndIsSaved) {
  // Level 1 needs 234: with 233 he stands at 99.57% and stays there, and one more lifts him to
  // level 2.
  hero.GetExps(233);
  EXPECT_EQ(hero.level, 1);
  EXPECT_EQ(hero.GetExpPerString(), "99.57%");
  hero.GetExps(1);
  EXPECT_EQ(hero.level, 2);
  hero.GetExps(10'000);   // several levels at once
  EXPECT_EQ(hero.level, 8);
  int64_t health = hero.GetMaxHP();
  // Health is full after levelling up, measured against the new maximum.
  EXPECT_EQ(hero.GetCurHP(), health);
  BigInt left = hero.GetNowExp();
  game.Run(0.1);
  game.Restart();
  EXPECT_EQ(the<PlayerInfo>().level, 8);
  EXPECT_EQ(the<PlayerInfo>().GetNowExp(), left);
}

TEST_F(HeroNumbers, StoredValuesOutOfRangeAreRepaired) {
  // Levels are kept between 1 and 500. At the highest one experience is no longer collected, and a
  // dash stands in place of the percentage.
  SetLevel(0);
  EXPECT_EQ(hero.level, 1);
  SetLevel(650);
  EXPECT_EQ(hero.level, 500);
  hero.GetExps(1000);
  EXPECT_EQ(hero.GetNowExp(), 0);
  EXPECT_EQ(hero.GetExpPerString(), "-");
  // Too much stored experience is cut to one less than the level needs, 234 - 1, so that loading
  // does not raise the level.
  Preferences::SetText("CurExpsStr", "999999");
  SetLevel(1);
  EXPECT_EQ(hero.GetNowExp(), 233);
}

TEST_F(HeroNumbers, MoneyIsPaidOnlyWhenThereIsEnough) {
  // The amounts have 21 and 22 digits, beyond 64 bits, and differ by one, so a calculation in
  // floating point would not tell them apart. Paying 0 counts as a failure.
  hero.GetGolds(BigInt("1000000000000000000000"));
  EXPECT_FALSE(hero.UseGold(BigInt("1000000000000000000001")));
  EXPECT_FALSE(hero.UseGold(0));
  EXPECT_TRUE(hero.UseGold(BigInt("999999999999999999999")));
  EXPECT_EQ(hero.GetHaveGolds(), 1);
  hero.GetVyres(1'999'999'990);
  // The sum would be 2,000,000,010 and is held at 2,000,000,000. The text is coloured at that
  // limit and plain again one below it.
  hero.GetVyres(20);
  EXPECT_EQ(hero.GetHaveVyres(), 2'000'000'000);
  EXPECT_EQ(hero.vyresTx->text, "<color=#FF8736>2,000,000,000</color>");
  EXPECT_TRUE(hero.UseVyre(1));
  EXPECT_EQ(hero.vyresTx->text, "1,999,999,999");
}

TEST_F(HeroNumbers, OldGoldMovesOnceAndStaysSpent) {
  struct {
    const char* now;
    int64_t old;
    const char* loaded;
  } cases[] = {{"500", 800, "800"}, {"900", 800, "900"}, {"", 800, "800"}, {"rubbish", 0, "0"}};
  for (auto& c : cases) {
    Preferences::SetText("HaveGoldsStr", c.now);
    Preferences::SetLong("HaveGoldsLong", c.old);
    hero.SetInfoWithCloud();
    EXPECT_EQ(hero.GetHaveGolds().Text(), c.loaded);
  }
  Preferences::SetText("HaveGoldsStr", "900");
  Preferences::SetLong("HaveGoldsLong", 800);
  hero.SetInfoWithCloud();
  // After paying 850 of the 900, loading must give 50. If the old 800 still took part in the
  // comparison, it would win and the spent gold would be back.
  hero.UseGold(850);
  hero.SetInfoWithCloud();
  EXPECT_EQ(hero.GetHaveGolds(), 50);
}

TEST_F(HeroNumbers, SealsAreCounted) {
  hero.KeyboardSet();
  // Two seals and one release leave the hero sealed, because each kind is counted and not just
  // switched. The 3 covers kind 1 as well, which is why releasing 1 touches the same count.
  hero.SetSealStatus(3);
  hero.SetSealStatus(3);
  hero.UnsetSealStatus(1);
  EXPECT_TRUE(hero.GetSealStatus(1));
  hero.ResetSealCnt();
  // The count is already 0 here and must not fall below it; at -1 the next seal would only bring
  // it back to 0 and have no effect.
  hero.UnsetSealStatus(2);   // too late: it must not swallow the next one
  hero.SetSealStatus(2);
  EXPECT_FALSE(hero.GetSealStatus(1));
  EXPECT_TRUE(hero.GetSealStatus(2));
}

TEST_F(HeroNumbers, ManaIsPaidAndComesBack) {
  hero.object().SetPosition(hero.object().Position() + vec2{4, 0});   // off the healing circle
  // He has 62 mana at level 1, so 63 is refused and takes nothing. After 60 are paid 2 remain, and
  // two returns within 6.1 s make 4.
  EXPECT_FALSE(hero.UseMana(63));
  EXPECT_TRUE(hero.UseMana(60));
  EXPECT_EQ(hero.GetCurMP(), 2);
  game.Run(6.1);   // 1 every 3 s, the first after 3 s
  EXPECT_EQ(hero.GetCurMP(), 4);
}
}   // namespace
