/*
 * Turns an object's height in the scene into its drawing depth, shifted by the pivot's scaled
 * offset.
 */
#include "core/pos_z_order.h"
#include "platform/objects/registration.h"

COMPONENT(PosZOrder, FIELDS(), OPERATIONS());
COMPONENT(PosZOrderOneTime, FIELDS(), OPERATIONS());

void PosZOrder::SetDepth() {
  constexpr float depthOfAUnit = 0.0001f;
  auto pivot = Find("Pivot");
  float gap = pivot ? object().Local().scale.y * pivot->Local().position.y : 0;
  object().SetZ((object().Position().y + gap) * depthOfAUnit);
}
Routine PosZOrderOneTime::OneFrameLater() {
  // A position set within the step after enabling still counts.
  co_await NextStep();
  SetDepth();
}
