// Letters of ten languages, set into boxes. Sizes are pixels.
#pragma once
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>
#include "platform/drawing/painter.h"
#include "platform/widgets/widget.h"

struct Letter {   // at: from the lower left corner of the text's box
  Sprite sprite;
  vec2 at;
  vec4 color;
};
struct Letters {
  std::vector<Letter> list;
  Box ink{vec2(1e9f), vec2(-1e9f)};   // what they cover
  bool cut = false;                   // too long even at the smallest size
};

class Fonts {
 public:
  Fonts();
  ~Fonts();
  Letters Set(const std::string& text, const TextLook&, vec2 units, float scale);   // scale: pixels a unit
  float Width(const std::string& text, const TextLook&);                            // units, at full size
  float Height(const std::string& text, const TextLook&, float width);              // of its lines, when they are so wide
  void Forget();                                                                    // the letters' pictures: they are drawn anew

 private:
  struct Char {
    char32_t code;
    vec4 color;
    int face;
  };
  struct Line {
    std::vector<Char> chars;
    float width = 0;
    bool torn = false;   // its last word goes on in the next line
  };
  struct Face;
  int Open(const std::string& file);
  bool Load(int face, char32_t, int size);                      // false: it has no such letter, or an empty one
  std::optional<float> Advance(int face, char32_t, int size);   // none for such a letter
  float Advance(const Char& c, int size) { return Advance(c.face, c.code, size).value_or(0); }
  struct Glyph {
    Sprite sprite;
    vec2 offset{0};
  };
  const Glyph& Draw(const Char&, int size, int edge);
  std::vector<Char> Parse(const std::string& text, vec4 color);
  const std::vector<std::string>& Files();
  void ChooseFaces(std::vector<Char>&);
  std::vector<Line> Fill(const std::vector<Char>&, int size, float limit, bool (*ends)(char32_t before, char32_t after));
  std::vector<Line> Break(const std::vector<Char>&, int size, float limit);
  void Shorten(Line&, int size, float limit);

  std::vector<std::unique_ptr<Face>> faces;
  std::map<std::string, int> faceOf;
  std::map<std::tuple<int, char32_t, int, int>, Glyph> glyphs;
  std::map<std::tuple<std::string, std::string, float>, float> widths;
  Atlas atlas;
  void *library = nullptr, *stroker = nullptr;
};
