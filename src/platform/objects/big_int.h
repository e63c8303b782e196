// Whole numbers without limit: health, damage, gold and experience reach 10^40.
#pragma once
#include <compare>
#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

class BigInt {   // Boost stays in big_int.cpp: its headers cost each file two seconds
 public:
  BigInt() : BigInt(int64_t{0}) {}
  BigInt(int v) : BigInt(int64_t{v}) {}
  BigInt(int64_t);
  explicit BigInt(double);                    // towards zero; 0 for what is no number
  explicit BigInt(std::string_view digits);   // 0 for what is no whole number
  BigInt(const BigInt&);
  BigInt(BigInt&&) noexcept;
  ~BigInt();
  BigInt& operator=(const BigInt&);
  BigInt& operator=(BigInt&&) noexcept;

  BigInt& operator+=(const BigInt&);
  BigInt& operator-=(const BigInt&);
  BigInt& operator*=(const BigInt&);
  BigInt& operator/=(const BigInt&);   // towards zero; throws for 0
  BigInt& operator%=(const BigInt&);
  friend BigInt operator+(BigInt a, const BigInt& b) {
    a += b;
    return a;
  }
  friend BigInt operator-(BigInt a, const BigInt& b) {
    a -= b;
    return a;
  }
  friend BigInt operator*(BigInt a, const BigInt& b) {
    a *= b;
    return a;
  }
  friend BigInt operator/(BigInt a, const BigInt& b) {
    a /= b;
    return a;
  }
  friend BigInt operator%(BigInt a, const BigInt& b) {
    a %= b;
    return a;
  }
  BigInt operator-() const { return BigInt() - *this; }
  friend std::strong_ordering operator<=>(const BigInt& a, const BigInt& b) { return a.Compare(b) <=> 0; }
  friend bool operator==(const BigInt& a, const BigInt& b) { return a.Compare(b) == 0; }

  BigInt Scaled(double factor) const { return BigInt(AsDouble() * factor); }   // as a double, then cut off
  double AsDouble() const;
  int64_t AsInt64() const;   // the nearest one that fits
  std::string Text() const;

 private:
  int Compare(const BigInt&) const;
  alignas(16) std::byte number[32];
};
