// The quests on the main screen: a row each, the latest news last.
#include "core/colored.h"
#include "core/sound_effect_manager.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/texts.h"
#include "screens/town/portal_ui.h"
#include "screens/town/quest_ui.h"

using Quest = QuestManager::Quest;

// Null when the level has no quest; whoever calls it has to check.
static Quest* QuestOf(int level) { return the<QuestManager>().GetQuestWithLevel(static_cast<QuestManager::QuestLevel>(level)); }
// The level is the last character of the row's name, so a name ending in 3 gives 3. Rows change
// places, and this finds the level again from a place; names must end in a single digit.
static int LevelOf(const Object& row) { return row.name.back() - '0'; }

void QuestUI::SetQuickQuestInfo(int level) {
  Object& row = rows[level];
  // Must come before the hiding below, which goes by place: with 5 rows and 3 viewed, places 0 and
  // 1 are hidden, and the newest row must not stand there. When all are viewed, the order is left
  // alone.
  if (quickQuestViewCnt < viewQuestNum) row.MoveToLast();
  row.SetActive(true);
  for (int position = 0; position < viewQuestNum - quickQuestViewCnt; ++position) RowAt(position).SetActive(false);
  if (Quest* quest = QuestOf(level)) row.Find("Text")->Get<Text>()->text = the<QuestManager>().GetQuestContentsText(*quest);
  row.Get<Animator>()->SetTrigger("on");
}

void QuestUI::ChangeQuickQuestView() {
  int shown = 0;
  // Goes from the last place upwards, since the latest news stands there. A row without a quest is
  // hidden and uses up no place: with 5 rows, 2 viewed and the last one empty, places 3 and 2
  // show.
  for (int position = viewQuestNum - 1; position >= 0; --position) {
    Object& row = RowAt(position);
    bool on = shown < quickQuestViewCnt && QuestOf(LevelOf(row));
    row.SetActive(on);
    shown += on;
  }
  quickCount->object().SetActive(shown > 0);
  // This is the number the player chose, which can be higher than the number of rows that show.
  quickCount->Find("Text")->Get<Text>()->text = std::to_string(quickQuestViewCnt);
}

void QuestUI::ResetQuickOrder(int level) {
  for (int i = 0; i < viewQuestNum; ++i)
    if (LevelOf(RowAt(i)) != level) rows[i].MoveToLast();
}

// The number stays between 1 and viewQuestNum, so at least one row may show. It is stored at once,
// and the rows are then laid out from it.
void QuestUI::ChangeQuickQuestViewCnt() {
  quickQuestViewCnt = (quickQuestViewCnt + 1) % viewQuestNum + 1;
  Preferences::SetInt("QuickQuestViewCnt", quickQuestViewCnt);
  ChangeQuickQuestView();
  the<SoundEffectManager>().UseButtonSound();
}

void QuestUI::SetNotify(int level, bool on) { rows[level].Find("Text/Notify")->SetActive(on); }

void QuestUI::SetQuickQuestRewardImage(int level) {
  if (Quest* quest = QuestOf(level)) rows[level].Find("Image")->Get<Image>()->picture = quest->rewardItemInfo->GetItemPath();
}

void QuestUI::ChangeQuickQuestPanelColor(int level) {
  constexpr glm::vec4 done{0.1981132f, 0.1981132f, 0.1488964f, 0.4588235f}, here{0.04705882f, 0.04705882f, 0.04705882f, 0.4588235f};
  constexpr glm::vec4 elsewhere{0.2075472f, 0, 0, 0.4588235f};
  // Done is asked first, so a complete quest has the same colour in whichever tower the hero is.
  if (Quest* quest = QuestOf(level)) rows[level].Get<Image>()->color = quest->Done() ? done : quest->IsHere() ? here : elsewhere;
}

void QuestUI::ChangeQuickQuestInfoWithStage() {
  // In another world the rows keep the text and colour they had.
  if (the<StageManager>().nowStatusInOtherWorld) return;
  for (int level = 0; level < viewQuestNum; ++level)
    if (Quest* quest = QuestOf(level); quest && !quest->Done()) {
      rows[level].Find("Text")->Get<Text>()->text = the<QuestManager>().GetQuestContentsText(*quest);
      ChangeQuickQuestPanelColor(level);
    }
}

