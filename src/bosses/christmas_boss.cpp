/*
 * Moves a boss that runs from place to place instead of chasing the hero. CheckPattern looks twice
 * a second and starts either MoveToPlayer, which runs, or AttackToPlayer, which jumps; both take
 * their goal from FarPlace. While moveOn is set, no second run starts.
 */
#include "bosses/christmas_boss.h"
#include "core/directions.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_loot.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(ChristmasBossMonsterInfo, FIELDS(), OPERATIONS());
COMPONENT(ChristmasBossMonsterAction, FIELDS(), OPERATIONS());

void ChristmasBossMonsterInfo::SetBossName() { bossName = Say("Stage", "ChristmasBoss"); }
void ChristmasBossMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object> attacker) {
  int roll = RandomInt(0, 100);   // it spills what it carries
  // Rolls 0 to 6 spill a twentieth of the gold if it has some, and 7 a Vyre ball; the other 92 in
  // a hundred spill nothing.
  if (roll < 7 && haveGolds > 0) the<EffectManager>().CreateGoldBall(object().Position(), haveGolds / 20);
  else if (roll == 7) the<EffectManager>().CreateVyreBall(object().Position(), 1);
  BossMonsterInfo::TakenDamage(std::move(dam), direc, skill, false, attacker);
}
void ChristmasBossMonsterInfo::DropRewards() {
  DropCarried();
  for (int i = 0; i < 5; ++i) the<EffectManager>().CreateVyreBall(object().Position(), 1);
  MonsterLoot(*this).OfChristmasBoss();
}

bool ChristmasBossMonsterAction::FarPlace(vec2& place) const {
  vec2 here = object().Position(), hero = the<PlayerInfo>().object().Position();
  for (int tries = 0; tries < 11; ++tries) {
    place = InRoom();
    float far = glm::distance(here, place);
    // With an attackDist of 2 a try must lie at least 6.6 from the boss; after eleven misses a
    // neighbouring room serves.
    if (far >= glm::distance(hero, place) && far >= 3.3f * attackDist[0]) return true;
  }
  auto& dungeon = the<DungeonGenerationSystem>();
  ivec2 room = dungeon.GetNextRoom(mInfo->nowRoom);
  // A negative coordinate means no such room. With neither a next nor a past one the result is
  // false, and place holds a rejected try.
  if (room.x < 0 || room.y < 0) room = dungeon.GetPastRoom(mInfo->nowRoom);
  if (room.x < 0 || room.y < 0) return false;
  vec2 low = the<MonsterManager>().GetRoomMinPos(room), high = the<MonsterManager>().GetRoomMaxPos(room);
  place = RandomInBox(low, high);
  return true;
}
Routine ChristmasBossMonsterAction::CheckPattern() {
  patternOn = true;
  co_await NextStep();
  while (true) {
    float far = TargetDistance(), near = attackDist[0];
    if (!Free() || skillOn) {
    } else if (far < near && delayCnt >= 6 && RandomInt(0, 10) < 4) {
      StopMoving();
      UpgradeScanDist();
      delayCnt = 0;
      AttackToPlayer();
    } else if (far < 3.3f * near) {
      // Also reached when the hero is near but delayCnt is below 6 or the four in ten chance of a
      // jump fails.
      if (!moveOn) {
        UpgradeScanDist();
        MoveToPlayer();
      }
    } else if (far >= scanDist) {
      StopMoving();
    }
    co_await Seconds(0.5f);
  }
}
Routine ChristmasBossMonsterAction::MoveToPlayer() {
  vec2 goal;
  if (!FarPlace(goal)) co_return;
  moveOn = true;
  path.clear();
  FindPath(goal);
  while (moveOn) {
    vec2 way = Unit(FindPathAndGetDirec());
    // No direction while the path is still being sought is just a wait; otherwise it ends the run.
    if (way == vec2(0) && !seeking) break;
    FaceTowards(way.x, 0.3f);
    AddForce(way * (990 * mulMoveSpeed));
    co_await Seconds(0.04f);
  }
  moveOn = false;
  SetAniIdle();
}
Routine ChristmasBossMonsterAction::AttackToPlayer() {
  attackOn = true;
  if (auto effect = Find("SkillOnEffect")) effect->Restart();
  ani->Replay("AttackAni");
  WarnOfStrike(kStrike.blow);
  SetSuperArmor(true);
  co_await Seconds(1);
  Find("TeleportStickEffect")->Restart();
  vec2 goal;
  // Without a goal the jump is left out and the rest goes on: 1.45 seconds in place of 1.85.
  if (FarPlace(goal)) {
    co_await Seconds(0.3f);
    object().SetPosition(goal);
    Find("TeleportEffect")->Restart();
    co_await Seconds(0.1f);
  }
  SetSuperArmor(false);
  co_await Seconds(0.45f);
  attackOn = false;
}
