// A fight in the start room, and what its blows do to a hero who stands where he is told.
#pragma once
#include <functional>
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "monsters/monster_action.h"
#include "test_game.h"

struct Fight : testing::Test {
  TestGame game;
  PlayerInfo& hero = (game.Run(0.1), the<PlayerInfo>());
  DungeonGenerationSystem& floor = the<DungeonGenerationSystem>();
  const vec2 place = hero.object().Position(), middle = floor.RoomCenter(floor.firstPos);

  void Alone();   // the floor's own monsters and the town's knights stay out of it
  template <class Action> Action& Meet(const std::string& name, vec2 at, int power = 0) {   // 0: its own
    return *Enter(name, at, power).Get<Action>();
  }
  vec2 UnderAWall();      // the hero walks there, as close as he can
  bool HitInThisStep();   // he heals before it

  struct Blows {
    double first = -1;   // seconds; below 0: none has hit him
    int hits = 0;
  };
  // While the enemy does one thing, and then nothing more. acts: its own field that tells so.
  Blows Feel(MonsterAction& enemy, const bool& acts, double seconds, const std::function<vec2(double)>& stands);
  Blows Feel(MonsterAction& enemy, const bool& acts, double seconds, vec2 stands) {
    return Feel(enemy, acts, seconds, [stands](double) { return stands; });
  }

 private:
  Object& Enter(const std::string& name, vec2 at, int power);
};
