/*
 * Draws the floor and walls as square pieces, each baked into a texture and shown as a mesh whose
 * corners take their light from the grid. Draw drops all pieces when the map or scale changes,
 * bakes what is seen while the picture has time left, lets BakeAhead try one more nearby, and last
 * evicts the pieces unseen for longest. GroundPiece composes a piece from the gallery's drawings.
 * A texture belongs either to one piece or to the spare list, from which new pieces take theirs
 * first.
 */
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
  if (changes != map.changes || scale != pixels) Forget();
  changes = map.changes, scale = pixels, ++picture;
  // With ppu 120 and shrunk 2, pixels is 60: the texture is stretched and needs smoothing. Spare
  // textures are not touched here, since TakeTexture sets them on reuse.
  if (std::exchange(smooth, ppu != pixels) != smooth)
    for (auto& [at, piece] : pieces) SetSmooth(piece.texture, smooth);
  const int side = kSide, cells = static_cast<int>(side / LightGrid::kCell);
  const ivec2 first = ivec2(glm::floor(seen.low / static_cast<float>(side))),
              last = ivec2(glm::floor(seen.high / static_cast<float>(side)));
  for (int y = first.y; y <= last.y; ++y)
    for (int x = first.x; x <= last.x; ++x) {
      Piece& piece = pieces[{x, y}];
      // When time has run out or drawings are not there yet, the piece stays without a texture and
      // is tried again in the next picture.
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
      // Only cells that touch the seen box are drawn, of 24 a side. If seen.low lies 2.5 units
      // into the piece, from starts at cell 7.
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
    // An entry made without a try at baking has lastSeen 0, so it goes first. If even the oldest
    // is from this picture, the map may stay larger than kKept.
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
      // Left at 0, a piece baked ahead would be the first that Draw evicts. The turn is used up
      // even if Bake gave 0.
      piece.lastSeen = picture;
      return;
    }
}

static unsigned Hash(int x, int y) {
  // Unsigned arithmetic wraps in a defined way, also for negative tiles. The result depends on the
  // place alone, so a tile looks the same whenever it is baked.
  unsigned h = static_cast<unsigned>(x) * 374761393u + static_cast<unsigned>(y) * 668265263u;
  h = (h ^ (h >> 13)) * 1274126177u;
  return h ^ (h >> 16);
}

// Draws one piece. Rows are counted downwards here, as in the drawings: a wall's face covers one and a half rows above its foot.
class GroundPiece {
 public:
  GroundPiece(Painter& painter, Gallery& gallery, const TileMap& map, int left, int bottom, float pixels)
      : painter(painter), map(map), left(left), bottom(bottom), pixels(pixels) {
    const std::string folder = "ground/" + std::to_string(map.style) + "/";
    for (const char* name : {"floor-1", "floor-2", "floor-3", "floor-4", "wall-top", "wall-face-1", "wall-face-2", "wall-face-3",
                             "wall-rim", "wall-corner", "rim-upright", "shade", "shade-corner"}) {
      // Find is called for each name even after one was missing, so the gallery is asked for all
      // of them at once.
      tiles[name] = gallery.Find(folder + name);
      ready = ready && tiles[name];
    }
  }
  bool Ready() const { return ready; }   // all its drawings are there
  void Draw() const { DrawFloor(), DrawShade(), DrawWalls(), DrawCoping(); }

 private:
  // Row 0 is the map's tile row -1, and row -1 is its tile row 0. Whatever is not tile 1 counts as
  // wall.
  bool Wall(int x, int row) const { return map.TileAt(x, -row - 1) != 1; }
  // If a wall has its foot in row 5, that row is all face, row 4 shows its top only down to 4.5,
  // and row 3 is all top, as rows 4 and 5 are wall too.
  bool Top(float x, float y) const {   // is the upper side of a wall seen here?
    const int c = static_cast<int>(std::floor(x)), r = static_cast<int>(std::floor(y));
    return Wall(c, r) && Wall(c, r + 1) && (Wall(c, r + 2) || y - static_cast<float>(r) < 0.5f);
  }
  // With bottom 0 the piece itself is rows -8 to -1, but rows -9 to 2 are drawn, because
  // neighbours reach into it: a wall with its foot in row 0 has a face that covers half of row -1.
  int FirstRow() const { return -(bottom + Ground::kSide) - 1; }
  int LastRow() const { return -bottom + 2; }
  template <class Draw> void Each(bool walls, Draw draw) const {
    for (int row = FirstRow(); row <= LastRow(); ++row)
      for (int x = left - 1; x <= left + Ground::kSide; ++x)
        if (Wall(x, row) == walls) draw(x, row);
  }
  void Tile(const char* name, float x, float y, float degrees = 0, float alpha = 1) const {
    const Part& part = tiles.at(name)->parts[0];
    // A tile is 128 drawing units. The turn is around the drawing's origin, which lands on x, y,
    // and is clockwise, since y runs down. The corner below flips y, to count upwards from the
    // piece's lower edge.
    const float c = std::cos(glm::radians(degrees)) / 128, s = std::sin(glm::radians(degrees)) / 128;
    auto corner = [&](vec2 unit, vec2 texel) {
      const vec2 at{x + c * unit.x - s * unit.y, y + s * unit.x + c * unit.y};
      return Corner{vec2(at.x - static_cast<float>(left), -at.y - static_cast<float>(bottom)) * pixels, texel, vec4(1, 1, 1, alpha)};
    };
    const Sprite& sprite = part.sprite;
    painter.Quad(sprite.texture, corner(part.min, sprite.from), corner({part.max.x, part.min.y}, {sprite.to.x, sprite.from.y}),
                 corner(part.max, sprite.to), corner({part.min.x, part.max.y}, {sprite.from.x, sprite.to.y}));
  }

