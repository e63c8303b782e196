// What lies on a disk may be damaged and still read well: a sum kept with it tells. It is the same on every system.
#pragma once
#include <algorithm>
#include <cstdint>
#include <cstring>
#include <string_view>

inline uint64_t SumOf(std::string_view bytes, uint64_t sum = 0) {   // of several parts: goes on from the sum before
  sum += bytes.size();
  while (!bytes.empty()) {
    uint64_t word = 0;
    const size_t size = std::min(bytes.size(), sizeof word);
    std::memcpy(&word, bytes.data(), size);
    bytes.remove_prefix(size);
    sum = (sum ^ word) * 0x9E3779B97F4A7C15;
    sum ^= sum >> 32;
  }
  return sum;
}
