// Costumes and pets that are not sold for money: they cost Vyre or snowflakes, or reward what was achieved.
#include "core/event_check_manager.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/store/in_app_purchase_manager.h"

// Costumes with conditions of their own go to their own method, the rest to BuyOnce. model is both
// the enum's value and the index into costumes, so both must keep the same order.
void InAppPurchaseManager::BuyCostume(int model) {
  switch (static_cast<Costume>(model)) {
    case Costume::HolyArcher1: return BuyHolyArcher1();
    case Costume::DarkArcher1: return BuyDarkArcher1();
    case Costume::GoldenArcher1: return BuyGoldenArcher1();
    case Costume::RangerArcher: return BuyRangerArcher();
    case Costume::ArcherGod: return BuyArcherGod();
    case Costume::ChristmasArcher: return BuyChristmasArcher();
    default: return BuyOnce(costumes[model]);
  }
}
void InAppPurchaseManager::BuyPet(int pet) {
  switch (static_cast<PetType>(pet)) {
    case PetType::ChristmasTreeFairy: return BuyChristmasTreeFairyPet();
    case PetType::LittleRudolph: return BuyLittleRudolphPet();
    default: BuyOnce(pets[pet]);
  }
}

// Ownership is checked before paying, so a second press costs nothing, and HandOver is reached
// only once UseVyre has taken the price. The amount on the top bar is read after that.
void InAppPurchaseManager::BuyForVyres(Costume costume) {
  if (HasCostume(static_cast<int>(costume))) return;
  auto& hero = the<PlayerInfo>();
  if (!hero.UseVyre(Of(costume).vyres)) return Refuse("Inventory/NotEnoughGem");
  HandOver(Of(costume));
  the<SoundEffectManager>().UseMissionClearSound();
  FindInScene("Canvas/OptionPanel/TopBar/Status_All/StatusVyre/Text")->Get<Text>()->text = Grouped(hero.GetHaveVyres());
  ShowNews();
}
// Tests nothing and takes nothing: callers have checked the feat or taken the price before they
// come here.
void InAppPurchaseManager::Reward(const Feature& feature) {
  Own(feature);
  ShowNews();
  the<SoundEffectManager>().UseMissionClearSound();
}

// Needs both records. Short of that, a player below difficulty 2 hears just the error sound, and
// one from there on is told the condition.
void InAppPurchaseManager::BuyRangerArcher() {
  constexpr int hell = 2, lastLevel = 204, lateBoss = 36;
  if (Preferences::GetInt("HighLevel") >= lastLevel && Preferences::GetInt("LastClearTowerBoss") >= lateBoss)
    return Reward(Of(Costume::RangerArcher));
  if (the<StageManager>().GetHighLevel() / StageTables::levelsPerDifficulty < hell) return the<SoundEffectManager>().UseErrorSound();
  Refuse("Stage/NeadsClearDifficult", Say("Stage", "Hell"));
}
// Five kills earn it. One to four bring the message with the condition, none just the error sound.
void InAppPurchaseManager::BuyArcherGod() {
  int kills = Preferences::GetInt("KilledDarkLord");
  if (kills > 4) Reward(Of(Costume::ArcherGod));
  else if (kills < 1) the<SoundEffectManager>().UseErrorSound();
  else Tell("ZeruvazoConditionMent", Say("Stage", "OtherWorldBoss7"), MessagePopupUI::Error);
}

// known is how many flakes one must hold to be told the price. With 200 and 50, holding 49 gives
// the error sound, 120 the message, and 200 goes on to UseMaterialItem, whose answer is returned.
bool InAppPurchaseManager::PaySnowflakes(int price, int known) {
  int have = the<InventoryManager>().GetItemAmountNum(ItemCode::Snowflake);
  if (have >= price) return the<InventoryManager>().UseMaterialItem(ItemCode::Snowflake, price);
  if (have < known) the<SoundEffectManager>().UseErrorSound();
  else Tell("NeadsHaveSnowflake", std::to_string(price), MessagePopupUI::Error);
  return false;
}
void InAppPurchaseManager::BuyChristmasArcher() {
  if (!haveChristmasArcher && PaySnowflakes(200, 50)) Reward(Of(Costume::ChristmasArcher));
}
void InAppPurchaseManager::BuyLittleRudolphPet() {
  const Feature& rudolph = Of(PetType::LittleRudolph);
  // The key is checked first, since PaySnowflakes takes the flakes as it answers.
  if (Preferences::GetInt(rudolph.key) != 1 && PaySnowflakes(100, 1)) Unlock(rudolph);
}
void InAppPurchaseManager::BuyChristmasTreeFairyPet() {
  if (!the<EventCheckManager>().IsChristmasEventActive()) return Tell("NeadsChristmasEventDate", "", MessagePopupUI::Error);
  Unlock(Of(PetType::ChristmasTreeFairy));
}
