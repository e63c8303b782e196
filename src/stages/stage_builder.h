// Makes the stage that StageManager has chosen: ends the floor before, builds the next, and opens what clearing it opens.
#pragma once
#include "core/stage_manager.h"

struct TradersCome {};   // a second after a tower's floor has begun: with new stock
struct SlimePortalOpens {
  StageManager::OtherWorld world;
};

class StageBuilder : public Component {
 private:
  void Wake() override;
  void End();
  void Build();
  Routine OneSecondLater();
  void Reward();
  void RollClearRewards();
};
