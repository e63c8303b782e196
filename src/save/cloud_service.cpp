/*
 * Signs the player in and reads and writes his saves in a folder, without making the game wait for
 * the drive. A question consists of work, which runs on a thread of its own with copies of what it
 * needs, and take, which brings a successful reply back into this object. Threads wait for the one
 * before, so the folder sees questions in the order they were asked. The list devices tells what
 * this device knows of play times, seen is the save last read or written, and comparing them shows
 * whether two devices have played apart. Enter must have succeeded before saves can be loaded,
 * written or deleted.
 */
#include "save/cloud_service.h"
#include <chrono>
#include <climits>
#include <cstdlib>
#include <random>
#include <thread>
#include "core/message_popup_ui.h"
#include "items/item_list.h"
#include "platform/devices/storage.h"
#include "platform/devices/whole_file.h"
#include "platform/objects/game.h"
#include "platform/objects/registration.h"
#include "platform/objects/sum.h"
#include "save/cloud_ui.h"

COMPONENT(CloudService, FIELDS(), OPERATIONS());

namespace fs = std::filesystem;
static constexpr const char *kToken = "CloudPlayer", *kOldSave = "VyresQuelvane";

static double Now() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

// ---- where it is, and who plays here
static std::string MarkOf(const std::string& device, const std::string& player) { return std::to_string(SumOf(device + player)); }
void CloudService::Wake() {
  const char* wanted = std::getenv("QUELVANE_CLOUD");
  folder.named = wanted && *wanted;
  // "0" leaves the place empty but still counts as named, so the folder beside the save isn't used
  // in its stead. An empty variable is like one that isn't set.
  if (folder.named) folder.place = std::string_view(wanted) == "0" ? "" : wanted;
  else if (Game::Current().BeginsWithTitle()) folder.place = Game::Current().SaveFolder() + "-cloud";   // without a title nobody signs in
  device = ReadWhole("/etc/machine-id").value_or("") + Game::Current().SaveFolder();
  start = "start " + std::to_string(std::random_device()());

  const std::string token = Preferences::GetText(kToken);
  // A token that is no object is taken to be the bare id and gets the form that Keep writes.
  Json kept = ParseRecord(token);
  if (!kept.is_object()) kept = {{"account", {{"id", token}}}};
  if (!CloudFolder::IsAccount(kept["account"])) return;
  account = kept["account"], devices = kept["devices"];
  // The path is kept rather than a flag, so a drive remembered for one place says nothing about
  // another.
  folder.drive = kept["drive"] == folder.place.string();
}
void CloudService::Keep() const {
  Json kept{{"account", account}, {"devices", devices}};
  if (folder.drive) kept["drive"] = folder.place.string();
  Preferences::SetText(kToken, kept.dump(-1, ' ', false, Json::error_handler_t::replace));
}

