/*
 * Runs the missions of three levels, with one offer and one accepted quest per level at most.
 * SetQuestReadyList rolls an offer, SetQuestWithLevel moves it to questList and stores it, and the
 * two CurNum methods count it up through Progressed. GetRewardCompleteQuest pays and
 * GiveUpNowQuest doesn't; both go through End, which rolls the next offer. Only accepted quests
 * are saved, while offers live in memory. Listeners hear of it through QuestChanged and QuestMark.
 * After SetInfoWithCloud the offers are gone and nobody has been told, so SetAllQuestReadyList and
 * AllQuestSet have to follow.
 */
#include "hero/quest_manager.h"
#include <algorithm>
#include "core/colored.h"
#include "core/message_popup_ui.h"
#include "core/reward_levels.h"
#include "core/scaling_tables.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "platform/objects/texts.h"

using Item = ItemCode;
using Quest = QuestManager::Quest;
constexpr int kTowers = StageManager::towerNum;

// The stones' codes run through the towers of one difficulty, then the next: tower 2 on difficulty
// 1 is kTowers + 2 after EvilStone00.
static Item EvilStone(const Quest& quest) { return Item::EvilStone00 + (quest.tower + kTowers * quest.difficult); }

// The pointer leads into the list itself, so don't use it once that entry has been erased. Null if
// the level has none.
Quest* QuestManager::Find(List& list, QuestLevel level) {
  auto found = std::ranges::find(list, level, &Quest::level);
  return found == list.end() ? nullptr : &*found;
}

// ---- what is stored of a quest, under keys that end in its level
static std::string Key(const char* name, int level) { return std::string(name) + "0" + std::to_string(level); }
// Of the reward only the item's code is kept; its rolled ItemInfo is made again on loading.
static void Store(int slot, const Quest& quest) {
  const std::pair<const char*, int> values[] = {{"QuestType", static_cast<int>(quest.type)},
                                                {"QuestLevel", quest.level},
                                                {"QuestTower", quest.tower},
                                                {"QuestCurNum", quest.curNum},
                                                {"QuestMaxNum", quest.maxNum},
                                                {"QuestReward", static_cast<int>(quest.reward)},
                                                {"QuestTowerDifficult", quest.difficult}};
  for (auto& [name, value] : values) Preferences::SetInt(Key(name, slot), value);
}

// Equipment is as good as what the player has reached in that tower.
static int RewardLevel(const Quest& quest) {
  using S = StageManager;
  if (ItemInfo::GetItemType(quest.reward) != ItemType::Equipment) return 1;
  int before = S::towerAccumFloor[quest.tower] + quest.difficult * S::levelsPerDifficulty;
  int first = before + 1, belowTop = before + S::towerMaxFloor[quest.tower] - 1;
  int reached = StageManager::StoredHighLevel();
  // With 20 floors before a tower of 10 on difficulty 0, first is 21 and belowTop 29: a player who
  // reached 5 gets 21, 25 stays 25, and 40 gets 29.
  return CompressLevel(StretchLevel(reached <= first ? first : std::min(reached, belowTop), quest.difficult));
}
static void RollReward(Quest& quest) { quest.rewardItemInfo = ItemInfo::New(RewardLevel(quest), quest.reward, 1); }

void QuestManager::Wake() {
  SetInfoWithCloud();
  // With nothing stored, evil stone missions are off.
  offEvilStoneMission = Preferences::GetBool("OffEvilStoneMission", true);
}

void QuestManager::SetInfoWithCloud() {
  questList.clear();
  questReadyList.clear();
  for (int slot = 0; slot < maxQuestListNum; ++slot) {
    // Limits what a damaged save can hold, since type, tower and difficulty are later used to
    // index tables.
    auto stored = [&](const char* name, int most) { return std::clamp(Preferences::GetInt(Key(name, slot)), 0, most); };
    Quest quest{static_cast<QuestLevel>(slot),
                static_cast<QuestType>(stored("QuestType", static_cast<int>(QuestType::killedEliteMonster)))};
    if (quest.type == QuestType::none) continue;
    quest.tower = stored("QuestTower", kTowers - 1), quest.difficult = stored("QuestTowerDifficult", StageManager::DifficultLvMax - 1);
    quest.curNum = stored("QuestCurNum", INT32_MAX), quest.maxNum = stored("QuestMaxNum", INT32_MAX);
    quest.reward = static_cast<Item>(Preferences::GetInt(Key("QuestReward", slot)));
    // An unknown item code becomes gold, so that the quest can still be paid out.
    if (ItemInfo::GetItemType(quest.reward) == ItemType::Unknown) quest.reward = Item::GoldSet0;
    RollReward(quest);
    questList.push_back(std::move(quest));
  }
}

