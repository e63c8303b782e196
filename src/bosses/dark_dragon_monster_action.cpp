#include "bosses/dark_dragon_monster_action.h"
#include "bosses/dark_rune_info.h"
#include "bosses/enemy_hit_area.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/drawing/camera.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(DarkDragonMonsterAction, FIELDS(), OPERATIONS());

Routine DarkDragonMonsterAction::SkillRoutine() {
  BeginSkill();
  int roll = RandomInt(0, 100), phase = Phase();
  if (roll < (phase == 0 ? 30 : 25)) SummonMonstersPattern();
  else if (roll < 55) DropDragonSwordLinePatern();
  else if (roll < 75) SummonDragonCrystalPattern();
  else if (phase == 0 || roll < 92) ShoutPatern();
  else ThreeShakeFloorPatern();
  co_return;
}

Routine DarkDragonMonsterAction::SummonMonstersPattern() {
  ani->Replay("Summon");
  co_await Seconds(2.15f);
  auto& monsters = the<MonsterManager>();
  for (int i = 0; i < (Phase() == 0 ? 12 : 20); ++i) {
    vec2 place = InRoom(4, 3);
    the<EffectManager>().CreateSummonMonsterEffect(place);
    if (RandomInt(0, 2)) monsters.CreateNormalMonsterTargetPos(mInfo->nowRoom, place, false);
    else monsters.CreateSpecialMonsterTargetPos(mInfo->nowRoom, place, false);
    co_await Seconds(0.1f);
  }
  co_await EndSkill();
  skillOn = false;
}

// ---- swords: in lines across the hall, or one large one where the hero is
Routine DarkDragonMonsterAction::SwordLine(float height, double damage) {
  vec2 low = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom), high = the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom);
  for (float x = high.x - 1; x > low.x; x -= 2.5f) {
    StrikeAt("Prefabs/DragonSword", {x, height}, damage, {-3600, 0});
    co_await Seconds(0.04f);
  }
}
Routine DarkDragonMonsterAction::DropDragonSwordLinePatern() {
  int waves = Phase() == 0 ? 1 : 3;
  ani->Replay(waves == 1 ? "HandUpAndDown1" : "HandUpAndDown2");
  bool lines = RandomInt(0, 100) < 68;
  co_await Seconds(1.8f);
  for (int wave = 0; wave < waves; ++wave) {
    vec2 low = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom), high = the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom);
    int free = RandomInt(0, 5);   // of five lines one stays safe
    for (int line = 0; lines && line < 5; ++line)
      if (line != free) SwordLine(glm::mix(low.y, high.y, (static_cast<float>(line) + 0.5f) / 5), waves == 1 ? 1.2 : 1.1);
    if (!lines) StrikeAt("Prefabs/BigDragonSword", TargetPoint() + vec2{RandomFloat(-1, 1), RandomFloat(-1, 1)}, 2.75, vec2(0));
    co_await Seconds(2);
  }
  co_await EndSkill();
  skillOn = false;
}

int DarkDragonMonsterAction::ChooseSeal() const {   // 1 skills, 2 potions, 3 both
  auto& hero = the<PlayerInfo>();
  bool skills = hero.GetSealStatus(1), potions = hero.GetSealStatus(2);
  if (RandomInt(0, 3) == 0) return Phase() == 0 ? 2 : 3;
  if (skills != potions) return skills ? 1 : 2;
  return RandomInt(1, skills && Phase() > 0 ? 4 : 3);
}
Routine DarkDragonMonsterAction::SummonDragonCrystalPattern() {
  ani->Replay("HandShock");
  int phase = Phase();
  co_await Seconds(2.5f);
  if (RandomInt(0, 100) < (phase == 0 ? 45 : 70)) {
    int seal = ChooseSeal();
    Throw(seal == 3 ? "Prefabs/Monster/DragonCrystal1" : "Prefabs/Monster/DragonCrystal0", InRoom(7, 5))
        .Get<DragonCrystalInfo>()
        ->SetSealMonster(seal);
    co_await Seconds(1.4f);
  } else {
    for (int i = 0; i < (phase == 0 ? 12 : 16); ++i) {
      SummonDarkRune(InRoom(3, 1), Explodes);
      co_await Seconds(0.05f);
    }
    co_await Seconds(0.6f);
  }
  co_await EndSkill();
  delayCnt = RandomInt(0, 3) <= phase ? RandomInt(2, 10) : 0;
  skillOn = false;
}

Routine DarkDragonMonsterAction::ShoutPatern() {
  ani->Replay("Shout");
  co_await Seconds(1.65f);
  if (EnvironmentSet::shake == 1) the<Camera>().Shake(2);
  Object& shout = Throw("Prefabs/DragonShout", Find("HitBox")->Position());
  shout.Get<EnemyHitArea>()->SetAttack(PlayerInfo::kLeaveOneHealth, {-2600, 0}, std::make_shared<HitList>());
  co_await Seconds(2.5f);
  co_await EndSkill();
  skillOn = false;
}
Routine DarkDragonMonsterAction::ThreeShakeFloorPatern() {
  ani->Replay("TwoHandShake");
  co_await Seconds(2.4f);
  for (int shake = 0; shake < 3; ++shake) {
    if (EnvironmentSet::shake == 1) the<Camera>().Shake(2);
    StrikeAt("Prefabs/DragonShake", object().Position(), 1.6, vec2(0));
    co_await Seconds(1.04f);
  }
  co_await EndSkill();
  skillOn = false;
}
