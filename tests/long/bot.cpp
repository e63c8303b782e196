#include "bot.h"
#include <algorithm>
#include <deque>
#include <fstream>
#include <unistd.h>
#include "dungeon/dungeon_generation_system.h"
#include "dungeon/portal_object_script.h"
#include "hero/bag/equipment_manager.h"
#include "hero/bag/inventory_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/bodies/walls.h"
#include "platform/objects/random.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/player_death.h"
#include "screens/town/portal_ui.h"

static constexpr float kReach = 7;   // how far it shoots

vec2 Bot::Hero() const { return the<PlayerInfo>().object().Position(); }

// ---- hands
void Bot::Hold(std::set<Key> keys) {
  for (Key key : held)
    if (!keys.contains(key)) PressKey(key, false);
  for (Key key : keys)
    if (!held.contains(key)) PressKey(key, true);
  held = std::move(keys);
}
void Bot::Press(Key key, double seconds) {
  std::set<Key> others = held;
  others.erase(key);
  Hold(others);
  PressKey(key, true);
  game.Run(seconds);
  PressKey(key, false);
  game.Run(0.04);
}
void Bot::Head(vec2 way) {
  std::set<Key> keys = held;
  for (Key key : {Key::LeftArrow, Key::RightArrow, Key::DownArrow, Key::UpArrow}) keys.erase(key);
  if (glm::length(way) > 0.01f) way = glm::normalize(way);
  if (way.x < -0.38f) keys.insert(Key::LeftArrow);
  if (way.x > 0.38f) keys.insert(Key::RightArrow);
  if (way.y < -0.38f) keys.insert(Key::DownArrow);
  if (way.y > 0.38f) keys.insert(Key::UpArrow);
  Hold(keys);
}

// ---- eyes
bool Bot::Sees(vec2 target) const {
  vec2 from = Hero() + vec2(0, 0.4f);
  int steps = static_cast<int>(glm::distance(from, target) * 4) + 1;
  for (int i = 0; i <= steps; ++i) {
    vec2 p = glm::floor(glm::mix(from, target, static_cast<float>(i) / static_cast<float>(steps)));
    if (Walls().Solid(static_cast<int>(p.x), static_cast<int>(p.y))) return false;
  }
  return true;
}
Ref<MonsterInfo> Bot::Nearest(bool counted) const {
  Ref<MonsterInfo> nearest;
  float best = counted ? 1e9f : kReach;
  for (auto& monster : FindInScene("Monsters")->AllInChildren<MonsterInfo>()) {
    vec2 at = monster->object().Position();
    float distance = glm::distance(at, Hero());
    if (!monster->isAlive || distance >= best ||
        (counted ? !monster->clearCondition : !monster->object().Active() || !Sees(at + vec2(0, 0.4f))))
      continue;
    best = distance, nearest = monster;
  }
  return nearest;
}

// The shortest way over free cells, and then towards the second cell of it.
void Bot::WalkTo(vec2 goal) {
  const Cells& cells = Walls();
  auto cellOf = [&](vec2 p) {
    return (static_cast<int>(std::floor(p.y)) - cells.bottom) * cells.width + static_cast<int>(std::floor(p.x)) - cells.left;
  };
  const int start = cellOf(Hero()), end = cellOf(goal), count = static_cast<int>(cells.solid.size());
  if (start < 0 || end < 0 || start >= count || end >= count) return Head(goal - Hero());
  std::vector<int> next(count, -1);   // towards the goal
  std::deque<int> open{end};
  next[end] = end;
  while (!open.empty() && next[start] < 0) {
    int cell = open.front();
    open.pop_front();
    for (int step : {1, -1, cells.width, -cells.width})
      if (int to = cell + step; to >= 0 && to < count && next[to] < 0 && (!cells.solid[to] || to == start))
        next[to] = cell, open.push_back(to);
  }
  if (next[start] < 0 || start == end) return Head(goal - Hero());
  int cell = next[next[start]];
  Head(vec2(cell % cells.width + cells.left, cell / cells.width + cells.bottom) + 0.5f - Hero());
}

// ---- what to do now
bool Bot::ClearFloor(double atMostSeconds) {
  auto& stages = the<StageManager>();
  const auto floor = stages.GetNowStage();
  for (double t = 0; t < atMostSeconds; t += 0.1) {
    if (std::fmod(t, 20) < 0.1) WearBest();
    Decide();
    game.Run(0.1);
    if (!(stages.GetNowStage() == floor)) return true;
  }
  return false;
}

