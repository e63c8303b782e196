#include <bit>
#include <random>
#include "bot.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"

static uint64_t Seed() {   // SEED=7 ./test-long plays a game again
  const char* chosen = std::getenv("SEED");
  uint64_t seed = chosen ? std::stoull(chosen) : std::random_device{}();
  printf("SEED=%lu\n", seed);
  return seed;
}

TEST(Climb, ANewHeroClearsTheFirstTower) {
  TestGame game(Seed());
  game.Run(1);
  Bot bot(game);
  for (int i = 0; i < 3; ++i) {
    std::string floor = the<StageManager>().GetStageName(true);
    bool cleared = bot.ClearFloor(3600);
    printf("%s: %s after %.0f minutes, level %d, %d deaths\n", floor.c_str(), cleared ? "cleared" : bot.doing.c_str(), GameTime() / 60,
           the<PlayerInfo>().GetLevel(), bot.deaths);
    ASSERT_TRUE(cleared);
  }
}

static uint64_t Fingerprint(const Object& object, uint64_t sum = 0) {   // of where everything is
  auto mix = [&sum](uint64_t more) { sum = (sum ^ more) * 0x100000001B3u; };
  vec2 at = object.Position();
  mix(std::hash<std::string>()(object.name)), mix(object.Active()), mix(std::bit_cast<uint64_t>(at));
  for (const Object* child : object.Children()) mix(Fingerprint(*child, sum));
  return sum;
}
TEST(Climb, TheSameSeedHasTheSameEnd) {
  const uint64_t seed = Seed();
  auto play = [seed] {
    TestGame game(seed);
    game.Run(1);
    Bot(game).ClearFloor(300);
    return Fingerprint(*FindInScene("Player")->Parent());
  };
  EXPECT_EQ(play(), play());
}

// As strong as somebody who has come that far, with another weapon skill each time.
static void Prepare(Bot& bot, int stageLevel) {
  auto& hero = the<PlayerInfo>();
  the<StageManager>().highLevel = std::max(the<StageManager>().highLevel, stageLevel);
  Preferences::SetInt("HighLevel", the<StageManager>().highLevel);
  while (hero.GetLevel() < std::min(stageLevel, PlayerInfo::maxLevel)) hero.GetExps(hero.maxExps);
  for (ItemCode kind : {ItemCode::Bow0000, ItemCode::Armor0000, ItemCode::Head0000, ItemCode::Shoes0000, ItemCode::Ring0000})
    the<InventoryManager>().GetItem(ItemInfo::New(stageLevel, kind + 3000 + RandomInt(0, 13), 1), true);
  bot.WearBest();
  the<InventoryManager>().DeleteAllDatas();
}

TEST(Climb, AHundredRandomFloorsGoWithoutAFault) {
  TestGame game(Seed());
  game.Run(1);
  Bot bot(game);
  auto& stages = the<StageManager>();
  int cleared = 0, errors = loggedErrors;
  double before = 0;
  for (int i = 0; i < 100; ++i) {
    StageManager::Tower place{static_cast<TowerType>(RandomInt(0, StageTables::towerNum)), 1, RandomInt(0, StageTables::DifficultLvMax)};
    place.floor = RandomInt(1, StageTables::towerMaxFloor[static_cast<int>(place.type)] + 1);
    if (RandomInt(0, 6) == 0) {
      StageManager::OtherWorld world{static_cast<OtherWorldType>(RandomInt(0, 6)), 1, place.difficult};
      stages.SetOtherInfo(world);
      stages.ChangeStage(world);
    } else {
      stages.ChangeStage(place);
    }
    Prepare(bot, StageManager::LevelOf(place));
    std::string name = stages.GetStageName(false);
    bool done = bot.ClearFloor(90);
    cleared += done;
    if (std::getenv("TELL"))
      printf("%s: %s, level %d, %d deaths\n", name.c_str(), done ? "cleared" : bot.doing.c_str(), the<PlayerInfo>().GetLevel(), bot.deaths);
    EXPECT_EQ(loggedErrors, errors) << name << ": " << lastError;
    errors = loggedErrors;
    if (i == 49) before = MegaBytes();
  }
  printf("%d floors cleared, %d deaths, %.0f MB\n", cleared, bot.deaths, MegaBytes());
  EXPECT_LT(MegaBytes(), before + 10);
}