// ---- offers
void QuestManager::SetAllQuestReadyList() {
  // Old offers go first, or their types would count as taken when the new ones are rolled.
  questReadyList.clear();
  for (auto level : {easy, normal, hard})
    if (!IsQuestExists(level)) SetQuestReadyList(level);
}

void QuestManager::RefreshQuestReadyList(QuestLevel level) {
  // Frees the old offer's type as well, so the new offer may be of the same type again.
  std::erase_if(questReadyList, [&](auto& offer) { return offer.level == level; });
  SetQuestReadyList(level);
}

QuestType QuestManager::RollType(QuestLevel level) const {
  auto& stages = the<StageManager>();
  if (level != hard) {
    constexpr std::array types{QuestType::killedMonster,   QuestType::killedMonster,   QuestType::killedSpMonster,
                               QuestType::killedSpMonster, QuestType::gettedEvilStone, QuestType::killedEliteMonster};
    QuestType type = types[RandomInt(0, 6)];
    // With evil stones switched off their entry goes to killedEliteMonster, which then holds two
    // of the six, as many as each of the first two types.
    return type == QuestType::gettedEvilStone && offEvilStoneMission ? QuestType::killedEliteMonster : type;
  }
  // The other world is asked about first, so the floor doesn't matter there. On floor 1 one roll
  // in four is a boss, on the top floor two in three, elsewhere one in two.
  bool boss = stages.nowStatusInOtherWorld ? RandomInt(0, 2) == 0
              : stages.tower.floor == 1    ? RandomInt(0, 4) == 3
              : stages.IsTopFloor()        ? RandomInt(0, 3) < 2
                                           : RandomInt(0, 2) == 0;
  return boss ? QuestType::killedBoss : QuestType::killedMiddleBoss;
}

void QuestManager::SetQuestReadyList(QuestLevel level) {
  // No two quests or offers should share a type. After 100 rolls the last type is kept even if
  // taken, so the loop ends.
  auto taken = [&](QuestType type) {
    auto same = [&](const Quest& quest) { return quest.type == type; };
    return std::ranges::any_of(questList, same) || std::ranges::any_of(questReadyList, same);
  };
  Quest offer{level};
  int tries = 0;   // a broken save may hold every type
  do offer.type = RollType(level);
  while (taken(offer.type) && ++tries < 100);

  // by type: easy, normal, hard
  constexpr int numbers[][3] = {{}, {400, 800, 0}, {45, 90, 0}, {50, 100, 0}, {0, 0, 4}, {0, 0, 2}, {10, 20, 0}};
  // A 0 stands where RollType gives no such pairing: easy and normal don't roll the two boss
  // types, and hard rolls nothing else.
  offer.maxNum = numbers[static_cast<int>(offer.type)][level];
  auto& stages = the<StageManager>();
  offer.tower = stages.GetTowerType(false), offer.difficult = stages.GetDifficultLevelTower();
  constexpr std::array families{Item::Bow0000, Item::Armor0000, Item::Head0000, Item::Shoes0000, Item::Ring0000, Item::Earring0000};
  // Hard gives gear, the others gold or Vyre. The set's code doesn't fix the sum, which is worked
  // out again when it is paid.
  if (level == hard) offer.reward = Gear(families[RandomInt(0, 6)], Unique, offer.tower);
  else if (RandomInt(0, 3) == 0) offer.reward = GetGoldNum(level) > 9999 ? Item::GoldSet1 : Item::GoldSet0;
  else offer.reward = GetVyreNum(level) > 19 ? Item::VyreSet1 : Item::VyreSet0;
  // Stones already held count from the start, so such an offer may be complete when it is
  // accepted.
  if (offer.type == QuestType::gettedEvilStone) offer.curNum = GetTotalEvilStoneNum(EvilStone(offer));
  RollReward(offer);
  questReadyList.push_back(std::move(offer));
  Tell(QuestMark{1});
}

bool QuestManager::SetQuestWithLevel(QuestLevel level) {
  Quest* offer = GetReadyQuestWithLevel(level);
  if (!offer || IsQuestExists(level)) return false;
  // Stored before the move below, which may leave the offer without its contents.
  Store(level, *offer);
  questList.push_back(std::move(*offer));
  std::erase_if(questReadyList, [&](auto& one) { return one.level == level; });
  Tell(QuestChanged{level, QuestChanged::Taken});
  Inform("QuestUI/GetMission");
  // While offers remain and no quest is done, the mark stays as it was.
  if (questReadyList.empty() || std::ranges::any_of(questList, &Quest::Done)) SetMark(0);
  return true;
}

void QuestManager::ChangeOffEvilStoneMission() {
  // Affects later rolls only; offers and quests already there keep their type.
  offEvilStoneMission = !offEvilStoneMission;
  Preferences::SetBool("OffEvilStoneMission", offEvilStoneMission);
}

