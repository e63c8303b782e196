// A player that never tires. It sees what lies around the hero and acts through keys; only what it wears it takes straight from the bag.
#pragma once
#include <glm/vec2.hpp>
#include <set>
#include <vector>
#include "platform/devices/input.h"
#include "test_game.h"

class MonsterInfo;

class Bot {
 public:
  explicit Bot(TestGame& game) : game(game) {}
  ~Bot() { Hold({}); }
  bool ClearFloor(double atMostSeconds);   // until it stands on the next floor
  void WearBest();                         // of the bag
  int deaths = 0;
  std::string doing;   // for whoever wonders why it came to nothing

 private:
  void Decide();   // ten times a second
  void Panels();
  void ChooseNextFloor();
  void Fight(MonsterInfo&);
  void WalkTo(vec2 goal);
  void Head(vec2 way);
  bool Sees(vec2 target) const;                   // no wall in between
  Ref<MonsterInfo> Nearest(bool counted) const;   // in reach; counted: anywhere, whose death clears the floor
  vec2 Hero() const;

  void Press(Key key, double seconds = 0.06);   // and lets go
  void Hold(std::set<Key> keys);                // these, and no others

  TestGame& game;
  std::set<Key> held;
  vec2 before{0};
  int stuck = 0;
};

double MegaBytes();   // that this program holds
