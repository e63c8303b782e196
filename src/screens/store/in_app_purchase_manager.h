// What the store sells, and what the player owns of it. Costumes go by their model's number, pets by PetType.
#pragma once
#include <array>
#include <vector>
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "items/item_codes.h"
#include "screens/store/store_service.h"

class InAppPurchaseManager : public StoreListener, public Owned {
 public:
  std::array<bool, 11> haveStorageExpansion{};   // by tab; 3 and up are sold

  // ---- for money. What is already bought is handed over at once
  void BuyGem(int pack);          // Vyre, 0 to 4
  void BuyTowerGolds(int pack);   // 0 or 1
  void BuyStartingPotionSet();    // once, with room in the bag
  void BuyRewardAdsPass();
  void BuyAutoUsePotion();
  void BuyStorageExpansion(int tab);
  void SetArtMatEvilStones(const std::vector<ItemCode>& materials, int count);
  void BuyArtMatEvilStones();

  struct Gems {   // gift: as many again with the first pack of its size, half as many with later ones
    int vyres, gift;
    bool first;
  };
  static Gems GemsOf(int pack);   // of the next one
  static std::string GemProduct(int pack);
  static std::string TabProduct(int tab);
  static const char* CostumeProduct(int model) { return costumes[model].product; }   // "": not sold for money
  static const char* CostumeTitle(int model) { return costumes[model].title; }       // in the table "CashShop"
  static int CostumeVyres(int model) { return costumes[model].vyres; }               // 0: not sold for them
  static const char* PetProduct(int pet) { return pets[pet].product; }

  // ---- costumes and pets: for money or, where they are not sold, for what they ask (unlocked_in_play.cpp)
  bool HasCostume(int model) const;
  void BuyCostume(int model);
  void BuyPet(int pet);
  void SetCostume(int model);   // puts on one that is owned; 0: the archer as he comes
  void SetPet(int pet);         // into the first free slot
  void BuyHolyArcher1() { BuyForVyres(Costume::HolyArcher1); }
  void BuyDarkArcher1() { BuyForVyres(Costume::DarkArcher1); }
  void BuyGoldenArcher1() { BuyForVyres(Costume::GoldenArcher1); }
  void BuyRangerArcher();   // for the third difficulty
  void BuyArcherGod();      // for five dark lords
  void BuyChristmasArcher();
  void BuyLittleRudolphPet();
  void BuyChristmasTreeFairyPet();

  void InitializePurchasing();
  void FirstCheckNoAds();                           // reads again what is owned
  void RestorePurchase() {}                         // only Apple's stores forget
  void UnlockContent(const std::string& product);   // store_grants.cpp

  void PurchaseCompleted(const std::string& product) override { UnlockContent(product); }
  void PurchaseFailed(const std::string& product) override;

 private:
  // Bought once and kept. owned: its flag; product "": it is not sold for money; title: its name in the table "CashShop".
  struct Feature {
    const char *key, *product, *title;
    bool* owned = nullptr;
    int model = 0, pet = -1;
    int vyres = 0;   // its price, where it is sold for them
  };
  static const Feature rewardPass, autoPotions, costumes[12], pets[PetManager::maxPetNum];

  void Wake() override;
  void Start() override;
  Routine OneSecondLater();
  template <class Use> void EachFeature(Use use);
  void ReadOwned();
  void Recompute();   // what the hero gains from costumes
  void Own(const Feature& feature);
  void HandOver(const Feature& feature);   // owned, and put to use
  void BuyOnce(const Feature& feature);
  void Tell(const char* key, const std::string& target, int style) const;
  void ShowNews();   // on the store's cards and the menu

  // ---- grants
  void Unlock(const Feature& feature);   // once, with thanks
  void GrantGems(int pack);
  void GrantGolds(int pack);
  void GrantItems(const std::vector<ItemCode>& items, int count);
  void GrantStorage(int tab);
  static std::vector<ItemCode> ChosenMaterials();

  // ---- in play
  static const Feature& Of(Costume costume) { return costumes[static_cast<int>(costume)]; }
  static const Feature& Of(PetType pet) { return pets[static_cast<int>(pet)]; }
  void BuyForVyres(Costume costume);
  void Reward(const Feature& feature);        // not put on
  bool PaySnowflakes(int price, int known);   // below `known` of them the price is a secret

  bool dark = false;   // his critical hits count a dark costume
  std::vector<ItemCode> buyMatList;
  int buyNum = 0;
};

template <class Use> void InAppPurchaseManager::EachFeature(Use use) {
  use(rewardPass), use(autoPotions);
  for (int i = 1; i < 12; ++i) use(costumes[i]);
  for (auto& pet : pets) use(pet);
}
