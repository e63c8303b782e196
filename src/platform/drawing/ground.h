// The floor with its walls, drawn once in pieces of 8 x 8 units and kept while they are near.
#pragma once
#include <map>
#include <vector>
#include "platform/drawing/gallery.h"

class LightGrid;
class TileMap;

class Ground {
 public:
  static constexpr int kSide = 8;   // units of a piece
  ~Ground();
  void Draw(Painter&, Gallery&, const TileMap&, const LightGrid&, Box seen, vec2 corner, float pixelsPerUnit);

 private:
  struct Piece {
    uint32_t texture = 0;
    int lastSeen = 0;
  };
  void Forget();                                                             // keeps their textures for the next pieces
  uint32_t Bake(Painter&, Gallery&, const TileMap&, int left, int bottom);   // 0: its drawings are not ready yet
  uint32_t TakeTexture(ivec2 size);
  void BakeAhead(Painter&, Gallery&, const TileMap&, Box seen);

  std::map<std::pair<int, int>, Piece> pieces;
  std::vector<uint32_t> spare;
  uint32_t changes = 0;   // of the map that they show
  int picture = 0;
  float scale = 0;       // pixels of a tile
  bool smooth = false;   // they aren't drawn one to one
};
