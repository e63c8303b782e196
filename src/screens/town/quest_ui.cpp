/*
 * Shows the quest board, one popup per quest level, and keeps the rows on the main screen in step
 * with the quests. The quests themselves live in QuestManager: a click changes them there, and
 * SetQuestPopups then draws the popup afresh from what the manager reports. Changes also come back
 * as QuestChanged events, which Follow passes on to the rows. Giving up takes two steps that share
 * giveUpNum: it is set when the question opens and read when the player agrees.
 */
#include "screens/town/quest_ui.h"
#include "core/change_long_to_short_string.h"
#include "core/sound_effect_manager.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/texts.h"
#include "screens/bag/inventory_ui.h"

static QuestManager& Quests() { return the<QuestManager>(); }
static Text& TextIn(const Object& object, const char* path) { return *object.Find(path)->Get<Text>(); }

// Updates only what each event can have changed: a new quest needs its whole row, a count just the
// numbers, a finished one its color and notice. An ended quest loses its notice and its place
// before the view is arranged again.
void QuestUI::Follow(const QuestChanged& quest) {
  switch (quest.how) {
    case QuestChanged::Taken:
      SetQuickQuestRewardImage(quest.level);
      SetQuickQuestInfo(quest.level);
      ChangeQuickQuestPanelColor(quest.level);
      return ChangeQuickQuestView();
    case QuestChanged::Counted: return SetQuickQuestInfo(quest.level);
    case QuestChanged::Complete: ChangeQuickQuestPanelColor(quest.level); return SetNotify(quest.level, true);
    case QuestChanged::Ended:
      SetNotify(quest.level, false);
      ResetQuickOrder(quest.level);
      return ChangeQuickQuestView();
  }
}
void QuestUI::Wake() {
  Listen<QuestChanged>(*this, &QuestUI::Follow);
  Listen<StageChanged>(*this, &QuestUI::ChangeQuickQuestInfoWithStage);
  ReadViewCount();
}
void QuestUI::ReadViewCount() {
  // A stored count outside 1 to 3 is replaced by 3: 0 or 7 becomes 3, while 2 is kept.
  int stored = Preferences::GetInt("QuickQuestViewCnt", viewQuestNum);
  quickQuestViewCnt = stored >= 1 && stored <= viewQuestNum ? stored : viewQuestNum;
}
void QuestUI::SetInfoWithCloud() {
  ReadViewCount();
  // Status 2 is a quest whose reward waits to be claimed, so each row's notice is worked out from
  // the status and not from an event.
  for (int level = 0; level < viewQuestNum; ++level) SetNotify(level, Quests().GetQuestStatus(static_cast<Level>(level)) == 2);
  ChangeQuickQuestView();
}

// ---- the board
void QuestUI::SetQuestPanel(bool on) {
  panelOn = on;
  if (giveUpQuestPanelOn) SetGiveUpQuestPanel(false);   // else a later key would answer it
  if (on) {
    // The popups are filled before the board is switched on below, so old contents are not seen.
    for (int level = 0; level < viewQuestNum; ++level) {
      popups[level].Find("Button_Close")->SetActive(false);
      SetQuestPopups(level);
    }
    ShowEvilStoneSwitch();
    the<SoundEffectManager>().UsePopupOnSound();
  } else {
    the<SoundEffectManager>().UseButtonSound();
  }
  PauseGame(on);
  board->object().SetActive(on);
}

void QuestUI::SetQuestPopups(int n) {
  auto level = static_cast<Level>(n);
  auto& quests = Quests();
  // A quest already taken goes before one on offer. With neither, the popup is hidden and the rest
  // is skipped.
  const auto* quest = quests.GetQuestWithLevel(level) ? quests.GetQuestWithLevel(level) : quests.GetReadyQuestWithLevel(level);
  Object& popup = popups[n];
  popup.SetActive(quest);
  if (!quest) return;
  TextIn(popup, "Text_QuestLevel").text = quests.GetLevelText(level);
  TextIn(popup, "ContentsTx").text = quests.GetQuestContentsText(*quest);
  constexpr std::array answers{"Accept", "Proceeding", "GetRewarded"};
  // Indexes answers, so it has to be 0, 1 or 2: on offer, under way, ready to claim. Under way the
  // button is half transparent but still answers, with the question about giving up.
  int status = quests.GetQuestStatus(level);
  TextIn(popup, "Button/Text").text = Say("QuestUI", answers[status]);
  popup.Find("Button")->Get<Image>()->color.a = status == 1 ? 0.5f : 1;
  FillRewardBox(*popup.Find("ItemBox"), n);
}