// ---- questions. The folder is asked on another thread: a drive that is asleep holds nobody up.
template <class T> static bool Ready(const std::shared_future<T>& answer) {
  return answer.valid() && answer.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
}
// Waiting for the last question is enough, as its thread waits for those before it. The threads
// are detached, so the end of the game would otherwise cut off a write. Once the patience is used
// up, the time left is negative and this returns at once.
void CloudService::Finish() const {
  if (last.valid()) last.wait_for(std::chrono::duration<double>(lastAsked + patience - Now()));
}
std::shared_future<CloudService::Reply> CloudService::Post(Work work) {
  // While a question is overdue no further ones are posted, so threads don't pile up behind a
  // drive that doesn't answer. The empty future becomes a Request failure in AnswerLater.
  const bool stuck = last.valid() && !Ready(last) && Now() > lastAsked + patience;
  if (!Wanted() || stuck) return {};
  std::packaged_task<Reply()> task([work = std::move(work), folder = folder, before = last]() mutable {
    // Letting go of the earlier future here keeps the replies from forming an ever longer chain,
    // each holding the one before.
    if (before.valid()) std::exchange(before, {}).wait();
    Reply reply;
    try {
      std::error_code error;
      reply.there = folder.There();
      reply.hasOldSave = reply.there && fs::exists(folder.place / kOldSave, error);
      if (reply.there) work(folder, reply);
      else reply.failure = Request;
    } catch (const std::exception&) { reply.failure = Request; }   // every question gets its answer
    return reply;
  });
  last = task.get_future().share(), lastAsked = Now();
  std::thread(std::move(task)).detach();
  return last;
}
CloudService::Pending CloudService::Ask(Work work, Take take) {
  auto answer = std::make_shared<Answer>();
  // A failure set beforehand, as ForPlayer does, is used up by this one question, and nothing is
  // posted for it.
  answer->failure = std::exchange(next, None), answer->code = std::exchange(nextCode, 0);
  ++unanswered;
  AnswerLater(answer, answer->failure ? std::shared_future<Reply>() : Post(std::move(work)), std::move(take));
  return answer;
}
CloudService::Pending CloudService::ForPlayer(Work work, Take take) {
  if (!SignedIn()) next = Authentication;
  return Ask(std::move(work), std::move(take));
}
Routine CloudService::AnswerLater(Pending answer, std::shared_future<Reply> asked, Take take) {
  const double late = Now() + patience;
  co_await NextStep();
  while (asked.valid() && !Ready(asked) && Now() < late) co_await NextStep();
  if (!answer->failure) {
    Reply reply;
    // A reply that is late counts as failed and never reaches take, but its thread may still
    // finish and write. Save allows for that with sent.
    if (Ready(asked)) reply = asked.get();
    else reply.failure = Request;
    there = reply.there, hasOldSave = reply.hasOldSave;
    if (!reply.aside.empty()) CloudUI::Toast("CloudSetAside", MessagePopupUI::Error, reply.aside);
    if (!reply.failure && take) take(reply);
    *answer = reply;
  }
  answer->done = true;
  --unanswered;
}

