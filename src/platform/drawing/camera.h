// What of the world is seen. There is one, on "Main Camera".
#pragma once
#include "platform/objects/component.h"

class Camera : public Component {
 public:
  float size = 6;                        // half of the height that is seen, in units
  Ref<Object> target;                    // followed smoothly, unless it is suddenly far away
  void SetBounds(vec2 low, vec2 high);   // what may be seen; the middle is shown where the view is larger
  void JumpToTarget();
  void Shake(int preset);                 // 0 light, 1 strong, 2 long
  vec2 Center(float between = 1) const;   // between the last two steps
  vec2 ShakeNow(float between = 1) const;
  struct {
    vec2 corner{0};
    float unit = 60;
  } drawn;   // the last picture: its lower left corner (units), pixels a unit
  void SetAspect(float widthToHeight) { aspect = widthToHeight; }

 private:
  void AfterAnimation() override;
  vec2 Bounded(vec2 wanted) const;
  vec2 center{0}, was{0}, low{-1e6f}, high{1e6f};
  float aspect = 16 / 9.f, shakeLeft = 0, shakeFor = 0, shakePower = 0, shakeTime = 0;
};
