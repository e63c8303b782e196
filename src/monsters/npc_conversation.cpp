/*
 * When the player enters the trigger, a greeting is put up above the figure and an offer to talk
 * is sent out with its conversationType; leaving takes both back.
 */
#include "monsters/npc_conversation.h"
#include "core/offered.h"
#include "core/world_view_ui.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"

COMPONENT(NpcConversation, FIELDS(conversationType, greeting), OPERATIONS());

void NpcConversation::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  // The callback owns a copy of the key and looks the text up whenever it is run.
  the<WorldVIewUI>().SetPortalTextUI(object().Position() + vec2(0, 2), [text = greeting] { return Say(text); });
  Tell(Offered{Offered::Talk, true, conversationType});
}
void NpcConversation::TriggerExit(Collider& other) {
  if (!other.Tagged("Player")) return;
  the<WorldVIewUI>().DisablePortalTextUI();
  Tell(Offered{Offered::Talk, false});
}
