// The store: takes the money, says what was bought. Answers always come later, never inside the call.
//
// Phones have one. Where a platform has none, the game's own is always open: what is bought once it hands over for nothing, and what
// could be bought again and again it does not sell. The platform decides that, never a store that does not answer.
// QUELVANE_STORE=1 tries a phone's store: nothing is charged.
#pragma once
#include <map>
#include <set>
#include <string>
#include "platform/objects/object.h"

class StoreListener : public Component {
 public:
  virtual void PurchaseCompleted(const std::string& product) = 0;
  virtual void PurchaseFailed(const std::string& product) = 0;   // also when there is no store
};

class StoreService : public Component {
 public:
  enum class Sold { Once, Again };
  enum class Price { Money, Free, Closed };

  bool online = false;   // the platform's store answers
  bool own = false;      // there is none: this is the game's
  void Initialize(std::map<std::string, Sold> products, Ref<StoreListener> listener);
  bool IsInitialized() const { return initialized; }
  void Purchase(const std::string& product) {   // a second press changes nothing
    if (asked.insert(product).second) PurchaseRoutine(product);
  }
  bool Bought(const std::string& product) const { return bought.contains(product); }   // by this account
  Price PriceOf(const std::string& product) const;

 private:
  void Wake() override;
  Routine InitializeRoutine();
  Routine PurchaseRoutine(std::string product);

  std::map<std::string, Sold> products;
  std::set<std::string> bought, asked;   // asked: the answer is on its way
  Ref<StoreListener> listener;
  bool initialized = false;
};
