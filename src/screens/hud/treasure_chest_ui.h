// The popup through which the player opens a floor's treasure chest by hand. It shows two lists: the first is always his, the second
// for an advertisement that he watched to the end, or with the reward pass.
#pragma once
#include "hero/loot/drop_item_info.h"
#include "monsters/chest_info.h"
#include "screens/hud/panel_keys.h"

class TreasureChestUI : public Component, public KeyedPanel {
 public:
  TreasureChestUI() : KeyedPanel(Rank::Town) {}
  Answer Keys(const PanelKeys& keys) override;
  bool treasureChestPanelOn = false;
  bool adsCheck = false;                                     // the second list is granted too
  void SetTreasureChestInfo(Ref<TreasureChestInfo> chest);   // the one that it opens from now on, or none
  void SetTreasureContentsAndOpnePanel();
  void ClickGetButton();
  void ClickAdsButton();   // its sound; RewardedAdsButton shows the advertisement
  void SetAdsOk();         // it was watched
  void ClosePanel();
  void BuyRewardPassAndTryChange();
  bool GetAdsCheck() const { return adsCheck; }

 private:
  void Wake() override {
    Listen<ChestReady>(*this, [](TreasureChestUI& ui, const ChestReady& ready) { ui.SetTreasureChestInfo(ready.chest); });
    Listen<ChestTouched>(*this, &TreasureChestUI::SetTreasureContentsAndOpnePanel);
  }
  void ShowList(int n, const ChestInfo::ItemSets& sets) const;
  Ref<TreasureChestInfo> treasureChestInfo;
  bool open = false;   // once is enough
};
