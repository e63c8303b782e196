// What a slime run has brought in: counted up before the player, then the way home.
#pragma once
#include <utility>
#include <vector>
#include "items/item_codes.h"
#include "platform/objects/big_int.h"
#include "platform/objects/scene.h"
#include "screens/hud/panel_keys.h"
#include "stages/slime_monster_regen_system.h"

class SlimeDungeonResultUI : public Component, public KeyedPanel {
 public:
  SlimeDungeonResultUI() : KeyedPanel(Rank::SlimeResult) {}
  Answer Keys(const PanelKeys& keys) override;
  void ShowResult(SlimeDungeonResultData data);
  void OnCloseClick();

 private:
  void Wake() override { Listen<SlimeDungeonResultData>(*this, &SlimeDungeonResultUI::ShowResult); }
  Routine ShowResultAnimation(SlimeDungeonResultData data);
  static void ShowProgress(const SlimeDungeonResultData& data, double part);
  static void ShowItems(const SlimeDungeonResultData& data);
};
