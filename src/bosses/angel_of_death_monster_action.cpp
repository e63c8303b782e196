/*
 * Picks one of two skills and starts it as a routine of its own, which ends the skill itself
 * through EndSkill. One drops missiles from above the room; the other hides the boss while images
 * charge at the hero, then brings it back for a strike. A skill can be cut off while the boss is
 * hidden, so death and DisableSkill both show it again.
 */
#include "bosses/angel_of_death_monster_action.h"
#include "bosses/enemy_illusion_attack.h"
#include "core/directions.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(AngelOfDeathMonsterAction, FIELDS(), OPERATIONS());

void AngelOfDeathMonsterAction::Vanish(bool gone) {
  for (const char* part : {"body", "HitBox", "Fire"}) Find(part)->SetActive(!gone);
}
void AngelOfDeathMonsterAction::SetAniDeath() {
  Vanish(false);
  BossMonsterAction::SetAniDeath();
}
void AngelOfDeathMonsterAction::DisableSkill() {
  BossMonsterAction::DisableSkill();
  Vanish(false);
}
void AngelOfDeathMonsterAction::PushPlusOffOption() {
  // Stop goes by the routine's name, so this text must match the method's.
  Stop("IlusionAttack");
  BossMonsterAction::PushPlusOffOption();
}

Routine AngelOfDeathMonsterAction::SkillRoutine() {
  BeginSkill();
  if (RandomInt(0, 10) < 6) MagicMissileRain();
  else IlusionAttack();
  co_return;
}

Routine AngelOfDeathMonsterAction::MagicMissileRain() {
  constexpr int missiles = 42;
  AimAndFace();
  co_await Seconds(2.55f);
  float top = the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom).y + 8;
  double passed = 0;
  // One volley every 0.14 s. If all 42 are out after 21 volleys, at 2.94 s, the wait below fills
  // up to 4 s and adds 0.5.
  for (int launched = 0; launched < missiles;) {
    int volley = passed > 4 ? missiles : RandomInt(1, 3);   // the rest at once
    for (; volley > 0 && launched < missiles; --volley, ++launched)
      Throw("Prefabs/EnemyMagicMissileWithDirec", {object().Position().x + RandomFloat(-10, 10), top})
          .Get<EnemyIllusionAttack>()
          ->SetAttack(SkillDamage(1.1), {0, -1});
    co_await Seconds(0.14f);
    passed += 0.14;
  }
  co_await Seconds(std::max(4 - static_cast<float>(passed), 0.0f) + 0.5f);
  co_await EndSkill(0.5f);
}

Routine AngelOfDeathMonsterAction::IlusionAttack() {
  AimAndFace();
  co_await Seconds(1.65f);
  Vanish(true);
  co_await Seconds(0.1f);
  for (int wave = 0; wave < 6; ++wave) {
    vec2 from = Towards(RandomFloat(0, 360));
    // Starts 6 from the hero and runs back along the same line.
    Throw("Prefabs/EnemyIlusionAngelOfDeath", TargetPoint() + from * 6.0f).Get<EnemyIllusionAttack>()->SetAttack(SkillDamage(1), -from);
    co_await Seconds(1);
  }
  co_await Seconds(0.4f);
  auto& monsters = the<MonsterManager>();
  object().SetPosition(glm::clamp(TargetPoint() + Towards(RandomFloat(0, 360)) * 6.0f, monsters.GetRoomMinPos(mInfo->nowRoom),
                                  monsters.GetRoomMaxPos(mInfo->nowRoom)));
  Vanish(false);
  ani->Replay("AttackAni");
  attackVec = AimAndFace();
  // Reads attackVec, so that is set first. DrawBack does not stretch this pose, hence its own 1.05
  // s.
  WarnOfStrike(kStrike.blow);
  co_await Seconds(2.1f);
  co_await EndSkill();
}
