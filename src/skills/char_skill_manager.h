// The passive skill tree: 29 skills in three presets, one point per hero level above 1.
#pragma once
#include <array>
#include <string>
#include "platform/component.h"
#include "platform/enum_names.h"

// The names are text keys and part of the save keys.
NAMED_ENUM(CharSkill, MoveSpeedUp, AttackSpeedUp, PiercingUp, CriticalUp, AttackDistanceUp, SecondChance, Resurrection, SixShot,
           MultiShot, Dash, DashCooldownTime, DashAccumNum, Evasion, EvasionAttack, DashDistance, TimeOfArcher, MpUp, MpRecovery,
           DecreaseSkillMp, IncreaseSkillDamage, DecreaseSkillDelay, SupportOrb, ManaVestige, ManaWave, DamagePerUp, DefencePerUp,
           HpPerUp, MpPerUp, AllSkillUp, End);

class CharSkillManager : public Component {
 public:
  using CharSkill = ::CharSkill;
  static constexpr int charSkillTypeNum = 29, maxPresetNum = 3;

  int GetCharSkillLv(CharSkill cs) const;                 // in the current preset
  int GetHaveCharSkillPoint() const;
  int GetNowCharSkillPreset() const { return nowCharSkillPreset; }
  int GetNeadsSkillPoint(CharSkill cs) const;             // what the next level costs
  bool SkillLevelIsMax(CharSkill cs) const;
  int CheckUpgradeSkillStatus(CharSkill cs) const;        // 0 never, 1 locked, 2 too few points, 3 can be raised
  bool UpgradeCharSkill(CharSkill cs);
  bool ChangePreset(int n);
  void ResetAllCharSkills();
  void LevelUpSetSkillPoint();
  void SetInfoWithCloud();
  void ResetCharSkillAbility(CharSkill cs);
  std::string GetCharSkillTitle(CharSkill cs, bool viewLv) const;
  std::string GetCharSkillMent(CharSkill cs) const;

  std::array<int, 4> skillArea{8, 15, 23, 28};            // the last skill of each of the four sets
  int nowCharSkillPreset = 0;
};
