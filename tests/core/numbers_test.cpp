#include "core/numbers.h"
#include <gtest/gtest.h>

TEST(Numbers, TextsAndRounding) {
  EXPECT_EQ(Grouped(0), "0");
  EXPECT_EQ(Grouped(999), "999");
  EXPECT_EQ(Grouped(-1000), "-1,000");
  EXPECT_EQ(Grouped(2'000'000'000), "2,000,000,000");
  EXPECT_EQ(Fixed(45.2, 2), "45.20");
  EXPECT_EQ(Fixed(3, 1), "3.0");
  EXPECT_EQ(RoundHalfEven(54.5), 54);
  EXPECT_EQ(RoundHalfEven(55.5), 56);
}
