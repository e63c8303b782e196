/*
 * Tests items as single objects: what their code determines, how option values follow from level,
 * grade and kind, what upgrades and jewels change, and how records are read back. The tests go
 * through tables of cases or through the codes that have a name, and mostly make their items with
 * ItemInfo::New. Where a result is rolled, they compare with the item's own grade or repeat the
 * roll many times. Each test builds a TestGame first, even if it never mentions it again.
 */
#include "items/item_info.h"
#include <set>
#include "hero/learnt/skill_manager.h"
#include "platform/devices/storage.h"
#include "platform/drawing/drawings.h"
#include "platform/objects/json.h"
#include "platform/objects/random.h"
#include "platform/objects/texts.h"
#include "test_game.h"

using Item = ItemInfo::Item;
// Looks the code up by its name, so that tables of cases can write items as strings.
static Item Code(const char* name) { return static_cast<Item>(NamesOf(Item::None).ValueOf(name)); }

TEST(Items, TheCodeTellsTheKindAndThePicture) {
  TestGame game;
  // A number that belongs to no item still gets a kind and a path instead of an error.
  EXPECT_EQ(ItemInfo::GetItemType(static_cast<Item>(10008)), ItemType::Unknown);
  EXPECT_EQ(ItemInfo::GetItemPath(static_cast<Item>(10008)), "Unkwon/None");
  EXPECT_EQ(ItemInfo::ItemRarity(Item::ReinforceStone), 2);
  EXPECT_EQ(ItemInfo::ItemRarity(static_cast<Item>(104000)), 0);
  EXPECT_EQ(ItemInfo::GetItemPath(static_cast<Item>(10213)), "Material/EvilStone00");
  EXPECT_EQ(ItemInfo::GetItemPath(static_cast<Item>(22517)), "UsingItem/OtherWorldItem10");
  for (int code = 1; code < static_cast<int>(Item::End); ++code) {
    // The numbers have gaps; only those with a name are items.
    if (!NamesOf(Item::None).Has(code)) continue;
    const Item item = static_cast<Item>(code);
    EXPECT_TRUE(HasDrawing(ItemInfo::GetItemPath(item))) << NameOf(item);
    // Only codes from 110000 to 119999 give 11 here and need a second drawing, the one held in the
    // hand.
    EXPECT_TRUE(code / 10000 != 11 || HasDrawing("held/" + NameOf(item))) << NameOf(item) << " in the hero's hand";
  }
}

TEST(Items, OptionsAreWorthWhatTheirLevelAndGradeSay) {
  TestGame game;
  // Items without a code: the equipment type is set by hand, since the same option can be worth
  // more on a ring than on a necklace, 2 against 1 for FireSkUp at level 100.
  ItemInfo ring, necklace;
  ring.equipType = EquipmentType::Ring, necklace.equipType = EquipmentType::Necklace;
  struct Case {
    ItemOption op;
    int lv, grade;
    // With sub set an option can be worth less: Critical at level 100 and grade 4 gives 6 instead
    // of 9.
    bool sub;
    int64_t value;
  };
  for (auto& c : {Case{ItemOption::Critical, 100, 4, true, 6},
                  {ItemOption::Critical, 100, 4, false, 9},
                  {ItemOption::Critical, 300, 0, true, 9},
                  {ItemOption::Critical, 300, 5, true, 11},
                  {ItemOption::FireSkUp, 100, 0, false, 2},
                  {ItemOption::FireSkUp, 750, 0, false, 8},
                  {ItemOption::DontFrozen, 300, 0, false, 1},
                  {ItemOption::Number, 50, 4, true, 0},
                  {ItemOption::Skill, 50, 5, true, 1}})
    EXPECT_EQ(ring.GetItemOptionNum(c.op, c.lv, c.grade, c.sub, false), c.value) << NameOf(c.op) << " " << c.lv;
  EXPECT_EQ(necklace.GetItemOptionNum(ItemOption::FireSkUp, 100, 0, false, false), 1);
  EXPECT_EQ(ItemInfo::GetItemOptionNumArmorDefence(1, 0, 4), 3);
  // The arguments are level, rarity and grade. At level 1, going from rarity 0 and grade 4 to
  // rarity 3 and grade 5 lifts armour from 3 to 10.
  EXPECT_EQ(ItemInfo::GetItemOptionNumArmorDefence(1, 3, 5), 10);
  EXPECT_EQ(ItemInfo::GetItemOptionNumHeadAndShoesDefence(1, 0, 4), 2);
}

