// The cloud's files: one for each player, and what synchronisers make of it, such as conflict copies. Whoever asks has to wait: a
// drive may be asleep.
#pragma once
#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>
#include "platform/objects/json.h"

struct CloudFolder {
  struct Save {
    Json account;   // { "id", "Orvask", "PlayGames" }: what is there is linked
    Json items;
    Json devices;   // seconds that each had played when it last saved into this line of saves; older files have none
    std::filesystem::path file;
    uint64_t sum = 0;   // over the whole file
    int Played() const;
    std::string Player() const { return account["id"].get<std::string>(); }
  };
  static bool IsAccount(const Json&);
  using Which = std::function<bool(const Save&)>;

  std::filesystem::path place;
  bool named = false;   // by the player: only he makes it
  bool drive = false;   // one was mounted there when this device saved

  bool IsDrive() const;
  bool There() const;              // a named one that isn't, or is only the empty place of a drive, can't be used
  std::vector<Save> All() const;   // that can be read
  static std::optional<Save> Longest(const std::vector<Save>&, const Which&);   // by time played
  std::optional<Save> Of(const std::string& player) const;                      // his longest
  std::filesystem::path FileOf(const std::string& player) const;
  bool Damaged(const std::string& player) const;                   // his file is there, and can't be read
  bool Arrives(const std::string& player) const;                   // it has just changed: the rest of it may be on its way
  int Write(Save&) const;                                          // 0, or why it failed. What arrives is left alone
  std::string SetAside(const std::filesystem::path& file) const;   // its new name
  int Remove(const Which&) const;                                  // 0, or why it failed
};
