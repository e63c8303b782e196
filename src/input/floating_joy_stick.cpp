/*
 * A press places the base, a drag turns the pointer's offset from it into input of length 1 at
 * most, and a release clears input and stores the place. The illusion widget marks that place at
 * rest, and the background takes over while a thumb is down. latestPos carries the place from one
 * press to the next.
 */
#include "input/floating_joy_stick.h"
#include "core/directions.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"

COMPONENT(FloatingJoyStick, FIELDS(handleLimit), OPERATIONS(OnPointerDown, OnDrag, OnPointerUp));

static constexpr const char *kMode = "FixedJoystick", *kPlace = "JoyStickPos";

void FloatingJoyStick::Wake() {
  illusion = Find("Illusion")->Get<Widget>(), background = Find("Background")->Get<Widget>(),
  handle = Find("Background/Handle")->Get<Widget>();
  for (int i = 0; i < 4; ++i) arrows[i] = Find("Background/Arrow" + std::to_string(i));
}
void FloatingJoyStick::Enable() {
  // isPC starts out true, so the stick stays off until it is enabled with isPC false; loaded is
  // not set on this way out.
  if (KeyboardChecker::isPC) return object().SetActive(false);
  fixedJoystick = std::clamp(Preferences::GetInt(kMode, fixedJoystick), 0, 2);
  if (!Preferences::Has(kPlace)) Preferences::SetPoint(kPlace, GetPlatformDefaultPos());
  latestPos = joyPosition = Preferences::GetPoint(kPlace, GetPlatformDefaultPos());
  Put(latestPos);
  background->object().SetActive(false);
  illusion->object().SetActive(true);
  handle->position = vec2(0), input = vec2(0), loaded = true;
  UpdateArrowByInput();
}
void FloatingJoyStick::Disable() {
  // The exchange lets one Enable be followed by one store at most.
  if (!std::exchange(loaded, false)) return;
  Preferences::SetInt(kMode, fixedJoystick);
  Preferences::SetPoint(kPlace, background->position);
}

void FloatingJoyStick::Put(vec2 place) { background->position = illusion->position = place; }
float FloatingJoyStick::Radius() const { return background->size.x * 0.5f; }

void FloatingJoyStick::OnPointerDown(vec2 pointer) {
  Stop("JoyStickInputCount");
  illusion->object().SetActive(false);
  background->object().SetActive(true);
  joyPosition = fixedJoystick == Fixed ? latestPos : pointer, latestPos = joyPosition;
  background->position = joyPosition, handle->position = vec2(0);
  // A fixed base may be pressed off its centre, so the press counts as a drag at once.
  if (fixedJoystick == Fixed) OnDrag(pointer);
}

void FloatingJoyStick::OnDrag(vec2 pointer) {
  joyDirection = pointer - joyPosition;
  float radius = Radius(), length = glm::length(joyDirection);
  if (fixedJoystick == Floating && length > radius * 1.7f && !Runs("FocusRoutine")) FocusRoutine();
  // With a radius of 100, an offset of 50 gives length 0.5, and one of 300 gives 1.
  input = length <= radius ? joyDirection / radius : Unit(joyDirection);
  handle->position = handleLimit * radius * input;
  UpdateArrowByInput();
}

Routine FloatingJoyStick::FocusRoutine() {   // the base comes after a thumb that leaves it
  const float reach = Radius() * 1.7f;
  while (glm::length(joyDirection) > reach) {
    // At length 270 and reach 170 the step is 101 * 0.06 = 6.06. The added 1 keeps steps from
    // shrinking to nothing near the reach, so the loop ends.
    float length = glm::length(joyDirection), step = (length - reach + 1) * 0.06f;
    // The offset loses what the base gains, since a thumb that holds still need not send another
    // drag.
    joyDirection -= joyDirection / length * step;
    joyPosition += Unit(joyDirection) * step;
    background->position = latestPos = joyPosition;
    co_await NextStep();
  }
}

void FloatingJoyStick::OnPointerUp() {
  Stop("JoyStickInputCount");
  // Otherwise the base would go on moving after the release, as joyDirection keeps its last value.
  Stop("FocusRoutine");
  JoyStickInputCount();
  background->object().SetActive(false);
  input = handle->position = vec2(0);
  UpdateArrowByInput();
  if (fixedJoystick != Fixed) illusion->position = background->position;
  Preferences::SetPoint(kPlace, background->position);
}
Routine FloatingJoyStick::JoyStickInputCount() {
  co_await Seconds(10);
  illusion->object().SetActive(true);
}

void FloatingJoyStick::UpdateArrowByInput() {
  // The arrow of the quarter: (0.5, -0.5) lights 2, (-0.5, 0.5) lights 0, and an input of length
  // 0.01 or less lights none.
  int lit = glm::dot(input, input) <= 0.0001f ? -1 : input.x >= 0 ? (input.y >= 0 ? 1 : 2) : (input.y >= 0 ? 0 : 3);
  for (int i = 0; i < 4; ++i) arrows[i]->SetActive(i == lit);
}

void FloatingJoyStick::ChangeFixedJoystick(int mode) {
  fixedJoystick = std::clamp(mode, 0, 2);
  Preferences::SetInt(kMode, fixedJoystick);
  if (fixedJoystick != Fixed) return SetResetJoyStickBasicPos();
  latestPos = joyPosition = illusion->position = background->position;   // fixed where it was last
  Preferences::SetPoint(kPlace, latestPos);
}
void FloatingJoyStick::SetResetJoyStickBasicPos() {
  latestPos = joyPosition = GetPlatformDefaultPos();
  Put(latestPos);
  Preferences::SetPoint(kPlace, latestPos);
}
