// Artifacts: what their abilities add up to, read directly by whoever it concerns.
#pragma once
#include "platform/component.h"

class ArtifactManager : public Component {
 public:
  int GetAmountPlusAllSkillLevel() const;
  bool GetUpgradePossibleArtifact() const;
  int GetMagicGlassesLevel() const;                       // from 1 on they show more of a floor's map

  float amountHpPlusValue = 0, amountHpPlusPer = 0, amountMpPlusValue = 0, amountMpPlusPer = 0, amountPowerPlusValue = 0;
  float amountPowerPlusPer = 0, amountNormalAttackPlusPer = 0, amountMagicAttackPlusPer = 0, amountCriChancePlusPer = 0;
  float amountCriDamagePlusPer = 0, amountCoolDownTimeMinusPer = 0, amountDecreaseMpPer = 0, amountDefencePlusPer = 0;
  float amountDecreaseDamagePlusPer = 0, amountHpRecoveryPlusValue = 0, amountMpRecoveryPlusValue = 0;
  float amountMoveSpeedPlusPer = 0, amountAttackSpeedPlusPer = 0, amountExpPlusPer = 0, amountGoldPlusPer = 0;
  float amountDropPlusPer = 0, amountNormalSpDamagePlusPer = 0, amountFireSpDamagePlusPer = 0, amountIceSpDamagePlusPer = 0;
  float amountLightningSpDamagePlusPer = 0, amountMagicResistanceIgnorePlusPer = 0, amountPlusAllSkillLevel = 0;
};
