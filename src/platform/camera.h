// What of the world is seen. There is one, on "Main Camera".
#pragma once
#include "platform/component.h"

class Camera : public Component {
 public:
  float size = 6;                                  // half of the height that is seen, in units
  Ref<Object> target;                              // followed smoothly
  void SetBounds(vec2 low, vec2 high);             // what may be seen; the middle is shown where the view is larger
  void JumpToTarget();
  void Shake(int preset);                          // 0 light, 1 strong, 2 long
  vec2 Center() const { return center; }

 private:
  vec2 center{0}, low{-1e6f}, high{1e6f};
};
