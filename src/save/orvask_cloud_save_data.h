// The cloud account, and the copy of the whole save in it. The side with more time played wins.
#pragma once
#include "save/cloud_service.h"

class OrvaskCloudSaveData : public Component {
 public:
  static constexpr int VersionNum = 1;   // of what is written; later versions can't be read

  // ---- the account (cloud_account.cpp)
  bool AwakeDone = false;         // the start has found out who is there
  bool getPlayerInfoOk = false;   // somebody is signed in
  bool orvaskLinkedOn = false, playGamesLinkedOn = false, appleLinkedOn = false;
  bool Linked() const { return orvaskLinkedOn || playGamesLinkedOn || appleLinkedOn; }
  std::string GetPlayerID() const;
  void SignInAnonymousButton() { BeginSignIn(""); }   // these three from the title
  void SignInOrvaskButton() { BeginSignIn("Orvask"); }
  void SignInPlayGamesButton() { BeginSignIn("PlayGames"); }
  void OrvaskLinkButton();   // these two from the account panel
  void PlayGamesLinkButton();

  // ---- what the cloud holds
  bool existCloudData = false, cloudVersionLoadOk = false;
  int savedPlayTime = 0;   // seconds

  // ---- saving and loading (cloud_saves.cpp)
  void SaveDatas();          // by itself, at stage changes
  void SaveDatasButton();    // by the player
  void ForceSaveTry();       // at once, whatever the cool-down
  int GetSaveRemainTime();   // seconds until he may save; -1: now
  int loadType = 0;          // 1: the title waits for it
  void LoadDatas();
  bool Busy() const { return dataSavingOrLoading; }
  bool MayLoad() const;   // a guest only what this very device has lost

  // ---- when devices have played apart
  bool PlayedApart() const;     // here, and the cloud's save lacks it
  int LevelInCloud() const;     // its hero's
  Routine Choose(bool cloud);   // which one goes on; this device's does so as a guest

  // ---- deleting
  void DeleteDataEverything() { DeleteCloud(false); }
  void DeleteAccountAndDataWithAuth() { DeleteCloud(true); }   // and everything on this device

  // ---- the whole save as named texts (cloud_records.cpp)
  static Json Snapshot(const Json& inCloud = {});   // what lies there already: warehouse tabs that it lacks go along
  static bool Restore(const Json& items);           // false, and nothing is changed, if a part can't be read
  static void PutBack(const Json& items);           // only what this device has lost to damage
  static void ReadAgain();                          // the preferences are others now

 private:
  void Wake() override;
  void Disable() override;
  void SaveAtChange();
  Routine StartUp();
  void BeginSignIn(const std::string& provider);
  Routine SignIn(std::string provider);
  Routine OfferAgain(bool guest);   // if there is no answer
  void NoAnswer(bool guest);        // the buttons; a guest needs none to play
  static void TellFailure(const CloudService::Answer& failed);
  Routine Link(std::string provider);
  Routine ReadAccount();   // the account, and what the cloud holds
  Routine CheckLinkedIdentityProviders();
  Routine LoadPlayTime();
  Routine ComeBack();
  Routine AutomaticSave();
  Routine SaveByHand();
  Routine Send();   // unless the cloud has the newer save
  Routine SendRecords();
  Json Records() const;
  Routine Load();
  Routine ResaveTimer();
  Routine DeleteCloud(bool accountToo);
  bool CloudIsBehind() const;
  static std::optional<int> NumberIn(const Json& items, const char* name, int standard);     // none: it is no number
  static std::string TabItem(int tab);                                                       // its name in the cloud
  static std::string ChangedKey(int tab) { return "StorageSaveOn" + std::to_string(tab); }   // since it was last sent
  void RestartTimer();

  Json player, inCloud;                                     // as they were last read
  bool serverPlayTimeIsShort = false, readFailed = false;   // the last read found the cloud behind; or nothing at all
  bool dataSavingOrLoading = false;
  enum { Failed, Sent, CloudIsNewer, NewerVersion } outcome = Failed;   // of the last attempt to save
  bool saveTermOn = false;                                              // the cool-down after a save
  int saveTermCnt = 0, saveTargetCnt = 0;                               // its seconds that have passed, and all of them
};
inline OrvaskCloudSaveData& Account() { return the<OrvaskCloudSaveData>(); }
