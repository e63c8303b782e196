// The weapon skills: what each kind is, and the three slots that cast the skills of the worn weapons.
#pragma once
#include <array>
#include <string>
#include "hero/learnt/element_bonus.h"
#include "items/skill_names.h"
#include "platform/widgets/widget.h"

class SkillBase;

class SkillManager : public Component {
 public:
  using SkillName = ::SkillName;
  static constexpr int skillMaxNum = static_cast<int>(SkillName::End), slotNum = 3;

  struct SkillInfo {
    SkillName skill = SkillName::None;
    int poolNum = 0, hitNum = 0;          // copies of its shot object in a slot, and of its hit effect
    float delayBase = 0, damageMul = 0;   // cool-down in seconds; damage as a factor of the hero's skill power
    int neadsMp = 0, attackCnt = 0;       // attackCnt: the hits that its text names
    Element element = Element::Soul;
    bool aims = false;   // at the nearest monster, until the player chooses otherwise
  };

  // ---- the slots (skill_manager.cpp)
  void SetSkill(int sk);   // slot 0 to 2 takes the skill of its weapon
  void UnsetSkillAndEffects(int sk, bool imgSet);
  void ResetSkillLevels(int sk);
  void AllResetSkillLevels();
  void ResetTargetOn(int sk);
  void UseSkill(int sk);
  bool CheckSkillDelayZero(int sk) const { return skillSet.at(sk).delayCount <= 0; }
  bool GetSkillPossible(int sk) const { return skillSet.at(sk).nowSkill != SkillName::None; }
  void SetDecreaseSkillDelay();
  float GetDecreaseSkillDelay() const { return decreaseSkillDelay; }
  void DisableSkills();   // the hero died
  void StageChangeDisableSkills();
  void KeyboardSet();
  void SetSkillImage(int sk);

  // ---- the catalogue (skill_catalogue.cpp)
  static bool IsSkill(SkillName skill) { return skill > SkillName::None && skill < SkillName::End; }   // a damaged save may hold anything
  static const SkillInfo& InfoOf(SkillName skill);                                                     // all zero for what is no skill
  std::string GetSkillElemental(SkillName skill) const;   // "Fire", "Ice", "Lightning" or "Soul"
  int GetEquipmentSkUpWithElemental(SkillName skill) const;
  float GetArtifactDamageMul(SkillName skill) const;
  std::string GetSkillName(SkillName skill) const;
  std::string GetSkillContents(SkillName skill, int skillLv) const;

 private:
  struct SkillSet {
    std::vector<Ref<SkillBase>> skills;   // copies of its shot object
    SkillName nowSkill = SkillName::None;
    int neadsMp = 0;
    float delayCount = 0, damageMul = 0;
    Ref<Object> button;
    Ref<Text> delayTx;
    Ref<Image> delayImg;
  };
  void Wake() override;
  void Start() override;
  static float DamageAt(SkillName skill, int skillLv);   // level 0 is the first
  static int ManaAt(SkillName skill, int skillLv);
  bool Cast(int sk);
  float FullDelay(const SkillSet& set) const;
  void StartDelay(SkillSet& set);
  void ShowDelay(SkillSet& set);
  Routine SkillDelayCounter();

  std::array<SkillSet, slotNum> skillSet;
  float decreaseSkillDelay = 0;
  double refusedAt = -1;
};
