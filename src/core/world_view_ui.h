// Names over what the hero stands near: a dropped item, a portal. They fade out once he has left.
#pragma once
#include "platform/objects/found.h"
#include "platform/widgets/widget.h"

class WorldVIewUI : public Component {
 public:
  void SetDropItemTextUI(vec2 place, const std::string& name) { Show(drop, place, name); }
  void SetPortalTextUI(vec2 place, const std::string& name) { Show(portal, place, name); }
  void DisableDropItemTextUI() { FadeOut(drop); }
  void DisablePortalTextUI() { FadeOut(portal); }
  void ForceDisableAllText();

 private:
  struct Label {
    Found<Image> box;
    Routine fading;
  };
  void Frame() override;
  void Show(Label&, vec2 place, const std::string& name);
  void FadeOut(Label&);
  Routine FadeRoutine(Ref<Image> box);
  Label drop{{"CanvasWorld/DropItemNameUI"}, {}}, portal{{"CanvasWorld/PortalNameUI"}, {}};
};
