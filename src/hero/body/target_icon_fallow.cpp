#include "hero/body/target_icon_fallow.h"
#include "hero/enemy.h"
#include "platform/objects/registration.h"

COMPONENT(TargetIconFallow, FIELDS(), OPERATIONS());

void TargetIconFallow::SetTarget(Ref<Object> t) {
  targetTf = t;
  if (!t) return;
  auto monster = t->GetInParents<Enemy>();
  gap = monster ? vec2(0, monster->monTall + 0.5f) : vec2(0);
}
void TargetIconFallow::Frame() {
  constexpr vec2 offEveryScreen(-5000, -5000);
  object().SetPosition(targetTf ? targetTf->Position() + gap : offEveryScreen);
}
