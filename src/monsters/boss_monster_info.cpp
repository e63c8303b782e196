#include "monsters/boss_monster_info.h"
#include "core/effect_manager.h"
#include "hero/pet_manager.h"
#include "input_ui/main_center_ui.h"
#include "input_ui/message_popup_ui.h"
#include "monsters/monster_action.h"
#include "monsters/monster_manager.h"
#include "platform/body.h"
#include "platform/collider.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "platform/storage.h"
#include "platform/texts.h"
#include "screens/in_app_purchase_manager.h"
#include "stages/stage_manager.h"

COMPONENT(BossMonsterInfo, FIELDS(), OPERATIONS());

void BossMonsterInfo::SetBossName() {
  std::string tower = StageManager::GetTowerName(static_cast<TowerType>(monTower), difficultItem, false);
  bossName = Filled(Say("Stage", monType < 200 ? "Gatekeeper" : "Owner"), "TARGET0", tower);
}
void BossMonsterInfo::SetMonster(bool elite, bool haveItem) {
  MonsterInfo::SetMonster(elite, haveItem);
  SetBodyOn(true);
  SetBossName();
}
void BossMonsterInfo::SetBodyOn(bool on) {
  Get<Collider>()->SetOn(on);
  Find("HitBox")->Get<Collider>()->SetOn(on);
}

void BossMonsterInfo::TakenDamage(BigInt dam, vec2 direc, bool skill, bool, Ref<Object>) {
  latestDamage = dam.Scaled(1 + the<PetManager>().GetBossDamagePlusPer());
  MonsterInfo::TakenDamage(latestDamage, direc, skill, false, nullptr);
}
void BossMonsterInfo::SetHealthBar() {
  if (latestDamage <= 0) return;
  float most = static_cast<float>(maxHP.AsDouble()), now = static_cast<float>(curHP.AsDouble());
  the<MainCenterUI>().SetBossHealthBar(now / most, (now + static_cast<float>(latestDamage.AsDouble())) / most, &object());
}

Routine BossMonsterInfo::DeathRoutine() {
  deathRoutineIng = true;
  EndHitFlash();
  mAction->SetAniDeath();
  SetBodyOn(false);
  Get<Body>()->SetVelocity(vec2(0));
  the<MonsterManager>().UnregisterMonster(&object());
  co_await Seconds(1);
  the<EffectManager>().CreateDeathBigMonEffect(object().Position(), vec2(monTall * 0.55f));
  CountDeath();
  if (!the<StageManager>().nowStatusInOtherWorld) RecordTowerClear();
  co_await Seconds(1);
  object().SetActive(false);                              // which ends its death
}

// Stored at once: the messages may be cut short.
Routine BossMonsterInfo::RecordTowerClear() {
  constexpr int lastTower = StageTables::towerNum - 1, hell = 2;
  int clear = monTower + StageTables::towerNum * difficultItem;
  if (monType < 200 || clear <= Preferences::GetInt("LastClearTowerBoss")) co_return;
  Preferences::SetInt("LastClearTowerBoss", clear);
  static constexpr const char* keys[] = {"ClearNormal", "ClearNightmare", "ClearHell", "ClearChallenge", "ClearTranscendence", "ClearHero"};
  if (monTower != lastTower || difficultItem > 5) co_return;
  auto tell = [](const char* key) { the<MessagePopupUI>().SetMessagePopup(Say("Stage", key), 1); };
  if (difficultItem == hell) the<InAppPurchaseManager>().BuyRangerArcher();
  tell("ClearAllBoss");
  co_await Seconds(0.9f);
  tell(keys[difficultItem]);
}
