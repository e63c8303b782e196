#include "hero/loot/auto_sell_rating_ui.h"
#include <algorithm>
#include "core/sound_effect_manager.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"

COMPONENT(AutoSellRatingUI, FIELDS(), OPERATIONS(ClickAutoSellRatingPanel, ChangeValueAutoSellRating));

static constexpr const char* kButtons[] = {"NormalBt", "RareBt", "UniqueBt", "LegendBt"};
static std::string KeyOf(int n) { return "AutoSellRating" + std::to_string(n); }
static Object& Popup() { return *FindInScene("Canvas2/OptionPanel/AutoSellRatingPanel"); }
static void ShowTick(int n, bool on) {
  Popup().Find("Popup/" + std::string(kButtons[n]))->Get<Image>()->picture = on ? "frame/tick-on" : "frame/tick-off";
}

void AutoSellRatingUI::Wake() {
  autoSellRatingOn = Preferences::GetBool("AutoSellRatingOn", true);
  for (int n = 0; n < 4; ++n) rating[n] = Preferences::GetBool(KeyOf(n), n < 2);
}
bool AutoSellRatingUI::GetAutoSellRating(int rarity) const {
  return rarity >= 0 && rarity < 4 && autoSellRatingOn && rating[rarity] && the<PetManager>().IsNowSameNowSetPetNum(PetType::MerchantFairy);
}
bool AutoSellRatingUI::SellRatingOnCheck() const { return std::ranges::count(rating, true) > 0; }

void AutoSellRatingUI::ClickAutoSellRatingPanel() {
  Popup().SetActive(!Popup().ActiveSelf());
  if (Popup().ActiveSelf()) {
    for (int n = 0; n < 4; ++n) ShowTick(n, rating[n]);
    the<SoundEffectManager>().UsePopupOnSound();
    return;
  }
  if (auto caption = FindInScene("Canvas/OptionPanel/CashShopPanel/Panel/DownScrollRect/Contents/MerchantFairyPet/AutoSellBt/Text"))
    caption->Get<Text>()->text = SellRatingOnCheck() ? Say("ShopUI", "Auto") : "OFF";
  the<SoundEffectManager>().UseButtonSound();
}
void AutoSellRatingUI::ChangeValueAutoSellRating(int n) {
  auto& sounds = the<SoundEffectManager>();
  if (n < 0 || n > 3) return sounds.UseErrorSound();
  rating[n] = !rating[n];
  Preferences::SetBool(KeyOf(n), rating[n]);
  ShowTick(n, rating[n]);
  if (rating[n]) sounds.UseBtUpSound(false);
  else sounds.UseBtDownSound(false);
}
