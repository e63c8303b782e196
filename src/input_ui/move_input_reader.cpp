/*
 * Each frame turns the held arrow keys into one direction vector; opposite keys cancel to 0, and
 * Unit gets the result.
 */
#include "input_ui/move_input_reader.h"
#include "core/directions.h"
#include "platform/input.h"
#include "platform/registration.h"

COMPONENT(MoveInputReader, FIELDS(), OPERATIONS());

void MoveInputReader::Frame() {
  auto axis = [](Key less, Key more) { return static_cast<float>(Keyboard::Held(more)) - Keyboard::Held(less); };
  _direction = Unit({axis(Key::LeftArrow, Key::RightArrow), axis(Key::DownArrow, Key::UpArrow)});
}
