/*
 * Keeps a pet near the hero, one correction per physics step. SetFollow stops the running routine
 * before it starts one for the new slot, so two never pull at once.
 */
#include "hero/body/player_follower.h"
#include "core/directions.h"
#include "hero/body/player_info.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PlayerFollower, FIELDS(speedMul), OPERATIONS());

vec2 PlayerFollower::GetPlayerGapPos(int n) {
  static constexpr vec2 gaps[] = {{1, 0.9f}, {1, -0.2f}, {2.1f, 0.9f}, {2.1f, -0.2f}};
  return gaps[n];
}
void PlayerFollower::SetFollow(int n) {
  Stop("FollowRoutine");
  FollowRoutine(n);
}
Routine PlayerFollower::FollowRoutine(int slot) {
  for (int step = 1;; ++step) {
    auto& hero = the<PlayerInfo>().object();
    vec2 gap = GetPlayerGapPos(slot), here = object().Position();
    vec2 goal = hero.Position() + vec2(hero.Mirrored() ? -gap.x : gap.x, gap.y), way = goal - here;
    float distance = glm::length(way);
    // A jump ends 12 units short of the goal, under the limit of 15, so force takes over next.
    if (distance > 15) object().SetPosition(goal - Unit(way) * 12.0f);
    else if (distance > 0.2f) Get<Body>()->AddForce(way * speedMul);
    float side = here.x - hero.Position().x, facing = object().Local().scale.x;
    // The sign of the scale follows the side; checking every third step limits flicker.
    if (step % 3 == 0 && side * facing < 0) object().SetScale({-facing, 1});
    co_await PhysicsStep();
  }
}
