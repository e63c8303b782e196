/*
 * Registers the component without fields or operations; the calls below leave changeOn as it is.
 */
#include "input_ui/key_changer.h"
#include "platform/log.h"
#include "platform/registration.h"

COMPONENT(KeyChanger, FIELDS(), OPERATIONS());

void KeyChanger::ChangeTargetKeyEnd(Key) { NOT_BUILT("KeyChanger::ChangeTargetKeyEnd"); }
void KeyChanger::ChangeTargetGamepadButtonEnd(PadButton) { NOT_BUILT("KeyChanger::ChangeTargetGamepadButtonEnd"); }
