/*
 * Turns SVG drawings into sprites, part by part, and keeps them for one scale. Find returns what
 * is ready; otherwise it reads the bitmaps from the disk cache at once or gives the work to a
 * worker. That one reads or rasterises and puts the result into the finished inbox, from where
 * TakeFinished moves it to ready and, while the picture has time left, through Take into the
 * atlas. Forget drops everything at once, so pointers from Find must not be kept across Forget,
 * Trim or a SetScale that returns true.
 */
#include "platform/drawing/gallery.h"
#include <SDL_image.h>
#include <sstream>
#ifdef __GLIBC__
#include <malloc.h>
#endif
#include "platform/drawing/drawings.h"
#include "platform/drawing/picture_time.h"
#include "platform/drawing/poses.h"
#include "platform/drawing/workers.h"
#include "platform/objects/log.h"

static constexpr size_t kMostPages = 16;   // 4 MB each: three to five towers
static constexpr int kVersion = 4;         // raise it when Rasterise or the kept files change

Gallery::Gallery() : cache(BitmapFolder()) {
#ifdef __GLIBC__
  mallopt(M_MMAP_THRESHOLD, 1 << 19);   // bitmaps come and go: large ones are given back at once, 50 MB less after some towers
#endif
  if (!cache.empty()) Workers::Current().Do([folder = cache] { TrimBitmaps(folder); });
}
bool Gallery::SetScale(float s) {
  // The same scale must cost nothing; true tells that every drawing has to be asked for again.
  if (s == scale) return false;
  scale = s;
  Forget();
  return true;
}
void Gallery::Trim() {
  if (atlas.Pages() > kMostPages) Forget();
}
void Gallery::Forget() {
  atlas.Clear();
  drawings.clear();
  ready.clear();
  // Unfinished work no longer reaches Take, which would count it down, so the count starts anew.
  waiting = 0;
  // Jobs hold only a weak_ptr to the inbox. With the old one gone they stop before they begin, or
  // drop their result, and no bitmap of the old scale gets into the new atlas.
  finished = std::make_shared<Inbox<Loaded>>();   // what is still being made goes nowhere
}

// A part's shape, laid down in eight directions: done anew in every picture, that would take longer than all the rest of it.
static Bitmap Around(const Bitmap& part, Form form, float scale) {
  using Rings = std::vector<std::pair<float, float>>;   // how far, in drawing units, and how strong; the farthest first
  const Rings rings = form == Form::Rim ? Rings{{13.9f, 0.25f}, {6.4f, 0.8f}} : Rings{{5.3f, 1}};
  // Rounded up to whole pixels: a rim at scale 2 reaches 27.8, so 28 are added on each side. grown
  // is computed from the rounded number, so that min and max still match the pixels.
  const int most = static_cast<int>(std::ceil(rings[0].first * scale));
  const vec2 grown(static_cast<float>(most) / scale);
  Bitmap around{part.width + 2 * most, part.height + 2 * most, part.min - grown, part.max + grown, {}};
  std::vector<float> behind(static_cast<size_t>(around.width) * around.height, 1);   // how much is still seen of it
  for (auto [far, power] : rings)
    for (int i = 0; i < 8; ++i) {
      const float turn = glm::radians(45.f * static_cast<float>(i));
      const ivec2 by = ivec2(glm::round(vec2(std::cos(turn), std::sin(turn)) * far * scale)) + most;
      for (int y = 0; y < part.height; ++y)
        for (int x = 0; x < part.width; ++x)
          behind[static_cast<size_t>(y + by.y) * around.width + x + by.x] *=
              1 - power * static_cast<float>(part.pixels[static_cast<size_t>(y) * part.width + x] >> 24) / 255;
    }
  // Each copy multiplied what was left: under two opaque ones of 0.8 a share of 0.04 is still
  // seen, which gives 245. The value goes into all four bytes, white with premultiplied alpha.
  for (float share : behind) around.pixels.push_back(0x01010101u * static_cast<uint32_t>(std::lround(255 * (1 - share))));
  return around;
}
const Drawing* Gallery::Find(const std::string& name, Form form) {
  // The empty entry marks the drawing as asked for, so later calls neither start it again nor
  // repeat the error; they get null until Take fills it.
  auto [found, isNew] = drawings[form].try_emplace(name);
  if (isNew && !HasDrawing(name)) {
    LogError("there is no drawing " + name);   // once: it is never ready
  } else if (isNew) {
    ++waiting;
    if (form == Form::Drawn && PictureTime::Left()) {   // 0.2 ms: what was seen before is there at once
      // True means only from the cache: rasterising here would hold up the picture. If nothing is
      // kept, the job below does it.
      if (Loaded loaded = Read(name, scale, cache, true); !loaded.bitmaps.empty()) {
        Take(std::move(loaded));
        return found->second.get();
      }
    }
    // Everything is captured as a copy and the gallery not at all, since scale and finished may
    // change before the job runs.
    Workers::Current().Do([name, form, scale = scale, cache = cache, to = std::weak_ptr(finished)] {
      if (to.expired()) return;   // the size has changed meanwhile
      Loaded loaded = Read(name, scale, cache, false);
      loaded.form = form;
      if (form != Form::Drawn)
        for (Bitmap& part : loaded.bitmaps) part = Around(part, form, scale);
      // Locked anew, because Forget may have replaced the inbox while this was being drawn.
      if (auto inbox = to.lock()) inbox->Put(std::move(loaded));
    });
  }
  return found->second.get();
}

