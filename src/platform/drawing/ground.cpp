#include "platform/drawing/ground.h"
#include <cmath>
#include "platform/drawing/light_grid.h"
#include "platform/drawing/picture_time.h"
#include "platform/drawing/tile_map.h"

static constexpr size_t kKept = 32;   // pieces, 1 MB each; up to 12 are seen at once

Ground::~Ground() {
  Forget();
  for (uint32_t texture : spare) DeleteTexture(texture);
}
void Ground::Forget() {
  for (auto& [at, piece] : pieces)
    if (piece.texture) spare.push_back(piece.texture);
  pieces.clear();
}

void Ground::Draw(Painter& painter, Gallery& gallery, const TileMap& map, const LightGrid& lights, Box seen, vec2 corner, float ppu) {
  const float pixels = std::round(ppu / painter.shrunk);   // whole pixels a tile, or seams show; stretched a little when drawn
  if (of != &map || changes != map.changes || scale != pixels) Forget();
  of = &map, changes = map.changes, scale = pixels, ++picture;
  if (std::exchange(smooth, ppu != pixels) != smooth)
    for (auto& [at, piece] : pieces) SetSmooth(piece.texture, smooth);
  const int side = kSide, cells = static_cast<int>(side / LightGrid::kCell);
  const ivec2 first = ivec2(glm::floor(seen.low / static_cast<float>(side))),
              last = ivec2(glm::floor(seen.high / static_cast<float>(side)));
  for (int y = first.y; y <= last.y; ++y)
    for (int x = first.x; x <= last.x; ++x) {
      Piece& piece = pieces[{x, y}];
      if (!piece.texture && PictureTime::Left()) piece.texture = Bake(painter, gallery, map, x * side, y * side);
      if (!piece.texture) continue;
      piece.lastSeen = picture;
      const vec2 low{x * side, y * side};
      auto at = [&](int i, int j) {
        const vec2 unit = low + vec2(i, j) * LightGrid::kCell;
        const auto sum = lights.At(unit);
        return Corner{(unit - corner) * ppu, (unit - low) * pixels, {LightGrid::Limited(sum.light, 0), sum.halo, 1}};
      };
      painter.covers = true;
      const ivec2 from = glm::max(ivec2(glm::floor((seen.low - low) / LightGrid::kCell)), ivec2(0));
      const ivec2 to = glm::min(ivec2(glm::ceil((seen.high - low) / LightGrid::kCell)), ivec2(cells));
      for (int j = from.y; j < to.y; ++j) {
        Corner lowerLeft = at(from.x, j), upperLeft = at(from.x, j + 1);
        for (int i = from.x; i < to.x; ++i) {
          const Corner lowerRight = at(i + 1, j), upperRight = at(i + 1, j + 1);
          if ((i + j) & 1)
            painter.Quad(piece.texture, lowerLeft, lowerRight, upperRight, upperLeft);   // alternating diagonals keep pools of light round
          else painter.Quad(piece.texture, lowerRight, upperRight, upperLeft, lowerLeft);
          lowerLeft = lowerRight, upperLeft = upperRight;
        }
      }
      painter.covers = false;
    }
  BakeAhead(painter, gallery, map, seen);
  while (pieces.size() > kKept) {
    auto oldest = std::ranges::min_element(pieces, {}, [](auto& p) { return p.second.lastSeen; });
    if (oldest->second.lastSeen == picture) break;
    if (oldest->second.texture) spare.push_back(oldest->second.texture);
    pieces.erase(oldest);
  }
}

// What will soon be seen, one piece a picture: several new ones at once would be felt.
void Ground::BakeAhead(Painter& painter, Gallery& gallery, const TileMap& map, Box seen) {
  const Box near = seen.Grown(kSide / 2);
  const ivec2 first = ivec2(glm::floor(near.low / static_cast<float>(kSide))),
              last = ivec2(glm::floor(near.high / static_cast<float>(kSide)));
  for (int y = first.y; y <= last.y; ++y)
    for (int x = first.x; x <= last.x; ++x) {
      Piece& piece = pieces[{x, y}];
      if (piece.texture || !PictureTime::Left()) continue;
      piece.texture = Bake(painter, gallery, map, x * kSide, y * kSide);
      piece.lastSeen = picture;
      return;
    }
}

static unsigned Hash(int x, int y) {
  unsigned h = static_cast<unsigned>(x) * 374761393u + static_cast<unsigned>(y) * 668265263u;
  h = (h ^ (h >> 13)) * 1274126177u;
  return h ^ (h >> 16);
}

