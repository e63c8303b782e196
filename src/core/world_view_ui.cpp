#include "core/world_view_ui.h"
#include <algorithm>
#include "platform/devices/device.h"
#include "platform/drawing/camera.h"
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

// The main screen covers the sides: a name there moves towards the middle.
void WorldVIewUI::Frame() {
  constexpr float leftSide = 690, rightSide = 462;   // layout units, as all below
  auto& box = *portal.box;
  if (!box.object().Active()) return;
  auto& camera = the<Camera>();
  const float aspect = Device::Aspect(), height = std::max(1080.f, 1920 / aspect), middle = height * aspect / 2;
  const float unit = height / (2 * camera.size), scale = unit / WorldCanvas::unit, half = box.Extent().x * scale / 2;
  const float at = box.position.x * scale - camera.Center().x * unit, least = leftSide - middle + half, most = middle - rightSide - half;
  box.shift.x = (std::clamp(at, std::min(least, 0.f), std::max(most, 0.f)) - at) / scale;
}

Routine WorldVIewUI::FadeRoutine(Ref<Image> box) {
  for (float rest = 0.5f; rest > 0; rest -= kStepSeconds) {
    box->alpha = 2 * rest;
    co_await Seconds(kStepSeconds);
  }
  box->object().SetActive(false);
}
void WorldVIewUI::ForceDisableAllText() {
  for (Label* label : {&drop, &portal}) {
    label->fading.Stop();
    label->box->object().SetActive(false);
  }
}
