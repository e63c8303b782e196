// The weapon skills: what each of the 37 kinds is, and the three slots that cast the skills of the worn weapons.
#pragma once
#include <string>
#include "platform/component.h"
#include "platform/enum_names.h"

// The same number is an item's skill option. The name without "Up" names its template, hit effect and icon; the name is its text key.
NAMED_ENUM(SkillName, None, DoubleShot, MultiShot, ThreeShot, BounceArrow, ShotgunShot, GreenBigShot, PushBigShot, PurpleWaveShot,
           GreenWaveShot, FireArrowJr, FireArrow, IceArrowJr, IceArrow, ThreeMultiFireShot, FiveMultiFireShot, LightningStormShot,
           LightningSniperShot, ChainLightningShotJr, ChainLightningShot, PowerBlueShot, PowerLightShot, ThreeFireShot,
           FlameFloorArrow, BombFireArrow, IceFlowerArrow, FireRainShot, IceRainShot, LightImpactArrow, MultiBounceShot,
           DragonLightningShot, MirrorBowMan, FireDropShot, LightningFiveShot, BigIceThrowArrow, StarDropShot, PamaArrow,
           ChristmasShot, End);

class SkillManager : public Component {
 public:
  using SkillName = ::SkillName;
  static constexpr int skillMaxNum = 38;

  void SetSkill(int sk);                                  // slot 0 to 2 takes the skill of its weapon
  void UnsetSkillAndEffects(int sk, bool imgSet);
  void ResetSkillLevels(int sk);
  void AllResetSkillLevels();
  void ResetTargetOn(int sk);
  void UseSkill(int sk);
  bool CheckSkillDelayZero(int sk) const;
  bool GetSkillPossible(int sk) const;
  void SetDecreaseSkillDelay();
  float GetDecreaseSkillDelay() const;
  void DisableSkills();
  void StageChangeDisableSkills();
  void KeyboardSet();
  void SetSkillImage(int sk);

  std::string GetSkillElemental(int skill) const;         // "Fire", "Ice", "Lightning" or "Soul"
  int GetEquipmentSkUpWithElemental(int skill) const;
  float GetArtifactDamageMul(int skill) const;
  std::string GetSkillName(int skill) const;
  std::string GetSkillContents(int skill, int skillLv) const;
};
