// One closed line round each block of solid cells, so that nothing catches between two of them. The solid side is on the left.
#pragma once
#include <vector>
#include <box2d/b2_math.h>
#include "platform/walls.h"

std::vector<std::vector<b2Vec2>> WallOutlines(const Cells&);
