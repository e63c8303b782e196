// The artifact tab.
#pragma once
#include "platform/component.h"

class ArtifactUI : public Component {
 public:
  // False on a new component; neither click handler changes it.
  bool artifactUpgardePopupOn = false;
  void ClickArtifactPopup(bool on);
  void ClickBuyReadyButton(bool on);
};
