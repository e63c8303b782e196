// Unknown tokens of a difficulty are given one for one to the worlds of that difficulty, or ten make one of the next difficulty.
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/inventory_manager.h"
#include "platform/objects/texts.h"
#include "screens/town/goddess_ui.h"

constexpr int kForNextDifficulty = 10;

static ItemCode Unknown(int difficulty) { return ItemCode::OtherWorldItem + difficulty; }
// Ten codes are set aside for each world, one per difficulty: world 2 at difficulty 3 is
// OtherWorldItem00 + 23. A difficulty of 10 would run into the next world.
static ItemCode OfWorld(int world, int difficulty) { return ItemCode::OtherWorldItem00 + (10 * world + difficulty); }
static int Held(int difficulty) { return the<InventoryManager>().GetItemAmountNum(Unknown(difficulty)); }

void GoddessUI::ClickChangeUnknownTokenBt(bool on) {
  unknownTokenPanelOn = on;
  unknownPanel->SetActive(on);
  if (!on) return the<SoundEffectManager>().UseButtonSound();
  the<SoundEffectManager>().UsePopupOnSound();
  Write(*unknownPanel, "Popup/TitleTx", Filled(Say("GoddessUI", "Exchange"), "{TARGET}", Say("ItemUsingItem", "OtherWorldItem")));
  bool any = false;
  // Found before the rows are set, as it decides for all of them: with tokens in the bag, only the
  // difficulties held are shown; with none, just the tower's difficulty, with a 0.
  for (int d = 0; d < StageManager::DifficultLvMax; ++d) any = any || Held(d);
  for (int d = 0; d < StageManager::DifficultLvMax; ++d) {
    Ref<Object> row = unknownPanel->Find("Popup/Scroll/Items/" + std::to_string(d));
    row->SetActive(any ? Held(d) > 0 : d == the<StageManager>().GetDifficultLevelTower());
    Write(*row, "NumTx", std::to_string(Held(d)));
    Write(*row, "Text", StageManager::GetDifficultString(d));
  }
}

// Starts the choice from what the bag holds. Until ChangeOkTokens the counts are only a draft:
// tokens move from nowSelectUnknownTokenCount to nowSelectTypeTokenCount while the bag stays as it
// is. The fields are set before the refusal, so an empty difficulty leaves a draft of zeros.
void GoddessUI::SetSelectTokenPanel(int n) {
  nowSelectTokenDifficult = n;
  nowSelectUnknownTokenCount = Held(n);
  nowSelectTypeTokenCount.fill(0);
  targetTypeToken = 0;
  if (nowSelectUnknownTokenCount < 1) return Refuse("Inventory/NotEnoughMaterial");
  the<SoundEffectManager>().UsePopupOnSound();
  Write(*selectPanel, "Popup/TitleTx", ItemInfo::New(1, Unknown(n), 1)->GetItemName());
  for (int type = 0; type < typeNum; ++type) {
    TypeRow(type).SetActive(type < n + 3);   // the harder, the more worlds
    TypeRow(type).Find("AllBt")->SetActive(false);
    ShowToken(type);
  }
  bool upgrades = n < StageManager::DifficultLvMax - 1 && Held(n) >= kForNextDifficulty;
  typeRows->Find("UpBt")->SetActive(upgrades);
  if (upgrades) Write(*typeRows, "UpBt/Text", StageManager::GetDifficultString(n + 1));
  selectTokenOn = true;
  selectPanel->SetActive(true);
}

void GoddessUI::CloseSelectTokenPanel() {
  the<SoundEffectManager>().UseButtonSound();
  // The routine would otherwise go on handing out tokens, with its sound, behind a closed panel.
  Stop("SelectTypeTokenRoutine");
  selectTokenOn = upgradeTokenPanelOn = false;
  upgradePanel->SetActive(false);
  selectPanel->SetActive(false);
}

void GoddessUI::CloseTokenPanels() {
  Stop("SelectTypeTokenRoutine");
  unknownTokenPanelOn = selectTokenOn = upgradeTokenPanelOn = false;
  for (auto* part : {&upgradePanel, &selectPanel, &unknownPanel}) (*part)->SetActive(false);
}

// ---- giving them to the worlds
void GoddessUI::ShowToken(int type) {
  Write(TypeRow(type), "NumTx", std::to_string(nowSelectTypeTokenCount[type]));
  Write(*selectPanel, "Popup/HaveNumber/Text", std::to_string(nowSelectUnknownTokenCount));
}

// Begins a press on a world's row. The old row's AllBt is hidden before targetTypeToken moves on,
// since afterwards nothing here would know which row had it.
void GoddessUI::SelectTypeToken(int n) {
  if (nowSelectUnknownTokenCount < 1) return the<SoundEffectManager>().UseErrorSound();
  TypeRow(targetTypeToken).Find("AllBt")->SetActive(false);
  targetTypeToken = n;
  Stop("SelectTypeTokenRoutine");
  SelectTypeTokenRoutine();
  TypeRow(n).Find("AllBt")->SetActive(nowSelectUnknownTokenCount >= 5);
}

