/*
 * Shows what a slime run has earned and leads the player home afterwards. A SlimeDungeonResultData
 * message starts ShowResult, which stops game time, fills the popup and starts a routine. The
 * routine redraws the same figures with a growing part of the earnings, then shows the items.
 * Closing sets time running again and hands over to PortalUI. The flag slimeResultPopupOn in
 * CharControlUI is what the key handling takes as the open state, so it has to change together
 * with the popup.
 */
#include "screens/town/slime_dungeon_result_ui.h"
#include <cmath>
#include <cstdio>
#include "core/change_long_to_short_string.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "items/item_info.h"
#include "platform/objects/registration.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/char_control_ui.h"
#include "screens/town/portal_ui.h"

COMPONENT(SlimeDungeonResultUI, FIELDS(), OPERATIONS(OnCloseClick));

static constexpr int kSlots = 12;
static Ref<Object> Part(const std::string& path) { return FindInScene("Canvas/SlimeDungeonResultPopup/Popup/" + path); }
static void Write(const std::string& path, const std::string& text) { Part(path)->Get<Text>()->text = text; }

void SlimeDungeonResultUI::ShowResult(SlimeDungeonResultData data) {
  auto& stages = the<StageManager>();
  int difficulty = stages.GetDifficultLevel();
  SetTimeScale(0);
  the<CharControlUI>().slimeResultPopupOn = true;
  Write("Text_Title", StageManager::GetTowerName(stages.other.type, 0, false));
  Write("Text_Dif", difficulty >= 1 ? StageManager::GetDifficultString(difficulty) : "");
  Write("Text_Time", std::to_string(data.maxTime) + Say("Informations/Sec"));
  // A slot keeps what an earlier result put in it, so all start hidden and ShowItems turns on just
  // those it fills.
  for (int n = 0; n < kSlots; ++n) Part("ScrollRect/Contents/Item" + std::to_string(n))->SetActive(false);
  Part("NoneItemTx")->SetActive(false);
  ShowProgress(data, 0);
  FindInScene("Canvas/SlimeDungeonResultPopup")->SetActive(true);
  the<SoundEffectManager>().UsePopupOnSound();
  ShowResultAnimation(std::move(data));
}
// The waiting goes by real time because ShowResult has set the time scale to 0. The data comes by
// value since the routine runs on after its caller has returned.
Routine SlimeDungeonResultUI::ShowResultAnimation(SlimeDungeonResultData data) {
  constexpr double seconds = 1.5;
  co_await RealSeconds(0.3f);
  for (double start = RealTime(), part = 0; part < 1;) {
    co_await NextStep();
    part = std::min((RealTime() - start) / seconds, 1.0);
    ShowProgress(data, part);
  }
  ShowItems(data);
}

void SlimeDungeonResultUI::ShowProgress(const SlimeDungeonResultData& data, double part) {
  // Level and percent become one number, so the bar can run through several levels. From level 3
  // at 50% to level 5 at 20% is 3.5 to 5.2; halfway is 4.35, shown as level 4 with 35%.
  double from = data.startLevel + data.startExpPer / 100.0, to = data.endLevel + data.endExpPer / 100.0;
  // The last step takes the level from the data: floor could land one level too low through
  // rounding, or turn a full 100% into the next level at 0%.
  double now = from + part * (to - from), level = part < 1 ? std::floor(now) : data.endLevel, share = now - level;
  char percent[16];
  std::snprintf(percent, sizeof percent, "%.2f%%", share * 100);
  Write("Level/Text", std::to_string(static_cast<int>(level)));
  Part("Slider_Exp")->Get<Slider>()->value = static_cast<float>(share);
  Write("Slider_Exp/Tx", percent);
  auto counted = [&](const BigInt& earned) { return "+" + ChangeLongToShortString::GetString(part < 1 ? earned.Scaled(part) : earned); };
  Write("Earned/Exp/Text", counted(data.earnedExp));
  Write("Earned/Gold/Text", counted(data.earnedGold));
  Write("Earned/Vyre/Text", "+" + std::to_string(static_cast<int>(part * data.earnedVyre)));
}
void SlimeDungeonResultUI::ShowItems(const SlimeDungeonResultData& data) {
  Part("NoneItemTx")->SetActive(data.earnedItems.empty());
  // Items past the last slot are left out of the list.
  for (int n = 0; n < std::min<int>(kSlots, static_cast<int>(data.earnedItems.size())); ++n) {
    auto [item, count] = data.earnedItems[n];
    auto slot = Part("ScrollRect/Contents/Item" + std::to_string(n));
    slot->SetActive(true);
    slot->Find("Image/Img")->Get<Image>()->picture = ItemInfo::GetItemPath(item);
    slot->Find("Text_Value")->Get<Text>()->text =
        ItemInfo::New(1, item, 1)->GetItemName() + (count > 1 ? " x" + std::to_string(count) : "");
  }
}

void SlimeDungeonResultUI::OnCloseClick() {
  SetTimeScale(1);
  FindInScene("Canvas/SlimeDungeonResultPopup")->SetActive(false);
  the<CharControlUI>().slimeResultPopupOn = false;
  auto& portal = the<PortalUI>();
  portal.clickOtherStagePopupOn = true;
  portal.MoveToHomeBeforeOtherWorld();   // ends this floor, and this with it
}

// ---- keys
KeyedPanel::Answer SlimeDungeonResultUI::Keys(const PanelKeys& keys) {
  if (!the<CharControlUI>().slimeResultPopupOn) return Answer::Closed;
  if (!keys.back && !keys.attack) return Answer::Alone;
  if (Runs("ShowResultAnimation")) return Answer::Acted;   // it still counts up: that was meant for the slimes
  OnCloseClick();
  return Answer::Acted;
}
