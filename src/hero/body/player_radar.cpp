#include "hero/body/player_radar.h"
#include "hero/body/char_controller.h"
#include "hero/body/target_icon_fallow.h"
#include "hero/learnt/char_skill_manager.h"
#include "platform/bodies/collider.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(PlayerRadar, FIELDS(), OPERATIONS());

void PlayerRadar::ResetRadarRange() {
  static constexpr float radius[] = {8, 9, 10, 11.5f};
  int level = the<CharSkillManager>().GetCharSkillLv(CharSkill::AttackDistanceUp);
  Get<Collider>()->SetRadius(radius[level <= 3 ? level : 0]);
}

// A target that died stays the aim until another comes or something leaves the radar.
void PlayerRadar::CheckMinDistanceWithMonArray() {
  MonsterCheckRadar::CheckMinDistanceWithMonArray();
  if (auto nearest = GetMonsterInRadar(0)) SetTarget(nearest);
}
void PlayerRadar::TriggerExit(Collider& other) {
  MonsterCheckRadar::TriggerExit(other);
  if (nowMonNumInRadar == 0) SetTarget(nullptr);
}
void PlayerRadar::SetTarget(Ref<Object> target) {
  if (target == tempTargetTf) return;
  tempTargetTf = the<CharController>().targetTf = target;
  if (auto icon = theOrNone<TargetIconFallow>()) icon->SetTarget(target);   // none while the scene is taken down
}
