/*
 * Runs a timed fight. SetRegenOn reads the bonuses, fills the clock and starts two routines:
 * StartCounting takes the time down, MonsterRegenRoutine sends waves while regenOn and counter
 * allow. The listeners from Wake feed offered seconds and taken rewards into the same counter and
 * result. When time is up, StartCounting goes on to EndSlimeDungeon, which completes the result
 * and sends it out with Tell.
 */
#include "stages/slime_monster_regen_system.h"
#include <algorithm>
#include <cstdio>
#include "core/directions.h"
#include "core/message_popup_ui.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "hero/loot/drop_item_info.h"
#include "hero/loot/plus_second_item.h"
#include "items/item_list.h"
#include "monsters/monster_manager.h"
#include "monsters/slime_run_choice.h"
#include "platform/drawing/animator.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/texts.h"

COMPONENT(SlimeMonsterRegenSystem, FIELDS(), OPERATIONS());

static constexpr ivec2 kRoom{0, 0};

void SlimeMonsterRegenSystem::Wake() {
  Listen<TimeOffered>(*this, [](SlimeMonsterRegenSystem& run, const TimeOffered& offer) {
    // A refused item is restored, so it can be offered again.
    bool taken = run.ValidateAndAddTime(offer.item->seconds);
    taken ? offer.item->DisableItem(true) : offer.item->RestoreItem();
  });
  Listen<RewardTaken>(*this, [](SlimeMonsterRegenSystem& run, const RewardTaken& reward) {
    run.AddEarnedItem(reward.item->item, ItemList::Pieces(*reward.item));
  });
  clock->SetActive(true);
}
void SlimeMonsterRegenSystem::Destroyed() {
  if (auto shown = FindInScene("Canvas/NormalPanel/MapCounter")) shown->SetActive(false);
}

void SlimeMonsterRegenSystem::SetRegenOn() {
  using enum SlimeRunChoice::PlusDungeonOption;
  auto& options = the<SlimeRunChoice>();
  auto& hero = the<PlayerInfo>();
  // The multipliers are percentages and the drop bonus a fraction: an option of 25 gives 125 here
  // and 0.25 below.
  expMul100 = 100 + options.GetPlusDungeonOption(Exp), goldMul100 = 100 + options.GetPlusDungeonOption(Gold);
  dropPer = options.GetPlusDungeonOption(Drop) * 0.01, vyreLv = options.GetPlusDungeonOption(Vyre);
  // Emptied first, so nothing earned in an earlier run is counted again.
  result = {};
  result.startLevel = hero.GetLevel(), result.startExpPer = hero.GetExpPer();
  result.maxTime = 30 + options.GetPlusDungeonOption(Time);
  counter = static_cast<float>(result.maxTime);
  regenOn = true;
  ShowTime();
  StartCounting();
  MonsterRegenRoutine();
}

// ---- the clock
void SlimeMonsterRegenSystem::ShowTime() const {
  char text[16];
  // Padded to five characters: 7.5 shows as 07.50.
  std::snprintf(text, sizeof text, "%05.2f", counter);
  countTx->text = text;
}
Routine SlimeMonsterRegenSystem::StartCounting() {
  co_await Seconds(0.6f);
  for (double last = GameTime(); regenOn && counter > 0;) {
    co_await NextStep();
    double now = GameTime();
    // last moves on with each step, so exactly the game time that has passed is taken off, and the
    // clock never drops below 0.
    counter = std::max(counter - static_cast<float>(now - std::exchange(last, now)), 0.f);
    ShowTime();
  }
  counter = 0, regenOn = false;
  ShowTime();
  auto& stages = the<StageManager>();
  Praise("Stage/SlimeWorldFinish", StageManager::GetTowerName(stages.other.type, 0, false));
  co_await Seconds(3.5f);
  clock->SetActive(false);
  co_await Seconds(0.5f);
  EndSlimeDungeon();
}
void SlimeMonsterRegenSystem::ForceExitRegen() {
  regenOn = false;
  // Clearing regenOn alone would only end the counting loop; the routine would then go on to the
  // praise and the result.
  Stop("StartCounting");
  Stop("MonsterRegenRoutine");
}
void SlimeMonsterRegenSystem::EndSlimeDungeon() {
  // At the normal end regenOn is already false, so StartCounting, which is calling, is not stopped
  // halfway.
  if (regenOn) ForceExitRegen();
  auto& hero = the<PlayerInfo>();
  result.endLevel = hero.GetLevel(), result.endExpPer = hero.GetExpPer();
  Tell(result);
}

