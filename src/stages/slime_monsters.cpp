/*
 * Decides what a slime leaves when it falls and drives the dash of the slime boss. Gold, vyres and
 * experience are scaled by the running SlimeMonsterRegenSystem and added to its tally, and the
 * rolls for jelly and artifacts take that run's bonus too. The boss's Wake fetches the hit box
 * that SkillRoutine later arms. DisableSkill ends the dash both at its normal end and when
 * PushPlusOffOption breaks it off.
 */
#include "stages/slime_monsters.h"
#include <algorithm>
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_loot.h"
#include "platform/devices/sound_source.h"
#include "platform/drawing/effects.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "stages/slime_monster_regen_system.h"

COMPONENT(SlimeWorldMonsterInfo, FIELDS(slimeNum), OPERATIONS());
COMPONENT(SlimeMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SlimeStraightMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SlimeBossMonsterAction, FIELDS(), OPERATIONS());

// ---- what they leave
void SlimeWorldMonsterInfo::DropRewards() {
  auto run = SlimeMonsterRegenSystem::Running();
  if (!run) return;
  auto& effects = the<EffectManager>();
  vec2 here = object().Position(), above = here + vec2(0, 0.5f);
  if (haveGolds > 0) {
    // Multiplying before dividing keeps the hundredths: 40 gold at 125 gives 5000 / 100 = 50.
    BigInt gold = haveGolds * run->GetGoldMul100() / 100;
    effects.CreateGoldBall(here, gold);
    run->AddEarnedGold(gold);
  }
  if (haveVyres >= 1) {
    int vyres = haveVyres * (run->GetvyreLv() + 1);
    effects.CreateVyreBall(here, vyres);
    run->AddEarnedVyre(vyres);
  }
  if (haveExps > 0) {
    BigInt exps = haveExps * 2 * run->GetExpMul100() / 100;
    the<PlayerInfo>().GetExps(exps);
    run->AddEarnedExp(exps);
  }
  double luck = MonsterLoot(*this).Luck() + run->GetDropPer();
  auto jelly = [&](double chance) {
    if (MonsterLoot::Below(luck * chance)) DropSlimeJelly();
  };
  if (Rank() == MonsterRank::Plain) {
    jelly(0.0015);
    // Luck sways the jelly above but not this chance.
    if (MonsterLoot::Below(0.55)) run->SetPlusSecItem(1, above);
  } else if (!IsBoss()) {
    jelly(0.01);
    if (MonsterLoot::Below(0.7)) run->SetPlusSecItem(3, above);
  } else {
    run->SetPlusSecItem(7, above);
    jelly(difficultItem + 20);
    jelly(difficultItem + 20);
    // With difficulty equal to monTower this is luck * (11 * 5 + 20), 75 times luck, and one more
    // step of difficulty adds 5.
    if (MonsterLoot::Below(luck * ((difficultItem - monTower + 11) * 5 + 20))) DropItem(SlimeArtifact(monTower, slimeNum));
  }
}
void SlimeWorldMonsterInfo::DropSlimeJelly() const {
  constexpr int betterBelow[] = {45, 75, 85, 95, 100}, worse[] = {90, 60, 30};   // by kind; of the lower quality, by difficulty
  // upper_bound finds the first limit above the roll, so 44 gives kind 0 and 45 gives kind 1.
  int type = static_cast<int>(std::ranges::upper_bound(betterBelow, RandomInt(0, 100)) - betterBelow), quality = 0;
  // Difficulty 7 starts at 7 / 3 = 2 and rises to 3 when the roll against worse[1] = 60 fails.
  if (difficultItem <= 9) quality = difficultItem / 3 + !MonsterLoot::Below(worse[difficultItem % 3]);
  DropItem(SlimeJelly(quality, type));
}
void SlimeWorldMonsterInfo::DropItem(ItemCode item) const {
  the<EffectManager>().CreateDropItem(nowRoom, RandomItemDropPosition(), 1, item, 1, true);
}

// ---- the boss
void SlimeBossMonsterAction::Wake() {
  MiddleBossMonsterAction::Wake();
  skillAttack = Find("SkillBox1")->Get<MonsterAttack>();
  skillAttack->SetMonsterInfo(mInfo);
}
void SlimeBossMonsterAction::DisableSkill() {
  MiddleBossMonsterAction::DisableSkill();
  skillAttack->UnsetAttack();
  Find("Smoke")->Get<Particles>()->Stop();
}
void SlimeBossMonsterAction::PushPlusOffOption() {
  if (skillOn) DisableSkill();
  MiddleBossMonsterAction::PushPlusOffOption();
}
Routine SlimeBossMonsterAction::SkillRoutine() {
  constexpr int pushes = 70;
  // Starts at 35 * 35 + 550 = 1775, falls below zero from k = 51 and ends at -640, so the last
  // pushes brake. The warning is drawn from the same curve.
  auto dash = [](int k) { return 35.f * static_cast<float>(35 - k) + 550; };
  auto smoke = Find("Smoke");
  BeginSkill();
  co_await Seconds(0.1f * aniSpeedFixValue);
  smoke->Get<Particles>()->Play();
  moveVec = AimAndFace();
  WarnThroughRoom(*skillAttack, 0.8f * aniSpeedFixValue, Summed(pushes, dash) * mulMoveSpeed);
  for (int k = 0; k < 35; ++k) {   // leans back
    AddForce(moveVec * ((6.f * k - 600) * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  smoke->Get<SoundSource>()->Play();
  LetGo();
  for (int k = 0; k < pushes; ++k) {
    StayInRoom(*skillAttack);
    AddForce(moveVec * (dash(k) * mulMoveSpeed));
    // 35 steps of leaning back and 5 of dashing, 0.02 each, make up the 0.8 given to the warning.
    if (k == 5) skillAttack->SetAttack();
    skillAttack->SetAttackDirec(rig->Velocity() * 400.f);
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  // Comes before the pause, so the hit box is off while the boss rests.
  DisableSkill();
  co_await Seconds(0.2f * aniSpeedFixValue);
  co_await EndSkill();
}
