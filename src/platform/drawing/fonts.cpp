/*
 * Turns a text into placed and colored pictures of its letters. Parse takes the color tags out,
 * decodes UTF-8 and gives each letter a face; Break divides the letters into lines; Set shrinks
 * the size until they fit the box, then has Draw make each picture and keep it in the atlas. Width
 * and Height go the same way up to the lines, without drawing. All of them measure through
 * Advance, and faces, advances, widths and pictures are kept once they are made. Load leaves its
 * letter in FreeType's one slot per face, so it must be read before the next Load.
 */
#include "platform/drawing/fonts.h"
#include <filesystem>
#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include "platform/objects/content.h"
#include "platform/objects/log.h"
#include "platform/objects/texts.h"

static constexpr float kSmallest = 30;      // no text is shrunk below this size (units)
static constexpr float kLineStep = 1.25f;   // from line to line, in sizes

// fonts("ja", { "Mplus1-ExtraBold.otf", ... }): the first one that has all letters of a text draws it.
static std::map<std::string, std::vector<std::string>> filesOf;
static std::map<std::string, vec4> tagColors;   // what code writes into texts, and the palette's color for it
static ContentFunction fontsFunction("fonts", [](const std::vector<Value>& arguments) {
  filesOf[FromValue<std::string>::Get(arguments.at(0))] = FromValue<std::vector<std::string>>::Get(arguments.at(1));
});
// "ff8000" gives (1, 0.5, 0, 1): two digits a channel, and alpha is full whatever is written.
static vec4 FromHex(const std::string& hex) {
  unsigned c = static_cast<unsigned>(std::strtoul(hex.c_str(), nullptr, 16));
  return vec4(c >> 16 & 255, c >> 8 & 255, c & 255, 255) / 255.f;
}
static ContentFunction tagColorsFunction("tag_colors", [](const std::vector<Value>& arguments) {
  for (auto& [code, color] : arguments.at(0).fields) tagColors[code] = FromHex(FromValue<std::string>::Get(color));
});

using Installed = std::map<std::string, std::string>;   // path by file
static Installed FindFonts() {                          // they lie in folders of their packages; some may be closed to the player
  namespace fs = std::filesystem;
  // emplace keeps the first file of a name, so one in content/fonts wins over an installed one of
  // the same name. A folder that does not exist sets error, and its loop ends at once.
  Installed all;
  std::error_code error;
  for (const char* folder : {"content/fonts", "/usr/share/fonts", "/usr/local/share/fonts"})
    for (fs::recursive_directory_iterator at(folder, fs::directory_options::skip_permission_denied, error), end; !error && at != end;
         at.increment(error))
      if (auto kind = at->path().extension(); kind == ".ttf" || kind == ".otf" || kind == ".ttc")
        all.emplace(at->path().filename(), at->path());
  if (all.empty()) LogNote("No font is installed, so nothing can be read. The package fonts-dejavu-core has one.");
  return all;
}
static const Installed& InstalledFonts() {
  // The folders are searched once, at the first question; a font installed later is found at the
  // next start.
  static const Installed all = FindFonts();
  return all;
}
static std::string FontPath(const std::string& file) {
  auto found = InstalledFonts().find(file);
  return found == InstalledFonts().end() ? "" : found->second;
}

struct Fonts::Face {
  FT_Face ft;
  // The size last set in FreeType. Load compares with it and changes it only there; whoever sets
  // the size elsewhere must update it, too.
  int size = 0;
  // An entry without a value means that the face lacks the letter, so it is not looked for again.
  std::map<std::pair<char32_t, int>, std::optional<float>> advances;   // by letter and size: asked for at every layout
};

Fonts::Fonts() {
  FT_Library l;
  FT_Stroker s;
  FT_Init_FreeType(&l);
  FT_Stroker_New(l, &s);
  library = l, stroker = s;
}
Fonts::~Fonts() {
  // The stroker belongs to the library and must go first. The library then closes the faces that
  // are still open.
  FT_Stroker_Done(static_cast<FT_Stroker>(stroker));
  FT_Done_FreeType(static_cast<FT_Library>(library));
}
// Both go together, since the glyphs point into the atlas. Faces, advances and widths stay: they
// do not depend on pictures.
void Fonts::Forget() { atlas.Clear(), glyphs.clear(); }

