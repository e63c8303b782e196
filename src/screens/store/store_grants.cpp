// What a bought product gives.
#include "core/change_long_to_short_string.h"
#include "core/message_popup_ui.h"
#include "core/numbers.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/notify_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/player_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/hud/treasure_chest_ui.h"
#include "screens/menu/artifact_ui.h"
#include "screens/store/gold_pack.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/town/storage_ui.h"

static void CountUp(const std::string& key, int by = 1) { Preferences::SetInt(key, Preferences::GetInt(key) + by); }
// Writes straight into the top bar, so callers pass the balance read after the grant, already in
// its short or grouped form.
static void ShowBalance(const char* name, const std::string& amount) {
  FindInScene(std::string("Canvas/OptionPanel/TopBar/Status_All/") + name + "/Text")->Get<Text>()->text = amount;
}

void InAppPurchaseManager::UnlockContent(const std::string& product) {
  using enum ItemCode;
  // Products are told apart by name, and those with their own grant return at once. What is left
  // is compared with the features; a name that matches nothing gives nothing.
  for (int pack = 0; pack < 5; ++pack)
    if (product == GemProduct(pack)) return GrantGems(pack);
  // The tabs that are sold, and the last indexes of haveStorageExpansion, which has 11 entries.
  for (int tab = 3; tab <= 10; ++tab)
    if (product == TabProduct(tab)) return GrantStorage(tab);
  // The comparison serves as the pack's number: false is 0, true is 1 for "towergolds2".
  if (product == "towergolds" || product == "towergolds2") return GrantGolds(product == "towergolds2");
  if (product == "startingpotionset") {
    GrantItems({MoveSpeedPotion, ExpPotion, GoldPotion, DropPotion, ResurrectionPotion}, 10);
    // Counted before ShowNews, because the card reads this counter to show that the set is bought.
    CountUp("StartingPotionSetInAppCnt");
    Tell("StartPotionBuyComplete", "", MessagePopupUI::Special);
    return ShowNews();
  }
  if (product == "artifactmaterials") {
    GrantItems(ChosenMaterials(), 200);
    Tell("ArtifactMaterialsBuyComplete", "", MessagePopupUI::Special);
    return the<ArtifactUI>().PurchaseOkCashArtMat();
  }
  EachFeature([&](const Feature& f) {
    if (product == f.product) Unlock(f);
  });
}
void InAppPurchaseManager::Unlock(const Feature& f) {
  // The store may report a product again. One whose key is already 1 is neither handed over nor
  // thanked for a second time.
  if (Preferences::GetInt(f.key) == 1) return;
  HandOver(f);
  // Compares addresses, which works because EachFeature passes the static features by reference. A
  // copy would match neither and get the costume's message.
  bool pass = &f == &rewardPass, potions = &f == &autoPotions;
  if (pass) the<TreasureChestUI>().BuyRewardPassAndTryChange();
  ShowNews();
  Tell(pass      ? "RemoveAdsBuyComplete"
       : potions ? "AutoUsePotionBuyComplete"
                 : "CostumeBuyComplete",
       Say("CashShop", f.title), MessagePopupUI::Special);
}

void InAppPurchaseManager::GrantGems(int pack) {
  // Must be read before the counter goes up, since GemsOf looks at the next pack. If a pack held
  // 100, the first would bring 200; read after the count, it would bring 150.
  const Gems gems = GemsOf(pack);
  const int amount = gems.vyres + gems.gift;
  CountUp("BuyGem" + std::to_string(pack) + "Cnt");
  the<PlayerInfo>().GetVyres(amount);
  CountUp("PVInApp", amount);
  CountUp("PVAmount", amount);
  CountUp("PVInAppCnt");
  Tell("VyreBuyComplete", Grouped(amount), MessagePopupUI::Special);
  ShowBalance("StatusVyre", Grouped(the<PlayerInfo>().GetHaveVyres()));
  the<NotifyManager>().CheckArtifact();
  // The count has changed the gift of the next pack, so the gem cards need new texts.
  ShowNews();
}
void InAppPurchaseManager::GrantGolds(int pack) {
  BigInt gold = GoldPack(true).Amount(pack);
  the<PlayerInfo>().GetGolds(gold);
  CountUp("PGInAppCnt");
  Tell("GoldBuyComplete", ChangeLongToShortString::GetString(gold), MessagePopupUI::Special);
  ShowBalance("StatusGold", ChangeLongToShortString::GetString(the<PlayerInfo>().GetHaveGolds()));
  the<NotifyManager>().CheckArtifact();
}
void InAppPurchaseManager::GrantItems(const std::vector<ItemCode>& items, int count) {
  for (ItemCode code : items) {
    // Each code gets an item of its own, because the bag receives the pointer; a single item
    // reused in the loop would change those already given.
    auto item = std::make_shared<ItemInfo>();
    item->SettingItem(1, code, count);
    the<InventoryManager>().GetItem(item, true);
  }
}
void InAppPurchaseManager::GrantStorage(int tab) {
  // Saved as well as set in memory, so the tab is still there after a restart. The caller keeps
  // `tab` within 3 to 10, which the array needs.
  Preferences::SetBool("StorageSaveOn" + std::to_string(tab), true);
  Preferences::SetInt("StorageNum" + std::to_string(tab), 1);
  haveStorageExpansion[tab] = true;
  // A tab at or beyond maxStorageNum is recorded as owned, but the storage screen is not told of
  // it.
  if (tab < StorageManager::maxStorageNum) the<StorageUI>().SuccessBuyStorageCash(tab);
}
