// The dash: a short burst during which nothing hurts the hero, paid with charges that come back.
#include "core/directions.h"
#include "core/numbers.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/owned.h"
#include "platform/drawing/effects.h"
#include "platform/objects/scene.h"

static int LevelOf(CharSkill skill) { return the<CharSkillManager>().GetCharSkillLv(skill); }

// A skill blocks the dash only while it also keeps him invulnerable; any other skill is cancelled
// and the dash goes ahead. Without a charge he gets the refusal and its sound, and nothing else
// changes.
void CharController::UseDashFunc() {
  if ((skillIng && pInfo->GetDivine()) || dashIng || frozenIng || pInfo->IsDead()) return;
  if (dashHaveNum < 1) {
    Tell(DashRefused{});
    the<SoundEffectManager>().UseFailUseSkillSound();
    return;
  }
  --dashHaveNum;
  CancelSkill();
  DashRoutine();
  // A countdown that already runs is left alone. With two charges, the first dash starts it at
  // full length and a second one shortly after does not set it back.
  if (dashHaveNum < dashAccumMax && !Runs("DashDelay")) {
    dashCount = dashTargetSec;
    DashDelay();
  }
  ShowDash();
}

Routine CharController::DashRoutine() {
  dashIng = true;
  CancelAttack();
  nextAttackSave = false;
  m_Anim->Replay("DashAvoid");
  // SetDivine(true) takes effect only during a skill or a dash, so dashIng has to be set before
  // this call.
  pInfo->SetDivine(true);
  auto trail = Find("MoveLineEffect")->Get<Particles>();
  trail->Play();
  the<SoundEffectManager>().UseDashSound();
  if (LevelOf(CharSkill::EvasionAttack) > 0) ShootWhileEvading();
  co_await Seconds(0.05f);

  if (LevelOf(CharSkill::TimeOfArcher) > 0) the<DurationSystem>().SetValueAndCheckDuration(DurationSystem::CheckType::TimeOfArcher);
  // Read after the short wait, so a direction chosen just after the press still counts. Standing
  // still, he dashes the way the bow points.
  dashDirec = Unit(moveVec);
  if (dashDirec == vec2(0)) dashDirec = BowDirection();
  Face(dashDirec.x);
  the<EffectManager>().CreateDashEffect(Find("Pivot")->Position(), Facing() > 0);

  static constexpr float longBurst[] = {1.5f, 2, 2.5f, 3, 3.5f, 4, 4, 3.5f, 3}, shortBurst[] = {1.5f, 2, 2.5f, 3, 3.5f, 3.5f};
  bool learnt = LevelOf(CharSkill::Dash) > 0;
  // The step count must equal the length of the table it goes with, 9 or 6, or the loop reads past
  // its end.
  int steps = learnt ? 9 : 6;
  // Only half of the movement bonus counts: moveMul 1.4 gives a factor of 1.2. With mulMoveSpeed 5
  // and no bonuses the unlearnt dash has 9.2 + 0.39 * 5 = 11.15, which the table raises to about
  // 39 at its peak.
  float speed = 9.2f + (learnt ? 0.36f : 0.39f) * mulMoveSpeed * (1 + (moveMul - 1) * 0.5f) * dashDistance;
  for (int k = 0; k < steps; ++k) {
    body->SetVelocity(dashDirec * speed * (learnt ? longBurst : shortBurst)[k]);
    co_await PhysicsStep();
  }
  // He stays invulnerable while the burst runs out, for five more steps at most.
  for (int k = 0; k < 5 && glm::length(body->Velocity()) >= 0.15f; ++k) co_await PhysicsStep();
  trail->Stop();
  pInfo->SetDivine(false);
  dashIng = false;
}

void CharController::ShootWhileEvading() {
  if (!targetTf) return;
  auto hitBox = targetTf->Find("HitBox");
  vec2 from = BowCenter(), way = (hitBox ? hitBox : targetTf)->Position() - from;
  // A target exactly at the bow's centre gives no direction to shoot in.
  if (Unit(way) == vec2(0)) return;
  the<EffectManager>().CreateNormalArrow(from, AngleOf(way));
  the<SoundEffectManager>().UsePlayerAttackSound(0);
}

// ---- charges
Routine CharController::DashDelay() {
  // The limit is read again on each pass, so one raised while this runs is filled too.
  while (dashHaveNum < dashAccumMax) {
    co_await PhysicsStep();
    dashCount -= kStepSeconds;
    if (dashCount < 0.01f) {
      ++dashHaveNum;
      dashCount = dashTargetSec;
    }
    ShowDash();
  }
}
void CharController::ShowDash() {
  bool loading = dashHaveNum < dashAccumMax;
  // With 1 of 2 charges left and 1.5 of 3 seconds to go, this sends "1.5", "1" and 0.5.
  Tell(DashLoads{loading ? Fixed(dashCount, 1) : "", dashAccumMax > 1 && dashHaveNum > 0 ? std::to_string(dashHaveNum) : "",
                 loading ? dashCount / dashTargetSec : 0});
}

void CharController::SetDashInit() {
  ResetDashAccumMax();
  ResetDashDistance();
  dashHaveNum = 0;
  dashTargetSec = dashCount = 3.0f - 0.5f * LevelOf(CharSkill::DashCooldownTime);
  Find("MoveLineEffect")->Get<Particles>()->Stop();
  // The old countdown must end first, or two of them would shorten dashCount together.
  Stop("DashDelay");
  DashDelay();
  ShowDash();
}
void CharController::ResetDashAccumMax() { dashAccumMax = 1 + LevelOf(CharSkill::DashAccumNum); }
void CharController::ResetDashCoolDownTime() {
  dashTargetSec = 2.5f - 0.5f * LevelOf(CharSkill::DashCooldownTime) - (Owned::haveArcherGod ? 0.5f : 0);
  // A shorter cooldown also cuts the countdown under way; a longer one leaves it as it is.
  dashCount = std::min(dashCount, dashTargetSec);
}
void CharController::ResetDashDistance() { dashDistance = 1 + 0.25f * LevelOf(CharSkill::DashDistance); }
