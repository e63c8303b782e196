/*
 * Shows an item's options with their grades, ranges and locks, and draws new grades for a price.
 * OpenGradeReset remembers only which pane was meant; GradeItem looks the item up again at each
 * later step, so it follows what that pane holds. Locking an option changes the price, so
 * SetLockOption draws the whole panel again. ChangeGradeOkButton may put a warning in between, but
 * the paying and the change itself happen in ChangeGradeOkButton2.
 */
#include "screens/bag/grade_reset.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "platform/drawing/animator.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/main_center_ui.h"

static const std::string kResetPanel = "Canvas2/ResetGradePanel/Popup/", kWarning = "Canvas2/WarningLegendPanel";

Price GradeResetPrice(ItemInfo& item) {
  int parts = item.GetImpossibleOptionGrade() + 1;   // each locked option costs as much as the reset itself
  // The fraction is cut off before multiplying: a Vyre cost of 54 with one locked option gives 2 *
  // 10 = 20, not 21.
  int vyres = parts * static_cast<int>(static_cast<float>(item.GetCostVyre(0)) * 0.2f);
  // Keeps the reset from being almost free for an item with little or no Vyre cost. With a cost of
  // 0, level 20 and one locked option it comes to 2 * (10 + 5) = 30.
  if (vyres <= 1) vyres += parts * (item.GetItemLevel() / 2 + 5);
  return {static_cast<int64_t>(static_cast<double>(item.GetCostGold(0)) * 0.1 * parts), vyres};
}

// ---- opening and closing
void GradeReset::ChangeGradeThisItem() { OpenGradeReset(chosen, true); }
void GradeReset::ChangeGradeThisLeftEquipItem() { OpenGradeReset(SecondItem(), false); }
void GradeReset::OpenGradeReset(const ItemPtr& item, bool main) {
  if (!item) return the<SoundEffectManager>().UseErrorSound();
  // This is the lock on the item as a whole, not the one on a single option; such an item does not
  // get as far as the panel.
  if (item->GetLock()) return Refuse("Inventory/ImpossibleChangeGrade");
  changeGradeSelectMainItem = main, gradeResetPopupOn = true;
  FindInScene("Canvas2/ResetGradePanel")->SetActive(true);
  FindInScene(kWarning)->SetActive(false);
  SetGradePanelTxValues(item);
  // Starts with the information closed, and gives the opening its button sound as well.
  SetGradeInfoPanelOn(false);
}
void GradeReset::SetItemGradeResetPopupOff() {
  CloseGrades();
  the<SoundEffectManager>().UseButtonSound();
}
// Closes one layer for each call, the front one first: the warning, then the information, then the
// panel itself.
bool GradeReset::CloseFrontOfGrades() {
  if (FindInScene(kWarning)->ActiveSelf()) SetWarningLegendPopup(false);
  else if (gradeInfoPanelOn) SetGradeInfoPanelOn(false);
  else if (gradeResetPopupOn) SetItemGradeResetPopupOff();
  else return false;
  return true;
}
void GradeReset::CloseGrades() {
  gradeResetPopupOn = gradeInfoPanelOn = false;
  FindInScene("Canvas2/ResetGradePanel")->SetActive(false);
  FindInScene(kWarning)->SetActive(false);
}
void GradeReset::SetGradeInfoPanelOn(bool on) {
  gradeInfoPanelOn = on;
  FindInScene(kResetPanel + "GradeInfoPanel")->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
}
void GradeReset::SetGradePanelTxValues(const ItemPtr& item) {
  for (int n = 0; n < 10; ++n) {
    auto row = FindInScene(kResetPanel + "ScrollRect/Content/Option" + std::to_string(n));
    ItemOption kind = item->GetItemOption(n);
    // Row n stands for option n. The skill's row is hidden and not closed up, so the n that
    // reaches SetLockOption still names the right option.
    bool used = n < item->itemOptionNum && kind != ItemOption::Skill;
    row->SetActive(used);
    if (!used) continue;
    // Attack and defence are written in the short form for large numbers; the other options are
    // written out, and their value goes through GetItemOptionValueString.
    bool main = kind == ItemOption::Attack || kind == ItemOption::Defence;
    auto [least, most] = item->GetOptionMinAndMax(n);
    auto amount = [main](int64_t value) { return main ? ChangeLongToShortString::GetString(value) : std::to_string(value); };
    auto say = [&](const char* part, const std::string& text) { row->Find(part)->Get<Text>()->text = text; };
    say("GradeTx", item->GetGradeString(n));
    say("TitleTx", ItemInfo::GetItemOptionName(kind));
    say("RangeTx", amount(least) + " ~ " + amount(most));
    say("ValueTx", main ? amount(item->GetItemOptionValue(n)) : ItemInfo::GetItemOptionValueString(item->GetItemOptionValue(n), kind));
    row->Get<Image>()->color = item->GetGradeColor(n);
    row->Find("Lock")->Get<Image>()->picture = item->GetGradeLock(n) ? "icon/lock" : "icon/unlock";
  }
  ShowPrice(*FindInScene(kResetPanel + "ResetItem"), GradeResetPrice(*item));
}
void GradeReset::SetLockOption(int n) {
  ItemPtr item = GradeItem();
  if (!item || n < 0 || n >= item->itemOptionNum) return;
  item->SetGradeLock(n, !item->GetGradeLock(n));
  // The price depends on the number of locks, so it has to be shown anew along with the lock's
  // picture.
  SetGradePanelTxValues(item);
  FindInScene(kResetPanel + "ScrollRect/Content/Option" + std::to_string(n) + "/Lock")->Get<Animator>()->Replay("On");
  the<SoundEffectManager>().UseButtonSound();
}

