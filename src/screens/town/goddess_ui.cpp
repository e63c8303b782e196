/*
 * Runs the goddess's panel, from the list of special dungeons to the details of one and the move
 * into it. The row number in dungeons ties things together: it picks the button, the world, the
 * boss, the entry in selectedLvs and the lowest difficulty. Choose must set nowGoddessSpDungeon
 * before the details open, as they are drawn from it. Changing the difficulty redraws the drops,
 * and moving closes the panel before the stage changes. The token panels have flags of their own,
 * which Keys reads too.
 */
#include "screens/town/goddess_ui.h"
#include "core/sound_effect_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "platform/devices/storage.h"
#include "platform/objects/texts.h"
#include "screens/town/drop_rows.h"
#include "screens/town/portal_ui.h"

struct Dungeon {   // its number is also its lowest difficulty
  const char* button;
  OtherWorldType world;
  const char* boss;
};
constexpr std::array<Dungeon, GoddessUI::goddessSpDungeonNum> dungeons{{{"MoveStoneBt", OtherWorldType::OtherWorld6, "OtherBoss0600UI"},
                                                                        {"MoveDeathRoomBt", OtherWorldType::OtherWorld8, "OtherBoss0800UI"},
                                                                        {"MoveDarkBt", OtherWorldType::OtherWorld7, "OtherBoss0700UI"},
                                                                        {"MoveDragonBt", OtherWorldType::OtherWorld9, "OtherBoss0900UI"}}};

static std::string StoredDifficulty(int dungeon) { return dungeons[dungeon].button + std::string("Dif"); }

void GoddessUI::SetGoddessPanelOn(bool on) {
  panelOn = on;
  panel->SetActive(on);
  mainPopup->SetActive(on);
  PauseGame(on);
  if (!on) {
    the<SoundEffectManager>().UseButtonSound();
    return the<DungeonGenerationSystem>().GoddessNpcMarkCheckAndSet();
  }
  the<SoundEffectManager>().UsePopupOnSound();
  Write(*buttons, "ChangeUnknownTokenBt/Text", Filled(Say("GoddessUI", "Exchange"), "{TARGET}", Say("ItemUsingItem", "OtherWorldItem")));
  // One less than the difficulty reached. A high level in difficulty 3 gives 2, which opens
  // dungeons 0 to 2; one in difficulty 0 gives -1 and hides all four.
  highestLv = the<StageManager>().GetHighLevel() / StageManager::levelsPerDifficulty - 1;
  for (int k = 0; k < goddessSpDungeonNum; ++k) {
    Ref<Object> button = buttons->Find(dungeons[k].button);
    button->SetActive(highestLv >= k);
    if (highestLv < k) continue;
    // clamp needs its lower bound no higher than the upper one, which the continue above makes
    // sure of.
    selectedLvs[k] = std::clamp(Preferences::GetInt(StoredDifficulty(k), k), k, highestLv);
    Write(*button, "Text", Filled(Say("Stage", "MoveToTower"), "TARGET0", StageManager::GetTowerName(dungeons[k].world, 0, false)));
  }
}

void GoddessUI::ClickGoddessInfoPanelOn(bool on) {
  goddessInfoPanelOn = on;
  infoPanel->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
}

// ---- one dungeon
void GoddessUI::Choose(int dungeon) {
  nowGoddessSpDungeon = dungeon;
  SetDetailDungeonPanel(true);
}

void GoddessUI::SetDetailDungeonPanel(bool on) {
  detailDungeonPanelOn = on;
  detail->SetActive(on);
  SetItemInfoBox(-1);
  if (!on) {
    the<SoundEffectManager>().UseButtonSound();
    // A hidden mainPopup means SetLatestOtherWorldPanelOn opened the details, with no list to go
    // back to, so the whole panel closes and the pause ends here.
    if (!mainPopup->ActiveSelf()) {
      panel->SetActive(false);   // a portal had opened it
      PauseGame(false);
    }
    return;
  }
  the<SoundEffectManager>().UsePopupOnSound();
  const Dungeon& shown = dungeons[nowGoddessSpDungeon];
  Write(*detailPopup, "TitleTx", StageManager::GetTowerName(shown.world, 0, false));
  if (bossObj) bossObj->Destroy();
  bossObj = &Copy(std::string("Prefabs/Monster/") + shown.boss, *detailPopup->Find("Boss"));
  ShowDifficulty();
  bool inside = the<StageManager>().nowStatusInOtherWorld;
  for (const char* button : {"ExitBt", "ReEnterBt"}) detailPopup->Find("MenuButtons")->Find(button)->SetActive(inside);
  detailPopup->Find("MenuButtons/MoveBt")->SetActive(!inside);
}

// Moves between the dungeon's number and highestLv; a step outside does nothing. level is a
// reference, so the addition changes selectedLvs and stores the new value together.
void GoddessUI::StepDifficulty(int step) {
  int& level = selectedLvs[nowGoddessSpDungeon];
  if (level + step < nowGoddessSpDungeon || level + step > highestLv) return;
  the<SoundEffectManager>().UseButtonSound();
  Preferences::SetInt(StoredDifficulty(nowGoddessSpDungeon), level += step);
  SetItemInfoBox(-1);
  ShowDifficulty();
}

