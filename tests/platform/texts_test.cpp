/*
 * Checks that each translated language comes through TextFaults clean, and that wrapped Japanese
 * text breaks before a number and not inside it.
 */
#include "platform/objects/texts.h"
#include <algorithm>
#include "platform/drawing/fonts.h"
#include "test_game.h"

// A new text comes with its translations in content/languages.
TEST(Texts, AreSaidInEveryLanguage) {
  TestGame game;
  for (const char* language : {"ko", "ja", "zh", "zh-TW", "ru", "es", "fr", "vi"})
    EXPECT_EQ(TextFaults(language), std::vector<std::string>()) << language;
}

TEST(Texts, JapaneseWordsStayWholeWhereThereIsRoom) {
  TestGame game;
  game.Draw();
  SetLanguage("ja");
  TextLook look;
  look.wrap = true;
  const Letters set = Fonts().Set("ダッシュ後の2秒間、攻撃力が1.3倍になる。", look, {504, 132}, 1);
  SetLanguage("en");
  // A letter further left than the one before it starts a new line. 攻撃力が ends with the 14th
  // letter.
  const auto next = std::ranges::is_sorted_until(set.list, {}, [](auto& letter) { return letter.at.x; });
  EXPECT_EQ(next - set.list.begin(), 14) << "1.3 belongs to the next line";
}
