/*
 * Carries the difference between two colors over to a third: each color is split into hue,
 * saturation and lightness, shifted, and put together again. Hue is counted in sixths of the
 * circle, and grey has hue and saturation 0.
 */
#include "platform/drawing/dye.h"

using glm::vec3;

bool IsColor(const std::string& text) { return text.size() == 6 && text.find_first_not_of("0123456789abcdef") == text.npos; }

static vec3 Hsl(const std::string& hex) {
  const int rgb = std::stoi(hex, nullptr, 16);
  const float r = (rgb >> 16) / 255.0f, g = (rgb >> 8 & 255) / 255.0f, b = (rgb & 255) / 255.0f;
  const float high = std::max({r, g, b}), low = std::min({r, g, b}), range = high - low, l = (high + low) / 2;
  if (range == 0) return {0, 0, l};
  const float h = high == r ? (g - b) / range : high == g ? 2 + (b - r) / range : 4 + (r - g) / range;
  return {h, range / (1 - std::abs(2 * l - 1)), l};
}
static std::string Hex(vec3 hsl) {
  const float a = hsl.y * std::min(hsl.z, 1 - hsl.z);
  auto channel = [&](float n) {
    // The 24 keeps the sum positive for hues below 0, since fmod keeps the sign.
    const float k = std::fmod(n + hsl.x * 2 + 24, 12.0f);
    return std::lround(255 * (hsl.z - a * std::max(-1.0f, std::min({k - 3, 9 - k, 1.0f}))));
  };
  char text[8];
  std::snprintf(text, sizeof text, "%02lx%02lx%02lx", channel(0), channel(8), channel(4));
  return text;
}
std::string Turned(const std::string& color, const std::string& from, const std::string& to) {
  const vec3 c = Hsl(color), a = Hsl(from), b = Hsl(to);
  const bool shade = c.z < a.z;   // never as bright as paint can be
  // Darker shades keep their ratio to black, lighter ones to white: from lightness 0.5 to 0.8,
  // 0.25 becomes 0.4 and 0.75 becomes 0.9.
  return Hex({b.x + (a.y > 0 && c.y > 0 ? std::remainder(c.x - a.x, 6.0f) : 0),
              std::min(shade ? 0.7f : 1, b.y * (a.y > 0 ? std::min(1.2f, c.y / a.y) : 1)),
              c.z <= a.z ? c.z * b.z / a.z : 1 - (1 - c.z) * (1 - b.z) / (1 - a.z)});
}
