// What artifacts give at each level.
#include "hero/artifacts/artifact_manager.h"

using Ability = ArtifactManager::Ability;

// One ability of one artifact, with the rule that turns the artifact's level into a value. The
// rule has two forms, a straight line that may change its slope once, or a list with a value for
// each level. At picks the list whenever it isn't empty, and the other numbers then play no part.
struct Gift {
  // With only kind and each given, the value is simply lv * each: 0.03 at level 4 gives 0.12. That
  // holds below level 1000, the default for from; from there on base and more, both 0, would make
  // the gift 0.
  Gift(Ability kind, float each, int from = 1000, float base = 0, float more = 0)
      : kind(kind), each(each), from(from), base(base), more(more) {}
  // For gifts that don't grow evenly. The list needs at least two numbers in the table: braces
  // around a single one, as in {PowerPlusPer, {1}}, convert more directly to a float, so the other
  // constructor would be chosen and the number read as each.
  Gift(Ability kind, std::vector<float> levels) : kind(kind), levels(std::move(levels)) {}
  Ability kind;
  float each = 0;   // for each level
  // The tenth level is the fixed point whatever from is. GoldenCoin changes at 10 with base 0.4
  // and more 0.05: level 9 gives 9 * 0.04 = 0.36, level 10 gives 0.4 and level 12 gives 0.5.
  // RecoveryLyre changes at 11: level 10 still gives 10 * 30 = 300, and level 11 gives 300 + 60 =
  // 360.
  int from = 0;     // from this level on it is base, and more for each level after the tenth
  // A more of 0 makes base a ceiling: SturdyShield's DecreaseDamagePlusPer reaches 0.2 at level 10
  // and stays there. A from below 10 needs this too, since lv - 10 is negative at first: OddDice
  // holds 0.05 from level 5 on, while a positive more would start it below base.
  float base = 0, more = 0;
  std::vector<float> levels;   // or one value for each level from 1 on, and 0 beyond

  // Works for whatever level it is given and knows nothing of the artifact's highest one. Level 0
  // gives 0 in both forms as long as from is above 0, as it is in the table's straight lines.
  float At(int lv) const {
    // Level 1 is at index 0, hence lv - 1, and the test on both ends keeps the index inside the
    // list. The last value isn't held: BlackDragonTrace4 gives 800 at level 3 and 0 at level 4, so
    // a higher top level needs a longer list.
    if (!levels.empty()) return lv > 0 && lv <= static_cast<int>(levels.size()) ? levels[lv - 1] : 0;
    return lv < from ? static_cast<float>(lv) * each : base + static_cast<float>(lv - 10) * more;
  }
};

