/*
 * Registers the component without fields or operations.
 */
#include "input_ui/gamepad_manager.h"
#include "platform/log.h"
#include "platform/registration.h"


COMPONENT(GamepadManager, FIELDS(), OPERATIONS());
