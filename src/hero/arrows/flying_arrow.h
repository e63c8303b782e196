// An arrow in flight: drawn back for a moment, then fast and slowly slower, until it ends at a wall or after its time. Grazing a
// wall once doesn't end it: only a second touch within 0.2 s does. It hides itself when it is done.
#pragma once
#include "hero/arrows/hits.h"
#include "hero/arrows/skill_arrow_attacked_col_parent.h"

class FlyingArrow : public Component {
 public:
  void SetColParent(Ref<SkillArrowAttackedColParent> parent) { colParent = parent; }   // hits that it shares with others

 protected:
  struct Flight {
    float drift, speed;        // while the string is drawn; then, half a unit less every 0.07 s
    int steps;                 // of 0.07 s
    float hidesAfter;          // its end
    bool wallsLater = false;   // it feels them only once the string is let go
  };
  void Launch(vec2 direc, Flight flight);                              // a longer direction makes it faster
  void EndFlight(int effectDelay) { AttackEndRoutine(effectDelay); }   // physics steps until its end shows
  virtual void Hit(Collider& hitBox, Enemy& monster) = 0;              // a living monster that it hasn't hit yet
  virtual bool CanHit() const { return true; }

  vec2 direcVec{0};

 private:
  void TriggerEnter(Collider& other) override;
  Routine MoveRoutine();
  Routine AttackEndRoutine(int effectDelay);
  void SetColliders(bool hit, bool firstWall, bool secondWall);

  Flight flight{};
  HitList attackedColList;
  Ref<SkillArrowAttackedColParent> colParent;
};
