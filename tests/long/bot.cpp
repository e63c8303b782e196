/*
 * Plays the game by itself through a player's controls: keys on a PC, touches on a phone. Each
 * call of Decide makes one decision: it deals with panels, death and being stuck, then looks
 * around, drinks, and flees, rests, shoots or hunts, the first that applies. Look collects the
 * monsters, drops and harmful shapes the other steps judge by, and ways holds the paths from where
 * the hero stands, so it is rebuilt as he moves. Play and ClearFloor repeat Decide and let the
 * game run between; GoTo changes floors.
 */
#include "bot.h"
#include <algorithm>
#include <glm/geometric.hpp>
#include <stdexcept>
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "hero/arrows/arrow_attack.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/skill_manager.h"
#include "hero/loot/drop_item_info.h"
#include "input/keyboard_checker.h"
#include "monsters/chest_info.h"
#include "monsters/monster_action.h"
#include "monsters/monster_info.h"
#include "platform/objects/random.h"
#include "platform/widgets/screens.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/player_death.h"
#include "screens/town/portal_ui.h"

static constexpr float kSpeed = 5, kMonsterSpeed = 2.3f;   // units a second, walking
// Stands for "nothing found yet" where the fewest steps are searched for.
static constexpr int kFar = 1 << 30;

static double HealthShare() {
  auto& hero = the<PlayerInfo>();
  return static_cast<double>(hero.GetCurHP()) / static_cast<double>(hero.GetMaxHP());
}
// Chests are monsters by type, so code that means real enemies has to leave them out.
static bool IsChest(const MonsterInfo& monster) { return dynamic_cast<const ChestInfo*>(&monster); }
static bool IsBoss(const Ref<MonsterInfo>& monster) { return monster->IsBoss() && !IsChest(*monster); }

// ---- hands
static void Thumb(Key key, bool down) {   // on a phone: the button that does what the key would do, each with a finger of its own
  static const std::map<Key, const char*> buttons = {{Key::Space, "AttackBtReal"},        {Key::Q, "Buttons/WeaponSkillBt0"},
                                                     {Key::W, "Buttons/WeaponSkillBt1"},  {Key::E, "Buttons/WeaponSkillBt2"},
                                                     {Key::Digit1, "Buttons/UseItemBt0"}, {Key::Digit2, "Buttons/UseItemBt1"},
                                                     {Key::LeftShift, "Buttons/DashBt"}};
  const auto button = buttons.find(key);
  // Keys without a button, such as Escape, are pressed as keys even on a phone.
  if (button == buttons.end()) return PressKey(key, down);
  auto widget = FindInScene(std::string("Canvas/NormalPanel/RightBottom/Mob/") + button->second)->Get<Widget>();
  TouchScreen(10 + static_cast<int>(key), down ? Touch::Down : Touch::Up, widget->OnScreen() * Screens::Current().Unit());
}
// Turns the held arrows into a drag of finger 0 around the stick's middle. Right and Up give (1,
// 1), so the finger goes to (330 + 90, 320 + 90) = (420, 410), scaled by the screen's unit.
static void Stick(const std::set<Key>& keys) {
  // Remembers between calls whether the finger is down, so a drag is one Down, then Moves, then
  // one Up.
  static bool leaning = false;
  // Opposite arrows held together cancel out to 0.
  const auto lean = [&](Key one, Key other) { return static_cast<float>(keys.contains(one)) - static_cast<float>(keys.contains(other)); };
  const vec2 way{lean(Key::RightArrow, Key::LeftArrow), lean(Key::UpArrow, Key::DownArrow)}, middle{330, 320};
  const bool leans = way != vec2(0);
  if (!leaning && !leans) return;
  const Touch what = !leaning ? Touch::Down : leans ? Touch::Move : Touch::Up;
  TouchScreen(0, what, (middle + way * 90.f) * Screens::Current().Unit());
  leaning = leans;
}
static bool Walks(Key key) { return key == Key::LeftArrow || key == Key::RightArrow || key == Key::UpArrow || key == Key::DownArrow; }
// On a phone the arrows do nothing here, because Hold passes them to Stick all together.
void Bot::Use(Key key, bool down) {
  if (KeyboardChecker::isPC) PressKey(key, down);
  else if (!Walks(key)) Thumb(key, down);
}
// Makes exactly these keys held. It touches only the differences, releases before it presses, and
// replaces held last, since both loops compare with the old set.
void Bot::Hold(std::set<Key> keys) {
  for (Key key : held)
    if (!keys.contains(key)) Use(key, false);
  for (Key key : keys)
    if (!held.contains(key)) Use(key, true);
  held = std::move(keys);
  if (!KeyboardChecker::isPC) Stick(held);
}
// Releases the key first if it is held, so the game sees a fresh press; other held keys stay down.
// Afterwards the key is no longer in held, and the short run at the end lets the release be seen
// before another press.
void Bot::Press(Key key, double seconds) {
  std::set<Key> others = held;
  others.erase(key);
  Hold(others);
  Use(key, true);
  game.Run(seconds);
  Use(key, false);
  game.Run(0.02);
}
// Turns a direction into one or two arrows. The bound 0.38 is about the sine of 22.5 degrees,
// which divides the circle into eight equal parts: (2, 0.5) becomes (0.97, 0.24) and presses Right
// alone, (1, 1) presses Right and Up. A way shorter than 0.01 isn't normalized and releases
// everything.
void Bot::Head(vec2 way) {
  std::set<Key> keys;
  if (glm::length(way) > 0.01f) way = glm::normalize(way);
  if (way.x < -0.38f) keys.insert(Key::LeftArrow);
  if (way.x > 0.38f) keys.insert(Key::RightArrow);
  if (way.y < -0.38f) keys.insert(Key::DownArrow);
  if (way.y > 0.38f) keys.insert(Key::UpArrow);
  Hold(keys);
}
void Bot::WalkTo(vec2 place) { Head(ways.Next(place) - Hero()); }

