// Up to three quests, one of each level: what to kill or collect in which tower, how far it is, and the reward.
// A level without a quest has an offer; the board (QuestUI) shows both.
#pragma once
#include <memory>
#include <optional>
#include <string>
#include <vector>
#include "platform/objects/enum_names.h"
#include "platform/objects/news.h"
#include "platform/objects/scene.h"

class ItemInfo;
enum class ItemCode : int;
NAMED_ENUM(QuestType, none, killedMonster, killedSpMonster, gettedEvilStone, killedMiddleBoss, killedBoss, killedEliteMonster);

struct QuestMark {   // over the quest giver: 0 none, 1 offers wait, 2 a quest is complete
  int kind;
};

class QuestManager : public Component {
 public:
  using QuestType = ::QuestType;
  enum QuestLevel { easy, normal, hard };
  static constexpr int maxQuestListNum = 3;
  struct Quest {
    QuestLevel level = easy;   // also its place in the save
    QuestType type = QuestType::none;
    int tower = 0, difficult = 0;   // where it counts
    int curNum = 0, maxNum = 0;
    ItemCode reward{};
    std::shared_ptr<ItemInfo> rewardItemInfo;   // to show; equipment is rolled anew when it is claimed
    bool Done() const { return curNum >= maxNum; }
    bool IsHere() const;   // it counts on the floor where the hero is
  };

  // ---- asking. What there is none of is none.
  bool IsQuestExists(QuestLevel level) { return GetQuestWithLevel(level); }
  int GetQuestStatus(QuestLevel level);   // 0 no quest, 1 on its way, 2 complete
  Quest* GetQuestWithLevel(QuestLevel level) { return Find(questList, level); }
  Quest* GetReadyQuestWithLevel(QuestLevel level) { return Find(questReadyList, level); }
  std::shared_ptr<ItemInfo> GetQuestRewardInfo(QuestLevel level);
  int64_t GetGoldNum(QuestLevel level);
  int GetVyreNum(QuestLevel level);
  int GetTotalEvilStoneNum(ItemCode stone);   // in the bag and in the warehouse
  std::string GetLevelText(QuestLevel level);
  std::string GetQuestContentsText(const Quest& quest);
  bool GetOffEvilStoneMission() const { return offEvilStoneMission; }

  // ---- offers
  void SetAllQuestReadyList();   // at each tower floor
  void RefreshQuestReadyList(QuestLevel level);
  bool SetQuestWithLevel(QuestLevel level);   // takes the offer
  void ChangeOffEvilStoneMission();           // whether evil stones are asked for

  // ---- quests
  void PlusQuestCurNum(int dif, int tower, QuestType type, int p);
  void SetQuestCurNum(int dif, int tower, QuestType type, int setNum);
  bool GetRewardCompleteQuest(QuestLevel level);
  bool GiveUpNowQuest(QuestLevel level);
  void SetInfoWithCloud();   // reads the stored quests again
  void AllQuestSet();        // shows them all again

 protected:
  void Wake() override;

 private:
  using List = std::vector<Quest>;
  static Quest* Find(List& list, QuestLevel level);
  void SetQuestReadyList(QuestLevel level);
  QuestType RollType(QuestLevel level) const;
  void Progressed(Quest& quest);
  void PayEvilStones(const Quest& quest);
  bool GiveItem(Quest& quest);
  void End(QuestLevel level);    // claimed or given up
  void SetMark(int otherwise);   // over the quest giver: 2 while a quest is complete

  List questList, questReadyList;
  bool offEvilStoneMission = true;
};

struct QuestChanged {
  QuestManager::QuestLevel level;
  enum { Taken, Counted, Complete, Ended } how;
};
