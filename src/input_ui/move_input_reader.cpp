#include "input_ui/move_input_reader.h"
#include "core/directions.h"
#include "platform/keyboard.h"
#include "platform/registration.h"

COMPONENT(MoveInputReader, FIELDS(), OPERATIONS());

void MoveInputReader::Frame() {
  auto axis = [](const char* less, const char* more) { return static_cast<float>(Keyboard::Held(more)) - Keyboard::Held(less); };
  _direction = Unit({axis("Left", "Right"), axis("Down", "Up")});
}
