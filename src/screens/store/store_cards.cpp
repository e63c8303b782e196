// What the store's cards say.
#include "core/change_long_to_short_string.h"
#include "core/colored.h"
#include "core/event_check_manager.h"
#include "core/numbers.h"
#include "core/stage_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/loot/auto_sell_rating_ui.h"
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/store/gold_pack.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/store/in_app_shop_ui.h"

// A card is found by its path: one of these plus the card's name. The helpers below take that full
// path and add the button to it.
static const std::string kUpper = "Canvas/OptionPanel/CashShopPanel/Panel/UpScrollRect/Contents/",
                         kLower = "Canvas/OptionPanel/CashShopPanel/Panel/DownScrollRect/Contents/";
static std::string Shop(const std::string& key) { return Say("CashShop", key); }
static bool BoughtStartPack() { return Preferences::GetInt("StartingPotionSetInAppCnt") > 0; }

// The card's object in the scene must be called exactly what NameOf gives plus "Costume", or it is
// not found. Pets follow the same rule with "Pet".
std::string InAppShopUI::CostumeCard(int model) { return NameOf(static_cast<Costume>(model)) + "Costume"; }
std::string InAppShopUI::PetCard(int pet) { return std::string(NameOf(static_cast<PetType>(pet))) + "Pet"; }
Text& InAppShopUI::Caption(const std::string& card, const char* button) const {
  return *FindInScene(card + "/" + button + "/Text")->Get<Text>();
}

// What was earned has its own button, which takes the place of the other.
static const char* OwnButton(const std::string& card, bool owned) {
  // A card with Button_Equip swaps the two buttons; one without it keeps Button_Buy and changes
  // its picture. The name returned is that of the button now in view, so the caller writes its
  // caption on the right one.
  auto own = FindInScene(card + "/Button_Equip"), buy = FindInScene(card + "/Button_Buy");
  if (!own) {
    buy->Get<Image>()->picture = owned ? "frame/button" : "frame/button-gold";   // gold costs something
    return "Button_Buy";
  }
  own->SetActive(owned);
  buy->SetActive(!owned);
  return owned ? "Button_Equip" : "Button_Buy";
}
// The caption names what a tap will do: true for something not worn now, false for what is worn.
static std::string WearCaption(bool set) { return set ? Say("Inventory", "Equip") : Colored("5F1418", Say("Inventory", "Release")); }
void InAppShopUI::SetCostume(int model, bool set) {
  // Model 0, the archer as he comes, is a valid "worn" value but has no card, so callers may pass
  // it without a check.
  if (model < 1 || model > 11) return;
  std::string card = kUpper + CostumeCard(model);
  Caption(card, OwnButton(card, true)).text = WearCaption(set);
}
void InAppShopUI::SetPet(int pet, bool set) {
  // Callers pass on whatever number a slot gives them, so one that names no pet is dropped here.
  if (pet < 0 || pet >= PetManager::maxPetNum) return;
  std::string card = kLower + PetCard(pet);
  Caption(card, OwnButton(card, true)).text = WearCaption(set);
}

void InAppShopUI::Offer(const std::string& card, const std::string& product, const std::string& price) const {
  // Free and Closed replace the price with their own words, otherwise `price` is the key of the
  // text to show. Closed also turns the button slate but leaves it usable, so a tap can still be
  // answered.
  const auto cost = the<StoreService>().PriceOf(product);
  const bool closed = cost == StoreService::Price::Closed;
  Caption(card).text = Shop(cost == StoreService::Price::Free ? "Free" : closed ? "Closed" : price);
  FindInScene(card + "/Button_Buy")->Get<Image>()->picture = closed ? "frame/button-slate" : "frame/button-gold";
}
void InAppShopUI::SetDetailUI() {
  auto& store = the<InAppPurchaseManager>();
  FindInScene(kUpper + "EventShop")->SetActive(the<EventCheckManager>().IsChristmasEventActive());
  ShowOnce("RemoveAds", "rewardadspass", "RemoveAdsCost", store.haveRewardPass);
  const std::string belt = kUpper + "AutoUsePotion";
  // This card does not go through ShowOnce, because its button must stay usable after the purchase
  // to open the settings.
  if (store.haveAutoUsePotion) Caption(belt).text = Shop("AutoUsePotionSettings");
  else Offer(belt, "autousepotion", "AutoUsePotionCost");
  ShowCostumes();
  ShowOnce("StartPotionPakage", "startingpotionset", "StartPotionCost", BoughtStartPack());
  ShowPacks();
  ShowPets();
}
void InAppShopUI::ShowOnce(const char* name, const char* product, const char* price, bool bought) {
  auto card = FindInScene(kUpper + name);
  if (bought) Caption(kUpper + name).text = Shop("BuyComplete");
  else Offer(kUpper + name, product, price);
  // Set both ways, so a redraw is right whether or not the thing has been bought since the last
  // one.
  card->Find("Button_Buy")->Get<Widget>()->usable = !bought;
  // Bought cards go to the end of the list, out of the way of what can still be bought.
  // SetDetailUI calls this for the pass first, so with both bought the starting set ends up behind
  // it.
  if (bought) card->MoveToLast();
}

