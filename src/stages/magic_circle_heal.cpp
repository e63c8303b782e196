/*
 * Heals what enters its collider, once per round. TriggerEnter sorts heroes from monsters by tag
 * and lets attackedColList turn away those already served, while MagicHealRoutine starts a new
 * round every 2 seconds. The type decides which of health and mana is given, and monsters also get
 * an effect from a pool that Wake fills.
 */
#include "stages/magic_circle_heal.h"
#include <algorithm>
#include <utility>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/body/player_info.h"
#include "monsters/monster_info.h"
#include "platform/bodies/collider.h"
#include "platform/objects/scene.h"

void MagicCircleHeal::Wake() {
  constexpr int effectNum = 30;
  const char* path = type == 0 ? "Prefabs/MonsterHpHeal" : type == 1 ? "Prefabs/MonsterMpHeal" : "Prefabs/MonsterBothHeal";
  for (int i = 0; i < effectNum; ++i) {
    monHealEffects.push_back(&Copy(path, *FindInScene("Effects")));
    monHealEffects.back()->SetActive(false);
  }
}
Routine MagicCircleHeal::MagicHealRoutine() {
  while (true) {
    co_await Seconds(2);
    // Cleared before the collider is rearmed; otherwise those still inside would be found in the
    // list and get nothing.
    attackedColList.Clear();
    Get<Collider>()->Rearm();
  }
}

void MagicCircleHeal::TriggerEnter(Collider& other) {
  if (auto hero = other.Tagged("Player") ? other.GetInParents<PlayerInfo>() : nullptr) {
    if (attackedColList.Add(other)) HealHero(*hero);
  } else if (auto monster = other.Tagged("Monster") || other.Tagged("NPC") ? other.GetInParents<MonsterInfo>() : nullptr;
             monster && monster->isAlive && attackedColList.Add(other)) {
    HealMonster(*monster);
  }
}
void MagicCircleHeal::HealMonster(MonsterInfo& monster) const {
  // A circle of type 1 gives a monster the effect alone.
  if (type != 1) monster.HealMonster(0.1);
  // The pool does not grow: with all 30 effects active the monster is healed without one.
  auto free = std::ranges::find_if(monHealEffects, [](auto& effect) { return !effect->Active(); });
  if (free == monHealEffects.end()) return;
  (*free)->SetPosition(monster.object().Position());
  (*free)->SetActive(true);
}

void MagicCircleHeal::HealHero(PlayerInfo& hero) {
  bool health = type != 1, mana = type != 0;
  // What the circle doesn't give counts as full, so type 0 looks at health alone. When it gives
  // both, one that is lacking is enough for a full tenth of each.
  bool full = (!health || hero.CheckFullHpMax()) && (!mana || hero.CheckFullMpMax());
  int points = full ? 1 : hero.GetMaxHpPer(0.1f), magic = full ? 1 : hero.GetMaxMpPer(0.1f);
  if (health && mana) hero.RecoveryBothHpMp(points, magic);
  else if (health) hero.RecoveryHP(points, true);
  else hero.RecoveryMP(magic, true);
  const bool newcomer = the<StageManager>().GetHighLevel() == 0;
  // told is exchanged last, so a visit with full health does not use up the hint.
  if (newcomer && health && !full && !std::exchange(told, true)) Inform("Stage/HintCircle");
  auto& sounds = the<SoundEffectManager>();
  full ? sounds.UseMagicCircleHealSound() : sounds.UsePotionSound();
}

COMPONENT(MagicCircleHeal, FIELDS(type), OPERATIONS());
