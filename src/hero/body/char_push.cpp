// What others do to the hero: knock-back, freeze, and the end of everything when he dies.
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"

void CharController::PushPlayer(vec2 direc, bool powerPush) {
  if (pInfo->IsDead()) return;
  bool steers = glm::length(moveVec) > 0.3f;
  // A weak push gives way to a shot, a skill or steering; a strong one goes through and cancels
  // the shot.
  if (!powerPush && (attackIng || skillIng || steers)) return;
  CancelAttack();
  // Otherwise the earlier routine could clear pushIng while the new push still moves him.
  Stop("PushRoutine");
  PushRoutine(direc);
}
Routine CharController::PushRoutine(vec2 force) {
  pushIng = true;
  body->AddForce(force);
  do { co_await Seconds(0.1f); } while (glm::length(body->Velocity()) > 0.5f);
  pushIng = false;
}

void CharController::SetFrozenIng(bool on) {
  frozenIng = on;
  if (on) CancelAttack();
}

void CharController::SetVelocityZero() {
  body->SetVelocity({0, 0});
  m_Anim->Play("Idle");
}

void CharController::ResetCharControls() {
  CancelAttack();
  CancelSkill();
  Stop("PushRoutine");
  pushIng = false;
  // Lifting it through PlayerInfo also restores material, damping and animation speed.
  if (frozenIng) pInfo->FrozenPlayer(false, 0);
}
