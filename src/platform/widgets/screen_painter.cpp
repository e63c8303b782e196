/*
 * Draws named SVG drawings, plain boxes and set letters on the Painter in `to`. Picture looks a
 * drawing up, asks for a sprite of it at the pixel size it needs, and keeps that by name and size.
 * Unless `waits` is set, a worker makes the bitmap and puts it into the inbox `finished`;
 * TakeFinished has to run once a picture to bring it into the atlas. Until then Picture leaves
 * that drawing out.
 */
#include "platform/widgets/screen_painter.h"
#include <SDL_image.h>
#include <cstring>
#include <sstream>
#include "platform/drawing/drawings.h"
#include "platform/drawing/picture_time.h"

static constexpr int kVersion = 1;   // raise it when Rasterise changes

ScreenPainter::ScreenPainter() : cache(BitmapFolder()) {}
void ScreenPainter::Forget() {
  atlas.Clear();
  sprites.clear();
  fonts.Forget();
  ready.clear();
  waiting = 0;
  // The workers hold the old inbox only weakly, so their results end with it and do not reach
  // Take. That is why waiting can start again at 0.
  finished = std::make_shared<Inbox<Made>>();   // what is still being made goes nowhere
}

const ScreenPainter::Source& ScreenPainter::Find(const std::string& name) {
  auto [found, isNew] = sources.try_emplace(name);
  Source& source = found->second;
  if (!isNew || !HasDrawing(name)) return source;
  source.svg = DrawingText(name);
  auto read = [&](const char* attribute, int count, float* to) {
    auto at = source.svg.find(attribute);
    if (at == std::string::npos) return;
    std::istringstream numbers(source.svg.substr(at + std::strlen(attribute), 40));
    while (count--) numbers >> *to++;
  };
  // The leading blank keeps stroke-width from being taken for the width. A missing attribute
  // leaves the zeros.
  read(" width=\"", 1, &source.size.x);
  read(" height=\"", 1, &source.size.y);
  read("data-slice=\"", 4, &source.slice.x);
  return source;
}
vec2 ScreenPainter::NaturalSize(const std::string& picture) { return Find(picture).size; }

static Bitmap Rasterise(const std::string& svg, ivec2 size) {
  auto file = SDL_RWFromConstMem(svg.data(), static_cast<int>(svg.size()));
  SDL_Surface* surface = IMG_LoadSizedSVG_RW(file, size.x, size.y);
  SDL_RWclose(file);
  if (!surface) return {1, 1, {}, {}, {0xffff00ff}};   // a broken drawing is seen, not fatal
  Bitmap bitmap{surface->w, surface->h, {}, {}, std::vector<uint32_t>(static_cast<size_t>(surface->w) * surface->h)};
  for (int y = 0; y < surface->h; ++y)
    for (int x = 0; x < surface->w; ++x) {   // color times opacity: clean edges
      auto p = static_cast<const uint8_t*>(surface->pixels) + y * surface->pitch + x * 4;
      uint32_t a = p[3];
      // The first byte goes lowest and alpha highest: 200 at alpha 128 becomes 200 * 128 / 255 =
      // 100.
      bitmap.pixels[static_cast<size_t>(y) * surface->w + x] = p[0] * a / 255 | p[1] * a / 255 << 8 | p[2] * a / 255 << 16 | a << 24;
    }
  SDL_FreeSurface(surface);
  return bitmap;
}
const Sprite& ScreenPainter::Raster(const std::string& name, const Source& source, vec2 pixels) {
  if (float most = std::max(pixels.x, pixels.y); most > Atlas::side) pixels *= Atlas::side / most;   // drawn smaller, shown larger
  const Key key{name, static_cast<int>(pixels.x), static_cast<int>(pixels.y)};
  auto [found, isNew] = sprites.try_emplace(key);
  if (!isNew && (found->second.texture || !waits)) return found->second;
  // All is captured by value, as a worker may run this when the source or the painter has gone.
  auto make = [key, svg = source.svg, size = ivec2(pixels), cache = cache] {
    std::ostringstream file;
    // A changed drawing, size or kVersion leads to another file name, so an outdated bitmap is not
    // picked up.
    file << cache << "/screen" << kVersion << '-' << std::hex << std::hash<std::string>()(svg) << '-' << size.x << 'x' << size.y;
    std::vector<Bitmap> bitmaps;
    if (!cache.empty()) bitmaps = KeptBitmaps(file.str(), 1);
    if (bitmaps.empty()) {
      bitmaps.push_back(Rasterise(svg, size));
      if (!cache.empty()) KeepBitmaps(file.str(), bitmaps);
    }
    return Made{key, std::move(bitmaps[0])};
  };
  ++waiting;
  if (waits) {
    Take(make());
    return found->second;
  }
  Workers::Current().Do([make, to = std::weak_ptr(finished)] {
    if (to.expired()) return;
    Made made = make();
    if (auto inbox = to.lock()) inbox->Put(std::move(made));
  });
  return found->second;
}
void ScreenPainter::TakeFinished() {
  textsWait = false;
  for (auto& made : finished->TakeAll()) ready.push_back(std::move(made));
  // What finds no time stays in ready, in order, and still counts as waiting, so Busy stays true.
  for (; !ready.empty() && PictureTime::Left(); ready.pop_front()) Take(ready.front());
}
void ScreenPainter::Take(const Made& made) {
  sprites[made.key] = atlas.Store(made.bitmap.width, made.bitmap.height, made.bitmap.pixels.data());
  --waiting;
}