int Fonts::Open(const std::string& file) {   // "NotoSansCJK-Bold.ttc:2" is its third face; -1: no such file
  // The -1 is entered before anything is tried, so a missing font is noted once and later calls
  // get -1 from the map.
  auto [found, isNew] = faceOf.try_emplace(file, -1);
  if (!isNew) return found->second;
  auto colon = file.find(':');
  FT_Face face;
  int number = colon == file.npos ? 0 : std::atoi(file.c_str() + colon + 1);
  if (FT_New_Face(static_cast<FT_Library>(library), FontPath(file.substr(0, colon)).c_str(), number, &face)) {
    LogNote("The font " + file + " is not installed; another one takes its place.");
    return -1;
  }
  faces.push_back(std::make_unique<Face>(Face{face}));
  return found->second = static_cast<int>(faces.size()) - 1;
}

bool Fonts::Load(int face, char32_t c, int size) {
  if (face < 0) return false;
  Face& f = *faces[face];
  if (f.size != size) FT_Set_Pixel_Sizes(f.ft, 0, f.size = size);
  FT_UInt index = FT_Get_Char_Index(f.ft, c);
  if (!index || FT_Load_Glyph(f.ft, index, FT_LOAD_NO_BITMAP | FT_LOAD_TARGET_LIGHT)) return false;
  // A letter without an outline counts as missing, so that another face can take it. The three
  // spaces, plain, non-breaking and ideographic, are empty by right.
  return f.ft->glyph->outline.n_points || c == ' ' || c == 0xa0 || c == 0x3000;   // some fonts claim letters that are empty
}
std::optional<float> Fonts::Advance(int face, char32_t c, int size) {
  if (face < 0) return {};
  auto [advance, isNew] = faces[face]->advances.try_emplace({c, size});
  // linearHoriAdvance is in 1/65536 pixel and not rounded to whole pixels: 1343488 is 20.5.
  // Rounded ones would add up to an error along a line.
  if (isNew && Load(face, c, size)) advance->second = static_cast<float>(faces[face]->ft->glyph->linearHoriAdvance) / 65536.f;
  return advance->second;
}

const Fonts::Glyph& Fonts::Draw(const Char& c, int size, int edge) {
  // The edge is part of the key: a letter and its outline are two pictures. A space or a missing
  // letter keeps an empty Glyph, which Set recognizes by its sprite having no texture.
  auto [found, isNew] = glyphs.try_emplace({c.face, c.code, size, edge});
  if (!isNew || !Load(c.face, c.code, size)) return found->second;
  FT_Glyph glyph;
  FT_Get_Glyph(faces[c.face]->ft->glyph, &glyph);
  if (edge) {
    auto pen = static_cast<FT_Stroker>(stroker);
    // FreeType counts the radius in 1/64 pixel: an edge of 3 is 192.
    FT_Stroker_Set(pen, edge * 64, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    // The 1 lets FreeType free the old glyph and put the stroked one in its place; the same goes
    // for the bitmap below. So one FT_Done_Glyph at the end is enough.
    FT_Glyph_Stroke(&glyph, pen, 1);
  }
  FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, nullptr, 1);
  auto bitmap = reinterpret_cast<FT_BitmapGlyph>(glyph);
  const FT_Bitmap& b = bitmap->bitmap;
  std::vector<uint32_t> pixels(static_cast<size_t>(b.width) * b.rows);
  // Coverage goes into all four bytes, 0x80 becoming 0x80808080: white with premultiplied alpha,
  // to be tinted later. Rows are pitch bytes apart, which may be more than width.
  for (size_t i = 0; i < pixels.size(); ++i) pixels[i] = b.buffer[i / b.width * b.pitch + i % b.width] * 0x01010101u;
  if (!pixels.empty())
    found->second = {atlas.Store(static_cast<int>(b.width), static_cast<int>(b.rows), pixels.data()),
                     vec2(bitmap->left, bitmap->top - static_cast<int>(b.rows))};
  FT_Done_Glyph(glyph);
  return found->second;
}

