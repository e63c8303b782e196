/*
 * Turns passive skill levels into an arrow's range and pierce count, and deals its damage.
 * SetAttack fills the state that Hit and CanHit use, then hands the movement to FlyingArrow.
 */
#include "hero/arrows/arrow_attack.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(ArrowAttack, FIELDS(), OPERATIONS());

ArrowAttack::Range ArrowAttack::Reach() {
  static constexpr Range reach[] = {{18, 5}, {18.5f, 6}, {19, 7}, {20, 8}};
  return reach[the<CharSkillManager>().GetCharSkillLv(CharSkill::AttackDistanceUp)];
}

float ArrowAttack::Farthest() {
  constexpr float bow = 1.05f;   // it starts before him, and both have a width
  auto [speed, steps] = Reach();
  const float left = static_cast<float>(steps);
  // Sums MoveRoutine's steps, speed - 0.5 * k for 0.07 s each, so both must change together. At
  // level 0 that is 0.35 * (18 - 1) = 5.95, or 7 with the bow.
  return bow + 0.07f * left * (speed - 0.25f * (left - 1));
}

void ArrowAttack::SetAttack(vec2 direc) {
  static constexpr int piercing[] = {13, 19, 27, 41};
  piercingNum = piercing[the<CharSkillManager>().GetCharSkillLv(CharSkill::PiercingUp)];
  // An arrow can be launched again, so the old count must go before Launch.
  piercingCnt = 0;
  nowWeapon = the<CharController>().nowWeaponSkillNum;
  auto [speed, steps] = Reach();
  Launch(direc, {kind.drift, speed, steps, kind.hidesAfter, kind.wallsLater});
}

void ArrowAttack::Hit(Collider& hitBox, Enemy& monster) {
  the<EffectManager>().UseHitEffect(hitBox.object().Position());
  monster.Strike(the<PlayerInfo>().GetAmountAttackPower(nowWeapon), direcVec * kind.push);
  if (++piercingCnt == piercingNum) EndFlight(1);
}
