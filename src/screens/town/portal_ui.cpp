/*
 * Works out from the kind of portal where the hero may go, shows the floors of one tower or the
 * single way into an other world, and changes the stage once a choice is confirmed. An opening
 * sets the state the rest reads: now is where the hero stands, target what the portal offers,
 * selected what is on view. Clicking a floor only raises a question; ClickOtherTowerOk then closes
 * the screen and travels. The banners and the drop popup restart a stage instead and end in
 * PlayAgain. Keys calls these same handlers, with open popups served first.
 */
#include "screens/town/portal_ui.h"
#include <algorithm>
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "core/why_not.h"
#include "dungeon/portal_object_script.h"
#include "hero/body/player_info.h"
#include "input/input_manager.h"
#include "platform/objects/texts.h"
#include "screens/hud/char_control_ui.h"
#include "screens/town/goddess_ui.h"
#include "screens/town/quest_ui.h"
#include "screens/town/slime_dungeon_popup_ui.h"

using Portal = PortalObjectScript;
using Tower = StageManager::Tower;
constexpr int kFloorButtons = 9;

static StageManager& Stages() { return the<StageManager>(); }
static int Index(TowerType type) { return static_cast<int>(type); }
// Compares difficulty first, then tower type, and leaves the floor out: Tower0 of difficulty 1 is
// further than Tower12 of difficulty 0, while two floors of one tower are equal here.
static bool IsFurther(Tower a, Tower b) { return std::pair{a.difficult, a.type} > std::pair{b.difficult, b.type}; }
static Text& TextIn(Widget& widget, const char* path) { return *widget.Find(path)->Get<Text>(); }

// At 0.9 the shift is 480 * 0.1 / 2 = 24 and -120 * 0.1 / 2 = -6, half of what the button lost
// each way; at 1 it is zero, which also undoes an earlier shift.
static void SetFloorSize(Widget& button, float scale) {   // in a list it shrinks towards its corner: moved back to the middle
  constexpr vec2 whole{480, -120};
  button.scale = scale, button.shift = whole * (1 - scale) / 2.f;
}

void PortalUI::PortalPanelOn(bool on) { on ? Open() : Close(); }

void PortalUI::Open() {
  if (portalType != QuestTower && portalType != AfterDeath) portalType = the<CharControlUI>().portalType;
  // Read before ChooseTarget, which takes now as the target for several kinds of portal.
  now = Stages().tower;
  // With nothing to show, the type is cleared so that a quest or death mode does not carry over to
  // the next opening.
  if (!ChooseTarget()) {
    portalType = 0;
    return;
  }
  panelOn = true;
  panel->object().SetActive(true);
  SetItemInfoBox(-1);
  // Has to come before the view is filled: it clears nowLevelInfoAniOn, and with that flag left on
  // SetPortalLevelInfo(true) would return early.
  HideLevelInfo();
  otherWorldOn ? ShowOtherWorld() : ShowTower();
  PauseGame(true);
  the<SoundEffectManager>().UsePopupOnSound();
  // The flag is used up here, so the popup opens by itself once; at other kinds of portal it stays
  // set for a later way up.
  if (portalType == Portal::Up && thisDropItemPanelOn) {
    thisDropItemPanelOn = false;
    SetThisDropInfoPopup(true);
  }
  OfferQuickRetry();
}

// Turns portalType into target and otherWorldOn. Two of the kinds open another screen from here
// and return false, and a type without a case, such as 0, opens nothing.
bool PortalUI::ChooseTarget() {
  otherWorldOn = false;
  switch (portalType) {
    case Portal::Up: target = Stages().GetNextStage(); return true;
    case Portal::FirstFloor:
    case Portal::LastFloor: target = now; return true;
    case QuestTower: target = the<QuestUI>().GetNowSelectedQuestTower(); return target.type != TowerType::None;
    case Portal::OtherWorldExit: the<GoddessUI>().SetLatestOtherWorldPanelOn(); return false;
    case Portal::SlimeDungeon: the<SlimeDungeonPopupUI>().SetSlimeDungeonPopup(true); return false;
    case Portal::ToOtherWorld:
      // Without a valid other world the same portal leads to the past stage, and Open then shows a
      // tower's floors.
      otherWorldOn = Stages().IsTargetOtherWorldValid();
      target = otherWorldOn ? now : Stages().GetPastStage();
      return true;
    case Portal::Down:
    case AfterDeath: target = Stages().GetPastStage(); return true;
    default: return false;
  }
}

