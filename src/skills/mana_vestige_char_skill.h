// A mana vestige: flies at the nearest monster; hides itself at once when there is none.
#pragma once
#include "platform/component.h"

class ManaVestigeCharSkill : public Component {
 public:
  void SetManaVestige();
};
