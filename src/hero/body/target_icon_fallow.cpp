/*
 * Keeps a marker over the aimed monster: SetTarget stores whom to follow and how tall it is, and
 * Frame moves and fades the marker from that. Without a target it is parked far off the screen.
 */
#include "hero/body/target_icon_fallow.h"
#include "hero/arrows/arrow_attack.h"
#include "hero/body/char_controller.h"
#include "hero/enemy.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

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
  // The larger height wins: monTall 1 makes gap 1.5, a figure 1.2 tall makes 1.8, so the marker
  // sits 1.8 above.
  const vec2 above(0, std::max(gap.y, figure ? figure->tall + 0.6f : 0));   // over its health bar
  object().SetPosition(targetTf ? targetTf->Position() + above : offEveryScreen);
  if (!targetTf) return;
  const bool near = glm::distance(targetTf->Position(), the<CharController>().object().Position()) <= ArrowAttack::Farthest();
  Get<SpriteRenderer>()->color.a = near ? 1 : 0.35f;
}
