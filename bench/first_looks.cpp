// Pictures of what was never drawn before: none may take longer than 33 ms on a processor alone, with the wait for its drawings.
// FirstLook opens every screen and every tower; its time is the worst picture of the half second after that, "mostly" the usual one.
// Run is the worst one while the hero runs through all rooms of a floor, to monsters and bosses who slept until then.
#include <algorithm>
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>
#include <functional>
#include "bench_game.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/device.h"
#include "platform/devices/window.h"
#include "platform/objects/scene.h"
#include "screens/hud/main_center_ui.h"
#include "screens/town/goddess_ui.h"
#include "screens/town/portal_ui.h"
#include "screens/town/quest_ui.h"
#include "screens/town/shop_ui.h"
#include "screens/town/storage_ui.h"
#include "screens/town/upgrade_item_ui.h"

struct EmptyCache {
  // The temporary BenchFolder only lends its path. The suffix keeps the cache out of the save
  // folder, which BenchGame empties when it starts.
  const std::string folder = BenchFolder().folder + "-cache";
  EmptyCache() {
    std::filesystem::create_directories(folder);
    setenv("XDG_CACHE_HOME", folder.c_str(), 1);
  }
  ~EmptyCache() { std::filesystem::remove_all(folder); }
};
// Members are built in this order and destroyed in reverse: the cache variable is set before the
// window opens, and the cache folder is deleted only after game and window are gone.
struct NewPlayer {
  EmptyCache cache;
  Window window{{1280, 720}, true};
  BenchGame game;
  NewPlayer() { window.SetWhole(false); }
  // The game step runs before the clock starts, so just the drawing counts. glFinish blocks until
  // the commands are done; without it the time could end while they still wait.
  double Picture() {   // returns its seconds
    game.Step();
    auto start = std::chrono::steady_clock::now();
    window.StepDone();
    window.Draw(1);
    glFinish();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
  }
};

// Draws 100 pictures first, so that what is on screen before open() is no longer new. Of the 30
// sorted times after it, the last is the worst and index 15 the usual one, turned from seconds
// into milliseconds. The time inside open() itself is not counted.
static void FirstLook(benchmark::State& state, const std::function<void()>& open) {
  NewPlayer player;
  for (int n = 0; n < 300; ++n)
    the<InventoryManager>().GetItem(ItemInfo::New(20 + n, (n % 2 ? ItemCode::Ring0000 : ItemCode::Armor0000) + (n % 4 * 1000 + n % 13), 1),
                                    false);
  for (int i = 0; i < 100; ++i) player.Picture();
  for (auto _ : state) {
    open();
    std::vector<double> times;
    for (int i = 0; i < 30; ++i) times.push_back(player.Picture());
    std::ranges::sort(times);
    state.SetIterationTime(times.back());
    state.counters["mostly"] = times[times.size() / 2] * 1000;
  }
  state.counters["limit"] = 33;   // ms
}

static void Run(benchmark::State& state) {
  NewPlayer player;
  for (int i = 0; i < 100; ++i) player.Picture();
  const int tower = static_cast<int>(state.range(0));
  the<StageManager>().ChangeStage({static_cast<TowerType>(tower), StageManager::towerMaxFloor[tower], 0});
  // Untimed, so that the stage change itself does not count as the worst picture.
  for (int i = 0; i < 60; ++i) player.Picture();
  auto& floor = the<DungeonGenerationSystem>();
  auto& hero = the<PlayerInfo>();
  for (auto _ : state) {
    double worst = 0;
    for (int x = 0; x < floor.width; ++x)
      for (int i = 0; i < floor.height; ++i) {
        // Uneven columns are walked backwards, so that each next room adjoins the last. With a
        // height of 3: rows 0, 1, 2 in column 0, then 2, 1, 0 in column 1.
        const vec2 goal = floor.RoomCenter({x, x % 2 ? floor.height - 1 - i : i});
        // Goes 0.4 per picture and stops within 0.4 of the centre, so it neither overshoots nor
        // normalizes a zero vector: 1.0 away becomes 0.6, then 0.2, and ends. at is a copy, so
        // nothing that moves the hero in between bends the way.
        for (vec2 at = hero.object().Position(); glm::distance(at, goal) > 0.4f; worst = std::max(worst, player.Picture())) {
          hero.SetDivine(true);
          hero.object().SetPosition(at += glm::normalize(goal - at) * 0.4f);
        }
      }
    state.SetIterationTime(worst);
  }
  state.counters["limit"] = 33;   // ms
}
BENCHMARK(Run)->ArgName("tower")->Arg(0)->Arg(5)->Arg(12)->Iterations(1)->UseManualTime()->Unit(benchmark::kMillisecond);

// Initializing this static runs the lambda before main, so the benchmarks are registered when main
// starts them.
static const int registered = [] {
  auto add = [](const std::string& name, std::function<void()> open) {
    benchmark::RegisterBenchmark(("FirstLook/" + name).c_str(), [open](benchmark::State& state) { FirstLook(state, open); })
        ->Iterations(1)
        ->UseManualTime()
        ->Unit(benchmark::kMillisecond);
  };
  const char* tabs[] = {"hero", "skills", "bag", "store", "settings", "artifacts"};
  // tabs is indexed by tab number, so it must keep the order of the tabs and hold at least
  // TabCount names.
  for (int tab = 0; tab < MainCenterUI::TabCount; ++tab)
    add(tabs[tab], [tab] {
      the<MainCenterUI>().SetOptionPanelOn(true);
      the<MainCenterUI>().SetTab(tab);
    });
  add("portal", [] { the<PortalUI>().PortalPanelOn(true); });
  add("quests", [] { the<QuestUI>().SetQuestPanel(true); });
  add("shop", [] { the<ShopUI>().SetShopPanel(true); });
  add("warehouse", [] { the<StorageUI>().SetStoragePanel(true); });
  add("smith", [] { the<UpgradeItemUI>().SetUpgradeItemPanel(true); });
  add("goddess", [] { the<GoddessUI>().SetGoddessPanelOn(true); });
  for (int tower = 1; tower < StageManager::towerNum; ++tower)
    add("tower" + std::to_string(tower), [tower] {
      the<StageManager>().ChangeStage(StageManager::Tower{static_cast<TowerType>(tower), 1, 0});
    });
  add("smallerPicture", [] { Device::SetRenderScale(0.8f); });   // the adaptive resolution does that while one plays
  add("480lines", [] { Device::SetResolution(854, 480); });
  return 0;
}();
