/*
 * Shows what a floor's chest holds and opens it when the player takes it. ChestReady hands over
 * the chest, and ChestTouched opens the panel with its two lists; adsCheck decides whether the
 * second is granted and is passed to the chest when it is opened. An advertisement watched to its
 * end sets adsCheck and draws the panel again. Closing without taking keeps the chest, so it can
 * be touched again.
 */
#include "screens/hud/treasure_chest_ui.h"
#include "core/change_long_to_short_string.h"
#include "core/sound_effect_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/bag/inventory_ui.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/store/rewarded_ads_button.h"

COMPONENT(TreasureChestUI, FIELDS(), OPERATIONS(ClickGetButton, ClickAdsButton, ClosePanel));

static const std::string kChestPanel = "Canvas/TreasureChestPanel", kPopup = kChestPanel + "/Popup/Popup/";

void TreasureChestUI::SetTreasureChestInfo(Ref<TreasureChestInfo> chest) {
  treasureChestInfo = chest;
  open = false;
  adsCheck = the<InAppPurchaseManager>().haveRewardPass;
}
void TreasureChestUI::BuyRewardPassAndTryChange() {
  // Covers a pass bought after the chest was handed over. It can only grant the second list, never
  // take it back.
  if (!open && the<InAppPurchaseManager>().haveRewardPass) adsCheck = true;
}

void TreasureChestUI::SetTreasureContentsAndOpnePanel() {
  // Leaves before the game is paused, or nothing would be on screen to end the pause.
  if (!treasureChestInfo) return;
  BuyRewardPassAndTryChange();
  PauseGame(true);
  FindInScene(kChestPanel)->SetActive(true);
  treasureChestPanelOn = true;
  ShowList(0, treasureChestInfo->GetHaveBasicItemInfo());
  ShowList(1, treasureChestInfo->GetHavePlusItemInfo());
  for (const char* part : {"Contents/AdsText", "MenuButtons/AdsBt"}) FindInScene(kPopup + part)->SetActive(!adsCheck);
  FindInScene(kPopup + "MenuButtons/GetBt/Text")->Get<Text>()->text = Say("TreasureChest", adsCheck ? "AllRewardBt" : "BasicRewardBt");
  the<SoundEffectManager>().UsePopupOnSound();
}
void TreasureChestUI::ShowList(int n, const ChestInfo::ItemSets& sets) const {
  constexpr int boxes = 4;
  constexpr glm::vec4 picture{0.254717f, 0.254717f, 0.254717f, 0.6588235f}, count{0.4f, 0.4f, 0.4f, 1};   // of what is not granted
  bool granted = n == 0 || adsCheck;
  auto content = FindInScene(kPopup + "Contents/Content" + std::to_string(n));
  for (int i = 0; i < boxes; ++i) {
    auto box = content->Find("ItemBox" + std::to_string(i));
    // Boxes beyond the list are hidden; a list longer than 4 shows only its first 4.
    bool full = i < static_cast<int>(sets.size());
    box->SetActive(full);
    if (!full) continue;
    auto& [item, num] = sets[i];
    the<InventoryUI>().ShowItemBox(*box, item, ItemInfo::ItemRarity(item));
    box->Find("GradeFrame/Item")->Get<Image>()->color = granted ? glm::vec4(1) : picture;
    // A single item shows no number.
    box->Find("NumberArea")->SetActive(num > 1);
    auto text = box->Find("NumberArea/Text")->Get<Text>();
    text->text = ChangeLongToShortString::GetString(num);
    text->color = granted ? glm::vec4(0.95f, 0.95f, 0.95f, 1) : count;
  }
}

void TreasureChestUI::ClickGetButton() {
  if (!treasureChestInfo) return;
  // exchange returns the old value while setting the new one, so a chest is opened at most once.
  if (!std::exchange(open, true)) treasureChestInfo->ForceKillAndOpen(adsCheck);
  // Only after the chest has been told adsCheck. From here on a touch does nothing until another
  // chest is handed over.
  treasureChestInfo = nullptr, adsCheck = false;
  ClosePanel();
}
void TreasureChestUI::ClickAdsButton() { the<SoundEffectManager>().UseButtonSound(); }
void TreasureChestUI::SetAdsOk() {
  // Set before drawing, which reads it to light up the second list and hide the advertisement's
  // button.
  adsCheck = true;
  SetTreasureContentsAndOpnePanel();
  the<SoundEffectManager>().UseButtonSound();
}
void TreasureChestUI::ClosePanel() {
  FindInScene(kChestPanel)->SetActive(false);
  treasureChestPanelOn = false;
  PauseGame(false);
  the<SoundEffectManager>().UseButtonSound();
}

// ---- keys
KeyedPanel::Answer TreasureChestUI::Keys(const PanelKeys& keys) {
  if (!treasureChestPanelOn) return Answer::Closed;
  // Back goes first: pressed together with attack, it closes the panel and the chest stays
  // unopened.
  if (keys.back) ClosePanel();
  else if (keys.attack) ClickGetButton();
  if (!keys.talk || keys.back || keys.attack || adsCheck) return Answer::Alone;
  ClickAdsButton();
  // A key does both halves of a touch on the button: the sound above and the advertisement here.
  if (auto ads = FindInScene("Canvas/TreasureChestPanel/Popup/Popup/MenuButtons/AdsBt")) ads->Get<RewardedAdsButton>()->ShowAd();
  return Answer::Acted;   // else the talk key would act once more
}