// The one with the higher main stat; jewellery by its level.
void Bot::WearBest() {
  using Slot = EquipmentManager::EquipmentSlot;
  static const std::map<EquipmentType, Slot> slots{{EquipmentType::Weapon, Slot::Weapon0}, {EquipmentType::Armor, Slot::Armor},
                                                   {EquipmentType::Head, Slot::Head},      {EquipmentType::Shoes, Slot::Shoes},
                                                   {EquipmentType::Ring, Slot::Ring0},     {EquipmentType::Necklace, Slot::Necklace},
                                                   {EquipmentType::Earring, Slot::Earring}};
  auto worth = [](const ItemPtr& item) {
    return item ? std::max(item->GetItemOptionValue(ItemOption::Attack), item->GetItemOptionValue(ItemOption::Defence)) +
                      item->GetItemLevel()
                : -1;
  };
  auto& worn = the<EquipmentManager>();
  auto& bag = the<InventoryManager>();
  for (int i = bag.GetCurInvenNum() - 1; i >= 0; --i) {
    ItemPtr item = bag.GetItemInfo(i);
    auto slot = slots.find(item->equipType);
    if (item->itemType == ItemType::Equipment && slot != slots.end() && worth(item) > worth(worn.GetItemInfoWithEquipSlot(slot->second)))
      worn.EquipItem(slot->second, item);
  }
}

void Bot::Decide() {
  if (TimeScale() == 0) return Panels();
  bool stands = glm::distance(Hero(), before) < 0.05f;
  before = Hero();
  stuck = stands && !held.empty() ? stuck + 1 : 0;
  if (stuck > 15) {   // at a corner, or shooting at somebody behind a wall: any other way
    stuck = 0;
    Hold({});
    game.Run(0.3);
    Head({RandomFloat(-1, 1), RandomFloat(-1, 1)});
    game.Run(0.4);
    return;
  }
  auto& hero = the<PlayerInfo>();
  if (hero.IsDead()) return Hold({});
  if (hero.GetCurHP() * 2 < hero.GetMaxHP()) Press(Key::Digit1);
  if (the<StageManager>().ClearConditionMonNumZero()) {
    doing = "leaving";
    Hold({});
    auto& portal = the<CharControlUI>();
    if (portal.portalType == PortalObjectScript::Up || portal.portalType == PortalObjectScript::LastFloor) return Press(Key::S);
    if (auto door = the<DungeonGenerationSystem>().bossDoor) WalkTo(door->Position());   // some other worlds have none
    return;
  }
  if (auto monster = Nearest(false)) return Fight(*monster);
  auto guard = Nearest(true);   // whose death opens the way
  doing = guard ? "looking for " + guard->object().name : "nobody left";
  Hold({});
  if (guard) WalkTo(guard->object().Position());
}

void Bot::Fight(MonsterInfo& monster) {
  vec2 at = monster.object().Position();
  float distance = glm::distance(at, Hero());
  doing = "fighting " + monster.object().name;
  if (!held.contains(Key::Space)) Hold({Key::Space});
  if (RandomInt(0, 12) == 0) Press(std::array{Key::Q, Key::W, Key::E}[RandomInt(0, 3)]);
  if (distance < 2.5f && RandomInt(0, 10) == 0) Press(Key::LeftShift);
  Head(distance < 3.5f ? Hero() - at : vec2(0));
}

// ---- open panels
void Bot::Panels() {
  Hold({});
  if (auto& fallen = the<PlayerDeath>(); fallen.deathPanelOn && !the<PortalUI>().panelOn) {
    if (!fallen.Stands()) return game.Run(0.1);
    ++deaths;
    return Press(fallen.retryPossible ? Key::Space : Key::Escape);   // again, or to another tower
  }
  if (the<PortalUI>().panelOn) return ChooseNextFloor();
  Press(Key::Escape);
}
void Bot::ChooseNextFloor() {
  auto& portal = the<PortalUI>();
  auto& stages = the<StageManager>();
  if (portal.clickOtherStagePopupOn) return Press(Key::Space);
  if (portal.quickRetryPanelOn || portal.quickRetryBottomOn || portal.thisDropInfoPopupOn || portal.clickDropInfoPopupOn)
    return Press(Key::Escape);
  bool fell = the<PlayerInfo>().IsDead(), top = !fell && stages.IsTopFloor();
  if (top) Press(Key::RightArrow);
  Press(static_cast<Key>(static_cast<int>(Key::Digit1) + (top || fell ? 0 : stages.GetTowerFloor())));
}

double MegaBytes() {
  long all, held = 0;
  std::ifstream("/proc/self/statm") >> all >> held;
  return static_cast<double>(held * sysconf(_SC_PAGESIZE)) / 1e6;
}
