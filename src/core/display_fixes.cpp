/*
 * Shifts parts of the screen layout: the experience box moves between two places by a setting, and
 * listed widgets move inwards on long Apple screens.
 */
#include "core/environment_set.h"
#include "core/iphone_re_position_panel.h"
#include "core/iphone_reset_exp_tx_position.h"
#include "platform/devices/device.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/widgets/widget.h"

COMPONENT(IPhoneResetExpTxPosition, FIELDS(), OPERATIONS());
COMPONENT(IPhoneRePositionPanel, FIELDS(leftRTs, rightRTs25, rightRTs10), OPERATIONS());

void IPhoneResetExpTxPosition::SetResetExpTxPosition() {
  auto box = FindInScene("Canvas/NormalPanel/ExpBox")->Get<Widget>();
  // At the top the box hangs from the upper left corner, placed relative to ExpFill; otherwise it
  // stands 10 above the middle of the lower edge. Anchors and pivot change together, since
  // position is measured from them.
  bool top = EnvironmentSet::expValueTopView;
  box->anchorLow = box->anchorHigh = top ? vec2(0, 1) : vec2(0.5f, 0);
  box->pivot = top ? vec2(0, 1) : vec2(0.5f, 0);
  box->Find("Name")->SetActive(!top);   // beside its bar it says what it is
  box->position = top ? FindInScene("Canvas/NormalPanel/ExpFill")->Get<Widget>()->position + vec2(312, 6) : vec2(0, 10);
}
void IPhoneRePositionPanel::Start() {
  const bool notched = Device::Apple() && Device::Aspect() > 1.8f;
  auto move = [&](const std::vector<std::string>& paths, float right) {   // elsewhere by nothing: a wrong path shows everywhere
    // The shift is added to the present position, so running this twice would move the widgets
    // twice.
    for (auto& path : paths) FindInScene(path)->Get<Widget>()->position.x += notched ? right : 0;
  };
  move(leftRTs, 75);
  move(rightRTs25, -25);
  move(rightRTs10, -10);
}