// ---- accounts
static Json NewPlayer(const CloudFolder& folder) {
  std::random_device chance;
  std::error_code error;
  std::string player;
  // Gives nine digits, from 100000000 to 999999999, and draws again while a file of that player
  // exists.
  do player = std::to_string(100'000'000 + chance() % 900'000'000);
  while (fs::exists(folder.FileOf(player), error));
  return {{"id", player}};
}
static bool SameAccount(const Json& one, const Json& other) {
  // The id is left out because two devices of one account may have begun with different ones.
  // Guests, who have nothing but an id, are never the same account here.
  for (auto& [provider, linked] : one.items())
    if (provider != "id" && other.contains(provider)) return true;
  return false;
}
CloudService::Pending CloudService::Enter(const std::string& provider, int played, bool anew) {
  return Ask(
      [=, known = account, device = device](const CloudFolder& folder, Reply& reply) {
        using Save = CloudFolder::Save;
        const auto all = folder.All();
        auto his = [&](const Save& save) {   // a device that has lost its save has forgotten him, too
          return known.is_object() ? known["id"] == save.Player() : save.devices.contains(MarkOf(device, save.Player()));
        };
        const auto found = CloudFolder::Longest(all, his);
        Json own = found ? found->account : known;
        auto same = [&](const Save& save) { return provider.empty() ? SameAccount(own, save.account) : save.account.contains(provider); };
        const auto other = CloudFolder::Longest(all, same);   // two devices may have begun one each before they saw each other's
        // With 3000 played here, a linked save of 5000 takes over and one of 2000 doesn't. Where
        // no player is known and hardly anything was played, the other is taken whatever its
        // length.
        if (other && (other->Played() > played || (own.is_null() && played <= little))) own = other->account;
        const bool unknown = own.is_null(), linked = own.size() > 1;                   // more than his id
        if (!anew && !found && !linked) return void(reply.failure = Authentication);   // a guest in a new folder may choose again
        if (unknown) own = NewPlayer(folder);
        if (!provider.empty()) own[provider] = true;
        // Only a new player is written at once, which also claims his id. A provider added to a
        // known one reaches the file with the next Save.
        if (unknown) {
          Save fresh{own, Json::object(), Json::object()};
          folder.Write(fresh);   // without room he plays all the same
        }
        reply.data = own;
      },
      [this](Reply& reply) {
        account = reply.data, signedIn = true;
        Keep();
      });
}
CloudService::Pending CloudService::Link(const std::string& provider) {
  return ForPlayer(
      [=, account = account](const CloudFolder& folder, Reply& reply) {
        const std::string own = account["id"];
        auto other = CloudFolder::Longest(
            folder.All(), [&](const CloudFolder::Save& save) { return save.account.contains(provider) && save.Player() != own; });
        reply.save = folder.Of(own).value_or(CloudFolder::Save{{}, Json::object(), Json::object()});
        reply.save.account = account, reply.save.account[provider] = true;
        if (other) reply.failure = AlreadyLinked;
        else if ((reply.code = folder.Write(reply.save))) reply.failure = Storage;
      },
      [this](Reply& reply) {
        account = reply.save.account, seen = reply.save;
        Keep();
      });
}
CloudService::Pending CloudService::Player() {
  return Ask([account = signedIn ? account : Json()](const CloudFolder&, Reply& reply) { reply.data = account; });
}
CloudService::Pending CloudService::DeleteAccount() {
  return ForPlayer(
      [account = account, device = device](const CloudFolder& folder, Reply& reply) {
        auto his = [&](const CloudFolder::Save& save) {   // and this device's other guests, but no other account's hero
          return account["id"] == save.Player() || SameAccount(account, save.account) ||
                 (save.account.size() == 1 && save.devices.contains(MarkOf(device, save.Player())));
        };
        if ((reply.code = folder.Remove(his))) reply.failure = Storage;
      },
      [this](Reply&) {
        account = Json(), devices = Json::object(), signedIn = folder.drive = false;
        Preferences::Delete(kToken);
      });
}

// ---- items
CloudService::Pending CloudService::Load() {
  return ForPlayer(
      [own = Own()](const CloudFolder& folder, Reply& reply) {
        // A readable save wins. A damaged file that has just changed is a failure, so that it can
        // be tried again when the rest has come; any other damaged file is moved aside. With no
        // file, or after moving it, the data is an empty object without failure, which the caller
        // takes for a new account.
        if (auto save = folder.Of(own)) reply.save = *save;
        else if (folder.Damaged(own) && folder.Arrives(own)) reply.failure = Storage;
        else if (folder.Damaged(own)) reply.aside = folder.SetAside(folder.FileOf(own));
        reply.data = reply.save.items.is_object() ? reply.save.items : Json::object();
      },
      [this](Reply& reply) { seen = reply.save; });
}
// Separate from Load, because the save's devices may only become this device's once its contents
// have been taken over. Otherwise a refused save would count as played here.
void CloudService::Loaded() {
  devices = seen.devices;
  Keep();
}
CloudService::Pending CloudService::Save(Json items) {
  if (!devices.is_object()) devices = Json::object();
  // Built before devices changes: it describes what the previous Save of this run wrote, so that
  // such a file is known as our own even if its answer never came.
  const CloudFolder::Save sent{account, {{"PlayTime", devices.value(start, Json())}}, devices};   // may be there, and not answered yet
  devices[MarkOf(device, Own())] = devices[start] = items["PlayTime"];
  // Each run adds a start, so the list would grow without end. The entry with the fewest seconds
  // goes.
  if (devices.size() > 1000) devices.erase(std::min_element(devices.begin(), devices.end()));
  Keep();
  return ForPlayer(
      [account = account, items = std::move(items), devices = devices, sent, before = seen.sum](const CloudFolder& folder, Reply& reply) {
        auto there = folder.Of(account["id"]);
        const bool own = there && there->devices == sent.devices && there->Played() == sent.Played();
        reply.save = {account, there ? there->items : Json::object(), devices};
        reply.save.items.update(items);
        // Writes only over the save last seen or our own unanswered one; a different sum means
        // that another device has saved meanwhile. No file counts as 0, so a first save passes
        // with 0 against 0, while a file that has vanished since is refused.
        if ((!own && (there ? there->sum : 0) != before) || (reply.code = folder.Write(reply.save))) reply.failure = Storage;
        reply.drive = folder.IsDrive();
      },
      [this](Reply& reply) {
        seen = reply.save;
        if (std::exchange(folder.drive, reply.drive) != reply.drive) Keep();
      });
}
void CloudService::SetAside() {
  ForPlayer([file = seen.file](const CloudFolder& folder, Reply& reply) { reply.aside = folder.SetAside(file); });
}
CloudService::Pending CloudService::DeleteItems() {
  return ForPlayer(
      [account = account](const CloudFolder& folder, Reply& reply) {
        reply.save = {account, Json::object(), Json::object()};
        // An empty save replaces the file, so the account stays. Copies go only after that has
        // worked, and they have to go, or the longest of them would be found as his save again.
        reply.code = folder.Write(reply.save);
        auto copy = [&](const CloudFolder::Save& save) { return account["id"] == save.Player() && save.file != reply.save.file; };
        if (reply.code || (reply.code = folder.Remove(copy))) reply.failure = Storage;
      },
      [this](Reply& reply) { seen = reply.save; });
}

