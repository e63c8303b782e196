/*
 * Shows and changes the settings for drinking potions without a press. AutoUsePotion holds them:
 * opening the panel reads the HP and MP marks and the three ticks from it, and each move or press
 * hands the change back. After a press the ticks are drawn again from AutoUsePotion, so they
 * follow what it holds.
 */
#include "screens/menu/auto_use_potion_ui.h"
#include "core/colored.h"
#include "core/sound_effect_manager.h"
#include "hero/bag/auto_use_potion.h"
#include "hero/body/player_info.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(AutoUsePotionUI, FIELDS(),
          OPERATIONS(SetAutoUsePotionPanelOn, ChangeValueHp, ChangeValueMp, ChangeOptionAutoUseActive, ChangeOptionAutoReUseBuffOk,
                     ChangeOptionAutoStartUseBuffOk));

static void ShowMark(Slider& slider) {
  // The cast cuts the fraction, as the change handlers do before they store the mark, so text and
  // stored value agree: 37.8 shows and stores 37.
  int mark = static_cast<int>(slider.value), most = static_cast<int>(slider.most);
  slider.Find("Text_Value")->Get<Text>()->text = Colored("FFA92D", std::to_string(mark)) + " / " + std::to_string(most);
}
static void Fill(Slider& slider, int mark, int64_t most) {
  // The lowest mark is 1, so the slider can't ask for 0.
  slider.least = 1, slider.most = static_cast<float>(most), slider.value = static_cast<float>(mark);
  ShowMark(slider);
}

void AutoUsePotionUI::SetAutoUsePotionPanelOn(bool on) {
  panel->SetActive(on);
  the<SoundEffectManager>().UseButtonSound();
  // The sliders are filled at each opening, because the highest HP and MP can change in between.
  if (!on) return;
  Fill(*hpSlider, the<AutoUsePotion>().GetTargetHpUI(), the<PlayerInfo>().GetMaxHP());
  Fill(*mpSlider, the<AutoUsePotion>().GetTargetMpUI(), the<PlayerInfo>().GetMaxMP());
  ShowOptions();
}
void AutoUsePotionUI::ChangeValueHp() {
  ShowMark(*hpSlider);
  the<AutoUsePotion>().SetTargetHp(static_cast<int>(hpSlider->value));
}
void AutoUsePotionUI::ChangeValueMp() {
  ShowMark(*mpSlider);
  the<AutoUsePotion>().SetTargetMp(static_cast<int>(mpSlider->value));
}

void AutoUsePotionUI::ShowOptions() {
  auto tick = [this](const char* name, bool on) {
    panel->Find(std::string("Popup/") + name + "/Tick")->Get<Image>()->picture = on ? "frame/tick-on" : "frame/tick-off";
  };
  auto& potions = the<AutoUsePotion>();
  tick("AutoUseActive", potions.autoUsePotionOn);
  tick("AutoReUseBuffOk", potions.autoReUseBuffOk);
  tick("AutoStartUseBuffOk", potions.autoStartUseBuffOk);
}
void AutoUsePotionUI::ChangeOptionAutoUseActive() {
  // Flips first and draws after, or the tick would show the old state.
  the<AutoUsePotion>().ChangeOptionAutoUseActive();
  ShowOptions();
  the<SoundEffectManager>().UseButtonSound();
}
void AutoUsePotionUI::ChangeOptionAutoReUseBuffOk() {
  the<AutoUsePotion>().ChangeOptionAutoReUseBuffOk();
  ShowOptions();
  the<SoundEffectManager>().UseButtonSound();
}
void AutoUsePotionUI::ChangeOptionAutoStartUseBuffOk() {
  the<AutoUsePotion>().ChangeOptionAutoStartUseBuffOk();
  ShowOptions();
  the<SoundEffectManager>().UseButtonSound();
}
