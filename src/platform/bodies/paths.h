// Finds ways around walls, a limited amount of work a step. Only the platform uses this; the game calls RequestPath.
#pragma once
#include <deque>
#include "platform/bodies/walls.h"

class PathFinder {
 public:
  PathFinder();
  ~PathFinder();
  static PathFinder& Current();
  void Ask(Component& asker, vec2 from, vec2 to, std::function<void(const Path&)> answer);
  void Answer();   // once a step: what was asked in earlier steps

 private:
  struct Request {
    Ref<Component> asker;
    vec2 from, to;
    std::function<void(const Path&)> answer;
  };
  struct Open {   // cheapest on top
    float cost;
    int cell;
    bool operator<(const Open& o) const { return cost > o.cost; }
  };
  void Begin();
  bool Search(int& work);   // true once the answer is known
  void Finish();
  int NearestFree(vec2) const;
  float Ahead(int cell) const;
  Path Found() const;

  std::deque<Request> requests;
  bool searching = false, found = false;
  int start = 0, goal = 0, width = 0;
  uint32_t round = 0;   // marks the cells that this search has seen
  std::vector<uint32_t> seen;
  std::vector<float> way;
  std::vector<int> before;
  std::vector<Open> open;
};
