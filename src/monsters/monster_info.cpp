// A monster's life apart from its numbers and its hits: bar, healing, death.
#include "monsters/monster_info.h"
#include "core/stage_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_action.h"
#include "monsters/monster_manager.h"
#include "platform/devices/storage.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(MonsterInfo, FIELDS(monType, monTower, monTall), OPERATIONS());

// Takes the sprites below body/Img, or below the whole object when there is no such child.
// SetMaterial repaints exactly this list.
void MonsterInfo::Wake() {
  mAction = Get<MonsterAction>();
  auto drawn = Find("body/Img");
  sprs = (drawn ? *drawn : object()).AllInChildren<SpriteRenderer>();
  SetHealthBarInfo();
}
// A named material wins. With "", an elite that is no boss gets its own look back and others get
// none. The rim also asks for isAlive, so DeadMonster must clear that flag before EndHitFlash for
// the rim to go out.
void MonsterInfo::SetMaterial(const char* material) {
  const bool elite = eliteMonster && !IsBoss();
  for (auto& sprite : sprs) {
    sprite->material = *material ? material : elite ? "EliteMat" : "";
    if (!IsBoss()) sprite->rim = elite && isAlive ? "EliteRim" : "";   // found at a glance in a crowd
  }
}

// Switched off in the middle of its death, it is dead at once.
void MonsterInfo::Disable() {
  if (healthBar) healthBar->SetActive(false);
  if (damagIng || frozenStatus) SetMaterial("");
  damagIng = frozenStatus = false;
  // DeathRoutine's last step switches the object off and so ends up here too: a full death and one
  // cut short both finish in EndDeath.
  if (deathRoutineIng) EndDeath();
}

Ref<Object> MonsterInfo::GetTargetObj() {
  if (targetObj && !targetObj->Active()) targetObj = nullptr;
  return targetObj;
}

// ---- health
void MonsterInfo::SetHealthBarInfo() { healthBar = Find("HealthBar"); }
void MonsterInfo::SetHealthBar() {
  if (!healthBar) return;
  healthBar->SetActive(true);
  // The value is a share, not a percentage: 25 of 50 gives 0.5. The clamp keeps the gauge from
  // turning negative after a blow bigger than the health left.
  healthBar->Find("Gauge")->SetScale({std::clamp(static_cast<float>(GetCurHpPercent()), 0.0f, 1.0f), 1});
  // The old countdown must stop first, or it would hide the bar before the new five seconds are
  // over.
  Stop("HealthBarCount");
  HealthBarCount();
}
Routine MonsterInfo::HealthBarCount() {
  co_await Seconds(5);
  healthBar->SetActive(false);
}
void MonsterInfo::HealMonster(double per) {
  if (!isAlive) return;
  // per is a share of maxHP: with 50, a per of 0.1 adds 5, and the sum stops at maxHP.
  curHP = std::min(curHP + maxHP.Scaled(per), maxHP);
  SetHealthBar();
}
void MonsterInfo::Bleeding(int cnt) {
  // The five slots form a ring: after slot 4 comes (4 + 1) % 5 = 0, whose wound is replaced even
  // if it still had seconds left. The damage is fixed now, at half the hero's power.
  bleedingNum = (bleedingNum + 1) % static_cast<int>(bleeds.size());
  bleeds[bleedingNum] = {cnt, the<PlayerInfo>().GetAmountPower(0).Scaled(0.5)};
  // A running routine finds the new slot by itself; a second one would use up the seconds twice as
  // fast.
  if (!Runs("BleedingRoutine")) BleedingRoutine();
}
Routine MonsterInfo::BleedingRoutine() {
  while (true) {
    BigInt lost;
    for (Bleed& bleed : bleeds)
      if (bleed.seconds > 0) lost += bleed.damage, --bleed.seconds;
    if (lost == 0) co_return;
    Strike(lost);
    co_await Seconds(1);
  }
}

// ---- death
void MonsterInfo::DeadMonster() {
  if (!isAlive) return;
  // Cleared before the rewards, so that another call in the meantime turns back at the check
  // above.
  isAlive = false;
  if (itemDrop) DropRewards();
  Stop("BleedingRoutine");
  Stop("FrozenRoutine");
  frozenStatus = false;
  DeathRoutine();
}
Routine MonsterInfo::DeathRoutine() {
  deathRoutineIng = true;
  EndHitFlash();
  Stop("HealthBarCount");
  if (healthBar) healthBar->SetActive(false);
  // From here on the registries no longer count it, though its room still lists it until EndDeath.
  the<MonsterManager>().UnregisterMonster(&object());
  if (mAction) mAction->SetAniDeath();
  if (Fights()) the<EffectManager>().CreateDeathMonEffect(object().Position(), glm::abs(object().Local().scale));
  CountDeath();
  co_await Seconds(1);
  object().SetActive(false);   // which ends its death
}
void MonsterInfo::EndHitFlash() {
  Stop("DamagedRoutine");
  damagIng = false;
  SetMaterial("");
}
void MonsterInfo::CountForFloor() {
  // Set before the stage manager hears of it, so that EndDeath doesn't count this death again if
  // the floor closes at once.
  deathCounted = true;
  if (std::exchange(clearCondition, false)) the<StageManager>().ClearConditionMinusAndCheck(0);
}
void MonsterInfo::CountDeath() {
  CountForFloor();
  if (Fights()) Preferences::SetInt("KilledMonster", Preferences::GetInt("KilledMonster") + 1);
}
void MonsterInfo::EndDeath() {
  deathRoutineIng = false;
  if (!deathCounted) CountDeath();   // the floor is left while it falls
  if (auto manager = theOrNone<MonsterManager>()) manager->DeadMonster(nowRoom, &object());
}

vec2 MonsterInfo::RandomItemDropPosition() const { return the<MonsterManager>().PlaceNear(object().Position(), nowRoom); }
