#include "save/cloud_service.h"
#include <cstdlib>
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

COMPONENT(CloudService, FIELDS(), OPERATIONS());

static const std::string kFile = "cloud.json", kOldFile = "VyresQuelvane";

void CloudService::Wake() {
  online = std::getenv("QUELVANE_CLOUD");
  Json stored = Json::parse(online ? Files::Read(kFile).value_or("") : "", nullptr, false);
  if (!stored.is_object()) return;
  account = stored.value("account", Json::object()), items = stored.value("items", Json::object());
}
void CloudService::Write() const { Files::Write(kFile, Json{{"account", account}, {"items", items}}.dump()); }

CloudService::Pending CloudService::Later(Work work) {
  auto answer = std::make_shared<Answer>();
  AnswerLater(answer, std::move(work));
  return answer;
}
Routine CloudService::AnswerLater(Pending answer, Work work) {
  co_await RealSeconds(0.1f);
  answer->failure = std::exchange(next, online ? None : Request), answer->code = std::exchange(nextCode, 0);
  if (answer->failure == None) work(*answer);
  answer->done = true;
}

// ---- accounts
CloudService::Pending CloudService::SignIn(const std::string& provider) {
  return Later([this, provider](Answer&) {
    signedIn = true;
    if (!account.contains("id")) account["id"] = std::to_string(100'000'000 + RandomInt(0, 900'000'000));
    if (!provider.empty()) account[provider] = true;
    Write();
  });
}
CloudService::Pending CloudService::Link(const std::string& provider) {
  return Later([this, provider](Answer&) { account[provider] = true, Write(); });
}
CloudService::Pending CloudService::Player() {
  return Later([this](Answer& answer) {
    if (signedIn) answer.data = account;
  });
}
CloudService::Pending CloudService::DeleteAccount() {
  return Later([this](Answer&) { account = items = Json::object(), signedIn = false, Files::Delete(kFile); });
}

// ---- items
CloudService::Pending CloudService::Load() {
  return Later([this](Answer& answer) { answer.data = items; });
}
CloudService::Pending CloudService::Save(Json changed) {
  return Later([this, changed = std::move(changed)](Answer&) { items.update(changed), Write(); });
}
CloudService::Pending CloudService::DeleteItems() {
  return Later([this](Answer&) { items = Json::object(), Write(); });
}
CloudService::Pending CloudService::OldSave() {
  return Later([](Answer& answer) { answer.data = Files::Read(kOldFile).value_or(""); });
}
void CloudService::DeleteOldSave() { Files::Delete(kOldFile); }
