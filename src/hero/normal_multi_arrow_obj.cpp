/*
 * Registers NormalMultiArrowObj as a component with empty field and operation lists.
 */
#include "hero/normal_multi_arrow_obj.h"
#include "platform/registration.h"

COMPONENT(NormalMultiArrowObj, FIELDS(), OPERATIONS());
