// The cloud's own side: accounts, and what each keeps there. Answers always come in a later step.
// On computers it is a folder with a file for each player. QUELVANE_CLOUD names another one, such as a synchronised or shared folder
// that other devices see too; 0 goes without. Nothing but this class knows of it, so a phone can have a real service.
#pragma once
#include <filesystem>
#include <functional>
#include <future>
#include <memory>
#include "platform/objects/json.h"
#include "platform/objects/object.h"
#include "platform/objects/routine.h"
#include "platform/objects/scene.h"

class CloudService : public Component {
 public:
  enum Failure { None, AlreadyLinked, LinkLimit, Banned, Authentication, Request, Storage };
  struct Answer {
    bool done = false;
    Failure failure = None;
    int code = 0;
    Json data;
    bool Waits();   // asked in each step. One that doesn't come within half a minute has failed

   private:
    int waited = 0;   // steps
  };
  using Pending = std::shared_ptr<Answer>;

  bool Reachable() const;      // a named folder that isn't there is a drive that isn't, never an empty cloud
  bool Missing() const;        // there is to be one, but it can't be reached
  std::string Place() const;   // for the player; "": nowhere he could look
  bool KeepsToken() const;     // of an earlier sign-in
  bool SignedIn() const { return !account.is_null(); }
  Pending SignIn(const std::string& provider);   // "": as a guest
  Pending Link(const std::string& provider);
  Pending Player();           // { "id", "Orvask", "PlayGames" }: what is there is linked; null for nobody
  Pending Load();             // every item
  Pending Save(Json items);   // replaces these, and leaves the others. Refused if another device has written since the last Load
  void SetAside();            // what lies there can't be used: it is kept under another name
  Pending DeleteItems();
  Pending DeleteAccount();
  bool HasOldSave() const;
  Pending OldSave();   // what Play Games kept before there were accounts; "" for nothing
  void DeleteOldSave();
  bool Idle() const { return unanswered == 0; }
  void FailNext(Failure failure, int code = 0) { next = failure, nextCode = code; }   // to try failures

 private:
  void Wake() override;
  using Work = std::function<void(Answer&)>;
  Pending Later(Work work);
  Pending ForPlayer(Work work);   // refused while nobody is signed in
  Routine AnswerLater(Pending answer, Work work);

  std::filesystem::path FileOf(const std::string& player) const;
  std::string Own() const { return account.is_object() ? account["id"].get<std::string>() : ""; }
  Json Read(const std::string& player);                  // { "account", "items" }; null: there is none
  void Write(const Json& items);                         // with the account
  std::string FindLinked(const std::string& provider);   // the player who has it, "" for none
  void FinishWriting();

  std::filesystem::path folder, oldSave;
  bool named = false;         // by the player: only he makes it
  Json account;               // of who is signed in; null: nobody
  Json seen;                  // the items as they were last read or written here
  std::future<int> writing;   // 0, or why it failed
  Failure next = None;
  int nextCode = 0, unanswered = 0;
};
inline CloudService& Cloud() { return the<CloudService>(); }