Routine GoddessUI::SelectTypeTokenRoutine() {
  // Speeds up until EndSelectTypeToken stops it: the waits are 0.7, 0.56, 0.448 seconds and so on,
  // until after twelve steps 0.048 is below the limit and stays.
  for (float gap = 0.7f; nowSelectUnknownTokenCount > 0; gap *= gap > 0.05f ? 0.8f : 1) {
    the<SoundEffectManager>().UseButtonSound();
    // One down, one up: the sum stays what the bag held at the start, which ChangeOkTokens checks.
    --nowSelectUnknownTokenCount, ++nowSelectTypeTokenCount[targetTypeToken];
    ShowToken(targetTypeToken);
    co_await RealSeconds(gap);
  }
  TypeRow(targetTypeToken).Find("AllBt")->SetActive(false);
}

// Stop ends the routine before its last line, so AllBt is hidden here when fewer than two are
// left; with more it stays, ready to be pressed.
void GoddessUI::EndSelectTypeToken() {
  Stop("SelectTypeTokenRoutine");
  if (nowSelectUnknownTokenCount < 2) TypeRow(targetTypeToken).Find("AllBt")->SetActive(false);
}

void GoddessUI::SelectTypeAllButton() {
  TypeRow(targetTypeToken).Find("AllBt")->SetActive(false);
  if (nowSelectUnknownTokenCount < 1) return the<SoundEffectManager>().UseErrorSound();
  the<SoundEffectManager>().UseButtonSound();
  nowSelectTypeTokenCount[targetTypeToken] += std::exchange(nowSelectUnknownTokenCount, 0);
  ShowToken(targetTypeToken);
}

// All checks come before the first token is taken, so a refusal changes nothing in the bag.
void GoddessUI::ChangeOkTokens() {
  auto& bag = the<InventoryManager>();
  int d = nowSelectTokenDifficult, sum = 0, newSlots = 0;
  for (int type = 0; type < typeNum; ++type) {
    int count = nowSelectTypeTokenCount[type];
    // A world counts as one new slot when its reported room is less than what it is given: room
    // for 3 and 5 given count one, room for 5 none.
    sum += count, newSlots += count > 0 && bag.GetRemainPossibleItemNum(OfWorld(type, d)) < count;
  }
  if (sum < 1) return Refuse("Inventory/NotEnoughMaterial");
  if (Held(d) != nowSelectUnknownTokenCount + sum) return the<SoundEffectManager>().UseErrorSound();   // the bag has changed
  if (bag.GetMaxInvenNum() - bag.GetCurInvenNum() < newSlots) return Refuse("Inventory/InventoryIsFull");
  for (int type = 0; type < typeNum; ++type)
    if (int count = nowSelectTypeTokenCount[type]; count > 0 && bag.UseMaterialItem(Unknown(d), count))
      bag.GetItem(ItemInfo::New(1, OfWorld(type, d), count), true);
  Praise("GoddessUI/ExchangeSuccess");
  CloseTokenPanels();
}

// ---- ten for one of the next difficulty
static Slider& Amount(const Object& popup) { return *popup.Find("Slider")->Get<Slider>(); }

// The checks apply to opening alone, so closing works whatever the bag holds. With 37 tokens, most
// is 3 and the slider runs from 1 to 3.
void GoddessUI::ClickUpgradeTokenOn(bool on) {
  int most = Held(nowSelectTokenDifficult) / kForNextDifficulty;
  if (on && nowSelectTokenDifficult >= StageManager::DifficultLvMax - 1) return the<SoundEffectManager>().UseErrorSound();
  if (on && most < 1) return Refuse("Inventory/NotEnoughMaterial");
  upgradeTokenPanelOn = on;
  upgradePanel->SetActive(on);
  if (!on) return the<SoundEffectManager>().UseButtonSound();
  Slider& slider = Amount(*upgradePopup);
  slider.least = 1, slider.most = static_cast<float>(most), slider.value = 1;
  Write(*upgradePopup, "MaxTx", std::to_string(most));
  ChangeUpgradeTokenValue();
}

void GoddessUI::ChangeUpgradeTokenValue() {
  // The slider's float is cut to a whole number: 2.7 counts as 2, shown as 20 tokens for 2.
  int count = static_cast<int>(Amount(*upgradePopup).value);
  auto name = [&](int difficulty) { return ItemInfo::New(1, Unknown(difficulty), 1)->GetItemName(); };
  std::string text = Filled(Say("GoddessUI", "UpgradeTokenMent"), "{TARGET0}", name(nowSelectTokenDifficult));
  text = Filled(text, "{TARGET1}", name(nowSelectTokenDifficult + 1));
  Write(*upgradePopup, "Text_Info",
        Filled(Filled(text, "{NUM0}", std::to_string(count * kForNextDifficulty)), "{NUM1}", std::to_string(count)));
  Write(*upgradePopup, "NowTx", std::to_string(count));
  the<SoundEffectManager>().UseButtonSound();
}

void GoddessUI::ChangeUpgradeTokenOkButton() {
  int count = static_cast<int>(Amount(*upgradePopup).value);
  if (count < 1) return the<SoundEffectManager>().UseErrorSound();
  // Counted again, since the bag may hold fewer than when the popup opened. UpgradeToken is given
  // the higher difficulty and the number to be made, not the number used up.
  if (Held(nowSelectTokenDifficult) / kForNextDifficulty < count) return Refuse("Inventory/NotEnoughMaterial");
  the<InventoryManager>().UpgradeToken(nowSelectTokenDifficult + 1, count);
  Praise("GoddessUI/ExchangeSuccess");
  CloseTokenPanels();
}
