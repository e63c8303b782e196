// Costumes and pets that are not sold for money: they cost Vyre or snowflakes, or reward what was achieved.
#include "core/event_check_manager.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/store/in_app_purchase_manager.h"

void InAppPurchaseManager::BuyCostume(int model) {
  switch (model) {
    case 4: return BuyHolyArcher1();
    case 5: return BuyDarkArcher1();
    case 7: return BuyGoldenArcher1();
    case 8: return BuyRangerArcher();
    case 9: return BuyArcherGod();
    case 11: return BuyChristmasArcher();
    default: return BuyOnce(costumes[model]);
  }
}
void InAppPurchaseManager::BuyPet(int pet) {
  if (pet == 10) BuyChristmasTreeFairyPet();
  else if (pet == 11) BuyLittleRudolphPet();
  else BuyOnce(pets[pet]);
}

void InAppPurchaseManager::BuyForVyres(int model, int price) {
  if (HasCostume(model)) return;
  auto& hero = the<PlayerInfo>();
  if (!hero.UseVyre(price)) return Refuse("Inventory/NotEnoughGem");
  HandOver(costumes[model]);
  the<SoundEffectManager>().UseMissionClearSound();
  FindInScene("Canvas/OptionPanel/TopBar/Status_All/StatusVyre/Text")->Get<Text>()->text = Grouped(hero.GetHaveVyres());
  ShowNews();
}
void InAppPurchaseManager::Reward(const Feature& feature) {
  Own(feature);
  ShowNews();
  the<SoundEffectManager>().UseMissionClearSound();
}

void InAppPurchaseManager::BuyRangerArcher() {
  constexpr int hell = 2, lastLevel = 204, lateBoss = 36;
  if (Preferences::GetInt("HighLevel") >= lastLevel && Preferences::GetInt("LastClearTowerBoss") >= lateBoss) return Reward(costumes[8]);
  if (the<StageManager>().GetHighLevel() / StageTables::levelsPerDifficulty < hell) return the<SoundEffectManager>().UseErrorSound();
  Refuse("Stage/NeadsClearDifficult", Say("Stage", "Hell"));
}
void InAppPurchaseManager::BuyArcherGod() {
  int kills = Preferences::GetInt("KilledDarkLord");
  if (kills > 4) Reward(costumes[9]);
  else if (kills < 1) the<SoundEffectManager>().UseErrorSound();
  else Tell("ZeruvazoConditionMent", Say("Stage", "OtherWorldBoss7"), MessagePopupUI::Error);
}

bool InAppPurchaseManager::PaySnowflakes(int price, int known) {
  int have = the<InventoryManager>().GetItemAmountNum(ItemCode::Snowflake);
  if (have >= price) return the<InventoryManager>().UseMaterialItem(ItemCode::Snowflake, price);
  if (have < known) the<SoundEffectManager>().UseErrorSound();
  else Tell("NeadsHaveSnowflake", std::to_string(price), MessagePopupUI::Error);
  return false;
}
void InAppPurchaseManager::BuyChristmasArcher() {
  if (!haveChristmasArcher && PaySnowflakes(200, 50)) Reward(costumes[11]);
}
void InAppPurchaseManager::BuyLittleRudolphPet() {
  if (Preferences::GetInt(pets[11].key) != 1 && PaySnowflakes(100, 1)) Unlock(pets[11]);
}
void InAppPurchaseManager::BuyChristmasTreeFairyPet() {
  if (!the<EventCheckManager>().IsChristmasEventActive()) return Tell("NeadsChristmasEventDate", "", MessagePopupUI::Error);
  if (Preferences::GetInt(pets[10].key) != 1) Unlock(pets[10]);
}
