/*
 * The hero is struck directly through TakenDamage and the tests watch what gets through:
 * protection after a blow, defence and evasion, pushes, freezing, and the ways back from death. A
 * blow that kills stops the time and opens the death panel, from which a retry or an advertisement
 * brings him back. Since he is protected for a while after a blow or a revival, game time has to
 * pass between two blows that are both meant to count.
 */
#include "belongings.h"
#include "core/stage_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "screens/hud/player_death.h"
#include "test_game.h"

namespace {
struct HeroInDanger : testing::Test {
  TestGame game;
  PlayerInfo& hero = the<PlayerInfo>();
  CharController& controller = the<CharController>();
  PlayerDeath& death = the<PlayerDeath>();
  void SetUp() override { game.Run(0.1); }
  // A negative freeze means none; a positive one is the time in seconds.
  void Hit(const BigInt& damage, vec2 push = {0, 0}, bool strong = false, float freeze = -1) {
    hero.TakenDamage(damage, push, strong, freeze);
  }
  // The blow does no damage, so what is measured is the push alone, half a second later.
  float MovedBy(vec2 push, bool strong) {
    vec2 before = hero.object().Position();
    Hit(0, push, strong);
    game.Run(0.5);
    return glm::distance(hero.object().Position(), before);
  }
};

TEST_F(HeroInDanger, LosesHealthAndIsSafeForAMoment) {
  Hit(20);
  int left = hero.GetCurHP();
  // A blow of 20 costs between 18 and 20 of the 97 health at level 1. The exact loss varies, so it
  // is kept for the next comparison.
  EXPECT_NEAR(left, 97 - 19, 1);
  Hit(20);   // still flashing
  EXPECT_EQ(hero.GetCurHP(), left);
  game.Run(0.1);
  Hit(PlayerInfo::kLeaveOneHealth);
  EXPECT_EQ(hero.GetCurHP(), 1);
  EXPECT_FALSE(hero.IsDead());
}

// As much of a blow of 200 as gets through.
TEST_F(HeroInDanger, IsProtectedByWhatHeWears) {
  Preferences::SetInt("PlayerLevel", 40);
  hero.SetInfoWithCloud();
  struct {
    ItemOption option;
    int value, taken;
  } cases[] = {{ItemOption::Number, 0, 200},
               {ItemOption::Defence, 203, 100},
               {ItemOption::Defence, 609, 50},
               {ItemOption::DecreaseDamage, 30, 140},
               {ItemOption::Evasion, 90, 0}};
  for (auto& c : cases) {
    SCOPED_TRACE(NameOf(c.option) + " " + std::to_string(c.value));
    WearRing(c.option, c.value);
    const int before = hero.GetCurHP();
    Hit(200);
    // The loss varies a little, so 4 percent and one point are allowed: for 200 that is 191 to
    // 209.
    EXPECT_NEAR(before - hero.GetCurHP(), c.taken, 0.04 * c.taken + 1);
    // Both steps prepare the next row: the protection after the blow runs out, and health is full
    // again, so losses do not add up until he dies.
    game.Run(0.1);
    hero.RecoveryHP(1000, false);
  }
}

TEST_F(HeroInDanger, RisesByWhatHeHasLearntAndByWhatHeWearsOnceOnEachFloor) {
  Preferences::SetInt("PlayerLevel", 60);
  hero.SetInfoWithCloud();
  auto& skills = the<CharSkillManager>();
  skills.LevelUpSetSkillPoint();
  using enum CharSkill;
  for (auto skill : {MoveSpeedUp, AttackSpeedUp, PiercingUp, CriticalUp, AttackDistanceUp, SecondChance, Resurrection})
    ASSERT_TRUE(skills.UpgradeCharSkill(skill)) << NameOf(skill);
  auto survives = [this] {
    game.Run(2.5);   // he is protected for a while
    Hit(1'000'000);
    return !hero.IsDead();
  };
  WearRing(ItemOption::Resurrection, 1);
  // The skill and the ring each save him once, so the third blow on a floor kills. The second
  // round shows that a retry gives both back.
  for (int floor = 0; floor < 2; ++floor) {
    EXPECT_TRUE(survives());
    EXPECT_TRUE(survives());
    EXPECT_FALSE(survives());
    death.ClickPastRetryBt();
  }
}

TEST_F(HeroInDanger, IsPushedUnlessHeStandsFirm) {
  EXPECT_GT(MovedBy({2500, 0}, false), 1);
  controller.SkillDelay(3);
  EXPECT_LT(MovedBy({2500, 0}, false), 0.01f);   // a skill holds him against weak pushes,
  EXPECT_GT(MovedBy({2500, 0}, true), 1);        // not against strong ones,
  hero.SetDivine(true);
  EXPECT_LT(MovedBy({2500, 0}, true), 0.01f);   // unless nothing touches him at all
}

// Frozen, he can use no skill and start no attack, and his animation stands still. All of it has
// to be undone after half a second.
TEST_F(HeroInDanger, FreezesUntilItIsOver) {
  auto shards = [this] { return hero.Find("FrozenEndEffect0")->Active() + hero.Find("FrozenEndEffect1")->Active(); };
  // There are two effects for the breaking ice and three rounds, so at least one has to serve
  // again. The second of waiting at the end of a round lets it vanish before the next count of 0.
  for (int time = 0; time < 3; ++time) {
    Hit(1, {0, 0}, false, 0.5f);
    EXPECT_FALSE(controller.PossibleUseSkill());
    EXPECT_EQ(controller.m_Anim->speed, 0);
    EXPECT_EQ(shards(), 0);
    controller.AttackFunc();
    EXPECT_FALSE(controller.attackIng);
    game.Run(0.56);
    EXPECT_TRUE(controller.PossibleUseSkill());
    EXPECT_EQ(controller.m_Anim->speed, 1);
    EXPECT_EQ(shards(), 1) << "the ice breaks each time";
    game.Run(1);
  }
}

TEST_F(HeroInDanger, DeathPausesAndARetryBringsHimBack) {
  Hit(1'000'000);
  EXPECT_TRUE(hero.IsDead());
  EXPECT_TRUE(death.deathPanelOn);
  // Time stands still while the panel is open, so the retry has to set it going again as well as
  // bring him back.
  EXPECT_EQ(TimeScale(), 0);
  auto stage = the<StageManager>().GetNowStage();
  death.ClickPastRetryBt();   // the attack key, with the drop popup closed: the same floor
  EXPECT_EQ(the<StageManager>().GetNowStage(), stage);
  EXPECT_FALSE(hero.IsDead());
  EXPECT_EQ(hero.GetCurHP(), hero.GetMaxHP());
  EXPECT_EQ(TimeScale(), 1);

  game.Run(1);
  Hit(1'000'000);
  // With this popup open the same button leads one floor down instead of repeating the floor, and
  // it must stop at 1.
  death.SetThisDropInfoPopup(true);
  death.ClickPastRetryBt();   // one floor lower, but there is none below the first
  EXPECT_EQ(the<StageManager>().GetNowStage().floor, 1);
}

TEST_F(HeroInDanger, AnAdvertisementBringsHimBackOncePerStage) {
  // Used while he lives, the advertisement must not be spent; otherwise it would be missing at the
  // first death below. After it has served once, a second death on the same stage is final for it.
  death.UseResurrectionAds();   // too late for whoever lives
  EXPECT_FALSE(hero.GetUsedAdsResurrection());
  Hit(1'000'000);
  death.UseResurrectionAds();
  EXPECT_FALSE(hero.IsDead());
  game.Run(0.1);
  Hit(1'000'000, {2500, 0});   // protected for a while
  EXPECT_FALSE(hero.IsDead());
  // The protection after a revival lasts no longer than 2.1 s, so this blow counts.
  game.Run(2.1);
  Hit(1'000'000);
  death.UseResurrectionAds();
  EXPECT_TRUE(hero.IsDead());
}
}   // namespace
