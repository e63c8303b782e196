/*
 * Fills screens with the widest texts they may have to hold, so that layouts can be checked. Show
 * walks an object tree and collects the texts that carry a sample, and Say then writes into each
 * of them. A sample that is itself a text key is looked up, while any other is parsed by Told,
 * which calls itself for nested braces. Single words are resolved through the table of name lists,
 * measured and remembered for each language, so a change of language needs only another Say.
 */
#include "samples.h"
#include <algorithm>
#include <functional>
#include <map>
#include <set>
#include <sstream>
#include "core/stage_manager.h"
#include "hero/artifacts/artifact_manager.h"
#include "hero/learnt/char_skill_manager.h"
#include "hero/learnt/skill_manager.h"
#include "hero/quest_manager.h"
#include "items/item_info.h"
#include "platform/objects/texts.h"

using Names = std::vector<std::string>;

// ---- every name that the game has, by the word that stands for it
static Names Difficulties() {
  Names names;
  for (int d = 0; d < StageManager::DifficultLvMax; ++d) names.push_back(StageManager::GetDifficultString(d));
  return names;
}
static Names Towers() {
  Names names;
  for (int t = 0; t < StageManager::towerNum; ++t) names.push_back(StageManager::GetTowerName(static_cast<TowerType>(t), 0, false));
  return names;
}
static Names Places() {   // and other worlds
  Names names = Towers();
  for (size_t w = 0; w < StageManager::otherStyle.size(); ++w)
    names.push_back(StageManager::GetTowerName(static_cast<OtherWorldType>(w), 0, false));
  return names;
}
static Names Bosses() {
  Names names;
  // The owner's title is one text with a gap for the tower, so it gives one name for each tower.
  // The bosses of other worlds are numbered from 0, and the first number without a text ends the
  // list.
  for (auto& tower : Towers()) names.push_back(Filled(Say("Stage/Owner"), "TARGET0", tower));
  for (int i = 0; HasText("Stage/OtherWorldBoss" + std::to_string(i)); ++i)
    names.push_back(Say("Stage", "OtherWorldBoss" + std::to_string(i)));
  return names;
}
// The member function passed as says decides what is listed, a name or a description. Without a
// filter every item counts.
static Names Items(std::string (ItemInfo::*says)() const, bool (*which)(const ItemInfo&) = nullptr) {
  static const std::vector<ItemPtr> items = [] {   // equipment has many names: some of them
    std::vector<ItemPtr> all;
    // Codes below 100000 are tried once. Above that only those whose last three digits are 0 to 12
    // are tried, six times each: 100012 gives up to six items, 100013 none. Codes that yield no
    // item are skipped.
    for (int code = 10000; code < 330000; ++code)
      for (int i = 0; i < (code < 100000 ? 1 : code % 1000 < 13 ? 6 : 0); ++i)
        if (auto item = ItemInfo::New(50, static_cast<ItemCode>(code), 1); item && item->itemType != ItemType::Unknown) all.push_back(item);
    return all;
  }();
  // The items are built once and kept, but their names are asked for on each call, so they can
  // follow the current language.
  Names names;
  for (auto& item : items)
    if (!which || which(*item)) names.push_back((*item.*says)());
  return names;
}
template <class E> static Names Each(const std::function<std::string(E)>& name) {
  Names names;
  for (auto& [value, word] : NamesOf(E()).All()) names.push_back(name(static_cast<E>(value)));
  return names;
}
// Both ends belong to the range. They are template arguments because Items takes a plain function
// pointer, which a lambda that captures them could not become.
template <ItemCode from, ItemCode to> static bool Between(const ItemInfo& info) { return info.item >= from && info.item <= to; }
static Names Quests() {
  Names names;
  // Types count from 1 up to and including killedEliteMonster, and each is combined with each
  // tower, because the tower's name can be part of the sentence.
  for (int type = 1; type <= static_cast<int>(QuestType::killedEliteMonster); ++type)
    for (int tower = 0; tower < StageManager::towerNum; ++tower)
      names.push_back(
          the<QuestManager>().GetQuestContentsText({.type = static_cast<QuestType>(type), .tower = tower, .difficult = 4, .maxNum = 120}));
  return names;
}
static Names Options(bool special) {   // what they are called; of special ones, what they do
  Names names;
  for (int i = 0; i < static_cast<int>(ItemOption::End); ++i) {
    const auto option = static_cast<ItemOption>(i);
    // Skill is in neither list; the other options fall into exactly one of the two, depending on
    // IsAttribute.
    if (option != ItemOption::Skill && ItemInfo::IsAttribute(option) == special)
      names.push_back(special ? ItemInfo::GetItemOptionValueString(1, option) : ItemInfo::GetItemOptionName(option));
  }
  return names;
}
// The lists are built only when a sample asks for them. A word that is not in this table makes the
// lookup in Widest throw.
static const std::map<std::string, std::function<Names()>> words = {
    {"difficulty", Difficulties},
    {"tower", Towers},
    {"place", Places},
    {"boss", Bosses},
    {"quest", Quests},
    {"item", [] { return Items(&ItemInfo::GetItemName); }},
    {"gear", [] { return Items(&ItemInfo::GetItemName, [](auto& item) { return item.itemType == ItemType::Equipment; }); }},
    {"token", [] { return Items(&ItemInfo::GetItemName, Between<ItemCode::OtherWorldItem, ItemCode::OtherWorldItem9>); }},
    {"jewel", [] { return Items(&ItemInfo::GetItemName, Between<ItemCode::JewelOfPotential, ItemCode::JewelOfChance>); }},
    {"jelly", [] { return Items(&ItemInfo::GetItemName, [](auto& item) { return ItemInfo::JellyGrade(item.item) >= 0; }); }},
    {"about", [] { return Items(&ItemInfo::GetItemInfoContents); }},
    {"stat", [] { return Options(false); }},
    {"effect", [] { return Options(true); }},
    {"skill", [] { return Each<SkillName>([](SkillName skill) { return the<SkillManager>().GetSkillName(skill); }); }},
    {"passive", [] { return Each<CharSkill>([](CharSkill skill) { return Say("MagicPassiveTitle", NameOf(skill)); }); }},
    {"artifact", [] { return Each<ArtifactName>([](ArtifactName name) { return Say("Artifacts", NameOf(name) + "Name"); }); }},
};

