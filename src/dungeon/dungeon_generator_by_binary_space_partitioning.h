// Another kind of floor plan, for scenes that carry this component: a map cut in two again and again, its pieces joined by corridors.
#pragma once
#include <memory>
#include <string>
#include "platform/objects/scene.h"

class TileMap;
using glm::ivec2;

class DungeonGeneratorByBinarySpacePartitioning : public Component {
 public:
  struct Rect {
    int x = 0, y = 0, width = 0, height = 0;
    ivec2 Center() const { return {x + width / 2, y + height / 2}; }
  };
  struct TreeNode {
    std::unique_ptr<TreeNode> leftTree, rightTree;
    Rect treeSize, dungeonSize;   // the piece, and the room that stands for it
  };

  ivec2 mapSize{0};
  int maxNode = 0;                                    // how often pieces are cut: 2 ^ maxNode are left
  float minDivideSize = 0.4f, maxDivideSize = 0.6f;   // where, as a share of the longer side
  int roomSpace = 2;                                  // between a piece's border and its room
  int tile = 1;
  std::string line, rectangle;   // templates with a Line
  Ref<Object> lineHolder;
  Ref<TileMap> tilemap;

 protected:
  void Wake() override;

 private:
  void DivideTree(TreeNode& piece, int n);
  Rect GenerateDungeon(TreeNode& piece, int n);
  void GenerateRoad(const TreeNode& piece, int n);
  void OnDrawLine(const std::string& path, std::initializer_list<ivec2> points);

  TreeNode root;
};
