// What everything that the hero's side throws at monsters has in common.
#pragma once
#include <algorithm>
#include "hero/enemy.h"
#include "platform/bodies/collider.h"

inline Ref<Enemy> LivingMonster(Collider& hitBox) {   // none for anything but the hit box of a living monster
  if (!hitBox.Tagged("MonsterHitBox")) return nullptr;
  auto monster = hitBox.GetInParents<Enemy>();
  return monster && monster->isAlive ? monster : nullptr;
}

class HitList {   // each hit box once
 public:
  bool Add(Collider& hitBox) {   // false: it was in
    Ref<Collider> hit = &hitBox;
    if (std::find(hits.begin(), hits.end(), hit) != hits.end()) return false;
    hits.push_back(hit);
    return true;
  }
  void Clear() { hits.clear(); }

 private:
  std::vector<Ref<Collider>> hits;
};

vec2 TurnTowards(Object& arrow, vec2 place, float degrees);   // by so much; returns its new way

// ---- walls. Grazing one doesn't end a flight: only a second touch within 0.2 s does.
void SetWallChecks(Component& arrow, bool first, bool second);
Routine DoubleWallChkRoutine(Component& arrow);
void LeaveWall(Object& arrow, vec2 way);   // which it flew: by the time a wall counts, a fast one is deep in it
