// The floor under everything: one cell is 1 x 1 unit. A tile's picture may depend on its neighbours and may move.
#pragma once
#include <vector>
#include "platform/objects/component.h"

class TileMap : public Component {
 public:
  // Tiles are numbers from 1 in the order of `tiles` in content; 0 is an empty cell.
  int style = 0;   // which of the content's colour rows
  void Clear();
  bool Empty() const { return cells.empty(); }                                                     // no block was set yet
  void SetBlock(int left, int bottom, int width, int height, const std::vector<uint8_t>& tiles);   // row by row from the lower left
  void SetTile(int x, int y, uint8_t tile);
  uint8_t TileAt(int x, int y) const;
  uint32_t changes = 0;   // another number after every change, and in every map

 private:
  void Change();
  int left = 0, bottom = 0, width = 0, height = 0;
  std::vector<uint8_t> cells;
};
