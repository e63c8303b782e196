// The playing HUD: buttons for everything the hero does, and what he just got.
#pragma once
#include "items/item_info.h"
#include "platform/widget.h"

class CharControlUI : public Component {
 public:
  Ref<Object> dashBt;
  Ref<Text> dashTx, dashAccumTx;                          // seconds to the next dash, dashes left
  Ref<Image> dashGauge;
  void GetItemInfoView(ItemPtr item);
  void ClickAttackBt();                                   // held until AttackFuncEnd
  void AttackFuncEnd();
  void ClickDashBt();

 private:
  void Wake() override;
  void Frame() override;
  Routine AttackFuncRoutine();
};