void PortalUI::Close() {
  panelOn = false;
  // Close can also run while the panel is not showing, so the sound and the end of the pause
  // depend on it being up; panelOn and portalType are reset either way.
  if (panel->object().ActiveSelf()) {
    // The game stays paused while the death mode or the quick quest question is still on.
    if (!playerDeathMode && !the<QuestUI>().quickQuestCheckPanelOn) PauseGame(false);
    if (portalType == Portal::Up) thisDropItemPanelOn = false;
    the<SoundEffectManager>().UseButtonSound();
    panel->object().SetActive(false);
  }
  // Open keeps a quest or death mode it finds here, so a leftover one would decide the next
  // opening too.
  portalType = 0;
}

// ---- an other world has one place to go to
void PortalUI::ShowOtherWorld() {
  auto type = Stages().GetTargetOtherWorldType();
  int difficult = Stages().GetTargetOtherWorldDifficult();
  // Here selected only supplies the difficulty for title and colors; the destination is asked from
  // StageManager again when the player agrees.
  selected = type == OtherWorldType::OtherWay ? now : Tower{TowerType::Tower0, 1, difficult};
  titleTx->text = StageManager::GetDifficultColorTxPortalUI(selected.difficult, StageManager::GetTowerName(type, difficult, true));
  // The tower view uses these same buttons, so picture, use, text, mark and size are all set back,
  // and only F1 stays visible as the way in.
  for (int k = 1; k <= kFloorButtons; ++k) {
    Ref<Object> button = floorContent->Find("F" + std::to_string(k));
    button->SetActive(k == 1);
    button->Get<Image>()->picture = "frame/button";
    button->Get<Widget>()->usable = true;
    button->Find("Text")->Get<Text>()->text = Say("Stage", "Enter");
    button->Find("FocusTx")->SetActive(false);
    SetFloorSize(*button->Get<Widget>(), 1);
  }
  SetListHeight(1);
  // Being invisible is not enough: the step keys call ClickChangeTowerTypeButton directly, and it
  // refuses by looking at usable.
  plusBt->usable = minusBt->usable = false, plusBt->alpha = minusBt->alpha = 0;
  plusBt->Get<WhyNot>()->key = "";
  saveNowDifficult = selected.difficult;
  ChangeDifficultViewContents();
  SetPortalLevelInfo(true);
}

// ---- a tower's floors
void PortalUI::ShowTower() {
  // Comes first because OpenFloors and the panel's contents go by selected. Later steps change
  // selected and leave target alone.
  selected = target;
  SetPortalPanelInfo();
  ScrollToTarget(OpenFloors());
}

void PortalUI::SetPortalPanelInfo() {
  titleTx->text =
      StageManager::GetDifficultColorTxPortalUI(selected.difficult, StageManager::GetTowerName(selected.type, selected.difficult, true));
  SetFloorButtons(OpenFloors());
  SetStepButtons();
  ChangeDifficultViewContents();
  // The boxes come in only for a difficulty other than the last one shown. If they are already
  // out, SetPortalLevelInfo does nothing and just their contents change.
  if (saveNowDifficult != selected.difficult) SetPortalLevelInfo(true);
  saveNowDifficult = selected.difficult;
}

// If neither stage is further, the tower shown is the frontier's own: with the frontier on its
// floor 4, four floors are open. Towers before it are open to the top.
int PortalUI::OpenFloors() const {
  Tower frontier = StageManager::FrontierStage();
  int floors = StageManager::towerMaxFloor[Index(selected.type)];
  if (IsFurther(frontier, selected)) return floors;
  return IsFurther(selected, frontier) ? 0 : std::min(frontier.floor, floors);
}

