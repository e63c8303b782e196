/*
 * Registers the volley's arrow; its flight and hits come from its base classes.
 */
#include "hero/arrows/normal_multi_arrow_obj.h"
#include "platform/objects/registration.h"

COMPONENT(NormalMultiArrowObj, FIELDS(), OPERATIONS());