void SlimeMonsterRegenSystem::SetPlusSecItem(int seconds, vec2 place) {
  for (auto& one : object().AllInChildren<PlusSecondItem>())
    if (one->seconds == seconds && !one->object().ActiveSelf()) return one->SettingPlusSeconds(place);
}
bool SlimeMonsterRegenSystem::ValidateAndAddTime(int seconds) {
  if (seconds < 1 || seconds > 7) return false;
  // Late, but a valid amount: true makes the listener treat the item as taken, though no time is
  // added.
  if (!regenOn || counter <= 0) return true;
  counter += static_cast<float>(seconds), result.maxTime += seconds;
  ShowTime();
  plusTimeTx->text = std::to_string(seconds) + Say("Informations/Sec");
  plusTimeTx->Get<Animator>()->SetTrigger("Up");
  return true;
}

void SlimeMonsterRegenSystem::AddEarnedItem(ItemCode item, int count) {
  auto same = std::ranges::find(result.earnedItems, item, &std::pair<ItemCode, int>::first);
  if (same != result.earnedItems.end()) same->second += count;
  else result.earnedItems.emplace_back(item, count);
}

// ---- the slimes: the fuller the room, the fewer come
Routine SlimeMonsterRegenSystem::MonsterRegenRoutine() {
  co_await Seconds(0.3f);
  while (true) {
    co_await Seconds(0.8f);
    if (!regenOn || counter <= 0) co_return;
    // No wave comes in the last 3 seconds, but the loop goes on, since a pick-up can lift the
    // clock above 3 again.
    if (counter >= 3) SpawnWave();
  }
}
struct WaveSize {   // monsters in the room, how many more come
  int upTo, least, most;
};
// The first band that fits wins, so bands must be listed by rising upTo: 119 there gives 34 to 39,
// 120 gives 22 to 25. RandomInt leaves out its upper bound, hence the + 1.
static int Batch(std::initializer_list<WaveSize> bands, int there) {
  for (auto& band : bands)
    if (there <= band.upTo) return RandomInt(band.least, band.most + 1);
  return 0;
}
void SlimeMonsterRegenSystem::SpawnWave() const {
  constexpr int full = 429, mostNormal = 400;
  auto& monsters = the<MonsterManager>();
  int there = monsters.GetNowAmountMonsterNum(kRoom);
  if (there > full) return;
  // Normal ones fill the room to 400 at most: with 398 there, a batch of 4 to 7 is cut to 2, and
  // above 400 none come.
  int normal = std::max(std::min(Batch({{119, 34, 39}, {209, 22, 25}, {319, 10, 12}, {full, 4, 7}}, there), mostNormal - there), 0);
  for (int n = 0; n < normal; ++n) monsters.CreateNormalMonsterTargetPos(kRoom, GetValidSpawnPosition(14, 32), false);
  // Chosen by the count after the normal ones: 100 there and 36 new make 136, so 10 special ones
  // follow.
  int special = Batch({{139, 10, 10}, {209, 6, 9}, {319, 2, 3}, {full, 1, 2}}, there + normal);
  for (int n = 0; n < special; ++n) {
    vec2 place = GetValidSpawnPosition(16, 34);
    // True for 90 to 99, one time in ten.
    monsters.CreateSpecialMonsterTargetPos(kRoom, place, RandomInt(0, 100) > 89);
  }
}
vec2 SlimeMonsterRegenSystem::GetValidSpawnPosition(float minDist, float maxDist) const {   // on a ring around the hero
  auto& dungeon = the<DungeonGenerationSystem>();
  vec2 low = dungeon.GetRoomAreaMinPos(kRoom), high = dungeon.GetRoomAreaMaxPos(kRoom), place{0};
  for (int tries = 0; tries < 11; ++tries) {
    vec2 way = Towards(RandomFloat(0, 360));
    place = the<PlayerInfo>().object().Position() + way * RandomFloat(minDist, maxDist);
    // A place that clamping leaves unchanged lies inside the room.
    if (glm::clamp(place, low, high) == place) break;
  }
  // After 11 misses the last place is pulled to the room's edge, which may be nearer to the hero
  // than minDist.
  return glm::clamp(place, low, high);
}
