// One closed line round each block of solid cells, so that nothing catches between two of them. The solid side is on the left.
#pragma once
#include <box2d/b2_math.h>
#include <vector>
#include "platform/bodies/walls.h"

std::vector<std::vector<b2Vec2>> WallOutlines(const Cells&);