void Gallery::Prepare(const std::vector<std::string>& names) {
  // The jobs throw their bitmaps away and only leave files in the cache for a later Find; without
  // a folder they would be useless.
  if (cache.empty()) return;
  std::vector<Workers::Job> jobs;
  for (auto& name : names) jobs.push_back([name, scale = scale, cache = cache] { Read(name, scale, cache, false); });
  Workers::Current().DoWhenIdle(std::move(jobs));
}
void Gallery::TakeFinished() {
  for (auto& loaded : finished->TakeAll()) ready.push_back(std::move(loaded));
  // What there is no time for stays in ready, in its order, for the next call.
  for (; !ready.empty() && PictureTime::Left(); ready.pop_front()) Take(std::move(ready.front()));
}
void Gallery::Take(Loaded loaded) {
  // Also for a drawing that failed, or waiting would never get back to 0.
  --waiting;
  if (loaded.bitmaps.empty()) return LogError("the drawing " + loaded.name + " cannot be read");
  for (size_t i = 0; i < loaded.bitmaps.size(); ++i) {
    const Bitmap& b = loaded.bitmaps[i];
    Part& part = loaded.drawing.parts[i];
    part.sprite = atlas.Store(b.width, b.height, b.pixels.data()), part.min = b.min, part.max = b.max;
  }
  // false sorts before true, so a head wins over all other parts, however high they reach; without
  // one it is the highest part. y grows downwards, so the top is the smallest.
  auto headFirst = [head = Joint("head")](const Part& part) { return std::pair(part.joint != head, part.min.y); };
  loaded.drawing.top = std::ranges::min_element(loaded.drawing.parts, {}, headFirst)->min.y;
  drawings[loaded.form][loaded.name] = std::make_unique<Drawing>(std::move(loaded.drawing));
}

