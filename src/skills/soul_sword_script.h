// A spectral sword: hangs behind the hero, then dashes through everybody between its start and far behind its target.
#pragma once
#include "hero/arrows/hits.h"

class SoulSwordScript : public Component {
 public:
  bool readyOk = false;   // it hangs and can be sent
  void Hang(Object& parent, vec2 place);
  void AttackOn(vec2 start, vec2 dir);   // it hides itself when it is done

 private:
  Routine HangRoutine();
  Routine AttackRoutine(vec2 start, vec2 dir);
  void TriggerEnter(Collider& other) override;
  vec2 direc{0};
  HitList attackedColList;
};
