#include <random>
#include "bot.h"
#include "hero/player_info.h"
#include "stages/stage_manager.h"

TEST(Climb, AHundredFloorsWithRandomSeeds) {
  const char* chosen = std::getenv("SEED");        // to play a game again
  uint64_t seed = chosen ? std::stoull(chosen) : std::random_device{}();
  printf("SEED=%lu\n", seed);
  TestGame game(seed);
  game.Run(1);
  Bot bot(game);
  for (int i = 0; i < 100; ++i) {
    auto& stages = the<StageManager>();
    std::string floor = stages.GetStageName(true);
    bool cleared = bot.ClearFloor(600);
    printf("%s: %s, level %d, %d deaths\n", floor.c_str(), cleared ? "cleared" : bot.doing.c_str(), the<PlayerInfo>().GetLevel(), bot.deaths);
    ASSERT_TRUE(cleared);
  }
}
