/*
 * Compares three sources with their values of the frame before and takes the direction from one
 * that changed.
 */
#include "input/move_input_reader.h"
#include "core/directions.h"
#include "input/input_manager.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(MoveInputReader, FIELDS(), OPERATIONS());

static vec2 Cross(Key up, Key down, Key left, Key right) {
  auto held = [](Key k) { return Keyboard::Held(k) ? 1.0f : 0.0f; };
  // Opposite keys cancel out. Up with right gives (1, 1), which Unit shortens to length 1.
  return Unit({held(right) - held(left), held(up) - held(down)});
}

void MoveInputReader::Frame() {
  bool letters = the<InputManager>().GetCurrentScheme() == InputManager::WASD;
  const std::array<vec2, 3> now{Pad::LeftStick(), letters ? Cross(Key::W, Key::S, Key::A, Key::D) : vec2(0),
                                letters ? vec2(0) : Cross(Key::UpArrow, Key::DownArrow, Key::LeftArrow, Key::RightArrow)};
  // A stick at rest thus cannot override held keys. If several change in one frame, the last in
  // the array stays.
  for (size_t i = 0; i < now.size(); ++i)
    if (now[i] != past[i]) Move(_direction = now[i]);
  past = now;
}
