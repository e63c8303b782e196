// What each step of an artifact costs.
#include "hero/artifacts/artifact_manager.h"

using enum ItemCode;
using Steps = std::vector<int>;   // one amount for each level; 0: nothing of it

// Lists that several artifacts share. The number in a name is its count of steps: rare5 has five,
// demon35 thirty-five. demonVyre begins with ten zeros, so the first ten steps cost no Vyre and
// the eleventh costs 10000. commonVyre has 26 sums, four short of common30, and Then() adds the
// rest. Prices() copies these lists, so its first call must come after this file's statics are
// built.
static const Steps rare3{1, 3, 7}, slime3{1, 5, 10}, rare5{1, 3, 5, 7, 10},
    energy20{1, 3, 5, 7, 10, 15, 20, 25, 30, 40, 50, 60, 80, 100, 120, 150, 200, 250, 300, 300},
    common30{1, 3, 5, 7, 10, 10, 10, 10, 10, 10, 28, 28, 36, 40, 45, 50, 55, 60, 70, 80, 100, 120, 150, 200, 250, 300, 350, 400, 450, 500},
    demon35{1,   3,   5,   7,   9,   12,  15,  20,  25,  30,  40,  50,  60,  80,  100, 120, 150, 200,
            250, 300, 300, 300, 300, 300, 300, 300, 300, 300, 300, 300, 350, 350, 350, 350, 350},
    featherVyre{1000, 2000, 3500, 6000, 11000, 18000, 30000, 42000, 55000, 70000},
    crystalVyre{1200, 2200, 3800, 7000, 12000, 20000, 32000, 45000, 60000, 75000},
    energyVyre{10000,  20000,  40000,  60000,  80000,  100000, 120000, 150000, 180000, 220000,
               260000, 300000, 350000, 400000, 450000, 500000, 550000, 600000, 650000, 700000},
    scrollVyre{5000,   10000,  15000,  20000,  30000,  40000,  50000,  70000,  90000,  120000,
               150000, 200000, 250000, 300000, 350000, 400000, 450000, 500000, 550000, 600000},
    commonVyre{400,    2500,   5000,   9000,   15000,  25000,  40000,  55000,  70000,  90000,  120000, 150000, 180000,
               210000, 240000, 270000, 300000, 330000, 360000, 400000, 450000, 500000, 550000, 600000, 650000, 750000},
    demonVyre{0,      0,      0,      0,      0,      0,       0,       0,       0,       0,       10000,  20000,
              30000,  50000,  70000,  90000,  120000, 150000,  200000,  250000,  300000,  350000,  400000, 450000,
              500000, 600000, 700000, 800000, 900000, 1000000, 1200000, 1400000, 1600000, 1800000, 2000000};
// Takes steps by value, so a copy grows and the shared list stays as it was. 26 sums and four more
// make 30; only the last four differ between GoldenCrystal, OddDice and the others.
static Steps Then(Steps steps, const Steps& more) {
  steps.insert(steps.end(), more.begin(), more.end());
  return steps;
}

