// Everything the hero owns at the end of the game: 300 things in the bag, ten full warehouse tabs, three sets of equipment.
// It loads in under 50 ms, and a change of the bag is saved in under 5 ms.
#include <benchmark/benchmark.h>
#include "bench_game.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"

namespace {
ItemPtr Piece(int n) { return ItemInfo::New(20 + n % 300, (n % 2 ? ItemCode::Ring0000 : ItemCode::Armor0000) + (3000 + n % 13), 1); }

void Fill() {
  Preferences::SetInt("InvenPlusSlot", 54);
  auto& bag = the<InventoryManager>();
  auto& store = the<StorageManager>();
  auto& worn = the<EquipmentManager>();
  bag.SetPlusSlotLvWithPP();
  for (int n = 0; n < 300; ++n) bag.GetItem(Piece(n), false);
  for (int tab = 0; tab < StorageManager::maxStorageNum; ++tab) {
    store.SetStoragePossible(tab);
    store.ChangeNowSelectedStorageNum(tab);
    for (int n = 0; n < StorageManager::maxInvenNum; ++n) store.GetItem(Piece(n));
  }
  using Slot = EquipmentManager::EquipmentSlot;
  for (int preset = EquipmentManager::presetNum - 1; preset >= 0; --preset) {
    worn.ChangePreset(preset);
    worn.EquipItem(Slot::Armor, bag.GetItemInfo(0));
    worn.EquipItem(Slot::Ring0, bag.GetItemInfo(1));
  }
}

void Saves(benchmark::State& state) {
  BenchGame game;
  game.Step();
  Fill();
  game.Step();
  bool loads = state.range(0);
  for (auto _ : state) {
    if (loads) {
      the<InventoryManager>().LoadInventory();
      the<StorageManager>().LoadStorage();
      the<EquipmentManager>().LoadEquipment();
    } else {
      Files::Write("bench", the<InventoryManager>().GetSaveInventoryStringWithOrvaskCloud());
      CommitStorage();
    }
  }
  state.counters["items"] = the<InventoryManager>().GetCurInvenNum(), state.counters["limit"] = loads ? 50 : 5;   // ms
}
BENCHMARK(Saves)->ArgName("loads")->Arg(1)->Arg(0)->Unit(benchmark::kMillisecond);
}   // namespace
