// Up to three quests, one of each level: what to kill or collect in which tower, how far it is, and the reward.
#pragma once
#include "platform/enum_names.h"
#include "platform/scene.h"

enum class ItemCode : int;
NAMED_ENUM(QuestType, none, killedMonster, killedSpMonster, gettedEvilStone, killedMiddleBoss, killedBoss, killedEliteMonster);

class QuestManager : public Component {
 public:
  using QuestType = ::QuestType;
  void SetAllQuestReadyList();                            // new offers, at each tower floor
  void PlusQuestCurNum(int dif, int tower, QuestType type, int p);
  void SetQuestCurNum(int dif, int tower, QuestType type, int setNum);
  int GetTotalEvilStoneNum(ItemCode stone);               // in the bag and in the warehouse
  void SetInfoWithCloud();                                // reads the stored quests again
  void AllQuestSet();                                     // shows them all again
};
