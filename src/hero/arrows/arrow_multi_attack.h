// Three normal arrows at once, in place of one when the passive skill MultiShot is learnt.
#pragma once
#include "platform/objects/component.h"

class ArrowMultiAttack : public Component {
 public:
  int multiShotNum = 3;   // its children "0", "1", ...
  void SetAttack(vec2 dir);

 private:
  void Wake() override;
  Routine AttackRoutine(vec2 dir);
};