// ---- text with tags: <color=#RRGGBB> ... </color>, also nested
static char32_t NextCode(const std::string& text, size_t& i) {
  // Behind the end of the text there are zeros, so a letter that is cut off there ends the loop
  // below.
  auto byte = [&](size_t k) { return k < text.size() ? static_cast<uint8_t>(text[k]) : 0u; };
  uint32_t first = byte(i++);
  int more = first >= 0xf0 ? 3 : first >= 0xe0 ? 2 : first >= 0xc0 ? 1 : 0;
  char32_t code = more ? first & (0x3f >> more) : first;
  // "é" is c3 a9: the first byte leaves 3, the second adds 0x29, which gives 0xe9. A byte that
  // does not continue the letter is left for the next call.
  for (; more && (byte(i) & 0xc0) == 0x80; --more) code = code << 6 | (byte(i++) & 0x3f);
  return code;
}
std::vector<Fonts::Char> Fonts::Parse(const std::string& text, vec4 color) {
  std::vector<Char> chars;
  // The stack of open tags. Its lowest color is the text's own and is never taken off, so a
  // closing tag too many does nothing.
  std::vector<vec4> colors{color};
  for (size_t i = 0; i < text.size();) {
    if (text.compare(i, 8, "<color=#") == 0) {
      std::string code = text.substr(i + 8, 6);
      auto own = tagColors.find(code);
      colors.push_back(own == tagColors.end() ? FromHex(code) : own->second);
      // Without a closing '>' find gives npos, and the rest of the text is swallowed instead of i
      // running past its end.
      i = std::min(text.find('>', i), text.size() - 1) + 1;
    } else if (text.compare(i, 8, "</color>") == 0) {
      if (colors.size() > 1) colors.pop_back();
      i += 8;
    } else {
      chars.push_back({NextCode(text, i), colors.back(), -1});
    }
  }
  // Only now, as the choice of a face depends on all letters of the text together.
  ChooseFaces(chars);
  return chars;
}
const std::vector<std::string>& Fonts::Files() {   // for this language; without any of them whatever is installed
  auto own = filesOf.find(Language());
  if (own == filesOf.end()) own = filesOf.find(Language().substr(0, 2));   // "zh-CN", "zh"
  const auto& files = own == filesOf.end() ? filesOf["en"] : own->second;
  if (std::ranges::any_of(files, [this](auto& file) { return Open(file) >= 0; })) return files;
  // Made once and sorted by file name, which also is the order in which they are tried.
  static const auto others = [] {
    std::vector<std::string> names;
    for (auto& [file, path] : InstalledFonts()) names.push_back(file);
    return names;
  }();
  return others;
}
// The first face with all letters draws the whole text; only if there is none, each letter takes the first that has it.
// Arrows and other signs look the same in every language: some faces have hair-thin ones.
static bool IsSign(char32_t c) { return c >= 0x2190 && c < 0x2c00; }
void Fonts::ChooseFaces(std::vector<Char>& chars) {
  const auto &files = Files(), &ofSigns = filesOf["en"];
  // The size 32 means nothing here: only whether there is an advance counts, and it is kept for
  // the next text. A line break needs no face.
  auto has = [&](const std::string& file, const Char& c) { return c.code == '\n' || Advance(Open(file), c.code, 32); };
  auto hasAll = [&](const std::string& file) {
    return std::ranges::all_of(chars, [&](auto& c) { return IsSign(c.code) || has(file, c); });
  };
  auto firstWith = [&](const std::vector<std::string>& some, const Char& c) {
    auto file = std::ranges::find_if(some, [&](auto& f) { return has(f, c); });
    return file == some.end() ? -1 : Open(*file);
  };
  auto whole = std::ranges::find_if(files, hasAll);
  for (Char& c : chars) {
    if (IsSign(c.code)) c.face = firstWith(ofSigns, c);
    else if (whole != files.end()) c.face = Open(*whole);
    // Also for signs which the English fonts lack. If no font has the letter, face stays -1: it
    // takes no room and nothing is drawn for it.
    if (c.face < 0) c.face = firstWith(files, c);
    if (c.face < 0 && c.code != '\n') LogError("No font has the letter " + std::to_string(c.code) + " (" + Language() + ").");
  }
}