// The table is built at the first call and then kept until the program ends, so the reference
// stays valid and later calls cost nothing. GetAbilityValue finds a row by Index(name), so the
// rows must stand in the order of those indexes.
static const std::vector<std::vector<Gift>>& Gifts() {
  using enum ArtifactManager::Ability;
  // Shared by BookOfSoul, MagicBallOfDark and EyeOfDemonDragon, so a change here reaches all
  // three. Levels 1 and 2 give 1, levels 3 and 4 give 2, level 5 gives 3. It has to stand before
  // the table, which copies it while being built.
  static const Gift skillLevels{PlusAllSkillLevel, {1, 1, 2, 2, 3}};
  // The outer braces make a row and each inner pair a gift. A row put in or taken out in the
  // middle would shift each later artifact to its neighbour's gifts, and the compiler wouldn't
  // notice. That is why MagicGlasses keeps an empty row. The order within a row is the order in
  // which GetAbilityValue lists the gifts.
  static const std::vector<std::vector<Gift>> gifts{
      {{MoveSpeedPlusPer, 0.03f}},                                                               // LightFeather
      {{HpPlusValue, 150}, {MpPlusValue, 50}},                                                   // RedFeather
      {{PowerPlusPer, 0.03f}},                                                                   // BlackFeather
      {{DropPlusPer, 0.04f}},                                                                    // WonderfulFeather
      {{ExpPlusPer, 0.1f}},                                                                      // GreenCrystal
      {{NormalAttackPlusPer, 0.05f}},                                                            // YellowCrystal
      {{PowerPlusPer, 0.04f}},                                                                   // RedCrystal
      {{CoolDownTimeMinusPer, 0.02f}},                                                           // BlueCrystal
      {{GoldPlusPer, 0.05f}},                                                                    // GoldenTwig
      {{CriChancePlusPer, 0.02f}},                                                               // RedKey
      {{GoldPlusPer, 0.04f, 10, 0.4f, 0.05f}, {DropPlusPer, 0.02f, 10, 0.2f, 0.01f}},            // GoldenCoin
      {{PowerPlusPer, 0.04f}},                                                                   // RedClaw
      {{MagicResistanceIgnorePlusPer, 0.08f}},                                                   // HaetaeMask
      {{NormalAttackPlusPer, 0.03f}},                                                            // DemonsFang
      {{PowerPlusPer, 0.03f}},                                                                   // DemonsHorn
      {{DefencePlusPer, 0.03f}},                                                                 // DemonsCore
      {{GoldPlusPer, 0.05f}},                                                                    // GoldenCrystal
      {{HpRecoveryValue, 30, 11, 300, 60}, {MpRecoveryValue, 20, 11, 200, 40}},                  // RecoveryLyre
      {{DecreaseDamagePlusPer, 0.02f, 11, 0.2f, 0}, {DefencePlusPer, 0.04f, 11, 0.4f, 0.06f}},   // SturdyShield
      {{MpPlusValue, 50, 11, 500, 200}},                                                         // ManaBracelet
      {{HpPlusValue, 200, 11, 2000, 500}},                                                       // LifeNecklace
      {{CoolDownTimeMinusPer, 0.03f}},                                                           // BlackDragonTrace1
      {{ExpPlusPer, 0.08f}},                                                                     // BlackDragonTrace2
      {{GoldPlusPer, 0.08f}},                                                                    // BlackDragonTrace3
      {{HpPlusValue, {200, 400, 800}}},                                                          // BlackDragonTrace4
      {{DefencePlusPer, 0.1f}},                                                                  // BlackDragonTrace5
      {{PowerPlusPer, 0.1f}},                                                                    // BlackDragonTrace6
      {{MagicResistanceIgnorePlusPer, 0.05f}},                                                   // BlackDragonTrace7
      {{FireSpDamagePlusPer, 0.05f}},                                                            // FireEnergy
      {{IceSpDamagePlusPer, 0.05f}},                                                             // IceEnergy
      {{LightningSpDamagePlusPer, 0.05f}},                                                       // LightningEnergy
      {{NormalSpDamagePlusPer, 0.05f}},                                                          // SoulEnergy
      {{MoveSpeedPlusPer, 0.1f}},                                                                // WingCrystal
      {{HpPlusValue, 500}, {MpPlusValue, 250}},                                                  // MoonCrystal
      {{PowerPlusPer, 0.1f}},                                                                    // MagicStone
      {{MoveSpeedPlusPer, 0.05f}, {CriDamagePlusPer, 0.1f}},                                     // DimensionCube
      {{DecreaseDamagePlusPer, 0.1f}},                                                           // DragonShield
      {},                                                                                        // MagicGlasses
      // CoreOfDarkOverlord
      {{HpPlusPer, 0.05f},
       {NormalAttackPlusPer, 0.08f},
       {MagicAttackPlusPer, 0.08f},
       {CriDamagePlusPer, 0.08f},
       {CoolDownTimeMinusPer, 0.01f}},
      // TreasureOfDeath
      {{DecreaseDamagePlusPer, 0.01f},
       {DefencePlusPer, 0.1f},
       {CriChancePlusPer, 0.01f},
       {CriDamagePlusPer, 0.03f},
       {MagicResistanceIgnorePlusPer, 0.05f}},
      {{CriDamagePlusPer, 0.1f}},                                                           // BlackDragonTrace8
      {{HpPlusPer, 0.03f}},                                                                 // DemonsBone
      {{GoldPlusPer, 0.1f}, {DropPlusPer, 0.05f}},                                          // DragonsFang
      {{PowerPlusPer, 0.07f}, {NormalAttackPlusPer, 0.07f}, {MagicAttackPlusPer, 0.07f}},   // DragonsHorn
      {{HpPlusPer, 0.05f}, {MpPlusPer, 0.05f}, {DefencePlusPer, 0.15f}},                    // DragonsScale
      // DragonsCore
      {{NormalSpDamagePlusPer, 0.06f},
       {FireSpDamagePlusPer, 0.06f},
       {IceSpDamagePlusPer, 0.06f},
       {LightningSpDamagePlusPer, 0.06f},
       {CriDamagePlusPer, 0.06f}},
      {{GoldPlusPer, 0.05f}},                                                                   // GoldenScroll
      {{ExpPlusPer, 0.05f}},                                                                    // ExperienceBook
      {{PowerPlusPer, 0.07f}, {DefencePlusPer, 0.07f}},                                         // BlackDragonTrace9
      {{CriDamagePlusPer, 0.03f}},                                                              // DemonsEmblem
      {{CriChancePlusPer, 0.01f, 5, 0.05f, 0}, {CriDamagePlusPer, 0.02f}},                      // OddDice
      {{DefencePlusPer, 0.1f}, {ExpPlusPer, 0.2f}},                                             // DarknessEye
      {{NormalAttackPlusPer, 0.07f}, {MagicAttackPlusPer, 0.07f}, {CriDamagePlusPer, 0.07f}},   // AncientTriangle
      {{GoldPlusPer, 0.05f}, {DropPlusPer, 0.05f}, {MagicResistanceIgnorePlusPer, 0.03f}},      // CupOfDeath
      // BookOfDeath
      {{NormalAttackPlusPer, 0.04f},
       {NormalSpDamagePlusPer, 0.04f},
       {FireSpDamagePlusPer, 0.04f},
       {IceSpDamagePlusPer, 0.04f},
       {LightningSpDamagePlusPer, 0.04f}},
      // CrownOfDeath
      {{PowerPlusPer, 0.04f}, {DefencePlusPer, 0.04f}, {GoldPlusPer, 0.04f}, {DropPlusPer, 0.04f}, {MagicResistanceIgnorePlusPer, 0.04f}},
      // CupOfDarkOverLord
      {{HpPlusValue, 2000}, {MpPlusValue, 1000}, {HpPlusPer, 0.05f}, {MpPlusPer, 0.05f}, {HpRecoveryValue, 400}, {MpRecoveryValue, 150}},
      // FeatherOfDarkOverLord
      {{HpPlusPer, 0.03f},
       {MpPlusPer, 0.03f},
       {PowerPlusPer, 0.07f},
       {DefencePlusPer, 0.07f},
       {AttackSpeedPlusPer, 0.03f},
       {MoveSpeedPlusPer, 0.03f}},
      {{MagicAttackPlusPer, 0.03f}},                                                                              // DemonsBrightHorn
      {{DefencePlusPer, 0.2f}, {ExpPlusPer, 0.1f}, {GoldPlusPer, 0.05f}, {PlusAllSkillLevel, {0, 0, 0, 0, 1}}},   // AncientTreasure
      {{HpPlusValue, 3000}, {HpPlusPer, 0.1f}, {HpRecoveryValue, 1000}, {PowerPlusPer, 0.05f}},                   // BloodCrystal
      // HornOfDarkOverlord
      {{NormalAttackPlusPer, 0.1f},
       {NormalSpDamagePlusPer, 0.05f},
       {FireSpDamagePlusPer, 0.05f},
       {IceSpDamagePlusPer, 0.05f},
       {LightningSpDamagePlusPer, 0.05f}},
      {{MpPlusPer, 0.05f}, skillLevels},                                 // BookOfSoul
      {{PlusAllSkillLevel, {1, 1, 2}}, {MpPlusPer, {0, 0.1f, 0.15f}}},   // BlackDragonTrace10
      // AncientOfMask
      {{HpPlusPer, 0.05f}, {MpPlusPer, 0.05f}, {HpRecoveryValue, 2000}, {MpRecoveryValue, 2000}, {DecreaseMp, 0.02f}},
      {{PowerPlusPer, 0.05f}, {DefencePlusPer, 0.05f}, {CriDamagePlusPer, 0.1f}},                   // EyeOfDeath
      {{NormalAttackPlusPer, 0.1f}, {MagicAttackPlusPer, 0.1f}},                                    // SoulOfDarkOverLord
      {{DecreaseMp, 0.01f}, skillLevels},                                                           // MagicBallOfDark
      {{DefencePlusPer, 0.15f}, {ExpPlusPer, 0.15f}, {GoldPlusPer, 0.15f}, {DropPlusPer, 0.05f}},   // BlackDragonTrace11
      // AncientJewel
      {{GoldPlusPer, 0.07f},
       {DropPlusPer, 0.01f},
       {HpPlusPer, 0.07f},
       {MpPlusPer, 0.07f},
       {HpRecoveryValue, 6000},
       {MpRecoveryValue, 4000}},
      {{PowerPlusPer, 0.04f}, {NormalAttackPlusPer, 0.1f}, {MagicAttackPlusPer, 0.1f}},   // RuneOfDeath
      // EyeOfDarkOverLord
      {{NormalSpDamagePlusPer, 0.08f}, {FireSpDamagePlusPer, 0.08f}, {IceSpDamagePlusPer, 0.08f}, {LightningSpDamagePlusPer, 0.08f}},
      {{HpPlusPer, 0.06f}, {MpPlusPer, 0.06f}, {DecreaseMp, 0.01f}, skillLevels},   // EyeOfDemonDragon
      {{ExpPlusPer, 0.2f}, {CriChancePlusPer, 0.01f}, {CriDamagePlusPer, 0.1f}},    // BlackDragonTrace12
      {{ExpPlusPer, 0.05f}},                                                        // SlimeArtifact00
      {{ExpPlusPer, 0.08f}},                                                        // SlimeArtifact01
      {{DefencePlusPer, 0.05f}},                                                    // SlimeArtifact02
      {{PowerPlusPer, 0.05f}},                                                      // SlimeArtifact03
      {{HpPlusPer, 0.06f}},                                                         // SlimeArtifact04
      {{MpPlusPer, 0.06f}},                                                         // SlimeArtifact05
      {{CriChancePlusPer, 0.01f}},                                                  // SlimeArtifact06
      {{CriDamagePlusPer, 0.07f}},                                                  // SlimeArtifact07
      {{CoolDownTimeMinusPer, 0.01f}},                                              // SlimeArtifact08
      {{DecreaseMp, 0.01f}},                                                        // SlimeArtifact09
      {{MagicAttackPlusPer, 0.07f}},                                                // SlimeArtifact10
      // SlimeArtifact11
      {{FireSpDamagePlusPer, 0.06f}, {IceSpDamagePlusPer, 0.06f}, {LightningSpDamagePlusPer, 0.06f}, {NormalSpDamagePlusPer, 0.06f}},
      {{MoveSpeedPlusPer, 0.1f}},                                        // SlimeArtifact12
      {{HpPlusPer, 0.1f}, {MpPlusPer, 0.1f}},                            // SlimeArtifact13
      {{PowerPlusPer, 0.1f}, {DefencePlusPer, 0.1f}},                    // SlimeArtifact14
      {{ExpPlusPer, 0.1f}, {GoldPlusPer, 0.1f}, {DropPlusPer, 0.01f}},   // SlimeArtifact15
  };
  return gifts;
}

