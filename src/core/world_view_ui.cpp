#include "core/world_view_ui.h"
#include <algorithm>
#include "platform/drawing/camera.h"
#include "platform/drawing/painter.h"
#include "platform/objects/scene.h"

COMPONENT(WorldVIewUI, FIELDS(), OPERATIONS());

void WorldVIewUI::Show(Label& label, vec2 place, const std::string& name) {
  const vec2 at = (place + vec2(0, 1)) * WorldCanvas::unit;
  const bool stood = label.box->object().Active() && glm::distance(label.box->position, at) < WorldCanvas::unit / 2;
  label.fading.Stop();
  label.box->position = at, label.box->alpha = 1;
  label.box->Find("Text")->Get<Text>()->text = name;
  label.box->object().SetActive(true);
  if (stood) return;
  label.box->OnScreen();   // as wide as it is now
  label.box->shift = Clear(*label.box);
}
void WorldVIewUI::SetPortalTextUI(vec2 place, std::function<std::string()> says) {
  Show(portal, place, says());
  portalSays = std::move(says);
}
void WorldVIewUI::DisablePortalTextUI() {
  portalSays = nullptr;
  FadeOut(portal);
}
void WorldVIewUI::SayAgain() {
  if (portalSays) portal.box->Find("Text")->Get<Text>()->text = portalSays();
}
void WorldVIewUI::FadeOut(Label& label) {
  label.fading.Stop();
  if (label.box->object().Active()) label.fading = FadeRoutine(&*label.box);
}

// ---- beside the main screen
std::vector<Box> WorldVIewUI::Taken() const {
  std::vector<Box> taken;
  for (auto& part : mainScreen) {
    if (!part->object().Active()) continue;
    if (!part->columns) taken.push_back(part->Drawn());
    else
      for (Object* child : part->object().Children())
        if (auto one = child->Get<Widget>(); child->ActiveSelf() && one->fade > 0) taken.push_back(one->Drawn());
  }
  return taken;
}
void WorldVIewUI::Frame() {
  for (Label* label : {&drop, &portal})
    if (label->box->object().Active()) label->box->shift += (Clear(*label->box) - label->box->shift) * 0.2f;
}
// It goes the shortest way to where nothing lies over it, but rather aside than down onto who stands below it.
vec2 WorldVIewUI::Clear(const Image& name) const {
  const auto& camera = the<Camera>();
  const Box screen = canvas->Drawn();
  const float unit = screen.Size().y / (2 * camera.size), scale = unit / WorldCanvas::unit;   // layout units
  const vec2 corner = camera.Center() * unit - screen.Middle(), at = name.position * scale - corner;
  const vec2 half = name.Extent() * scale / 2.f + 9.f;
  const Box box{at - half, at + half};
  auto taken = Taken();
  auto stands = [&](vec2 feet) { taken.push_back({feet - vec2(0.4f, 0) * unit, feet + vec2(0.4f, 1.4f) * unit}); };
  stands(FindInScene("Player")->Position() * unit - corner);
  stands(at - vec2(0, half.y + 1.4f * unit));   // what it names
  std::vector<float> aside{0, screen.low.x - box.low.x, screen.high.x - box.high.x}, along{0, screen.high.y - box.high.y};
  for (const Box& part : taken) {
    aside.insert(aside.end(), {part.low.x - box.high.x, part.high.x - box.low.x});
    along.insert(along.end(), {part.low.y - box.high.y, part.high.y - box.low.y});
  }
  vec2 best{0};
  float least = 1e9f;
  for (float x : aside)
    for (float y : along) {
      const Box moved = Box{box.low + vec2(x, y), box.high + vec2(x, y)}.Grown(-1);
      const float way = std::abs(x) + std::max(y, -2 * y);
      auto covers = [&](const Box& part) { return glm::all(glm::greaterThan(part.Cut(moved).Size(), vec2(0))); };
      if (way >= least || moved.Cut(screen) != moved || std::ranges::any_of(taken, covers)) continue;
      best = {x, y}, least = way;
    }
  return best / scale;
}

Routine WorldVIewUI::FadeRoutine(Ref<Image> box) {
  for (float rest = 0.5f; rest > 0; rest -= kStepSeconds) {
    box->alpha = 2 * rest;
    co_await Seconds(kStepSeconds);
  }
  box->object().SetActive(false);
}
void WorldVIewUI::ForceDisableAllText() {
  portalSays = nullptr;
  for (Label* label : {&drop, &portal}) {
    label->fading.Stop();
    label->box->object().SetActive(false);
  }
}