// Between words; in Chinese and Japanese, which have no spaces, between any two letters that may part.
static bool Spaceless(char32_t c) { return c >= 0x2e80 && (c < 0xac00 || c > 0xd7a3) && (c < 0x3130 || c > 0x318f); }   // not Korean
static bool MayBreak(char32_t before, char32_t after) {
  static constexpr std::u32string_view notFirst = U"、。，．・：；！？）」』】〉》…ー々ぁぃぅぇぉっゃゅょァィゥェォッャュョ,.:;!?)%",
                                       notLast = U"（「『【〈《(";
  // No break before a space, so spaces stay at the end of a line, where Fill drops them: "a b"
  // parts only before the b.
  if (after == ' ' || notFirst.find(after) != notFirst.npos) return false;   // also behind a space: French sets one before "?"
  return before == ' ' || ((Spaceless(before) || Spaceless(after)) && notLast.find(before) == notLast.npos);
}
// Behind punctuation, and in Japanese where hiragana ends: mostly a word ends there, too.
static bool EndsWord(char32_t before, char32_t after) {
  static constexpr std::u32string_view stops = U" 、。，．・：；！？）」』】〉》…";
  auto hiragana = [](char32_t c) { return c > 0x3040 && c < 0x30a0; };
  // "食べる人" may part between る and 人, but not between 食 and べ. お stays with the letter behind it.
  return MayBreak(before, after) && (stops.find(before) != stops.npos || (hiragana(before) && !hiragana(after) && before != U'お'));
}
std::vector<Fonts::Line> Fonts::Fill(const std::vector<Char>& chars, int size, float limit, bool (*ends)(char32_t, char32_t)) {
  std::vector<Line> lines(1);
  for (const Char& c : chars) {
    if (c.code == '\n') {
      lines.emplace_back();
      continue;
    }
    Line& line = lines.back();
    line.chars.push_back(c);
    line.width += Advance(c, size);
    // A space may stick out, as it is dropped when the line breaks. A single letter stays even if
    // it is wider than the limit; otherwise there would be no end of lines.
    if (line.width <= limit || c.code == ' ' || line.chars.size() < 2) continue;
    auto last = [&line](auto may) {
      auto at = line.chars.end() - 1;
      while (at != line.chars.begin() && !may(at[-1].code, at->code)) --at;
      return at;
    };
    auto cut = last(ends);
    // A word end in the first half would leave the line too empty, so any permitted place is taken
    // instead.
    if (cut - line.chars.begin() < std::ssize(line.chars) / 2) cut = last(MayBreak);
    line.torn = cut == line.chars.begin();
    // There is no permitted place at all: only the last letter moves on, and torn tells Set to try
    // a smaller size.
    if (line.torn) cut = line.chars.end() - 1;
    Line rest{{cut, line.chars.end()}};
    for (const Char& r : rest.chars) rest.width += Advance(r, size);
    line.chars.erase(cut, line.chars.end());
    // Width must go on matching chars, as Set aligns by it; therefore the spaces dropped at the
    // end are subtracted, too.
    line.width -= rest.width;
    for (; !line.chars.empty() && line.chars.back().code == ' '; line.chars.pop_back()) line.width -= Advance(line.chars.back(), size);
    lines.push_back(std::move(rest));
  }
  return lines;
}
// No more lines than it takes; where these have room, words stay whole.
std::vector<Fonts::Line> Fonts::Break(const std::vector<Char>& chars, int size, float limit) {
  auto lines = Fill(chars, size, limit, MayBreak);
  // Without such letters EndsWord could only forbid breaks that are needed, so the first result
  // stands.
  if (lines.size() < 2 || std::ranges::none_of(chars, [](auto& c) { return Spaceless(c.code); })) return lines;
  auto whole = Fill(chars, size, limit, EndsWord);
  return whole.size() > lines.size() ? lines : whole;
}
void Fonts::Shorten(Line& line, int size, float limit) {   // "too long ..."
  if (line.width <= limit || line.chars.empty()) return;
  Char dot{'.', line.chars[0].color, line.chars[0].face};
  // Room for the dots is taken first. With a limit of 100, a line of 130, dots of 5 and letters of
  // 20: 145, then three letters go and 85 remain. The first letter always stays.
  line.width += 3 * Advance(dot, size);
  for (; line.width > limit && line.chars.size() > 1; line.chars.pop_back()) line.width -= Advance(line.chars.back(), size);
  line.chars.insert(line.chars.end(), 3, dot);
}
static float Widest(const auto& lines) {
  float width = 0;
  for (auto& line : lines) width = std::max(width, line.width);
  return width;
}

