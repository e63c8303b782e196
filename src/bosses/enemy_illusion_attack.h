// What runs or flies straight on: an image of a boss, a spear, a ball, a sword. It hurts each once. With a child "WallChk" walls end
// its way, else nothing does; with "Flight" and "EndEffect" its end is seen.
#pragma once
#include "hero/arrows/hits.h"

class EnemyIllusionAttack : public Component {
 public:
  // ---- from content
  float waits = 0, back = 0;       // seconds until it runs; how fast it draws back meanwhile
  float speed = 24, runs = 1.2f;   // cells a second, seconds
  float hurries = 0;               // up to this share faster, by chance
  float push = 1800;               // of a hit
  float allyShare = 1;             // of it, for the hero's ally
  bool forcePush = true;           // a hit interrupts the hero
  bool pierces = true;             // else its first hit ends it
  bool turns = false;              // along its way; else it is mirrored
  void SetAttack(BigInt dam, vec2 direction);
  void Drift(vec2 velocity, float seconds);   // harmless, before its attack
  void SetTargeting();                        // also before it: points at the hero, its child "Aim" is seen

 private:
  void TriggerEnter(Collider& other) override;
  Routine DriftRoutine(vec2 velocity, float seconds);
  Routine TargetingRoutine();
  Routine AttackRoutine();
  Routine AttackEndRoutine();
  void AttackEndFunc();
  void Arm(bool on);
  void ShowFlight(bool flies);
  BigInt damage;
  vec2 direcVec{0};
  bool attackIng = false;
  HitList attackedColList;
};