// ---- eyes
vec2 Bot::Hero() const { return the<PlayerInfo>().object().Position(); }

// Goes along the line to the target in steps of 0.3 and tests a point 0.25 to either side, so an
// arrow needs a gap and not just a thin line. It starts 0.4 above the hero's position; callers
// raise the target likewise.
bool Bot::Sees(vec2 target) const {
  const vec2 from = Hero() + vec2(0, 0.4f), way = target - from;
  const float length = std::max(glm::length(way), 0.01f);
  const vec2 beside = vec2(way.y, -way.x) * (0.25f / length);
  for (float far = 0; far < length - 0.9f; far += 0.3f)   // who is pushed against a wall can still be hit
    if (vec2 at = from + way * (far / length); Walls().Solid(at + beside) || Walls().Solid(at - beside)) return false;
  return true;
}
void Bot::Look() {
  // Searching the scene happens on every tenth look only. In between the lists can hold things
  // that are gone, hence the null checks wherever they are read.
  if (looks++ % 10 == 0) {   // who and what there is at all
    all.clear();
    harmful.clear();
    drops = FindInScene("Effects")->AllInChildren<DropItemInfo>();
    for (auto& monster : FindInScene("Monsters")->AllInChildren<MonsterInfo>()) all.push_back(monster);
    for (const char* root : {"Effects", "Monsters"})
      for (auto& shape : FindInScene(root)->AllInChildren<Collider>())
        if (shape->kind == ContactKind::MonsterHit) harmful.push_back(shape);
  }
  std::erase_if(all, [](auto& monster) { return !monster || !monster->isAlive || monster->nowRoom == MonsterInfo::nowhere; });
  // Must be filled before LookForHarm, which goes through it.
  near.clear();
  for (auto& monster : all)
    if (monster->object().Active() && glm::distance(monster->object().Position(), Hero()) < 11) near.push_back(monster);
  LookForHarm();
}
void Bot::LookForHarm() {   // a monster aims when it begins its blow, and strikes there a moment later
  // Finished blows go first, so that the same monster's next blow gets a new starting time.
  std::erase_if(blows, [](auto& blow) { return !blow.second.of || !blow.second.of->isAlive || !blow.second.of->mAction->attackOn; });
  for (auto& monster : near) {
    if (!monster->mAction || !monster->mAction->attackOn) continue;
    // An entry that exists is kept, so since stays the moment the blow was first seen.
    Blow& blow = blows.try_emplace(monster->slot, Blow{monster, GameTime(), {}}).first->second;
    const vec2 way = Hero() - monster->object().Position();
    // The blow follows the hero for the first 0.15 seconds with a boss, 0.32 with others; then its
    // direction stays fixed, and stepping aside helps.
    if (GameTime() - blow.since < (IsBoss(monster) ? 0.15 : 0.32) && glm::length(way) > 0) blow.way = glm::normalize(way);
  }
  shots.clear();
  for (auto& shape : harmful) {
    if (!shape || !shape->object().Active() || glm::distance(shape->object().Position(), Hero()) > 9) continue;
    const bool itself = static_cast<bool>(shape->GetInParents<MonsterInfo>());   // what it hits with is seen when it hits
    // A shape on the monster's own body counts only while it is switched on, and as standing
    // still; loose ones move with their velocity.
    if (itself && !shape->on) continue;
    auto body = shape->body();
    // A box is treated as a circle around half its longer side.
    const float radius = std::max({shape->radius, shape->size.x / 2, shape->size.y / 2});
    shots.push_back({shape->object().Position(), body && !itself ? body->Velocity() : vec2(0), radius});
  }
}

