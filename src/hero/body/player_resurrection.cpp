// The ways back from a lethal hit. Most of them work once per stage.
#include "core/armor_glow.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/level_up_attack.h"
#include "hero/body/player_info.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

// Does nothing for a living hero, so a second call after a revival changes nothing.
void PlayerInfo::Resurrection(bool immediately) {
  if (!isDead) return;
  isDead = false;
  curHP = maxHP, curMP = maxMP;
  FillBars();
  Tell(HeroFell{false});
  Get<CharController>()->m_Anim->realTime = false;
  FrozenPlayer(false, 0);
  if (immediately) ResurrectionRoutine();
}
// Five rounds of 0.1 and 0.3 seconds and a last 0.1 keep damagIng true for about 2.1 seconds.
// hyperArmorHelper is tested again after each wait, since it can change while the routine is
// suspended.
Routine PlayerInfo::ResurrectionRoutine() {   // hits only push meanwhile
  damagIng = true;
  for (int i = 0; i < 5; ++i) {
    if (hyperArmorHelper) hyperArmorHelper->SetHyperArmor(true);
    co_await Seconds(0.1f);
    if (hyperArmorHelper) hyperArmorHelper->SetHyperArmor(false);
    co_await Seconds(0.3f);
  }
  co_await Seconds(0.1f);
  damagIng = false;
}
void PlayerInfo::ReviveOnTheSpot() {
  if (!isDead) return;
  Resurrection(true);
  StartWave(*Find("ResurrectionEffect"));
}

// Uses up one way per call, the skill before the equipment: with both ready, the equipment is left
// for the next lethal hit.
bool PlayerInfo::AutomaticResurrection() {
  bool bySkill = resurrectionCharSkill && !usedCharResurrection;
  bool byEquipment = resurrectionEquipment && !usedEquipmentResurrection;
  if (bySkill) resurrectionCharSkill = false, usedCharResurrection = true;
  else if (byEquipment) resurrectionEquipment = false, usedEquipmentResurrection = true;
  else return false;
  // ReviveOnTheSpot and Resurrection both return at once unless isDead is set.
  isDead = true;
  ReviveOnTheSpot();
  return true;
}

// A used skill stays off however often this runs, so learning it again before the marks are
// cleared gives no second revival.
void PlayerInfo::ResurrectionCharSkillSet() {
  resurrectionCharSkill = the<CharSkillManager>().GetCharSkillLv(CharSkill::Resurrection) >= 1 && !usedCharResurrection;
}
void PlayerInfo::ResurrectionEquipmentSet() {
  resurrectionEquipment = the<EquipmentManager>().GetEquipmentOption(ItemOption::Resurrection) >= 1 && !usedEquipmentResurrection;
}
// Clears the marks alone: resurrectionCharSkill and resurrectionEquipment, switched off on use,
// come back when their Set methods run after this.
void PlayerInfo::ResetUsedResurrection() { usedCharResurrection = usedAdsResurrection = usedEquipmentResurrection = false; }
void PlayerInfo::SecondChanceSet() { secondChanceLv = the<CharSkillManager>().GetCharSkillLv(CharSkill::SecondChance); }
