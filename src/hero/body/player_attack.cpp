/*
 * Hit boxes that strike a living monster once per arming. SetAttack fixes the weapon or the
 * damage, TriggerEnter strikes, and the hit list turns away repeated contacts until UnsetAttack
 * empties it. The push comes from the controller's aim or dash direction at the moment of contact.
 */
#include "hero/body/player_attack.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PlayerAttack, FIELDS(), OPERATIONS(SetAttack, UnsetAttack));
COMPONENT(ArcherDashAttack, FIELDS(), OPERATIONS(SetAttack, UnsetAttack));
COMPONENT(DropShotArrow, FIELDS(), OPERATIONS());
COMPONENT(PlayerIllusionCut, FIELDS(), OPERATIONS());

// The weapon is kept from this moment, so a switch during the blow does not change its damage.
void PlayerAttack::SetAttack() { nowWeapon = the<CharController>().nowWeaponSkillNum; }
void PlayerAttack::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (!monster || !attackedColList.Add(other)) return;
  the<EffectManager>().UseHitEffect(other.object().Position());
  monster->Strike(the<PlayerInfo>().GetAmountAttackPower(nowWeapon), the<CharController>().attackDirec);
}

void ArcherDashAttack::SetAttack(int lv) {
  // Levels 1, 2 and 3 give 0.5, 1 and 1.5 times the attack power; any other level does no damage.
  damage = lv < 1 || lv > 3 ? BigInt(0) : the<PlayerInfo>().GetAmountAttackPower(0).Scaled(0.5 * lv);
}
void ArcherDashAttack::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  if (monster && attackedColList.Add(other)) monster->Strike(damage, the<CharController>().dashDirec * 1800.0f);
}
