/*
 * Carries out the taps in the store tab. A buy handler first turns away what cannot be sold, then
 * announces the purchase and passes it to InAppPurchaseManager, whose grants are made apart from
 * this code. Costume and pet buttons serve twice: they buy what is missing and put on or take off
 * what is owned, changing the captions themselves without redrawing the whole tab. Announce marks
 * that something was ordered since the tab was opened, and closing the tab acts on that mark.
 */
#include "screens/store/in_app_shop_ui.h"
#include "core/change_long_to_short_string.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "items/item_info.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "screens/hud/main_center_ui.h"
#include "screens/menu/auto_use_potion_ui.h"
#include "screens/store/gold_pack.h"
#include "screens/store/in_app_purchase_manager.h"
#include "screens/town/upgrade_item_ui.h"

COMPONENT(InAppShopUI, FIELDS(),
          OPERATIONS(PurchaseGem, PurchaseTowerGolds, PurchaseRewardAdsPass, PurchaseAutoUsePotion, PurchaseStartingPotionSet,
                     PurchaseCostume, PurchasePet, ClickVyrePlusBt, ClickGoldPlusBt, ClickMovePetBt, SetPetInfoPopupPanel,
                     SetStartPotionPackPopupPanel));

// The offset falls as the list moves on. At -1000 the shortcut to the pets is shown; at -1750 and
// below it is hidden, well before the list stands at kPets.
constexpr float kGolds = -2050, kPets = -2870, kPetsSeen = -1750;   // where they begin in the lower list

// ---- the tab
void InAppShopUI::ClickShopButton(bool on) {
  shopOn = on;
  shopPanelObj->SetActive(on);
  if (on) {
    buyInAppShopItem = false;
    lowerList->SetOffset({0, 0});
    SetDetailUI();
    return;
  }
  // The mark is set when a purchase begins, not when it succeeds, so one that failed counts too.
  if (buyInAppShopItem) {
    Tell(WorthSaving{});
    the<UpgradeItemUI>().StageStartCheckPossibleUpgrade();
  }
}
void InAppShopUI::Frame() {
  bool far = shopOn && lowerList->Offset().x > kPetsSeen;
  // This runs every frame, so the object is touched only when its state has to change.
  if (movePetObj->ActiveSelf() != far) movePetObj->SetActive(far);
}
void InAppShopUI::OpenAt(float x) {
  the<MainCenterUI>().SetOptionPanelOn(true);
  the<MainCenterUI>().SetTab(MainCenterUI::Store);
  // Scrolling comes last because ClickShopButton(true) puts the list back to its start.
  lowerList->SetOffset({x, 0});
}
void InAppShopUI::ClickVyrePlusBt() { OpenAt(0); }
void InAppShopUI::ClickGoldPlusBt() { OpenAt(kGolds); }
void InAppShopUI::ClickMovePetBt() {
  lowerList->SetOffset({kPets, 0});
  the<SoundEffectManager>().UseButtonSound();
}

// ---- packs and passes
void InAppShopUI::Announce(const std::string& what) {
  Inform("CashShop/InitPurchaseMent", what);
  buyInAppShopItem = true;
}
bool InAppShopUI::Sells(const std::string& product) const {
  if (the<StoreService>().PriceOf(product) != StoreService::Price::Closed) return true;
  Refuse("CashShop/ClosedMent");
  return false;
}
void InAppShopUI::PurchaseGem(int pack) {
  constexpr int tooRich = 1'000'000'000;
  if (!Sells(InAppPurchaseManager::GemProduct(pack))) return;
  // The balance is tested without the pack: 999,999,999 may still buy, 1,000,000,000 may not.
  if (the<PlayerInfo>().GetHaveVyres() >= tooRich) return Refuse("CashShop/BuyImpossible");
  // Read before BuyGem, since GrantGems counts the pack and GemsOf then describes the next one. If
  // a pack held 100, the first would be announced as 200 and a later one as 150.
  auto gems = InAppPurchaseManager::GemsOf(pack);
  the<SoundEffectManager>().UseShopButtonSound();
  Announce(std::to_string(gems.vyres + gems.gift) + Say("CashShop", "Gems"));
  the<InAppPurchaseManager>().BuyGem(pack);
}
void InAppShopUI::PurchaseTowerGolds(int pack) {
  if (!Sells("towergolds")) return;
  the<SoundEffectManager>().UseShopButtonSound();
  Announce(ChangeLongToShortString::GetString(GoldPack(false).Amount(pack)) + " " + Say("Informations", "Gold"));
  the<InAppPurchaseManager>().BuyTowerGolds(pack);
}
void InAppShopUI::PurchaseRewardAdsPass() {
  the<SoundEffectManager>().UseShopButtonSound();
  Announce(Say("CashShop", "RemoveAdsTitle"));
  the<InAppPurchaseManager>().BuyRewardAdsPass();
}
void InAppShopUI::PurchaseAutoUsePotion() {
  // For an owner the same button opens the settings, as the caption from SetDetailUI says.
  if (the<InAppPurchaseManager>().haveAutoUsePotion) return the<AutoUsePotionUI>().SetAutoUsePotionPanelOn(true);
  the<SoundEffectManager>().UseShopButtonSound();
  Announce(Say("CashShop", "AutoUsePotionTilte"));
  the<InAppPurchaseManager>().BuyAutoUsePotion();
}
void InAppShopUI::PurchaseStartingPotionSet() {
  // UnlockContent raises this counter when the set is handed over, so a second one is refused
  // here.
  if (Preferences::GetInt("StartingPotionSetInAppCnt") > 0) return the<SoundEffectManager>().UseErrorSound();
  the<SoundEffectManager>().UseShopButtonSound();
  Announce(Say("CashShop", "StartPotionTitle"));
  the<InAppPurchaseManager>().BuyStartingPotionSet();
}