TEST(Items, ANewBowHasItsSkillItsAttackAndItsOptions) {
  TestGame game;
  ItemPtr bow = ItemInfo::New(50, Code("Bow0903"), 1);
  EXPECT_EQ(bow->GetSkillName(), "MultiBounceShot");
  EXPECT_EQ(bow->itemOptionNum, 5);
  // The stored level is 53 for the 50 asked for, and GetItemLevel gives 50 again; compare levels
  // through the getter, not the field.
  EXPECT_EQ(bow->itemLevel, 53);
  EXPECT_EQ(bow->GetItemLevel(), 50);
  EXPECT_EQ(bow->GetItemOptionValue(0), static_cast<int>(SkillName::MultiBounceShot));
  // The grade is rolled, so the expected attack is worked out from the grade this bow got.
  EXPECT_EQ(bow->GetItemOptionValue(1), ItemInfo::GetItemOptionNumWeaponAttack(50, 3, bow->GetGrade(1)));
  // Index 5 is one past the five options and must answer End, not read beyond them.
  EXPECT_EQ(bow->GetItemOption(5), ItemOption::End);

  for (int code = 100000; code < static_cast<int>(Item::End); ++code) {   // all of them, at several levels
    if (!NamesOf(Item::None).Has(code)) continue;
    for (int lv : {1, 120, 400}) {
      ItemPtr item = ItemInfo::New(lv, static_cast<Item>(code), 1);
      for (int i = 0; i < item->itemOptionNum; ++i) EXPECT_GE(item->GetItemOptionValue(i), 1) << code << " " << lv << " " << i;
      EXPECT_GE(item->costGold, 1) << code;
    }
  }
}

TEST(Items, EverySkillHasABow) {
  TestGame game;
  std::set<std::string> carried;
  for (auto& [code, name] : NamesOf(Item::None).All()) {
    const Item item = static_cast<Item>(code);
    // The range check sits in the loop's condition: for anything but a bow it fails at once and
    // nothing is made. A bow is made 100 times, because a single one needn't show every skill its
    // code can carry.
    for (int roll = 0; item >= Item::Bow0000 && item < Item::Armor0000 && roll < 100; ++roll)
      carried.insert(ItemInfo::New(1, item, 1)->GetSkillName());
  }
  // Starts at 1, so the skill numbered 0 needs no bow.
  for (int skill = 1; skill < static_cast<int>(SkillName::End); ++skill) {
    const std::string name = NameOf(static_cast<SkillName>(skill));
    EXPECT_TRUE(carried.contains(name)) << name;
  }
}

TEST(Items, StacksGiveOnlyWhatTheyHold) {
  TestGame game;
  ItemPtr potions = ItemInfo::New(0, Item::HpPotion0 + 2, 7);
  // 0 asks for the price of the whole stack: 7 potions at 7000 make 49000, and 3 of them make
  // 21000.
  EXPECT_EQ(potions->GetCostGold(0), 49000);
  EXPECT_EQ(potions->GetCostGold(3), 21000);
  // The first argument is the amount the caller believes to be there, the second how many to use.
  // Using 8 of 7 fails, and so does a belief of 6 when 7 are there.
  EXPECT_FALSE(potions->UseItemNumber(7, 8));
  EXPECT_FALSE(potions->UseItemNumber(6, 1)) << "an old view of the stack";
  EXPECT_TRUE(potions->UseItemNumber(7, 7));
  EXPECT_EQ(potions->GetItemOptionValue(ItemOption::Number), 0);
}

TEST(Items, UpgradesStopAboveWhatTheHeroHasCleared) {
  TestGame game;
  // The cases below depend on this cleared level.
  Preferences::SetInt("HighLevel", 40);
  struct Case {
    const char* item;
    int lv;
    bool possible;
  };
  // The limit isn't a single line: with 40 cleared, Armor0301 rises from 42 but not from 43, yet
  // again from 200 and from 659, and not from 660. Armor0302 gets further, up to a rise from 48.
  for (auto& c : {Case{"Armor0301", 42, true},
                  {"Armor0301", 43, false},
                  {"Armor0302", 48, true},
                  {"Armor0302", 49, false},
                  {"Armor0301", 200, true},
                  {"Armor0301", 659, true},
                  {"Armor0301", 660, false}}) {
    ItemPtr item = ItemInfo::New(c.lv, Code(c.item), 1);
    // The argument is the level the caller last saw; a wrong one is refused even where the upgrade
    // itself would be possible.
    EXPECT_FALSE(item->UpgradeThisItem(c.lv - 1)) << "an old view";
    EXPECT_EQ(item->UpgradeThisItem(c.lv), c.possible) << c.item << " " << c.lv;
    // The bool counts as 0 or 1: success adds exactly one level, a refusal adds none.
    EXPECT_EQ(item->GetItemLevel(), c.lv + c.possible);
  }
}

TEST(Items, JewelsAddAndRaise) {
  TestGame game;
  ItemPtr bow = ItemInfo::New(50, Code("Bow0902"), 1);
  EXPECT_EQ(ItemInfo::New(50, Code("Bow0901"), 1)->SetPlusOptionOne(), 0) << "rare ones take no jewel";
  // Three jewels succeed and return 4, 5 and 6; the fourth finds no room and returns 0, the same
  // answer as a refusal.
  for (int i = 0; i < 3; ++i) EXPECT_EQ(bow->SetPlusOptionOne(), 4 + i);
  EXPECT_EQ(bow->SetPlusOptionOne(), 0);
  const int64_t attack = bow->GetItemOptionValue(1);
  // This takes the bow to rarity 3 with a higher attack and an unchanged level; from rarity 3 a
  // further raise answers -1.
  EXPECT_EQ(bow->UpgradeItemRarity(2, 4, 3), 5);
  EXPECT_EQ(bow->UpgradeItemRarity(3, 5, 3), -1);
  EXPECT_GT(bow->GetItemOptionValue(1), attack);
  EXPECT_EQ(bow->GetItemLevel(), 50);
  EXPECT_EQ(bow->ThisItemRarity(), 3);

  bow->SetGradeLock(1, true);
  const int grade = bow->GetGrade(1);
  // One change could roll the same grade by chance; fifty make it plain that the lock holds it.
  for (int i = 0; i < 50; ++i) bow->ChangeGradeAndOptions();
  EXPECT_EQ(bow->GetGrade(1), grade);
}

