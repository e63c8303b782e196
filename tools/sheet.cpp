// build/sheet OUT.png SCALE NAME...: lays out the drawings whose names begin so, with their names beside them on the console.
// A SCALE below 0 fills them with black: do they differ?
#include <SDL.h>
#include <SDL_image.h>
#include <cstdio>
#include <iostream>
#include "platform/drawing/drawings.h"
#include "platform/objects/content.h"

// Pictures are measured and given places first and drawn afterwards, because the sheet's height is
// known only once the last row is filled.
struct Placed {
  SDL_Surface* picture;
  int x, y;
};

// Loads the SVG twice: once at its own size to learn width and height, then at the scaled size, so
// shapes are redrawn rather than stretched. Null means it couldn't be drawn.
static SDL_Surface* Rasterise(const std::string& name, double scale) {
  std::string text = DrawingText(name);
  // Each load needs a fresh stream, as the first has already been read; both point into text.
  auto read = [&] { return SDL_RWFromConstMem(text.data(), static_cast<int>(text.size())); };
  SDL_Surface* natural = IMG_LoadSVG_RW(read());
  if (!natural) return nullptr;
  return IMG_LoadSizedSVG_RW(read(), static_cast<int>(natural->w * scale), static_cast<int>(natural->h * scale));
}

int main(int count, char** arguments) {
  if (count < 4) {
    std::cerr << "sheet OUT.png SCALE NAME...\n";
    return 2;
  }
  FindDrawings("content/pictures");
  Content::Current().Load("content");
  const double scale = std::atof(arguments[2]);
  const int width = 1400;
  int x = 8, y = 8, row = 0;
  std::vector<Placed> placed;
  for (auto& name : DrawingNames())
    for (int i = 3; i < count; ++i) {
      if (!name.starts_with(arguments[i])) continue;
      SDL_Surface* picture = Rasterise(name, std::abs(scale));
      if (!picture) {
        std::cout << "cannot draw " << name << "\n";
        continue;
      }
      // Multiplies colour by zero but leaves alpha, giving a silhouette.
      if (scale < 0) SDL_SetSurfaceColorMod(picture, 0, 0, 0);
      // At x 1300 a picture 120 wide would reach 1420, so it starts a new row, on the console too.
      if (x + picture->w > width) {
        x = 8;
        y += row + 8;
        row = 0;
        std::cout << "\n";
      }
      placed.push_back({picture, x, y});
      x += picture->w + 8, row = std::max(row, picture->h);
      std::cout << name << " ";
      // A name matching several prefixes is placed once.
      break;
    }
  std::cout << "\n";
  SDL_Surface* sheet = SDL_CreateRGBSurfaceWithFormat(0, width, y + row + 8, 32, SDL_PIXELFORMAT_RGBA32);
  SDL_FillRect(sheet, nullptr, SDL_MapRGB(sheet->format, 0x4a, 0x52, 0x68));
  for (auto& p : placed) {
    // Blitting ignores this width and height.
    SDL_Rect at{p.x, p.y, 0, 0};
    SDL_BlitSurface(p.picture, nullptr, sheet, &at);
  }
  // Zero on success, so it serves as exit status.
  return IMG_SavePNG(sheet, arguments[1]);
}
