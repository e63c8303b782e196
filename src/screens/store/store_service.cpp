/*
 * Settles purchases after a short wait, for the platform's store or for the game's own. Wake picks
 * between the two, Initialize brings the products and the listener, and a purchase then ends in
 * one call to that listener, if there is one.
 */
#include "screens/store/store_service.h"
#include <cstdlib>
#include "platform/devices/device.h"
#include "platform/objects/registration.h"

COMPONENT(StoreListener, FIELDS(), OPERATIONS());
COMPONENT(StoreService, FIELDS(online), OPERATIONS());

void StoreService::Wake() {
  online = online || std::getenv("QUELVANE_STORE");
  own = !Device::Mobile();
}
void StoreService::Initialize(std::map<std::string, Sold> all, Ref<StoreListener> who) {
  products = std::move(all), listener = who;
  InitializeRoutine();
}
Routine StoreService::InitializeRoutine() {
  co_await RealSeconds(0.1f);
  initialized = online || own;
}
StoreService::Price StoreService::PriceOf(const std::string& product) const {
  if (online || !own) return Price::Money;
  auto found = products.find(product);
  return found != products.end() && found->second == Sold::Once ? Price::Free : Price::Closed;
}
Routine StoreService::PurchaseRoutine(std::string product) {
  co_await RealSeconds(0.3f);
  // Taken out before the outcome is known, so that after a failure the same product can be asked
  // for again.
  asked.erase(product);
  if (!listener) co_return;
  if (!initialized || !products.contains(product) || PriceOf(product) == Price::Closed) {
    listener->PurchaseFailed(product);
    co_return;
  }
  bought.insert(product);
  listener->PurchaseCompleted(product);
}
