// The cloud's own side: accounts, and what each keeps there. Answers always come in a later step.
// Computers have none. QUELVANE_CLOUD=1 tries it there, with a file beside the saves as the cloud.
#pragma once
#include <functional>
#include <memory>
#include "platform/objects/json.h"
#include "platform/objects/object.h"
#include "platform/objects/routine.h"

class CloudService : public Component {
 public:
  enum Failure { None, AlreadyLinked, LinkLimit, Banned, Authentication, Request, Storage };
  struct Answer {
    bool done = false;
    Failure failure = None;
    int code = 0;
    Json data;
  };
  using Pending = std::shared_ptr<Answer>;

  bool Reachable() const { return online; }
  bool KeepsToken() const { return account.contains("id"); }   // of an earlier sign-in
  bool SignedIn() const { return signedIn; }
  Pending SignIn(const std::string& provider);   // "": as a guest
  Pending Link(const std::string& provider);
  Pending Player();           // { "id", "Orvask", "PlayGames" }: what is there is linked; null for nobody
  Pending Load();             // every item
  Pending Save(Json items);   // replaces these, and leaves the others
  Pending DeleteItems();
  Pending DeleteAccount();
  Pending OldSave();   // what Play Games kept before there were accounts; "" for nothing
  void DeleteOldSave();
  void FailNext(Failure failure, int code = 0) { next = failure, nextCode = code; }   // to try failures

 private:
  void Wake() override;
  using Work = std::function<void(Answer&)>;
  Pending Later(Work work);
  Routine AnswerLater(Pending answer, Work work);
  void Write() const;

  bool online = false, signedIn = false;
  Json account = Json::object(), items = Json::object();
  Failure next = None;
  int nextCode = 0;
};
