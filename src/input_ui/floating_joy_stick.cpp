/*
 * Both axes read 0, so a caller that adds them gets no movement.
 */
#include "input_ui/floating_joy_stick.h"
#include "platform/log.h"
#include "platform/registration.h"

float FloatingJoyStick::Horizontal() const { NOT_BUILT("FloatingJoyStick::Horizontal"); return 0; }
float FloatingJoyStick::Vertical() const { NOT_BUILT("FloatingJoyStick::Vertical"); return 0; }
COMPONENT(FloatingJoyStick, FIELDS(), OPERATIONS());
