// The cloud's own side: accounts, and what each keeps there. Answers always come in a later step.
// On computers it is a folder with a file for each player. QUELVANE_CLOUD names another one, such as a synchronised or shared folder
// that other devices see too; 0 goes without. Nothing but this class knows of it, so a phone can have a real service.
#pragma once
#include <functional>
#include <future>
#include <memory>
#include "platform/objects/json.h"
#include "platform/objects/object.h"
#include "platform/objects/routine.h"
#include "platform/objects/scene.h"
#include "save/cloud_folder.h"

class CloudService : public Component {
 public:
  enum Failure { None, AlreadyLinked, LinkLimit, Banned, Authentication, Request, Storage };
  struct Answer {
    Failure failure = None;
    int code = 0;
    Json data;
    bool done = false;
    bool Waits() const { return !done; }
  };
  using Pending = std::shared_ptr<Answer>;
  static constexpr int little = 180;   // seconds: whoever has played no longer has no save to speak of
  static inline double patience = 5;   // seconds: a folder that takes longer can't be reached

  bool Wanted() const { return !folder.place.empty(); }
  bool Reachable() const { return there; }                      // when it was last asked
  std::string Place() const { return folder.place.string(); }   // for the player; "": nowhere he could look

  // ---- accounts. `played`: seconds on this device; a longer save of the same account is preferred to its own.
  bool SignedIn() const { return signedIn; }
  Pending SignIn(const std::string& provider, int played) { return Enter(provider, played, true); }   // "": as a guest
  Pending SignInAgain(int played) { return Enter("", played, false); }                                // Authentication: nobody was here
  Pending Link(const std::string& provider);
  Pending Player();   // { "id", "Orvask", "PlayGames" }: what is there is linked; null for nobody
  Pending DeleteAccount();

  // ---- items
  Pending Load();             // every item
  void Loaded();              // what was loaded is this device's save now
  Pending Save(Json items);   // replaces these, and leaves the others. Refused if another device has written since the last Load
  void SetAside();            // what was loaded can't be used: it is kept under another name
  Pending DeleteItems();

  // ---- what devices have played apart
  int Shared() const;                // seconds of play that this device's save has in common with the one last loaded
  bool WentBack(int played) const;   // this device itself had played longer when it last saved there
  bool HasLast() const;              // what lies there is this device's last save, not an earlier one that a synchroniser brought back
  Pending Part(Json items);          // keeps them in a file of their own

  // ---- what Play Games kept before there were accounts
  bool HasOldSave() const { return hasOldSave; }
  Pending OldSave();   // "" for nothing
  void DeleteOldSave();

  // ---- to try it
  bool Idle() const { return unanswered == 0; }
  void Finish() const;   // waits until the folder has answered
  void FailNext(Failure failure, int code = 0) { next = failure, nextCode = code; }

 private:
  struct Reply : Answer {   // from the folder's thread
    CloudFolder::Save save;
    std::string aside;   // the new name of what can't be read
    bool there = false, drive = false, hasOldSave = false;
  };
  using Work = std::function<void(const CloudFolder&, Reply&)>;   // on that thread: it has only what it was given
  using Take = std::function<void(Reply&)>;                       // back in the game, unless it has failed
  void Wake() override;
  void Destroyed() override { Finish(); }
  Pending Ask(Work, Take = {});
  Pending ForPlayer(Work, Take = {});   // refused while nobody is signed in
  std::shared_future<Reply> Post(Work);
  Routine AnswerLater(Pending, std::shared_future<Reply>, Take);
  Pending Enter(const std::string& provider, int played, bool anew);
  std::string Own() const { return account.is_object() ? account["id"].get<std::string>() : ""; }
  void Keep() const;   // who plays here lies with this device's save

  CloudFolder folder;
  Json account;                    // of who plays here; null: nobody yet
  Json devices = Json::object();   // what this device's save was built on; null: from an older game, which didn't count
  std::string device, start;       // this one, and this start of its game: a cloned disk is the same device
  CloudFolder::Save seen;          // as it was last read or written here
  bool signedIn = false, there = false, hasOldSave = false;
  std::shared_future<Reply> last;   // each question waits for the one before
  double lastAsked = 0;
  Failure next = None;
  int nextCode = 0, unanswered = 0;
};
inline CloudService& Cloud() { return the<CloudService>(); }
