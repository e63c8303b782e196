/*
 * Shows the quick portal button while the hero stands on this object, and notes its type with the
 * manager on entry.
 */
#include "stages/quick_portal_object_script.h"
#include "input_ui/char_control_ui.h"
#include "platform/collider.h"
#include "stages/quick_portal_manager.h"

void QuickPortalObjectScript::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  the<CharControlUI>().SettingQuickPortalBt(true, type);
  the<QuickPortalManager>().SetQuickPortalType(type);
}
void QuickPortalObjectScript::TriggerExit(Collider& other) {
  int latest = the<QuickPortalManager>().GetQuickPortalTypeNum();   // he may already stand on another
  // Stepping from type 1 onto type 2 makes latest 2, so leaving type 1 keeps the new button.
  if (other.Tagged("Player") && (latest == -1 || latest == type)) the<CharControlUI>().SettingQuickPortalBt(false, 0);
}

COMPONENT(QuickPortalObjectScript, FIELDS(type), OPERATIONS());
