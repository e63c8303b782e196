/*
 * Finds the largest unit that fits and writes whole units with three decimals, using integer
 * division throughout.
 */
#include "core/change_long_to_short_string.h"

static std::string WithUnit(const std::string& whole, int64_t thousandths, char unit) {
  // 45 becomes 1045 and then "045"; without the added 1000 the leading zero would be lost.
  std::string digits = std::to_string(1000 + thousandths);   // three digits, after a 1 that is cut off
  return whole + "." + digits.substr(1) + " " + unit;
}

std::string ChangeLongToShortString::GetString(int64_t number) {
  // Negative numbers end here too and keep all their digits.
  if (number < 1000) return std::to_string(number);
  int64_t unit = 1000;
  const char* letter = "KMBTQR";
  while (letter[1] && number / 1000 >= unit) unit *= 1000, ++letter;
  // 1234567 has the unit 1000000: whole 1, and 1234567 / 1000 % 1000 = 234.
  return WithUnit(std::to_string(number / unit), number / (unit / 1000) % 1000, *letter);
}

std::string ChangeLongToShortString::GetString(const BigInt& number) {
  if (number <= BigInt(INT64_MAX)) return GetString(number.AsInt64());
  static const BigInt r = BigInt(int64_t{1'000'000'000'000'000'000}), v = r * 1000;
  const BigInt& unit = number >= v ? v : r;
  return WithUnit((number / unit).Text(), (number % unit / (unit / 1000)).AsInt64(), unit == v ? 'V' : 'R');
}
