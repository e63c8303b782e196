// The keys of the HUD's actions, and the caps that name them.
#include "input/gamepad_manager.h"
#include "input/key_prefs.h"
#include "input/keyboard_checker.h"
#include "platform/devices/storage.h"
#include "platform/objects/scene.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/key_box_setter.h"
#include "screens/menu/controller_setting_ui.h"

static constexpr std::array<const char*, 12> kPreferences{
    "KeyAttackV2",          "KeyQV2",    "KeyWV2",        "KeyEV2", "Key1V2", "Key2V2", "KeyConversationV2", "KeyPortalV2", "KeyGetItemV2",
    "KeyChangeEquipmentV2", "KeyDashV2", "KeyQuickShopV2"};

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
  for (size_t i = 0; i < keys.size(); ++i)
    if (keys[i] == Key::None) keys[i] = InputManager::ArrowsPreset[i], mended = true;
  if (mended) SaveKeys();
}
void CharControlUI::ApplyKeyPreset() {
  if (Preferences::GetInt("KeysCustomized") == 1) return SetShortKeyStandPP();
  auto manager = theOrNone<InputManager>();
  keys = manager ? manager->GetCurrentPreset() : InputManager::ArrowsPreset;
  SaveKeys();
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
static void SetCap(Object& button, GamepadManager::Action action, const std::string& key) {
  auto pad = theOrNone<GamepadManager>();
  bool padOn = pad && pad->Playing();
  auto box = button.Find("KeyBox");
  box->SetActive(KeyboardChecker::isPC || padOn || KeyboardChecker::keyboardOn);
  box->Find("Tx")->Get<Text>()->text = padOn ? pad->LabelOf(action) : key;
}
void CharControlUI::SetKeyBox(const std::string& button, Slot slot) const {
  SetCap(*buttons->Find(button), static_cast<GamepadManager::Action>(KeyBoxSetter::ActionOf(slot + 1)),
         KeyBoxSetter::KeyToShortLabel(keys[slot]));
}
void CharControlUI::SetShortBasicKeyBox() {
  constexpr std::array<std::pair<const char*, Slot>, 12> boxes{{{"AttackBtReal", Attack},
                                                                {"Buttons/WeaponSkillBt0", Skill1},
                                                                {"Buttons/WeaponSkillBt1", Skill2},
                                                                {"Buttons/WeaponSkillBt2", Skill3},
                                                                {"Buttons/UseItemBt0", Potion1},
                                                                {"Buttons/UseItemBt1", Potion2},
                                                                {"Buttons/DashBt", Dash},
                                                                {"Buttons/QuickShopBt", QuickShop},
                                                                {"RightPlusOptionBts/ConversationBt", Conversation},
                                                                {"RightPlusOptionBts/GetItemBt", GetItem},
                                                                {"RightPlusOptionBts/PortalBt", Portal},
                                                                {"RightPlusOptionBts/QuickPortalBt", Portal}}};
  for (auto [button, slot] : boxes) SetKeyBox(button, slot);
  SetCap(*FindInScene("Canvas/NormalPanel/TopBar/Button_Menu"), GamepadManager::menu, "Esc");
  SetAttackShortKeyBox();
}
void CharControlUI::SetAttackShortKeyBox() {   // with its own keys for everything, the attack button names the one that counts now
  if (!KeyboardChecker::isPC || the<ControllerSettingUI>().attackWithOptionFunction) return;
  constexpr std::array slots{Attack, GetItem, Conversation, Portal, Portal, Portal, Portal};
  SetKeyBox("AttackBtReal", slots[nowAttackBtType]);
}
void CharControlUI::InputModeChanged() {
  AttackFuncEnd(), SkillFuncEnd();   // what the other device held is held no longer
  SetShortBasicKeyBox();
}
