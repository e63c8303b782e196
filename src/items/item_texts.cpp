// What an item says about itself.
#include "core/stage_manager.h"
#include "items/item_codes.h"
#include "items/item_info.h"
#include "items/skill_names.h"
#include "platform/objects/texts.h"

using Item = ItemInfo::Item;
static std::string Count(int n) { return std::to_string(n); }
// n counts the steps after the first, which has no numeral, so 1 gives "II". It must be 0 to 4;
// the index is not checked.
static std::string Roman(int n) { return std::array<const char*, 5>{"", "II", "III", "IV", "V"}[n]; }

// ---- names
static std::string EquipmentName(const ItemInfo& info) {
  // The key is the code without its last four digits, so code 112005 is a Bow.
  static constexpr std::pair<int, const char*> words[] = {{10, "Sword"}, {11, "Bow"},  {20, "Armor"},    {21, "Head"},
                                                          {22, "Shoes"}, {30, "Ring"}, {31, "Necklace"}, {32, "Earring"}};
  const int code = static_cast<int>(info.item), tier = code % 1000;
  std::string kind;
  for (auto& [family, word] : words)
    if (code / 10000 == family) kind = word;
  // Families without a word here go by their plain enum name.
  if (kind.empty()) return NameOf(info.item);

  // End stands for no main option. From tier 100 with a main option, or 500 without one, the "Sp"
  // sentence is used, and it gets no rarity filled in.
  const ItemOption main = info.GetItemMainOption();
  const bool named = main != ItemOption::End, special = tier >= (named ? 100 : 500);
  // Two yes-or-no choices make four keys, from "ItemName" to "SpItemNameNoOption". Each needs its
  // text.
  std::string text = Say("ItemEquipment", std::string(special ? "Sp" : "") + (named ? "ItemName" : "ItemNameNoOption"));
  if (named) text = Filled(text, "OPTION", Say("ItemEquipment", NameOf(main)));
  text = Filled(text, "NUMBER", Say("ItemEquipment", "N" + Count(tier)));
  if (!special) text = Filled(text, "RARITY", Say("ItemEquipment", "R" + Count(code % 10000 / 1000)));
  return Filled(text, "ITEMTYPE", Say("ItemEquipment", kind));
}

// "(MythicII)" for what belongs to a difficulty above the first
static std::string Difficulty(int n) {
  // 1 to 5 have words of their own, 6 is plain Mythic and 7 to 10 add II to V. Above 10 Roman
  // would run out of numerals.
  static constexpr const char* words[] = {"Nightmare", "Hell", "Challenge", "Transcendence", "Hero"};
  if (n < 1) return "";
  return "(" + Say("Stage", n <= 5 ? words[n - 1] : "Mythic") + (n <= 6 ? "" : Roman(n - 6)) + ")";
}
static std::string WithDifficulty(const std::string& name, int n) { return n < 1 ? name : name + " " + Difficulty(n); }
static std::string Words(const std::string& key) { return Say("ItemUsingItem", key); }
// Splits the number as EvilStonePrice does. Stone 142 is group 10, remainder 12: the Mythic text
// with "N12" and "V". Group 0 adds nothing to the key.
static std::string StoneName(int n) {
  static constexpr const char* groups[] = {"", "Nightmare", "Hell", "Challenge", "Transcendence", "Hero"};
  const int group = n / 13;
  std::string text = Words(std::string("EvilStone") + (group < 6 ? groups[group] : "Mythic"));
  text = Filled(text, "TARGET0", Say("ItemEquipment", "N" + Count(n % 13)));
  return group < 6 ? text : Filled(text, "NUM", Roman(group - 6));
}
static std::string JellyKey(Item item) { return "SlimeJelly" + Count(static_cast<int>(item) % 10); }   // by what it adds to a run
static bool IsRelic(Item item) {                                                                       // what artifacts are made of
  return (item >= Item::GoldenTwig && item <= Item::DemonsBrightHorn) || (item >= Item::FireEnergy && item <= Item::SlimeArtifact00 + 13);
}
// The three fragments have names among the usable items; the other relics take theirs from the
// artifact they belong to.
static std::string RelicName(Item item) {
  if (item == Item::GoldenCoinFragment || item == Item::RedClawFragment || item == Item::HaetaeMaskFragment) return Words(NameOf(item));
  return Say("Artifacts", NameOf(item) + "Name");
}
// The special families come first and the first match returns, so the plain enum name at the end
// serves only what none of them claimed.
static std::string StuffName(Item item) {
  static constexpr const char* sizes[] = {"Small",      "Medium",    "Large",       "Extra",      "ExtraLarge",
                                          "ExtraExtra", "ExtraRare", "ExtraUnique", "ExtraLegend"};
  const int code = static_cast<int>(item);
  if (int grade = ItemInfo::JellyGrade(item); grade >= 0) return Filled(Words(JellyKey(item)), "TARGET", ItemInfo::GetGradeStr(grade));
  if (item == Item::Gold || (item >= Item::GoldSet0 && item <= Item::GoldSet2)) return Say("Informations", "Gold");
  if (item == Item::Vyre || (item >= Item::VyreSet0 && item <= Item::VyreSet2)) return Say("Informations", "Gem");
  if (item >= Item::EvilStone00 && item <= Item::EvilStone142) return StoneName(item - Item::EvilStone00);
  if (IsRelic(item)) return RelicName(item);
  // The distance from the first code is the difficulty, so the first one gets no suffix.
  if (item >= Item::OtherWorldItem && item <= Item::OtherWorldItem9)
    return WithDifficulty(Words("OtherWorldItem"), item - Item::OtherWorldItem);
  // The tens digit is the world and the last digit the difficulty: a code ending in 23 reads
  // "OtherWorldItem20" with Challenge behind it.
  if (item >= Item::OtherWorldItem00 && item < Item::OtherWorldItem00 + 50)
    return WithDifficulty(Words("OtherWorldItem" + Count(code % 100 / 10) + "0"), code % 10);
  // All three kinds share the nine size words, so the last two digits must be 0 to 8.
  if (const int potion = ItemInfo::IsPotionType(item); potion < 3)
    return Filled(Words(std::array{"HpPotion", "MpPotion", "Elixir"}[potion]), "TARGET0", Words(sizes[code % 100]));
  // IsRelic has already taken the codes up to SlimeArtifact00 + 13, so of this range only the ones
  // behind them get here.
  if (item == Item::UniqueSwordRecipe || (item > Item::EyeOfDemonDragon && item <= Item::SlimeArtifact19)) return "???";
  return Words(NameOf(item));
}
std::string ItemInfo::GetItemName() const {
  static constexpr const char* colors[] = {"", "#3776F3", "#7739FF", "#FF961A", "#DE2A7B", "#E74232"};
  const std::string name = itemType == ItemType::Equipment ? item == Item::None ? "None" : EquipmentName(*this)
                           : itemType == ItemType::Unknown ? "???"
                                                           : StuffName(item);
  // Rarity 1 to 5 wraps the name in its colour and 0 leaves it bare. Anything higher has no colour
  // in the table and shows the enum name instead.
  const int rarity = ThisItemRarity();
  return rarity == 0 ? name : rarity > 5 ? NameOf(item) : std::string("<color=") + colors[rarity] + ">" + name + "</color>";
}

