// What items there are. The code alone gives the kind, the slot, the rarity and the tier of an item.
#pragma once
#include "platform/objects/enum_names.h"

NAMED_ENUM(ItemType, Unknown, Material, UsingItem, Equipment);
NAMED_ENUM(EquipmentType, None, Weapon, Armor, Head, Shoes, Ring, Necklace, Earring, End);
NAMED_ENUM(ItemOption, Number, Skill, Attack, Defence, HP, MP, Evasion, Critical, SkillDelay, HpSteal, MpSteal, HpRecovery, MpRecovery,
           AttackSpeed, MoveSpeed, ExpUp, GoldUp, NormalAttack, SkillAtacck, DecreaseMP, FireSp, LightningSp, IceSp, NormalSp,
           FireSkUp = 1000, LightningSkUp, IceSkUp, NormalSkUp, AllSkUp, DontFrozen, DecreaseDamage, RedCounterAttack, FireArmor,
           Resurrection, OverCritical = 1100, GoldChanger, PerChainSpark, End);

// Items with a name of their own. Families are only given by their first and last member here, their names follow a rule
// (item_codes.cpp): 1 to 19999 materials, 20000 to 99999 usable items, above equipment, which is
// family x 10000 + rarity x 1000 + tier, with the families 10 sword, 11 bow, 20 armour, 21 head, 22 shoes, 30 ring, 31 necklace, 32
// earring.
#define ITEM_CODES                                                                                                                      \
  None, GoldSet0 = 10000, GoldSet1, GoldSet2, VyreSet0, VyreSet1, VyreSet2, Gold, Vyre, EvilStone00 = 10200, EvilStone142 = 10342,      \
        Snowflake = 11950, ReinforceStone = 12000, GoldenTwig = 12100, RedKey, GoldenCoinFragment, RedClawFragment, DemonsFang,         \
        DemonsHorn, DemonsCore, GoldenCrystal, RecoveryLyre, SturdyShield, ManaBracelet, LifeNecklace, DemonsBone, GoldenScroll,        \
        ExperienceBook, DemonsEmblem, OddDice, DemonsBrightHorn, SlimeJelly00 = 12800, SlimeJelly44 = 13814, OtherWorldItem = 12900,    \
        OtherWorldItem9 = 12909, ReloadAds = 12998, TreasureChest, FireEnergy = 13000, IceEnergy, LightningEnergy, SoulEnergy,          \
        WingCrystal, MoonCrystal, MagicStone, DimensionCube, DragonShield, MagicGlasses, CoreOfDarkOverlord, TreasureOfDeath,           \
        HaetaeMaskFragment, DragonsFang, DragonsHorn, DragonsScale, DragonsCore, DarknessEye, AncientTriangle, CupOfDeath, BookOfDeath, \
        CrownOfDeath, CupOfDarkOverLord, FeatherOfDarkOverLord, AncientTreasure, BloodCrystal, HornOfDarkOverlord, BookOfSoul,          \
        AncientOfMask, EyeOfDeath, SoulOfDarkOverLord, MagicBallOfDark, AncientJewel, RuneOfDeath, EyeOfDarkOverLord, EyeOfDemonDragon, \
        SlimeArtifact00, SlimeArtifact19 = 13055, JewelOfPotential = 13500, JewelOfChaos, JewelOfFate, JewelOfEvolution, JewelOfAbyss,  \
        JewelOfChance, HpPotion0 = 20000, HpPotion8 = 20008, MpPotion0 = 20100, MpPotion8 = 20108, Elixir0 = 21000, Elixir8 = 21008,    \
        MoveSpeedPotion = 22000, ExpPotion, GoldPotion, OtherWorldItem00 = 22500, OtherWorldItem49 = 22549, DropPotion = 23000,         \
        ResurrectionPotion, SwordEmblem = 23500, BowEmblem, UniqueSwordRecipe = 30000, Sword0000 = 100000, Bow0000 = 110000,            \
        Armor0000 = 200000, Head0000 = 210000, Shoes0000 = 220000, Ring0000 = 300000, Necklace0000 = 310000, Earring0000 = 320000,      \
        BowEvent0003 = 113400, End = 323510

enum class ItemCode : int { ITEM_CODES };
const EnumNames& NamesOf(ItemCode);
constexpr ItemCode operator+(ItemCode first, int n) { return static_cast<ItemCode>(static_cast<int>(first) + n); }
constexpr int operator-(ItemCode code, ItemCode first) { return static_cast<int>(code) - static_cast<int>(first); }

enum Rarity { Normal, Rare, Unique, Legend };
constexpr ItemCode Gear(ItemCode family, int rarity, int tier) { return family + (1000 * rarity + tier); }   // Gear(Bow0000, Unique, tower)
// What an other world's boss leaves. It counts for each difficulty by itself.
constexpr ItemCode WorldGear(ItemCode family, int world, int difficulty = 0) {
  return Gear(family, Legend, 500 + 100 * difficulty + world);
}

ItemCode EnergyOfTower(int tower);                        // what its bosses leave; the last one's, 12, leave several
constexpr ItemCode SlimeArtifact(int world, int boss) {   // of the two in each slime world; the first of them is 11
  return ItemCode::SlimeArtifact00 + (2 * (world - 11) + boss);
}
inline ItemCode SlimeJelly(int quality, int type) { return static_cast<ItemCode>(quality * 10 + type + (quality <= 2 ? 12800 : 13770)); }
