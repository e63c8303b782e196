#include "bosses/grim_reapers.h"
#include "core/directions.h"
#include "core/stage_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_attack.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/walls.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(RedGrimReaperMonsterInfo, FIELDS(girmReaperType), OPERATIONS());
COMPONENT(RedGrimReaperMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(RedGrimReaperBowMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(RedGrimReaperStaffMonsterAction, FIELDS(), OPERATIONS());

void RedGrimReaperMonsterInfo::SetMonster(bool elite, bool haveItem) {
  splitCnt = 0;
  BossMonsterInfo::SetMonster(elite, haveItem);
}
void RedGrimReaperMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  static constexpr double shares[] = {0.75, 0.5, 0.25};
  if (isAlive && dam > 0 && splitCnt < 3 && curHP - dam > 0 && curHP - dam < maxHP.Scaled(shares[splitCnt])) {
    ++splitCnt;
    the<MonsterManager>().CreateGrimReaperBossMonster(nowRoom, object().Position(), object().Local().scale, girmReaperType);
  }
  BossMonsterInfo::TakenDamage(std::move(dam), direc, skill, false, nullptr);
}
void RedGrimReaperMonsterInfo::CountDeath() {   // only for its floor
  CountForFloor();
}

Routine RedGrimReaperMonsterAction::SkillRoutine() {
  auto free = [](vec2 at) { return !Walls().Solid(static_cast<int>(std::floor(at.x)), static_cast<int>(std::floor(at.y))); };
  BeginSkill();
  co_await Seconds(0.73f);
  vec2 target = TargetPoint();
  float side = RandomInt(0, 2) ? 1 : -1;
  if (!free(target + vec2(side * 3, 0))) side = -side;
  object().SetPosition(target + vec2(side * (free(target + vec2(side * 3, 0)) ? 3.0f : 1.0f), RandomFloat(-0.5f, 0.5f)));
  if (auto effect = Find("CastingEffect")) effect->Restart();
  vec2 way = AimAndFace();
  co_await Seconds(0.35f);
  ani->Replay("QuickAni");
  co_await Seconds(0.5f);
  for (int i = 0; i < 5; ++i) {
    AddForce(way * (700 * mulMoveSpeed));
    if (i == 3) mAttack->SetAttack(way * 3200.0f);
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.15f);
  mAttack->UnsetAttack();
  co_await Seconds(0.5f);
  co_await EndSkill();
  co_await Seconds(0.5f);
  skillOn = false;
}

Routine RedGrimReaperStaffMonsterAction::MoveToPlayer() {   // away from the hero
  vec2 goal = InRoom();
  for (int tries = 0; tries < 20 && glm::distance(goal, TargetPoint()) < 2 * attackDist[0]; ++tries) goal = InRoom();
  moveOn = true;
  for (int step = 0; step < 100 && glm::distance(goal, object().Position()) > 1; ++step) {
    vec2 way = Unit(goal - object().Position());
    FaceTowards(way.x, 0.3f);
    AddForce(way * (750 * mulMoveSpeed));
    co_await Seconds(0.04f);
  }
  moveOn = false;
}
Routine RedGrimReaperStaffMonsterAction::SkillRoutine() {
  BeginSkill();
  co_await Seconds(3.9f);
  Ref<MonsterInfo> worst = mInfo;
  for (auto& monster : the<MonsterManager>().GetActiveMonsters(mInfo->nowRoom)) {
    auto boss = monster->Get<RedGrimReaperMonsterInfo>();
    if (boss && boss->isAlive && boss->GetCurHpPercent() < worst->GetCurHpPercent()) worst = boss;
  }
  worst->HealMonster(0.3);
  the<EffectManager>().CreateSummonMonsterEffect(worst->object().Position());
  co_await Seconds(0.8f);
  co_await EndSkill();
  co_await Seconds(0.5f);
  skillOn = false;
}