  void DrawFloor() const {
    Each(false, [&](int x, int y) {
      const unsigned h = Hash(x, y) % 20;
      Tile(h < 14 ? "floor-1" : h < 16 ? "floor-2" : h < 18 ? "floor-3" : "floor-4", x, y);
    });
  }
  void DrawShade() const {   // soft, along the walls and round their corners
    Each(false, [&](int x, int y) {
      // Unturned, the shade belongs to a wall above. Turning swings it around its origin, so each
      // side starts from another corner of the cell: a wall on the left from the lower left.
      if (Wall(x, y - 1)) Tile("shade", x, y);
      if (Wall(x - 1, y)) Tile("shade", x, y + 1, -90, 0.7f);
      if (Wall(x + 1, y)) Tile("shade", x + 1, y, 90, 0.7f);
      if (Wall(x, y + 1)) Tile("shade", x + 1, y + 1, 180, 0.7f);
      for (int a : {-1, 1})
        for (int b : {-1, 1})
          if (Wall(x + a, y + b) && !Wall(x + a, y) && !Wall(x, y + b))
            Tile("shade-corner", x + (b > 0), y + (a < 0), a > 0 ? (b > 0 ? 90 : 0) : b > 0 ? 180 : -90, b > 0 ? 0.7f : 0.85f);
    });
  }
  void DrawWalls() const {
    Each(true, [&](int x, int y) { Tile("wall-top", x, y); });
    Each(true, [&](int x, int y) {
      const unsigned h = Hash(x + 3, y) % 10;
      if (!Wall(x, y + 1)) Tile(h < 6 ? "wall-face-1" : h < 8 ? "wall-face-2" : "wall-face-3", x, y - 0.5f);
    });
  }
  void DrawCoping() const {   // stones wherever a top ends
    for (int half = FirstRow() * 2; half <= LastRow() * 2; ++half)
      for (int i = left - 1; i <= left + Ground::kSide; ++i) {
        // Goes by strips of half a row, as a top can end in mid-row, and asks at their middle. If
        // a wall has its foot in row 5, strip 8 (4 to 4.5) is top and strip 9 is not, so a rim is
        // put at 4.25.
        const float x = i + 0.5f, y = half * 0.5f + 0.25f;
        if (!Top(x, y)) continue;
        if (!Top(x, y + 0.5f)) Tile("wall-rim", i, y);
        if (!Top(x, y - 0.5f)) Tile("wall-rim", i, y - 0.25f);
        for (int a : {-1, 1})
          for (int b : {-1, 1})
            if (Top(x + a, y) && Top(x, y + b * 0.5f) && !Top(x + a, y + b * 0.5f))
              Tile("wall-corner", a > 0 ? i + 0.75f : i, b > 0 ? y : y - 0.25f);
        if (!Top(x + 1, y)) Tile("rim-upright", i + 0.75f, half * 0.5f);
        if (!Top(x - 1, y)) Tile("rim-upright", i, half * 0.5f);
      }
  }

  Painter& painter;
  const TileMap& map;
  const int left, bottom;
  const float pixels;   // of a tile
  std::map<std::string_view, const Drawing*> tiles;
  bool ready = true;
};

uint32_t Ground::Bake(Painter& painter, Gallery& gallery, const TileMap& map, int left, int bottom) {
  const GroundPiece piece(painter, gallery, map, left, bottom, scale);
  if (!piece.Ready()) return 0;
  const ivec2 size(static_cast<int>(scale) * kSide);
  const uint32_t texture = TakeTexture(size);
  painter.Into(texture, {0, 0}, size, [&] { piece.Draw(); });
  return texture;
}
uint32_t Ground::TakeTexture(ivec2 size) {
  // All spare textures have one size, so the last one speaks for all: the first texture of a new
  // size is made only after the old ones are deleted here.
  if (!spare.empty() && TextureSize(spare.back()) != size) {
    for (uint32_t old : spare) DeleteTexture(old);
    spare.clear();
  }
  if (spare.empty()) return NewTexture(size, smooth);
  const uint32_t texture = spare.back();
  spare.pop_back();
  SetSmooth(texture, smooth);
  return texture;
}
