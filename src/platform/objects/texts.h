// The game's texts: tables of keys. Content writes the English ones, beside what shows them:
//
//   texts("Inventory", { Equip = "Equip" })
//
// Every other language has a file in content/languages, by the same keys.
#pragma once
#include <string>
#include <string_view>
#include <vector>

std::string Say(std::string_view table, std::string_view key);   // what isn't translated is said in English, a missing text by its key
std::string Say(std::string_view tableAndKey);                   // "Inventory/Equip"
bool HasText(std::string_view tableAndKey);
std::vector<std::string> TextFaults(std::string_view language);   // what it lacks, and what it says without an English text

const std::string& Language();             // "en"
void SetLanguage(std::string_view code);   // widgets with a key follow
int TextEdition();                         // raised when the language changes

// text with every `what` replaced: placeholders such as "{TARGET}"
std::string Filled(std::string text, std::string_view what, std::string_view with);