// ---- what devices have played apart. Each save tells how long every device had played when its part went into it.
int CloudService::Shared() const {
  // Without both lists nothing can be said, and the highest number makes PlayedApart false.
  if (!devices.is_object() || !seen.devices.is_object()) return INT_MAX;
  // A cloned disk is the same device, so starts count. Older games told none: what one of them saved goes by its device.
  auto hasStart = [](const Json& all, const Json& played) { return std::count(all.begin(), all.end(), played) > 1; };
  int shared = 0;
  for (auto& [other, there] : seen.devices.items()) {
    const Json here = devices.value(other, Json(0));
    if (!other.starts_with("start ") && hasStart(devices, here) && hasStart(seen.devices, there)) continue;
    // What both sides know of a device is the smaller number, and the largest of these is the last
    // common point. With 500 and 900 there, and 700 and nothing here, that is 500.
    if (there.is_number_integer() && here.is_number_integer()) shared = std::max(shared, std::min(there.get<int>(), here.get<int>()));
  }
  return shared;
}
bool CloudService::WentBack(int played) const {
  const Json before = seen.devices.is_object() ? seen.devices.value(MarkOf(device, Own()), Json()) : Json();
  // If the save there says 5000 for this device and it now has 3000, its own save has been
  // replaced by an older one.
  return before.is_number_integer() && before > played;
}
bool CloudService::HasLast() const { return seen.devices == devices; }
CloudService::Pending CloudService::Part(Json items) {
  return ForPlayer([items = std::move(items), device = device](const CloudFolder& folder, Reply& reply) {
    // The save gets a guest of its own instead of going over the player's file. The mark lets
    // Enter and DeleteAccount recognise him as this device's.
    const Json guest = NewPlayer(folder);
    reply.save = {guest, items, {{MarkOf(device, guest["id"]), items["PlayTime"]}}};
    if ((reply.code = folder.Write(reply.save))) reply.failure = Storage;
  });
}

// ---- the older save: copied there from a phone
CloudService::Pending CloudService::OldSave() {
  return Ask([](const CloudFolder& folder, Reply& reply) { reply.data = ReadWhole(folder.place / kOldSave).value_or(""); });
}
void CloudService::DeleteOldSave() {
  Ask([](const CloudFolder& folder, Reply&) {
    std::error_code error;
    fs::remove(folder.place / kOldSave, error);
  });
}
