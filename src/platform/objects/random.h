// The one source of chance, seeded per run. An empty range returns its lower bound.
#pragma once
#include <cstdint>
#include <glm/vec2.hpp>
#include <initializer_list>

void SeedRandom(uint64_t seed);
int RandomInt(int low, int end);            // end is never drawn
float RandomFloat(float low, float high);   // both ends can be drawn
glm::vec2 RandomInBox(glm::vec2 low, glm::vec2 high);
glm::vec2 RandomInCircle();                                // evenly spread over the disc of radius 1
void ScriptRandom(std::initializer_list<double> shares);   // tests: the next draws, each as its share of the range, 0 to 1