void GoddessUI::ShowDifficulty() {
  int level = selectedLvs[nowGoddessSpDungeon];
  Ref<Object> choice = detailPopup->Find("ChangeDifficult"), marks = detailPopup->Find("Boss/Img/Difficult");
  Write(*choice, "Text", StageManager::GetDifficultString(level));
  choice->Find("PlusBt")->SetActive(level < highestLv);
  choice->Find("MinusBt")->SetActive(level > nowGoddessSpDungeon);
  // Levels 0 to 5 light that many Normal marks plus one, levels from 6 on the Hard marks instead:
  // level 2 lights Normal0 to Normal2, level 7 Hard0 and Hard1.
  for (int k = 0; k < 6; ++k) {
    marks->Find("Normal" + std::to_string(k))->SetActive(level < 6 && k <= level);
    marks->Find("Hard" + std::to_string(k))->SetActive(level >= 6 && k <= level - 6);
  }
  SetDropItemPopup();
}

// ---- what it can drop
void GoddessUI::SetDropItemPopup() {
  // Kept in a field because SetItemInfoBox looks up its item by row number in the same list.
  dropItemList = the<MonsterDropItemInfo>().GetDropItemList(dungeons[nowGoddessSpDungeon].world, selectedLvs[nowGoddessSpDungeon]);
  detail->Find("DropItemPopup")->SetActive(!dropItemList.empty());
  ShowDropRows(*dropRows, dropItemList);
}

// A number outside the list hides the box, which is why callers pass -1 to close it. The item's
// rarity serves as its number of options.
void GoddessUI::SetItemInfoBox(int itemNum) {
  bool on = itemNum >= 0 && itemNum < static_cast<int>(dropItemList.size());
  itemBox->object().SetActive(on);
  if (!on) return;
  const ItemInfo& item = *dropItemList[itemNum].item;
  ShowItemExample(*itemBox, item, item.ThisItemRarity(), *dropRows->Find(std::to_string(itemNum))->Get<Widget>());
}

// ---- in and out
void GoddessUI::CloseAll() {
  panelOn = detailDungeonPanelOn = false;
  detail->SetActive(false);
  panel->SetActive(false);
  PauseGame(false);
}

void GoddessUI::ClickMoveOkBt() {
  the<SoundEffectManager>().UseButtonSound();
  StageManager::OtherWorld target{dungeons[nowGoddessSpDungeon].world, 1, selectedLvs[nowGoddessSpDungeon]};
  Preferences::SetInt("LatestOtherWorldType", static_cast<int>(target.type));
  // The pause ends here, before ChangeStage. The portal's flags are cleared below too, so that
  // none of them counts as open in the new stage.
  CloseAll();
  auto& portal = the<PortalUI>();
  portal.SetPortalType(0);
  portal.panelOn = portal.thisDropInfoPopupOn = portal.thisDropItemPanelOn = portal.quickRetryPanelOn = portal.quickRetryBottomOn = false;
  the<StageManager>().SetOtherInfo(target);
  the<StageManager>().ChangeStage(target);
}

void GoddessUI::SetLatestOtherWorldPanelOn() {
  auto latest = static_cast<OtherWorldType>(Preferences::GetInt("LatestOtherWorldType"));
  auto dungeon = std::ranges::find(dungeons, latest, &Dungeon::world);
  if (dungeon == dungeons.end()) return the<SoundEffectManager>().UseErrorSound();
  int n = static_cast<int>(dungeon - dungeons.begin());
  highestLv = the<StageManager>().GetHighLevel() / StageManager::levelsPerDifficulty - 1;
  // Written with min and max, not clamp, because highestLv may lie below n here: with n 2 and
  // highestLv 1 the result is 2, the dungeon's lowest.
  selectedLvs[n] = std::max(std::min(Preferences::GetInt(StoredDifficulty(n), n), highestLv), n);
  PauseGame(true);
  panel->SetActive(true);
  // Hidden before Choose: SetDetailDungeonPanel tells from this, when it closes, how the details
  // were opened.
  mainPopup->SetActive(false);
  Choose(n);
}

void GoddessUI::ClickExitButton() {
  the<PortalUI>().MoveToHomeBeforeOtherWorld();
  CloseAll();
}

COMPONENT(GoddessUI, FIELDS(),
          OPERATIONS(SetGoddessPanelOn, ClickGoddessInfoPanelOn, ClickMoveStoneBt, ClickMoveMazeBt, ClickMoveDarkBt, ClickMoveDragonBt,
                     SetDetailDungeonPanel, PlusSelectedDifficultLv, MinusSelectedDifficultLv, SetItemInfoBox, ClickMoveOkBt,
                     ClickExitButton, ClickChangeUnknownTokenBt, SetSelectTokenPanel, CloseSelectTokenPanel, SelectTypeToken,
                     EndSelectTypeToken, SelectTypeAllButton, ChangeOkTokens, ClickUpgradeTokenOn, ChangeUpgradeTokenValue,
                     ChangeUpgradeTokenOkButton));

// ---- keys
KeyedPanel::Answer GoddessUI::Keys(const PanelKeys& keys) {
  // panelOn alone isn't enough, as SetLatestOtherWorldPanelOn opens the details without setting
  // it.
  bool popupOn = goddessInfoPanelOn || unknownTokenPanelOn || selectTokenOn || detailDungeonPanelOn;
  if (!panelOn && !popupOn) return Answer::Closed;
  if (!keys.back && popupOn) return Answer::Alone;   // talking doesn't close her under it
  if (!keys.back && !keys.interaction) return Answer::Free;
  // From the innermost outward, so one press closes one layer: the upgrade before the choice, the
  // choice before the token list.
  if (goddessInfoPanelOn) ClickGoddessInfoPanelOn(false);
  else if (upgradeTokenPanelOn) ClickUpgradeTokenOn(false);
  else if (selectTokenOn) CloseSelectTokenPanel();
  else if (unknownTokenPanelOn) ClickChangeUnknownTokenBt(false);
  else if (detailDungeonPanelOn) SetDetailDungeonPanel(false);
  else SetGoddessPanelOn(false);
  return Answer::Acted;
}
