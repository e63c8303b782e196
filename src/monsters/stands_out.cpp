/*
 * Each step tests whether a monster of the player's room stands close below this object, and
 * raises the figure's drawing order if so.
 */
#include "monsters/stands_out.h"
#include <algorithm>
#include "hero/body/player_info.h"
#include "monsters/monster_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(StandsOut, FIELDS(), OPERATIONS());

bool StandsOut::Hidden(vec2 hero) {   // somebody stands right before him
  return std::ranges::any_of(the<MonsterManager>().GetActiveMonsters(the<PlayerInfo>().nowPos), [hero](auto& monster) {
    vec2 away = monster->Position() - hero;
    return std::abs(away.x) < 0.45f && away.y < 0 && away.y > -0.8f;
  });
}
void StandsOut::AfterAnimation() {
  // Another hit refills the 15; the order falls back on the fifteenth clear step.
  stays = Hidden(object().Position()) ? 15 : std::max(stays - 1, 0);
  Get<Figure>()->order = stays > 0 ? 1 : 0;
}
