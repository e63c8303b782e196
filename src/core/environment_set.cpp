#include "core/environment_set.h"
#include "platform/log.h"
#include "platform/registration.h"


COMPONENT(EnvironmentSet, FIELDS(), OPERATIONS());