// ---- the reset
void GradeReset::ChangeGradeOkButton() {
  ItemPtr item = GradeItem();
  if (item && !item->CheckLegendOptionLockNoploblem()) SetWarningLegendPopup(true);
  else ChangeGradeOkButton2();
}
void GradeReset::SetWarningLegendPopup(bool on) {
  FindInScene(kWarning)->SetActive(on);
  // Opening needs an item, as its price is read without a test; ChangeGradeOkButton has made sure
  // of one before it calls this.
  if (on) ShowPrice(*FindInScene(kWarning + "/Popup/ResetItem"), GradeResetPrice(*GradeItem()));
  the<SoundEffectManager>().UseButtonSound();
}
void GradeReset::ChangeGradeOkButton2() {
  auto& hero = the<PlayerInfo>();
  auto& sounds = the<SoundEffectManager>();
  ItemPtr item = GradeItem();
  if (!item) return sounds.UseErrorSound();
  // With nothing left that may change, it stops before any price is taken.
  if (item->GetChangeableOptionGrade() < 1) {
    sounds.UseErrorSound();
    return Inform("Inventory/ImpossibleAllChangeGrade");
  }
  Price price = GradeResetPrice(*item);
  // Both balances are looked at before either is touched, so that too little Vyre does not cost
  // the player his gold.
  if (!hero.CheckGold(price.gold)) return Refuse("Inventory/NotEnoughGold");
  if (!hero.CheckVyre(price.vyres)) return Refuse("Inventory/NotEnoughGem");
  if (!hero.UseGold(price.gold)) return sounds.UseErrorSound();
  hero.UseVyre(price.vyres);
  item->ChangeGradeAndOptions();
  ItemChanged(item, ItemOption::Number);
  Inform("Inventory/SuccessChangeGrade");
  sounds.UseUpgradeWeaponSound();
  the<MainCenterUI>().ShowBalances();
  // The grades are new, and the price is worked out again for the next reset.
  SetGradePanelTxValues(item);
  // Hidden directly and not through SetWarningLegendPopup, which would play a button sound over
  // that of the upgrade.
  FindInScene(kWarning)->SetActive(false);
}