// ---- keeping away
static float DistanceToStretch(vec2 place, vec2 from, vec2 way) {
  // Where along the stretch the nearest point lies, kept within 0 and 1. From (0, 0) with way (4,
  // 0), the place (6, 0) gives 24 / 16 = 1.5, cut to 1, so its distance is 2. The 0.01 prevents a
  // division by zero when a blow has no direction yet.
  float along = std::clamp(glm::dot(place - from, way) / std::max(glm::dot(way, way), 0.01f), 0.f, 1.f);
  return glm::distance(place, from + way * along);
}
// Adds up how bad it is to stand at place that many seconds from now; 0 means nothing threatens
// it. Evade and SafestWay use the same scale, so changing a weight here shifts their limits too.
double Bot::Danger(vec2 place, float seconds) const {
  double sum = 0;
  for (auto& monster : near) {
    if (IsChest(*monster) || monster->frozenStatus) continue;
    const bool boss = IsBoss(monster);
    const vec2 at = monster->object().Position();
    if (auto blow = blows.find(monster->slot); blow != blows.end()) {
      // A blow covers a strip from the monster in its direction. On its middle line an ordinary
      // monster adds 0.4 + 1 = 1.4 and a boss three times that; beyond the width it adds nothing.
      const float reach = boss ? 7 : monster->monType == MonsterKind::Special ? 5 : 3.2f, wide = boss ? 1.7f : 1.1f;
      const float beside = DistanceToStretch(place, at, blow->second.way * reach);
      if (beside < wide) sum += (boss ? 3 : 1) * (0.4 + (wide - beside) / wide);
    } else {
      // Without a blow, nearness counts. Ordinary monsters are assumed to walk straight at the
      // place, 2.3 * 0.6 = 1.38 units in 0.6 seconds; a boss is taken to stay.
      const float reach = boss ? 2.2f : 1.9f, comes = boss ? 0 : kMonsterSpeed * seconds;
      const float distance = std::max(glm::distance(at, place) - comes, 0.f);
      if (distance < reach) sum += (boss ? 1.5 : 1) * (reach - distance) / reach;
    }
  }
  for (auto& shot : shots) {
    // Uses the spot the shot will have reached by then. Touching it costs 4 * 0.9 = 3.6, falling
    // to 0 at a gap of 0.9.
    const float distance = std::max(glm::distance(shot.at + shot.speed * seconds, place + vec2(0, 0.4f)) - shot.radius, 0.f);
    if (distance < 0.9f) sum += 4 * (0.9f - distance);
  }
  return sum;
}
vec2 Bot::SafestWay() const {   // looks almost a second ahead in eight directions
  static constexpr float d = 0.7071f;
  static constexpr vec2 directions[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}, {d, d}, {-d, d}, {d, -d}, {-d, -d}};
  double least = 1e9;
  vec2 way{0};
  for (vec2 direction : directions) {
    vec2 place = Hero();
    double cost = 0;
    // Eight steps of 0.1 seconds and 0.5 units: a free path ends 4 units away.
    for (int step = 1; step <= 8; ++step) {
      const vec2 next = place + direction * (kSpeed * 0.1f);
      // At a wall he stays where he is and goes on paying for that spot, with 0.15 more for each
      // blocked step.
      if (Walls().Solid(next + vec2(0, 0.1f)) || Walls().Solid(next + direction * 0.4f)) cost += 0.15;
      else place = next;
      // The first three steps weigh half as much again, because danger close in time is harder to
      // escape later.
      cost += Danger(place, 0.1f * static_cast<float>(step)) * (step < 4 ? 1.5 : 1);
    }
    for (auto& monster : near) cost += glm::distance(monster->object().Position(), place) < 7 ? 0.04 : 0;
    // Pulls him back towards where he arrived, harder below half health. StepsTo is negative
    // without a path, which counts as 0.
    cost += (HealthShare() < 0.5 ? 0.1 : 0.03) * std::max(home.StepsTo(place), 0);   // where he comes from nobody is left
    if (cost < least) least = cost, way = direction;
  }
  return way;
}
bool Bot::Evade() {   // once he runs, he runs until it is quite safe
  double stay = 0;
  // The worst of five moments in the next 0.6 seconds if he doesn't move.
  for (float seconds : {0.f, 0.15f, 0.3f, 0.45f, 0.6f}) stay = std::max(stay, Danger(Hero(), seconds));
  // Two limits keep him from switching to and fro: a danger of 0.1 doesn't make him run, but keeps
  // him running once he does.
  fleeing = stay > (fleeing ? 0.02 : 0.25);
  if (!fleeing) return false;
  doing = "running";
  Head(SafestWay());
  // Head has already set the arrows, and Press leaves them held, so the dash goes the way he runs.
  // An empty text on the button means that the dash is ready.
  if (stay > 1.2 && the<CharControlUI>().dashTx->text.empty()) Press(Key::LeftShift);
  return true;
}

