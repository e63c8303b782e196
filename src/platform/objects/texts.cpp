/*
 * Keeps the texts of all languages in memory and looks them up by "table/key". Content fills them
 * through the functions "texts", for English, and "translation", for the language it names; both
 * end in Take, where a later text replaces an earlier one of the same path. Say reads them for the
 * current language and falls back step by step.
 */
#include "platform/objects/texts.h"
#include <map>
#include "platform/objects/content.h"

using Texts = std::map<std::string, std::string, std::less<>>;   // by "table/key"
static std::map<std::string, Texts, std::less<>> languages;
static std::string language = "en";
static int edition = 1;

static void Take(std::string_view code, const std::string& table, const Value& rows) {
  for (auto& [key, text] : rows.fields) languages[std::string(code)][table + "/" + key] = FromValue<std::string>::Get(text);
}
static ContentFunction textsFunction("texts", [](const std::vector<Value>& arguments) {
  Take("en", FromValue<std::string>::Get(arguments.at(0)), arguments.at(1));
});
static ContentFunction translationFunction("translation", [](const std::vector<Value>& arguments) {
  for (auto& [table, rows] : arguments.at(1).fields) Take(FromValue<std::string>::Get(arguments.at(0)), table, rows);
});

static const std::string* Find(std::string_view code, std::string_view path) {
  auto texts = languages.find(code);
  if (texts == languages.end()) return nullptr;
  auto text = texts->second.find(path);
  return text == texts->second.end() ? nullptr : &text->second;
}
static std::string Path(std::string_view table, std::string_view key) { return std::string(table) + "/" + std::string(key); }

std::string Say(std::string_view table, std::string_view key) {
  const std::string path = Path(table, key);
  // For "zh-TW" the order is "zh-TW", "zh", "en". A path found in none of them comes back as the
  // bare key, without its table.
  for (std::string_view code :
       {std::string_view(language), std::string_view(language).substr(0, 2), std::string_view("en")})   // "zh-TW", "zh"
    if (auto text = Find(code, path)) return *text;
  return std::string(key);
}
std::string Say(std::string_view path) {
  auto slash = path.find('/');
  return slash == path.npos ? std::string(path) : Say(path.substr(0, slash), path.substr(slash + 1));
}
bool HasText(std::string_view path) { return Find("en", path); }

std::vector<std::string> TextFaults(std::string_view code) {
  std::vector<std::string> faults;
  // Compares both ways: English paths the language lacks, then its own paths that English lacks.
  // Find reads only this one language, so a text that Say would borrow still counts as missing.
  for (auto& [path, text] : languages["en"])
    if (!Find(code, path)) faults.push_back("missing: " + path + " = " + text);
  for (auto& [path, text] : languages[std::string(code)])
    if (!Find("en", path)) faults.push_back("left over: " + path + " = " + text);
  return faults;
}

const std::string& Language() { return language; }
void SetLanguage(std::string_view code) {
  language = code;
  // The number rises even when the same code is set again, so a change of it only means that texts
  // should be read anew.
  ++edition;
}
int TextEdition() { return edition; }

std::string Filled(std::string text, std::string_view what, std::string_view with) {
  // The search goes on behind the inserted text, so a replacement that contains the placeholder is
  // not filled again and the loop ends.
  for (size_t at = text.find(what); at != text.npos; at = text.find(what, at + with.size())) text.replace(at, what.size(), with);
  return text;
}
