// A long evening: the field's pools grow while it goes on, but what a floor brings must leave with it.
#include "core/stage_manager.h"
#include "memory.h"
#include "platform/drawing/light_2d.h"
#include "platform/drawing/sprite_renderer.h"
#include "test_game.h"

static size_t CountBelow(const Object& object) {
  size_t count = 1;
  for (const Object* child : object.Children()) count += CountBelow(*child);
  return count;
}
TEST(StageChanges, AThousandLeaveNothingBehind) {
  TestGame game;
  struct Held {
    size_t objects, lights, pictures;
    double memory;
  };
  auto visitAll = [&] {   // every floor of the towers, and the town's other worlds
    for (int round = 0; round < 8; ++round)
      for (int tower = 0; tower < StageTables::towerNum; ++tower)
        for (int floor = 1; floor <= StageTables::towerMaxFloor[tower]; ++floor) {
          the<StageManager>().ChangeStage(StageManager::Tower{static_cast<TowerType>(tower), floor, round});
          game.Run(0.1);
        }
    the<StageManager>().ChangeStage(StageManager::Tower{TowerType::Tower0, 1, 0});
    game.Run(3);
    return Held{CountBelow(*FindInScene("Player")->Parent()), Shown<Light2D>::All().size(), Shown<SpriteRenderer>::All().size(),
                MegaBytes()};
  };
  Held before = visitAll(), after = visitAll();
  EXPECT_LE(after.objects, before.objects + before.objects / 100);
  EXPECT_LE(after.lights, before.lights + 10);
  EXPECT_LE(after.pictures, before.pictures + before.pictures / 10);   // no two floors hold the same
  EXPECT_LE(after.memory, before.memory + 5);
  printf("%zu objects, %zu lights, %zu pictures, %.0f MB\n", after.objects, after.lights, after.pictures, after.memory);
}
