#include "stages/quick_portal_object_script.h"
#include "platform/collider.h"
#include "stages/quick_portal_manager.h"

void QuickPortalObjectScript::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  the<QuickPortalManager>().SetQuickPortalType(type);
}
void QuickPortalObjectScript::TriggerExit(Collider&) {}

COMPONENT(QuickPortalObjectScript, FIELDS(type), OPERATIONS());
