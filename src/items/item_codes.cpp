/*
 * Builds the text from which the names of ItemCode are made. The header's list is turned into a
 * string, and the family members it leaves out are appended as ",Name=number". Equipment takes its
 * numbers from Gear and WorldGear, but materials and usable items repeat theirs here, so those
 * must be kept in step with the header by hand. NamesOf does this once and keeps the result.
 */
#include "items/item_codes.h"
#include <sstream>

#define TEXT_OF(...) #__VA_ARGS__
// The extra step lets ITEM_CODES expand first; TEXT_OF alone would give the text "ITEM_CODES".
#define TEXT_OF_ALL(...) TEXT_OF(__VA_ARGS__)

// Keeps the last two digits, 7 as "07", which is why numbers from 100 up take another way below.
static std::string Digits(int number) { return {char('0' + number / 10 % 10), char('0' + number % 10)}; }

static void AddMaterials(std::ostream& members) {
  for (int i = 0; i < 143; ++i) members << ",EvilStone" << (i < 100 ? Digits(i) : std::to_string(i)) << "=" << 10200 + i;
  // The name has the kind first, the code the grade: kind 3, grade 2 is SlimeJelly32 = 12823. From
  // grade 3 the base changes, so that SlimeJelly44 is 13770 + 40 + 4 = 13814.
  for (int kind = 0; kind < 5; ++kind)
    for (int grade = 0; grade < 5; ++grade)
      members << ",SlimeJelly" << kind << grade << "=" << (grade < 3 ? 12800 + 10 * grade : 13770 + 10 * grade) + kind;
  for (int i = 1; i < 10; ++i) members << ",OtherWorldItem" << i << "=" << 12900 + i;
  for (int i = 0; i < 20; ++i) members << ",SlimeArtifact" << Digits(i) << "=" << 13036 + i;
}
static void AddUsables(std::ostream& members) {
  for (int i = 0; i < 9; ++i)
    members << ",HpPotion" << i << "=" << 20000 + i << ",MpPotion" << i << "=" << 20100 + i << ",Elixir" << i << "=" << 21000 + i;
  for (int i = 0; i < 50; ++i) members << ",OtherWorldItem" << Digits(i) << "=" << 22500 + i;
}
static void AddEquipment(std::ostream& members) {
  using enum ItemCode;
  auto add = [&](const std::string& name, ItemCode code) { members << "," << name << "=" << static_cast<int>(code); };
  const std::pair<std::string, ItemCode> families[] = {{"Sword", Sword0000},       {"Bow", Bow0000},        {"Armor", Armor0000},
                                                       {"Head", Head0000},         {"Shoes", Shoes0000},    {"Ring", Ring0000},
                                                       {"Necklace", Necklace0000}, {"Earring", Earring0000}};
  for (auto& [kind, family] : families)
    for (int rarity : {Normal, Rare, Unique, Legend})
      for (int tier = 0; tier < (family == Necklace0000 && rarity < Unique ? 1 : 13); ++tier)
        add(kind + Digits(tier) + "0" + std::to_string(rarity), Gear(family, rarity, tier));
  members << ",Sword0004=104000,Sword0005=105000,Sword0006=106000,SwordEvent0003=103400,BowEvent0003=113400";
  const char* difficulties[] = {"", "Nightmare", "Hell", "Challenge", "Transcendence"};
  for (int tier = 0; tier < 10; ++tier) {
    for (int d = 0; d < 5 && tier < 5; ++d) {
      // Swords stop at Challenge, bows go on to Transcendence. World 2 on Nightmare gives
      // BowOther0203Nightmare = 113602.
      if (d < 4) add("SwordOther" + Digits(tier) + "03" + difficulties[d], WorldGear(Sword0000, tier, d));
      add("BowOther" + Digits(tier) + "03" + difficulties[d], WorldGear(Bow0000, tier, d));
    }
    // World 5 adds no names, and worlds 6 to 9 add just a necklace and an earring.
    if (tier == 5) continue;
    add("NecklaceOther" + Digits(tier) + "03", WorldGear(Necklace0000, tier));
    add("EarringOther" + Digits(tier) + "03", WorldGear(Earring0000, tier));
  }
}

const EnumNames& NamesOf(ItemCode) {
  // Built on the first call and shared afterwards; the argument's type only picks this overload.
  static const EnumNames names = [] {
    std::ostringstream members;
    members << TEXT_OF_ALL(ITEM_CODES);
    AddMaterials(members);
    AddUsables(members);
    AddEquipment(members);
    return EnumNames(members.str());
  }();
  return names;
}

ItemCode EnergyOfTower(int tower) {
  using enum ItemCode;
  constexpr ItemCode energies[] = {SoulEnergy, SoulEnergy, FireEnergy, IceEnergy,  LightningEnergy, LightningEnergy,
                                   FireEnergy, FireEnergy, IceEnergy,  SoulEnergy, FireEnergy,      IceEnergy};
  // The tower must be 0 to 11, as there is no range check and the table has twelve entries.
  return energies[tower];
}
