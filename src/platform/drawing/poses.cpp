/*
 * Keeps what content says about movement and gives the pose for a moment of it. Joint numbers the
 * part names as they turn up, the clips function reads keys into Clips by those numbers, FindClip
 * looks a clip up, and At blends its keys. At needs at least one key, which the reader checks, and
 * keys in rising order of their at.
 */
#include "platform/drawing/poses.h"
#include <algorithm>
#include <map>
#include <mutex>
#include "platform/objects/content.h"

int Joint(const std::string& part) {
  static std::map<std::string, int> all{{"whole", 0}};
  static std::mutex one;   // drawings are read by several threads
  std::lock_guard lock(one);
  // A new name gets the count so far, so the first after "whole" is 1. From 31 on all names share
  // the last joint, which keeps the index within a Pose.
  return std::min(all.try_emplace(part, static_cast<int>(all.size())).first->second, kJoints - 1);
}

Turn Mix(const Turn& a, const Turn& b, float t) {
  auto mix = [t](float x, float y) { return x + (y - x) * t; };
  return {mix(a.degrees, b.degrees), mix(a.x, b.x), mix(a.y, b.y), mix(a.stretchX, b.stretchX), mix(a.stretchY, b.stretchY)};
}
Pose Mix(const Pose& a, const Pose& b, float t) {
  Pose pose;
  for (int i = 0; i < kJoints; ++i) pose[i] = Mix(a[i], b[i], t);
  return pose;
}

static std::map<std::string, Clip>& Clips() {
  static std::map<std::string, Clip> all;
  return all;
}
static ContentFunction clipsFunction("clips", [](const std::vector<Value>& arguments) {
  for (auto& [name, written] : arguments.at(0).fields) {
    Clip& clip = Clips()[name];
    auto number = [&written = written](const char* field, float& to) {
      if (auto v = written.Find(field)) to = FromValue<float>::Get(*v);
    };
    number("time", clip.time);
    number("into", clip.in);
    number("out", clip.out);
    number("stride", clip.stride);
    if (auto loop = written.Find("loop")) clip.loop = loop->truth;
    for (const Value& key : written.list) {
      Clip::Key read{};
      for (auto& [part, value] : key.fields) {
        if (part == "at") {
          read.at = FromValue<float>::Get(value);
          continue;
        }
        std::string id = part;
        std::ranges::replace(id, '_', '-');
        Turn& turn = read.pose[Joint(id)];
        clip.moves[Joint(id)] = true;
        float* to[] = {&turn.degrees, &turn.x, &turn.y, &turn.stretchX, &turn.stretchY};
        // Numbers left out keep their defaults: { 10, 5, 0 } leaves both stretches at 1.
        for (size_t i = 0; i < value.list.size() && i < 5; ++i) *to[i] = FromValue<float>::Get(value.list[i]);
      }
      clip.keys.push_back(read);
    }
    if (clip.keys.empty()) throw ContentFault(name + " has no keys");
  }
});
const Clip* FindClip(const std::string& family, const std::string& name) {
  auto own = Clips().find(family + "_" + name);
  if (own == Clips().end()) own = Clips().find(name);
  return own == Clips().end() ? nullptr : &own->second;
}

Pose Clip::At(float share) const {
  const int n = static_cast<int>(keys.size());
  if (n == 1) return keys[0].pose;
  int i = 0;
  while (i + 1 < n && keys[i + 1].at <= share) ++i;
  // Beyond the ends a loop wraps round, so with 4 keys -1 is key 3 and 5 is key 1; otherwise the
  // end key is repeated.
  auto key = [&](int k) -> const Key& { return keys[loop ? (k + n) % n : std::clamp(k, 0, n - 1)]; };
  const Key &a = key(i), &b = key(i + 1), &before = key(i - 1), &after = key(i + 2);
  float span = b.at - a.at;
  // From the last key at 0.75 to the first at 0 the span is -0.75 + 1 = 0.25.
  if (loop && span <= 0) span += 1;
  // Past the last key of a clip without a loop a and b are the same key, and dividing by the span
  // would fail.
  if (span <= 0) return a.pose;
  const float t = std::clamp((share - a.at) / span, 0.f, 1.f);
  // Weights of a Catmull-Rom curve; they add up to 1. At t = 0 a alone counts, at 0.5 they are
  // -0.0625, 0.5625, 0.5625, -0.0625.
  const float w[4] = {-0.5f * t + t * t - 0.5f * t * t * t, 1 - 2.5f * t * t + 1.5f * t * t * t, 0.5f * t + 2 * t * t - 1.5f * t * t * t,
                      -0.5f * t * t + 0.5f * t * t * t};
  Pose pose;
  for (int j = 0; j < kJoints; ++j) {
    auto mix = [&](float Turn::*f) {
      return before.pose[j].*f * w[0] + a.pose[j].*f * w[1] + b.pose[j].*f * w[2] + after.pose[j].*f * w[3];
    };
    pose[j] = {mix(&Turn::degrees), mix(&Turn::x), mix(&Turn::y), mix(&Turn::stretchX), mix(&Turn::stretchY)};
  }
  return pose;
}
