#include "monsters/npc_conversation.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "screens/char_control_ui.h"

COMPONENT(NpcConversation, FIELDS(conversationType), OPERATIONS());

void NpcConversation::TriggerEnter(Collider& other) {
  if (!other.Tagged("Player")) return;
  the<CharControlUI>().SetConversationType(conversationType);
  the<CharControlUI>().SettingConversationBt(true);
}
void NpcConversation::TriggerExit(Collider& other) {
  if (other.Tagged("Player")) the<CharControlUI>().SettingConversationBt(false);
}