// materials: so many items with codes in a row, the same amount of each
struct StepPrices {
  // The first code of the row. FillCatalogue() adds 0, 1, 2 and so on to it, so the codes of a set
  // must follow each other without gaps in ItemCode.
  ItemCode material;
  // 0 for artifacts paid in Vyre alone; amounts isn't read then and can stay empty.
  int materials;
  // The length of vyre decides the highest level. amounts is read with the same index and no
  // check, so a row with materials needs at least as many amounts as sums. A step without Vyre
  // needs a written 0, not a shorter list.
  Steps amounts, vyre;
};
static const std::vector<StepPrices>& Prices() {
  // One row for each artifact in the order of ArtifactName, since a row is found by its position
  // alone: two swapped rows still compile, but both artifacts get the wrong price. The rows of
  // EvilStone00 belong to BlackDragonTrace1 to 12, and each takes up where the one before ended: 6
  // codes from 0, 7 from 6, 6 from 13, up to 13 from 91. Whoever changes one count has to move the
  // later starts.
  static const std::vector<StepPrices> prices{
      {None, 0, {}, {300, 600, 900, 1500, 3000, 4500, 7000, 12000, 20000, 36000}},       // LightFeather
      {None, 0, {}, featherVyre},                                                        // RedFeather
      {None, 0, {}, {1000, 2000, 3500, 6000, 11000}},                                    // BlackFeather
      {None, 0, {}, featherVyre},                                                        // WonderfulFeather
      {None, 0, {}, {800, 1500, 2700, 5000, 9000, 15000, 25000, 35000, 45000, 60000}},   // GreenCrystal
      {None, 0, {}, featherVyre},                                                        // YellowCrystal
      {None, 0, {}, crystalVyre},                                                        // RedCrystal
      {None, 0, {}, crystalVyre},                                                        // BlueCrystal
      {GoldenTwig, 1, {1, 1, 1, 1, 2}, {0, 500, 1000, 2000, 5000}},
      {RedKey, 1, {1, 1, 1, 1, 2}, {0, 500, 1000, 2000, 5000}},
      {GoldenCoinFragment,
       1,
       {3, 4, 5, 6, 7, 8, 9, 10, 10, 10, 15, 15, 20, 20, 25, 30, 35, 40, 45, 50, 55, 60, 70, 80, 90, 100, 110, 120, 140, 160},
       {0,      1000,   3000,   7000,   12000,  20000,  30000,  45000,  60000,  75000,  100000, 125000,  150000,  175000,  200000,
        225000, 250000, 275000, 300000, 350000, 400000, 450000, 500000, 600000, 750000, 900000, 1050000, 1200000, 1400000, 1500000}},
      {RedClawFragment,
       1,
       {3, 4, 5, 6, 7, 8, 9, 10, 10, 10, 15, 15, 20, 20, 25, 30, 35, 40, 45, 50, 60, 70, 80, 90, 100},
       {0,      1000,   3000,   7000,   12000,  20000,  30000,  45000,  60000,  75000,  100000, 125000, 150000,
        175000, 200000, 225000, 250000, 275000, 300000, 350000, 450000, 600000, 750000, 900000, 1100000}},
      {HaetaeMaskFragment, 1, {3, 4, 6, 8, 10}, {4000, 15000, 30000, 50000, 70000}},   // HaetaeMask
      {DemonsFang, 1, demon35, demonVyre},
      {DemonsHorn, 1, demon35, demonVyre},
      {DemonsCore, 1, demon35, demonVyre},
      {GoldenCrystal, 1, common30, Then(commonVyre, {850000, 1000000, 1200000, 1400000})},
      {RecoveryLyre, 1, common30, Then(commonVyre, {900000, 1100000, 1300000, 1500000})},
      {SturdyShield, 1, common30, Then(commonVyre, {850000, 1000000, 1150000, 1250000})},
      {ManaBracelet,
       1,
       {1, 3, 5, 7, 10, 12, 14, 16, 20, 24, 28, 32, 36, 40, 45, 50, 55, 60, 70, 80, 100, 120, 150, 200, 250, 300, 350, 400, 450, 500},
       Then(commonVyre, {850000, 1000000, 1200000, 1400000})},
      {LifeNecklace,
       1,
       {1, 3, 5, 7, 10, 12, 14, 16, 20, 24, 28, 28, 36, 40, 45, 50, 55, 60, 70, 80, 100, 120, 150, 200, 250, 300, 350, 400, 450, 500},
       Then(commonVyre, {850000, 1000000, 1200000, 1400000})},
      {EvilStone00, 6, {100, 200, 300}, {300, 700, 1500}},
      {EvilStone00 + 6, 7, {100, 200, 300}, {400, 900, 1800}},
      {EvilStone00 + 13, 6, {100, 200, 300}, {1000, 2000, 3000}},
      {EvilStone00 + 19, 7, {100, 200, 300}, {1500, 3000, 4500}},
      {EvilStone00 + 26, 6, {150, 300, 450}, {4000, 8000, 12000}},
      {EvilStone00 + 32, 7, {150, 300, 450}, {5000, 10000, 15000}},
      {EvilStone00 + 39, 6, {300, 450, 600}, {12000, 18000, 24000}},
      {FireEnergy, 1, energy20, energyVyre},
      {IceEnergy, 1, energy20, energyVyre},
      {LightningEnergy, 1, energy20, energyVyre},
      {SoulEnergy, 1, energy20, energyVyre},
      {WingCrystal, 1, rare3, {20000, 40000, 60000}},
      {MoonCrystal, 1, rare3, {20000, 40000, 60000}},
      {MagicStone, 1, rare3, {30000, 50000, 90000}},
      {DimensionCube, 1, rare3, {30000, 50000, 90000}},
      {DragonShield, 1, rare3, {30000, 50000, 90000}},
      {MagicGlasses, 1, {1, 2, 5, 10}, {80000, 100000, 150000, 300000}},
      {CoreOfDarkOverlord, 1, rare5, {60000, 80000, 120000, 160000, 200000}},
      {TreasureOfDeath, 1, rare5, {40000, 60000, 90000, 120000, 150000}},
      {EvilStone00 + 45, 7, {300, 450, 600}, {15000, 24000, 30000}},
      {DemonsBone, 1, demon35, demonVyre},
      {DragonsFang, 1, rare5, {80000, 100000, 140000, 180000, 220000}},
      {DragonsHorn, 1, rare5, {80000, 100000, 140000, 180000, 220000}},
      {DragonsScale, 1, rare5, {80000, 100000, 140000, 180000, 220000}},
      {DragonsCore, 1, rare5, {100000, 140000, 180000, 220000, 260000}},
      {GoldenScroll, 1, {1, 3, 5, 7, 10, 15, 20, 30, 40, 50, 60, 80, 100, 120, 150, 200, 250, 300, 300, 300}, scrollVyre},
      {ExperienceBook, 1, {1, 3, 5, 7, 10, 15, 20, 30, 40, 50, 60, 80, 100, 120, 150, 150, 200, 250, 300, 300}, scrollVyre},
      {EvilStone00 + 52, 13, {300, 500, 800}, {120000, 150000, 180000}},
      {DemonsEmblem,
       1,
       {1, 3, 5, 7, 9, 12, 15, 20, 25, 30, 40, 50, 60, 80, 100, 120, 150, 200, 250, 300, 300, 350, 350, 400, 400},
       {700,    1500,   3000,   10000,  15000,  25000,  30000,  40000,  50000,  60000,   80000,   100000, 130000,
        160000, 200000, 250000, 300000, 350000, 400000, 500000, 600000, 800000, 1000000, 1200000, 1500000}},
      {OddDice, 1, common30, Then(commonVyre, {900000, 1100000, 1300000, 1550000})},
      {DarknessEye, 1, rare5, {50000, 80000, 120000, 160000, 200000}},
      {AncientTriangle, 1, rare5, {100000, 150000, 200000, 250000, 300000}},
      {CupOfDeath, 1, rare5, {60000, 80000, 120000, 160000, 200000}},
      {BookOfDeath, 1, rare5, {80000, 100000, 140000, 180000, 220000}},
      {CrownOfDeath, 1, rare5, {100000, 140000, 180000, 220000, 260000}},
      {CupOfDarkOverLord, 1, rare5, {80000, 100000, 140000, 180000, 220000}},
      {FeatherOfDarkOverLord, 1, rare5, {100000, 140000, 180000, 220000, 260000}},
      {DemonsBrightHorn,
       1,
       {1, 3, 5, 7, 10, 15, 20, 30, 40, 50, 60, 80, 100, 120, 150, 200, 250, 300, 300, 300, 350, 350, 350, 400, 400},
       {20000,  40000,  60000,  80000,  100000, 140000, 180000, 220000,  260000,  300000,  350000,  400000, 450000,
        500000, 550000, 600000, 650000, 700000, 800000, 900000, 1200000, 1350000, 1500000, 1700000, 1900000}},
      {AncientTreasure, 1, rare5, {200000, 300000, 400000, 500000, 600000}},
      {BloodCrystal, 1, rare5, {200000, 300000, 400000, 500000, 600000}},
      {HornOfDarkOverlord, 1, rare5, {250000, 350000, 450000, 600000, 750000}},
      {BookOfSoul, 1, rare5, {250000, 350000, 450000, 600000, 750000}},
      {EvilStone00 + 65, 13, {400, 600, 1000}, {200000, 250000, 300000}},
      {AncientOfMask, 1, rare5, {500000, 600000, 700000, 800000, 900000}},
      {EyeOfDeath, 1, rare5, {500000, 600000, 700000, 800000, 900000}},
      {SoulOfDarkOverLord, 1, rare5, {400000, 500000, 600000, 700000, 800000}},
      {MagicBallOfDark, 1, rare5, {400000, 500000, 600000, 700000, 800000}},
      {EvilStone00 + 78, 13, {600, 900, 1200}, {350000, 400000, 500000}},
      {AncientJewel, 1, rare5, {700000, 900000, 700000, 1100000, 1300000}},
      {RuneOfDeath, 1, rare5, {700000, 900000, 700000, 1100000, 1300000}},
      {EyeOfDarkOverLord, 1, rare5, {700000, 900000, 700000, 1100000, 1300000}},
      {EyeOfDemonDragon, 1, rare5, {700000, 900000, 700000, 1100000, 1300000}},
      {EvilStone00 + 91, 13, {600, 900, 1200}, {600000, 700000, 800000}},
      {SlimeArtifact00, 1, slime3, {2000, 5000, 15000}},
      {SlimeArtifact00 + 1, 1, slime3, {4000, 10000, 25000}},
      {SlimeArtifact00 + 2, 1, slime3, {10000, 30000, 60000}},
      {SlimeArtifact00 + 3, 1, slime3, {20000, 60000, 100000}},
      {SlimeArtifact00 + 4, 1, slime3, {30000, 80000, 120000}},
      {SlimeArtifact00 + 5, 1, slime3, {40000, 100000, 180000}},
      {SlimeArtifact00 + 6, 1, slime3, {60000, 120000, 220000}},
      {SlimeArtifact00 + 7, 1, slime3, {80000, 160000, 280000}},
      {SlimeArtifact00 + 8, 1, slime3, {100000, 180000, 320000}},
      {SlimeArtifact00 + 9, 1, slime3, {120000, 220000, 380000}},
      {SlimeArtifact00 + 10, 1, slime3, {150000, 280000, 420000}},
      {SlimeArtifact00 + 11, 1, slime3, {180000, 320000, 460000}},
      {SlimeArtifact00 + 12, 1, slime3, {210000, 360000, 520000}},
      {SlimeArtifact00 + 13, 1, slime3, {240000, 400000, 580000}},
      {SlimeArtifact00 + 14, 1, slime3, {270000, 450000, 650000}},
      {SlimeArtifact00 + 15, 1, slime3, {300000, 500000, 750000}},
  };
  return prices;
}