void PortalUI::SetFloorButtons(int open) {
  for (int k = 1; k <= kFloorButtons; ++k) {
    Ref<Object> button = floorContent->Find("F" + std::to_string(k));
    Tower stage{selected.type, k, selected.difficult};
    // Only a way up paints its target gold at full size. The hero's own floor is never gold and
    // gets 0.95, the others 0.9.
    const bool here = stage == now, next = !here && portalType == Portal::Up && stage == target;
    button->SetActive(k <= StageManager::towerMaxFloor[Index(selected.type)]);
    button->Get<Image>()->picture = next ? "frame/button-gold" : "frame/button";
    SetFloorSize(*button->Get<Widget>(), next ? 1 : here ? 0.95f : 0.9f);
    button->Find("FocusTx")->SetActive(here);
    button->Find("Text")->Get<Text>()->text = Filled(Say("Stage", "Floor"), "TARGET0", std::to_string(k));
    // Floors above the open ones stay visible but cannot be used.
    button->Get<Widget>()->usable = k <= open;
    button->Get<Widget>()->first = !here && stage == target;
  }
  SetListHeight(StageManager::towerMaxFloor[Index(selected.type)]);
}

// A row takes 120 and a gap 5. Nine floors need 1080 + 40 = 1120, so the list is cut to 630 and
// 490 is returned; five need 620, fit, and return 0.
float PortalUI::SetListHeight(int floors) {   // short lists stand in the middle
  constexpr float most = 630;
  float height = static_cast<float>(120 * floors + 5 * (floors - 1));
  floorList->size.y = std::min(height, most);
  return std::max(height - most, 0.f);
}

// Beyond a difficulty's last tower lies the next difficulty: the button says so.
void PortalUI::SetStepButtons() {
  // The floor 0 in both ends has no effect, as same compares type and difficulty only.
  constexpr Tower first{TowerType::Tower0, 0, 0}, last{TowerType::Tower12, 0, StageManager::DifficultLvMax - 1};
  auto same = [&](Tower end) { return selected.type == end.type && selected.difficult == end.difficult; };
  bool quest = portalType == QuestTower;
  minusBt->usable = !quest && !same(first);
  // Tells whether a further tower exists at all; plusBt also needs the frontier to lie beyond the
  // tower shown. In quest mode both buttons are off, since the quest fixes the tower.
  const bool more = !quest && !same(last);
  plusBt->usable = more && IsFurther(StageManager::FrontierStage(), selected);
  plusBt->Get<WhyNot>()->key = more ? "Stage/TowerLocked" : "";
  // Reads button.usable, so both must be set before the calls below. A quest hides the buttons
  // fully, a mere end or lock dims them to 0.35.
  auto name = [&](Widget& button, bool otherDifficulty, int difficulty) {
    button.alpha = button.usable ? 1 : quest ? 0 : 0.35f;
    bool shown = otherDifficulty && difficulty >= 0 && difficulty < StageManager::DifficultLvMax;
    TextIn(button, "TitleTx").object().SetActive(shown);
    if (shown)
      TextIn(button, "TitleTx").text = StageManager::GetDifficultColorTxPortalUI(difficulty, StageManager::GetDifficultString(difficulty));
    // At the very first or last tower the neighbouring difficulty would be -1 or DifficultLvMax,
    // so it is held in range before the color is looked up.
    int color = std::clamp(otherDifficulty ? difficulty : selected.difficult, 0, StageManager::DifficultLvMax - 1);
    button.Find("Img")->Get<Image>()->color = StageManager::GetDifficultColorPortalUI(color);
  };
  name(*plusBt, selected.type == TowerType::Tower12, selected.difficult + 1);
  name(*minusBt, selected.type == TowerType::Tower0, selected.difficult - 1);
}

// The floors are stacked like the tower: the wanted one is moved to the middle of the list.
void PortalUI::ScrollToTarget(int open) {
  int floors = StageManager::towerMaxFloor[Index(target.type)];
  // A target without a floor falls back to the highest open one, or to 1 when none is open.
  int floor = target.floor >= 1 ? target.floor : std::max(open, 1);
  float hidden = SetListHeight(floors) / 2;
  // A row and its gap make 125. With nine floors hidden is 490 / 2 = 245: floor 5 gives 0, the
  // middle, while floor 9 gives -500, held at -245 so that the list does not run past its end.
  floorList->SetOffset({0, hidden + std::clamp(-125.f * (floor - floors / 2 - 1), -hidden, hidden)});
}