// ---- rasterising
static SDL_Surface* Raster(const std::string& svg, SDL_Rect box, float scale) {   // a box of it, in whole pixels
  std::ostringstream text;
  // The box is in pixels, the SVG in units: at scale 2 a box that starts at pixel 80 shifts the
  // drawing by 40 units.
  text << "<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"" << box.w / scale << "\" height=\"" << box.h / scale
       << "\"><g transform=\"translate(" << -box.x / scale << ' ' << -box.y / scale << ")\">" << svg << "</g></svg>";
  std::string t = text.str();
  SDL_RWops* file = SDL_RWFromConstMem(t.data(), static_cast<int>(t.size()));
  SDL_Surface* raw = IMG_LoadSizedSVG_RW(file, box.w, box.h);
  SDL_RWclose(file);
  if (!raw) return nullptr;
  // RGBA32 means the bytes r, g, b, a in memory on every machine; PixelAt and Rasterise count on
  // these four.
  SDL_Surface* surface = SDL_ConvertSurfaceFormat(raw, SDL_PIXELFORMAT_RGBA32, 0);
  SDL_FreeSurface(raw);
  return surface;
}
static const uint8_t* PixelAt(SDL_Surface* s, int x, int y) { return static_cast<const uint8_t*>(s->pixels) + y * s->pitch + x * 4; }
static SDL_Rect Covered(SDL_Surface* s) {
  int x0 = s->w, y0 = s->h, x1 = 0, y1 = 0;
  for (int y = 0; y < s->h; ++y)
    for (int x = 0; x < s->w; ++x)
      if (PixelAt(s, x, y)[3]) x0 = std::min(x0, x), x1 = std::max(x1, x + 1), y0 = std::min(y0, y), y1 = std::max(y1, y + 1);
  // x1 and y1 lie one behind the last pixel. An empty picture gives one pixel, so that no bitmap
  // has a size of 0.
  return x1 > x0 ? SDL_Rect{x0, y0, x1 - x0, y1 - y0} : SDL_Rect{0, 0, 1, 1};
}

// One part alone, cut to what it covers: a look at an eighth of the size tells where that is, which halves the time.
Bitmap Gallery::Rasterise(const std::string& svg, float width, float height, float scale) {
  constexpr int kRough = 8;
  const int w = static_cast<int>(std::lround(width * scale)), h = static_cast<int>(std::lround(height * scale));
  const Bitmap broken{1, 1, vec2(0), vec2(1 / scale), {0xffff00ff}};   // it is seen, not fatal
  SDL_Surface* small = Raster(svg, {0, 0, w / kRough + 1, h / kRough + 1}, scale / kRough);
  if (!small) return broken;
  SDL_Rect c = Covered(small);
  SDL_FreeSurface(small);
  // One rough pixel more on each side, as faint edges may be lost in the small picture. Rough
  // columns 5 to 7 become pixels 32 to 72, kept within the drawing.
  const int left = std::max(0, (c.x - 1) * kRough), top = std::max(0, (c.y - 1) * kRough);
  SDL_Surface* s =
      Raster(svg, {left, top, std::min(w, (c.x + c.w + 1) * kRough) - left, std::min(h, (c.y + c.h + 1) * kRough) - top}, scale);
  if (!s) return broken;
  c = Covered(s);
  // min moves out by the rim's one pixel, and back into units of the whole drawing: all parts
  // share one origin, however they were cut.
  Bitmap b{c.w + 2, c.h + 2, vec2(left + c.x - 1, top + c.y - 1) / scale, {}, {}};   // an empty rim keeps edges smooth when turned
  b.max = b.min + vec2(b.width, b.height) / scale;
  b.pixels.resize(static_cast<size_t>(b.width) * b.height);
  for (int y = 0; y < c.h; ++y)
    for (int x = 0; x < c.w; ++x) {
      const uint8_t* p = PixelAt(s, c.x + x, c.y + y);
      const uint32_t a = p[3];
      auto times = [&](int i) { return (p[i] * a + 127) / 255; };
      // Colors are multiplied by alpha: 200 at alpha 128 becomes 100. Red is the lowest byte.
      b.pixels[static_cast<size_t>(y + 1) * b.width + x + 1] = times(0) | times(1) << 8 | times(2) << 16 | a << 24;
    }
  SDL_FreeSurface(s);
  return b;
}

