#include "screens/store/store_service.h"
#include <cstdlib>
#include "platform/objects/registration.h"

COMPONENT(StoreListener, FIELDS(), OPERATIONS());
COMPONENT(StoreService, FIELDS(online), OPERATIONS());

void StoreService::Wake() { online = online || std::getenv("QUELVANE_STORE"); }
void StoreService::Initialize(std::set<std::string> all, Ref<StoreListener> who) {
  products = std::move(all), listener = who;
  InitializeRoutine();
}
Routine StoreService::InitializeRoutine() {
  co_await RealSeconds(0.1f);
  initialized = online;
}
Routine StoreService::PurchaseRoutine(std::string product) {
  co_await RealSeconds(0.3f);
  if (!listener) co_return;
  if (!initialized || !products.contains(product)) {
    listener->PurchaseFailed(product);
    co_return;
  }
  bought.insert(product);
  listener->PurchaseCompleted(product);
}