// Turns the rows into a list of costs for each step. A step's index is the level before it: step 0
// makes the artifact, step 1 raises it from 1 to 2. Materials come first and Vyre last, which the
// change to DemonsFang below relies on. Such changes must follow the loop, because the loop writes
// every list anew.
void ArtifactManager::FillCatalogue() {
  // Prices() needs a row for each n up to artifactNum, 90 now; neither the compiler nor this loop
  // checks that.
  for (int art = 0; art < artifactNum; ++art) {
    const StepPrices& price = Prices()[art];
    // References into the entry itself: what is written to maxLv and steps lands in
    // artifactUpMats.
    auto& [maxLv, steps] = artifactUpMats[art];
    maxLv = static_cast<int>(price.vyre.size());
    // Replaces old lists with empty ones, so filling twice doesn't double the prices.
    steps.assign(maxLv, {});
    for (int step = 0; step < maxLv; ++step) {
      // The amount is for each code, not for the set: BlackDragonTrace1 at step 0 gets six
      // entries, EvilStone00 to EvilStone00 + 5, with 100 each, so 600 stones in all.
      for (int n = 0; n < price.materials; ++n) steps[step].push_back({price.material + n, price.amounts[step]});
      // A 0 leaves Vyre out of the list. GoldenTwig at step 0 has a single entry, one twig.
      if (price.vyre[step] > 0) steps[step].push_back({Vyre, price.vyre[step]});
    }
  }
  // From level 10 to 11 demonVyre asks 10000, and DemonsFang alone pays half; DemonsHorn,
  // DemonsCore and DemonsBone keep the shared sum. back() is Vyre only because the sum here isn't
  // 0; one step earlier it would be the fangs.
  artifactUpMats[Index(ArtifactName::DemonsFang)].needsItems[10].back().num = 5000;
  // From level 19 to 20. The loop has already put in 300 of the item and 900000 Vyre.
  auto& twice = artifactUpMats[Index(ArtifactName::DemonsBrightHorn)].needsItems[19];   // this one step is paid in two parts
  // Entries of their own, so the list names both codes twice. The whole step costs 650 of the item
  // and 1950000 Vyre, and whoever reads this price must add up all four entries.
  twice.push_back({DemonsBrightHorn, 350});
  twice.push_back({Vyre, 1050000});
}
