// Jewels change one option of a unique or legend item. Two kinds leave the choice between the old and the new item.
#pragma once
#include "screens/bag/item_popup.h"

class Jewels : public virtual ItemPopup {
 public:
  bool jewelPopupOn = false;

  void ClickJewelPopup(int kind);
  void ClickUseJewel();
  void CheckButtonInJewelPopup();   // seen, and on to the next
  void ClickSetBeforeOption();      // of two results, the old one or the new one
  void ClickSetChangeOption();
  void CancelJewelPopup();

  // ---- fifty for one of a stronger kind (jewel_exchange.cpp)
  void SetUpgradeJewelPanel(bool on);
  void ChangeUpgradeJewelValue();
  void SetUpgradeJewelOkButton();

 protected:
  void ShowJewels(const ItemInfo& item) const;   // those that could be used on it
  bool ChoicePending() const;                    // between the old item and the new one
  bool CloseFrontOfJewels();                     // false: none is open
  void CloseJewels();                            // without a sound; a result that was not taken is given up
  void SaveAfterJewels(int uses);                // to the cloud, if it were so many since the last time

 private:
  const char* JewelRefusal(ItemInfo& item) const;   // a text's key, "" for the error sound alone, none when it can be used
  void ApplyJewel(const ItemPtr& item);
  void SetJewelPopupDetailInfos() const;
  void SetNowJewelPopupHaveJewel() const;
  static void ShowJewelButtons(bool use, bool check, bool choice);
  static constexpr int exchangePrice = 50;            // jewels for one of a stronger kind
  int jewelNum = 0, optionNum = 0, useJewelCnt = 0;   // the kind; the option it changed; how many were used
  ItemPtr jewelBeforeInfo, jewelChangeInfo;           // copies: the item as it was, and what the jewel made of it
};
