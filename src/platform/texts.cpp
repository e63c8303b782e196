#include "platform/texts.h"
#include <map>
#include "platform/content.h"

using Row = std::map<std::string, std::string, std::less<>>;        // by language
static std::map<std::string, std::map<std::string, Row, std::less<>>, std::less<>> tables;
static std::string language = "en";
static int edition = 1;

static ContentFunction textsFunction("texts", [](const std::vector<Value>& arguments) {
  auto& table = tables[FromValue<std::string>::Get(arguments.at(0))];
  for (auto& row : arguments.at(1).list) {
    auto& texts = table[FromValue<std::string>::Get(row.list.at(0))];
    for (auto& [code, text] : row.fields) texts[code] = FromValue<std::string>::Get(text);
    if (!texts.contains("en")) throw ContentFault("no English text for " + row.list[0].text);
  }
});

static const Row* Find(std::string_view table, std::string_view key) {
  auto found = tables.find(table);
  if (found == tables.end()) return nullptr;
  auto row = found->second.find(key);
  return row == found->second.end() ? nullptr : &row->second;
}

std::string Say(std::string_view table, std::string_view key) {
  const Row* row = Find(table, key);
  if (!row) return std::string(key);
  for (std::string_view code : {std::string_view(language), std::string_view(language).substr(0, 2), std::string_view("en")})   // "zh-TW", "zh"
    if (auto text = row->find(code); text != row->end()) return text->second;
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

const std::string& Language() { return language; }
void SetLanguage(std::string_view code) { language = code, ++edition; }
int TextEdition() { return edition; }

std::string Filled(std::string text, std::string_view what, std::string_view with) {
  for (size_t at = text.find(what); at != text.npos; at = text.find(what, at + with.size())) text.replace(at, what.size(), with);
  return text;
}
