// A wave around the hero that may answer a hit on him. It hides itself when it is done.
#pragma once
#include "hero/arrows/hits.h"

class ManaWaveCharSkill : public Component {
 public:
  void SetManaWave() { ManaWaveRoutine(); }

 protected:
  struct Kind {
    float push;
    int shake;
  };
  explicit ManaWaveCharSkill(Kind kind) : kind(kind) {}
  virtual BigInt Damage() const;
  void TriggerEnter(Collider& other) override;

 public:
  ManaWaveCharSkill() : ManaWaveCharSkill({2800, 1}) {}

 private:
  Routine ManaWaveRoutine();
  Kind kind;
};
