// The 90 artifacts: their levels, what they add up to, and what each next level costs. Whoever a sum concerns reads it directly.
#pragma once
#include <array>
#include <optional>
#include <vector>
#include "items/item_codes.h"
#include "platform/objects/component.h"

NAMED_ENUM(ArtifactName, LightFeather, RedFeather, BlackFeather, WonderfulFeather, GreenCrystal, YellowCrystal, RedCrystal, BlueCrystal,
           GoldenTwig, RedKey, GoldenCoin, RedClaw, HaetaeMask, DemonsFang, DemonsHorn, DemonsCore, GoldenCrystal, RecoveryLyre,
           SturdyShield, ManaBracelet, LifeNecklace, BlackDragonTrace1, BlackDragonTrace2, BlackDragonTrace3, BlackDragonTrace4,
           BlackDragonTrace5, BlackDragonTrace6, BlackDragonTrace7, FireEnergy, IceEnergy, LightningEnergy, SoulEnergy, WingCrystal,
           MoonCrystal, MagicStone, DimensionCube, DragonShield, MagicGlasses, CoreOfDarkOverlord, TreasureOfDeath, BlackDragonTrace8,
           DemonsBone, DragonsFang, DragonsHorn, DragonsScale, DragonsCore, GoldenScroll, ExperienceBook, BlackDragonTrace9, DemonsEmblem,
           OddDice, DarknessEye, AncientTriangle, CupOfDeath, BookOfDeath, CrownOfDeath, CupOfDarkOverLord, FeatherOfDarkOverLord,
           DemonsBrightHorn, AncientTreasure, BloodCrystal, HornOfDarkOverlord, BookOfSoul, BlackDragonTrace10, AncientOfMask, EyeOfDeath,
           SoulOfDarkOverLord, MagicBallOfDark, BlackDragonTrace11, AncientJewel, RuneOfDeath, EyeOfDarkOverLord, EyeOfDemonDragon,
           BlackDragonTrace12, SlimeArtifact00, SlimeArtifact01, SlimeArtifact02, SlimeArtifact03, SlimeArtifact04, SlimeArtifact05,
           SlimeArtifact06, SlimeArtifact07, SlimeArtifact08, SlimeArtifact09, SlimeArtifact10, SlimeArtifact11, SlimeArtifact12,
           SlimeArtifact13, SlimeArtifact14, SlimeArtifact15, End);

class ArtifactManager : public Component {
 public:
  using ArtifactName = ::ArtifactName;
  static constexpr int artifactNum = static_cast<int>(ArtifactName::End);
  // ...Per: a fraction, ...Value: points
  enum class Ability {
    MoveSpeedPlusPer,
    PowerPlusValue,
    PowerPlusPer,
    NormalAttackPlusPer,
    MagicAttackPlusPer,
    GoldPlusPer,
    DropPlusPer,
    ExpPlusPer,
    HpPlusValue,
    MpPlusValue,
    CoolDownTimeMinusPer,
    CriChancePlusPer,
    CriDamagePlusPer,
    DecreaseDamagePlusPer,
    FireSpDamagePlusPer,
    IceSpDamagePlusPer,
    LightningSpDamagePlusPer,
    NormalSpDamagePlusPer,
    MagicResistanceIgnorePlusPer,
    DefencePlusPer,
    HpRecoveryValue,
    MpRecoveryValue,
    HpPlusPer,
    MpPlusPer,
    AttackSpeedPlusPer,
    PlusAllSkillLevel,
    DecreaseMp,
    End
  };
  struct ArtifactAbilInfo {
    Ability abil;
    float value;
  };
  struct UpgradeMaterial {   // Vyre is one too
    ItemCode item;
    int num;
  };
  using Price = std::vector<UpgradeMaterial>;
  struct ArtifactMatInfo {   // what leads from each level to the next
    int maxLv;
    std::vector<Price> needsItems;
  };

