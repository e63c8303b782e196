// The first picture of every screen and of every tower, with the drawings of the last time kept or without: none may take longer than
// 33 ms on a processor alone. The benchmark's time is the worst picture of the half second after it opens; "mostly" is the usual one.
#include <algorithm>
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>
#include <functional>
#include "bench_game.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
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

static void FirstLook(benchmark::State& state, const std::function<void()>& open) {
  BenchFolder cache;
  std::filesystem::create_directories(cache.folder + "-cache");
  setenv("XDG_CACHE_HOME", (cache.folder + "-cache").c_str(), 1);
  Window window({1280, 720}, true);
  window.SetWhole(false);
  BenchGame game;
  for (int n = 0; n < 300; ++n)
    the<InventoryManager>().GetItem(ItemInfo::New(20 + n, (n % 2 ? ItemCode::Ring0000 : ItemCode::Armor0000) + (n % 4 * 1000 + n % 13), 1),
                                    false);
  auto picture = [&] {
    game.Step();
    window.StepDone();
    auto start = std::chrono::steady_clock::now();
    window.Draw(1);
    glFinish();
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
  };
  for (int i = 0; i < 100; ++i) picture();
  for (auto _ : state) {
    open();
    std::vector<double> times;
    for (int i = 0; i < 30; ++i) times.push_back(picture());
    std::ranges::sort(times);
    state.SetIterationTime(times.back());
    state.counters["mostly"] = times[times.size() / 2] * 1000;
  }
  state.counters["limit"] = 33;   // ms
  std::filesystem::remove_all(cache.folder + "-cache");
}

static const int registered = [] {
  auto add = [](const std::string& name, std::function<void()> open) {
    benchmark::RegisterBenchmark(("FirstLook/" + name).c_str(), [open](benchmark::State& state) { FirstLook(state, open); })
        ->Iterations(1)
        ->UseManualTime()
        ->Unit(benchmark::kMillisecond);
  };
  const char* tabs[] = {"hero", "skills", "bag", "store", "settings", "artifacts"};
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
