/*
 * Keeps the layers that content describes for each effect, moves the particles made from them, and
 * paints particles, lines and trails. Particles::Step first notes the object's new place, then
 * emits what is due, then moves all particles and drops those whose life is over. A particle
 * remembers its layer by number and looks the rest up again, in the step as in the picture.
 * Painting takes places between the last two steps, which is why particles and trails keep older
 * positions.
 */
#include "platform/drawing/effects.h"
#include <set>
#include "platform/devices/window.h"
#include "platform/drawing/effect_layers.h"
#include "platform/drawing/random_look.h"
#include "platform/drawing/world_painter.h"
#include "platform/objects/content.h"

static std::map<std::string, std::vector<EffectLayer>>& Effects() {
  // Made on first use, so it exists even if another file asks for it while its own statics are
  // being set up.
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
  // Layers are added to those already there: a second call with the same name makes the effect
  // richer and doesn't replace it.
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
// Starts the clock again but leaves the particles that are still in the air. The cleared due list
// tells Step that the effect begins.
void Particles::Play() { playing = true, age = 0, due.clear(); }
void Particles::Stop() { playing = false; }

void Particles::Emit(int number, int count) {
  const EffectLayer& layer = LayersOf(effect)[number];
  for (int i = 0; i < count; ++i) {
    const Affine from = place.At(LookRandom({0, 1}));   // anywhere on its way of this step: a fast one leaves no gaps
    const float way = glm::radians(LookRandom(layer.way)), speed = LookRandom(layer.speed);
    const vec2 in = layer.area * vec2(LookRandom({-1, 1}), LookRandom({-1, 1})), to{std::cos(way), std::sin(way)};
    vec2 at = layer.follows ? layer.at + in : from * (layer.at + in);
    // Subtracting the origin leaves the pure direction, turned, mirrored and scaled as the object
    // is, so the speed grows with it too.
    const vec2 ahead = from * to - from.at;
    // The root of the area's growth: an object twice as large both ways has 4 here and gives 2.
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
    // A burst without delay fires in the first step; a later one in the step that crosses its
    // time. With after = 0.05 and steps of, say, 0.02 s, that is the step at age 0.04.
    if (layer.burst && ((begins && layer.after <= 0) || (age < layer.after && age + kStepSeconds >= layer.after))) Emit(i, layer.burst);
    if (layer.rate <= 0 || age < layer.after || (layer.seconds > 0 && age > layer.after + layer.seconds)) continue;
    // Fractions are saved up: at 0.6 a step the first step emits none, the second has 1.2, emits
    // one and keeps 0.2.
    due[i] += layer.rate * kStepSeconds;
    Emit(i, static_cast<int>(due[i]));
    due[i] -= std::floor(due[i]);
  }
  age += kStepSeconds;
  for (Particle& p : particles) {
    const EffectLayer& layer = layers[p.layer];
    p.was = p.at, p.age += kStepSeconds;
    // The floor of 0 keeps a strong drag from turning the speed around.
    p.speed *= std::max(0.f, 1 - layer.drag * kStepSeconds);
    p.speed.y += layer.rise * kStepSeconds;
    p.at += p.speed * kStepSeconds, p.angle += p.spin * kStepSeconds;
  }
  std::erase_if(particles, [](const Particle& p) { return p.age >= p.life; });
}

void Trail::Step() {
  const vec2 now = object().Position();
  // After a leap the old places are forgotten, or a band would be drawn right across the gap.
  if (!past.empty() && glm::distance(past[0], now) > Smoothed::kJump) past.clear();
  past.insert(past.begin(), now);
  // Two more than the steps it lasts, because the picture needs a neighbor at either end: 5 steps
  // keep 7 places and give 5 bands.
  past.resize(std::min(past.size(), static_cast<size_t>(seconds / kStepSeconds) + 2));
}

// ---- their picture
void WorldPainter::DrawParticles(const Particles& p, bool under, float between) {
  const auto& layers = LayersOf(p.effect);
  const Affine own = p.place.At(between);
  for (const auto& one : p.particles) {
    const EffectLayer& layer = layers[one.layer];
    if (layer.under != under || layer.picture.empty()) continue;
    const Drawing* drawing = gallery.Find(layer.picture);
    if (!drawing) continue;
    // Kept below 1, so that the frame number computed from it stays below the number of frames.
    const float age = one.age - kStepSeconds * (1 - between), share = glm::clamp(age / one.life, 0.f, 0.999f);
    // With fade = { 0.1, 0.4 } half strength is reached at a share of 0.05 and again at 0.8. A
    // fade of 0 means none at that end.
    const float alpha = std::min(layer.fade.x > 0 ? share / layer.fade.x : 1, layer.fade.y > 0 ? (1 - share) / layer.fade.y : 1);
    vec2 at = one.was + (one.at - one.was) * between;
    if (layer.follows) at = own * at;
    const float size = one.size * glm::mix(layer.grow.low, layer.grow.high, share) / 128;
    // The picture is turned first and flattened after, so a ring on the floor spins within its
    // plane. The minus signs are there because drawings count y downwards.
    const Affine place = Affine{size, 0, 0, -size * layer.flat, at} * Affine::Turned(-one.angle);
    const float column = drawing->width / static_cast<float>(layer.frames);
    const int frame = static_cast<int>(share * static_cast<float>(layer.frames));
    Look look{layer.color * vec4(1, 1, 1, glm::clamp(alpha, 0.f, 1.f)), 0, layer.self, layer.adds};
    for (const Part& part : drawing->parts) {
      Sprite sprite = part.sprite;
      vec2 low = part.min, high = part.max;
      if (layer.frames > 1) {   // the frames stand side by side: only one column is shown
        const float from = column * static_cast<float>(frame), texels = sprite.Size().x / (high.x - low.x);
        const float a = std::max(low.x, from), b = std::min(high.x, from + column);
        if (b <= a) continue;
        // The right edge is set first, as it is measured from the old left edge, which the second
        // half of the line changes.
        sprite.to.x = sprite.from.x + (b - low.x) * texels, sprite.from.x += (a - low.x) * texels;
        low.x = a - from, high.x = b - from;
      }
      Put(sprite, low, high, place * Affine::Moved(-vec2(column, drawing->height) / 2.f), look);
    }
  }
}

void WorldPainter::DrawLinesAndTrails(float between) {
  const Drawing* spark = gallery.Find("world/fx-spark");
  if (!spark) return;
  const Sprite& sprite = spark->parts[0].sprite;
  const float middle = (sprite.from.x + sprite.to.x) / 2;   // a cut through the middle of a soft spot: bands have soft edges
  auto band = [&](vec2 a, vec2 b, float widthA, float widthB, vec4 colorA, vec4 colorB) {
    const vec2 way = b - a, side = glm::length(way) > 1e-5f ? vec2(-way.y, way.x) / glm::length(way) : vec2(0, 1);
    auto at = [&](vec2 p, float texel, vec4 color) {
      return Corner{(p - corner) * ppu, {middle, texel}, {vec3(color) * color.a, vec3(0), 0}};
    };
    to->Quad(sprite.texture, at(a - side * widthA, sprite.from.y, colorA), at(a + side * widthA, sprite.to.y, colorA),
             at(b + side * widthB, sprite.to.y, colorB), at(b - side * widthB, sprite.from.y, colorB));
  };
  auto bolt = [&](vec2 a, vec2 b, float width, float aside, vec4 colorA, vec4 colorB) {
    const vec2 way = b - a, side = vec2(-way.y, way.x) / std::max(0.01f, glm::length(way)) * aside;
    // A way of 1 unit gives 3 pieces. The inner joints are thrown aside at random for each
    // picture, while both ends stay exact, so neighboring bolts meet.
    const int pieces = 1 + static_cast<int>(glm::length(way) / 0.45f);
    vec2 last = a;
    for (int i = 1; i <= pieces; ++i) {
      const float share = static_cast<float>(i) / static_cast<float>(pieces);
      const vec2 next = a + way * share + (i < pieces ? side * LookRandom({-1, 1}) : vec2(0));
      band(last, next, width, width, glm::mix(colorA, colorB, share), glm::mix(colorA, colorB, share));
      last = next;
    }
  };
  for (const Line* l : Line::Shown<Line>::All())
    for (size_t i = 1; i < l->points.size(); ++i)
      band(l->object().World() * l->points[i - 1], l->object().World() * l->points[i], l->width, l->width, l->color, l->color);
  for (const Trail* t : Trail::Shown<Trail>::All()) {
    const size_t count = t->past.size();
    for (size_t i = 1; i + 1 < count; ++i) {
      // Each place slides towards the newer one before it, so the front of the trail, at k = 1,
      // moves from past[1] to past[0] between two steps.
      auto at = [&](size_t k) { return t->past[k] + (t->past[k - 1] - t->past[k]) * between; };
      auto rest = [&](size_t k) { return 1 - static_cast<float>(k) / static_cast<float>(count); };
      auto color = [&](size_t k) {   // deeper at its end
        return vec4(glm::mix(vec3(t->color) * vec3(t->color), vec3(t->color), rest(k)), t->color.a * rest(k));
      };
      if (t->jagged > 0) bolt(at(i), at(i + 1), t->width * rest(i), t->jagged, color(i), color(i + 1));
      else band(at(i), at(i + 1), t->width * rest(i), t->width * rest(i + 1), color(i), color(i + 1));
    }
  }
}

COMPONENT(Particles, FIELDS(effect, playing, order), OPERATIONS(Play, Stop));
COMPONENT(Line, FIELDS(points, width, color), OPERATIONS());
COMPONENT(Trail, FIELDS(seconds, width, jagged, color), OPERATIONS());
