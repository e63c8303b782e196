/*
 * Looks up what the game says in the chosen language. Content fills two stores: texts() the
 * tables, by table, key and language, and words() a dictionary per language, from English text to
 * translation. Say() finds a row and asks both, and MissingTexts() lists what neither covers. The
 * stores, the language and the edition are shared without a lock.
 */
#include "platform/texts.h"
#include <cctype>
#include <map>
#include <regex>
#include "platform/content.h"

using Row = std::map<std::string, std::string, std::less<>>;        // by language
static std::map<std::string, std::map<std::string, Row, std::less<>>, std::less<>> tables;
static std::string language = "en";
static int edition = 1;

// Calls for the same table add up, and a later text replaces an earlier one. English is checked in
// the merged row, so a later call may bring another language alone. Say and MissingTexts rely on
// it with at("en").
static ContentFunction textsFunction("texts", [](const std::vector<Value>& arguments) {
  auto& table = tables[FromValue<std::string>::Get(arguments.at(0))];
  for (auto& row : arguments.at(1).list) {
    auto& texts = table[FromValue<std::string>::Get(row.list.at(0))];
    for (auto& [code, text] : row.fields) texts[code] = FromValue<std::string>::Get(text);
    if (!texts.contains("en")) throw ContentFault("no English text for " + row.list[0].text);
  }
});


// words("es", { ["Take off"] = "Quitar", ["Potion #"] = "Poción #" }): what a table does not say in that language, by its English text.
static std::map<std::string, Row, std::less<>> words;
static ContentFunction wordsFunction("words", [](const std::vector<Value>& arguments) {
  auto& all = words[FromValue<std::string>::Get(arguments.at(0))];
  for (auto& [english, text] : arguments.at(1).fields) all[english] = FromValue<std::string>::Get(text);
});
// The exact text goes first, then the one with its numbers taken out: "Level 3/10" is looked for
// as "Level #/#", with 3 and 10. They go back in from left to right, so a translation has to keep
// their order.
static std::string Translated(std::string_view code, const std::string& english) {   // "": not at all
  auto known = words.find(code);
  if (known == words.end()) return "";
  if (auto text = known->second.find(english); text != known->second.end()) return text->second;
  std::string pattern;
  std::vector<std::string> numbers;                        // "Potion 2" is "Potion #" with a 2
  for (size_t i = 0; i < english.size(); ++i) {
    bool digit = std::isdigit(static_cast<unsigned char>(english[i]));
    if (!digit) pattern += english[i];
    else if (!pattern.ends_with('#') || numbers.empty()) pattern += '#', numbers.push_back({english[i]});
    else numbers.back() += english[i];
  }
  // Without digits the pattern is the text that was just looked for.
  auto text = numbers.empty() ? known->second.end() : known->second.find(pattern);
  if (text == known->second.end()) return "";
  std::string result = text->second;
  for (size_t at = result.find('#'), n = 0; at != result.npos && n < numbers.size(); ++n) result.replace(at, 1, numbers[n]), at = result.find('#', at + numbers[n].size());
  return result;
}

// Null for an unknown table or key. The pointer stays good, as rows are never erased and a map
// doesn't move them.
static const Row* Find(std::string_view table, std::string_view key) {
  auto found = tables.find(table);
  if (found == tables.end()) return nullptr;
  auto row = found->second.find(key);
  return row == found->second.end() ? nullptr : &row->second;
}

std::string Say(std::string_view table, std::string_view key) {
  const Row* row = Find(table, key);
  if (!row) return std::string(key);
  // For "zh-TW": its column, then its words, then both for "zh", and English last. An empty entry
  // in words counts as none.
  for (std::string_view code : {std::string_view(language), std::string_view(language).substr(0, 2), std::string_view("en")})   // "zh-TW", "zh"
    if (auto text = row->find(code); text != row->end()) return text->second;
    else if (auto translated = Translated(code, row->at("en")); !translated.empty()) return translated;
  return std::string(key);
}
std::string Say(std::string_view path) {
  auto slash = path.find('/');
  return slash == path.npos ? std::string(path) : Say(path.substr(0, slash), path.substr(slash + 1));
}
bool HasText(std::string_view table, std::string_view key) { return Find(table, key); }
std::vector<std::string> TextKeys(std::string_view table) {
  std::vector<std::string> keys;
  if (auto found = tables.find(table); found != tables.end())
    for (auto& [key, row] : found->second) keys.push_back(key);
  return keys;
}

// Asks for exactly this code, without Say's step from "zh-TW" to "zh".
std::vector<std::string> MissingTexts(std::string_view code) {
  // Two small letters in a row outside placeholders make a word: "{PRICE} G" isn't listed, "Sell
  // {ITEM}" is.
  static const std::regex placeholder("\\{[^}]*\\}|\\\\n"), word("[a-z][a-z]");      // prices and names of keys are the same everywhere
  std::vector<std::string> missing;
  for (auto& [table, keys] : tables)
    for (auto& [key, row] : keys)
      if (const std::string& english = row.at("en"); !row.contains(code) && std::regex_search(std::regex_replace(english, placeholder, ""), word) && Translated(code, english).empty())
        missing.push_back(table + "/" + key + ": " + english);
  return missing;
}

const std::string& Language() { return language; }
void SetLanguage(std::string_view code) { language = code, ++edition; }
int TextEdition() { return edition; }

std::string Filled(std::string text, std::string_view what, std::string_view with) {
  // Goes on behind what it put in, so `with` may contain `what`. `what` must not be empty: that is
  // found everywhere, without end.
  for (size_t at = text.find(what); at != text.npos; at = text.find(what, at + with.size())) text.replace(at, what.size(), with);
  return text;
}
