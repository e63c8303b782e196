// Rounding and plain texts of numbers, the same on every machine. ChangeLongToShortString writes the short form.
#pragma once
#include <cstdint>
#include <string>

int64_t RoundHalfEven(double);             // the nearest whole number, halves to the even one
std::string Grouped(int64_t);              // 1,234,567, or as the language writes it
std::string Fixed(double, int decimals);   // 12.30
