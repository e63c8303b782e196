/*
 * Sets an arrow up from the hero's passive skills and deals its damage. SetAttack fixes pierce
 * count, weapon slot and range before Launch; Hit then spends the pierce count and ends the flight
 * when it is used up.
 */
#include "hero/arrow_attack.h"
#include "hero/char_controller.h"
#include "hero/char_skill_manager.h"
#include "hero/effect_manager.h"
#include "hero/player_info.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(ArrowAttack, FIELDS(), OPERATIONS());

ArrowAttack::Range ArrowAttack::Reach() {
  static constexpr Range reach[] = {{18, 5}, {18.5f, 6}, {19, 7}, {20, 8}};
  // The level is the index, so it must stay within 0 to 3; nothing here clamps it.
  return reach[the<CharSkillManager>().GetCharSkillLv(CharSkill::AttackDistanceUp)];
}

void ArrowAttack::SetAttack(vec2 direc) {
  static constexpr int piercing[] = {13, 19, 27, 41};
  piercingNum = piercing[the<CharSkillManager>().GetCharSkillLv(CharSkill::PiercingUp)];
  piercingCnt = 0;
  nowWeapon = the<CharController>().nowWeaponSkillNum;
  auto [speed, steps] = Reach();
  Launch(direc, {kind.drift, speed, steps, kind.hidesAfter});
}

void ArrowAttack::Hit(Collider& hitBox, Enemy& monster) {
  the<EffectManager>().UseHitEffect(hitBox.object().Position(), 0);
  monster.TakenDamage(the<PlayerInfo>().GetAmountAttackPower(nowWeapon), direcVec * kind.push, false, false, nullptr);
  if (++piercingCnt == piercingNum) EndFlight(1);
}
