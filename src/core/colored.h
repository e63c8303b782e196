// A part of a text in a colour of its own, as Text shows it.
#pragma once
#include <string>

inline std::string Colored(const char* color, const std::string& text) {   // color: "FF9F40"
  return std::string("<color=#") + color + ">" + text + "</color>";
}
