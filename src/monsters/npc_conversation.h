// Around someone of the town: while the hero stands there, he greets, and the HUD offers to talk.
#pragma once
#include "platform/bodies/collider.h"

class NpcConversation : public Component {
 public:
  int conversationType = 0;   // what talking opens: CharControlUI
  std::string greeting;       // a text's key

 private:
  void TriggerEnter(Collider& other) override;
  void TriggerExit(Collider& other) override;
};
