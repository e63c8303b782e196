/*
 * Keeps one block of tiles, row by row, and answers 0 outside it. What writes tiles ends in
 * Change, whose new number tells others to look again.
 */
#include "platform/drawing/tile_map.h"
#include "platform/objects/registration.h"

void TileMap::Change() {
  // One counter serves all maps, so a new map doesn't repeat another's number.
  static uint32_t last = 0;
  changes = ++last;
}
void TileMap::Clear() { width = height = 0, cells.clear(), Change(); }
void TileMap::SetBlock(int l, int b, int w, int h, const std::vector<uint8_t>& tiles) {
  left = l, bottom = b, width = w, height = h, cells = tiles;
  Change();
}
uint8_t TileMap::TileAt(int x, int y) const {
  x -= left, y -= bottom;
  return x < 0 || y < 0 || x >= width || y >= height ? 0 : cells[static_cast<size_t>(y) * width + x];
}
void TileMap::SetTile(int x, int y, uint8_t tile) {
  // The same tile again is no change, so nothing is prepared anew for it.
  if (x < left || y < bottom || x >= left + width || y >= bottom + height || TileAt(x, y) == tile) return;
  cells[static_cast<size_t>(y - bottom) * width + x - left] = tile;
  Change();
}

COMPONENT(TileMap, FIELDS(style), OPERATIONS());
