#include "core/world_view_ui.h"
#include "platform/objects/scene.h"

COMPONENT(WorldVIewUI, FIELDS(), OPERATIONS());

void WorldVIewUI::Show(Label& label, vec2 place, const std::string& name) {
  label.fading.Stop();
  label.box->position = (place + vec2(0, 1)) * WorldCanvas::unit, label.box->alpha = 1;
  label.box->Find("Text")->Get<Text>()->text = name;
  label.box->object().SetActive(true);
}
void WorldVIewUI::FadeOut(Label& label) {
  label.fading.Stop();
  if (label.box->object().Active()) label.fading = FadeRoutine(&*label.box);
}
Routine WorldVIewUI::FadeRoutine(Ref<Image> box) {
  for (float rest = 0.5f; rest > 0; rest -= kStepSeconds) {
    box->alpha = 2 * rest;
    co_await Seconds(kStepSeconds);
  }
  box->object().SetActive(false);
}
void WorldVIewUI::ForceDisableAllText() {
  for (Label* label : {&drop, &portal}) label->fading.Stop(), label->box->object().SetActive(false);
}
