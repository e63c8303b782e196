// The one way in for damage to the hero, and what protects him: the invulnerable state of skills and dashes, the flash after a
// hit, the little angel's shield, evasion.
#include "core/armor_glow.h"
#include "core/damage_expression.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/duration_system.h"
#include "hero/bag/equipment_manager.h"
#include "hero/body/char_controller.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/mana_wave_char_skill.h"
#include "hero/learnt/red_counter_attack_skill.h"
#include "hero/pet_manager.h"
#include "platform/drawing/effects.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/random.h"
#include "platform/objects/scene.h"

// The lower damping while he is frozen lets a push carry him farther.
static constexpr float kDamping = 32, kFrozenDamping = 16;

// The order of the checks decides what a hit may still do: the invulnerable state stops damage and
// push alike, the flash after a hit lets strong pushes through, and a hit without damage only
// pushes.
void PlayerInfo::TakenDamage(const BigInt& dam, vec2 direc, bool powerPush, float fTime) {
  if (isDead) return;
  bool pushes = direc != vec2(0);
  auto controller = Get<CharController>();
  if (divineOn) {
    the<EffectManager>().UsePlayerArmorHitEffect(HitPoint(direc));
    the<SoundEffectManager>().UsePlayerArmorHitSound();
    return;
  }
  if (damagIng) {
    if (powerPush && pushes) controller->PushPlayer(direc, true);
    return;
  }
  // The shield is asked first, so a hit it takes never reaches the draw for evasion.
  if (PetShieldTakes() || RandomFloat(0, 1) < evation) return;
  if (dam <= 0) {
    if (pushes) controller->PushPlayer(direc, powerPush);
    return;
  }

  the<SoundEffectManager>().UsePlayerHitSound();
  bool countered = dam != kLeaveOneHealth && CounterAttack(dam);
  // The special value takes all but one point, 499 of 500, and skips defence and counter-attack.
  BigInt taken = dam == kLeaveOneHealth ? BigInt(std::max<int64_t>(curHP - 1, 1)) : Reduced(dam);
  the<DamageExpression>().SettingNumbers(object().Position() + vec2(0, 1.3f), taken, DamageExpression::beAttacked);
  // Compared as a BigInt first: only an amount below curHP is converted, so it fits into 64 bits.
  curHP = taken < curHP ? curHP - taken.AsInt64() : 0;
  the<EffectManager>().UsePlayerHitEffect(HitPoint(direc));

  bool secondChance = false;
  if (curHP < 1) {
    // Resurrection comes before the second chance, which is drawn only if the first did not
    // happen.
    if (AutomaticResurrection()) return;
    secondChance = RandomInt(0, 100) < 2 * secondChanceLv;
    if (!secondChance) {
      Die();
      return;
    }
    curHP = 1;
  }
  ShowLostHealth();
  // A freeze takes the place of the flash. damagIng then stays off, so a frozen hero can be hurt
  // again at once.
  if (fTime > 0.01f && the<EquipmentManager>().dontFrozen < 1) FrozenPlayer(true, fTime);
  else DamagedRoutine();
  if (secondChance) return;

  // A counter-attack cancels a weak push, but PushAfterHit still runs because the mana wave is
  // drawn there.
  if (countered && !powerPush) direc = vec2(0);
  PushAfterHit(direc, powerPush);
  DrinkAutomatically(0);
}

// A step towards whom the hit came from; somewhere on the hero when it has no direction.
vec2 PlayerInfo::HitPoint(vec2 direc) const {
  vec2 here = Find("HitBox")->Position();
  // A zero direction cannot be normalized, hence the separate case.
  return direc == vec2(0) ? here + vec2{RandomFloat(-0.3f, 0.3f), RandomFloat(-0.3f, 0.5f)} : here - glm::normalize(direc);
}

BigInt PlayerInfo::Reduced(const BigInt& dam) const {
  BigInt taken = dam;
  if (amountDefence > 0) {
    // Damage 1000 gives soft = 203.58; a defence of the same size halves the hit to 500. The share
    // that gets through grows with the damage.
    double d = dam.AsDouble(), soft = d * 0.00058 + 203;
    taken = BigInt(d * soft / (soft + amountDefence.AsDouble()));
  }
  // However high the reduction, at least 5% of the hit is left; a decrease of 0.2 turns 500 into
  // 400.
  taken = taken.Scaled(std::max(1 - amountDecreaseDamagePer, 0.05f));
  taken = taken.Scaled(RandomFloat(0.96f, 1.0001f));
  return taken < 1 ? 1 : taken;
}

// ---- answers to a hit
bool PlayerInfo::CounterAttack(const BigInt& dam) {
  auto& equipment = the<EquipmentManager>();
  if (equipment.redCounterAttack <= 0 || RandomInt(0, 100) > 49) return false;
  auto wave = Find("RedCounterAttack" + std::to_string(redCounterAttackCnt));
  // Two wave objects take turns, so a new wave does not restart the one before it.
  redCounterAttackCnt = 1 - redCounterAttackCnt;
  wave->Restart();
  wave->Get<RedCounterAttackSkill>()->SetManaWave(dam, equipment.GetEquipedArmorLevel());
  return true;
}
void PlayerInfo::PushAfterHit(vec2 direc, bool powerPush) {
  auto controller = Get<CharController>();
  // A frozen hero cannot resist, so even a weak push counts as strong and PushPlayer will not turn
  // it down.
  bool strong = powerPush || controller->GetFrozenIng();
  if (the<CharSkillManager>().GetCharSkillLv(CharSkill::ManaWave) >= 1 && RandomInt(0, 100) <= 19) {
    auto wave = Find("ManaWave" + std::to_string(manaWaveCnt));
    manaWaveCnt = 1 - manaWaveCnt;
    wave->Restart();
    wave->Get<ManaWaveCharSkill>()->SetManaWave();
    // The wave swallows a weak push; a strong one still moves him.
    if (!strong) return;
  }
  if (direc != vec2(0)) controller->PushPlayer(direc, strong);
}

