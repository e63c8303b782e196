// What the platform's own sources share about the running scene. The game's code uses scene.h.
#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>
#include "platform/objects/clock.h"
#include "platform/objects/object.h"
#include "platform/objects/registration.h"

class Scene {
 public:
  Scene();
  ~Scene();
  static Scene& Current() { return *current; }
  static bool Exists() { return current; }

  Object root{"scene"};
  Clock clock;
  bool paused = false;
  bool ending = false;   // nobody hears of exits any more

  void RunStarts();   // of components that are active for the first time, in the order they became so
  void RunFrames();
  void RunAfterAnimation();
  void FreeDestroyed();

  std::vector<Component*> onlyOf;   // by TypeInfo::index: the last one made
  std::vector<Ref<Component>> toStart;
  std::vector<Component*> frames;   // those with a frame or after-animation step
  std::vector<Object*> graves;

 private:
  static Scene* current;
};

extern std::string lastMissing;   // where the last look-up found nothing; empty if it found something
void LogStepFault(const Component&, const char* step, const char* what);

// Runs one step of a component; what it throws is logged with its name, and the game goes on.
template <class F> void Guarded(const Component& c, const char* what, F step) {
  try {
    step();
  } catch (const std::exception& e) { LogStepFault(c, what, e.what()); }
}
