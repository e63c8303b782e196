/*
 * Sets up the start room's figures for a floor and drives the knights. TakeIn gives each its
 * numbers and room, and each knight his post. From then on CheckPattern looks twice a second at
 * the nearest monster on the radar and chooses between dash, chase and waiting, while
 * CheckMoveToReset runs beside it and sends him home when nothing is near. Both walks share one
 * path, which FindWay fills from a callback, so StopWalks ends one before another action begins. A
 * dash opens mAttack for a moment, and its trigger strikes the monsters it meets.
 */
#include "monsters/npc_supporter.h"
#include <algorithm>
#include "core/directions.h"
#include "core/scaling_tables.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/walls.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"

// The knights are among the monsters of the start room, so they wake with it. They and the dummy begin anew on each floor.
void MonsterManager::TakeIn(const TownStands& town) {
  auto turn = [](Object& one) { one.Get<MonsterAction>()->Flip(one.Local().scale.x > 0); };   // its health bar stays as it was
  turn(*town.puppet);
  for (auto& knight : town.knights) turn(*knight);
  auto puppet = town.puppet->Get<MonsterInfo>();
  // The dummy is told to carry items, or its fall would pay nothing; the knights are told not to.
  puppet->SetMonster(false, true);
  puppet->SetRoom(town.room.x, town.room.y);
  for (auto& knight : town.knights) {
    auto info = knight->Get<MonsterInfo>();
    info->SetMonster(false, false);
    info->SetRoom(town.room.x, town.room.y);
    // The post is wherever the knight stands now, so this has to be set before he walks off.
    knight->Get<NpcSupporterAction>()->SetStandPos(knight->Position());
    FirstSetRoom(town.room.x, town.room.y, knight);
  }
}

COMPONENT(NpcSupporterInfo, FIELDS(), OPERATIONS());
COMPONENT(NpcSupporterAction, FIELDS(attackDist), OPERATIONS());
COMPONENT(NpcSupporterAttack, FIELDS(), OPERATIONS());
COMPONENT(SupportNpcRadar, FIELDS(), OPERATIONS());

// ---- its numbers
void NpcSupporterInfo::SetMonster(bool, bool) {
  // A death still running from before would switch him off within a second of his return, so it is
  // stopped and its flags are cleared first.
  Stop("DeathRoutine");
  deathRoutineIng = deathCounted = false;
  isAlive = true, itemDrop = false;
  auto& stage = the<StageManager>();
  difficultItem = stage.GetDifficultLevel();
  int level = stage.GetStageLevel();
  nowTowerStatus = StageManager::GetTowerTypeWithItemLevel(level);
  int d = nowTowerStatus.difficult, step = static_cast<int>(nowTowerStatus.type) + d * StageTables::towerNum;
  constexpr int perDifficulty = StageTables::levelsPerDifficulty, towers = StageTables::towerNum;
  // If a difficulty had 50 levels, level 60 would count as (60 - 50) * 0.2 + 50 = 52 here.
  double levels = d == 0 ? level : (level - perDifficulty) * 0.2 + perDifficulty,   // beyond the first difficulty each adds less
      steps = d == 0 ? step * 0.05 : ((step - towers) * 0.4 + towers) * 0.055;
  static constexpr double healths[] = {1, 1.7, 3.23, 7.752, 25.5816, 89.5356, 134.3034, 201.4551, 302.18265, 453.273975};
  double by = difficultItem < 10 ? healths[std::max(difficultItem, 0)] : 1;
  double tower = ScalingTables::TowerValue(step);
  // At level 10, step 0, tower value 1 and difficulty 0 this is 2150 * 1.08 = 2322.
  maxHP = BigInt(170 * level + 450).Scaled(tower * (level * 0.008 + 1) * (step * 0.03 + 1)).Scaled(by);
  // Power uses the health table too, except at difficulty 2, where it takes 3.33 and health 3.23.
  amountPower = BigInt(2.5 * level + 8)
                    .Scaled(tower * (levels * 0.012 + 1) * (steps + 1) * ScalingTables::LevelValue(level))
                    .Scaled(difficultItem == 2 ? 3.33 : by);
  curHP = maxHP;
  mAction->SetMonsterAction(true);
  mAction->SetAniPlaySpeed(1.3f + 0.06f * static_cast<float>(difficultItem));
}

