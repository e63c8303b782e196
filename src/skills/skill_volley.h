// Skills that shoot several straight arrows from the bow: children "0", "1", ... of their template.
#pragma once
#include "hero/learnt/skill_base.h"

class SkillVolley : public SkillBase {
 protected:
  explicit SkillVolley(int arrowNum, float protects = 0.32f) : arrowNum(arrowNum) { this->protects = protects; }
  void Wake() override;
  void Reset() override;
  void Place(int i, vec2 place, float angle);   // shown, but not yet shot
  void Shoot(int i, vec2 direction);
  void PlaySound(float pitch = 1);
  int arrowNum;
};

class SkillDoubleShot : public SkillVolley {
 public:
  SkillDoubleShot() : SkillVolley(2, 0.25f) {}

 private:
  Routine AttackRoutine() override;
};
class SkillMultiShot : public SkillVolley {   // a fan whose arrows share their hits
 public:
  SkillMultiShot() : SkillVolley(5, 0.25f) {}

 private:
  Routine AttackRoutine() override;
};
class SkillThreeShot : public SkillVolley {   // each arrow is aimed anew
 public:
  SkillThreeShot() : SkillVolley(3) {}

 private:
  Routine AttackRoutine() override;
};
class SkillThreeFireShot : public SkillVolley {   // side by side
 public:
  SkillThreeFireShot() : SkillVolley(5) {}

 private:
  Routine AttackRoutine() override;
};
