// The platform's store: takes the money, says what was bought. Answers always come later, never inside the call.
// Computers have none. QUELVANE_STORE=1 tries it there: nothing is charged.
#pragma once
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
  bool online = false;
  void Initialize(std::set<std::string> products, Ref<StoreListener> listener);
  bool IsInitialized() const { return initialized; }
  void Purchase(const std::string& product) { PurchaseRoutine(product); }
  bool Bought(const std::string& product) const { return bought.contains(product); }   // by this account

 private:
  void Wake() override;
  Routine InitializeRoutine();
  Routine PurchaseRoutine(std::string product);

  std::set<std::string> products, bought;
  Ref<StoreListener> listener;
  bool initialized = false;
};
