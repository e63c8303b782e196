#include "items/item_codes.h"
#include <sstream>

#define TEXT_OF(...) #__VA_ARGS__
#define TEXT_OF_ALL(...) TEXT_OF(__VA_ARGS__)

static std::string Digits(int number) { return {char('0' + number / 10 % 10), char('0' + number % 10)}; }

static void AddMaterials(std::ostream& members) {
  for (int i = 0; i < 143; ++i) members << ",EvilStone" << (i < 100 ? Digits(i) : std::to_string(i)) << "=" << 10200 + i;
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
  const std::pair<const char*, int> families[] = {{"Sword", 100000}, {"Bow", 110000},  {"Armor", 200000},    {"Head", 210000},
                                                  {"Shoes", 220000}, {"Ring", 300000}, {"Necklace", 310000}, {"Earring", 320000}};
  for (auto& [kind, first] : families)
    for (int rarity = 0; rarity < 4; ++rarity)
      for (int tier = 0; tier < (first == 310000 && rarity < 2 ? 1 : 13); ++tier)
        members << "," << kind << Digits(tier) << "0" << rarity << "=" << first + 1000 * rarity + tier;
  members << ",Sword0004=104000,Sword0005=105000,Sword0006=106000,SwordEvent0003=103400,BowEvent0003=113400";
  const char* difficulties[] = {"", "Nightmare", "Hell", "Challenge", "Transcendence"};
  for (int tier = 0; tier < 10; ++tier) {
    for (int d = 0; d < 5 && tier < 5; ++d) {
      if (d < 4) members << ",SwordOther" << Digits(tier) << "03" << difficulties[d] << "=" << 103500 + 100 * d + tier;
      members << ",BowOther" << Digits(tier) << "03" << difficulties[d] << "=" << 113500 + 100 * d + tier;
    }
    if (tier == 5) continue;
    members << ",NecklaceOther" << Digits(tier) << "03=" << 313500 + tier << ",EarringOther" << Digits(tier) << "03=" << 323500 + tier;
  }
}

const EnumNames& NamesOf(ItemCode) {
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