// Measures with a fresh Text that has nothing but the string set, so widths are compared in the
// default look and not in that of the text to be filled.
static float Width(const std::string& text) {
  Text ruler;
  ruler.text = text;
  return ruler.TextWidth();
}
static const std::string& Widest(const std::string& word, int place) {
  // The language is part of the key, since another language has another widest name. The result is
  // a reference into this map, which stays valid because a std::map does not move its entries when
  // it grows.
  static std::map<std::pair<std::string, std::string>, Names> known;
  Names& names = known[{Language(), word}];
  if (names.empty()) {
    // Sorted from wide to narrow. A multimap keeps different names of equal width, while the set
    // below drops repeated names, so that place 1 is not the same name as place 0.
    std::multimap<float, std::string, std::greater<>> byWidth;
    const Names all = words.at(word)();
    for (auto& name : std::set<std::string>(all.begin(), all.end())) byWidth.emplace(Width(name), name);
    for (auto& [width, name] : byWidth)
      if (names.size() < 8) names.push_back(name);
  }
  // At most eight names are kept, and a place beyond the last one gives the last: with eight
  // names, place 20 becomes 7.
  return names[std::min<size_t>(place, names.size() - 1)];
}

// ---- samples
static std::string WithIt(std::string text, const std::string& it) {   // in all its placeholders, and numbers
  // The longer forms must go first. If TARGET were replaced before the others, "{TARGET0}" would
  // keep its braces and its 0 around the name.
  for (const char* place : {"{TARGET0}", "{TARGET1}", "{TARGET}", "TARGET0", "TARGET"}) text = Filled(text, place, it);
  for (const char* place : {"{NUM0}", "{NUM1}", "{NUM}", "{N}"}) text = Filled(text, place, "888");
  return text;
}
static std::string WidestOf(const std::string& keys, const std::string& it) {   // "Stage/Owner|Gatekeeper"
  // The table with its slash is cut off once and put before each key: "Stage/Owner|Gatekeeper"
  // compares Stage/Owner with Stage/Gatekeeper. Of equally wide texts the first stays.
  std::string table = keys.substr(0, keys.find('/') + 1), widest;
  std::istringstream rest(keys.substr(table.size()));
  for (std::string key; std::getline(rest, key, '|');)
    if (std::string text = WithIt(Say(table + key), it); Width(text) > Width(widest)) widest = text;
  return widest;
}
// The position is shared with the inner calls. Each call stops at its closing brace, and the
// caller's loop then steps over it. For "{Stage/MoveToTower {tower}}" the inner call first turns
// {tower} into a name, and only then is that name put into the text.
static std::string Told(std::string_view sample, size_t& at, int place) {
  std::string told;
  for (; at < sample.size() && sample[at] != '}'; ++at) {
    if (sample[at] != '{') {
      told += sample[at];
      continue;
    }
    const std::string inner = Told(sample, ++at, place), name = inner.substr(0, inner.find(' '));
    // A slash tells a text key from a word of the table. What follows the first space fills the
    // gaps; without a space the minimum keeps substr within the string and yields nothing to fill
    // in.
    told += name.find('/') == name.npos ? Widest(name, place) : WidestOf(name, inner.substr(std::min(name.size() + 1, inner.size())));
  }
  return told;
}
void Samples::Show(Object& object) {
  // Only pointers are kept, so the objects must live until the last Say. The list is never cleared
  // here, and showing the same object twice lists it twice.
  if (auto text = object.Get<Text>(); text && !text->sample.empty()) texts.push_back(text.get());
  for (Object* child : object.Children()) Show(*child);
}
void Samples::Say() {
  for (Text* text : texts) Say(*text);
}
void Samples::Say(Text& text, int place) {
  size_t at = 0;
  text.key.clear();
  // The leading colons reach the global lookup, because plain Say means the member function here.
  text.text = HasText(text.sample) ? ::Say(text.sample) : Told(text.sample, at, place);
}