// ---- health and mana
static bool Has(ItemCode first) {   // a potion of any of the nine sizes
  for (int size = 0; size < 9; ++size)
    if (the<InventoryManager>().GetItemAmountNum(first + size) > 0) return true;
  return false;
}
void Bot::Drink() {   // a potion works at once, and the next one too
  auto& hero = the<PlayerInfo>();
  const bool boss = std::ranges::any_of(near, IsBoss);
  // Asked again before each sip, so he stops as soon as he has enough, and after three at the
  // latest.
  auto thirsty = [&] { return HealthShare() < (boss ? 0.6 : 0.35) && !hero.IsDead() && Has(ItemCode::HpPotion0); };
  for (int sip = 0; sip < 3 && thirsty(); ++sip) Press(Key::Digit1, 0.02);
  if (boss && hero.GetCurMP() < 30 && Has(ItemCode::MpPotion0)) Press(Key::Digit2, 0.02);
}
// Whether he rests is remembered between calls: it begins below 0.6 health when only chests are
// near, otherwise below 0.3, and ends above 0.97. Returns false when the turn is still free for
// something else.
bool Bot::Rest() {
  const bool quiet = std::ranges::all_of(near, [](auto& monster) { return IsChest(*monster); });
  const bool hunted = std::ranges::any_of(near, IsBoss);
  if (HealthShare() < (quiet ? 0.6 : 0.3)) resting = true;
  if (HealthShare() > 0.97 || hunted) resting = false;   // a circle heals a boss, too: much more than he loses meanwhile
  if (!resting) return false;
  auto& dungeon = the<DungeonGenerationSystem>();
  vec2 place{0};
  int nearest = kFar;
  // Keeps the circle with the fewest steps; a negative count means that no path leads there.
  auto offer = [&](const Ref<Object>& circle) {
    int steps = ways.StepsTo(circle->Position());
    if (steps >= 0 && steps < nearest) nearest = steps, place = circle->Position();
  };
  offer(dungeon.yellowMagicCircle);   // in the start room
  if (dungeon.magicRoomPos != DungeonGenerationSystem::kNoRoom && dungeon.magicCircleType == 0) offer(dungeon.redMagicCircle);
  // No circle can be reached: the assignment also yields the false that lets Decide go on.
  if (nearest == kFar) return resting = false;
  doing = "resting";
  if (glm::distance(place, Hero()) > 0.4f) WalkTo(place);
  else Hold({});
  return true;
}

