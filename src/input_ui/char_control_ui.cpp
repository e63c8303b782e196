#include "input_ui/char_control_ui.h"
#include "platform/log.h"
#include "platform/registration.h"
#include "platform/scene.h"

COMPONENT(CharControlUI, FIELDS(), OPERATIONS());

void CharControlUI::Wake() {
  dashBt = FindInScene("Canvas/NormalPanel/RightBottom/Pc/Buttons/DashBt");
  dashTx = dashBt->Find("Text")->Get<Text>();
  dashAccumTx = dashBt->Find("AccumTx")->Get<Text>();
  dashGauge = dashBt->Find("Gauge")->Get<Image>();
}
void CharControlUI::GetItemInfoView(ItemPtr) { NOT_BUILT("CharControlUI::GetItemInfoView"); }