// Has three kinds of answer: nothing at all for a negative level, an empty list for an unknown
// artifact or one without gifts, and otherwise the gifts with their values at lv. The level is the
// caller's choice and isn't compared with the one the player has, so values of a level not yet
// reached can be asked for too.
std::optional<std::vector<ArtifactManager::ArtifactAbilInfo>> ArtifactManager::GetAbilityValue(ArtifactName name, int lv) {
  // Tested before the name, so a negative level gives nullopt even for an unknown artifact. Level
  // 0 goes through: LightFeather then lists MoveSpeedPlusPer with 0.
  if (lv < 0) return std::nullopt;
  std::vector<ArtifactAbilInfo> list;
  // Must come before the table is indexed, because operator[] on a vector doesn't check its range.
  if (!Exists(Index(name))) return list;
  // BlackDragonTrace10 lists only PlusAllSkillLevel at level 1, and MpPlusPer joins it with 0.1 at
  // level 2. The others keep their zeros: AncientTreasure has four entries at level 1, the last of
  // them 0. So the length of a list can depend on the level for this one artifact.
  bool grows = name == ArtifactName::BlackDragonTrace10;   // it shows a gift only once it has it
  for (const Gift& gift : Gifts()[Index(name)])
    if (float value = gift.At(lv); value > 0 || !grows) list.push_back({gift.kind, value});
  // An empty list still fills the optional, so callers have to tell it from nullopt.
  return list;
}
