/*
 * The two classes share the fight's phase: FinalBossMonsterInfo raises nowPhase as hits find its
 * health below the next threshold, and FinalBossMonsterAction follows with saveNowPhase, playing
 * one show for each step. changePhasing links them the other way: PhaseRoutine and DodgePattern
 * set it, and TakenDamage then turns hits into a zero. CheckPattern is the loop that starts shows
 * and skills while the boss is free.
 */
#include "bosses/final_boss.h"
#include <algorithm>
#include "bosses/dark_rune_info.h"
#include "bosses/enemy_hit_area.h"
#include "core/damage_expression.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/effect_manager.h"
#include "hero/owned.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/collider.h"
#include "platform/devices/storage.h"
#include "platform/drawing/sprite_renderer.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(FinalBossMonsterInfo, FIELDS(phases, caps, kills, resistances, dodges), OPERATIONS());

// ---- its life
void FinalBossMonsterInfo::SetMonster(bool elite, bool haveItem) {
  nowPhase = 0, changePhasing = false, steadyAt = 1;
  BossMonsterInfo::SetMonster(elite, haveItem);
}
void FinalBossMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  if (!isAlive) return;
  // May start a dodge, which sets changePhasing; the flag is therefore tested after this, and the
  // hit that caused the dodge does no harm.
  if (!changePhasing) ReactToHit();
  if (changePhasing) {
    the<DamageExpression>().SettingNumbers(object().Position() + vec2(0, monTall), 0, DamageExpression::normal);
    return;
  }
  // One hit takes at most a share of the full health: with a cap of 0.02 that is 2 percent, or 4
  // for a skill. Phases beyond the list use its last entry, so caps must not be empty.
  float most = caps[std::min<size_t>(nowPhase, caps.size() - 1)] * (skill ? 2 : 1);
  BossMonsterInfo::TakenDamage(std::min(dam, maxHP.Scaled(most)), direc, skill, false, nullptr);
}
void FinalBossMonsterInfo::ReactToHit() {
  // This is the health before the present hit. A hit raises the phase by one at most, and nowPhase
  // stops at phases.size(). From then on a dodge needs a loss of more than 0.025 since steadyAt;
  // an unlucky draw leaves steadyAt alone, so the next hit tries again.
  float health = GetCurHpPercent();
  bool last = nowPhase == static_cast<int>(phases.size());
  if (!last && health < phases[nowPhase]) ++nowPhase, steadyAt = health;
  else if (last && dodges && health < steadyAt - 0.025f && RandomInt(0, 10) < 6 && Get<FinalBossMonsterAction>()->SetDodgeOn())
    steadyAt = health;
}
void FinalBossMonsterInfo::CountDeath() {
  CountForFloor();
  if (kills.empty()) return;
  int killed = Preferences::GetInt(kills) + 1;
  Preferences::SetInt(kills, killed);
  if (SceneEnds()) return;   // the next kill grants it
  if (kills == "KilledDarkLord" && killed >= 5 && !Owned::haveArcherGod) Tell(CostumeEarned{9});
}
double FinalBossMonsterInfo::Resistance() const {
  if (resistances.empty()) return BossMonsterInfo::Resistance();
  return difficultItem < static_cast<int>(resistances.size()) ? resistances[difficultItem] : 0;
}

// ---- its things
void FinalBossMonsterAction::Wake() {
  BossMonsterAction::Wake();
  lord = Get<FinalBossMonsterInfo>();
  picture = Find("body/Img")->Get<Figure>()->picture;
}
void FinalBossMonsterAction::StrikeAt(const char* path, vec2 place, double damage, vec2 push, float angle,
                                      std::shared_ptr<HitList> struck) {
  Object& area = Throw(path, place);
  area.SetAngle(angle);
  area.Get<EnemyHitArea>()->SetAttack(SkillDamage(damage), push, std::move(struck));
}
Routine FinalBossMonsterAction::SummonDarkRune(vec2 place, int kind) {
  static constexpr const char* runes[] = {"Prefabs/Monster/DarkRune0", "Prefabs/Monster/DarkRune1", "Prefabs/Monster/DarkRune2"};
  the<EffectManager>().CreateSummonMonsterEffect(place);
  co_await Seconds(0.4f);
  // Counted after the wait, because several calls run side by side and the runes of the others may
  // have appeared meanwhile.
  if (Thrown(runes[kind]) >= MostRunes()) co_return;
  the<SoundEffectManager>().UseStoneSummonSound(RuneVolume());
  Throw(runes[kind], place).Get<DarkRuneInfo>()->SetRune(SkillDamage(kind == Explodes ? 10 : 0.3 + 0.2 * Phase()));
}
void FinalBossMonsterAction::SummonDarkRune() {
  const int kind = RandomInt(Pulls, Explodes + 1);
  SummonDarkRune(the<MonsterManager>().GetRoomRandomPos(mInfo->nowRoom, object().Position()), kind);
}
void FinalBossMonsterAction::Disable() {
  // Below phase 0, so that the next start plays the opening show again.
  saveNowPhase = -1;
  BossMonsterAction::Disable();
  DisableSkill();
}

