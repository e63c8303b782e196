// Draws the pictures and texts of screens: drawings at the size they are shown, and letters.
#pragma once
#include "platform/drawing/fonts.h"

class ScreenPainter {
 public:
  Painter* to = nullptr;   // the picture being drawn; none: texts are set, nothing is drawn
  Fonts fonts;
  std::vector<Box> clips;   // only what lies in the last one is drawn

  void Picture(const std::string& name, const View&, Box units, vec4 color = vec4(1), const std::string& fill = "", float amount = 1);
  void Text(const Letters&, const View&);
  void Plain(Box pixels, vec4 color);
  void Clip(Box pixels) {
    if (to) to->SetClip(pixels);
  }
  vec2 NaturalSize(const std::string& picture);   // 0 if there is no such drawing
  void Forget();                                  // all is made anew, for a new size of a unit

 private:
  struct Source {   // slice: left, top, right, bottom margins that do not stretch
    std::string svg;
    vec2 size{0};
    vec4 slice{0};
  };
  const Source& Find(const std::string& name);
  const Sprite& Raster(const std::string& name, const Source&, vec2 pixels);
  void Clock(const Sprite&, const Box& at, vec4 color, float amount);

  std::map<std::string, Source> sources;
  std::map<std::tuple<std::string, int, int>, Sprite> sprites;
  Atlas atlas;
};
