// What weapon skills, equipment and passive skills ask of the hero.
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/mana_orb_char_skill.h"
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"

// Turns passive skill levels, equipment, artifacts, pets and potions into the hero's stored
// multipliers, and runs the lock-out of a weapon skill's cast. SetSkill notes the slot, then
// SkillDelay or ForceSKillDelayOn raises skillIng, and EndSkill lowers it again when the time is
// over, on request or through CancelSkill. The multipliers are kept, not worked out on demand, so
// a setter has to run again after one of its sources changes.
static int Learnt(CharSkill skill) { return the<CharSkillManager>().GetCharSkillLv(skill); }

// ---- a cast: the hero holds the weapon of its slot until the lock-out ends
void CharController::SetSkill(int wNum) {
  CancelAttack();
  nowWeaponSkillNum = wNum;
  // Slots 1 and 2 put their own weapon in the hero's hand. EndSkill tests the same two numbers to
  // change back to 0.
  if (wNum == 1 || wNum == 2) the<EquipmentManager>().ChangePlayerModelWeapon(wNum, true);
  DrawManaVestige();
}
static void CountSkillUse() { Preferences::SetInt("UseSkillNumber", Preferences::GetInt("UseSkillNumber") + 1); }
void CharController::SkillDelay(float time) {
  CountSkillUse();
  SkillDelayRoutine(time);
}
Routine CharController::SkillDelayRoutine(float time) {
  skillIng = true;
  co_await Seconds(time);
  EndSkill();
}
void CharController::ForceSKillDelayOn(bool on) {
  if (on) {
    CountSkillUse();
    // No timer runs on this path: the lock-out lasts until a call with false or CancelSkill.
    skillIng = true;
  } else {
    EndSkill();
  }
}
void CharController::EndSkill() {
  if (nowWeaponSkillNum == 1 || nowWeaponSkillNum == 2) {
    nowWeaponSkillNum = 0;
    the<EquipmentManager>().ChangePlayerModelWeapon(0, false);
  }
  skillIng = false;
}
void CharController::CancelSkill() {
  if (!skillIng) return;
  // The waiting routine has to go first, or its late EndSkill would cut short the lock-out of the
  // next cast.
  Stop("SkillDelayRoutine");
  EndSkill();
}

// ---- speeds
void CharController::SetMoveSpeedMul() {
  // The bonuses are added, not multiplied: an equipment option of 10, MoveSpeedUp at level 3 and a
  // running potion give 1 + 0.1 + 0.3 + 0.2 = 1.6.
  moveMul = 1 + 0.01f * the<EquipmentManager>().GetEquipmentOption(ItemOption::MoveSpeed) + the<ArtifactManager>().amountMoveSpeedPlusPer +
            the<PetManager>().GetMoveSpeedPlusPer() + 0.1f * Learnt(CharSkill::MoveSpeedUp);
  if (the<DurationSystem>().GetValueDuration(DurationSystem::CheckType::MoveSpeedPotion) > 0) moveMul += 0.2f;
  if (Owned::haveJoseonCharacter) moveMul += 0.2f;
}
void CharController::SetSpeedAttackEquipment() {
  float sum = 0.01f * the<EquipmentManager>().GetEquipmentOption(ItemOption::AttackSpeed) + 0.05f * Learnt(CharSkill::AttackSpeedUp) +
              the<ArtifactManager>().amountAttackSpeedPlusPer;
  // This is the bonus alone, without the leading 1 of moveMul, and it stops at 100%: 0.6 + 0.25 +
  // 0.2 = 1.05 becomes 1.
  speedAttackMul = std::min(sum, 1.0f);
}
void CharController::SetMaxAttackStep() { attackStepMax = Learnt(CharSkill::SixShot) >= 1 ? 6 : 4; }
std::string CharController::GetMoveSpeedMulString() const { return Grouped(RoundHalfEven((moveMul - 1) * 100)) + "%"; }
std::string CharController::GetAttackSpeedString() const { return Grouped(RoundHalfEven(speedAttackMul * 100)) + "%"; }

// ---- the support orb
void CharController::SetManaOrb() {
  // The former orb goes before the level is looked at, so there are never two and a level back at
  // 0 leaves none.
  if (manaOrb) {
    manaOrb->SetManaOrbCharSkill(false);
    manaOrb->object().Destroy();
    manaOrb = nullptr;
  }
  if (Learnt(CharSkill::SupportOrb) < 1) return;
  manaOrb = Copy("Prefabs/CharSkill/ManaOrb", *FindInScene("Effects"), object().Position()).Get<ManaOrbCharSkill>();
  manaOrb->SetManaOrbCharSkill(true);
}
void CharController::ResetManaOrb() {
  if (!manaOrb) return;
  // Off and on again gives the orb new missiles, restarts its timers and puts it beside the hero.
  manaOrb->SetManaOrbCharSkill(false);
  manaOrb->SetManaOrbCharSkill(true);
}