void PortalUI::ChangeDifficultViewContents() {
  constexpr std::array strength{"Normal", "Strong", "VeryStrong", "VeryVeryStrong", "Transcendence", "Hero"};
  constexpr std::array resistance{10, 30, 50, 70, 90, 100, 100, 100};
  // Indexes resistance directly, so it has to stay from 0 to 7. Only the first six difficulties
  // have a strength word: 2 shows VeryStrong and 50%, 6 shows the difficulty's own name and 100%.
  int d = selected.difficult;
  auto colored = [&](const std::string& text) { return StageManager::GetDifficultColorTxPortalUI(d, text); };
  TextIn(*leftInfo, "TitleTx").text = colored(Say("Stage", "MonsterLevel"));
  TextIn(*leftInfo, "ContentsTx").text = colored(d < 6 ? Say("Stage", strength[d]) : StageManager::GetDifficultString(d));
  TextIn(*rightInfo, "TitleTx").text = colored(Say("Stage", "MagicResistance"));
  TextIn(*rightInfo, "ContentsTx").text = colored(std::to_string(resistance[d]) + "%");
  glm::vec4 color = StageManager::GetDifficultColorPortalUI(d);
  line->color = {glm::vec3(color), 0.8f}, gradation->color = {glm::vec3(color), 0.7f};
  gradation->object().SetActive(d != 0);
}

void PortalUI::SetPortalLevelInfo(bool on) {
  // Asking for the state they are already in must not replay the animation.
  if (nowLevelInfoAniOn == on) return;
  nowLevelInfoAniOn = on;
  for (auto* box : {&leftInfo, &rightInfo}) {
    (*box)->object().SetActive(true);
    (*box)->object().Get<Animator>()->Replay(on ? "On" : "Off");
  }
}
void PortalUI::HideLevelInfo() {   // a difficulty that was shown before leaves them away until they are asked for
  nowLevelInfoAniOn = false;
  leftInfo->object().SetActive(false);
  rightInfo->object().SetActive(false);
}
void PortalUI::ToggleLevelInfo() {
  SetPortalLevelInfo(!nowLevelInfoAniOn);
  the<SoundEffectManager>().UseButtonSound();
}

// ---- choosing
void PortalUI::ClickChangeTowerTypeButton(int p) {
  Widget& button = p < 0 ? *minusBt : *plusBt;
  // Holds for keys as well as clicks, and keeps the sum below from going under zero at the first
  // tower.
  if (!button.usable) return WhyNot::Answer(button.object());
  // Tower and difficulty are counted as one number and split again: a sum of exactly towerNum
  // becomes type 0 of difficulty 1. The floor becomes 0 until one is clicked.
  int steps = Index(selected.type) + selected.difficult * StageManager::towerNum + p;
  selected = {static_cast<TowerType>(steps % StageManager::towerNum), 0, steps / StageManager::towerNum};
  SetPortalPanelInfo();
  the<SoundEffectManager>().UseButtonSound();
  if (quickRetryPanelOn) SetQuickRetryBt(false);
}

void PortalUI::ClickMovePortal(int floor) {
  // An other world has one entrance, so the number is ignored there. In a tower, digit keys arrive
  // without passing a button, hence the same limits again: a floor that does not exist gives the
  // error sound, a closed one its reason.
  if (!otherWorldOn) {
    if (floor < 1 || floor > StageManager::towerMaxFloor[Index(selected.type)]) return the<SoundEffectManager>().UseErrorSound();
    if (floor > OpenFloors()) return WhyNot::Answer(*floorContent->Find("F" + std::to_string(floor)));
    selected.floor = floor;
  }
  the<SoundEffectManager>().UseButtonSound();
  ClickOtherStagePopup();
}

