// The passive skill tab.
#pragma once
#include "platform/component.h"

class CharSkillUI : public Component {
 public:
  void CharSkillPanelOn(bool on);
};
