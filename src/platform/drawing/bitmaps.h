// Drawings turned into pixels, and the folder that keeps them from one start to the next.
#pragma once
#include <glm/vec2.hpp>
#include <string>
#include <vector>
using glm::vec2;

struct Bitmap {
  int width = 0, height = 0;
  vec2 min{0}, max{0};            // where it lies in its drawing, in drawing units
  std::vector<uint32_t> pixels;   // RGBA, colour already multiplied by opacity, upper row first
};

std::string BitmapFolder();   // in the player's cache folder; "" if it can't be made: then nothing is kept

// A file in it, whose name tells everything that its bitmaps depend on. All of them are there, or none.
std::vector<Bitmap> KeptBitmaps(const std::string& file, size_t count);
void KeepBitmaps(const std::string& file, const std::vector<Bitmap>&);
void TrimBitmaps(const std::string& folder);   // drawings change, and the old ones would stay for ever
