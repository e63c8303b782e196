/*
 * Chooses the language, remembers its code and rewrites the texts that code has put on the screen.
 * Start picks the first language and the title picture; later the panel's buttons call LoadLocale.
 * Both go through Select, which switches the language before SetDirectLocalization asks the other
 * managers to write their texts anew.
 */
#include "screens/menu/localization_manager.h"
#include <algorithm>
#include "core/message_popup_ui.h"
#include "core/sound_effect_manager.h"
#include "core/world_view_ui.h"
#include "hero/body/player_info.h"
#include "hero/quest_manager.h"
#include "monsters/map_check_manager.h"
#include "monsters/monster_manager.h"
#include "platform/devices/device.h"
#include "platform/devices/storage.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"
#include "platform/objects/texts.h"
#include "platform/widgets/widget.h"
#include "screens/hud/char_control_ui.h"
#include "screens/hud/main_center_ui.h"

COMPONENT(LocalizationManager, FIELDS(), OPERATIONS(LoadLocale, SetLocalizationPanel));

static constexpr std::string_view kLanguages[] = {"en", "ko", "ja", "zh", "zh-CN", "zh-TW", "ru", "es", "fr", "vi"};
static bool Known(std::string_view code) { return std::ranges::find(kLanguages, code) != std::end(kLanguages); }

void LocalizationManager::Start() {
  // Only without a stored choice is the device asked; a language that isn't in kLanguages gives
  // "en".
  if (!Preferences::Has("LocalizationIndex"))
    Preferences::SetText("LocalizationIndex", Known(Device::Language()) ? Device::Language() : "en");
  std::string code = Preferences::GetText("LocalizationIndex");
  Select(code);
  SetStartTitle(code == "ko");
}
void LocalizationManager::Select(const std::string& code) {
  if (Known(code)) SetLanguage(code);
  Preferences::SetText("LocalizationIndex", code);
  // Has to follow SetLanguage, or the texts would be written again in the old language.
  SetDirectLocalization();
}
void LocalizationManager::LoadLocale(std::string languageIdentifier) {
  Select(languageIdentifier);
  the<SoundEffectManager>().UseButtonSound();
  // This toggles, so the panel closes when the choice was made in it.
  SetLocalizationPanel();
}
void LocalizationManager::SetDirectLocalization() {
  the<QuestManager>().AllQuestSet();
  the<MapCheckManager>().SetMapNameText();
  the<MonsterManager>().ResetBossNames();
  the<MainCenterUI>().SayBossName();
  the<MainCenterUI>().SetQuickEquipmentChangeTx();
  the<PlayerInfo>().ShowVyres();
  the<MainCenterUI>().ShowBalances();
  the<MessagePopupUI>().SayAgain();
  the<WorldVIewUI>().SayAgain();
  the<CharControlUI>().SayFoundItems();
}
// Called from Start alone, so a language chosen later leaves the title as it is. Every language
// but Korean gets the English picture.
void LocalizationManager::SetStartTitle(bool kor) {
  auto title = FindInScene("Canvas2/StartPanel/TitleImg");
  title->Get<Image>()->picture = kor ? "StartTitle_Kor" : "StartTitle_Eng";
  title->SetActive(true);
}
void LocalizationManager::SetLocalizationPanel() {
  auto panel = FindInScene("Canvas2/OptionPanel/LocalizationPanel");
  panel->SetActive(!panel->ActiveSelf());
  // The buttons are matched by object name, which must therefore be the language code. The marks
  // are set on closing as well as on opening.
  for (Object* button : panel->Find("Popup/Languages")->Children()) {
    const bool now = button->name == Language();
    button->Get<Image>()->picture = now ? "frame/button" : "frame/button-slate";
    button->Get<Widget>()->first = now;
  }
  the<SoundEffectManager>().UseButtonSound();
}