TEST(Items, SavesAreReadBackAndCheckedFirst) {
  TestGame game;
  ItemPtr bow = ItemInfo::New(77, Code("Bow1202"), 1);
  bow->SetPlusOptionOne();
  // Goes through text and back, so the written form is tested and not only the object in memory.
  ItemPtr back = ItemInfo::FromJson(Json::parse(bow->ToJson().dump()));
  EXPECT_EQ(back->ToJson(), bow->ToJson());

  Json old = bow->ToJson();   // a record from before option values had 64 bits
  old["equipmentOptionValues"] = Json::array(), old["versionNum"] = 0;
  // Without the values the grade can't come from what the bow rolled; such a record is expected to
  // give 4.
  EXPECT_EQ(ItemInfo::FromJson(old)->GetGrade(1), 4);
  // All eight are valid JSON, so refusing them is FromJson's work: wrong root, missing fields,
  // unknown code, option count and list that disagree, wrong types. It must return null and not
  // throw.
  for (const char* broken :
       {"{}", "[]", "null", R"({"item":999})", R"({"item":110000})", R"({"item":110000,"itemOptionNum":9,"itemOptions":[1]})",
        R"({"item":300000,"itemOptionNum":2,"itemOptions":[4,0]})", R"({"item":"x","itemOptions":{}})"})
    EXPECT_EQ(ItemInfo::FromJson(Json::parse(broken)), nullptr) << broken;
  // An amount too large is cut to 9999; the record isn't refused for it.
  EXPECT_EQ(ItemInfo::FromJson(Json::parse(R"({"item":20000,"itemOptionValues":[99999999]})"))->GetItemOptionValue(ItemOption::Number),
            9999);
}

// No key shows through: every name and description is a text.
TEST(Items, HaveWordsForEverything) {
  TestGame game;
  game.Run(0.1);
  // Texts that are rightly a single word. Any other text without a space or question mark is taken
  // for a key.
  const std::set<std::string> single{"Vyre", "Gold", "<color=#3776F3>Snowflake</color>"};
  for (int code = 10000; code < 30000; ++code) {
    // For a number without a name NameOf gives back the digits, so such numbers are skipped.
    if (NameOf(static_cast<ItemCode>(code)) == std::to_string(code)) continue;
    ItemPtr item = ItemInfo::New(1, static_cast<ItemCode>(code), 1);
    for (const std::string& text : {item->GetItemName(), item->GetItemInfoContents()})
      EXPECT_TRUE(text.find_first_of(" ?") != text.npos || single.contains(text)) << code << " reads " << text;
  }
  SetLanguage("ko");   // where a key stands out
  for (int op = 0; op < static_cast<int>(ItemOption::End); ++op) {
    const auto option = static_cast<ItemOption>(op);
    if (!NamesOf(option).Has(op) || option == ItemOption::Number) continue;
    const std::string name = ItemInfo::GetItemOptionName(option), value = ItemInfo::GetItemOptionValueString(3, option);
    // A slash would come from a key such as those under "ItemEquipment/".
    EXPECT_EQ((name + value).find_first_of("?/"), name.npos) << name << " " << value;
    // In UTF-8 Korean letters consist of bytes above 127, so a purely ASCII name has no Korean
    // text. The parameter must be unsigned: as signed chars these bytes are negative.
    EXPECT_TRUE(std::ranges::any_of(name, [](unsigned char c) { return c > 127; })) << "no text names " << NameOf(option);
  }
  SetLanguage("en");
  using enum ItemCode;
  // Seven families, four rarities and thirteen tiers make 364 items.
  for (ItemCode family : {Bow0000, Armor0000, Head0000, Shoes0000, Ring0000, Necklace0000, Earring0000})
    for (int rarity = 0; rarity < 4; ++rarity)
      for (int tier = 0; tier < 13; ++tier) {
        ItemPtr item = ItemInfo::New(30, Gear(family, rarity, tier), 1);
        std::string name = item->GetItemName();
        // Placeholders from the name patterns; one left in the name was never filled in.
        for (auto mark : {"NUMBER", "RARITY", "OPTION", "ITEMTYPE", "N1", "Sp"}) EXPECT_EQ(name.find(mark), name.npos) << name;
        const ItemOption main = item->GetItemMainOption();
        // End means that the item has no main option, and then no text is needed.
        EXPECT_TRUE(main == ItemOption::End || HasText("ItemEquipment/" + NameOf(main))) << name;
      }
}