// ---- descriptions
static std::string StoneContents(int n) {
  // Stone 15 names Tower2 with Nightmare behind it, as 15 is 1 * 13 + 2.
  return Filled(Words("EvilStoneContents"), "TARGET0", WithDifficulty(Say("Stage", "Tower" + Count(n % 13)), n / 13));
}
// Tests the families one after another as StuffName does; a new family with its own sentence
// belongs before the last lookup.
std::string ItemInfo::GetItemInfoContents() const {
  static constexpr const char* elixirs[] = {"20", "25", "30", "35", "40", "45", "60", "70", "90"};
  const int code = static_cast<int>(item);
  if (ItemInfo::JellyGrade(item) >= 0) return Words(JellyKey(item) + "Contents");
  if (item >= Item::EvilStone00 && item <= Item::EvilStone142) return StoneContents(item - Item::EvilStone00);
  if (IsRelic(item)) {
    const Item whole = item;
    // A fragment is described by the artifact it is a piece of, so its name is swapped for the
    // whole one before the lookup.
    const std::string name = whole == Item::GoldenCoinFragment   ? "GoldenCoin"
                             : whole == Item::RedClawFragment    ? "RedClaw"
                             : whole == Item::HaetaeMaskFragment ? "HaetaeMask"
                                                                 : NameOf(whole);
    return Filled(Filled(Words("ArtifactMaterialContents"), "{TARGET}", Say("Artifacts", name + "Name")), "{ARTIFACT}",
                  Say("Artifacts", "Artifact"));
  }
  if (item >= Item::OtherWorldItem && item <= Item::OtherWorldItem9)
    return Filled(Words("OtherWorldItemContents"), "{TARGET}", Difficulty(item - Item::OtherWorldItem));
  // Fifty codes, ten for each of five worlds: the 23rd after the first is world 2, difficulty 3.
  if (item >= Item::OtherWorldItem00 && item < Item::OtherWorldItem00 + 50)
    return Filled(Words("OtherWorldItemContentsBase"), "{TARGET}",
                  StageManager::GetTowerName(static_cast<OtherWorldType>((item - Item::OtherWorldItem00) / 10), code % 10, true));
  const int potion = IsPotionType(item);
  // Each potion table is indexed by the size in the last two digits, like the names in StuffName.
  // A new size must be added to all of them.
  if (potion == 0) return Filled(Words("HpPotionContents"), "TARGET0", Count(ItemInfo::hpRecovery[code % 100]));
  if (potion == 1) return Filled(Words("MpPotionContents"), "TARGET0", Count(ItemInfo::mpRecovery[code % 100]));
  if (potion == 2) return Filled(Words("ElixirContents"), "TARGET0", elixirs[code % 100]);
  const bool known = HasText("ItemUsingItem/" + NameOf(item) + "Contents");
  return itemType != ItemType::Equipment && known ? Words(NameOf(item) + "Contents") : "???";
}
std::string ItemInfo::GetItemTypeName() const {
  // The range is checked first because itemType has to be a real enum value to have a name.
  return itemType >= ItemType::Unknown && itemType <= ItemType::Equipment ? Say("Inventory", NameOf(itemType)) : "???";
}

