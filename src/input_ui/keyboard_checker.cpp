/*
 * Registers the component; its two flags are static.
 */
#include "input_ui/keyboard_checker.h"
#include "platform/log.h"
#include "platform/registration.h"


COMPONENT(KeyboardChecker, FIELDS(), OPERATIONS());
