/*
 * Turns hits on a chest into lost health and its contents into balls and dropped items.
 * TakenDamage counts hits until DeadMonster, DeathRoutine swaps the sprites to their open
 * pictures, and Give hands out a list of rewards.
 */
#include "monsters/chest_info.h"
#include "core/sound_effect_manager.h"
#include "hero/effect_manager.h"
#include "monsters/monster_loot.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(TreasureChestAction, FIELDS(), OPERATIONS());

Routine TreasureChestAction::CheckPattern() {
  while (true) co_await Seconds(2);   // it never does anything
}

void ChestInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  if (!isAlive) return;
  if (dam >= 0) {
    the<SoundEffectManager>().UseMonsterHitSound();
    dam = MaybeCritical(std::move(dam));
    if (special && dam > 100) dam = dam.Scaled(RandomFloat(0.98f, 1.02f));
    ShowDamage(dam);
    // The size of dam plays no part: a special chest loses 1, another 1 to 3, so a critical skill
    // hit takes 3.
    curHP -= special ? 1 : 1 + skill + criOn;
    if (curHP < 1) return DeadMonster();
    SetHealthBar();
    ShowHit(false);
    mAction->SetAniHit();
  }
  // A negative dam skips the hit and leaves just the push.
  if (direc != vec2(0)) mAction->PushMonster(direc);
}

Routine ChestInfo::DeathRoutine() {
  SetOpen(true);
  return MonsterInfo::DeathRoutine();
}
void ChestInfo::SetOpen(bool open) {
  Find("OpenSound")->SetActive(open);
  constexpr std::string_view suffix = "Open";
  for (auto& sprite : sprs) {
    std::string& picture = sprite->picture;
    // Cutting the suffix first keeps a second opening from adding it twice, and closing needs
    // nothing more.
    if (picture.ends_with(suffix)) picture.resize(picture.size() - suffix.size());
    if (open) picture += suffix;
  }
}

void ChestInfo::Give(MonsterLoot& loot, const ItemSets& sets, int parts, int itemLevel, int levelSpread) {
  auto& effects = the<EffectManager>();
  vec2 here = object().Position();
  for (auto& [item, num] : sets) {
    BigInt part = num / parts;
    if (item >= ItemCode::GoldSet0 && item <= ItemCode::GoldSet2) {
      // The third ball takes the remainder, so nothing is lost in the division: 100 in 3 parts
      // gives 33, 33 and 34, in 4 parts 25, 25 and 50. parts must not be zero.
      for (auto& gold : {part, part, num - part * 2}) effects.CreateGoldBall(here, gold);
    } else if (item >= ItemCode::VyreSet0 && item <= ItemCode::VyreSet2) {
      for (auto& vyres : {part, part, num - part * 2}) effects.CreateVyreBall(here, static_cast<int>(vyres.AsInt64()));
    } else {
      loot.Drop(item, static_cast<int>(num.AsInt64()), itemLevel + (levelSpread ? RandomInt(-1, levelSpread) : 0));
    }
  }
}
