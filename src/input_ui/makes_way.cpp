/*
 * Fades its widget while it lies over the hero or a fighting monster, and brings it back
 * afterwards. The alpha moves every frame, but the search runs on one frame in six and hides keeps
 * the answer in between.
 */
#include "input_ui/makes_way.h"
#include <algorithm>
#include "hero/player_info.h"
#include "monsters/monster_action.h"
#include "monsters/monster_info.h"
#include "monsters/monster_manager.h"
#include "platform/scene.h"

COMPONENT(MakesWay, FIELDS(), OPERATIONS());

void MakesWay::Wake() { part = Get<Widget>(), whole = part->alpha; }

void MakesWay::Frame() {
  // From alpha 1 down to 0.33 takes 0.67 * 0.2, about 0.13 seconds.
  constexpr float faint = 0.33f, seconds = 0.2f, step = static_cast<float>(kStepSeconds) / seconds;
  if (steps++ % 6 == 0) hides = TimeScale() > 0 && HidesFight();
  part->alpha = std::clamp(part->alpha + (hides ? -step : step), whole * faint, whole);
}
bool MakesWay::HidesFight() const {
  auto over = [this](const Object& who, float tall) {
    // The box is 0.8 of the height wide and stands on the feet.
    const vec2 feet = who.Position(), half(tall * 0.4f, 0);
    return part->LiesOver(feet - half, feet + half + vec2(0, tall));
  };
  if (over(the<PlayerInfo>().object(), 1.3f)) return true;
  return std::ranges::any_of(the<MonsterManager>().GetActiveMonstersDict(), [&](auto& entry) {
    auto& [slot, monster] = entry;
    if (!monster || !over(*monster, 4)) return false;      // no need to ask who it is
    auto info = monster->template Get<MonsterInfo>();
    // Types from 100 up count whenever they are alive, others only while their attack is on.
    return info && info->isAlive && (info->monType >= 100 || (info->mAction && info->mAction->attackOn)) && over(*monster, info->monTall * 1.2f);
  });
}
