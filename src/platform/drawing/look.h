// Looks at the drawn game from a shell, without a window system:
//
//   quelvane --picture hall.png --after 3 --keys "Right 0.5-2, Space 1" --do "1.5 PortalUI.Open"
//
// quelvane --help lists the options.
#pragma once
#include <filesystem>
#include <string>
#include <vector>
#include "platform/drawing/painter.h"

class Game;
class Window;

// Of the one component in the scene that has it: "MonsterManager.Meet", "TowerMon0202". Throws when there is none.
void CallOperation(const std::string& operation, const std::string& constant);

class Look {
 public:
  static bool Help(int argc, char** argv);   // asked for, and given
  Look(int argc, char** argv);               // throws what is wrong with the options
  ~Look();
  bool Wanted() const { return !picture.empty(); }
  void Run(Game&, Window&);
  void Act();   // before each step: what --keys and --do want then, also in a game that is played

  ivec2 size{1280, 720};
  std::string saves;    // an empty folder unless --saves gives one
  uint64_t seed = 0;    // --seed; pictures are the same each time without it, a game never is
  bool title = false;   // --title: from the title on, else the game has begun

 private:
  struct Event {   // what: a key's name, or "x:y" for the pointer
    double at;
    std::string what;
    bool down;
  };
  struct Call {
    double at;
    std::string operation, constant;
  };
  void ReadOption(const std::string& option, const std::string& value);
  void ReadKeys(const std::string&);
  void ReadCalls(const std::string&);
  void Send(const Event&) const;

  std::filesystem::path own;   // that empty folder, which goes with it
  std::string picture;
  double time = 0, after = 1, every = 0.1;
  int count = 1;
  bool sheet = false;
  std::vector<Event> events;
  std::vector<Call> calls;
};