void PortalUI::ClickOtherStagePopup() {
  clickOtherStagePopupOn = true;
  std::string place = otherWorldOn
                          ? StageManager::GetTowerName(Stages().GetTargetOtherWorldType(), Stages().GetTargetOtherWorldDifficult(), true)
                          : StageManager::TowerFullName(selected.type, selected.floor, selected.difficult, 0);
  checkTitle->text = Filled(Say("Stage", "MoveToTower"), "TARGET0", place);
  checkPanel->object().SetActive(true);
}

void PortalUI::ClickOtherTowerCancel() {
  clickOtherStagePopupOn = false;
  checkPanel->object().SetActive(false);
  the<SoundEffectManager>().UseButtonSound();
}

void PortalUI::ClickOtherTowerOk() {
  // Goes on only from an open question, either this screen's or the goddess screen's dungeon
  // details.
  if (!clickOtherStagePopupOn && !the<GoddessUI>().detailDungeonPanelOn) return;
  clickOtherStagePopupOn = false;
  checkPanel->object().SetActive(false);
  // playerDeathMode itself is cleared only at the end, because Close reads it to decide about the
  // pause.
  bool died = playerDeathMode;
  Close();
  if (otherWorldOn)
    Stages().ChangeStage(StageManager::OtherWorld{Stages().GetTargetOtherWorldType(), 1, Stages().GetTargetOtherWorldDifficult()});
  else Stages().ChangeStage(selected);
  if (died) FindInScene("Player")->Get<PlayerInfo>()->Resurrection(false);
  playerDeathMode = false;
  the<SoundEffectManager>().UseButtonSound();
}

void PortalUI::MoveToHomeBeforeOtherWorld() {
  // Leads back to the tower the hero came from. otherWorldOn is switched off so that
  // ClickOtherTowerOk takes its tower branch, and its check for an open question still applies.
  if (!Stages().nowStatusInOtherWorld) return;
  otherWorldOn = false;
  target = selected = Stages().tower;
  ClickOtherTowerOk();
}

// ---- the same floor again
// Below the record, or in another world. A token opens its world only once, so there is nothing to offer there.
void PortalUI::OfferQuickRetry() {
  using World = OtherWorldType;
  auto& stages = Stages();
  const bool away = stages.nowStatusInOtherWorld, bottom = EnvironmentSet::quickRetryBottom;
  const World world = stages.other.type;
  // Inside an other world the kind of world decides; in a tower or the OtherWay it is the record:
  // level 12 with a highest level of 15 may be repeated, level 15 may not.
  const bool again = away && !stages.InOtherWay() ? world > World::OtherWay : stages.GetStageLevel() < stages.GetHighLevel();
  const bool onward = portalType == Portal::Up || portalType == AfterDeath || portalType == Portal::LastFloor;
  const bool back = portalType == Portal::FirstFloor && away && world >= World::OtherWay && world <= World::OtherWorld10;
  // The entrance portal offers it in other worlds only. Portals leading on offer it too, except in
  // an other world when the banner is set to the bottom.
  const bool offered = again && (back || (onward && !(away && bottom)));
  // Both setters run each time, so at most one banner is left on and one from an earlier opening
  // goes away.
  SetQuickRetryBt(offered && !bottom);
  SetQuickRetryBottomBt(offered && bottom);
}

void PortalUI::SetQuickRetryBt(bool on) { quickRetryPanelOn = on, ShowBanner(false, on); }
void PortalUI::SetQuickRetryBottomBt(bool on) { quickRetryBottomOn = on, ShowBanner(true, on); }

void PortalUI::ShowBanner(bool bottom, bool on) {
  Widget& banner = bottom ? *bottomBanner : *topBanner;
  banner.object().SetActive(on);
  if (!on) return;
  auto& stages = Stages();
  const auto& [type, floor, difficult] = stages.tower;
  // The OtherWay counts as part of the tower here, so it is named after the tower's floor.
  std::string name = stages.nowStatusInOtherWorld && !stages.InOtherWay()
                         ? StageManager::OtherFullName(stages.other.type, 0, stages.other.difficult, 0)
                         : StageManager::TowerFullName(type, floor, difficult, 0);
  TextIn(banner, "Retry/Text").text = name + "\n" + Say("Stage", "ReEnter");
}

