/*
 * Runs the skills of seven bosses as timed routines: begin, aim, wait for the swing, strike, push
 * the body along, end. The strike comes from a skill object, from a part of the boss itself or,
 * for the necromancer, from summoned monsters. A direction taken from AimAndFace stays fixed for
 * the pushes after it, so the place of that call decides how long the hero has to step aside. The
 * octopus strikes with a box of its own, which has to be closed wherever its skill can be cut off.
 */
#include "bosses/lunging_bosses.h"
#include "bosses/enemy_hit_area.h"
#include "bosses/enemy_push_attack.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "core/stage_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "monsters/monster_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(GreenHammerMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(HeavyArmorMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(SkeletonKnightMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(GhostWarriorMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(NecromancerMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(GuideOfDeathMonsterAction, FIELDS(), OPERATIONS());
COMPONENT(OctopusMonsterAction, FIELDS(), OPERATIONS());

Routine GreenHammerMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(2.2f);
  // The first aim only turns him; this one, 2.2 s later, sets the direction for the spike and the
  // steps.
  vec2 way = AimAndFace();
  co_await Seconds(0.24f * aniSpeedFixValue);
  Object& spike = NextSkillObject(Danger::Above(object().Position() + way * 4.0f));
  auto struck = std::make_shared<HitList>();   // whom it hits, the fire spares at first
  spike.Get<EnemyHitArea>()->SetAttack(SkillDamage(1.75), way * 4000.0f, struck);
  spike.Find("Burn")->Restart();
  // The fire gets the same list as the spike, and no push, so it doesn't throw anybody out of its
  // own area.
  spike.Find("Burn")->Get<EnemyHitArea>()->SetAttack(SkillDamage(0.98), vec2(0), struck);
  co_await Seconds(0.36f * aniSpeedFixValue);
  // The steps follow the blow and fade out: 1500 in all, times mulMoveSpeed.
  for (float force : {600.0f, 600.0f, 300.0f}) {
    AddForce(way * (force * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  co_await Seconds(0.88f * aniSpeedFixValue);
  co_await EndSkill(1);
}

Routine HeavyArmorMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  co_await Seconds(1.65f);
  vec2 way = AimAndFace();
  // The wave starts from his hit box, 1.5 ahead, and gets its direction here. His own five steps
  // come 0.35 s later along the same way, so he follows it.
  Object& wave = NextSkillObject(Find("HitBox")->Position() + way * 1.5f);
  wave.SetAngle(AngleOf(way));
  wave.Get<EnemyPushAttack>()->SetAttack(SkillDamage(1.8), way);
  co_await Seconds(0.35f);
  for (int i = 0; i < 5; ++i) {
    AddForce(way * (700 * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  co_await Seconds(0.3f);
  co_await EndSkill(0.4f);
}

Routine SkeletonKnightMonsterAction::SkillRoutine() {
  BeginSkill();
  AimAndFace();
  auto reach = Find("SlashRange")->Get<Danger>();   // how far his dash and his slash come; he aims at the last moment
  reach->Announce(1.9f, DangerKind::Freezes);
  co_await Seconds(1.8f);
  // Taken back at 1.8 s, before the 1.9 s it was announced for have run out, because he turns to
  // his final direction right after.
  reach->Withdraw();
  vec2 way = AimAndFace();
  auto slash = Find("IceSlash");   // in his hand: it strikes where he arrives
  LetGo();
  slash->Restart();
  // Set before the dash: the slash is a part of him and is carried along by the three pushes,
  // which grow from 900 to 1500. It has no push of its own.
  slash->Get<EnemyHitArea>()->SetAttack(SkillDamage(1.48), vec2(0));
  co_await Seconds(0.05f);
  for (float force : {900.0f, 1200.0f, 1500.0f}) {
    AddForce(way * (force * mulMoveSpeed));
    co_await Seconds(0.02f);
  }
  co_await Seconds(1.2f);
  co_await EndSkill(0.8f);
}

Routine GhostWarriorMonsterAction::SkillRoutine() {
  BeginSkill();
  // Aimed once, at the start. The sword falls 3 ahead along this way 0.46 s later, and the two
  // steps use it too, wherever the hero has gone by then.
  vec2 way = AimAndFace();
  co_await Seconds(0.46f * aniSpeedFixValue);
  Object& sword = NextSkillObject(Find("HitBox")->Position() + way * 3.0f);
  sword.SetAngle(AngleOf(way));
  sword.Get<EnemyHitArea>()->SetAttack(SkillDamage(1.52), way * 4000.0f);
  co_await Seconds(0.79f * aniSpeedFixValue);
  for (int i = 0; i < 2; ++i) {
    AddForce(way * (900 * mulMoveSpeed));
    co_await Seconds(0.02f * aniSpeedFixValue);
  }
  co_await Seconds(0.8f * aniSpeedFixValue);
  co_await EndSkill(0.9f);
}

// ---- calls others
Routine NecromancerMonsterAction::SkillRoutine() {
  BeginSkill();
  vec2 way = AimAndFace();
  co_await Seconds(3.65f * aniSpeedFixValue);
  AddForce(way * (750 * mulMoveSpeed));
  co_await Seconds(0.1f * aniSpeedFixValue);
  Summon();
  co_await Seconds(0.7f * aniSpeedFixValue);
  co_await EndSkill(0.8f, -15);
}
void NecromancerMonsterAction::Summon() {
  auto& monsters = the<MonsterManager>();
  auto& effects = the<EffectManager>();
  bool otherWorld = the<StageManager>().nowStatusInOtherWorld;
  vec2 hero = the<PlayerInfo>().object().Find("Pivot")->Position();
  the<SoundEffectManager>().UseSummonSound();
  LetGo();
  // The limit is tested before the call, not after it: with 99 monsters in the room the boss and
  // its 11 servants still come, which makes 111; with 100 nobody does. The sound has been played
  // by then in either case.
  if (monsters.GetNowAmountMonsterNum(mInfo->nowRoom) > (otherWorld ? 199 : 99)) return;
  if (!otherWorld) effects.CreateSummonMonsterEffect(monsters.CreateBossMonster(mInfo->nowRoom, hero));
  int elites = otherWorld ? 4 : 2, all = otherWorld ? 20 : 11;
  // The first ones are the elites: 2 of 11, or 4 of 20 in the other world, where no middle boss
  // comes with them.
  for (int i = 0; i < all; ++i) effects.CreateSummonMonsterEffect(monsters.CreateSpecialMonster(mInfo->nowRoom, hero, i < elites));
}

// ---- beams: four from the corners, two from each side
vec2 GuideOfDeathMonsterAction::PortalPlace(int i) const {
  auto& rooms = the<MonsterManager>();
  vec2 low = rooms.GetRoomMinPos(mInfo->nowRoom), high = rooms.GetRoomMaxPos(mInfo->nowRoom), from = low - vec2(2, 1), to = high + 3.0f;
  if (i < 4) return {i < 2 ? from.x : to.x, i == 0 || i == 3 ? from.y : to.y};
  int across = i < 8 ? 0 : 1, along = 1 - across;   // on the left and the right, then below and above
  bool first = i % 4 < 2;
  vec2 place;
  // Even numbers stand at a third of the side, odd ones at two thirds. In a room from (0, 0) to
  // (30, 12), place 7 is on the right: y is 8 give or take 1, x is 33 plus -1.5 to 0.5. The spread
  // across leans towards the room on both sides.
  place[along] = glm::mix(low[along], high[along], i % 2 ? 2 / 3.0f : 1 / 3.0f) + RandomFloat(-1, 1);
  place[across] = first ? from[across] + RandomFloat(-0.5f, 1.5f) : to[across] + RandomFloat(-1.5f, 0.5f);
  return place;
}
Routine GuideOfDeathMonsterAction::SkillRoutine() {
  BeginSkill();
  vec2 way = AimAndFace();
  co_await Seconds(2.6f);
  for (int i = 0; i < skillObjectNum; ++i) {
    Object& portal = NextSkillObject(PortalPlace(i));
    // Each portal aims when its turn comes, 0.02 s after the one before, so a running hero draws
    // the beams apart. The random warning time keeps them from striking all at once.
    vec2 beam = Unit(the<PlayerInfo>().object().Find("HitBox")->Position() - portal.Position());
    portal.SetAngle(AngleOf(beam));
    auto lazer = portal.Get<EnemyHitArea>();
    lazer->warn = RandomFloat(2.35f, 2.65f);
    lazer->SetAttack(SkillDamage(1.76), beam * 2700.0f);
    co_await Seconds(0.02f);
  }
  co_await Seconds(1.95f);
  for (int i = 0; i < 2; ++i) {
    AddForce(way * (500 * mulMoveSpeed));
    co_await Seconds(0.02f);
  }
  co_await Seconds(0.8f);
  co_await EndSkill(0.5f);
}

// ---- from side to side
void OctopusMonsterAction::Wake() {
  BossMonsterAction::Wake();
  skillAttack = Find("SkillBox")->Get<MonsterAttack>();
  skillAttack->SetMonsterInfo(mInfo);
}
// The box is found in Wake, so this relies on Wake having run. Death and Disable call it because
// they can come between SetAttack and UnsetAttack, when the routine no longer closes the box
// itself.
void OctopusMonsterAction::DisableSkill() { skillAttack->UnsetAttack(); }
void OctopusMonsterAction::SetAniDeath() {
  DisableSkill();
  BossMonsterAction::SetAniDeath();
}
void OctopusMonsterAction::Disable() {
  DisableSkill();
  BossMonsterAction::Disable();
}
Routine OctopusMonsterAction::SkillRoutine() {
  bool right = RandomInt(0, 2) == 1;
  for (int strike = 0; strike < 4; ++strike) {
    BeginSkill();
    co_await Seconds(0.48f);
    // The next side is the opposite of what AppearBeside returns, not of what was asked for: asked
    // for true and answered false, it asks for true again.
    right = !AppearBeside(right);
    vec2 way = AimAndFace();
    ani->Replay("QuickAni");
    // 0.4 s and three pushes of 0.02 s make 0.46, when the box opens; five pushes of 800 make the
    // 4000.
    Warn(*skillAttack, 0.46f, way * (4000 * mulMoveSpeed));
    co_await Seconds(0.4f);
    for (int i = 0; i < 5; ++i) {
      AddForce(way * (800 * mulMoveSpeed));
      if (i == 3) skillAttack->SetAttack(way * 3000.0f);
      co_await Seconds(0.02f);
    }
    co_await Seconds(0.15f);
    skillAttack->UnsetAttack();
    co_await Seconds(0.2f);
  }
  // Ended once, after the fourth strike, though BeginSkill runs before each of them. One strike
  // takes 1.33 s.
  co_await EndSkill(0.5f);
}
