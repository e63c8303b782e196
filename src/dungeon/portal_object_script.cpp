/*
 * Runs a portal that is either open or closed. SetType picks the kind and closes it, and OnPortal
 * then opens or closes it, so a portal that is to start open needs both calls in that order. The
 * collider decides whether the hero's touch arrives at all; TriggerEnter then shows the caption
 * and, if the portal is open, offers the button, and TriggerExit takes both back.
 */
#include "dungeon/portal_object_script.h"
#include "core/colored.h"
#include "core/offered.h"
#include "core/world_view_ui.h"
#include "platform/bodies/collider.h"
#include "platform/objects/texts.h"

void PortalObjectScript::Wake() { onEffect = Find("OnEffect"), offEffect = Find("OffEffect"), clearEffect = Find("ClearEffect"); }

void PortalObjectScript::SetType(int t) {
  type = t, open = false;
  Get<Collider>()->SetOn(WaitsForGatekeeper());
  onEffect->SetActive(false);
  offEffect->SetActive(false);
}

void PortalObjectScript::OnPortal(bool on, bool clear) {
  open = on;
  Get<Collider>()->SetOn(false);   // whoever waits in it enters anew
  // A closed portal keeps its collider only while it waits for a gatekeeper, so that a touch can
  // still tell the hero it is locked.
  Get<Collider>()->SetOn(on || WaitsForGatekeeper());
  onEffect->SetActive(on);
  clearEffect->SetActive(on && clear && !clearEffect->ActiveSelf());
  offEffect->SetActive(!on);
}

bool PortalObjectScript::WaitsForGatekeeper() const {
  return (type == Up || type == LastFloor) && !the<StageManager>().nowStatusInOtherWorld;
}
std::string PortalObjectScript::Caption() const {
  auto& stages = the<StageManager>();
  if (!open) return Say("Stage", stages.IsTopFloor() ? "DoorLockedMaster" : "DoorLocked");
  switch (type) {
    case Down: return stages.GetDownFloorName();
    case Up: return stages.GetUpFloorName();
    case FirstFloor:
    case LastFloor:
    case OtherWorldExit: return stages.GetStageName(true);
    case ToOtherWorld:
    case SlimeDungeon: return Colored("AD84FF", StageManager::GetTowerName(otherWorldInfo.type, otherWorldInfo.difficult, true));
    default: return "";
  }
}

void PortalObjectScript::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  // Several such portals may stand together: the one he touches says where it goes.
  if (type == ToOtherWorld) the<StageManager>().SetOtherInfo(otherWorldInfo);
  // The view gets a function instead of a finished string, so each call reads the portal's present
  // state. Open kinds without a caption show no text.
  if (!Caption().empty())
    the<WorldVIewUI>().SetPortalTextUI(object().Position() + vec2{0, 2.2f}, [portal = Ref(this)] { return portal->Caption(); });
  if (open) Tell(Offered{Offered::Portal, true, type});
}
void PortalObjectScript::TriggerExit(Collider& other) {
  if (!other.Tagged("Player")) return;
  the<WorldVIewUI>().DisablePortalTextUI();
  Tell(Offered{Offered::Portal, false});
}

COMPONENT(PortalObjectScript, FIELDS(type), OPERATIONS());
