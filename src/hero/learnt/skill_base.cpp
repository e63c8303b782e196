/*
 * Does the common part of a weapon skill's cast. SetAttack prepares the reused copy, then starts
 * the derived AttackRoutine and, beside it, the time in which the hero can't be hurt. The
 * protected helpers are the steps from which that routine is built: lock-out, animation, aim,
 * placement, recoil and hits.
 */
#include "hero/learnt/skill_base.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "hero/effect_manager.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillBase, FIELDS(skill, protects), OPERATIONS());

// A derived class with its own Wake must call this one, or both references stay empty.
void SkillBase::Wake() {
  pInfo = &the<PlayerInfo>();
  charController = &the<CharController>();
}

void SkillBase::SetAttack(BigInt dam) {
  // The bonus is fixed here for the whole cast. List and leftovers are cleared before the routine
  // starts, as it may strike at once.
  damage = dam.Scaled(Bonus());
  attackedColList.Clear();
  Reset();
  AttackRoutine();
  DivineTime();
}
double SkillBase::Bonus() const { return ElementBonusWithEquipment(SkillManager::InfoOf(skill).element); }
Routine SkillBase::DivineTime() {
  pInfo->SetDivine(true);
  co_await Seconds(protects);
  pInfo->SetDivine(false);
}

void SkillBase::Begin(float lockOut, const char* animation) {
  charController->SkillDelay(lockOut);
  PlayAnimation(animation);
  Aim();
}
void SkillBase::PlayAnimation(const char* animation) {
  // An empty text begins with the zero character and so picks the usual animation. With a named
  // one GetNextSkillStep isn't called, so the turn of the usual two doesn't move on.
  std::string usual = "SkillAttack" + std::to_string(*animation ? 0 : charController->GetNextSkillStep());
  charController->m_Anim->Replay(*animation ? animation : usual);
}
void SkillBase::Aim() {
  if (targetingOn) charController->SetCharacterWeaponRatationTarget();
  else charController->SetCharacterWeaponRotation();
}
float SkillBase::ShotAngle() const { return AngleOf(charController->BowDirection()); }
vec2 SkillBase::BowCenter() const { return charController->BowCenter(); }
vec2 SkillBase::StandBeforeBow(float distance) {
  vec2 way = Towards(ShotAngle());
  // Only the place goes through InRoom; the angle and the returned way remain those of the bow.
  object().SetPosition(charController->InRoom(BowCenter() + way * distance));
  object().SetAngle(ShotAngle());
  return way;
}
void SkillBase::Recoil(float power, int shake) {
  charController->AddForceMoveCharacter(power);
  Shake(shake);
}
void SkillBase::Shake(int preset) {
  if (preset >= 0) EnvironmentSet::ShakeCamera(preset);
}

void SkillBase::Strike(Enemy& monster, Collider& hitBox, const BigInt& dam, vec2 push, bool freeze, float effectChance) {
  // The chance concerns the effect alone: at 0.3 about a third of the hits show it, but every one
  // does its damage.
  if (effectChance == 1 || RandomFloat(0, 1) < effectChance) the<EffectManager>().UseHitEffect(hitBox.object().Position(), skill);
  monster.Strike(dam, push, {.skill = true, .freezes = freeze});
}
