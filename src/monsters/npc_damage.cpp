/*
 * Lets the dummy be hit like a monster while its health counts hits, not damage. SetMonster works
 * out the gold and experience for the current stage and refills the health. TakenDamage shows the
 * full damage but takes off only a few points, until DeadMonster pays the reward and starts
 * DeathRoutine. That switches the object off, and EndDeath then takes it out of the town.
 */
#include "monsters/npc_damage.h"
#include <algorithm>
#include "core/scaling_tables.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "dungeon/dungeon_generation_system.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(NpcDamageInfo, FIELDS(), OPERATIONS());
COMPONENT(NpcDamageAction, FIELDS(), OPERATIONS());

void NpcDamageInfo::SetMonster(bool, bool haveItem) {
  auto& stage = the<StageManager>();
  int level = stage.GetStageLevel();
  difficultItem = stage.GetDifficultLevel();
  nowTowerStatus = StageManager::GetTowerTypeWithItemLevel(level);
  // Towers are numbered on through the difficulties: each difficulty adds towerNum to the tower's
  // type.
  double tower = ScalingTables::TowerValue(static_cast<int>(nowTowerStatus.type) + nowTowerStatus.difficult * StageTables::towerNum);
  static constexpr double gold[] = {1, 1.35, 2.025, 3.24, 5.508, 13.77, 24.786, 44.6148, 80.30664, 144.551952};
  static constexpr double experience[] = {1, 1.56, 2.808, 6.7392, 21.56544, 86.26176, 172.5235, 310.542, 558.9762, 1006.157};
  int d = std::clamp(difficultItem, 0, 9);
  // At level 10 the base is 35 * 10 + 105 = 455; with a tower value of 1, 0.9 of it is carried on.
  // Difficulty 1 then makes this 1.35 times the gold and 1.56 times the experience.
  BigInt carried = BigInt(35 * level + 105).Scaled(tower * 0.9);
  haveGolds = carried.Scaled(gold[d]), haveExps = carried.Scaled(experience[d]);
  maxHP = curHP = 400, amountPower = 0;
  isAlive = true, itemDrop = haveItem;
  mAction->SetAniIdle();
}

void NpcDamageInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  if (!isAlive) return;
  if (direc != vec2(0)) mAction->PushMonster(direc);
  // Negative damage only pushes: no sound, no number, no loss of health.
  if (dam < 0) return;
  the<SoundEffectManager>().UseMonsterHitSound();
  ShowDamage(MaybeCritical(std::move(dam)));
  // With criOn at zero, the 400 points last for 400 plain hits or 200 skill hits, however strong
  // they are.
  curHP -= (skill ? 2 : 1) + criOn;
  if (curHP < 1) return DeadMonster();
  SetHealthBar();
  ShowHit(false);
}

void NpcDamageInfo::DeadMonster() {
  // Keeps the reward from being paid twice.
  if (!isAlive) return;
  isAlive = false;
  if (itemDrop) {
    auto& effects = the<EffectManager>();
    effects.CreateDropItem(nowRoom, RandomItemDropPosition(), 1, ItemCode::GoldenTwig, 1, false);
    effects.CreateGoldBall(object().Position(), haveGolds);
    the<PlayerInfo>().GetExps(haveExps);
  }
  DeathRoutine();
}
Routine NpcDamageInfo::DeathRoutine() {
  deathRoutineIng = true;
  EndHitFlash();
  if (healthBar) healthBar->SetActive(false);
  // The scale is taken without its sign, since a mirrored figure has a negative x.
  the<EffectManager>().CreateDeathMonEffect(object().Position() + vec2(0, 1), glm::abs(object().Local().scale));
  co_await Seconds(1);
  object().SetActive(false);   // which ends its death
}
void NpcDamageInfo::EndDeath() {   // also when the hero leaves while it falls
  deathRoutineIng = false;
  if (auto town = theOrNone<DungeonGenerationSystem>()) town->TakeFromTown(object());
}