// ---- phases: each begins with a show
Routine FinalBossMonsterAction::CheckPattern() {
  patternOn = true;
  co_await NextStep();
  while (true) {
    bool free = mInfo->isAlive && !attackOn && !pushed && !skillOn && !Busy();
    if (free && saveNowPhase < Phase()) PhaseRoutine();
    else if (free) DecideWithSkill();
    const float waits = pushed ? 0.04f : Rhythm();   // a steady hail of arrows must not silence it
    co_await Seconds(waits);
  }
}
void FinalBossMonsterAction::ShowPhase() {
  const std::string phase = std::to_string(saveNowPhase);
  Find("body/Img")->Get<Figure>()->picture = saveNowPhase == 0 ? picture : picture + "-" + phase;
  ani->Replay("Phase" + phase);
}
Routine FinalBossMonsterAction::PhaseRoutine() {
  constexpr float warns = 0.6f;   // the wave itself, before it strikes
  // One step at a time: if the phase rose by two during a skill, both shows are played in turn.
  ++saveNowPhase;
  const Show times = ShowTimes(saveNowPhase);
  lord->changePhasing = true;
  StopMoving();
  SetSuperArmor(true);
  ShowPhase();
  if (auto show = Find("PhaseEffect")) show->Restart();
  // The wave is thrown 0.6 s early so that it strikes as the gathering ends; the three waits add
  // up to times.lasts. gathers must not be less than warns.
  co_await Seconds(times.gathers - warns);
  EnvironmentSet::ShakeCamera(saveNowPhase > 0 ? 2 : 0);
  if (saveNowPhase > 0 || ShowRunes(0) > 0) {
    Object& wave = Throw("Prefabs/PhaseWave", Find("HitBox")->Position());
    wave.SetScale(vec2(saveNowPhase > 1 ? 1.5f : 1));
    wave.Get<EnemyHitArea>()->SetAttack(SkillDamage(1), vec2(0));
  }
  co_await Seconds(warns);
  for (int rune = 0; rune < ShowRunes(saveNowPhase); ++rune) SummonDarkRune();
  co_await Seconds(times.lasts - times.gathers);
  SetSuperArmor(false);
  lord->changePhasing = false;
  if (saveNowPhase > 0) delayCnt = 1 + saveNowPhase;
}

// ---- gone before the arrow arrives, to the side of the room where the hero is not
bool FinalBossMonsterAction::SetDodgeOn() {
  // The armour may belong to a show or a skill under way, and the dodge would take it off when it
  // ends.
  if (nowSuperArmor) return false;
  StopMoving();
  DodgePattern();
  return true;
}
Routine FinalBossMonsterAction::DodgePattern() {
  lord->changePhasing = true;
  SetSuperArmor(true);
  delayCnt = std::max(delayCnt, 20);   // and strikes back
  the<EffectManager>().CreateSummonMonsterEffect(object().Position());
  Find("body")->SetActive(false);
  auto hurt = Find("HitBox")->Get<Collider>();
  // Stays off until 0.25 s after the body is seen again, so that the boss cannot be hit while it
  // changes place.
  hurt->SetOn(false);
  co_await Seconds(0.25f);
  SummonDarkRune();
  vec2 low = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom), half = (the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom) - low) * 0.5f,
       hero = TargetPoint();
  // Takes the opposite half on each axis: in a room from 0 to 20, a hero at 14 gives 0 to 10, and
  // one at 6 gives 10 to 20.
  vec2 corner = low + vec2(hero.x > low.x + half.x ? 0 : half.x, hero.y > low.y + half.y ? 0 : half.y);
  object().SetPosition(corner + half * vec2{RandomFloat(0, 1), RandomFloat(0, 1)});
  Find("body")->SetActive(true);
  the<EffectManager>().CreateSummonMonsterEffect(object().Position());
  co_await Seconds(0.25f);
  hurt->SetOn(true);
  SetSuperArmor(false);
  lord->changePhasing = false;
}
