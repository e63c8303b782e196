#include "platform/drawing/effects.h"
#include <set>
#include "platform/devices/window.h"
#include "platform/drawing/effect_layers.h"
#include "platform/drawing/random_look.h"
#include "platform/objects/content.h"

static std::map<std::string, std::vector<EffectLayer>>& Effects() {
  static std::map<std::string, std::vector<EffectLayer>> all;
  return all;
}
bool HasEffect(const std::string& name) { return Effects().contains(name); }
const std::vector<EffectLayer>& LayersOf(const std::string& effect) {
  static const std::vector<EffectLayer> none;
  auto found = Effects().find(effect);
  return found == Effects().end() ? none : found->second;
}

std::vector<std::string> PicturesOfEffects() {
  std::set<std::string> all;
  for (auto& [name, layers] : Effects())
    for (auto& layer : layers)
      if (!layer.picture.empty()) all.insert(layer.picture);
  return {all.begin(), all.end()};
}

template <> struct FromValue<Range> {   // a number, or { from, to }
  static Range Get(const Value& v) {
    vec2 both = FromValue<vec2>::Get(v);
    return {both.x, both.y};
  }
};
READS(EffectLayer, picture, frames, burst, rate, seconds, after, life, speed, size, grow, way, angle, spin, area, at, rise, drag, color,
      adds, self, fade, flat, under, along, follows, light, radius);
static ContentFunction particlesFunction("particles", [](const std::vector<Value>& arguments) {
  auto& layers = Effects()[FromValue<std::string>::Get(arguments.at(0))];
  for (size_t i = 1; i < arguments.size(); ++i) layers.push_back(FromValue<EffectLayer>::Get(arguments[i]));
});

void Particles::Enable() {
  Show(this);
  place.Begin();
  bearer = GetInParents<Body>();
  age = 0;
  due.clear();
  particles.clear();
}
void Particles::Disable() { Hide(), particles.clear(); }
void Particles::Play() { playing = true, age = 0, due.clear(); }
void Particles::Stop() { playing = false; }

void Particles::Emit(int number, int count) {
  const EffectLayer& layer = LayersOf(effect)[number];
  for (int i = 0; i < count; ++i) {
    const Affine from = place.At(LookRandom({0, 1}));   // anywhere on its way of this step: a fast one leaves no gaps
    const float way = glm::radians(LookRandom(layer.way)), speed = LookRandom(layer.speed);
    const vec2 in = layer.area * vec2(LookRandom({-1, 1}), LookRandom({-1, 1})), to{std::cos(way), std::sin(way)};
    vec2 at = layer.follows ? layer.at + in : from * (layer.at + in);
    const vec2 ahead = from * to - from.at;
    const float grown = std::sqrt(std::abs(from.a * from.d - from.b * from.c));
    const float angle = layer.along ? glm::degrees(std::atan2(ahead.y, ahead.x)) : LookRandom(layer.angle);
    particles.push_back({number, at, at, (layer.follows ? to : ahead) * speed, 0, LookRandom(layer.life), LookRandom(layer.size) * grown,
                         angle, LookRandom(layer.spin)});
  }
}

void Particles::Step() {
  const auto& layers = LayersOf(effect);
  place.StepDone(object().World());
  const bool begins = due.empty();
  due.resize(layers.size());
  for (int i = 0; playing && i < static_cast<int>(layers.size()); ++i) {
    const EffectLayer& layer = layers[i];
    if (layer.burst && ((begins && layer.after <= 0) || (age < layer.after && age + kStepSeconds >= layer.after))) Emit(i, layer.burst);
    if (layer.rate <= 0 || age < layer.after || (layer.seconds > 0 && age > layer.after + layer.seconds)) continue;
    due[i] += layer.rate * kStepSeconds;
    Emit(i, static_cast<int>(due[i]));
    due[i] -= std::floor(due[i]);
  }
  age += kStepSeconds;
  for (Particle& p : particles) {
    const EffectLayer& layer = layers[p.layer];
    p.was = p.at, p.age += kStepSeconds;
    p.speed *= std::max(0.f, 1 - layer.drag * kStepSeconds);
    p.speed.y += layer.rise * kStepSeconds;
    p.at += p.speed * kStepSeconds, p.angle += p.spin * kStepSeconds;
  }
  std::erase_if(particles, [](const Particle& p) { return p.age >= p.life; });
}

COMPONENT(Particles, FIELDS(effect, playing, order), OPERATIONS(Play, Stop));
COMPONENT(Line, FIELDS(points, width, color), OPERATIONS());
COMPONENT(Trail, FIELDS(seconds, width, jagged, color), OPERATIONS());
