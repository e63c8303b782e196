/*
 * Lets the bot play long stretches of the game and checks what comes of it: that a new hero gets
 * through the towers, that a seed repeats a game exactly, and that jumping between random floors
 * logs no errors and keeps memory steady. Each test builds its own game from a printed seed and
 * runs it for a second before the bot takes over. The climb lets the bot choose its next floor,
 * while the random test changes the stage itself and then equips the hero for it.
 */
#include <bit>
#include <random>
#include "bot.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "memory.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"

// The seed is printed in either case, so that any run can be repeated by passing it back in.
static uint64_t Seed() {   // SEED=7 ./test-long plays a game again
  const char* chosen = std::getenv("SEED");
  uint64_t seed = chosen ? std::stoull(chosen) : std::random_device{}();
  printf("SEED=%lu\n", seed);
  return seed;
}

// From the first room into the second difficulty, with a line for each visit to a floor. It takes a good part of an hour;
// TOWERS=3 ends it after three of the thirteen.
TEST(Climb, ANewHeroConquersAllTowers) {
  TestGame game(Seed());
  game.Run(1);
  Bot bot(game);
  const char* chosen = std::getenv("TOWERS");
  const int towers = chosen ? std::stoi(chosen) : StageManager::towerNum;
  // One number for the progress over all difficulties: with thirteen towers, type 3 in difficulty
  // 1 gives 1 * 13 + 3 = 16.
  auto conquered = [] {
    auto frontier = StageManager::FrontierStage();
    return frontier.difficult * StageManager::towerNum + static_cast<int>(frontier.type);
  };
  while (conquered() < towers) {
    ASSERT_LT(GameTime(), 100 * 3600) << "he doesn't get any further: " << bot.doing;
    // Noted before the floor, so that the line tells of this visit alone: 7 deaths before and 9
    // after are printed as 2.
    const double since = GameTime();
    const int deaths = bot.deaths;
    const std::string floor = the<StageManager>().GetStageName(true);
    const bool cleared = bot.ClearFloor(9000, 4);
    printf("%5.1f h  %s: %s%.0f minutes, %d deaths, level %d, %s\n", GameTime() / 3600, floor.c_str(), cleared ? "" : "given up after ",
           (GameTime() - since) / 60, bot.deaths - deaths, the<PlayerInfo>().GetLevel(), bot.errands.Gear().c_str());
    fflush(stdout);
    bot.GoTo(bot.NextFloor(cleared));
  }
  printf("%d towers in %.1f hours, %d deaths\n", towers, GameTime() / 3600, bot.deaths);
}

// Multiplying after each xor makes the order count, and each child starts from the sum so far, so
// its place in the tree counts too. Positions go in bit by bit: the smallest drift of a float
// changes the result.
static uint64_t Fingerprint(const Object& object, uint64_t sum = 0) {   // of where everything is
  auto mix = [&sum](uint64_t more) { sum = (sum ^ more) * 0x100000001B3u; };
  vec2 at = object.Position();
  mix(std::hash<std::string>()(object.name));
  mix(object.Active());
  mix(std::bit_cast<uint64_t>(at));
  for (const Object* child : object.Children()) mix(Fingerprint(*child, sum));
  return sum;
}
TEST(Climb, TheSameSeedHasTheSameEnd) {
  const uint64_t seed = Seed();
  // Game and bot are gone before the second run starts, so state that outlives them shows up as a
  // difference.
  auto play = [seed] {
    TestGame game(seed);
    game.Run(1);
    Bot(game).Play(300);
    return Fingerprint(*FindInScene("Player")->Parent());
  };
  EXPECT_EQ(play(), play());
}

TEST(Climb, AHundredRandomFloorsGoWithoutAFault) {
  TestGame game(Seed());
  game.Run(1);
  Bot bot(game);
  bot.thorough = false;
  auto& stages = the<StageManager>();
  int cleared = 0, errors = loggedErrors;
  double before = 0;
  for (int i = 0; i < 100; ++i) {
    StageManager::Tower place{static_cast<TowerType>(RandomInt(0, StageTables::towerNum)), 1, RandomInt(0, StageTables::DifficultLvMax)};
    // The upper bound is meant to be left out, hence the + 1 for the top floor.
    place.floor = RandomInt(1, StageTables::towerMaxFloor[static_cast<int>(place.type)] + 1);
    if (RandomInt(0, 6) == 0) {
      StageManager::OtherWorld world{static_cast<OtherWorldType>(RandomInt(0, 6)), 1, place.difficult};
      stages.SetOtherInfo(world);
      stages.ChangeStage(world);
    } else {
      stages.ChangeStage(place);
    }
    bot.errands.Prepare(StageManager::LevelOf(place));
    std::string name = stages.GetStageName(false);
    // Giving up after 90 seconds is no failure here; it just isn't counted as cleared.
    bool done = bot.ClearFloor(90, 9);
    cleared += done;
    if (std::getenv("TELL"))
      printf("%s: %s, level %d, %d deaths\n", name.c_str(), done ? "cleared" : bot.doing.c_str(), the<PlayerInfo>().GetLevel(), bot.deaths);
    EXPECT_EQ(loggedErrors, errors) << name << ": " << lastError;
    // Taken over, so that an error is blamed on one floor and not on all that follow.
    errors = loggedErrors;
    // Measured after the fiftieth floor, when what is loaded once should be there; the other fifty
    // may add less than 10 MB.
    if (i == 49) before = MegaBytes();
  }
  printf("%d floors cleared, %d deaths, %.0f MB\n", cleared, bot.deaths, MegaBytes());
  EXPECT_LT(MegaBytes(), before + 10);
}
