/*
 * Picks one of five attacks by a roll that depends on the phase, and times its blows to the
 * dragon's animation. SkillRoutine calls BeginSkill and starts a pattern without waiting for it;
 * the pattern then has to reach EndSkill itself. Smaller routines such as SummonMonster and
 * SwordLine are started the same way, so several of them overlap.
 */
#include "bosses/dark_dragon_monster_action.h"
#include "bosses/dark_rune_info.h"
#include "bosses/enemy_hit_area.h"
#include "core/directions.h"
#include "core/environment_set.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(DarkDragonMonsterAction, FIELDS(), OPERATIONS());

Routine DarkDragonMonsterAction::SkillRoutine() {
  BeginSkill();
  int roll = RandomInt(0, 100), phase = Phase();
  // Percents for monsters, swords, crystals or runes, and roar: 30, 25, 20, 25 in phase 0. Later
  // they are 25, 30, 20, 17, and the last 8 go to the shaking floor.
  if (roll < (phase == 0 ? 30 : 25)) SummonMonstersPattern();
  else if (roll < 55) DropDragonSwordLinePatern();
  else if (roll < 75) SummonDragonCrystalPattern();
  else if (phase == 0 || roll < 92) ShoutPatern();
  else ThreeShakeFloorPatern();
  co_return;
}

Routine DarkDragonMonsterAction::SummonMonster() {
  // Drawn once before the wait, so that the monster appears where its sign was.
  const vec2 place = InRoom(4, 3);
  the<EffectManager>().CreateSummonMonsterEffect(place);
  the<SoundEffectManager>().UseStoneSummonSound(0.25f);
  co_await Seconds(0.2f);
  if (RandomInt(0, 2)) the<MonsterManager>().CreateNormalMonsterTargetPos(mInfo->nowRoom, place, false);
  else the<MonsterManager>().CreateSpecialMonsterTargetPos(mInfo->nowRoom, place, false);
}
Routine DarkDragonMonsterAction::SummonMonstersPattern() {
  ani->Replay("Summon");
  co_await Seconds(2.15f);
  Find("Howl")->Restart();
  co_await Seconds(0.15f);
  const int monsters = Phase() == 0 ? 12 : 20;
  const float gap = Phase() == 0 ? 0.1f : 0.07f;
  for (int i = 0; i < monsters; ++i) {
    // Not awaited: twenty monsters at 0.07 seconds take 1.4 seconds, while waiting for each one's
    // 0.2 seconds as well would take 5.4.
    SummonMonster();
    co_await Seconds(gap);
  }
  co_await Seconds(0.6f);
  co_await EndSkill(0.5f, delayCnt);
}

// ---- swords: in lines across the hall, or a large one where the hero is
Routine DarkDragonMonsterAction::SwordLine(float height, double damage) {
  // The line runs from right to left: ten swords, 2.5 apart, from 23.2 down to 0.7 past the room's
  // left edge.
  const vec2 first = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom) + vec2(23.2f, height);
  auto struck = std::make_shared<HitList>();   // a line hurts once
  for (int sword = 0; sword < 10; ++sword) {
    StrikeAt("Prefabs/DragonSword", first - vec2(2.5f * static_cast<float>(sword), 0), damage, {-3600, 0}, 0, struck);
    co_await Seconds(0.04f);
  }
}
void DarkDragonMonsterAction::DropLines(int number, double damage) {   // of five; the others stay safe
  std::vector<float> heights{1.5f, 4.5f, 7.5f, 10.5f, 13.5f};
  // Heights are drawn without putting them back, so no line falls twice; number must not exceed
  // five, or the list runs empty.
  for (; number > 0; --number) {
    const auto line = heights.begin() + RandomInt(0, static_cast<int>(heights.size()));
    // Takes the height by value, so the erase that follows cannot disturb the running line.
    SwordLine(*line, damage);
    heights.erase(line);
  }
}
void DarkDragonMonsterAction::DropBigSword() {
  const vec2 low = the<MonsterManager>().GetRoomMinPos(mInfo->nowRoom), high = the<MonsterManager>().GetRoomMaxPos(mInfo->nowRoom);
  const vec2 place = TargetPoint() + vec2{RandomFloat(-2, 2), RandomFloat(-2, 2)};
  // Clamped to stay one unit inside the room: in a hall from 0 to 24, an x of 25 becomes 23.
  StrikeAt("Prefabs/BigDragonSword", Danger::Above(glm::clamp(place, low + 1.0f, high - 1.0f)), 2.75, vec2(0));
}
Routine DarkDragonMonsterAction::DropDragonSwordLinePatern() {
  // Rolled once for the whole pattern, so its three later waves are of one kind.
  const bool once = Phase() == 0, lines = RandomInt(0, 100) < (once ? 70 : 65);
  const float raises = lines ? 1.9f : 1.8f;
  ani->Replay(once ? "HandUpAndDown1" : "HandUpAndDown2");
  co_await Seconds(raises);
  for (int wave = 0; wave < (once ? 1 : 3); ++wave) {
    if (!lines) DropBigSword();
    else if (once) DropLines(RandomInt(0, 3) == 0 ? 3 : 4, 1.2);
    else DropLines(4, 1.1);
    co_await Seconds(2);
  }
  co_await EndSkill(0.5f);
}

