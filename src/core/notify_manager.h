// The dots on the menu: something new to do.
#pragma once
#include "platform/component.h"

class NotifyManager : public Component {
 public:
  bool getSkillPoint = false, equipSubWeaponPossible = false, artifactPossible = false;
  bool ItemListCountNotZero() const;
  void CheckResetItemList();                              // the player wants no marks at all
  void CheckArtifact();
  void CheckSkillPoint();
};
