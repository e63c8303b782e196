// The popup through which the player opens a floor's treasure chest.
#pragma once
#include "platform/scene.h"

class TreasureChestInfo;

class TreasureChestUI : public Component {
 public:
  bool treasureChestPanelOn = false;
  bool adsCheck = false;                                  // the second list is granted too
  void SetTreasureChestInfo(Ref<TreasureChestInfo> chest);
  void SetTreasureContentsAndOpnePanel();
  void ClickGetButton();
  void ClickAdsButton();
  void SetAdsOk();
  void ClosePanel();
  void BuyRewardPassAndTryChange();
  bool GetAdsCheck() const { return adsCheck; }
};
