// Beside a part of the HUD: while the hero, a boss, a monster that attacks or the open way up is under it, it is faint. Beside all of the
// HUD: it leaves while a screen is open that takes all the room.
#pragma once
#include "platform/widgets/widget.h"

class MakesWay : public Component {
 public:
  float faint = 0.33f;           // how much of it is seen then; what must still be read needs more
  std::vector<std::string> to;   // the screens that take all the room

 private:
  void Wake() override;
  void Frame() override;
  bool Hides(const Object& who, float tall) const;
  bool HidesTheWayOn() const;
  bool HidesFight() const;
  bool HasNoRoom() const;

  Ref<Widget> part;
  float whole = 1;   // its own opacity
  int steps = 0;
  bool hides = false;
};
