// The artifact tab: all artifacts, the chosen one beside them, and a popup that makes or raises it.
#pragma once
#include <vector>
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"
#include "screens/hud/panel_keys.h"

class ArtifactUI : public Component, public KeyedPanel {
 public:
  ArtifactUI() : KeyedPanel(Rank::InMenu) {}
  Answer Keys(const PanelKeys& keys) override;
  bool artifactUpgardePopupOn = false;

  void ClickArtifactPopup(bool on);        // the tab
  void ClickArtifactInfoButton(bool on);   // what artifacts are, with the switch for all of them
  void SetArtifactContentsPopup(int n);    // chooses it; -1: none
  void ClickSetMainArtifact(bool on);
  void SetAllArtifactNotificationButton();   // these two flip a switch
  void SetArtifactNotificationButton();
  void SetInventoryArtifactIcon();   // the bag tab's slot

  // ---- the popup
  void ClickBuyReadyButton(bool on);
  void ClickTryBuyButton();
  void BuyMatPopupOn(bool on);   // materials from the store: 200 of each for the last level
  void PurchaseOkCashArtMat();
  void SetItemNameBox(int row);   // of a price; below 0: hides it

 private:
  void DrawIcons();
  void DrawIcon(int n);
  void ShowNews();
  void ShowFirstNews();
  void ShowContents();
  void ShowSwitches();
  void ShowPrice(int n, int lv);

  int nowSelectNum = -1;
  std::vector<Ref<Object>> icons;

  Found<Object> tab{"Canvas/OptionPanel/ArtifactPanel"}, contentsPopup{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup"};
  Found<Object> infoPopup{"Canvas/OptionPanel/ArtifactPanel/InfoPopup"}, upgradePopup{"Canvas2/UpgardePopup"};
  Found<Scroll> list{"Canvas/OptionPanel/ArtifactPanel/ListPopup/ScrollRect"};
  Found<Text> name{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/Text_ItemName"},
      level{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/Text_ItemLv"};
  Found<Text> gifts{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/AbilText"};
  Found<Image> picture{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/ItemBox/Item"};
  Found<Image> watched{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/Notify/Tick"},
      allWatched{"Canvas/OptionPanel/ArtifactPanel/InfoPopup/Notify/Tick"};
  Found<Object> buyButton{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/MenuButtons/BuyBt"};
  Found<Object> setMain{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/MenuButtons/SetMainBt"};
  Found<Object> unsetMain{"Canvas/OptionPanel/ArtifactPanel/ContentsPopup/MenuButtons/UnsetMainBt"};
  Found<Widget, 15> prices{"Canvas2/UpgardePopup/Popup/Body/Price/Needs/NeedItem#"};
  Found<Object> packPopup{"Canvas2/BuyMatPopup"}, packButton{"Canvas2/UpgardePopup/Popup/Button_Buy"};
  Found<Widget, 15> packRows{"Canvas2/BuyMatPopup/Popup/Needs/NeedItem#"};
  Found<Widget> nameBox{"Canvas2/UpgardePopup/Popup/ItemNameBox"};
};
