// One color turned as another was: hue, saturation and lightness keep their distance. Colors are six hexadecimal digits.
#pragma once
#include <string>

std::string Turned(const std::string& color, const std::string& from, const std::string& to);
bool IsColor(const std::string&);