void PlayerInfo::Die() {
  isDead = true;
  // Bars still easing would write over the zeros set next.
  StopBars();
  for (int bar : {Red, Orange}) bars[bar].slider->value = bars[bar].target = 0;
  healthTx->text = "0 / " + std::to_string(maxHP);
  the<SoundEffectManager>().UsePlayerDeathSound();
  Tell(HeroFell{true});
  auto figure = Get<CharController>()->m_Anim;
  figure->realTime = true;   // he falls while the world stands still
  // A freeze sets this speed to 0, which would hold the fall on its first picture.
  figure->speed = 1;
  figure->Play("Death");
}

// ---- looks
void PlayerInfo::SetMaterial(const char* material) {
  for (auto& sprite : sprs)
    if (sprite) sprite->material = material;
}
Routine PlayerInfo::DamagedRoutine() {
  damagIng = true;
  SetMaterial("PlayerHitMat");
  co_await Seconds(0.08f);
  // A freeze may have begun during the flash, so its material is put back rather than the plain
  // one.
  SetMaterial(Get<CharController>()->GetFrozenIng() ? "FrozenMat" : "");
  damagIng = false;
}

// ---- freeze
void PlayerInfo::FrozenPlayer(bool on, float time) {
  bool frozen = Get<CharController>()->GetFrozenIng();
  // The old timer must go, or it would end the new freeze too early.
  if (frozen) Stop("FrozenRoutine");
  if (on) FrozenRoutine(time);
  else if (frozen) EndFreeze();
}
Routine PlayerInfo::FrozenRoutine(float time) {
  auto controller = Get<CharController>();
  if (time < 0.05f) {
    controller->SetFrozenIng(false);
    co_return;
  }
  controller->SetFrozenIng(true);
  controller->m_Anim->speed = 0;
  Get<Body>()->SetDamping(kFrozenDamping);
  SetMaterial("FrozenMat");
  co_await Seconds(time);
  EndFreeze();
}
// Used both when the time runs out and when the freeze is lifted early, so it undoes all that
// FrozenRoutine set.
void PlayerInfo::EndFreeze() {
  auto controller = Get<CharController>();
  SetMaterial("");
  controller->m_Anim->speed = 1;
  controller->m_Anim->Play("Idle");
  Get<Body>()->SetDamping(kDamping);
  controller->SetFrozenIng(false);
  for (const char* name : {"FrozenEndEffect0", "FrozenEndEffect1"}) {
    auto effect = Find(name);
    // Plays the first effect that is free; if both are still active, none is added.
    if (effect->Active()) continue;
    effect->SetActive(true);
    return;
  }
}

// ---- the invulnerable state
void PlayerInfo::SetDivine(bool on) {
  auto controller = Get<CharController>();
  if (!on) divineOn = false;
  else if (controller->skillIng || controller->dashIng) divineOn = true;
  if (hyperArmorHelper) hyperArmorHelper->SetHyperArmor(divineOn);
}
Routine PlayerInfo::DivineCheckRoutine() {   // closes what a skill left open
  auto controller = Get<CharController>();
  while (true) {
    co_await Seconds(2.5f);
    if (divineOn && !controller->skillIng && !controller->dashIng) SetDivine(false);
  }
}

// ---- the little angel's shield: it rises with a hit and takes it
bool PlayerInfo::PetShieldTakes() {
  if (petDivineOn) {
    // The hit that raises the shield is not counted. It takes 199 more, and the next one goes on
    // to evasion and damage.
    if (++petDivineCnt > 199) return false;
    Find("PetDivineShield/OnEffect" + std::to_string(petDivineCnt % 2))->Restart();
    return true;
  }
  auto& timers = the<DurationSystem>();
  constexpr auto timer = DurationSystem::CheckType::PetShield;
  // A new shield needs the little angel as the current pet and no time left on its timer.
  if (!the<PetManager>().IsNowSameNowSetPetNum(PetType::LittleAngel) || timers.GetValueDuration(timer) > 0) return false;
  PetDivineTimer();
  timers.SetValueAndCheckDuration(timer);
  return true;
}
Routine PlayerInfo::PetDivineTimer() {
  auto shield = Find("PetDivineShield");
  petDivineOn = true;
  petDivineCnt = 0;
  shield->Restart();
  shield->Get<Particles>()->Play();   // the last one has faded
  shield->Find("OnEffect0")->SetActive(true);
  shield->Find("OnEffect1")->SetActive(false);
  co_await Seconds(1.7f);
  // The particles stop at 1.7 s, but hits are still taken until 2.1 s. The object stays on for
  // another half second before it is hidden.
  shield->Get<Particles>()->Stop();
  co_await Seconds(0.4f);
  petDivineOn = false;
  co_await Seconds(0.5f);
  shield->SetActive(false);
}
