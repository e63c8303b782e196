#include "skills/skill_star_drop_shot.h"
#include "hero/effect_manager.h"
#include "platform/bodies/collider.h"
#include "platform/devices/sound_source.h"
#include "platform/objects/random.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(SkillStarDropShot, FIELDS(), OPERATIONS());

void SkillStarDropShot::Start() { the<EffectManager>().CreateStarDropShotObjMinTweny(); }
void SkillStarDropShot::Reset() {
  SkillUpShot::Reset();
  auto hits = Get<SkillArrowAttackedColParent>();
  hits->SetAttack();
  hits->maxChainNum = 4;   // who stood here from the start has one of them counted already
  aims.clear();
  Get<Collider>()->SetOn(false);
  Find("Effect")->SetActive(false);
}

Routine SkillStarDropShot::StarDropShotRoutine() {
  Find("Effect")->SetActive(true);
  Get<Collider>()->SetOn(true);   // who stands here now is aimed at
  co_await Seconds(0.05f);
  Get<Collider>()->SetOn(false);
  for (int n = 0; n < starDropNum;) {
    if (n % 2 != 0 || !DropAimedStar()) {
      DropRandomStar();
      lastAim = nullptr;
    }
    ++n;
    int more = n % 10 == 0 ? 2 : n % 5 == 0 ? 1 : 0;   // at once
    for (; more > 0 && n < starDropNum; --more, ++n) DropRandomStar();
    co_await Seconds(0.02f);
    if (n % 8 == 0) Shake(0);
  }
}
void SkillStarDropShot::TriggerEnter(Collider& other) {
  if (!LivingMonster(other)) return;
  aims.push_back({&other});
  Get<SkillArrowAttackedColParent>()->Add(other);
}
bool SkillStarDropShot::CountHit(Collider& hitBox) {   // who is struck by chance is aimed at from then on
  if (std::none_of(aims.begin(), aims.end(), [&](auto& aim) { return aim.hitBox.get() == &hitBox; })) aims.push_back({&hitBox});
  return Get<SkillArrowAttackedColParent>()->Add(hitBox);
}
void SkillStarDropShot::DropRandomStar() {
  the<EffectManager>().CreateStarDropShotObj(object().Position() + vec2(0, -1) + RandomInCircle() * 9.8f, damage, this);
}
// At one of those that have had the fewest, three each at most, and never twice in a row.
bool SkillStarDropShot::DropAimedStar() {
  std::vector<Aim*> next;
  for (auto& aim : aims) {
    if (!aim.hitBox || aim.stars >= 3 || (!next.empty() && aim.stars > next[0]->stars)) continue;
    if (!next.empty() && aim.stars < next[0]->stars) next.clear();
    next.push_back(&aim);
  }
  if (next.empty()) return false;
  Aim& aim = *next[RandomInt(0, static_cast<int>(next.size()))];
  if (aim.hitBox == lastAim) return false;
  lastAim = aim.hitBox;
  ++aim.stars;
  vec2 spot = aim.hitBox->object().Position() + vec2{RandomFloat(-0.2f, 0.2f), RandomFloat(-0.2f, 0.2f)};
  the<EffectManager>().CreateStarDropShotObj(spot, damage, this);
  return true;
}
Routine SkillStarDropShot::Fall() {
  Find("ShotSound")->Get<SoundSource>()->Play();
  co_await Seconds(2.65f);
  object().SetActive(false);
}
