#include "input_ui/move_input_reader.h"
#include "platform/log.h"
#include "platform/registration.h"


COMPONENT(MoveInputReader, FIELDS(), OPERATIONS());