static int Snowflakes() { return the<InventoryManager>().GetItemAmountNum(ItemCode::Snowflake); }
static bool IsSecret(Costume costume) {   // what it asks is told to who has begun to earn it
  switch (costume) {
    // Whole division gives the difficulty reached, counted from 0. If a difficulty had 100 levels,
    // 199 would give 1 and stay secret, while 200 would give 2, the third difficulty, and show the
    // condition.
    case Costume::RangerArcher: return the<StageManager>().highLevel / StageTables::levelsPerDifficulty < 2;
    case Costume::ArcherGod: return Preferences::GetInt("KilledDarkLord") < 1;
    case Costume::ChristmasArcher: return Snowflakes() < 50;
    default: return false;
  }
}
void InAppShopUI::ShowCostumes() {
  // Keys into the table "CashShop", indexed by model, so a new costume needs its entry at its own
  // number. An empty key fits a costume sold for Vyre, whose number is shown before this table is
  // asked. Entry 0 is not read, as the loop starts at 1.
  static constexpr const char* prices[] = {"",
                                           "SatgatCharecterCost",
                                           "HolyArcher0Cost",
                                           "DarkArcher0Cost",
                                           "",
                                           "",
                                           "GoldenArcher0Cost",
                                           "",
                                           "SkeletonKnightGetNeads",
                                           "ZeruvazoCondition",
                                           "HalfMaskArcherCost",
                                           "SantaKnightGetNeads"};
  int worn = Preferences::GetInt("NowEquipedModel");
  for (int model = 1; model <= 11; ++model) {
    std::string card = kUpper + CostumeCard(model);
    if (the<InAppPurchaseManager>().HasCostume(model)) {
      // The worn costume gets false and so "Release"; the other owned ones get "Equip".
      SetCostume(model, model != worn);
      continue;
    }
    // Brings Button_Buy back into view first, since the captions below are written on that button.
    OwnButton(card, false);
    std::string product = InAppPurchaseManager::CostumeProduct(model);
    // The order decides what is told: a Vyre price comes first, then secrecy, then the condition.
    // Offer comes last because it needs a product to ask the store's price for.
    if (const int vyres = InAppPurchaseManager::CostumeVyres(model)) Caption(card).text = Grouped(vyres);
    else if (IsSecret(static_cast<Costume>(model))) Caption(card).text = "???";
    else if (product.empty()) Caption(card).text = Shop(prices[model]);
    else Offer(card, product, prices[model]);
  }
}
void InAppShopUI::ShowPets() {
  auto& pets = the<PetManager>();
  for (int pet = 0; pet < PetManager::maxPetNum; ++pet) {
    std::string card = kLower + PetCard(pet);
    if (pets.GetHavePet(pet)) {
      SetPet(pet, !pets.IsNowSettingPet(pet));
      continue;
    }
    OwnButton(card, false);
    // The two pets earned in play write through this reference. For the others Offer finds the
    // same caption itself and also sets the button's picture.
    Text& price = Caption(card);
    switch (static_cast<PetType>(pet)) {
      case PetType::ChristmasTreeFairy:
        price.text = the<EventCheckManager>().IsChristmasEventActive() ? Shop("ChristmasTreeFairyGetNeads") : "???";
        break;
      // Secret up to 9 snowflakes; from 10 on the condition is shown.
      case PetType::LittleRudolph: price.text = Snowflakes() < 10 ? "???" : Shop("LittleRudolphGetNeads"); break;
      case PetType::LittleDemonDragon:
      case PetType::MerchantFairy: Offer(card, InAppPurchaseManager::PetProduct(pet), "AllPetCost2"); break;
      default: Offer(card, InAppPurchaseManager::PetProduct(pet), "AllPetCost");
    }
  }
  // The switch for selling loot belongs to this pet's owner, so it is hidden until the pet is
  // owned. It is refreshed with each redraw because the setting is kept in AutoSellRatingUI.
  auto sells = FindInScene(kLower + "MerchantFairyPet/AutoSellBt");
  sells->SetActive(pets.GetHavePet(static_cast<int>(PetType::MerchantFairy)));
  sells->Find("Text")->Get<Text>()->text = the<AutoSellRatingUI>().SellRatingOnCheck() ? Say("ShopUI", "Auto") : "OFF";
}
void InAppShopUI::ShowPacks() {
  // One GoldPack serves both cards: they name the same tower and differ in the amount.
  GoldPack golds(false);
  std::string tower = StageManager::TowerFullNameWithInAppPurchase(static_cast<TowerType>(golds.tower), golds.floor, golds.difficulty);
  for (int pack = 0; pack < 2; ++pack) {
    // Gold cards are numbered from 1 and gem cards from 0, so pack 0 is "Gold1" here but "Gem0"
    // below.
    const std::string name = "Gold" + std::to_string(pack + 1);
    auto card = FindInScene(kLower + name);
    card->Find("Text_Tower")->Get<Text>()->text = Filled(Shop("GoldContents"), "TARGET0", tower);
    Offer(kLower + name, "towergolds", name + "Cost");
    card->Find("Text_Value")->Get<Text>()->text =
        ChangeLongToShortString::GetString(golds.Amount(pack)) + " " + Say("Informations", "Gold");
  }
  for (int pack = 0; pack < 5; ++pack) {
    std::string name = "Gem" + std::to_string(pack);
    Offer(kLower + name, InAppPurchaseManager::GemProduct(pack), name + "Cost");
    auto gems = InAppPurchaseManager::GemsOf(pack);
    // The name shows the pack without its gift, which has its own label. PurchaseGem announces the
    // sum of the two.
    FindInScene(kLower + name + "/Text_Name")->Get<Text>()->text = Grouped(gems.vyres);
    FindInScene(kLower + name + "/PlusGem/Text")->Get<Text>()->text =
        Filled(Shop(gems.first ? "BuyGemFirstBonus" : "BuyGemBonus"), "{TARGET}", Grouped(gems.gift));
  }
}
