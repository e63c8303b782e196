/*
 * Carries a boss from its placing through its wounds to its fall. TakenDamage enlarges a hit by
 * the pets' bonus and keeps the amount, from which SetHealthBar tells the health before and after.
 * DeathRoutine then goes through the fall in timed steps. clearedAll ties its end to Disable:
 * CountDeath sets it, and whichever of the two tells the clear takes it back, so the news comes
 * once.
 */
#include "monsters/boss_monster_info.h"
#include "core/environment_set.h"
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/effect_manager.h"
#include "hero/owned.h"
#include "hero/pet_manager.h"
#include "monsters/monster_action.h"
#include "monsters/monster_manager.h"
#include "platform/bodies/body.h"
#include "platform/bodies/collider.h"
#include "platform/devices/device.h"
#include "platform/devices/storage.h"
#include "platform/drawing/light_2d.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(BossMonsterInfo, FIELDS(bossNameNum), OPERATIONS());
COMPONENT(BonusMonsterInfo, FIELDS(), OPERATIONS());

void BossMonsterInfo::SetBossName() {
  bossName = bossNameNum >= 0 ? Say("Stage", "OtherWorldBoss" + std::to_string(bossNameNum))
                              : Filled(Say("Stage", "Owner"), "TARGET0",
                                       StageManager::GetTowerName(static_cast<TowerType>(monTower), difficultItem, false));
}
void BossMonsterInfo::SetMonster(bool elite, bool haveItem) {
  MonsterInfo::SetMonster(elite, haveItem);
  // Kept from the moment of placing, for RecordTowerClear to read at its fall.
  ofTower = !the<StageManager>().nowStatusInOtherWorld, clearedAll = false;
  // This and LieDown(false) undo what an earlier DeathRoutine did to the same object.
  SetBodyOn(true);
  LieDown(false);
  SetBossName();
}
void BossMonsterInfo::SetBodyOn(bool on) {
  Get<Collider>()->SetOn(on);
  Find("HitBox")->Get<Collider>()->SetOn(on);
  if (auto fire = Find("Fire")) fire->SetActive(on);   // burns as long as it lives
  if (auto light = Find("body/Img")->Get<Light2D>()) light->on = on;
}
void BossMonsterInfo::LieDown(bool lies) {
  for (auto& sprite : sprs) {
    sprite->order = lies ? -3 : 0;                               // under portals and loot
    sprite->color = glm::vec4(glm::vec3(lies ? 0.55f : 1), 1);   // plainly dead: its eyes stay open
  }
}

void BossMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  latestDamage = dam.Scaled(1 + the<PetManager>().GetBossDamagePlusPer());
  MonsterInfo::TakenDamage(latestDamage, direc, skill, false, nullptr);
}
void BossMonsterInfo::SetHealthBar() {
  // Without damage there is no change to tell.
  if (latestDamage <= 0) return;
  float most = static_cast<float>(maxHP.AsDouble()), now = static_cast<float>(curHP.AsDouble());
  // With 300 of 1000 left after a hit of 200, the news carries 0.3 and 0.5.
  Tell(BossHurt{now / most, (now + static_cast<float>(latestDamage.AsDouble())) / most, &object()});
}

// ---- its fall. It lies there until the floor is left.
Routine BossMonsterInfo::DeathRoutine() {
  deathRoutineIng = true;
  EndHitFlash();
  auto& monsters = the<MonsterManager>();
  const float middle = (monsters.GetRoomMinPos(nowRoom).x + monsters.GetRoomMaxPos(nowRoom).x) / 2;
  mAction->FaceTowards(object().Position().x - middle);   // falls on its back, away from the door that it guards
  mAction->SetAniDeath();
  // Done before the first wait, like the unregistering below: while it falls, its colliders are
  // off and the manager no longer lists it.
  SetBodyOn(false);
  Get<Body>()->SetVelocity(vec2(0));
  monsters.UnregisterMonster(&object());
  co_await Seconds(1);
  LieDown(true);
  ShowDeath();
  the<SoundEffectManager>().UseBossDeathSound();
  // May set clearedAll. From here on, leaving the floor during a wait hands the news over to
  // Disable.
  CountDeath();
  co_await Seconds(1);
  EndDeath();
  if (EnvironmentSet::vibration) Device::Vibrate();
  if (!clearedAll) co_return;
  Praise("Stage/ClearAllBoss");
  co_await Seconds(2.5f);
  if (OfHell()) {
    Tell(CostumeEarned{8});
    co_await Seconds(2.5f);
  }
  PraiseClear();
  clearedAll = false;
}
// The floor is left before all is told: the news can't wait.
void BossMonsterInfo::Disable() {
  MonsterInfo::Disable();
  // The exchange clears the flag while reading it, so a second Disable stays silent.
  if (!std::exchange(clearedAll, false) || SceneEnds()) return;
  PraiseClear();
  // The routine may have told of the costume before its last wait, so this asks first whether
  // haveRangerArcher is still false.
  if (OfHell() && !Owned::haveRangerArcher) Tell(CostumeEarned{8});
}
bool BossMonsterInfo::OfHell() const { return difficultItem == 2; }
void BossMonsterInfo::PraiseClear() const {
  // Indexed by difficulty, 0 to 5. CountDeath sets clearedAll for none above hero, which keeps the
  // index inside; a new difficulty needs a key here and a new limit there.
  static constexpr const char* keys[] = {"ClearNormal", "ClearNightmare", "ClearHell", "ClearChallenge", "ClearTranscendence", "ClearHero"};
  Praise(std::string("Stage/") + keys[difficultItem]);
}
void BossMonsterInfo::ShowDeath() { the<EffectManager>().CreateDeathBigMonEffect(object().Position(), vec2(monTall * 0.55f)); }
void BossMonsterInfo::CountDeath() {
  constexpr int lastTower = StageTables::towerNum - 1, hero = 5;
  MonsterInfo::CountDeath();
  if (RecordTowerClear()) clearedAll = monTower == lastTower && difficultItem <= hero;
}
bool BossMonsterInfo::RecordTowerClear() {   // false: it is no news
  // One number puts all clears in a row, difficulty before tower: with 13 towers, tower 4 at
  // difficulty 2 would be 30. Just the highest is saved, so a clear below it is no news, even of a
  // tower that was skipped.
  int clear = monTower + StageTables::towerNum * difficultItem;
  if (!ofTower || clear <= Preferences::GetInt("LastClearTowerBoss")) return false;
  Preferences::SetInt("LastClearTowerBoss", clear);
  return true;
}

void ForeignBossMonsterInfo::ShowDeath() {
  the<EffectManager>().CreateDeathBigBigMonEffect(object().Position(), glm::abs(object().Local().scale));
}
void ForeignBossMonsterInfo::EndDeath() {
  BossMonsterInfo::EndDeath();
  mAction->DisableSkill();
}

void BonusMonsterInfo::SetBossName() { bossName = Say("Stage", "BonusBoss"); }
// Doesn't call its base, so no tower clear is recorded and clearedAll stays false.
void BonusMonsterInfo::CountDeath() {
  CountForFloor();
  the<MonsterManager>().UnregisterQuestMonster(&object());
}
