/*
 * Turns a grid of solid cells into closed loops of corners. Each side between a solid and a free
 * cell first becomes a bit at the corner where it begins; then the sides are walked from corner to
 * corner, and each bit is cleared as it is used, so no side lands in two loops.
 */
#include "platform/bodies/wall_outlines.h"

std::vector<std::vector<b2Vec2>> WallOutlines(const Cells& cells) {
  static constexpr int dx[4] = {1, 0, -1, 0}, dy[4] = {0, 1, 0, -1};
  int width = cells.width + 1, height = cells.height + 1;
  std::vector<uint8_t> edges(static_cast<size_t>(width) * height);   // by corner: a bit for each way on, the solid side on the left
  auto at = [&](int x, int y) -> uint8_t& { return edges[static_cast<size_t>(y) * width + x]; };
  auto solid = [&](int x, int y) { return cells.Solid(x + cells.left, y + cells.bottom); };
  for (int y = 0; y < cells.height; ++y)
    for (int x = 0; x < cells.width; ++x) {
      if (!solid(x, y)) continue;
      if (!solid(x, y - 1)) at(x, y) |= 1;
      if (!solid(x + 1, y)) at(x + 1, y) |= 2;
      if (!solid(x, y + 1)) at(x + 1, y + 1) |= 4;
      if (!solid(x - 1, y)) at(x, y + 1) |= 8;
    }
  std::vector<std::vector<b2Vec2>> loops;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x)
      while (at(x, y)) {
        int way = 0;
        while (!(at(x, y) & 1 << way)) ++way;
        int first = way, cx = x, cy = y;
        std::vector<b2Vec2> loop;
        while (at(cx, cy) & 1 << way) {
          at(cx, cy) &= static_cast<uint8_t>(~(1 << way));
          cx += dx[way], cy += dy[way];
          int next = way;
          for (int turn : {1, 0, 3})   // left first: blocks that touch at a corner stay apart
            if (int to = (way + turn) & 3; at(cx, cy) & 1 << to) {
              next = to;
              break;
            }
          // Only turns are kept, so a straight wall of many cells gives two points and none
          // between.
          if (next != way) loop.push_back({static_cast<float>(cx + cells.left), static_cast<float>(cy + cells.bottom)});
          way = next;
        }
        // The start's bit is gone by now, so the walk sees no turn there. A single cell at 0, 0
        // gives (1, 0), (1, 1), (0, 1), and (0, 0) is added here.
        if (way != first) loop.push_back({static_cast<float>(x + cells.left), static_cast<float>(y + cells.bottom)});
        if (loop.size() > 2) loops.push_back(std::move(loop));
      }
  return loops;
}