// ---- options
std::string ItemInfo::GetItemOptionName(ItemOption op) {
  // Holds only the options whose text key differs from their enum name; all others fall back to
  // NameOf below. A new option needs a row only if its key differs.
  static const std::map<ItemOption, const char*> keys = {
      {ItemOption::Attack, "ATK"},
      {ItemOption::Defence, "DEF"},
      {ItemOption::Critical, "CriticalChance"},
      {ItemOption::SkillDelay, "CooldownTime"},
      {ItemOption::HpSteal, "HpStealChance"},
      {ItemOption::MpSteal, "MpStealChance"},
      {ItemOption::ExpUp, "EXP"},
      {ItemOption::GoldUp, "Gold"},
      {ItemOption::NormalAttack, "IncreaseNormalDamage"},
      {ItemOption::SkillAtacck, "IncreaseMagicDamage"},
      {ItemOption::FireSp, "IncreaseFireSpDamage"},
      {ItemOption::LightningSp, "IncreaseLightningSpDamage"},
      {ItemOption::IceSp, "IncreaseIceSpDamage"},
      {ItemOption::NormalSp, "IncreaseNormalSpDamage"},
  };
  if (op == ItemOption::Number || op >= ItemOption::End) return "?????";
  if (op == ItemOption::DecreaseMP) return Say("MagicPassiveTitle", "DecreaseSkillMp");
  // All attributes share one title. Which one it is appears as the value, in
  // GetItemOptionValueString.
  if (IsAttribute(op)) return Say("Informations", "Attribute");
  auto found = keys.find(op);
  return Say("Informations", found != keys.end() ? found->second : NameOf(op));
}
// What value means depends on the option: for a skill it is the skill's number, for an attribute
// it is not used at all, and otherwise it is an amount.
std::string ItemInfo::GetItemOptionValueString(int64_t value, ItemOption op) {
  if (op == ItemOption::Number || op >= ItemOption::End) return "???";
  if (op == ItemOption::Skill) return NameOf(static_cast<SkillName>(value));
  if (IsAttribute(op)) return Say("Informations", NameOf(op));
  // Options up to MP, the two recoveries and the skill level range show a bare number, the rest a
  // percentage. This leans on the enum's order: an option inserted before MP or inside that range
  // loses its "%".
  const bool plain = op <= ItemOption::MP || op == ItemOption::HpRecovery || op == ItemOption::MpRecovery ||
                     (op >= ItemOption::FireSkUp && op <= ItemOption::AllSkUp);
  return std::to_string(value) + (plain ? "" : "%");
}
std::string ItemInfo::GetPlusOptionValueString(int n) const {
  return n >= 0 && n < plusOptionNum ? GetItemOptionValueString(plusOptionValues[n], plusOptions[n]) : "???";
}
std::string ItemInfo::GetGradeString(int n) const {
  static constexpr std::pair<const char*, const char*> grades[] = {{"#8C3B3D", "Lowest"}, {"#AC2C2E", "Low"},     {"#BD161C", "Mid"},
                                                                   {"#D4141A", "High"},   {"#DE1119", "Highest"}, {"#FF961A", "Legend"}};
  if (n < 0 || n >= itemOptionNum) return "?????";
  const int grade = itemOptionGrades[n];
  if (grade < 0 || grade > 5) return "???";
  return std::string("<color=") + grades[grade].first + ">" + Say("Inventory", grades[grade].second) + "</color>";
}
// Five words against the six in GetGradeString, and without "Lowest": grade 0 is "Low" here but
// "Lowest" there. StuffName uses this one for jellies, so the two scales must not be mixed.
std::string ItemInfo::GetGradeStr(int grade) {
  static constexpr const char* words[] = {"Low", "Mid", "High", "Highest", "Legend"};
  return grade >= 0 && grade < 5 ? Say("Inventory", words[grade]) : "?";
}
// Grades 2 and 3 are both plain white, and so is a grade outside 0 to 5, so a tint drawn with it
// leaves the picture unchanged.
glm::vec4 ItemInfo::GetGradeColor(int n) const {
  static constexpr glm::vec4 colors[] = {{0.8f, 0.8f, 0.8f, 1}, {0.9f, 0.9f, 0.9f, 1}, {1, 1, 1, 1},
                                         {1, 1, 1, 1},          {1, 0.9f, 0.9f, 1},    {1, 0.97601f, 0.78931f, 1}};
  const int grade = GetGrade(n);
  return grade >= 0 && grade <= 5 ? colors[grade] : glm::vec4(1);
}
// Weapons for which FixedSkill gives None show the text for unknown.
std::string ItemInfo::GetWeaponSkillName(Item weapon) {
  const SkillName skill = FixedSkill(weapon);
  return skill != SkillName::None ? Say("Skill", NameOf(skill)) : Words("Unknown");
}
