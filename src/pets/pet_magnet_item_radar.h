// Draws things on the floor to a pet.
#pragma once
#include "platform/bodies/collider.h"

class PetMagnetItemRadar : public Component {
 public:
  void ResetTriggerCollider() { Get<Collider>()->Rearm(); }

 private:
  void TriggerEnter(Collider& other) override;
};
