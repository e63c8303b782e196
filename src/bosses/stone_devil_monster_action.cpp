/*
 * Rings the room with twenty statues and lets soldiers come out of them. SetPattern places the
 * statues before the pattern starts, and SkillRoutine picks one of three kinds of attack and calls
 * Raise for each soldier. StatuePlace turns a side and a place into a point for statues, soldiers
 * and NearestSide alike, so a change there moves them all together. Disable destroys the statues
 * and empties the list, which lets SetPattern build them again.
 */
#include "bosses/stone_devil_monster_action.h"
#include "bosses/enemy_illusion_soldier.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(StoneDevilMonsterAction, FIELDS(), OPERATIONS());

// Sides clockwise: top, right, bottom, left.
vec2 StoneDevilMonsterAction::StatuePlace(int side, int place) const {
  static constexpr float shifts[] = {0, -1.5f, 1.5f, -3, 3};
  vec2 low = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom) - 0.4f,
       high = the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom) + vec2(0.4f, 0.2f);
  vec2 middle = (low + high) * 0.5f;
  // Odd sides run up and down, even ones across: side 1, place 3 is (high.x, middle.y - 3).
  return side % 2 ? vec2(side == 1 ? high.x : low.x, middle.y + shifts[place]) : vec2(middle.x + shifts[place], side == 0 ? high.y : low.y);
}
void StoneDevilMonsterAction::PlaceStatues() {
  for (int side = 0; side < 4; ++side)
    for (int place = 0; place < 5; ++place) {
      // (place + 1) / 2 gives 0, 1, 1, 2, 2, the same grouping by which Raise picks the soldier.
      Object& statue = Copy("Prefabs/StoneStatue" + std::to_string((place + 1) / 2), *FindInScene("Objects"), StatuePlace(side, place));
      statue.SetScale({side < 2 ? 1 : -1, 1});
      statues.push_back(&statue);
    }
}
void StoneDevilMonsterAction::SetPattern(bool on) {
  // The check keeps a second call from placing another twenty on top.
  if (on && statues.empty()) PlaceStatues();
  BossMonsterAction::SetPattern(on);
}
void StoneDevilMonsterAction::Disable() {
  for (auto& statue : statues)
    if (statue) statue->Destroy();
  statues.clear();
  BossMonsterAction::Disable();
}

int StoneDevilMonsterAction::NearestSide() const {
  int nearest = 0;
  // Measured from the middle statue of each side; on a tie the lower side stays.
  for (int side = 1; side < 4; ++side)
    if (glm::distance(StatuePlace(side, 0), TargetPoint()) < glm::distance(StatuePlace(nearest, 0), TargetPoint())) nearest = side;
  return nearest;
}
void StoneDevilMonsterAction::Raise(int side, int place) {
  static constexpr struct {
    const char* soldier;
    double damage;
  } kinds[] = {{"Prefabs/EnemyIllusionSwordMan", 1.5}, {"Prefabs/EnemyIllusionSpearMan", 1.3}, {"Prefabs/EnemyIllusionWizard", 1}};
  auto& kind = kinds[(place + 1) / 2];
  // Callers simply count upwards from the nearest side, so side may be 4 or more: 3 + 1 becomes 0,
  // the top.
  vec2 at = StatuePlace(side % 4, place);
  the<EffectManager>().CreateSummonMonsterEffect(at);
  Throw(kind.soldier, at).Get<EnemyIllusionSoldier>()->SetAttack(SkillDamage(kind.damage), side % 4 < 2 ? 1 : -1);
}

// The weaker he is, the more come. They begin on the hero's side and go round clockwise.
Routine StoneDevilMonsterAction::SkillRoutine() {
  static constexpr const char* gestures[] = {"CallsSwordsAni", "CallsSpearsAni", "CallsWizardsAni"};
  const int kind = RandomInt(0, 3);
  BeginSkill(false);
  ani->Replay(gestures[kind]);
  co_await Seconds(1.36f);
  float rests = 1;
  double health = mInfo->GetCurHpPercent();
  // Health is a share of 1: 0.6 gives stage 2, and exactly 0.75 is already stage 2.
  int side = NearestSide(), stage = health > 0.75 ? 1 : health > 0.5 ? 2 : health > 0.25 ? 3 : 4;
  if (kind == 0) {
    // Takes three seconds at every stage: two swords 1.5 apart at stage 1, eight swords 0.375
    // apart at stage 4.
    for (int i = 0; i < 2 * stage; ++i) {
      Raise(side + i, 0);
      the<SoundEffectManager>().UseStoneSummonSound(0.38f);
      co_await Seconds(1.5f / static_cast<float>(stage));
    }
  } else if (kind == 1) {
    for (int wave = 0; wave < stage; ++wave) {
      Raise(side + wave, RandomInt(1, 3));
      // Two sides on is the opposite wall, so each pair closes in from both ends; the place is 1
      // or 2, drawn separately for each.
      Raise(side + wave + 2, RandomInt(1, 3));
      the<SoundEffectManager>().UseStoneSummonSound(0.45f);
      co_await Seconds(3 / static_cast<float>(stage));
    }
  } else {
    const bool all = stage > 2;
    for (int i = 0; i < 4; ++i) {
      const int one = RandomInt(3, 5);
      Raise(side + i, one);
      // 7 - one is the other wizard's place, 4 for 3 and 3 for 4, so from stage 3 on eight come
      // instead of four.
      if (all) Raise(side + i, 7 - one);
    }
    the<SoundEffectManager>().UseStoneSummonSound(all ? 0.64f : 0.54f);
    rests = all ? 0 : 3.5f;
  }
  co_await Seconds(rests);
  co_await EndSkill(0);
}
