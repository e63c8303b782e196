/*
 * Turns numbers into whole values and texts, with the thousands mark chosen by the first two
 * letters of the language.
 */
#include "core/numbers.h"
#include <charconv>
#include "platform/objects/texts.h"

int64_t RoundHalfEven(double v) {
  constexpr double most = 9.2233720368547e18;
  // NaN has no whole number, and a cast beyond int64 is undefined, hence the clamp. 2.5 becomes 2,
  // 3.5 becomes 4.
  return std::isnan(v) ? 0 : static_cast<int64_t>(std::nearbyint(std::clamp(v, -most, most)));
}

static const char* ThousandsMark() {
  const std::string_view language = std::string_view(Language()).substr(0, 2);
  if (language == "vi") return ".";
  return language == "es" || language == "fr" || language == "ru" ? "\u00a0" : ",";   // a space that no line ends at
}
std::string Grouped(int64_t number) {
  std::string text = std::to_string(number);
  const int digits = number < 0 ? 1 : 0;   // where they begin
  // -123456 gets its mark at 4 and stops at 1, so none follows the minus.
  for (int at = static_cast<int>(text.size()) - 3; at > digits; at -= 3) text.insert(at, ThousandsMark());
  return text;
}

std::string Fixed(double v, int decimals) {
  char text[400];
  auto end = std::to_chars(text, text + sizeof text, v, std::chars_format::fixed, decimals).ptr;
  return {text, end};
}
