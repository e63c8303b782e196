// Where there is room between the walls.
#pragma once
#include <glm/vec2.hpp>

glm::vec2 LastFree(glm::vec2 from, glm::vec2 to, float room);   // the last place on this way before a wall, with so much room around it
