// The store tab: a card for everything that is sold or earned, costumes in the upper list, Vyre, gold and pets in the lower one.
#pragma once
#include <string>
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class InAppShopUI : public Component {
 public:
  bool shopOn = false;

  void ClickShopButton(bool on);
  void SetDetailUI();   // every card as it is now (store_cards.cpp)

  // ---- the cards' buttons. Costumes go by their model's number, 1 to 11, pets by PetType
  void PurchaseGem(int pack);
  void PurchaseTowerGolds(int pack);
  void PurchaseRewardAdsPass();
  void PurchaseAutoUsePotion();
  void PurchaseStartingPotionSet();
  void PurchaseCostume(int model);   // or puts it on, or takes it off
  void PurchasePet(int pet);
  void SetCostume(int model, bool set);   // the caption: "Equip", else "Release"
  void SetPet(int pet, bool set);

  // ---- shortcuts
  void ClickVyrePlusBt();
  void ClickGoldPlusBt();
  void ClickMovePetBt();
  void SetPetInfoPopupPanel(bool on);
  void SetStartPotionPackPopupPanel(bool on);

 private:
  void Frame() override;
  bool Sells(const std::string& product) const;   // false, and the player is told
  void Announce(const std::string& what);         // a purchase begins
  void OpenAt(float x);

  // ---- cards
  static std::string CostumeCard(int model);
  static std::string PetCard(int pet);
  Text& Caption(const std::string& card, const char* button = "Button_Buy") const;
  void Offer(const std::string& card, const std::string& product, const std::string& price) const;   // on its button
  void ShowOnce(const char* card, const char* product, const char* price, bool bought);
  void ShowCostumes();
  void ShowPets();
  void ShowPacks();

  bool buyInAppShopItem = false;   // since the tab was opened
  Found<Object> shopPanelObj{"Canvas/OptionPanel/CashShopPanel"}, movePetObj{"Canvas/OptionPanel/TopBar/Status_All/MovePet"};
  Found<Object> petInfo{"Canvas2/OptionPanel/PetInfoPanel"}, startPack{"Canvas2/OptionPanel/StartPotionPackPanel"};
  Found<Scroll> lowerList{"Canvas/OptionPanel/CashShopPanel/Panel/DownScrollRect"};
};