void NpcSupporterInfo::TakenDamage(BigInt dam, vec2 direc, bool, bool frozen, Ref<Object> attacker) {
  if (!isAlive) return;
  targetObj = attacker;
  if (direc != vec2(0)) mAction->PushMonster(direc * 0.5f);
  if (dam >= 0) {
    the<SoundEffectManager>().UseMonsterHitSound();
    // kLeaveOneHealth is a mark, not an amount: with 500 health he loses 499 and lives on with 1.
    curHP -= dam == PlayerInfo::kLeaveOneHealth ? curHP - 1 : dam;
    if (curHP < 1) return DeadMonster();
    SetHealthBar();
    ShowHit(frozen);
    // A freezing hit stops here, so neither the hit animation nor the pattern is started.
    if (frozen) return;
    mAction->SetAniHit();
  }
  mAction->SetPattern(true);
}
Routine NpcSupporterInfo::DeathRoutine() {
  deathRoutineIng = true;
  EndHitFlash();
  if (healthBar) healthBar->SetActive(false);
  // He leaves the manager's list at once, not after the second in which his death is shown.
  the<MonsterManager>().UnregisterMonster(&object());
  the<EffectManager>().CreateDeathMonEffect(object().Position() + vec2(0, 1), glm::abs(object().Local().scale));
  co_await Seconds(1);
  object().SetActive(false);   // which takes it out of its room: it doesn't come back on this floor
}

// ---- what it does
void NpcSupporterAction::Wake() {
  MonsterAction::Wake();
  // Nearest uses the radar unchecked, so the child "Radar" has to be there with its component.
  radar = Find("Radar")->Get<MonsterCheckRadar>();
}
void NpcSupporterAction::SetPattern(bool on) {
  if (!on) StopWalks();
  MonsterAction::SetPattern(on);
}
// A routine stopped by name never reaches its last line, so moveToResetOn is cleared by hand;
// otherwise he would never walk home again.
void NpcSupporterAction::StopWalks() {
  StopMoving();
  Stop("MoveToReset");
  moveToResetOn = false;
}
Routine NpcSupporterAction::CheckPattern() {
  patternOn = true;
  // The pattern may be started again, and stopping the old watch first keeps two from running side
  // by side.
  Stop("CheckMoveToReset");
  CheckMoveToReset();
  while (true) {
    if (auto monster = Nearest(); monster && Free()) {
      float distance = glm::distance(object().Position(), monster->Position());
      // With attackDist at 1.3 he dashes from closer than 2.6. Farther off he walks up, and from
      // scanDist on he gives up the chase.
      if (distance < 2 * attackDist) {
        StopWalks();
        UpgradeScanDist();
        AttackToPlayer();
      } else if (distance >= scanDist) {
        StopMoving();
      } else if (!moveOn) {
        StopWalks();
        UpgradeScanDist();
        MoveToPlayer();
      }
    }
    co_await Seconds(0.5f);
  }
}
Routine NpcSupporterAction::CheckMoveToReset() {
  while (true) {
    co_await Seconds(1);
    // A post of (0, 0) means none, and half a unit of drift is put up with.
    bool away = standPos != vec2(0) && glm::distance(object().Position(), standPos) > 0.5f;
    if (away && !moveOn && !moveToResetOn && Free() && !Nearest()) MoveToReset();
  }
}