// ---- attack
bool Bot::Shoot() {
  // The game chooses the target; the bot only decides whether shooting at it makes sense.
  auto target = the<CharController>().targetTf;
  auto monster = target ? target->GetInParents<MonsterInfo>() : nullptr;
  if (!monster || std::ranges::find(all, monster) == all.end() || !Sees(target->Position() + vec2(0, 0.4f))) return false;
  if (glm::distance(target->Position(), Hero()) > ArrowAttack::Farthest() - 1.3f) return false;   // it may step back
  // A new target or any change in its health restarts the clock. hurtAt keeps the time of the last
  // such change, which Decide and ClearFloor use to notice that nothing is being achieved.
  if (target != aim || monster->curHP != aimHealth) aim = target, aimHealth = monster->curHP, aimSince = hurtAt = GameTime();
  // Without effect he shoots for 2.5 seconds, then returns false until 4 so that Hunt brings him
  // closer, and then the clock starts again.
  if (GameTime() - aimSince > 4) aimSince = GameTime();
  if (GameTime() - aimSince > 2.5) return false;   // his arrows don't arrive: closer

  doing = "shooting at " + monster->object().name;
  // Holding Space alone also releases the arrows, so he stands while he shoots.
  if (!held.contains(Key::Space)) Hold({Key::Space});
  if (near.size() >= 2 || IsBoss(monster)) UseSkill();
  return true;
}
// Uses the first skill that is possible and ready with more than 20 mana left, one a call.
void Bot::UseSkill() {
  static constexpr Key keys[] = {Key::Q, Key::W, Key::E};
  auto& skills = the<SkillManager>();
  for (int n = 0; n < the<EquipmentManager>().GetWeaponNumber(); ++n)
    if (skills.GetSkillPossible(n) && skills.CheckSkillDelayZero(n) && the<PlayerInfo>().GetCurMP() > 20) return Press(keys[n]);
}
void Bot::Hunt() {
  Ref<Object> next;
  int best = kFar;
  // Takes the candidate with the fewest steps unless it can't be reached or was given up for now.
  // The present goal counts 8 steps less: at 20 steps it counts as 12, and another has to be
  // nearer than that to replace it.
  auto offer = [&](Object& one, int later) {
    int steps = ways.StepsTo(one.Position());
    auto since = givenUp.find(one.slot);
    if (steps < 0 || (since != givenUp.end() && since->second > GameTime())) return;
    steps += later - (goal.get() == &one ? 8 : 0);   // he doesn't change his mind at every step
    if (steps < best) best = steps, next = &one;
  };
  // With a full bag the drops are left lying, since he couldn't pick them up.
  if (!the<InventoryManager>().IsFull())
    for (auto& drop : drops)
      if (drop && drop->itemInfo && drop->object().Active()) offer(drop->object(), 0);
  // Monsters are considered only if no drop is within 12 steps. Those in the boss's room count
  // 1000 steps more, so they come last.
  if (best > 12)
    for (auto& monster : all)
      if (thorough || monster->clearCondition)
        offer(monster->object(), monster->nowRoom == the<DungeonGenerationSystem>().bossPos ? 1000 : 0);
  // walked counts the turns without progress; it starts again with a new goal or when the goal is
  // nearer than ever before.
  if (goal != next || best < goalSteps) goal = next, goalSteps = best, walked = 0;
  if (!goal) {
    // Nothing is left to go to, so what was given up may be offered again next turn.
    givenUp.clear();
    return Hold({});
  }
  // After 120 turns without getting nearer he leaves this goal aside for 40 seconds of game time.
  if (++walked > 120) givenUp[goal->slot] = GameTime() + 40;
  doing = "going to " + goal->name;
  WalkTo(goal->Position());
}