// ---- crystals and bombs
int DarkDragonMonsterAction::ChooseSeal() const {   // 1 skills, 2 potions, 3 both
  auto& hero = the<PlayerInfo>();
  bool skills = hero.GetSealStatus(1), potions = hero.GetSealStatus(2);
  if (RandomInt(0, 3) == 0) return Phase() == 0 ? 2 : 3;
  // With just one of the two seals on, that same one is chosen again.
  if (skills != potions) return skills ? 1 : 2;
  // The upper end is left out: 1 or 2, and 3 as well once both seals are on after phase 0.
  return RandomInt(1, skills && Phase() > 0 ? 4 : 3);
}
void DarkDragonMonsterAction::SetSummonDragonCrystal(int seal, vec2 place) {
  const bool both = seal == 3;
  const char* crystal = both ? "Prefabs/Monster/DragonCrystal1" : "Prefabs/Monster/DragonCrystal0";
  if (Thrown(crystal) >= (both ? 3 : 6)) return;
  the<SoundEffectManager>().UseStoneSummonSound(both ? 0.55f : 0.5f);
  Throw(crystal, place).Get<DragonCrystalInfo>()->SetSealMonster(seal);
}
Routine DarkDragonMonsterAction::SummonDragonCrystalPattern() {
  // A delay of 2 to 9 comes up one time in three in phase 0 and two in three in phase 1; otherwise
  // it is 0.
  const int phase = Phase(), delay = RandomInt(0, 3) <= phase ? RandomInt(2, 10) : 0;
  const float rests = phase == 0 ? 0.65f : 0.4f;
  ani->Replay("HandShock");
  co_await Seconds(2.5f);
  if (RandomInt(0, 100) < (phase == 0 ? 45 : 70)) {
    const vec2 place = InRoom(7, 5);
    SetSummonDragonCrystal(ChooseSeal(), place);
    co_await Seconds(1.4f);
  } else {
    for (int i = 0; i < (phase == 0 ? 12 : 16); ++i) {
      SummonDarkRune(InRoom(3, 1), Explodes);
      co_await Seconds(0.05f);
    }
    co_await Seconds(rests);
  }
  co_await EndSkill(1, delay);
}

// ---- what fills the hall
Ref<EnemyHitArea> DarkDragonMonsterAction::Foretell(const char* path, vec2 place, float seconds) {
  auto area = Throw(path, place).Get<EnemyHitArea>();
  // The sign outlasts the caller's wait by the area's own warn, as SetAttack follows after those
  // seconds.
  area->Foretell(seconds + area->warn);
  return area;
}
Routine DarkDragonMonsterAction::ShoutPatern() {
  constexpr float seen = 1.4f;
  ani->Replay("Shout");
  // The sign's 1.4 seconds are taken out of the wait, so the roar still strikes 1.8 seconds into
  // the animation.
  co_await Seconds(1.8f - seen);
  Ref<EnemyHitArea> shout = Foretell("Prefabs/DragonShout", Find("HitBox")->Position(), seen);
  co_await Seconds(seen);
  EnvironmentSet::ShakeCamera(2);
  shout->SetAttack(PlayerInfo::kLeaveOneHealth, {-2600, 0});
  co_await Seconds(2.5f);
  co_await EndSkill();
}
Routine DarkDragonMonsterAction::ThreeShakeFloorPatern() {
  constexpr float seen = 0.6f, apart = 1.04f;
  ani->Replay("TwoHandShake");
  co_await Seconds(2.4f - seen);
  for (int shake = 0; shake < 3; ++shake) {
    Ref<EnemyHitArea> floor = Foretell("Prefabs/DragonShake", object().Position(), seen);
    co_await Seconds(seen);
    EnvironmentSet::ShakeCamera(2);
    floor->SetAttack(SkillDamage(1.6), Towards(RandomFloat(0, 360)) * 2500.0f);
    // Sign and rest together make 1.04 seconds, which puts the blows at 2.4, 3.44 and 4.48
    // seconds.
    co_await Seconds(apart - seen);
  }
  co_await Seconds(seen);
  co_await EndSkill(0.7f);
}