// ---- progress
void QuestManager::PlusQuestCurNum(int dif, int tower, QuestType type, int p) {
  for (Quest& quest : questList) {
    if (quest.type != type || quest.difficult != dif || quest.tower != tower) continue;
    // A done quest is announced again but no longer counted, so Complete isn't repeated from here.
    if (quest.Done()) Tell(QuestChanged{quest.level, QuestChanged::Counted});
    else {
      // The sum isn't cut at maxNum: 398 of 400 plus 5 is kept as 403.
      quest.curNum += p;
      Progressed(quest);
    }
  }
}
void QuestManager::SetQuestCurNum(int dif, int tower, QuestType type, int setNum) {
  for (Quest& quest : questList)
    if (quest.type == type && quest.difficult == dif && quest.tower == tower) {
      // Replaces the count even on a done quest, so it can also fall.
      quest.curNum = setNum;
      Progressed(quest);
    }
}

void QuestManager::Progressed(Quest& quest) {
  // Only the count is saved, as the other stored values don't change once the quest is accepted.
  Preferences::SetInt(Key("QuestCurNum", quest.level), quest.curNum);
  Tell(QuestChanged{quest.level, QuestChanged::Counted});
  if (!quest.Done()) return;
  Tell(QuestChanged{quest.level, QuestChanged::Complete});
  SetMark(0);
}

// ---- the end of a quest
bool QuestManager::GetRewardCompleteQuest(QuestLevel level) {
  Quest* quest = GetQuestWithLevel(level);
  if (!quest || !quest->Done()) return false;
  bool stones = quest->type == QuestType::gettedEvilStone;
  // Stones may have been spent since the last count, so those in bag and storage are counted
  // afresh.
  if (stones && GetTotalEvilStoneNum(EvilStone(*quest)) < quest->maxNum) return false;
  // An offset of 0 to 2 is gold, 3 to 5 Vyre; a negative or larger one is an item.
  int gold = quest->reward - Item::GoldSet0;   // three codes for gold, three for Vyre
  bool money = gold >= 0 && gold < 6;
  // The item comes before the payment of stones, so a full bag costs none and leaves the quest
  // open.
  if (!money && !GiveItem(*quest)) return false;
  if (stones) PayEvilStones(*quest);
  if (money) {
    auto hero = FindInScene("Player")->Get<PlayerInfo>();
    // Must happen before End: both sums use the quest's own tower and difficulty, and once it is
    // erased they would use the hero's place.
    gold < 3 ? hero->GetGolds(GetGoldNum(level)) : hero->GetVyres(GetVyreNum(level));
  }
  End(level);
  return true;
}

void QuestManager::PayEvilStones(const Quest& quest) {   // from the bag first
  auto& bag = the<InventoryManager>();
  Item stone = EvilStone(quest);
  int fromBag = std::min(bag.GetItemAmountNum(stone), quest.maxNum);
  if (fromBag > 0) bag.UseMaterialItem(stone, fromBag);
  // If 50 are needed and the bag has 30, storage gives 20. The caller has checked that the total
  // is enough.
  the<StorageManager>().TakeFromAll(stone, quest.maxNum - fromBag);
}

bool QuestManager::GiveItem(Quest& quest) {
  auto& bag = the<InventoryManager>();
  if (bag.IsFull()) {
    Refuse("Inventory/InventoryIsFull");
    return false;
  }
  // Rolled anew, so gear matches the level reached by now and not the one at the time of the
  // offer.
  RollReward(quest);
  bag.GetItem(quest.rewardItemInfo, true);
  Praise("QuestUI/RewardOk");
  return true;
}

bool QuestManager::GiveUpNowQuest(QuestLevel level) {
  if (!IsQuestExists(level)) return false;
  End(level);
  Inform("QuestUI/GiveUp");
  return true;
}

void QuestManager::End(QuestLevel level) {
  // Erased before the new offer is rolled, so that this quest's type is free again and the offer's
  // sums use the hero's present place.
  std::erase_if(questList, [&](auto& quest) { return quest.level == level; });
  Store(level, {});
  SetMark(0);
  SetQuestReadyList(level);
  Tell(QuestChanged{level, QuestChanged::Ended});
}

// A done quest outranks the caller's value and always gives 2.
void QuestManager::SetMark(int otherwise) { Tell(QuestMark{std::ranges::any_of(questList, &Quest::Done) ? 2 : otherwise}); }

// ---- answers
int QuestManager::GetQuestStatus(QuestLevel level) {
  const Quest* quest = GetQuestWithLevel(level);
  // 0 is no accepted quest, even if there is an offer; 1 is under way, 2 done.
  return !quest ? 0 : quest->Done() ? 2 : 1;
}

