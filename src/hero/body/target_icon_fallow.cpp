#include "hero/body/target_icon_fallow.h"
#include "hero/enemy.h"
#include "platform/objects/registration.h"

COMPONENT(TargetIconFallow, FIELDS(), OPERATIONS());

void TargetIconFallow::SetTarget(Ref<Object> t) {
  targetTf = t;
  if (!t) return;
  auto monster = t->GetInParents<Enemy>();
  gap = monster ? vec2(0, monster->monTall + 0.5f) : vec2(0);
  figure = monster ? monster->GetInChildren<Figure>() : nullptr;
}
void TargetIconFallow::Frame() {
  constexpr vec2 offEveryScreen(-5000, -5000);
  const vec2 above(0, std::max(gap.y, figure ? figure->tall + 0.6f : 0));   // over its health bar
  object().SetPosition(targetTf ? targetTf->Position() + above : offEveryScreen);
}
