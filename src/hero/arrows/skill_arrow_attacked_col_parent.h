// The hit list that the arrows of one cast share, so that a monster takes only so many of them.
#pragma once
#include "platform/bodies/collider.h"

class SkillArrowAttackedColParent : public Component {
 public:
  struct ChainMonster {
    Ref<Collider> col;
    int num = 0;
  };
  std::vector<ChainMonster> chainMonsterList;
  int maxChainNum = 1;

  void SetAttack() { chainMonsterList.clear(); }   // a new cast
  bool Add(Collider& hitBox) {                     // false: it has taken enough
    for (auto& hit : chainMonsterList)
      if (hit.col.get() == &hitBox) return hit.num < maxChainNum && ++hit.num;
    chainMonsterList.push_back({&hitBox, 1});
    return true;
  }
};
