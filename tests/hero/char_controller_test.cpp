/*
 * The hero is steered here as a player would do it, by keys held or tapped, and judged by where he
 * stands, which animation plays and what his arrows hit. Targets record the time and damage of
 * each strike, which lets the tests measure the rhythm of shooting. The times are game time, so
 * the results depend on the simulated steps and not on the speed of the machine.
 */
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/bodies/walls.h"
#include "platform/devices/storage.h"
#include "target.h"
#include "test_game.h"

namespace {
struct HeroControl : testing::Test {
  TestGame game;
  CharController& hero = the<CharController>();
  void SetUp() override { game.Run(0.2); }
  void Press(Key key) { PressKey(key, true); }
  void Release(Key key) { PressKey(key, false); }
  vec2 Place() { return hero.object().Position(); }
};

TEST_F(HeroControl, MovesAtOnceAndStops) {
  vec2 start = Place();
  Press(Key::RightArrow);
  game.Run(0.04);
  // Two checks of one movement: it must have begun within 0.04 s, and after a full second he must
  // have covered about 4.8, so a slow start would show in either.
  EXPECT_GT(Place().x, start.x);
  game.Run(0.96);
  EXPECT_NEAR(Place().x - start.x, 4.8f, 0.2f);
  EXPECT_TRUE(hero.object().Mirrored());
  EXPECT_TRUE(hero.m_Anim->Plays("Run"));
  Release(Key::RightArrow);
  game.Run(0.2);
  EXPECT_TRUE(hero.m_Anim->Plays("Idle"));
  vec2 stopped = Place();
  game.Run(0.2);
  EXPECT_LT(glm::distance(Place(), stopped), 0.01f);
}

TEST_F(HeroControl, SlidesRoundCornersButNotThroughWalls) {
  Cells cells{1000, 1000, 22, 12, std::vector<uint8_t>(22 * 12, 0)};
  // The index is row times width plus column: 5 * 22 + 10 is the cell from 1010 to 1011 across and
  // from 1005 to 1006 up.
  cells.solid[5 * 22 + 10] = 1;   // a pillar, from 1005 to 1006 high
  SetWalls(cells);
  // At 1005.8 and 1005.2 he meets the pillar near a corner and slides past it; at 1005.5 he runs
  // into its middle and must stay on the near side.
  for (auto [height, passes] : {std::pair{1005.8f, true}, {1005.2f, true}, {1005.5f, false}}) {
    hero.object().SetPosition({1009, height});
    Press(Key::RightArrow);
    game.Run(1);
    Release(Key::RightArrow);
    EXPECT_EQ(Place().x > 1011, passes) << height;
  }
}

TEST_F(HeroControl, ShootsFourArrowsAndAFifthAfterAPause) {
  Target& target = MakeTarget(Place() + vec2(2, 0));
  game.Run(0.1);
  const double began = GameTime();
  Press(Key::Space);
  game.Run(1.6);
  Release(Key::Space);
  game.Run(1);
  EXPECT_FALSE(hero.attackIng);
  // Seconds from the press to each hit, flight included. The first four lie 0.28 to 0.30 apart and
  // the fifth follows 0.48 after the fourth.
  constexpr double hits[] = {0.18, 0.46, 0.76, 1.04, 1.52};
  ASSERT_GE(target.Hits(), 5);
  for (int i = 0; i < 5; ++i) {
    EXPECT_NEAR(target.strikes[i].at - began, hits[i], 0.03) << i;
    EXPECT_EQ(target.strikes[i].damage, the<PlayerInfo>().GetAmountAttackPower(0));
  }
}

TEST_F(HeroControl, ShootsFasterWithEachLevelOfAttackSpeed) {
  Preferences::SetInt("PlayerLevel", 60);
  the<PlayerInfo>().SetInfoWithCloud();
  auto& skills = the<CharSkillManager>();
  skills.LevelUpSetSkillPoint();
  ASSERT_TRUE(skills.UpgradeCharSkill(CharSkill::MoveSpeedUp));
  double last = 0;
  for (int level = 0; level <= 3; ++level) {
    ASSERT_TRUE(level == 0 || skills.UpgradeCharSkill(CharSkill::AttackSpeedUp));
    Target& target = MakeTarget(Place() + vec2(2, 0));
    Press(Key::Space);
    game.Run(9);
    Release(Key::Space);
    game.Run(1);
    ASSERT_GT(target.Hits(), 24);
    // Twenty-four intervals are measured together, so a small gain for each shot adds up to more
    // than the 0.05 s demanded between two levels.
    const double lasts = target.strikes[24].at - target.strikes[0].at;
    EXPECT_TRUE(level == 0 || lasts < last - 0.05) << level << ": " << lasts << " s after " << last;
    last = lasts;
    // The next target is set up on the same spot, so the old one has to go or it would take arrows
    // too.
    target.object().Destroy();
  }
}

TEST_F(HeroControl, AnArrowPassesThroughThirteenMonsters) {
  std::vector<Target*> row;
  for (int i = 0; i < 20; ++i) row.push_back(&MakeTarget(Place() + vec2(2 + 0.15f * static_cast<float>(i), 0)));
  game.Run(0.1);
  game.Tap(Key::Space);
  game.Run(1);
  // The comparison counts as 1 or 0: the first thirteen are struck exactly once, the other seven
  // not at all.
  for (int i = 0; i < 20; ++i) EXPECT_EQ(row[i]->Hits(), i < 13) << i;
}

TEST_F(HeroControl, ADashIsLoadedFirstAndNothingHurtsMeanwhile) {
  auto dashes = [this] {
    game.Tap(Key::LeftShift);
    return hero.dashIng;
  };
  EXPECT_FALSE(dashes()) << "not loaded yet";
  game.Run(3);
  const vec2 start = Place();
  Press(Key::UpArrow);
  EXPECT_TRUE(dashes());
  the<PlayerInfo>().TakenDamage(50, {0, 0}, true, -1);
  EXPECT_EQ(the<PlayerInfo>().GetCurHP(), the<PlayerInfo>().GetMaxHP());
  game.Run(0.25);
  Release(Key::UpArrow);
  EXPECT_FALSE(hero.dashIng);
  EXPECT_GT(Place().y - start.y, 2);
  the<PlayerInfo>().TakenDamage(50, {0, 0}, true, -1);
  EXPECT_LT(the<PlayerInfo>().GetCurHP(), the<PlayerInfo>().GetMaxHP()) << "it is over";
  // About 2.5 s after the dash began it is still refused, and 0.6 s later the three seconds are
  // over. The refused attempt must not start the loading anew.
  game.Run(2.2);
  EXPECT_FALSE(dashes()) << "it loads for three seconds";
  game.Run(0.6);
  EXPECT_TRUE(dashes());
}
}   // namespace
