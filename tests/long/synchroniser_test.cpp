// Three devices, each with its own copy of the cloud's folder, and a synchroniser that brings files late, by halves, twice, in the wrong
// order and as conflict copies. Some play without the folder for days, or get their save from another. Nothing that was played is lost
// unasked; once all has arrived, everybody has the longest save.
#include <map>
#include <random>
#include <set>
#include "core/event_check_manager.h"
#include "hero/body/player_info.h"
#include "save/cloud_game.h"

struct Synchroniser : OwnCopies {
  using Hero = std::map<int, int>;                         // what he was played: seconds, by session
  std::vector<Hero> heroes{{}};                            // a hero has as many Vyre as his place here
  int on[3] = {};                                          // which one each device has
  std::set<int> given;                                     // sessions that were given up: by the player, or as too short to ask
  std::vector<std::pair<fs::path, std::string>> earlier;   // files as they once were
  std::mt19937 chance;
  std::string story;
  int Any(int n) { return static_cast<int>(chance() % n); }

  fs::path CopyOf(int device) const { return OwnCopies::CopyOf(std::to_string(device)); }
  void Start(int device) {
    On(std::to_string(device));
    if (Offers("Accounts")) SignIn(), Run(1);
    const bool asked = Offers("Saves");
    if (asked) Title().ClickSave(true), Wait(), Run(1);
    const int now = static_cast<int>(the<PlayerInfo>().GetHaveVyres()), before = std::exchange(on[device], now);
    int lost = 0;
    for (auto& [session, seconds] : heroes[before]) {
      if (heroes[now].contains(session)) continue;
      if (given.insert(session).second && !asked) lost += seconds;
    }
    story += "device " + std::to_string(device) + ": hero " + std::to_string(before) + ", then " + std::to_string(now) +
             (asked ? ", asked\n" : "\n");
    EXPECT_LE(lost, CloudService::little) << story;
    Title().SetPanel(false);
    EXPECT_FALSE(Title().panelOn) << story;
  }
  void PlayOn(int device, int seconds) {
    const int next = static_cast<int>(heroes.size());
    heroes.push_back(heroes[on[device]]);
    heroes[next][next] = seconds;
    the<PlayerInfo>().GetVyres(next - on[device]);
    on[device] = next;
    Play(EnvironmentSet::playTime + seconds);
    Run(0.1);
    if (Any(3) == 0) Account().ForceSaveTry(), Wait();
  }
  void PlayOffline(int device, int seconds) {
    setenv("QUELVANE_CLOUD", (folder / "unmounted").c_str(), 1);
    Cloud::On(std::to_string(device));
    Run(1);
    EXPECT_EQ(static_cast<int>(the<PlayerInfo>().GetHaveVyres()), on[device]) << story;
    story += "device " + std::to_string(device) + " without its folder\n";
    Title().SetPanel(false);
    PlayOn(device, seconds);
    End();
  }
  void CopySave(int from, int to) {   // the player does
    const fs::path saves = folder.string() + "-saves", source = saves / std::to_string(from), target = saves / std::to_string(to);
    if (from == to || !fs::exists(source)) return;
    fs::remove_all(target);
    fs::copy(source, target, fs::copy_options::recursive);
    for (auto& [session, seconds] : heroes[on[to]])
      if (!heroes[on[from]].contains(session)) given.insert(session);
    on[to] = on[from];
    story += "device " + std::to_string(to) + " gets the save of " + std::to_string(from) + "\n";
  }
  void Bring(int from, int to, bool well) {
    fs::create_directories(CopyOf(from)), fs::create_directories(CopyOf(to));
    for (auto& file : fs::directory_iterator(CopyOf(from))) {
      const std::string name = file.path().filename(), text = Read(file.path()), there = Read(CopyOf(to) / name);
      if (!name.ends_with(".json") || there == text) continue;
      earlier.push_back({name, text});
      const int fault = well ? 0 : Any(6);
      const auto& [oldName, oldText] = earlier[Any(static_cast<int>(earlier.size()))];
      if (fault == 1) continue;
      if (fault == 2) std::ofstream(CopyOf(to) / name) << text.substr(0, text.size() / 2);
      else if (fault == 3) std::ofstream(CopyOf(to) / oldName) << oldText;
      else if (there.empty()) std::ofstream(CopyOf(to) / name) << text;
      else std::ofstream(CopyOf(to) / (file.path().stem().string() + "-" + std::to_string(earlier.size()) + ".json")) << text;
    }
  }
};

TEST_F(Synchroniser, CanDoWhatItWants) {
  for (int seed = 0; seed < 30 && !HasFailure(); ++seed) {
    End();
    fs::remove_all(folder), fs::remove_all(folder.string() + "-saves");
    heroes = {{}}, given.clear(), earlier.clear(), chance.seed(seed), story = "seed " + std::to_string(seed) + "\n";
    std::ranges::fill(on, 0);
    for (int round = 0; round < 12; ++round) {
      const int device = Any(3);
      Start(device);
      PlayOn(device, Any(2) ? 20 + Any(100) : Any(2000));
      End();
      if (Any(5) == 0) CopySave(device, Any(3));
      if (Any(5) == 0) PlayOffline(Any(3), Any(1500));
      for (int times = Any(4), from; times > 0; --times) from = Any(3), Bring(from, (from + 1 + Any(2)) % 3, false);
    }
    for (int device : {0, 1, 2, 0, 1, 2, 0, 1, 2}) {
      for (int other : {0, 1, 2})
        if (other != device) Bring(other, device, true);
      for (auto& file : fs::directory_iterator(CopyOf(device))) LongAgo(file);
      Start(device);
      End();
    }
    EXPECT_TRUE(on[0] == on[1] && on[1] == on[2]) << story;
  }
}