// ---- what to do now
void Bot::Decide() {
  // A time scale of 0 means that something has stopped the game, and walking would do nothing.
  if (TimeScale() == 0) return Panels();
  if (the<PlayerInfo>().IsDead()) return Hold({});
  // Arrows are held but he moved less than 0.05 since the last decision. With Space held, standing
  // is intended.
  const bool stands = glm::distance(Hero(), before) < 0.05f && !held.empty() && !held.contains(Key::Space);
  before = Hero();
  stuck = stands ? stuck + 1 : 0;
  if (stuck > 8) {   // at a corner: any other way
    stuck = 0;
    Head({RandomFloat(-1, 1), RandomFloat(-1, 1)});
    return game.Run(0.3);
  }
  Look();
  Drink();
  // After 50 seconds without a hit he ignores danger for the last 10 of each minute, seconds 50 to
  // 60, then 110 to 120, as long as he has more than half his health.
  const bool bold = std::fmod(GameTime() - hurtAt, 60) > 50 && HealthShare() > 0.5;   // who only runs wins nothing
  if (!bold && Evade()) return;
  // Rest, Shoot's fallback and Hunt need paths from where he is now. Evade needs none of these and
  // comes before the work.
  ways = Ways(Hero());
  if (!Rest() && !Shoot()) Hunt();
}
// Gets rid of whatever has stopped the game: Escape for a panel, and for the death panel, once it
// stands, a resurrection, a retry or a new start.
void Bot::Panels() {
  Hold({});
  auto& death = the<PlayerDeath>();
  if (!death.deathPanelOn || the<PortalUI>().panelOn) return Press(Key::Escape);
  if (!death.Stands()) return;
  // deaths counts on for good, while fallen is set back by ClearFloor and limits the tries on one
  // floor.
  ++deaths, ++fallen;
  resting = fleeing = false;
  // This comes first and returns without Arrive, so home and the errands stay as they were.
  if (!the<PlayerInfo>().GetUsedAdsResurrection()) return death.UseResurrectionAds();   // an advertisement was watched
  if (death.retryPossible) KeyboardChecker::isPC ? Press(Key::Space) : game.Tap("Canvas/DeathPanel/DeathPopup/Popup/RetryBt");
  else GiveUp(the<StageManager>().GetNowStage());   // an other world opens only once
  Arrive();
}
void Bot::Arrive() {
  game.Run(1.2);
  // Taken before the errands can move him: home must measure from the place of arrival, since
  // SafestWay draws him back there.
  home = Ways(Hero());
  hurtAt = GameTime();
  errands.Run();
}
void Bot::Play(double seconds) {
  // Two limits: the game's clock, and 0.05 taken off seconds each pass. While the clock stands
  // still the second one ends the loop, after at most 200 passes for 10 seconds.
  for (double end = GameTime() + seconds; seconds > 0 && GameTime() < end; seconds -= 0.05) {   // game time may stand still
    Decide();
    game.Run(0.1);
  }
  Hold({});
}
// Returns true once the floor's condition is met and nothing worthwhile is left, false when the
// time runs out or he has died more than atMostDeaths times.
bool Bot::ClearFloor(double atMostSeconds, int atMostDeaths) {
  const double end = GameTime() + atMostSeconds;
  int paused = 0;
  fallen = 0;
  Arrive();
  while (GameTime() < end && fallen <= atMostDeaths) {
    Decide();
    game.Run(0.1);
    paused = TimeScale() == 0 ? paused + 1 : 0;
    // Game time doesn't advance while paused, so the time limit would never end this loop.
    if (paused > 1000) throw std::runtime_error("a panel doesn't close");
    // A thorough bot also goes after the remaining monsters, but not if nothing has been hurt for
    // 90 seconds.
    const bool done = all.empty() || !thorough || GameTime() - hurtAt > 90;
    if (!the<StageManager>().ClearConditionMonNumZero() || !done || TimeScale() == 0) continue;
    Hold({});
    game.Run(1.5);   // the last gold flies in
    return true;
  }
  Hold({});
  return false;
}

