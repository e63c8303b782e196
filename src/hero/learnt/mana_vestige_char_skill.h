// A mana vestige: springs out behind the hero, curves back and chases the nearest monster. EffectManager activates it.
#pragma once
#include "hero/arrows/hits.h"

class ManaVestigeCharSkill : public Component {
 public:
  void SetManaVestige();   // hides itself at once when no monster is near

 private:
  void TriggerEnter(Collider& other) override;
  Routine MoveToTarget(Ref<Object> target);
  Routine EndRoutine();
  void SetColliders(bool on);
};
