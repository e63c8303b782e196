/*
 * Gives the controller's methods bodies without any effect: the void ones return at once, and the
 * two text getters return an empty string. No argument is read and no member is touched, so these
 * calls need no order among themselves and leave nothing behind for one another. A caller can't
 * rely on any of them to move the hero, start an attack or change a speed.
 */
#include "hero/char_controller.h"
#include "platform/registration.h"

void CharController::Flip(bool) {}
void CharController::ResetViewArrowDirection() {}
void CharController::SetCharacterWeaponRatationTarget() {}
void CharController::SetCharacterWeaponRotation() {}
void CharController::SetCharacterWeaponRotationZero() {}
void CharController::AddForceMoveCharacter(float) {}
void CharController::ForcePlayerMovePush(float) {}
void CharController::UseDashFunc() {}
void CharController::SetDashInit() {}
void CharController::ResetDashAccumMax() {}
void CharController::ResetDashCoolDownTime() {}
void CharController::ResetDashDistance() {}
void CharController::AttackFunc() {}
void CharController::SetNextAttack() {}
void CharController::PushPlayer(vec2, bool) {}
void CharController::SetFrozenIng(bool) {}
void CharController::SetVelocityZero() {}
void CharController::ResetCharControls() {}
void CharController::SetSkill(int) {}
void CharController::SkillDelay(float) {}
void CharController::ForceSKillDelayOn(bool) {}
void CharController::SetMoveSpeedMul() {}
void CharController::SetSpeedAttackEquipment() {}
void CharController::SetMaxAttackStep() {}
std::string CharController::GetMoveSpeedMulString() const { return ""; }
std::string CharController::GetAttackSpeedString() const { return ""; }
void CharController::SetManaOrb() {}
void CharController::ResetManaOrb() {}
void CharController::GetItemFunc() {}
void CharController::SetModelNum() {}
void CharController::ResetModel() {}
COMPONENT(CharController, FIELDS(), OPERATIONS());
// Wake and Start set nothing up and Frame does no work, so fields keep the values they were
// constructed with as far as these three go.
void CharController::Wake() {}
void CharController::Start() {}
void CharController::Frame() {}
