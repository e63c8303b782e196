/*
 * Hands out slots, reusing freed ones at their raised generation so that old references still
 * don't match.
 */
#include "platform/objects/ref.h"

std::vector<uint32_t> Mortal::generations, Mortal::freeSlots;

uint32_t Mortal::TakeSlot() {
  if (freeSlots.empty()) {
    generations.push_back(1);
    return static_cast<uint32_t>(generations.size() - 1);
  }
  uint32_t slot = freeSlots.back();
  freeSlots.pop_back();
  return slot;
}