// ---- other floors
StageManager::Tower Bot::NextFloor(bool cleared) {   // after a defeat he gathers strength on two easier ones
  const int best = the<StageManager>().GetHighLevel(), here = StageManager::LevelOf(the<StageManager>().GetNowStage());
  // A defeat sets two floors of training, and each cleared floor takes one off; at 0 he returns to
  // the frontier.
  training = cleared ? std::max(training - 1, 0) : 2;
  // The minus 1 belongs to the defeat alone: falling at level 30 with 35 as best gives 29, and a
  // cleared training floor gives 35. Never below 1.
  if (training == 0) return StageManager::FrontierStage();
  return StageManager::GetTowerTypeWithItemLevel(std::max(cleared ? best : std::min(best, here) - 1, 1));
}
void Bot::GoTo(StageManager::Tower floor) {
  // Only a cleared floor on a PC is left on foot; if that fails too, GiveUp changes the stage
  // directly.
  const bool onFoot = KeyboardChecker::isPC && the<StageManager>().ClearConditionMonNumZero();   // the portal's keys
  if (!onFoot || !TakePortal(floor)) GiveUp(floor);
}
void Bot::GiveUp(StageManager::Tower floor) {
  Hold({});
  the<StageManager>().ChangeStage(floor);
  the<PlayerInfo>().Resurrection(false);
}
bool Bot::TakePortal(StageManager::Tower floor) {   // behind the gatekeeper
  using Portal = PortalObjectScript;
  auto& stages = the<StageManager>();
  auto& hands = the<CharControlUI>();
  auto there = [&] { return hands.portalType == Portal::Up || hands.portalType == Portal::LastFloor; };
  // At most 900 passes of 0.1 seconds. The paths are rebuilt in each, because Decide isn't running
  // here to do it.
  for (int n = 0; n < 900 && !there(); ++n) {
    ways = Ways(Hero());
    WalkTo(the<DungeonGenerationSystem>().bossDoor->Position());
    game.Run(0.1);
  }
  Hold({});
  if (!there()) return false;
  // The floor the panel starts from: the next one at a portal up, otherwise the present one.
  const auto shown = hands.portalType == Portal::Up ? stages.GetNextStage() : stages.GetNowStage();
  // Puts type and difficulty on one line, so the difference is the number of arrow presses: from 3
  // to 5 means Right twice.
  auto number = [](StageManager::Tower place) { return static_cast<int>(place.type) + place.difficult * StageManager::towerNum; };
  Press(Key::S);
  auto& portal = the<PortalUI>();
  // Escape is pressed only while one of these popups is open, three times at most.
  for (int n = 0; n < 3 && (portal.thisDropInfoPopupOn || portal.quickRetryPanelOn || portal.quickRetryBottomOn); ++n) Press(Key::Escape);
  for (int steps = number(floor) - number(shown); steps != 0; steps += steps > 0 ? -1 : 1)
    Press(steps > 0 ? Key::RightArrow : Key::LeftArrow);
  // Floors count from 1, so floor 1 is the key Digit1 itself.
  Press(static_cast<Key>(static_cast<int>(Key::Digit1) + floor.floor - 1));
  Press(Key::Space);
  // Checks where he really ended up; on false GoTo takes the direct way.
  return stages.GetNowStage() == floor;
}
