#include "hero/loot/ball_item.h"
#include "core/directions.h"
#include "core/sound_effect_manager.h"
#include "hero/body/player_info.h"
#include "hero/effect_manager.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(BallItem, FIELDS(type), OPERATIONS());

static vec2 Hero() { return the<PlayerInfo>().object().Position(); }

void BallItem::SetBall(const BigInt& value) {
  point = value;
  Find("BeAttackedEffect")->SetActive(false);
  Find("Img")->SetActive(true);
  StartMove();
}
void BallItem::StartMove() {
  constexpr float farthest = 24;
  vec2 offset = object().Position() - Hero();
  offset.x *= RandomFloat(0.8f, 1.2f), offset.y *= RandomFloat(0.8f, 1.2f);
  if (glm::dot(offset, offset) > farthest * farthest) return Arrive();
  virtualVelocity = Unit(offset) * RandomFloat(45, 55);
  MoveToTarget();
}

static vec2 TurnedTo(vec2 from, vec2 to, float share) {   // the short way round; without a direction it takes the new one in part
  if (from == vec2(0)) return to * share;
  float angle = std::remainder(AngleOf(to) - AngleOf(from), 360.f);
  return Towards(AngleOf(from) + angle * share);
}
Routine BallItem::MoveToTarget() {
  constexpr int mostSteps = 110;
  co_await Seconds(0.15f);
  vec2 lastWay = Unit(Hero() - object().Position());
  for (int step = 1; step <= mostSteps; ++step) {
    vec2 toHero = Hero() - object().Position(), way = Unit(toHero);
    if (glm::dot(toHero, toHero) < 0.95f || glm::dot(way, lastWay) < 0) break;   // there, or past him
    lastWay = way;
    virtualVelocity *= 0.96f;
    float speed = std::min(glm::length(virtualVelocity) + 0.03f * step + 0.05f, 36.f);
    virtualVelocity = TurnedTo(Unit(virtualVelocity), way, step < 40 ? 0.42f : 0.15f) * speed;
    object().SetPosition(object().Position() + virtualVelocity * kStepSeconds);
    co_await Seconds(kStepSeconds);
  }
  Arrive();
}
void BallItem::Disable() { GetBallItem(); }   // it still flew: the floor is left, or the game ends
void BallItem::Arrive() {
  GetBallItem();
  EndRoutine();
}
Routine BallItem::EndRoutine() {
  --the<EffectManager>().aliveBallNum;
  Find("Img")->SetActive(false);
  Find("BeAttackedEffect")->SetActive(true);
  co_await Seconds(1);
  object().SetActive(false);
}

void BallItem::GetBallItem() {
  if (point >= 1) Credit(type, point);
  point = 0;
}
void BallItem::Credit(int type, const BigInt& value) {
  auto& sounds = the<SoundEffectManager>();
  if (type == 1) {
    the<PlayerInfo>().GetVyres(static_cast<int>(value.AsInt64()));
    sounds.UseVyreSound();
  } else {
    the<PlayerInfo>().GetGoldsWithMonster(value);
    sounds.UseGoldSound();
  }
}
