// The normal shots: four in a row, six with the passive skill SixShot.
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

void CharController::AttackFunc() {
  if (skillIng || frozenIng || pushIng || dashIng || pInfo->IsDead()) return;
  bool shooting = attackStep % 2 == 1 || attackStep >= 2 * attackStepMax;
  if (!attackIng) AttackRoutine();
  else if (shooting) nextAttackSave = true;
  else {
    Stop("AttackRoutine");   // the next press goes on with the combo
    attackIng = false;
  }
}

// attackStep is odd while a shot is being fired and even between two.
Routine CharController::AttackRoutine() {
  attackIng = true;
  ++attackStep;
  m_Anim->Replay(attackStep / 2 % 2 == 0 ? "Attack" : "Attack2");
  SetCharacterWeaponRatationTarget();
  body->SetVelocity({0, 0});
  co_await Seconds(kStepSeconds);   // not NextStep: it would round away a little more speed with each shot

  vec2 spread{RandomFloat(-0.05f, 0.05f), RandomFloat(-0.05f, 0.05f)};
  the<EffectManager>().CreateNormalArrow(BowCenter() + spread, AngleOf(BowDirection()));
  co_await Seconds(0.08f);

  the<SoundEffectManager>().UsePlayerAttackSound(attackStep % 2);
  AddForceMoveCharacter(-3);
  DrawManaVestige();
  co_await Seconds(0.17f - 0.13f * speedAttackMul);

  ++attackStep;
  if (attackStep < 2 * attackStepMax) {
    for (int look = 0; look < 6; ++look) {
      if (look > 0) co_await Seconds(0.016f);
      if (!nextAttackSave) continue;
      SetNextAttack();
      co_return;
    }
  } else {
    co_await Seconds(0.19f - 0.07f * speedAttackMul);
  }
  EndAttack();
}

void CharController::SetNextAttack() {
  if (!nextAttackSave) return;
  nextAttackSave = false;
  if (pInfo->IsDead() || attackStep % 2 == 1) return;
  Stop("AttackRoutine");
  attackIng = false;
  if (!skillIng && !frozenIng && !pushIng) AttackRoutine();
}

void CharController::EndAttack() {
  attackIng = nextAttackSave = false;
  attackStep = 0;
  attackDirec = vec2(0);
}
void CharController::CancelAttack() {
  if (!attackIng) return;
  Stop("AttackRoutine");
  EndAttack();
}

void CharController::DrawManaVestige() {
  int chance = 25 * the<CharSkillManager>().GetCharSkillLv(CharSkill::ManaVestige);
  if (RandomInt(0, 100) < chance) the<EffectManager>().CreateManaVestige();
}
