#include "platform/objects/texts.h"
#include "test_game.h"

// A new text comes with its translations in content/languages.
TEST(Texts, AreSaidInEveryLanguage) {
  TestGame game;
  for (const char* language : {"ko", "ja", "zh", "zh-TW", "ru", "es", "fr", "vi"})
    EXPECT_EQ(TextFaults(language), std::vector<std::string>()) << language;
}