// ---- costumes and pets
void InAppShopUI::PurchaseCostume(int model) {
  auto& store = the<InAppPurchaseManager>();
  if (!store.HasCostume(model)) {
    // A costume without a product is paid for in play. It is not announced and does not set the
    // mark, and BuyCostume deals with its price.
    if (*InAppPurchaseManager::CostumeProduct(model)) Announce(Say("CashShop", InAppPurchaseManager::CostumeTitle(model)));
    return store.BuyCostume(model);
  }
  int worn = Preferences::GetInt("NowEquipedModel");
  // With 3 worn, a tap on 5 turns card 3 to "Equip" and card 5 to "Release", and the store gets 5.
  // Another tap on 5 frees its card and passes 0, the plain archer, who has no card to change.
  SetCostume(worn, true);
  if (worn != model) SetCostume(model, false);
  store.SetCostume(worn == model ? 0 : model);
  the<SoundEffectManager>().UseButtonSound();
}
void InAppShopUI::PurchasePet(int pet) {
  auto& store = the<InAppPurchaseManager>();
  auto& pets = the<PetManager>();
  if (!pets.GetHavePet(pet)) {
    if (*InAppPurchaseManager::PetProduct(pet)) Announce(Say("CashShop", PetCard(pet) + "Title"));
    return store.BuyPet(pet);
  }
  if (pets.IsNowSettingPet(pet)) {
    SetPet(pet, true);
    pets.UnsetPet(pet);
  } else {
    // Must come before store.SetPet: afterwards the slot would hold the new pet and the old one's
    // caption would stay at "Release". SetPet ignores a number outside the pets' range.
    SetPet(pets.GetNowSetPetNum(pets.GetNowPossibleSlot()), true);   // who makes room
    SetPet(pet, false);
    store.SetPet(pet);
  }
  the<SoundEffectManager>().UseButtonSound();
}

// ---- popups
void InAppShopUI::SetPetInfoPopupPanel(bool on) {
  petInfo->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
}
void InAppShopUI::SetStartPotionPackPopupPanel(bool on) {
  if (on) {
    // Each name fills two marks in the text: "move" replaces {move} with the potion's name and
    // {moveInfo} with its description. The items made below serve for these texts and are not
    // given to the player.
    struct {
      const char* name;
      ItemCode item;
    } static constexpr potions[] = {{"move", ItemCode::MoveSpeedPotion},
                                    {"exp", ItemCode::ExpPotion},
                                    {"gold", ItemCode::GoldPotion},
                                    {"drop", ItemCode::DropPotion},
                                    {"resur", ItemCode::ResurrectionPotion}};
    std::string text = Say("CashShop", "StartPotionPackInfoContents");
    for (auto& potion : potions) {
      ItemInfo item;
      item.SettingItem(1, potion.item, 1);
      text = Filled(text, std::string("{") + potion.name + "}", item.GetItemName());
      text = Filled(text, std::string("{") + potion.name + "Info}", item.GetItemInfoContents());
    }
    startPack->Find("Popup/Text_Info")->Get<Text>()->text = text;
  }
  startPack->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
}
