// What is pressed while a panel pauses the game. A screen that keys drive is a KeyedPanel: it says itself what they do in it.
#pragma once
#include <vector>
#include "input/new_input.h"

struct PanelKeys {
  static PanelKeys Read(bool pad);
  static bool GoesBack();                                                  // a phone has this key, too
  bool Drive() const;                                                      // true: no panel used the keys up, the HUD's own may act
  bool Pressed(int code) const { return !pad && NewInput::KDown(code); }   // a fixed key of the keyboard
  int Digit() const;                                                       // -1: none

  bool pad = false;
  bool back = false, attack = false, interaction = false, talk = false, menu = false, potion1 = false, potion2 = false;
  bool up = false, down = false, left = false, right = false, north = false, west = false;   // the pad's own buttons
};

class KeyedPanel {
 public:
  enum class Answer {
    Closed,   // the next one is asked
    Acted,    // the press has done its work, and does nothing else
    Alone,    // open, and nobody else is asked
    Free      // open, and the key that opened it by talking or at a portal closes it again
  };
  // The first is asked first.
  enum class Rank { Advertisement, Title, SlimeEntry, SlimeResult, Portal, Death, Traders, Goddess, InMenu, Menu, Town };
  virtual Answer Keys(const PanelKeys& keys) = 0;
  const Rank rank;

 protected:
  explicit KeyedPanel(Rank rank) : rank(rank) { all.push_back(this); }
  ~KeyedPanel() { std::erase(all, this); }
  static void PauseGame(bool on);   // with its music, while a full screen is open

 private:
  friend struct PanelKeys;
  static inline std::vector<KeyedPanel*> all;
};
