/*
 * Checks how numbers become text: grouped by thousands, with fixed decimals, or shortened to a
 * unit, and how halves are rounded.
 */
#include "core/numbers.h"
#include <gtest/gtest.h>
#include "core/change_long_to_short_string.h"

TEST(Numbers, TextsAndRounding) {
  EXPECT_EQ(Grouped(0), "0");
  EXPECT_EQ(Grouped(999), "999");
  EXPECT_EQ(Grouped(-1000), "-1,000");
  EXPECT_EQ(Grouped(2'000'000'000), "2,000,000,000");
  EXPECT_EQ(Fixed(45.2, 2), "45.20");
  EXPECT_EQ(Fixed(3, 1), "3.0");
  // A half goes to the even neighbour, so 54.5 goes down and 55.5 goes up.
  EXPECT_EQ(RoundHalfEven(54.5), 54);
  EXPECT_EQ(RoundHalfEven(55.5), 56);
}

TEST(Numbers, LargeOnesAreCutToAUnit) {
  // Three decimals are cut, not rounded, so 999999 does not become 1000 K. Negative numbers stay
  // as they are. V is the last unit, which is why its number can reach 1000.
  const std::pair<const char*, const char*> cases[] = {{"0", "0"},
                                                       {"999", "999"},
                                                       {"-5000", "-5000"},
                                                       {"1000", "1.000 K"},
                                                       {"999999", "999.999 K"},
                                                       {"1234567", "1.234 M"},
                                                       {"999999999", "999.999 M"},
                                                       {"1000005000000", "1.000 T"},
                                                       {"999999999999999999", "999.999 Q"},
                                                       {"9223372036854775807", "9.223 R"},
                                                       {"9223372036854775808", "9.223 R"},
                                                       {"1234567890123456789012", "1.234 V"},
                                                       {"1000000000000000000000000", "1000.000 V"}};
  // The numbers come as text because some, from 9223372036854775808 on, do not fit into 64 bits
  // with a sign.
  for (auto& [number, text] : cases) EXPECT_EQ(ChangeLongToShortString::GetString(BigInt(std::string_view(number))), text);
}
