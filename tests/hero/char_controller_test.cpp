#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "platform/bodies/walls.h"
#include "platform/devices/input.h"
#include "test_game.h"

namespace {
struct HeroControl : testing::Test {
  TestGame game;
  CharController& hero = the<CharController>();
  void SetUp() override { game.Run(0.2); }
  void Press(Key key) { PressKey(key, true); }
  void Release(Key key) { PressKey(key, false); }
  vec2 Place() { return hero.object().Position(); }
  size_t ArrowsFlying() {
    size_t flying = 0;
    for (Object* effect : FindInScene("Effects")->Children()) flying += effect->Active() && effect->name == "NormalArrow(Clone)";
    return flying;
  }
};

TEST_F(HeroControl, MovesAtOnceAndStops) {
  vec2 start = Place();
  Press(Key::RightArrow);
  game.Run(0.04);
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
  cells.solid[5 * 22 + 10] = 1;   // a pillar, from 1005 to 1006 high
  SetWalls(cells);
  for (auto [height, passes] : {std::pair{1005.8f, true}, {1005.2f, true}, {1005.5f, false}}) {
    hero.object().SetPosition({1009, height});
    Press(Key::RightArrow);
    game.Run(1);
    Release(Key::RightArrow);
    EXPECT_EQ(Place().x > 1011, passes) << height;
  }
}

TEST_F(HeroControl, ShootsFourTimesAndRests) {
  Press(Key::Space);
  game.Run(1.05);
  EXPECT_GE(ArrowsFlying(), 3u);
  Release(Key::Space);
  game.Run(1);
  EXPECT_FALSE(hero.attackIng);
}

TEST_F(HeroControl, DashesOnceItIsLoaded) {
  vec2 start = Place();
  Press(Key::LeftShift);
  game.Run(0.5);
  EXPECT_EQ(Place(), start);   // not loaded yet
  Release(Key::LeftShift);
  game.Run(2.6);
  Press(Key::UpArrow);
  game.Run(0.04);
  start = Place();
  Press(Key::LeftShift);
  game.Run(0.1);
  EXPECT_TRUE(hero.dashIng);
  game.Run(0.2);
  EXPECT_FALSE(hero.dashIng);
  EXPECT_GT(Place().y - start.y, 2);
}
}   // namespace
