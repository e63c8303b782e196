// The dots on the menu: something new to do.
#pragma once
#include "platform/component.h"

class NotifyManager : public Component {
 public:
  void CheckSkillPoint();
};