// Rows are counted downwards here, as in the drawings: a wall's face covers one and a half rows above its foot.
uint32_t Ground::Bake(Painter& painter, Gallery& gallery, const TileMap& map, int left, int bottom) {
  auto wall = [&](int x, int row) { return map.TileAt(x, -row - 1) != 1; };
  auto top = [&](float x, float y) {   // is the upper side of a wall seen here?
    const int c = static_cast<int>(std::floor(x)), r = static_cast<int>(std::floor(y));
    return wall(c, r) && wall(c, r + 1) && (wall(c, r + 2) || y - static_cast<float>(r) < 0.5f);
  };
  const std::string folder = "ground/" + std::to_string(map.style) + "/";
  bool ready = true;
  std::map<std::string, const Drawing*> tiles;
  for (const char* name : {"floor-1", "floor-2", "floor-3", "floor-4", "wall-top", "wall-face-1", "wall-face-2", "wall-face-3", "wall-rim",
                           "wall-corner", "rim-upright", "shade", "shade-corner"}) {
    tiles[name] = gallery.Find(folder + name);
    ready = ready && tiles[name];
  }
  if (!ready) return 0;

  const float pixels = scale;
  const ivec2 size(static_cast<int>(pixels) * kSide);
  if (!spare.empty() && TextureSize(spare.back()) != size) {
    for (uint32_t old : spare) DeleteTexture(old);
    spare.clear();
  }
  uint32_t texture;
  if (spare.empty()) {
    texture = NewTexture(size, smooth);
  } else {
    texture = spare.back();
    spare.pop_back();
    SetSmooth(texture, smooth);
  }

  auto tile = [&](const std::string& name, float x, float y, float degrees = 0, float alpha = 1) {
    const Part& part = tiles[name]->parts[0];
    const float c = std::cos(glm::radians(degrees)) / 128, s = std::sin(glm::radians(degrees)) / 128;
    auto corner = [&](vec2 unit, vec2 texel) {
      const vec2 at{x + c * unit.x - s * unit.y, y + s * unit.x + c * unit.y};
      return Corner{vec2(at.x - static_cast<float>(left), -at.y - static_cast<float>(bottom)) * pixels, texel, vec4(1, 1, 1, alpha)};
    };
    const Sprite& sprite = part.sprite;
    painter.Quad(sprite.texture, corner(part.min, sprite.from), corner({part.max.x, part.min.y}, {sprite.to.x, sprite.from.y}),
                 corner(part.max, sprite.to), corner({part.min.x, part.max.y}, {sprite.from.x, sprite.to.y}));
  };
  const int firstRow = -(bottom + kSide) - 1, lastRow = -bottom + 2;
  auto each = [&](bool walls, auto draw) {
    for (int row = firstRow; row <= lastRow; ++row)
      for (int x = left - 1; x <= left + kSide; ++x)
        if (wall(x, row) == walls) draw(x, row);
  };
  painter.Into(texture, {0, 0}, ivec2(static_cast<int>(pixels) * kSide), [&] {
    each(false, [&](int x, int y) {
      const unsigned h = Hash(x, y) % 20;
      tile(h < 14 ? "floor-1" : h < 16 ? "floor-2" : h < 18 ? "floor-3" : "floor-4", x, y);
    });
    each(false, [&](int x, int y) {   // soft shade along the walls
      if (wall(x, y - 1)) tile("shade", x, y);
      if (wall(x - 1, y)) tile("shade", x, y + 1, -90, 0.7f);
      if (wall(x + 1, y)) tile("shade", x + 1, y, 90, 0.7f);
      if (wall(x, y + 1)) tile("shade", x + 1, y + 1, 180, 0.7f);
      for (int a : {-1, 1})   // round their corners
        for (int b : {-1, 1})
          if (wall(x + a, y + b) && !wall(x + a, y) && !wall(x, y + b))
            tile("shade-corner", x + (b > 0), y + (a < 0), a > 0 ? (b > 0 ? 90 : 0) : b > 0 ? 180 : -90, b > 0 ? 0.7f : 0.85f);
    });
    each(true, [&](int x, int y) { tile("wall-top", x, y); });
    each(true, [&](int x, int y) {
      const unsigned h = Hash(x + 3, y) % 10;
      if (!wall(x, y + 1)) tile(h < 6 ? "wall-face-1" : h < 8 ? "wall-face-2" : "wall-face-3", x, y - 0.5f);
    });
    for (int half = firstRow * 2; half <= lastRow * 2; ++half)   // coping stones wherever a top ends
      for (int i = left - 1; i <= left + kSide; ++i) {
        const float x = i + 0.5f, y = half * 0.5f + 0.25f;
        if (!top(x, y)) continue;
        if (!top(x, y + 0.5f)) tile("wall-rim", i, y);
        if (!top(x, y - 0.5f)) tile("wall-rim", i, y - 0.25f);
        for (int a : {-1, 1})
          for (int b : {-1, 1})
            if (top(x + a, y) && top(x, y + b * 0.5f) && !top(x + a, y + b * 0.5f))
              tile("wall-corner", a > 0 ? i + 0.75f : i, b > 0 ? y : y - 0.25f);
        if (!top(x + 1, y)) tile("rim-upright", i + 0.75f, half * 0.5f);
        if (!top(x - 1, y)) tile("rim-upright", i, half * 0.5f);
      }
  });
  return texture;
}