void QuestUI::FillRewardBox(Object& box, int n) {
  auto level = static_cast<Level>(n);
  ItemPtr reward = Quests().GetQuestRewardInfo(level);
  // Without a reward the box is left as it was.
  if (!reward) return;
  // Equipment shows no amount, and among equipment only a weapon shows its skill.
  bool worn = reward->itemType == ItemType::Equipment, weapon = worn && reward->equipType == EquipmentType::Weapon;
  box.Find("NumberArea")->SetActive(!worn);
  // Relies on the order of the item codes: everything from GoldSet0 to GoldSet2 is gold with a
  // shortened amount, and any other reward shows the number of vyres.
  bool gold = reward->item >= ItemCode::GoldSet0 && reward->item <= ItemCode::GoldSet2;
  TextIn(box, "NumberArea/Text").text =
      gold ? ChangeLongToShortString::GetString(Quests().GetGoldNum(level)) : std::to_string(Quests().GetVyreNum(level));
  Ref<Object> skill = box.Find("SkillImg");
  skill->SetActive(weapon);
  skill->Get<Image>()->picture = weapon ? "UI/SkillIcon/WeaponSkill/" + reward->GetSkillName() : "";
  the<InventoryUI>().ShowItemBox(box, reward->item, reward->ThisItemRarity());
}

void QuestUI::ClickButton(int n) {
  auto level = static_cast<Level>(n);
  auto& sounds = the<SoundEffectManager>();
  switch (Quests().GetQuestStatus(level)) {
    case 0:
      Quests().SetQuestWithLevel(level);
      SetQuestPopups(n);
      return sounds.UseButtonSound();
    // giveUpNum goes first, because the panel puts that level's name in its title.
    case 1: giveUpNum = n; return SetGiveUpQuestPanel(true);
    default:
      // A refused claim leaves the popup unchanged, so the player can try again.
      if (!Quests().GetRewardCompleteQuest(level)) return sounds.UseErrorSound();
      SetQuestPopups(n);
      sounds.UseMissionClearSound();
  }
}

void QuestUI::TryRefreshQuest(int n) {
  auto level = static_cast<Level>(n);
  // A taken quest is not replaced directly: the player is asked to give it up first. Only an offer
  // is exchanged at once.
  if (Quests().IsQuestExists(level)) {
    giveUpNum = n;
    return SetGiveUpQuestPanel(true);
  }
  Quests().RefreshQuestReadyList(level);
  SetQuestPopups(n);
  the<SoundEffectManager>().UseButtonSound();
}

void QuestUI::SetGiveUpQuestPanel(bool on) {
  giveUpQuestPanelOn = on;
  if (on) {
    std::string title = Filled(Say("QuestUI", "QuestGiveUp"), "TARGET0", Quests().GetLevelText(static_cast<Level>(giveUpNum)));
    TextIn(giveUpPopup->object(), "Popup/Text_Title").text = title;
    TextIn(giveUpPopup->object(), "Popup/Text_Info").text = Say("QuestUI", "QuestGiveUpQuestion");
    the<SoundEffectManager>().UseBtDownSound(false);
  } else {
    the<SoundEffectManager>().UseButtonSound();
  }
  giveUpPopup->object().SetActive(on);
}

void QuestUI::ClickGiveUpQuest() {
  // If the manager refuses, the question stays open and nothing is redrawn.
  if (!Quests().GiveUpNowQuest(static_cast<Level>(giveUpNum))) return;
  SetQuestPopups(giveUpNum);
  SetGiveUpQuestPanel(false);
}

void QuestUI::OffEvilStoneMissionBt() {
  Quests().ChangeOffEvilStoneMission();
  ShowEvilStoneSwitch();
  the<SoundEffectManager>().UseButtonSound();
}
// The tick is read back from the manager instead of being flipped here, so it cannot drift from
// the setting.
void QuestUI::ShowEvilStoneSwitch() { evilStoneSwitch->picture = Quests().GetOffEvilStoneMission() ? "frame/tick-on" : "frame/tick-off"; }

COMPONENT(QuestUI, FIELDS(),
          OPERATIONS(SetQuestPanel, ClickButton, TryRefreshQuest, OffEvilStoneMissionBt, SetGiveUpQuestPanel, ClickGiveUpQuest,
                     ClickQuickQuestBt, CancelQuickQuestPopup, QuickOneQuestPopupAndClickFunction, QuickMoveTowerBt,
                     ChangeQuickQuestViewCnt));

// ---- keys
KeyedPanel::Answer QuestUI::Keys(const PanelKeys& keys) {
  // The quick quest question can be open without the board, so either one keeps the keys here.
  if (!panelOn && !quickQuestCheckPanelOn) return Answer::Closed;
  // Back leaves whatever is in front. The interaction key does too, except from the question about
  // giving up, which it must not dismiss.
  bool leaves = keys.back || (keys.interaction && !giveUpQuestPanelOn);
  if (leaves && !panelOn) CancelQuickQuestPopup();
  else if (leaves && giveUpQuestPanelOn) SetGiveUpQuestPanel(false);
  else if (leaves) SetQuestPanel(false);
  else if (keys.attack && giveUpQuestPanelOn) ClickGiveUpQuest();
  else return panelOn ? Answer::Free : Answer::Alone;
  return Answer::Acted;
}
