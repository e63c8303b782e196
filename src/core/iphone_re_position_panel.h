// On wide Apple displays a notch and round corners hide what stands at the sides: it moves inwards.
#pragma once
#include <string>
#include <vector>
#include "platform/objects/component.h"

class IPhoneRePositionPanel : public Component {
 public:
  std::vector<std::string> leftRTs, rightRTs25, rightRTs10;   // paths of widgets

 private:
  void Start() override;
};
