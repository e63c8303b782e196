/*
 * Whole numbers of any size, kept as a cpp_int inside BigInt's own bytes. Each constructor builds
 * the Number there with placement new, the operators reach it through In, and the destructor must
 * end it by hand, since a large value owns heap memory.
 */
#include "platform/objects/big_int.h"
#include <boost/multiprecision/cpp_int.hpp>
#include <cmath>
#include <limits>
#include <new>

using Number = boost::multiprecision::cpp_int;
// Placement new checks neither size nor alignment, so the build stops here if the library's type
// needs more.
static_assert(sizeof(Number) <= 32 && alignof(Number) <= 16);
static Number& In(std::byte* b) { return *std::launder(reinterpret_cast<Number*>(b)); }
static const Number& In(const std::byte* b) { return *std::launder(reinterpret_cast<const Number*>(b)); }

static Number Parsed(std::string_view digits) {
  std::string_view figures = digits.starts_with('-') ? digits.substr(1) : digits;
  // Text that is not a plain number, such as "", "-", "+5" or "1 000", counts as 0.
  if (figures.empty() || figures.find_first_not_of("0123456789") != figures.npos) return 0;
  // "007" becomes "7"; the minimum keeps the last figure, so "000" becomes "0" and not an empty
  // text.
  figures.remove_prefix(std::min(figures.find_first_not_of('0'), figures.size() - 1));   // a leading 0 would mean octal
  Number n(std::string{figures});
  return digits.starts_with('-') ? Number(-n) : n;
}

BigInt::BigInt(int64_t v) { new (number) Number(v); }
// Infinity and NaN become 0, and fractions are cut towards zero: -2.7 gives -2.
BigInt::BigInt(double v) { new (number) Number(std::isfinite(v) ? std::trunc(v) : 0.0); }
BigInt::BigInt(std::string_view digits) { new (number) Number(Parsed(digits)); }
BigInt::BigInt(const BigInt& o) { new (number) Number(In(o.number)); }
BigInt::BigInt(BigInt&& o) noexcept { new (number) Number(std::move(In(o.number))); }
BigInt::~BigInt() { In(number).~Number(); }
BigInt& BigInt::operator=(const BigInt& o) { return In(number) = In(o.number), *this; }
BigInt& BigInt::operator=(BigInt&& o) noexcept { return In(number) = std::move(In(o.number)), *this; }
BigInt& BigInt::operator+=(const BigInt& o) { return In(number) += In(o.number), *this; }
BigInt& BigInt::operator-=(const BigInt& o) { return In(number) -= In(o.number), *this; }
BigInt& BigInt::operator*=(const BigInt& o) { return In(number) *= In(o.number), *this; }
BigInt& BigInt::operator/=(const BigInt& o) { return In(number) /= In(o.number), *this; }
BigInt& BigInt::operator%=(const BigInt& o) { return In(number) %= In(o.number), *this; }
int BigInt::Compare(const BigInt& o) const { return In(number).compare(In(o.number)); }
double BigInt::AsDouble() const { return In(number).convert_to<double>(); }
int64_t BigInt::AsInt64() const {
  static const Number least = std::numeric_limits<int64_t>::min(), most = std::numeric_limits<int64_t>::max();
  const Number& n = In(number);
  // Values out of range are held at the nearest limit: 2 to the power of 63 gives one less.
  return (n < least ? least : n > most ? most : n).convert_to<int64_t>();
}
std::string BigInt::Text() const { return In(number).str(); }
