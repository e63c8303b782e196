/*
 * Spells a room's doors as one word in fixed order: top and left give "UpLeft".
 */
#include "dungeon/dungeon_generator.h"

std::string DungeonGenerator::Room::GetDirectionString() const {
  std::string sides;
  if (direc[top]) sides += "Up";
  if (direc[left]) sides += "Left";
  if (direc[right]) sides += "Right";
  if (direc[bottom]) sides += "Down";
  return sides.empty() ? "None" : sides;
}
