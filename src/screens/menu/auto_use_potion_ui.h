// When potions are drunk by themselves.
#pragma once
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

// Connects a panel of two sliders and three ticks to AutoUsePotion; it keeps none of their values
// itself, so the panel has to be filled from there at each opening.
class AutoUsePotionUI : public Component {
 public:
  void SetAutoUsePotionPanelOn(bool on);
  void ChangeValueHp();
  void ChangeValueMp();
  void ChangeOptionAutoUseActive();
  void ChangeOptionAutoReUseBuffOk();
  void ChangeOptionAutoStartUseBuffOk();

 private:
  void ShowOptions();
  Found<Object> panel{"Canvas2/OptionPanel/AutoUsePotionPanel"};
  Found<Slider> hpSlider{"Canvas2/OptionPanel/AutoUsePotionPanel/Popup/HpSlider"},
      mpSlider{"Canvas2/OptionPanel/AutoUsePotionPanel/Popup/MpSlider"};
};