std::shared_ptr<ItemInfo> QuestManager::GetQuestRewardInfo(QuestLevel level) {
  const Quest* quest = GetQuestWithLevel(level);
  // An offer's reward shows only while no quest of that level is accepted; with neither the result
  // is null.
  if (!quest) quest = GetReadyQuestWithLevel(level);
  return quest ? quest->rewardItemInfo : nullptr;
}

static std::pair<int, int> PlaceOf(const Quest* quest) {
  auto& stages = the<StageManager>();
  // Without an accepted quest the hero's present place counts, which is also where a new offer
  // would be set.
  return quest ? std::pair{quest->tower, quest->difficult} : std::pair{stages.GetTowerType(false), stages.GetDifficultLevelTower()};
}

int64_t QuestManager::GetGoldNum(QuestLevel level) {
  if (level >= hard) return 0;
  auto [tower, difficult] = PlaceOf(GetQuestWithLevel(level));
  int stage = the<StageManager>().GetStageLevel();
  double base = level == easy ? stage * 115 + 400 : stage * 195 + 660;
  constexpr std::array more{1., 1.35, 2.025, 3.24, 5.508, 13.77, 24.786, 44.6148};
  double plain = std::trunc(ScalingTables::TowerValue(tower + kTowers * difficult) * base * 0.9);
  // Easy at stage level 10 has a base of 1550. With a tower value of 1 that makes 1395, and on
  // difficulty 1 it is 1883 after the cut. The stage level is read at each call, so the sum can
  // change while the quest runs.
  return static_cast<int64_t>(plain * more.at(difficult));
}

int QuestManager::GetVyreNum(QuestLevel level) {
  if (level >= hard) return 0;
  auto [tower, difficult] = PlaceOf(GetQuestWithLevel(level));
  struct Row {   // of the tower's number; easy and normal
    float share[2];
    int plus[2];
  };
  constexpr Row rows[] = {{{1, 2}, {6, 12}},
                          {{0.50001f, 1}, {19, 38}},
                          {{0.25001f, 0.50001f}, {27, 51}},
                          {{0.25001f, 0.50001f}, {31, 58}},
                          {{0.25001f, 0.50001f}, {35, 65}},
                          {{0.10001f, 0.20001f}, {39, 72}}};
  // The table has rows for difficulties 0 to 5 only. From 6 on the tower no longer counts:
  // difficulty 7 gives 42 on easy and 77 on normal.
  if (difficult >= 6) return level == easy ? difficult + 35 : 2 * difficult + 63;
  // The product is cut before the fixed part is added: tower 3 on difficulty 1 gives 1 + 19 = 20
  // on easy and 3 + 38 = 41 on normal.
  return static_cast<int>(static_cast<float>(tower) * rows[difficult].share[level]) + rows[difficult].plus[level];
}

int QuestManager::GetTotalEvilStoneNum(Item stone) {
  return the<InventoryManager>().GetItemAmountNum(stone) + the<StorageManager>().AmountInAll(stone);
}

// ---- texts: violet for the stage the hero is at, red for another one
bool QuestManager::Quest::IsHere() const {
  auto& stages = the<StageManager>();
  return tower == stages.GetTowerType(false) && difficult == stages.GetDifficultLevel();
}
static std::string InRed(const std::string& text) { return Colored("F14E4B", text); }

std::string QuestManager::GetLevelText(QuestLevel level) {
  constexpr std::array keys{"BeginnerMission", "IntermediateMission", "AdvancedMission"};
  std::string text = Say("QuestUI", keys.at(level));
  const Quest* quest = GetQuestWithLevel(level) ? GetQuestWithLevel(level) : GetReadyQuestWithLevel(level);
  // With neither a quest nor an offer the text is red as well.
  return quest && quest->IsHere() ? text : InRed(text);
}

std::string QuestManager::GetQuestContentsText(const Quest& quest) {
  std::string tower = StageManager::GetTowerName(static_cast<TowerType>(quest.tower), quest.difficult, true);
  std::string text = Filled(Say("QuestUI", NameOf(quest.type)), "TARGET0", quest.IsHere() ? Colored("9E7BF3", tower) : InRed(tower));
  // The count goes on a line of its own, as in "( 12 / 400 )".
  return text + "\n( " + std::to_string(quest.curNum) + " / " + std::to_string(quest.maxNum) + " )";
}

void QuestManager::AllQuestSet() {
  for (const Quest& quest : questList) {
    // Repeats the state for listeners that missed the earlier messages: Taken for each accepted
    // quest, then Complete for those that are done.
    Tell(QuestChanged{quest.level, QuestChanged::Taken});
    if (quest.Done()) Tell(QuestChanged{quest.level, QuestChanged::Complete});
  }
  SetMark(questReadyList.empty() ? 0 : 1);
}

COMPONENT(QuestManager, FIELDS(), OPERATIONS());
