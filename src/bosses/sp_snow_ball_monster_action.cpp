/*
 * Sends the next pooled ball along the aim with 1.4 times the attack power, or 1.5 when
 * Stronger().
 */
#include "bosses/sp_snow_ball_monster_action.h"
#include "bosses/enemy_snow_ball.h"
#include "platform/objects/registration.h"

COMPONENT(SpSnowBallMonsterAction, FIELDS(), OPERATIONS());

void SpSnowBallMonsterAction::Release(vec2 way) {
  NextSkillObject(ThrowPlace(way, 1.5f)).Get<EnemySnowBall>()->SetAttack(SkillDamage(Stronger() ? 1.5 : 1.4), way);
}
