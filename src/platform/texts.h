// The game's texts: tables of keys, a column per language. Content writes them:
//
//   texts("Inventory", { { "Equip", en = "Equip", ko = "장착" } })
//
// The other languages have a file each in content/languages, by the English text.
#pragma once
#include <string>
#include <string_view>
#include <vector>

std::string Say(std::string_view table, std::string_view key);      // a missing translation falls back to English, a missing text to its key
std::string Say(std::string_view tableAndKey);                      // "Inventory/Equip"
bool HasText(std::string_view table, std::string_view key);
std::vector<std::string> TextKeys(std::string_view table);
std::vector<std::string> MissingTexts(std::string_view language);   // what is only said in English

const std::string& Language();                                      // "en"
void SetLanguage(std::string_view code);                            // widgets with a key follow
int TextEdition();                                                  // raised when the language changes

// text with every `what` replaced: placeholders such as "{TARGET}"
std::string Filled(std::string text, std::string_view what, std::string_view with);
