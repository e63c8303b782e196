/*
 * Checks the text for a damage amount, and the order in which many numbers shown at once lie over
 * each other.
 */
#include "core/damage_expression.h"
#include <algorithm>
#include "platform/widgets/widget.h"
#include "test_game.h"

TEST(DamageExpression, ShowsFourDigitsAndAUnit) {
  // Digits are cut, not rounded: 9999999 stays 9999K, and only one more makes it 10M. After R no
  // larger unit follows, so 12345 of them keep all five digits.
  for (auto [amount, shown] :
       std::initializer_list<std::pair<BigInt, const char*>>{{0, "0"},
                                                             {9999, "9999"},
                                                             {10000, "10K"},
                                                             {9999999, "9999K"},
                                                             {10000000, "10M"},
                                                             {BigInt(int64_t{12345678901234567}), "12Q"},
                                                             {BigInt(int64_t{1'000'000'000'000'000'000}) * 12345, "12345R"}})
    EXPECT_EQ(DamageExpression::Digits(amount), shown);
}

TEST(DamageExpression, WhatHurtsTheHeroIsInFrontAndPlainHitsAreBehind) {
  TestGame game;
  game.Run(0.1);
  using Hit = DamageExpression;
  // The three kinds take turns, thirty of each, so the order of the calls cannot pass for the
  // order of drawing.
  for (int i = 0; i < 90; ++i) the<Hit>().SettingNumbers({0, 0}, i, std::array{Hit::beAttacked, Hit::critical, Hit::normal}[i % 3]);
  std::vector<float> reds;   // in drawing order
  for (Object* layer : FindInScene("Numbers")->Children())
    for (Object* number : layer->Children())
      if (number->Active()) reds.push_back(number->Get<Text>()->color.r);
  // Ninety are asked for, but only 80 are shown at once.
  ASSERT_EQ(reds.size(), 80u);
  EXPECT_TRUE(std::ranges::is_sorted(reds, std::greater{})) << "white, red, dark red";
}
