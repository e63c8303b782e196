/*
 * Puts up a shield as its skill and answers blows on it with a slam. Release shows the shield,
 * LeavesSkill turns shieldOn on and lets ordinary decisions go on, and ShieldCountRoutine takes it
 * down again. While shieldOn holds, TakenDamage shows a zero and calls SetCounterAttack instead of
 * passing the damage on. EndStrike clears both shield and slam, whatever breaks them off.
 */
#include "bosses/sp_shield_goblin_monster_action.h"
#include "core/damage_expression.h"
#include "core/sound_effect_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SpShieldGoblinMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SpShieldGoblinMonsterInfo, FIELDS(), OPERATIONS());

// It charges whoever is near. Only where it would raise its shield, and that is up, chance decides.
float SpShieldGoblinMonsterAction::StrikeReach() const {
  return shieldOn && SkillIsDue() ? MiddleBossMonsterAction::StrikeReach() : 3.5f * mulMoveSpeed;
}
void SpShieldGoblinMonsterAction::Release(vec2) { Find("Shield")->SetActive(true); }
bool SpShieldGoblinMonsterAction::LeavesSkill() {
  shieldOn = true;
  // Without this CheckPattern would stand still behind the shield; SkillServes keeps a second
  // shield from going up meanwhile.
  skillOn = false;
  ShieldCountRoutine();
  return true;
}
Routine SpShieldGoblinMonsterAction::ShieldCountRoutine() {
  co_await Seconds(3);
  shieldOn = false;
  Find("Shield")->SetActive(false);
  // The rest before the next shield is counted from the fall of this one.
  delayCnt = 0;
  SetSuperArmor(false);
}
void SpShieldGoblinMonsterAction::EndStrike() {
  StrikingMonsterAction::EndStrike();
  // Left running, it would go on pushing and could call SetAttack after the strike was ended.
  Stop("CounterAttackRoutine");
  shieldOn = counterAttackIng = false;
  Find("Shield")->SetActive(false);
}
void SpShieldGoblinMonsterAction::PushPlusOffOption() {   // possible once a charge has ended its armour
  EndStrike();
  StrikingMonsterAction::PushPlusOffOption();
}

void SpShieldGoblinMonsterAction::SetCounterAttack() {
  // Further hits during a slam are blocked too but do not start it over.
  if (counterAttackIng) return;
  StopMoving();
  StopAttack();
  CounterAttackRoutine();
}
Routine SpShieldGoblinMonsterAction::CounterAttackRoutine() {
  constexpr int pushes = 9;
  // Falls from 600 to 360 over nine pushes, 4320 in all; Warn gets the same sum, so the mark on
  // the floor fits the path.
  auto slam = [](int i) { return static_cast<float>((10 - i) * 30 + 300); };
  counterAttackIng = true;
  ani->Replay("StrikeAni");
  vec2 way = AimAndFace();
  Warn(*skillAttack, 0.06f * aniSpeedFixValue, way * (Summed(pushes, slam) * mulMoveSpeed));
  ShowStrike(true);
  SoundStrike();
  for (int i = 0; i < pushes; ++i) {
    AddForce(way * (slam(i) * mulMoveSpeed));
    // Three waits of 0.02 have passed by now, just the 0.06 that Warn announced.
    if (i == 3) skillAttack->SetAttack();
    skillAttack->SetAttackDirec(rig->Velocity() * 330.0f);
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  skillAttack->UnsetAttack();
  ShowStrike(false);
  co_await Seconds(0.1f * aniSpeedFixValue);
  counterAttackIng = false;
}

void SpShieldGoblinMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object> attacker) {
  auto goblin = Get<SpShieldGoblinMonsterAction>();
  if (!goblin->shieldOn) return MonsterInfo::TakenDamage(std::move(dam), direc, skill, false, nullptr);
  // The shield branch skips the base method, so it has to turn away the dead itself.
  if (!isAlive) return;
  targetObj = attacker;   // who hit the shield is struck back
  the<DamageExpression>().SettingNumbers(object().Position() + vec2(0, monTall), 0, DamageExpression::normal);
  goblin->UpgradeScanDist();
  goblin->SetCounterAttack();
}
