#include "monsters/npc_conversation.h"
#include "core/offered.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(NpcConversation, FIELDS(conversationType), OPERATIONS());

void NpcConversation::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  Tell(Offered{Offered::Talk, true, conversationType});
}
void NpcConversation::TriggerExit(Collider& other) {
  if (other.Tagged("Player")) Tell(Offered{Offered::Talk, false});
}
