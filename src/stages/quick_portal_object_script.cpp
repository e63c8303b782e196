#include "stages/quick_portal_object_script.h"
#include "platform/log.h"

void QuickPortalObjectScript::TriggerEnter(Collider&) {}
void QuickPortalObjectScript::TriggerExit(Collider&) {}
COMPONENT(QuickPortalObjectScript, FIELDS(), OPERATIONS());
