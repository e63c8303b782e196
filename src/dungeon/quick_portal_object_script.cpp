/*
 * Offers the quick portal button while the hero touches an end, and notes that end's number in
 * QuickPortalManager. On leaving, the noted number shows whether another end has taken over, in
 * which case the offer must stay.
 */
#include "dungeon/quick_portal_object_script.h"
#include "core/offered.h"
#include "dungeon/quick_portal_manager.h"
#include "platform/bodies/collider.h"

void QuickPortalObjectScript::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  Tell(Offered{Offered::QuickPortal, true, type});
  the<QuickPortalManager>().SetQuickPortalType(type);
}
void QuickPortalObjectScript::TriggerExit(Collider& other) {
  int latest = the<QuickPortalManager>().GetQuickPortalTypeNum();   // he may already stand on another
  if (other.Tagged("Player") && (latest == -1 || latest == type)) Tell(Offered{Offered::QuickPortal, false});
}

COMPONENT(QuickPortalObjectScript, FIELDS(type), OPERATIONS());
