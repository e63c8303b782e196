/*
 * Passes the name of each call to NOT_BUILT; the query then gives 0 for every type, and starting
 * or ending stores nothing.
 */
#include "items/duration_system.h"
#include "platform/log.h"
#include "platform/registration.h"

int DurationSystem::GetValueDuration(CheckType) const { NOT_BUILT("DurationSystem::GetValueDuration"); return 0; }
void DurationSystem::SetValueAndCheckDuration(CheckType) { NOT_BUILT("DurationSystem::SetValueAndCheckDuration"); }
void DurationSystem::ForceZeroDuration(CheckType) { NOT_BUILT("DurationSystem::ForceZeroDuration"); }
COMPONENT(DurationSystem, FIELDS(), OPERATIONS());