float Fonts::Width(const std::string& text, const TextLook& look) {
  // The language is part of the key because it decides the faces. Color and edge are not, as they
  // do not change the width.
  auto [width, isNew] = widths.try_emplace({Language(), text, look.font});
  // With a limit of 1e9 only line breaks in the text itself end a line.
  if (isNew) width->second = Widest(Break(Parse(text, look.color), static_cast<int>(look.font), 1e9f));
  return width->second;
}

float Fonts::Height(const std::string& text, const TextLook& look, float width) {
  const auto lines = Break(Parse(text, look.color), static_cast<int>(look.font), width);
  return static_cast<float>(lines.size()) * look.font * kLineStep;
}

Letters Fonts::Set(const std::string& text, const TextLook& look, vec2 units, float scale) {
  Letters out;
  auto chars = Parse(text, look.color);
  if (chars.empty()) return out;
  // One pixel of tolerance, so that a box made exactly as wide as Width tells does not shrink its
  // text by a rounding error.
  const vec2 box = units * scale + 1.f;
  int size = std::max(1, static_cast<int>(look.font * scale + 0.1f));   // rounded up, it would be wider than Width tells
  // Text that starts below kSmallest is not shrunk at all, as least is never above size.
  const int least = std::min(size, static_cast<int>(std::ceil(kSmallest * scale))),
            edge = static_cast<int>(std::ceil(look.edge * scale - 0.5f));
  std::vector<Line> lines;
  while (true) {   // smaller and smaller until it fits
    lines = Break(chars, size, look.wrap ? box.x : 1e9f);
    float width = Widest(lines);
    out.cut = width > box.x || std::ranges::any_of(lines, &Line::torn) ||
              (look.wrap && static_cast<float>(lines.size()) * static_cast<float>(size) * kLineStep > box.y);
    if (!out.cut || size <= least) break;
    // One line is nearly proportional to its size: 400 wide in a box of 300, 60 becomes 45 and is
    // measured again. Wrapped lines break differently at each size, so they go down by one. Either
    // way size falls each time, and the loop ends.
    size = look.wrap ? size - 1 : std::clamp(static_cast<int>(static_cast<float>(size) * box.x / width), least, size - 1);
  }
  for (Line& line : lines) Shorten(line, size, box.x);

  // Height of a capital H, in pixels from 1/64. Centering by it looks the same with and without
  // letters that reach below the line.
  const float cap = Load(chars[0].face, 'H', size) ? static_cast<float>(faces[chars[0].face]->ft->glyph->metrics.horiBearingY) / 64.f
                                                   : static_cast<float>(size) * 0.7f;
  const float step = static_cast<float>(size) * kLineStep, block = cap + step * static_cast<float>(lines.size() - 1);
  // Baseline of the first line, from the bottom of the box. In a box of 100 with capitals of 30, a
  // step of 50 and the middle as align, two lines have a block of 80 and stand at 60 and 10.
  const float top = (units.y * scale - block) * (look.wrap ? look.align.y : 0.5f) + block - cap;
  for (int pass = edge ? 0 : 1; pass < 2; ++pass)   // all edges first, then the letters
    for (size_t i = 0; i < lines.size(); ++i) {
      vec2 pen{(units.x * scale - lines[i].width) * look.align.x, top - static_cast<float>(i) * step};
      for (const Char& c : lines[i].chars) {
        const Glyph& glyph = Draw(c, size, pass ? 0 : edge);
        if (glyph.sprite.texture) {
          // Pictures sit on whole pixels and stay sharp, while pen keeps its fraction, so
          // roundings do not add up.
          vec2 at = glm::round(pen) + glyph.offset;
          out.list.push_back({glyph.sprite, at, pass ? c.color : vec4(vec3(look.edgeColor), c.color.a)});
          out.ink = {glm::min(out.ink.low, at), glm::max(out.ink.high, at + glyph.sprite.Size())};
        }
        pen.x += Advance(c, size);
      }
    }
  return out;
}
