// A place where a boss strikes: it warns, hurts for a moment, and fades. Content gives the seconds.
#pragma once
#include <memory>
#include "hero/arrows/hits.h"
#include "platform/drawing/danger.h"

class EnemyHitArea : public Component {
 public:
  float warn = 0.45f, hurts = 0.15f, fade = 0.8f;
  float frozenTime = -1;   // of the hero; -1 not at all
  float pushesAway = 0;    // a force away from its middle, instead of the one it is given; below 0 towards it
  float allyShare = 1;     // of it, for the hero's ally
  // ---- whom this cast has already hurt
  float again = 0;       // every so many seconds it hurts him anew if he is in it; 0 not
  float rests = 0;       // the same, counted from its last hit
  float pulse = 0;       // every so many seconds it only pushes him
  bool shoves = false;   // it pushes him when he comes into it or into another area of the cast
  // Its shape while it hurts, in even steps: radius (of a box its width), and how far ahead its middle lies.
  std::vector<vec2> grows;
  // struck: whom this cast has already hurt, where its areas share that.
  void SetAttack(BigInt dam, vec2 push, std::shared_ptr<HitList> struck = nullptr);
  void Foretell(float seconds);   // shows all that it will strike, earlier than SetAttack does. Without that it goes again

 private:
  void Disable() override;
  virtual void Sound();   // as it strikes
  void TriggerEnter(Collider& other) override;
  void Grow(float share);
  vec2 Rear() const;   // from where it is last to where it begins, if it moves ahead as it grows
  void Warn(float seconds);
  DangerKind Kind() const;
  Routine ForetoldRoutine(float seconds);
  Routine AttackRoutine();
  Routine RestRoutine();
  BigInt damage;
  vec2 attackDir{0};
  std::shared_ptr<HitList> attackedColList;
};

// A beam out of a portal. Twelve strike together, so they share the ring of the enemies' sounds.
class EnemyPortalLazer : public EnemyHitArea {
  void Sound() override;
};
