// Names over what the hero stands near: a dropped item, a portal. They fade out once he has left.
#pragma once
#include <functional>
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class WorldVIewUI : public Component {
 public:
  void SetDropItemTextUI(vec2 place, const std::string& name) { Show(drop, place, name); }
  void SetPortalTextUI(vec2 place, std::function<std::string()> says);
  void DisableDropItemTextUI() { FadeOut(drop); }
  void DisablePortalTextUI();
  void ForceDisableAllText();
  void SayAgain();   // in another language; a dropped item is named ten times a second anyway

 private:
  struct Label {
    Found<Image> box;
    Routine fading;
  };
  void Frame() override;
  vec2 Clear(const Image& name) const;     // how far it goes aside
  std::vector<struct Box> Taken() const;   // by the main screen and its messages
  void Show(Label&, vec2 place, const std::string& name);
  void FadeOut(Label&);
  Routine FadeRoutine(Ref<Image> box);
  Label drop{{"CanvasWorld/DropItemNameUI"}, {}}, portal{{"CanvasWorld/PortalNameUI"}, {}};
  std::function<std::string()> portalSays;   // while he stands there
  Found<Widget> canvas{"Canvas"};
  const Found<Widget> mainScreen[9] = {
      {"Canvas/NormalPanel/UserInfo"},     {"Canvas/NormalPanel/TopBar/Status_All"}, {"Canvas/NormalPanel/TopBar/Button_Menu"},
      {"Canvas/NormalPanel/BossHealth"},   {"Canvas/NormalPanel/MapTitle"},          {"Canvas/NormalPanel/MapInfo"},
      {"Canvas/NormalPanel/MinimapPanel"}, {"Canvas/NormalPanel/QuickQuestPanel"},   {"Canvas2/Messages"}};
};