void ScreenPainter::Clock(const Sprite& s, const Box& at, vec4 color, float amount) {   // the last part of a turn that ends at the top
  // Turns run clockwise from the top, 1 being a full round. The division moves the point onto the
  // rim of a square with side 1: at 0.125 (0.707, 0.707) becomes (0.5, 0.5), the upper right
  // corner.
  auto rim = [&](float turn) {
    vec2 d{std::sin(turn * 6.2831853f), std::cos(turn * 6.2831853f)};
    d /= std::max(std::abs(d.x), std::abs(d.y)) * 2;
    return Corner{at.Middle() + d * at.Size(), s.from + s.Size() * vec2(0.5f + d.x, 0.5f - d.y), color};
  };
  const Corner middle{at.Middle(), s.from + s.Size() * 0.5f, color};
  // An amount of 0.3 gives pieces from 0.7 to 0.75, 0.875 and 1. Each is a triangle, so its last
  // corner is passed twice.
  for (float a = 1 - std::min(amount, 1.f); a < 0.9999f;) {
    float next = std::min(1.f, (std::floor(a * 8 + 0.001f) + 1) / 8);   // to the next corner or middle of a side
    Corner end = rim(next);
    to->Quad(s.texture, middle, rim(a), end, end);
    a = next;
  }
}

void ScreenPainter::Picture(const std::string& name, const View& view, Box units, vec4 color, const std::string& fill, float amount) {
  const Source& source = Find(name);
  color.a *= view.alpha;
  if (!to || source.svg.empty() || amount <= 0 || color.a <= 0) return;
  const bool sliced = source.slice != vec4(0);
  const vec2 whole = units.Size();
  if (whole.x <= 0 || whole.y <= 0) return;
  // The box keeps room for both side margins: 200 wide with margins of 12 and an amount of 0.05,
  // it is 24 wide, not 10.
  if (fill == "right") units.high.x = units.low.x + std::max(whole.x * amount, std::min(whole.x, source.slice.x + source.slice.z));
  Box at{view.origin + units.low * view.scale, view.origin + units.high * view.scale};
  if (view.scale == view.sharp) at = {glm::round(at.low), glm::round(at.high)};
  // A sliced drawing is made at its own size, whatever box it fills. Others are made for the whole
  // box, not the filled part, so a changing amount needs no new sprite.
  const Sprite& s = Raster(name, source, glm::max(glm::round((sliced ? source.size : whole) * view.sharp), vec2(1)));
  if (!s.texture) return;   // it comes a picture or two later
  if (fill == "clock") {    // all of it a little, what is still to come in full
    to->Quad(s, at, color * vec4(1, 1, 1, 0.6f));
    return Clock(s, at, color, amount);
  }
  if (!sliced) {
    Sprite part = s;
    if (fill == "right") part.to.x = glm::mix(s.from.x, s.to.x, amount);
    return to->Quad(part, at, color);
  }
  // m are the margins in the sprite, d the same on the screen, which differ while the view is
  // zoomed. The rows start at the top in both, though y grows upward on the screen.
  const vec4 m = glm::round(source.slice * view.sharp), d = m * (view.scale / view.sharp);
  const float tx[] = {s.from.x, s.from.x + m.x, s.to.x - m.z, s.to.x}, ty[] = {s.from.y, s.from.y + m.y, s.to.y - m.w, s.to.y};
  const float x[] = {at.low.x, at.low.x + d.x, at.high.x - d.z, at.high.x}, y[] = {at.high.y, at.high.y - d.y, at.low.y + d.w, at.low.y};
  for (int j = 0; j < 3; ++j)
    for (int i = 0; i < 3; ++i)
      if (x[i + 1] > x[i] && y[j] > y[j + 1])
        to->Quad({s.texture, {tx[i], ty[j]}, {tx[i + 1], ty[j + 1]}}, {{x[i], y[j + 1]}, {x[i + 1], y[j]}}, color);
}

void ScreenPainter::Plain(Box pixels, vec4 color) {
  if (!to) return;
  static const Source white{
      "<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 4 4\" width=\"4\" height=\"4\"><rect width=\"4\" height=\"4\" "
      "fill=\"#fff\"/></svg>",
      {4, 4}};
  Sprite s = Raster("*plain", white, {4, 4});
  s.from += 1.f, s.to -= 1.f;
  to->Quad(s, pixels, color);
}

void ScreenPainter::Text(const Letters& letters, const View& view) {
  if (!to) return;
  // Letters are set for sharp, so an animated scale only stretches them. Unstretched, they start
  // on whole pixels to stay crisp.
  const float zoom = view.scale / view.sharp;
  const vec2 origin = zoom == 1 ? glm::round(view.origin) : view.origin;
  for (auto& [sprite, at, color] : letters.list)
    to->Quad(sprite, {origin + at * zoom, origin + (at + sprite.Size()) * zoom}, color * vec4(1, 1, 1, view.alpha));
}
