#include "dungeon/quick_portal_object_script.h"
#include "dungeon/quick_portal_manager.h"
#include "platform/collider.h"
#include "screens/char_control_ui.h"

void QuickPortalObjectScript::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  the<CharControlUI>().SettingQuickPortalBt(true, type);
  the<QuickPortalManager>().SetQuickPortalType(type);
}
void QuickPortalObjectScript::TriggerExit(Collider& other) {
  int latest = the<QuickPortalManager>().GetQuickPortalTypeNum();   // he may already stand on another
  if (other.Tagged("Player") && (latest == -1 || latest == type)) the<CharControlUI>().SettingQuickPortalBt(false, 0);
}

COMPONENT(QuickPortalObjectScript, FIELDS(type), OPERATIONS());
