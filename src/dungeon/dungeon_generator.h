// What a floor is made of: a grid of equal rooms, joined by doors.
#pragma once
#include <array>
#include <glm/vec2.hpp>
#include <string>

struct DungeonGenerator {
  enum Direc { left, right, top, bottom, none };   // the side of a room: also an index, in this order

  static Direc Opposite(int side) { return static_cast<Direc>(side ^ 1); }
  static glm::ivec2 Step(int side) {
    return side == left ? glm::ivec2{-1, 0} : side == right ? glm::ivec2{1, 0} : side == top ? glm::ivec2{0, 1} : glm::ivec2{0, -1};
  }

  struct Room {
    int x = 0, y = 0;
    bool setting = false;                            // the walk has been here
    std::array<bool, 4> direc{};                     // a door on that side
    Room *pastRoom = nullptr, *nextRoom = nullptr;   // where the walk came from, and where it last went on to

    bool SetDirection(Direc side) { return !direc[side] && (direc[side] = true); }
    int Doors() const { return direc[left] + direc[right] + direc[top] + direc[bottom]; }
    std::string GetDirectionString() const;   // "UpLeftRightDown", as in the names of the map's pictures
  };
};
