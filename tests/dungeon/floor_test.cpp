#include "dungeon/dungeon_generation_system.h"
#include "../test_game.h"

TEST(Floor, StandsAtTheStart) {
  TestGame game;
  game.Run(1);
  auto& floor = the<DungeonGenerationSystem>();
  EXPECT_EQ(floor.width, 3);
  EXPECT_TRUE(floor.firstDoor);
}
