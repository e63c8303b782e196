// A collider's shape as it lies in the world. Only physics uses this.
#pragma once
#include <box2d/box2d.h>
#include <glm/vec2.hpp>

inline b2Vec2 ToBox(glm::vec2 v) { return {v.x, v.y}; }
inline glm::vec2 FromBox(b2Vec2 v) { return {v.x, v.y}; }

struct WorldShape {   // convex points, rounded by a radius
  int count = 0;
  float radius = 0;
  b2Vec2 points[b2_maxPolygonVertices];
  bool upright = false;   // a rectangle along the axes: its box is all of it
  b2AABB box;
  void Add(glm::vec2 p) {
    if (count < b2_maxPolygonVertices) points[count++] = ToBox(p);
  }
  void Bound();   // once all points are there
};
bool Overlap(const WorldShape&, const WorldShape&);