  // ---- levels; 0: not made yet
  int GetArtifactLevel(int n) const { return Exists(n) ? artifactLvs[n] : 0; }
  int GetArtifactMaxLevel(int n) const { return Exists(n) ? artifactUpMats[n].maxLv : 0; }
  int GetMagicGlassesLevel() const { return artifactLvs[Index(ArtifactName::MagicGlasses)]; }   // from 1 on they show more of a floor's map
  const Price* GetUpgradeMatInfo(int n, int lv) const;                                          // none at the highest level
  bool TryBuyArtifact(int n);   // makes it or raises it, and tells the player
  bool GetUpgradePossibleArtifact(int n) const;
  static int GetTotalMaterialNum(ItemCode item);   // in the bag and the open warehouse tabs
  static bool UseMaterialFromInventoryAndStorage(ItemCode item, int needNum);
  bool GetPossibleBuyMaterials(int n) const;   // whether the store offers a pack for its last level
  void SetInfoWithCloud();                     // reads levels and main artifacts again

  // ---- the main artifact of each equipment preset counts one and a half times; -1: none
  int GetMainArtifactNum() const;
  void SetMainArtifact(int n, int lv);

  // ---- whether the player wants to hear of possible upgrades
  bool GetUpgradePossibleArtifact() const;   // of any he watches
  bool GetAllArtifactNotificationOn() const { return allArtifactNotificationOn; }
  bool GetArtifactNotificationOn(int n) const { return Exists(n) && artifactNotificationOn[n]; }
  void SetAllArtifactNotificationOn(bool on);
  void SetArtifactNotificationOn(int n, bool on);

  // ---- texts (artifact_texts.cpp)
  static std::string GetArtifactName(int n, int lv, bool full);                // full: with its level
  static std::string GetArtifactAbilitys(int n, int lv, bool plusValueView);   // a line for each; plusValueView: also what this level adds

  // ---- what they give (artifact_gifts.cpp); none below level 0
  static std::optional<std::vector<ArtifactAbilInfo>> GetAbilityValue(ArtifactName name, int lv);
  void SetAbilitys();   // adds it all up, and the hero's numbers follow
  int GetAmountPlusAllSkillLevel() const;

  float amountMoveSpeedPlusPer = 0, amountAttackSpeedPlusPer = 0, amountCoolDownTimeMinusPer = 0;
  float amountPowerPlusValue = 0, amountPowerPlusPer = 0, amountCriChancePlusPer = 0, amountCriDamagePlusPer = 0;
  float amountNormalAttackPlusPer = 0, amountMagicAttackPlusPer = 0, amountMagicResistanceIgnorePlusPer = 0;
  float amountFireSpDamagePlusPer = 0, amountIceSpDamagePlusPer = 0, amountLightningSpDamagePlusPer = 0, amountNormalSpDamagePlusPer = 0;
  float amountDefencePlusPer = 0, amountDecreaseDamagePlusPer = 0;
  float amountHpPlusValue = 0, amountHpPlusPer = 0, amountHpRecoveryPlusValue = 0;
  float amountMpPlusValue = 0, amountMpPlusPer = 0, amountMpRecoveryPlusValue = 0, amountDecreaseMpPer = 0;
  float amountGoldPlusPer = 0, amountDropPlusPer = 0, amountExpPlusPer = 0;
  float amountPlusAllSkillLevel = 0;

 private:
  void Wake() override;
  void Start() override { SetAbilitys(); }
  static constexpr int Index(ArtifactName name) { return static_cast<int>(name); }
  static bool Exists(int n) { return n >= 0 && n < artifactNum; }
  void FillCatalogue();   // artifact_prices.cpp
  void ReadLevels();
  void ReadMainArtifacts(int missing);
  void ReadNotifications();
  const char* Missing(const Price&) const;   // what the hero has too little of: a text's key, none for nothing
  static void Pay(const Price&);

  std::array<int, artifactNum> artifactLvs{};
  std::array<ArtifactMatInfo, artifactNum> artifactUpMats;
  std::array<int, 3> mainArtifactNum{-1, -1, -1};
  bool allArtifactNotificationOn = true;
  std::array<bool, artifactNum> artifactNotificationOn{};
};
