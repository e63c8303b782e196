// A game with a folder as its cloud.
#pragma once
#include <chrono>
#include <cstdlib>
#include <fstream>
#include <sstream>
#include <unistd.h>
#include "core/environment_set.h"
#include "platform/devices/storage.h"
#include "platform/widgets/widget.h"
#include "save/orvask_cloud_save_data.h"
#include "save/pause_and_touch_start_ui.h"
#include "test_game.h"

namespace fs = std::filesystem;

// Each test starts with an empty folder. The order of the members matters: the folder and its
// environment variable exist before the game is built, and they go only after it has been
// destroyed.
struct Cloud : testing::Test {
  struct Folder : fs::path {   // outlives the game
    Folder() : fs::path(fs::temp_directory_path() / "cloud") {
      fs::remove_all(*this);
      fs::create_directories(*this);
      setenv("QUELVANE_CLOUD", c_str(), 1);
    }
    // The saves of the devices lie beside the folder and not in it, so they need their own
    // removal. The variables are unset so that the next test doesn't inherit them.
    ~Folder() { unsetenv("QUELVANE_CLOUD"), unsetenv("QUELVANE_DATE"), fs::remove_all(*this), fs::remove_all(string() + "-saves"); }
  } folder;
  TestGame game;

  void Begin(bool title = false) {
    game.title = title;
    game.Restart();
    Run(title ? 2 : 0.1);
    Wait();
  }
  void Run(double seconds) {   // the game is faster than the folder
    for (double t = 0; t < seconds; t += kStepSeconds) the<CloudService>().Finish(), game.Run(kStepSeconds);
  }
  void On(const std::string& device) {   // its game begins, the one before has ended
    // The place of the saves must be set before Begin, which restarts the game. The same name
    // given again brings back the same device.
    game.saves = folder.string() + "-saves/" + device;
    Begin(true);
  }
  OrvaskCloudSaveData& Account() const { return the<OrvaskCloudSaveData>(); }
  PauseAndTouchStartUI& Title() const { return the<PauseAndTouchStartUI>(); }
  std::string Message() const { return FindInScene("Canvas2/StartPanel/Touch/AlphaTextAni")->Get<Text>()->Shown(); }
  std::string Toast() const { return FindInScene("Canvas/NormalPanel/TopBar/ClouePopup/Text")->Get<Text>()->text; }
  void Play(int seconds) { EnvironmentSet::playTime = seconds, Preferences::SetInt("PlayTime", seconds); }
  void SaveAfter(int seconds) {
    Play(seconds);
    Account().ForceSaveTry();
    Wait();
  }
  // Forty idle checks in a row are needed, at least 0.8 seconds of game time, because the game may
  // ask its next question shortly after an answer. One busy check starts the count again.
  void Wait() {
    for (int idle = 0; idle < 40; idle = the<CloudService>().Idle() ? idle + 1 : 0) Run(0.02);
  }

  // ---- what lies in the folder, and what another device or a broken disk makes of it
  static void LongAgo(const fs::path& file) { fs::last_write_time(file, fs::file_time_type::clock::now() - std::chrono::hours(1)); }
  // The name contains the player's ID, so the path changes when another account is signed in.
  fs::path File() const { return folder / ("player-" + Account().GetPlayerID() + ".json"); }
  static std::string Read(const fs::path& file) {
    std::stringstream text;
    text << std::ifstream(file).rdbuf();
    return text.str();
  }
  Json Items() const { return Json::parse(Read(File()))["items"]; }
  // The old sum would no longer fit the changed items. Without it a copy has to be judged by its
  // contents alone.
  void Change(const std::function<void(Json&)>& change) const {
    Json all = Json::parse(Read(File()));
    change(all["items"]);
    all.erase("sum");
    std::ofstream(File()) << all.dump();
  }
  void SignIn(const char* provider = "Orvask") {
    std::string(provider) == "Orvask" ? Account().SignInOrvaskButton() : Account().SignInPlayGamesButton();
    Wait();
  }
};

// Several devices, each with its own copy of the cloud's folder.
struct OwnCopies : Cloud {
  fs::path CopyOf(const std::string& device) const { return folder / device; }
  void On(const std::string& device) {
    fs::create_directories(CopyOf(device));
    // The variable must point to this device's copy before the base class restarts the game.
    setenv("QUELVANE_CLOUD", CopyOf(device).c_str(), 1);
    Cloud::On(device);
    Run(1);
  }
  void End() {   // nobody plays
    // Restarting with saves of its own and without the cloud ends the last device's game, so
    // nothing more is written for it.
    game.title = false, game.saves = folder.string() + "-saves/none";
    setenv("QUELVANE_CLOUD", "0", 1);
    game.Restart();
  }
  bool Offers(const std::string& buttons) const { return FindInScene("Canvas2/StartPanel/Touch/" + buttons)->ActiveSelf(); }
};
