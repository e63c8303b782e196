// The 37 weapon skills: their numbers, how these grow with the level, and their texts.
#include "core/numbers.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/bag/equipment_manager.h"
#include "hero/learnt/skill_manager.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

const SkillManager::SkillInfo& SkillManager::InfoOf(int skill) {
  using enum Element;
  static constexpr SkillInfo skills[skillMaxNum] = {
      {},
      {7, 3.2f, 1.25f, 6, 2, Soul, true},          // DoubleShot
      {6, 4.5f, 3.9f, 15, 1, Soul, false},         // MultiShot
      {6, 3.8f, 2.1f, 15, 1, Soul, true},          // ThreeShot
      {6, 4.8f, 2.5f, 20, 4, Soul, false},         // BounceArrow
      {6, 5, 5.8f, 18, 1, Soul, false},            // ShotgunShot
      {6, 5.5f, 6.5f, 24, 1, Soul, false},         // GreenBigShot
      {6, 6.5f, 9.8f, 36, 1, Soul, false},         // PushBigShot
      {6, 6, 6.6f, 26, 1, Soul, false},            // PurpleWaveShot
      {6, 6.5f, 9.2f, 36, 1, Soul, false},         // GreenWaveShot
      {6, 6, 8.2f, 31, 1, Fire, true},             // FireArrowJr
      {6, 7, 12.2f, 45, 1, Fire, true},            // FireArrow
      {6, 6, 7.6f, 31, 1, Ice, true},              // IceArrowJr
      {6, 7, 11.2f, 45, 1, Ice, true},             // IceArrow
      {9, 9, 3.2f, 34, 4, Fire, false},            // ThreeMultiFireShot
      {9, 11, 3.2f, 52, 6, Fire, false},           // FiveMultiFireShot
      {6, 7, 4.7f, 36, 2, Lightning, false},       // LightningStormShot
      {5, 8.5f, 16.5f, 50, 1, Lightning, false},   // LightningSniperShot
      {10, 7, 4.6f, 34, 2, Lightning, true},       // ChainLightningShotJr
      {10, 9, 4.6f, 52, 3, Lightning, true},       // ChainLightningShot
      {6, 9, 11.5f, 42, 1, Ice, false},            // PowerBlueShot
      {6, 10.5f, 14.5f, 50, 1, Soul, false},       // PowerLightShot
      {6, 10, 10, 48, 5, Fire, false},             // ThreeFireShot
      {6, 11.5f, 8.6f, 50, 1, Fire, false},        // FlameFloorArrow
      {6, 8.5f, 11, 41, 1, Fire, false},           // BombFireArrow
      {6, 8.5f, 10, 41, 1, Ice, false},            // IceFlowerArrow
      {6, 11.5f, 6.6f, 48, 2, Fire, false},        // FireRainShot
      {6, 11.5f, 6.3f, 48, 2, Ice, false},         // IceRainShot
      {6, 12, 4.65f, 47, 3, Soul, false},          // LightImpactArrow
      {7, 12.5f, 4.9f, 52, 3, Soul, false},        // MultiBounceShot
      {7, 9.5f, 11, 44, 1, Lightning, true},       // DragonLightningShot
      {8, 15, 5.1f, 52, 3, Soul, false},           // MirrorBowMan
      {7, 17, 5.6f, 52, 3, Fire, false},           // FireDropShot
      {7, 15, 3, 51, 3, Lightning, false},         // LightningFiveShot
      {9, 19, 3, 50, 5, Ice, false},               // BigIceThrowArrow
      {8, 19.5f, 4.5f, 52, 3, Soul, false},        // StarDropShot
      {6, 18, 14, 52, 1, Soul, false},             // PamaArrow
      {12, 9.5f, 12, 50, 1, Ice, false},           // ChristmasShot
  };
  return skills[skill > 0 && skill < skillMaxNum ? skill : 0];
}

// Multiplied up step by step in single precision: the players' numbers come from that.
template <size_t N> static std::array<float, N> PowersOf(float factor) {
  std::array<float, N> powers{1};
  for (size_t i = 1; i < N; ++i) powers[i] = powers[i - 1] * factor;
  return powers;
}
float SkillManager::DamageAt(int skill, int skillLv) {
  static const auto growth = PowersOf<170>(1.06f);
  return InfoOf(skill).damageMul * growth[std::clamp<int>(skillLv, 0, growth.size() - 1)];
}
int SkillManager::ManaAt(int skill, int skillLv) {
  static const auto growth = PowersOf<150>(1.09f);
  return static_cast<int>(RoundHalfEven(growth[std::clamp<int>(skillLv, 0, growth.size() - 1)] * InfoOf(skill).neadsMp));
}

std::string SkillManager::GetSkillElemental(int skill) const {
  static constexpr const char* names[] = {"Soul", "Fire", "Ice", "Lightning"};
  return names[static_cast<int>(InfoOf(skill).element)];
}
int SkillManager::GetEquipmentSkUpWithElemental(int skill) const {
  auto& equipment = the<EquipmentManager>();
  if (skill < 1 || skill >= skillMaxNum) return equipment.allSkUp;
  const int ups[] = {equipment.normalSkUp, equipment.fireSkUp, equipment.iceSkUp, equipment.lightningSkUp};
  return ups[static_cast<int>(InfoOf(skill).element)] + equipment.allSkUp;
}
float SkillManager::GetArtifactDamageMul(int skill) const {
  auto& artifacts = the<ArtifactManager>();
  if (skill < 1 || skill >= skillMaxNum) return 1;
  const float sums[] = {artifacts.amountNormalSpDamagePlusPer, artifacts.amountFireSpDamagePlusPer, artifacts.amountIceSpDamagePlusPer,
                        artifacts.amountLightningSpDamagePlusPer};
  return 1 + sums[static_cast<int>(InfoOf(skill).element)];
}

std::string SkillManager::GetSkillName(int skill) const {
  if (skill < 1 || skill >= skillMaxNum) return "???";
  return Say("Skill", NameOf(static_cast<SkillName>(skill)));
}
std::string SkillManager::GetSkillContents(int skill, int skillLv) const {
  const SkillInfo& info = InfoOf(skill);
  std::string damage = Say("Informations", "ATK") + " : " + Grouped(RoundHalfEven(DamageAt(skill, skillLv) * 100)) + "%";
  if (skill == static_cast<int>(SkillName::FlameFloorArrow)) {
    damage += " + " + Say("Skill", "FireDot");
  } else if (info.attackCnt > 1) {
    damage += " x " + Filled(Say("Skill", "MaxTimes"), "TARGET0", std::to_string(info.attackCnt));
  }
  return damage + "\n" + Say("Skill", "UseMP") + " : " + std::to_string(ManaAt(skill, skillLv)) + "\n" + Say("Skill", "Cooldown") + " : " +
         Fixed(info.delayBase, 1);
}
