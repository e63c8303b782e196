// Only marks its object.
#include "platform/objects/registration.h"

class NowPlatform : public Component {};
COMPONENT(NowPlatform, FIELDS(), OPERATIONS());
