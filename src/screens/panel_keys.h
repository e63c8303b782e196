// What keys and pad buttons do in the panel that is open. Panels are tested in a fixed order, and exactly one of them acts.
#pragma once

class PanelKeys {
 public:
  static PanelKeys Read(bool pad);
  bool Drive();                                           // true: no panel used the keys up, the HUD's own may act

 private:
  enum Answer { Closed, Acted, Free };                    // Free: open, but the HUD's keys may act as well
  bool Pressed(int code) const;                           // a fixed key of the keyboard
  int Digit() const;                                      // -1: none
  Answer Title(), SlimePopup(), SlimeResult(), Portal(), Death(), Shop(), DarkShop(), EventShop(), Goddess(), Menu(), Blacksmith(), Warehouse(), Quests(),
      QuickQuest(), TreasureChest();
  template <class S> bool LeavesShop(S& shop);
  template <class S> Answer AnyShop(S& shop);
  bool Bag(), Store(), Settings(), Artifacts();
  bool CaptureKey();

  bool pad = false;
  bool back = false, attack = false, interaction = false, talk = false, menu = false, potion1 = false, potion2 = false;
  bool up = false, down = false, left = false, right = false, north = false, west = false;   // the pad's own buttons
};
