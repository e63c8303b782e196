/*
 * Cuts a map in two again and again and paints corridors between the halves. Wake runs three
 * passes over one tree, and their order matters: the first sets treeSize, the second derives
 * dungeonSize from it, the third joins the centres of those rooms. All three stop at depth
 * maxNode. Plans count from 0, while tiles and lines are shifted by half the map.
 */
#include "dungeon/dungeon_generator_by_binary_space_partitioning.h"
#include <algorithm>
#include "core/numbers.h"
#include "platform/drawing/effects.h"
#include "platform/drawing/tile_map.h"
#include "platform/objects/random.h"

using Generator = DungeonGeneratorByBinarySpacePartitioning;

void Generator::Wake() {
  ivec2 size = mapSize, corner = -size / 2;
  // Roads set single tiles, so an empty tile map first gets a block of zeros: for 50 by 40 it
  // begins at (-25, -20).
  if (tilemap->Empty()) tilemap->SetBlock(corner.x, corner.y, size.x, size.y, std::vector<uint8_t>(static_cast<size_t>(size.x) * size.y));
  OnDrawLine(rectangle, {{0, 0}, {size.x, 0}, size, {0, size.y}});
  root.treeSize = {0, 0, size.x, size.y};
  DivideTree(root, 0);
  GenerateDungeon(root, 0);
  GenerateRoad(root, 0);
}

void Generator::DivideTree(TreeNode& piece, int n) {
  if (n >= maxNode) return;
  auto [x, y, width, height] = piece.treeSize;
  bool upright = width < height;
  float longer = static_cast<float>(upright ? height : width);
  // With the default shares a side of 50 is cut between 20 and 30. The second piece takes what is
  // left, so rounding makes no gap.
  int cut = static_cast<int>(RoundHalfEven(RandomFloat(minDivideSize * longer, maxDivideSize * longer)));
  piece.leftTree = std::make_unique<TreeNode>(), piece.rightTree = std::make_unique<TreeNode>();
  piece.leftTree->treeSize = upright ? Rect{x, y, width, cut} : Rect{x, y, cut, height};
  piece.rightTree->treeSize = upright ? Rect{x, y + cut, width, height - cut} : Rect{x + cut, y, width - cut, height};
  ivec2 from = upright ? ivec2{x, y + cut} : ivec2{x + cut, y};
  OnDrawLine(line, {from, from + (upright ? ivec2{width, 0} : ivec2{0, height})});
  DivideTree(*piece.leftTree, n + 1);
  DivideTree(*piece.rightTree, n + 1);
}

// The room of a piece's first end stands for the whole piece.
Generator::Rect Generator::GenerateDungeon(TreeNode& piece, int n) {
  // A last piece of 20 by 16 at (0, 0) with roomSpace 2 gives a room of 16 by 12 at (2, 2).
  if (n == maxNode) {
    auto [x, y, width, height] = piece.treeSize;
    return {x + roomSpace, y + roomSpace, width - 2 * roomSpace, height - 2 * roomSpace};
  }
  piece.leftTree->dungeonSize = GenerateDungeon(*piece.leftTree, n + 1);
  piece.rightTree->dungeonSize = GenerateDungeon(*piece.rightTree, n + 1);
  return piece.leftTree->dungeonSize;
}

void Generator::GenerateRoad(const TreeNode& piece, int n) {
  if (n == maxNode) return;
  ivec2 from = piece.leftTree->dungeonSize.Center(), to = piece.rightTree->dungeonSize.Center(), middle = mapSize / 2;
  auto paint = [&](int x, int y) { tilemap->SetTile(x - middle.x, y - middle.y, static_cast<uint8_t>(tile)); };
  // First along x at the height of from, then along y at to.x, so the two legs meet at (to.x,
  // from.y).
  for (int x = std::min(from.x, to.x); x <= std::max(from.x, to.x); ++x) paint(x, from.y);
  for (int y = std::min(from.y, to.y); y <= std::max(from.y, to.y); ++y) paint(to.x, y);
  GenerateRoad(*piece.leftTree, n + 1);
  GenerateRoad(*piece.rightTree, n + 1);
}

void Generator::OnDrawLine(const std::string& path, std::initializer_list<ivec2> points) {
  auto drawn = Copy(path, *lineHolder).Get<Line>();
  drawn->points.clear();
  for (ivec2 p : points) drawn->points.push_back(p - mapSize / 2);
}

// Lets COMPONENT read mapSize as a vec2, dropping fractions; it has to stand before that use.
template <> struct FromValue<ivec2> {
  static ivec2 Get(const Value& v) { return FromValue<vec2>::Get(v); }
};
COMPONENT(DungeonGeneratorByBinarySpacePartitioning,
          FIELDS(mapSize, maxNode, minDivideSize, maxDivideSize, roomSpace, tile, line, rectangle, lineHolder, tilemap), OPERATIONS());
