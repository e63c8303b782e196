// The passive skill tree: 29 skills in three presets, one point per hero level above 1. Every preset has all the points.
#pragma once
#include <array>
#include <string>
#include "platform/objects/component.h"
#include "platform/objects/enum_names.h"

// The names are text keys and part of the save keys.
NAMED_ENUM(CharSkill, MoveSpeedUp, AttackSpeedUp, PiercingUp, CriticalUp, AttackDistanceUp, SecondChance, Resurrection, SixShot, MultiShot,
           Dash, DashCooldownTime, DashAccumNum, Evasion, EvasionAttack, DashDistance, TimeOfArcher, MpUp, MpRecovery, DecreaseSkillMp,
           IncreaseSkillDamage, DecreaseSkillDelay, SupportOrb, ManaVestige, ManaWave, DamagePerUp, DefencePerUp, HpPerUp, MpPerUp,
           AllSkillUp, End);

class CharSkillManager : public Component {
 public:
  using CharSkill = ::CharSkill;
  static constexpr int charSkillTypeNum = 29, maxPresetNum = 3;

  // ---- the current preset (char_skill_manager.cpp)
  int GetCharSkillLv(CharSkill cs) const;
  int GetHaveCharSkillPoint() const { return Now().have; }
  int GetNowCharSkillPreset() const { return nowCharSkillPreset; }
  int GetNeadsSkillPoint(CharSkill cs) const;   // what the next level costs
  bool SkillLevelIsMax(CharSkill cs) const;
  int GetNeededHeroLevel(CharSkill cs) const;   // for the next level
  enum UpgradeStatus { Never, Locked, TooFewPoints, Possible };
  UpgradeStatus CheckUpgradeSkillStatus(CharSkill cs) const;
  bool UpgradeCharSkill(CharSkill cs);
  bool ChangePreset(int n);
  void ResetAllCharSkills();
  void LevelUpSetSkillPoint();
  void SetInfoWithCloud();

  // ---- what a skill does and says (char_skill_effects.cpp)
  void ResetCharSkillAbility(CharSkill cs);   // whoever owns the number that it feeds computes it again
  std::string GetCharSkillTitle(CharSkill cs, bool viewLv) const;
  std::string GetCharSkillMent(CharSkill cs) const;

  std::array<int, 4> skillArea{8, 15, 23, 28};   // the last skill of each of the four sets
  int nowCharSkillPreset = 0;

 private:
  struct Preset {
    std::array<int, charSkillTypeNum> lv{};
    int use = 0, have = 0;   // points
  };
  void Start() override;
  Routine OneFrameLater();
  const Preset& Now() const { return presets.at(nowCharSkillPreset); }
  void Load(int n);
  void Empty(int n);
  bool AddsUp(const Preset& preset) const;
  void ApplyNow();
  void SavePoints(int n) const;
  int ShownLevel(CharSkill cs) const;
  static int MaxLevel(CharSkill cs);
  bool WaitsForTheHero(CharSkill cs) const;   // each further level asks for a higher one of his

  std::array<Preset, maxPresetNum> presets;
};