void PortalUI::ClickRetryBt() {
  // now was stored when the screen opened, so this is the floor the hero was on then.
  Stages().ChangeStage(now);
  PlayAgain();
}

void PortalUI::ClickQuickRetryBt() {
  auto& stages = Stages();
  if (!stages.nowStatusInOtherWorld || stages.InOtherWay()) stages.ChangeStage(stages.tower);
  else if (stages.other.type >= OtherWorldType::OtherWorld6) {
    stages.SetOtherInfo(stages.other);
    stages.ChangeStage(stages.other);
  } else {   // a token opens its world once
    return;
  }
  PlayAgain();
}

void PortalUI::PlayAgain() {
  FindInScene("Player")->Get<PlayerInfo>()->Resurrection(false);
  // Close does not touch the drop popup, so it is put away here; otherwise its flag would still
  // catch keys at the next opening.
  thisDropInfoPopupOn = false;
  thisDropPanel->object().SetActive(false);
  Close();
}

COMPONENT(PortalUI, FIELDS(),
          OPERATIONS(PortalPanelOn, ClickChangeTowerTypeButton, ClickMovePortal, ClickOtherTowerOk, ClickOtherTowerCancel, ToggleLevelInfo,
                     ClickRetryBt, SetQuickRetryBt, SetQuickRetryBottomBt, ClickQuickRetryBt, SetThisDropInfoPopup, ClickDropInfoPopupOn,
                     SetItemInfoBox));

// ---- keys
KeyedPanel::Answer PortalUI::Keys(const PanelKeys& keys) {
  if (!panelOn) return Answer::Closed;
  // An open popup comes before the banner and the banner before the list, so one press of back
  // closes only what is in front.
  if (PopupKeys(keys)) return keys.attack || keys.back ? Answer::Acted : Answer::Alone;
  // While a banner is up, digits and steps are not looked at; back removes the banner first and
  // the screen only on a later press.
  if (quickRetryPanelOn || quickRetryBottomOn) {
    if (keys.attack) ClickQuickRetryBt();
    else if (keys.back && quickRetryPanelOn) SetQuickRetryBt(false);
    else if (keys.back) SetQuickRetryBottomBt(false);
    return keys.attack || keys.back ? Answer::Acted : Answer::Free;
  }
  int step = Step(keys);
  if (int floor = keys.Digit(); floor >= 1) ClickMovePortal(floor);
  else if (keys.back || keys.interaction) PortalPanelOn(false);
  else if (keys.north || keys.Pressed(NewInput::Slash)) ClickDropInfoPopupOn(true);
  else if (step != 0) ClickChangeTowerTypeButton(step);
  else return Answer::Free;
  return Answer::Acted;
}
bool PortalUI::PopupKeys(const PanelKeys& keys) {   // false: no popup is open
  // Returns true for an open popup even when the key did nothing, so that it does not reach the
  // list behind.
  if (thisDropInfoPopupOn) {
    if (keys.attack) ClickRetryBt();
    else if (keys.back) SetThisDropInfoPopup(false);
  } else if (clickOtherStagePopupOn) {
    if (keys.attack) ClickOtherTowerOk();
    else if (keys.back) ClickOtherTowerCancel();
  } else if (clickDropInfoPopupOn) {
    if (keys.back) ClickDropInfoPopupOn(false);
  } else {
    return false;
  }
  return true;
}
int PortalUI::Step(const PanelKeys& keys) const {   // to the tower before or after
  bool letters = the<InputManager>().GetCurrentScheme() == InputManager::WASD;
  const auto focus = Widget::Focused();
  // Only direct children of the floor list count as inside it. With no focus at all this is false,
  // and the arrows still change the tower.
  const bool beside = focus && focus->object().Parent().get() != &*floorContent;
  if (!keys.pad && !letters && beside) return 0;   // there arrows only move the focus
  if (keys.left || keys.Pressed(letters ? NewInput::LetterA : NewInput::LeftArrow)) return -1;
  // The truth value serves as the step: 1 for the next tower, 0 for none.
  return keys.right || keys.Pressed(letters ? NewInput::LetterD : NewInput::RightArrow);
}
