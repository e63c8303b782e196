/*
 * Keeps what the player owns as flags backed by the preferences, and starts purchases at the
 * platform's store. Wake reads the flags; Start applies them and registers the products; a second
 * later whatever the store reports as bought is added and everything is read and applied again. A
 * Feature ties a preference key to its product, title, flag and costume or pet, so one set of
 * methods serves them all: Own records it, HandOver also puts it to use.
 */
#include "screens/store/in_app_purchase_manager.h"
#include <sstream>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/auto_use_potion.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/bag/storage_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/hud/main_center_ui.h"
#include "screens/store/in_app_shop_ui.h"

COMPONENT(InAppPurchaseManager, FIELDS(), OPERATIONS(BuyArtMatEvilStones));

using M = InAppPurchaseManager;
const M::Feature M::rewardPass{"RewardPass", "rewardadspass", "RemoveAdsTitle", &M::haveRewardPass};
const M::Feature M::autoPotions{"AutoUsePotion", "autousepotion", "AutoUsePotionTilte", &M::haveAutoUsePotion};
// The place in the table is the model number, and HasCostume relies on it. An empty product means
// the platform's store does not sell the costume; a pet of -1 means none.
const M::Feature M::costumes[12] = {{"", "", ""},   // the archer as he comes: everybody's
                                    {"HaveJoseonCharacter", "joseoncharacter", "JoseonCharacterTitle", &M::haveJoseonCharacter, 1},
                                    {"HaveHolyArcher0", "holyarcher0", "HolyArcher0Title", &M::haveHolyArcher0, 2},
                                    {"HaveDarkArcher0", "darkarcher0", "DarkArcher0Title", &M::haveDarkArcher0, 3},
                                    {"HaveHolyArcher1", "", "HolyArcher1Title", &M::haveHolyArcher1, 4, -1, 12'000},
                                    {"HaveDarkArcher1", "", "DarkArcher1Title", &M::haveDarkArcher1, 5, -1, 12'000},
                                    {"HaveGoldArcher0", "goldenarcher0", "GoldenArcher0Title", &M::haveGoldArcher0, 6},
                                    {"HaveGoldArcher1", "", "GoldenArcher1Title", &M::haveGoldArcher1, 7, -1, 200'000},
                                    {"HaveRangerArcher", "", "RangerArcherTitle", &M::haveRangerArcher, 8},
                                    {"HaveArcherGod", "", "ArcherGodTitle", &M::haveArcherGod, 9},
                                    {"HaveHalfMaskArcher", "halfmaskarcherbow", "HalfMaskArcherTitle", &M::haveHalfMaskArcher, 10},
                                    {"HaveChristmasArcher", "", "ChristmasArcherTitle", &M::haveChristmasArcher, 11}};
// Pets have no flag here, so ReadOwned passes over them and Own writes only their preference. Each
// one's place is also its pet number.
const M::Feature M::pets[] = {{"HaveLittleAngel", "littleangelpet", "LittleAngelPetTitle", nullptr, 0, 0},
                              {"HaveLittleDevil", "littledevilpet", "LittleDevilPetTitle", nullptr, 0, 1},
                              {"HaveLittleGrimReaper", "littlegrimreaperpet", "LittleGrimReaperPetTitle", nullptr, 0, 2},
                              {"HaveSoulFairy", "soulfairypet", "SoulFairyPetTitle", nullptr, 0, 3},
                              {"HaveFireFairy", "firefairypet", "FireFairyPetTitle", nullptr, 0, 4},
                              {"HaveWaterFairy", "waterfairypet", "WaterFairyPetTitle", nullptr, 0, 5},
                              {"HaveLightningFairy", "lightningfairypet", "LightningFairyPetTitle", nullptr, 0, 6},
                              {"HaveLittleDemonDragon", "littledemondragonpet", "LittleDemonDragonPetTitle", nullptr, 0, 7},
                              {"HaveTornadoFairy", "tornadofairypet", "TornadoFairyPetTitle", nullptr, 0, 8},
                              {"HaveMerchantFairy", "merchantfairypet", "MerchantFairyPetTitle", nullptr, 0, 9},
                              {"HaveChristmasTreeFairy", "", "ChristmasTreeFairyPetTitle", nullptr, 0, 10},
                              {"HaveLittleRudolph", "", "LittleRudolphPetTitle", nullptr, 0, 11}};

// Beside the pack's size comes an extra: as much again until the pack has been bought once, half
// of it later. Pack 0 gives 1,100 and 1,100, afterwards 1,100 and 550. The pack must be 0 to 4.
M::Gems InAppPurchaseManager::GemsOf(int pack) {
  static constexpr int sizes[] = {1'100, 10'000, 30'000, 70'000, 150'000};
  const int vyres = sizes[pack];
  const bool first = Preferences::GetInt("BuyGem" + std::to_string(pack) + "Cnt") < 1;
  return {vyres, first ? vyres : vyres / 2, first};
}
std::string InAppPurchaseManager::GemProduct(int pack) { return "new" + std::to_string(pack) + "gem"; }
std::string InAppPurchaseManager::TabProduct(int tab) { return "storageexpansion" + std::to_string(tab); }
// The preference and the product have different names: tab 3 is StorageNum3 here and
// storageexpansion3 in the store.
static std::string TabKey(int tab) { return "StorageNum" + std::to_string(tab); }

// ---- what is owned
void InAppPurchaseManager::Wake() {
  Listen<CostumeEarned>(*this, [](InAppPurchaseManager& store, const CostumeEarned& costume) { store.BuyCostume(costume.model); });
  // The flags must be read before Start, whose Recompute depends on them.
  ReadOwned();
}
void InAppPurchaseManager::Start() {
  Recompute();
  InitializePurchasing();
  OneSecondLater();
}
Routine InAppPurchaseManager::OneSecondLater() {
  co_await Seconds(1);
  FirstCheckNoAds();
}
// Copies the preferences into the flags; only a stored 1 counts as owned. The tabs that can be
// bought are 3 to 10.
void InAppPurchaseManager::ReadOwned() {
  EachFeature([](const Feature& f) {
    if (f.owned) *f.owned = Preferences::GetInt(f.key) == 1;
  });
  for (int tab = 3; tab <= 10; ++tab) haveStorageExpansion[tab] = Preferences::GetInt(TabKey(tab)) == 1;
}
// Only ever adds: a feature the store does not know as bought keeps its preference, so costumes
// earned in the game are not lost. The flags follow through ReadOwned.
void InAppPurchaseManager::FirstCheckNoAds() {   // what the account has bought elsewhere counts too
  auto& store = the<StoreService>();
  EachFeature([&](const Feature& f) {
    if (store.Bought(f.product)) Preferences::SetInt(f.key, 1);
  });
  for (int tab = 3; tab <= 10; ++tab)
    if (store.Bought(TabProduct(tab))) Preferences::SetInt(TabKey(tab), 1);
  ReadOwned();
  Recompute();
}
void InAppPurchaseManager::Recompute() {
  auto& hero = the<PlayerInfo>();
  hero.Get<CharController>()->SetMoveSpeedMul();
  // The exchange yields the old state, so the critical chance is worked out again both when a dark
  // costume is there and when one has just gone.
  const bool was = std::exchange(dark, haveDarkArcher0 || haveDarkArcher1);   // another hero may have come from the cloud
  if (was || dark) hero.SetAmountCritical();                                  // one without equipment keeps his first chance
  hero.SetAmountSkillDelayDown();
  hero.SetAmountPower();
  the<AutoUsePotion>().TrySetAutoUsePotion();
}
// No flag means everybody has it, as with model 0. The model is used as an index unchecked, so it
// must be 0 to 11.
bool InAppPurchaseManager::HasCostume(int model) const { return !costumes[model].owned || *costumes[model].owned; }

// Sets preference and flag together, so the feature counts at once without another ReadOwned. Only
// a costume changes the hero's values here.
void InAppPurchaseManager::Own(const Feature& f) {
  Preferences::SetInt(f.key, 1);
  if (f.owned) *f.owned = true;
  if (f.model) Recompute();
}
// Own must come first, since SetCostume refuses a costume that is not owned. The feature has to be
// the table's own entry, not a copy: autoPotions is recognised by its address.
void InAppPurchaseManager::HandOver(const Feature& f) {
  Own(f);
  if (f.model) SetCostume(f.model);
  if (f.pet >= 0) SetPet(f.pet);
  if (&f == &autoPotions) the<AutoUsePotion>().FirstBuySetting();
}
// Does nothing if the costume is not owned or is already worn.
void InAppPurchaseManager::SetCostume(int model) {
  if (!HasCostume(model) || Preferences::GetInt("NowEquipedModel") == model) return;
  Preferences::SetInt("NowEquipedModel", model);
  auto controller = the<PlayerInfo>().Get<CharController>();
  controller->SetModelNum();
  controller->ResetModel();
  the<EquipmentManager>().ResetModel();
}
void InAppPurchaseManager::SetPet(int pet) {
  auto& manager = the<PetManager>();
  manager.CheckAndSetHavePet();
  if (manager.GetHavePet(pet)) manager.SetPet(pet, manager.GetNowPossibleSlot());
}

// ---- the platform's store
void InAppPurchaseManager::InitializePurchasing() {
  using enum StoreService::Sold;
  // Again marks what can be bought repeatedly, Once what is bought for good. Features join below
  // only if they have a product name.
  std::map<std::string, StoreService::Sold> products{
      {"towergolds", Again}, {"towergolds2", Again}, {"artifactmaterials", Again}, {"startingpotionset", Once}};
  for (int pack = 0; pack < 5; ++pack) products[GemProduct(pack)] = Again;
  for (int tab = 3; tab <= 10; ++tab) products[TabProduct(tab)] = Once;
  EachFeature([&](const Feature& f) {
    if (*f.product) products[f.product] = Once;
  });
  the<StoreService>().Initialize(std::move(products), this);
}
// Speaks up only if the store never became ready; other failures pass without a message here.
void InAppPurchaseManager::PurchaseFailed(const std::string&) {
  if (!the<StoreService>().IsInitialized()) Tell("StoreClosed", "", MessagePopupUI::Error);
}
// If the store already counts it as bought, the feature is handed over at once without a new
// purchase. Otherwise only the purchase is started and nothing is given here.
void InAppPurchaseManager::BuyOnce(const Feature& f) {
  if (!the<StoreService>().Bought(f.product)) return the<StoreService>().Purchase(f.product);
  HandOver(f);
  ShowNews();
  the<SoundEffectManager>().UseMissionClearSound();
}

void InAppPurchaseManager::BuyGem(int pack) { the<StoreService>().Purchase(GemProduct(pack)); }
void InAppPurchaseManager::BuyTowerGolds(int pack) { the<StoreService>().Purchase(pack ? "towergolds2" : "towergolds"); }
void InAppPurchaseManager::BuyRewardAdsPass() { BuyOnce(rewardPass); }
void InAppPurchaseManager::BuyAutoUsePotion() { BuyOnce(autoPotions); }
void InAppPurchaseManager::BuyStartingPotionSet() {
  // The set needs five free places: with room for 40, a bag holding 35 passes and one holding 36
  // is refused.
  constexpr int slots = 5;
  auto& bag = the<InventoryManager>();
  if (Preferences::GetInt("StartingPotionSetInAppCnt") > 0) Refuse("Inventory/AlreadyBuyItem");
  else if (bag.GetMaxInvenNum() < bag.GetCurInvenNum() + slots) Tell("Neads5InvenSlot", std::to_string(slots), MessagePopupUI::Error);
  else the<StoreService>().Purchase("startingpotionset");
}
// Follows the same path as BuyOnce, for tabs 3 to 10; other numbers are ignored.
void InAppPurchaseManager::BuyStorageExpansion(int tab) {
  if (tab < 3 || tab > 10) return;
  if (the<StoreService>().Bought(TabProduct(tab))) {
    GrantStorage(tab);
    the<SoundEffectManager>().UseMissionClearSound();
  } else {
    the<StoreService>().Purchase(TabProduct(tab));
  }
}
// The purchase may arrive after the game has ended and begun again: what was chosen is kept until then.
static const std::string kMaterials = "ArtifactMaterialsChosen";
// Remembers the choice for BuyArtMatEvilStones and, if the product is closed, turns the popup's
// button grey with a text that says so.
void InAppPurchaseManager::SetArtMatEvilStones(const std::vector<ItemCode>& materials, int count) {
  buyNum = count, buyMatList = materials;
  if (the<StoreService>().PriceOf("artifactmaterials") != StoreService::Price::Closed) return;
  auto button = FindInScene("Canvas2/BuyMatPopup/Popup/Buy");
  button->Get<Image>()->picture = "frame/button-slate";
  button->Find("Text")->Get<Text>()->text = Say("CashShop/Closed");
}
void InAppPurchaseManager::BuyArtMatEvilStones() {
  // Goes on only with at least one material and a count of exactly 200, which is why the count
  // need not be stored with the codes.
  if (buyMatList.empty() || buyNum != 200) return the<SoundEffectManager>().UseErrorSound();
  if (the<StoreService>().PriceOf("artifactmaterials") == StoreService::Price::Closed) return Refuse("CashShop/ClosedMent");
  std::string codes;
  for (ItemCode code : buyMatList) codes += std::to_string(static_cast<int>(code)) + " ";
  // Stored before the purchase begins, as numbers with a space after each, the form
  // ChosenMaterials reads back.
  Preferences::SetText(kMaterials, codes);
  the<StoreService>().Purchase("artifactmaterials");
}
// Reads until something is not a number, so an empty text gives an empty list. The stored choice
// stays in the preferences.
std::vector<ItemCode> InAppPurchaseManager::ChosenMaterials() {
  std::vector<ItemCode> materials;
  std::istringstream codes(Preferences::GetText(kMaterials));
  for (int code; codes >> code;) materials.push_back(static_cast<ItemCode>(code));
  return materials;
}

// ---- telling the player
void InAppPurchaseManager::Tell(const char* key, const std::string& target, int style) const {
  // The target replaces either form of placeholder, so a text may use {TARGET} or TARGET0; an
  // empty target simply removes it.
  the<MessagePopupUI>().SetMessagePopup(Filled(Filled(Say("CashShop", key), "{TARGET}", target), "TARGET0", target), style);
}
void InAppPurchaseManager::ShowNews() {
  the<InAppShopUI>().SetDetailUI();
  the<MainCenterUI>().SetNotifyInvenTab(false);
  the<MainCenterUI>().SetNotifyArtifactTab(false);   // a price in Vyre may have taken what one would need
}
