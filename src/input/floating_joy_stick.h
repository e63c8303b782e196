// The joystick on touch screens: half fixed (it comes to the thumb), fixed, or floating (it follows the thumb).
#pragma once
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class FloatingJoyStick : public Component {
 public:
  enum Mode { HalfFixed, Fixed, Floating };
  float Horizontal() const { return input.x; }   // -1 to 1
  float Vertical() const { return input.y; }
  void ChangeFixedJoystick(int mode);
  void SetResetJoyStickBasicPos();
  static vec2 GetPlatformDefaultPos() { return {330, 320}; }

  void OnPointerDown(vec2 pointer);   // layout units
  void OnDrag(vec2 pointer);
  void OnPointerUp();

  float handleLimit = 1;   // how far the knob travels, in radii

 private:
  void Wake() override;
  void Enable() override;
  void Disable() override;
  void Put(vec2 place);
  void UpdateArrowByInput();
  float Radius() const;
  Routine JoyStickInputCount();
  Routine FocusRoutine();

  Ref<Widget> illusion, background, handle;
  std::array<Ref<Object>, 4> arrows;
  vec2 input{0}, joyPosition{0}, latestPos{0}, joyDirection{0};
  int fixedJoystick = Fixed;
  bool loaded = false;   // nothing is stored before what was stored is read
};
