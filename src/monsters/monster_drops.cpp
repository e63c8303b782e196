// What a monster leaves behind.
#include "core/effect_manager.h"
#include "hero/player_info.h"
#include "monsters/monster_info.h"
#include "platform/scene.h"

// Gold and vyres appear as balls at the monster's position, while experience goes straight to the
// hero. Empty amounts are skipped.
void MonsterInfo::DropRewards() {
  auto& effects = the<EffectManager>();
  vec2 here = object().Position();
  if (haveGolds > 0) effects.CreateGoldBall(here, haveGolds);
  if (haveVyres >= 1) effects.CreateVyreBall(here, haveVyres);
  if (haveExps > 0) the<PlayerInfo>().GetExps(haveExps);
}