// ---- a row is touched: a complete quest is claimed, one of another tower given up or gone to
void QuestUI::ClickQuickQuestBt(int level) {
  // Kept because the popup's buttons pass no level: cancelling, opening the board and asking for
  // the quest's tower all go by it.
  selectedQuickQuestNum = level;
  Quest* quest = QuestOf(level);
  if (!quest) return;
  the<SoundEffectManager>().UseButtonSound();
  // An unfinished quest of this very tower needs no decision: its row only plays its animation,
  // and the game runs on.
  if (!quest->Done() && quest->IsHere()) return rows[level].Get<Animator>()->SetTrigger("on");

  Ref<Object> popup = quickPopup->Find("Popup");
  auto write = [&](const char* path, const std::string& text) { popup->Find(path)->Get<Text>()->text = text; };
  if (quest->Done()) {
    write("Text_Title", Say("QuestUI", "QuestComplete"));
    write("Text_Info", Say("QuestUI", "QuestCompleteQuestion"));
    FillRewardBox(*popup->Find("RewardAndGetQuestBt/ItemBox"), level);
  } else {
    std::string tower = StageManager::GetTowerName(static_cast<TowerType>(quest->tower), quest->difficult, true);
    write("Text_Title", Colored("F8453A", Say("QuestUI", "QuestImpossible")));
    write("Text_Info", Filled(Say("QuestUI", "QuestImpossibleQuestion"), "TARGET0", tower));
    write("MoveTowerBt/Text", Filled(Say("QuestUI", "MoveToTower"), "TARGET0", tower));
  }
  // The popup serves both cases: claiming shows one button, an impossible quest the other two.
  // Both sides are set each time, as the last use may have left the opposite.
  popup->Find("RewardAndGetQuestBt")->SetActive(quest->Done());
  for (const char* button : {"GiveUpAndGetQuestBt", "MoveTowerBt"}) popup->Find(button)->SetActive(!quest->Done());
  quickQuestCheckPanelOn = true;
  quickPopup->object().SetActive(true);
  PauseGame(true);
}

// The one way out of this popup that lets the game run again by itself; the other two hand the
// pause on to the next panel.
void QuestUI::CancelQuickQuestPopup() {
  quickQuestCheckPanelOn = false;
  quickPopup->object().SetActive(false);
  PauseGame(false);
  rows[selectedQuickQuestNum].Get<Animator>()->SetTrigger("on");
  the<SoundEffectManager>().UseButtonSound();
}

// The board opens with this quest alone; the game stays paused until it closes.
void QuestUI::QuickOneQuestPopupAndClickFunction() {
  quickQuestCheckPanelOn = false;
  quickPopup->object().SetActive(false);
  if (giveUpQuestPanelOn) SetGiveUpQuestPanel(false);
  panelOn = true;
  board->object().SetActive(true);
  for (int level = 0; level < viewQuestNum; ++level)
    if (level == selectedQuickQuestNum) {
      popups[level].Find("Button_Close")->SetActive(true);
      SetQuestPopups(level);
    } else {
      popups[level].SetActive(false);
    }
  // Comes last, when the board is open and this quest's popup has been filled.
  ClickButton(selectedQuickQuestNum);
}

void QuestUI::QuickMoveTowerBt() {
  // Time isn't started again here: the portal panel opens over a game that is still paused.
  quickQuestCheckPanelOn = false;
  quickPopup->object().SetActive(false);
  the<PortalUI>().portalType = PortalUI::QuestTower;
  the<PortalUI>().PortalPanelOn(true);
}

StageManager::Tower QuestUI::GetNowSelectedQuestTower() {
  Quest* quest = QuestOf(selectedQuickQuestNum);
  // Without a quest the type is None, which callers have to expect.
  return quest ? StageManager::Tower{static_cast<TowerType>(quest->tower), 0, quest->difficult} : StageManager::Tower{TowerType::None};
}
