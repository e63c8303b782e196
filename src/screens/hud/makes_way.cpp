/*
 * Fades a widget while it would cover something important. Without screens in its list it watches
 * the hero, the open way past the boss and dangerous monsters; with them it gives way while one of
 * those screens is open. Frame decides now and then but fades in every step.
 */
#include "screens/hud/makes_way.h"
#include <algorithm>
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "monsters/monster_action.h"
#include "monsters/monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/scene.h"

COMPONENT(MakesWay, FIELDS(faint, to), OPERATIONS());

void MakesWay::Wake() {
  part = Get<Widget>();
  // The alpha it starts with is the upper limit, so a widget that is translucent by design returns
  // to just that.
  whole = part->alpha;
}

void MakesWay::Frame() {
  constexpr float seconds = 0.2f, step = kStepSeconds / seconds;
  if (steps++ % 6 == 0) hides = to.empty() ? TimeScale() > 0 && HidesFight() : HasNoRoom();   // soon enough
  // With whole 0.8 and faint 0.5 it moves between 0.4 and 0.8.
  part->alpha = std::clamp(part->alpha + (hides ? -step : step), whole * faint, whole);
}
// The box stands on the feet and is 0.8 times as wide as tall: 1.04 for a height of 1.3.
bool MakesWay::Hides(const Object& who, float tall) const {
  const vec2 feet = who.Position(), half(tall * 0.4f, 0);
  return part->LiesOver(feet - half, feet + half + vec2(0, tall));
}
bool MakesWay::HidesTheWayOn() const {   // that the gatekeeper no longer guards
  const auto door = the<DungeonGenerationSystem>().bossDoor;
  return door && door->Active() && the<StageManager>().ClearConditionMonNumZero() && Hides(*door, 2.2f);
}
bool MakesWay::HidesFight() const {
  if (Hides(the<PlayerInfo>().object(), 1.3f) || HidesTheWayOn()) return true;
  return std::ranges::any_of(the<MonsterManager>().GetActiveMonstersDict(), [this](auto& entry) {
    auto& monster = entry.second;
    // A generous box sorts out most monsters before their components are looked up.
    if (!monster || !Hides(*monster, 8)) return false;   // no need to ask who it is
    auto info = monster->template Get<MonsterInfo>();
    auto figure = monster->template GetInChildren<Figure>();
    if (!info || !info->isAlive || !Hides(*monster, std::max(info->monTall * 1.2f, figure ? figure->tall : 0))) return false;
    // A boss counts as long as it lives, others only while they attack.
    return info->IsBoss() || (info->mAction && info->mAction->attackOn);
  });
}
bool MakesWay::HasNoRoom() const {
  return std::ranges::any_of(to, [](auto& screen) { return FindInScene("Canvas/" + screen)->ActiveSelf(); });
}