// ---- walking
void NpcSupporterAction::FindWay(vec2 to) {
  // If the search fails, the old path stays in use. Until an answer comes the path may be empty,
  // and NextWay then heads straight for the goal.
  RequestPath(*this, pivotTf->Position(), to, [this](const Path& found) {
    if (!found.error) path = found.points;
  });
}
// Corners closer than 3 are dropped as reached. From (0, 0) with corners (2, 0) and (5, 0) the
// first goes and the result is (5, 0), a way whose length Walk ignores.
vec2 NpcSupporterAction::NextWay(vec2 to) {
  constexpr float reached = 3;
  while (!path.empty() && glm::distance(path.front(), pivotTf->Position()) < reached) path.erase(path.begin());
  return (path.empty() ? to : path.front()) - pivotTf->Position();
}
void NpcSupporterAction::Walk(vec2 way, float force) {
  FaceTowards(way.x, 1);
  AddForce(Unit(way) * (mulMoveSpeed * force));
}
Routine NpcSupporterAction::MoveToPlayer() {
  moveOn = true;
  path.clear();
  // The nearest monster is asked for anew after each wait, as it may have died or changed
  // meanwhile. Every tenth step, about 0.4 seconds at a speed factor of 1, a new path is requested
  // because the target moves.
  for (int step = 0; Nearest(); ++step) {
    if (step % 10 == 0) FindWay(Nearest()->Position());
    Walk(NextWay(Nearest()->Position()), 160);
    co_await Seconds(0.04f * aniSpeedFixValue);
  }
  moveOn = false;
}
Routine NpcSupporterAction::MoveToReset() {
  moveToResetOn = true;
  path.clear();
  for (int step = 0; glm::distance(object().Position(), standPos) >= 0.6f; ++step) {
    if (step % 10 == 0) FindWay(standPos);
    Walk(NextWay(standPos), 180);
    co_await Seconds(0.05f * aniSpeedFixValue);
  }
  moveToResetOn = false;
}

// ---- its dash
Routine NpcSupporterAction::AttackToPlayer() {
  attackOn = true;
  ani->Replay("AttackAni");
  // The aim is taken before the wind-up, so a monster that moves in the next 0.63 seconds (at
  // factor 1) can be missed.
  vec2 way = Nearest() ? Nearest()->Position() - pivotTf->Position() : vec2(0);
  co_await Seconds(0.33f * aniSpeedFixValue);
  // With no monster left, or one on the very same spot, there is no direction, and he dashes at
  // random.
  way = Unit(way) == vec2(0) ? Unit({RandomFloat(-1, 1), RandomFloat(-1, 1)}) : Unit(way);
  FaceTowards(way.x);
  co_await Seconds(0.3f * aniSpeedFixValue);
  DashSound();
  for (int step = 0; step < 5; ++step) {
    AddForce(way * (mulMoveSpeed * 550));
    // The hit area opens at the fourth of five pushes and closes after the fifth, about 0.06
    // seconds at factor 1.
    if (step == 3) mAttack->SetAttack(way * 1600.0f);
    co_await Seconds(0.03f * aniSpeedFixValue);
  }
  mAttack->UnsetAttack();
  // attackOn stays set through this rest, too.
  co_await Seconds(0.6f * aniSpeedFixValue);
  attackOn = false;
}
void NpcSupporterAttack::TriggerEnter(Collider& other) {
  auto monster = LivingMonster(other);
  // Add comes last so that only living monsters are noted; it refuses a collider already in the
  // list, which keeps one dash from striking it twice.
  if (!mInfo || !monster || !attackedColList.Add(other)) return;
  the<EffectManager>().UseHitEffect(other.object().Position());
  monster->Strike(mInfo->amountPower.Scaled(damPer), attackDir, {.by = &mInfo->object()});
}
void SupportNpcRadar::TriggerEnter(Collider& other) {
  // The tag is looked for on the collider's parent, so a collider without one is passed over.
  auto owner = other.object().Parent();
  if (owner && owner->Tagged("Monster")) MonsterCheckRadar::TriggerEnter(other);
}
