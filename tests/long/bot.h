// A sensible player that never tires. He fights with keys, on a phone with his thumbs, keeps his distance, rests on the healing circles,
// and spends what he earns.
//
//   Bot bot(game);
//   while (true) bot.GoTo(bot.NextFloor(bot.ClearFloor(9000, 4)));
#pragma once
#include <map>
#include <set>
#include "core/stage_manager.h"
#include "errands.h"
#include "platform/bodies/collider.h"
#include "platform/devices/input.h"
#include "platform/objects/big_int.h"
#include "test_game.h"
#include "ways.h"

class DropItemInfo;
class MonsterInfo;

class Bot {
 public:
  explicit Bot(TestGame& game) : game(game) {}
  ~Bot() { Hold({}); }

  bool ClearFloor(double atMostSeconds, int atMostDeaths);   // everything on it, the boss's room last
  StageManager::Tower NextFloor(bool cleared);               // one further, or an easier one
  void GoTo(StageManager::Tower floor);
  void Play(double seconds);   // whatever is open, and wherever he is

  Errands errands;
  bool thorough = true;   // false: straight for the boss
  int deaths = 0;
  std::string doing;   // for whoever wonders why it came to nothing

 private:
  // ---- the fight, ten times a second
  void Decide();
  void Look();
  void LookForHarm();
  double Danger(vec2 place, float seconds) const;   // of standing there so much later
  bool Evade();                                     // false: nothing threatens
  vec2 SafestWay() const;
  void Drink();
  bool Rest();    // false: no need, or nowhere to go
  bool Shoot();   // false: nobody in reach
  void UseSkill();
  void Hunt();   // what lies about, then the nearest monster
  void Panels();
  void Arrive();
  bool TakePortal(StageManager::Tower floor);
  void GiveUp(StageManager::Tower floor);   // and goes there

  // ---- eyes and hands
  vec2 Hero() const;
  bool Sees(vec2 target) const;   // no wall in between
  void WalkTo(vec2 place);
  void Head(vec2 way);
  static void Use(Key key, bool down);
  void Press(Key key, double seconds = 0.06);   // and lets go
  void Hold(std::set<Key> keys);                // these, and no others

  TestGame& game;
  std::set<Key> held;

  struct Blow {   // that is about to fall
    Ref<MonsterInfo> of;
    double since;
    vec2 way;
  };
  struct Shot {
    vec2 at, speed;
    float radius;
  };
  std::vector<Ref<MonsterInfo>> all, near;   // of this floor; in sight
  std::vector<Ref<Collider>> harmful;
  std::vector<Ref<DropItemInfo>> drops;
  std::map<uint32_t, Blow> blows;   // by monster
  std::vector<Shot> shots;

  Ways ways, home;         // from the hero, and from where he came in
  Ref<Object> goal, aim;   // whom he walks to, and shoots at
  BigInt aimHealth = 0;
  std::map<uint32_t, double> givenUp;   // goals that can't be reached, and until when
  vec2 before{0};
  int looks = 0, stuck = 0, walked = 0, goalSteps = 0, fallen = 0, training = 0;
  double aimSince = 0, hurtAt = 0;   // hurtAt: the last time he did some harm
  bool resting = false, fleeing = false;
};
