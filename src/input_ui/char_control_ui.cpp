/*
 * Turns Space, left Shift and the matching button operations into calls to CharController. An
 * attack is a routine that repeats until it is stopped, while a dash is a single call.
 */
#include "input_ui/char_control_ui.h"
#include "hero/char_controller.h"
#include "platform/input.h"
#include "platform/log.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(CharControlUI, FIELDS(), OPERATIONS(ClickAttackBt, AttackFuncEnd, ClickDashBt));

void CharControlUI::Wake() {
  dashBt = FindInScene("Canvas/NormalPanel/RightBottom/Pc/Buttons/DashBt");
  dashTx = dashBt->Find("Text")->Get<Text>();
  dashAccumTx = dashBt->Find("AccumTx")->Get<Text>();
  dashGauge = dashBt->Find("Gauge")->Get<Image>();
}
void CharControlUI::GetItemInfoView(ItemPtr) { NOT_BUILT("CharControlUI::GetItemInfoView"); }

void CharControlUI::Frame() {
  if (TimeScale() < 0.1f) return;
  if (Keyboard::Down(Key::Space)) ClickAttackBt();
  // Asks whether Space is held, not whether it was just released, so a release during a pause
  // still ends the attack afterwards.
  if (!Keyboard::Held(Key::Space) && Runs("AttackFuncRoutine")) AttackFuncEnd();
  if (Keyboard::Down(Key::LeftShift)) ClickDashBt();
}
void CharControlUI::ClickAttackBt() {
  // Without this a second press would leave two loops attacking side by side.
  Stop("AttackFuncRoutine");
  AttackFuncRoutine();
}
void CharControlUI::AttackFuncEnd() { Stop("AttackFuncRoutine"); }
Routine CharControlUI::AttackFuncRoutine() {
  while (true) {
    // The first attack comes at once, the next ones 0.1 seconds apart.
    the<CharController>().AttackFunc();
    co_await Seconds(0.1f);
  }
}
void CharControlUI::ClickDashBt() { the<CharController>().UseDashFunc(); }