// Top-level groups with a name stand at the start of a line; each is a part. A drawing without them is one part.
static std::vector<std::string> Split(const std::string& text, Drawing& d) {
  float x = 0, y = 0;
  std::sscanf(SvgAttribute(text, "viewBox").c_str(), "%f %f %f %f", &x, &y, &d.width, &d.height);
  size_t at = text.find('>', text.find("<svg")) + 1;
  const size_t defs = text.find("<defs>"), end = text.rfind("</svg>");
  std::string shared;
  // Each part is rasterised alone, so the shared definitions are kept and put in front of every
  // one; otherwise its gradients would be missing.
  if (defs != text.npos) at = text.find("</defs>") + 7, shared = text.substr(defs, at - defs);
  auto nextPart = [&](size_t from) {   // the next group at the start of a line that has a name
    while ((from = text.find("\n<g ", from)) != text.npos && SvgAttribute(text.substr(from, text.find('>', from) - from + 1), "id").empty())
      ++from;
    // Without a further group find gives npos, which becomes end, and so the last part stops
    // before the closing tag.
    return std::min(from, end);
  };
  std::vector<std::string> parts;
  for (size_t p = nextPart(at), next; p < end; p = next) {
    next = nextPart(p + 1);
    // p is the line break before the group. Groups without a name that follow belong to this part;
    // what stands before the first named group is left out.
    std::string part = text.substr(p + 1, next - p - 1), tag = part.substr(0, part.find('>') + 1);
    Part read{SvgAttribute(tag, "id"), 0, -1, {}, {}, {}, {}};
    std::sscanf(SvgAttribute(tag, "data-pivot").c_str(), "%f %f", &read.pivot.x, &read.pivot.y);
    read.joint = Joint(read.id);
    if (std::string on = SvgAttribute(tag, "data-on"); !on.empty()) read.on = Joint(on);
    d.stands |= read.id == "shadow";
    d.parts.push_back(read);
    parts.push_back(std::move(part));
  }
  if (d.parts.empty()) {
    d.parts.push_back({"all", Joint("all"), -1, {}, {}, {}, {}});
    parts.push_back(text.substr(at, end - at));
  }
  if (x != 0 || y != 0)
    for (size_t i = 0; i < parts.size(); ++i) {
      std::ostringstream moved;
      // A viewBox that starts at -50 -100 moves the shapes by 50 and 100, and the pivot with them,
      // so coordinates count from 0 for Rasterise.
      moved << "<g transform=\"translate(" << -x << ' ' << -y << ")\">" << parts[i] << "</g>";
      parts[i] = moved.str(), d.parts[i].pivot -= vec2(x, y);
    }
  for (auto& part : parts) part.insert(0, shared);
  return parts;
}
Gallery::Loaded Gallery::Read(const std::string& name, float scale, const std::string& cache, bool onlyFromCache) {
  Loaded loaded{name, Form::Drawn, {}, {}};
  const std::string text = DrawingText(name);
  if (text.empty()) return loaded;
  const auto parts = Split(text, loaded.drawing);

  std::ostringstream file;
  // The name holds all that decides the pixels: a changed drawing or scale gets another file, and
  // an old one is not taken for it. Scale counts in thousandths.
  file << cache << '/' << kVersion << '-' << std::hex << std::hash<std::string>()(text) << '-' << static_cast<int>(scale * 1000);
  if (!cache.empty()) loaded.bitmaps = KeptBitmaps(file.str(), parts.size());
  // Empty bitmaps tell Find that nothing was kept; for Take they mean that the drawing cannot be
  // read.
  if (!loaded.bitmaps.empty() || onlyFromCache) return loaded;
  for (auto& part : parts) loaded.bitmaps.push_back(Rasterise(part, loaded.drawing.width, loaded.drawing.height, scale));
  if (!cache.empty()) KeepBitmaps(file.str(), loaded.bitmaps);
  return loaded;
}
