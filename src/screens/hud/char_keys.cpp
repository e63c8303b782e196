// The keys of the HUD's actions, and the caps that name them.
#include "input/gamepad_manager.h"
#include "input/key_prefs.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/objects/news.h"
#include "platform/objects/scene.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/key_box_setter.h"
#include "screens/menu/controller_setting_ui.h"

// Entry i stores the binding of Slot i + 1: KeyConversationV2 is entry 6, and Conversation is 7.
// The order must stay that of Slot, and under another name a saved key would no longer be found.
static constexpr std::array<const char*, 12> kPreferences{
    "KeyAttackV2",          "KeyQV2",    "KeyWV2",        "KeyEV2", "Key1V2", "Key2V2", "KeyConversationV2", "KeyPortalV2", "KeyGetItemV2",
    "KeyChangeEquipmentV2", "KeyDashV2", "KeyQuickShopV2"};

// The buttons have to be found before the bindings are loaded, because loading may already write
// the caps, and these are looked up under the chosen set.
void CharControlUI::KeyboardSet() {
  auto sets = FindInScene("Canvas/NormalPanel/RightBottom");
  buttons = sets->Find(KeyboardChecker::isPC ? "Pc" : "Mob");
  sets->Find(KeyboardChecker::isPC ? "Mob" : "Pc")->SetActive(false);
  buttons->SetActive(true);
  dashBt = buttons->Find("Buttons/DashBt");
  dashTx = dashBt->Find("Text")->Get<Text>(), dashAccumTx = dashBt->Find("AccumTx")->Get<Text>(),
  dashGauge = dashBt->Find("Gauge")->Get<Image>();
  SetShortKeyStandPP();
  SetShortBasicKeyBox();
}

// ---- bindings
void CharControlUI::SetShortKeyStandPP() {
  if (Preferences::GetInt("KeysCustomized") != 1) ApplyKeyPreset();
  else
    for (size_t i = 0; i < keys.size(); ++i) keys[i] = KeyPrefs::Load(kPreferences[i], InputManager::ArrowsPreset[i]);
  bool mended = false;
  // A binding without a key could never be pressed, so it falls back to the one at the same place
  // in the arrows preset, and the result is stored only if something was replaced.
  for (size_t i = 0; i < keys.size(); ++i)
    if (keys[i] == Key::None) keys[i] = InputManager::ArrowsPreset[i], mended = true;
  if (mended) SaveKeys();
}
// This and SetShortKeyStandPP call each other, but never in a circle: both test KeysCustomized,
// and with 1 the call goes only from here to there, otherwise only from there to here.
void CharControlUI::ApplyKeyPreset() {
  if (Preferences::GetInt("KeysCustomized") == 1) return SetShortKeyStandPP();
  auto manager = theOrNone<InputManager>();
  keys = manager ? manager->GetCurrentPreset() : InputManager::ArrowsPreset;
  SaveKeys();
  // dashBt shows that KeyboardSet has run. Before that there is no button set in which the attack
  // button's cap could be found.
  if (dashBt) SetShortBasicKeyBox();
}
void CharControlUI::SetKeys(const InputManager::KeyPreset& chosen) {
  keys = chosen;
  SaveKeys();
  SetShortBasicKeyBox();
}
void CharControlUI::SaveKeys() const {
  for (size_t i = 0; i < keys.size(); ++i) KeyPrefs::Save(kPreferences[i], keys[i]);
}

// ---- caps
void CharControlUI::SetShortBasicKeyBox() {
  SetAttackShortKeyBox();
  Tell(KeysNamed{});
}
void CharControlUI::SetAttackShortKeyBox() {   // with its own keys for everything, the attack button names the one that counts now
  // The index is Context, so the order must match it: 1 names the pick-up key, 2 the talk key, and
  // the four kinds of portal, 3 to 6, share one key. A new Context needs an entry here.
  constexpr std::array slots{Attack, GetItem, Conversation, Portal, Portal, Portal, Portal};
  const bool one = !KeyboardChecker::isPC || the<ControllerSettingUI>().attackWithOptionFunction;
  buttons->Find("AttackBtReal/KeyBox")->Get<KeyBoxSetter>()->Show(one ? Attack : slots[nowAttackBtType]);
}
