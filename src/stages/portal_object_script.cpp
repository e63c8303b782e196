/*
 * SetType and OnPortal pass their names to NOT_BUILT; the two triggers are empty, so contact
 * changes nothing.
 */
#include "stages/portal_object_script.h"
#include "platform/log.h"

void PortalObjectScript::SetType(int) { NOT_BUILT("PortalObjectScript::SetType"); }
void PortalObjectScript::OnPortal(bool, bool) { NOT_BUILT("PortalObjectScript::OnPortal"); }
void PortalObjectScript::TriggerEnter(Collider&) {}
void PortalObjectScript::TriggerExit(Collider&) {}
COMPONENT(PortalObjectScript, FIELDS(), OPERATIONS());
