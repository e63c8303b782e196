#include "platform/objects/texts.h"
#include "test_game.h"

// A new text may land in English; its translations in content/languages follow.
TEST(Texts, AreSaidInEveryLanguage) {
  TestGame game;
  for (const char* language : {"ko", "ja", "zh", "zh-TW", "ru", "es", "fr", "vi"})
    EXPECT_EQ(TextFaults(language), std::vector<std::string>()) << language;
}
