/*
 * Registers PetDropSystemSupporter as a component with empty field and operation lists.
 */
#include "hero/pet_drop_system_supporter.h"
#include "platform/objects/registration.h"

COMPONENT(PetDropSystemSupporter, FIELDS(), OPERATIONS());
