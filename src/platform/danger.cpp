/*
 * Shows areas that are about to strike, and lets them flare up when they do. Announce starts the
 * clock; Step counts it on and watches the collider on the same object, whose switching on begins
 * the flare. DrawDangers reads that state, collects the rims and draws them before the fillings.
 * What each kind looks like comes from the content function dangers.
 */
#include "platform/danger.h"
#include "platform/content.h"
#include "platform/physics.h"
#include "platform/registration.h"
#include "platform/scene.h"
#include "platform/walls.h"
#include "platform/world_painter.h"

COMPONENT(Danger, FIELDS(kind), OPERATIONS());

// dangers { hurt = "Player/HitBox", fill = "effect/danger-fill", Hurts = { rim = "effect/danger-hurts", color = { 1, 0.4, 0.3, 1 } } }
struct DangerLook { std::string rim; vec4 color{1}; };
static std::map<DangerKind, DangerLook> looks;
static std::string hurt, fill;
static ContentFunction dangersFunction("dangers", [](const std::vector<Value>& arguments) {
  for (auto& [name, written] : arguments.at(0).fields) {
    if (name == "hurt") hurt = FromValue<std::string>::Get(written);
    else if (name == "fill") fill = FromValue<std::string>::Get(written);
    else {
      // A kind that is written again keeps the fields that aren't named this time.
      DangerLook& look = looks[FromValue<DangerKind>::Get(Value(name))];
      for (auto& [field, v] : written.fields)
        if (field == "rim") look.rim = FromValue<std::string>::Get(v);
        else if (field == "color") look.color = FromValue<vec4>::Get(v);
        else throw ContentFault("a danger has no " + field);
    }
  }
});

// The object named by hurt must be in the scene and have a Collider, as neither is checked here.
static const Collider& Victim() { return *FindInScene(hurt)->Get<Collider>(); }

void Danger::Announce(float in, vec2 flies) {
  // A long announcement starts below 0 and isn't drawn until its age is above that: with in one
  // second longer than kSeen, age starts at -1.
  seconds = in, age = std::min(0.f, kSeen - in), flare = 0, struck = false, way = vec2(0);
  // Steps are a quarter unit at most: a flight of 3 units makes 12 of 0.25. The max keeps a flight
  // of no length from dividing by 0.
  const vec2 from = object().Position(), step = flies / std::max(1.f, std::ceil(glm::length(flies) * 4));
  // way ends at the first step that lies in a solid cell, or once it is as long as flies.
  for (vec2 at = from; glm::length(way) < glm::length(flies); way += step, at = from + way)
    if (Walls().Solid(static_cast<int>(std::floor(at.x)), static_cast<int>(std::floor(at.y)))) break;
  place.Begin();
  Hide(), Show(this);
}
void Danger::Step() {
  constexpr float fades = 0.3f, rests = 0.4f;      // seconds; what goes on striking calms down to this
  place.StepDone(object().World());
  age += kStepSeconds;
  const bool strikes = Get<Collider>()->on;
  // flare would fall from 1 to 0 in 0.3 seconds. While the collider is on it stops at 0.4, after
  // 0.18 seconds; once that is off it falls on to 0 and the danger is hidden.
  if (struck) flare = std::max(flare - kStepSeconds / fades, strikes ? rests : 0);
  else if (strikes) struck = true, flare = 1, way = vec2(0);
  // If no strike follows, the area goes 0.1 seconds after its time has run out.
  if (struck ? flare <= 0 : age > std::min(seconds, kSeen) + 0.1f) Hide();
}
// Takes off how far the victim's collider lies from its body. If it lies 0.5 above, a danger at
// height 2 gives 1.5.
vec2 Danger::Floor() const { return object().Position() - (Victim().object().Position() - Victim().body()->object().Position()); }

// ---- its picture
struct DangerMark {
  Outline outline;
  const DangerLook* look;
  float share, power;                              // how far it has filled, how much of it is seen
  bool struck;
};
void WorldPainter::DrawDangers(float between) {
  rims.clear();
  std::vector<DangerMark> marks;
  for (const Danger* d : Danger::All()) {
    // age is that of the last step, so the part of a step that this picture lags behind is taken
    // off. The 0.02 keeps share from dividing by 0.
    const float age = d->age - kStepSeconds * (1 - between), share = age / std::clamp(d->seconds, 0.02f, Danger::kSeen);
    if (age <= 0 && !d->struck) continue;
    // The address of the look stays good while looks grows, since a std::map doesn't move its
    // entries. It also serves to tell the kinds apart below.
    marks.push_back({Physics::Reach(*d->Get<Collider>(), Victim(), d->way), &looks[d->kind], d->struck ? 1 : std::min(1.f, share), d->struck ? d->flare : std::min(1.f, age / 0.1f), d->struck});
    for (int i = 0; i < Outline::kPoints; ++i) marks.back().outline[i] += d->place.At(between).at - d->object().Position();
  }
  for (const DangerMark& m : marks) {              // areas of a kind that overlap have one rim
    auto covered = [&](vec2 p) { return std::ranges::any_of(marks, [&](const DangerMark& other) { return &other != &m && other.look == m.look && other.outline.Has(p); }); };
    AddRim(m.outline, m.look->rim, m.power, covered);
  }
  DrawRims(1);
  for (const DangerMark& m : marks) {
    const vec4 color = m.look->color * vec4(1, 1, 1, m.power);
    // With a share of 0.4 the inner 40% is drawn strongly and the rest faintly. What has struck
    // has a share of 1 and needs only this one.
    DrawFill(m.outline, 0, m.share, color * vec4(1, 1, 1, m.struck ? 0.9f : 0.65f));
    if (m.share < 1) DrawFill(m.outline, m.share, 1, color * vec4(1, 1, 1, 0.25f));
  }
}
void WorldPainter::DrawRims(float power) {
  for (const Rim& piece : rims) {
    auto at = [&](int i) { return Corner{piece.corners[i].at, piece.corners[i].texel, vec4(1, 1, 1, piece.power * power)}; };
    to->Quad(piece.texture, at(0), at(1), at(2), at(3));
  }
}
void WorldPainter::DrawFill(const Outline& outline, float from, float share, vec4 color) {
  const Drawing* drawing = gallery.Find(fill);
  if (!drawing) return;
  const Sprite& s = drawing->parts[0].sprite;
  const MiddleLine middle(outline);
  // The drawing's whole height is laid between from and share, so the edge of the growing part
  // looks the same however far it has come.
  const vec2 inner{(s.from.x + s.to.x) / 2, s.from.y + 1}, outer{inner.x, s.to.y};
  auto at = [&](int i, float part, vec2 texel) { return Corner{(middle.Towards(outline[i], part) - corner) * ppu, texel, color}; };
  for (int i = 0; i < Outline::kPoints; ++i) to->Quad(s.texture, at(i, from, inner), at(i + 1, from, inner), at(i + 1, share, outer), at(i, share, outer));
}
// The rim's drawing is laid along the outline again and again, every other time mirrored, so that it has no seams.
void WorldPainter::AddRim(const Outline& outline, const std::string& picture, float power, const std::function<bool(vec2)>& covered) {
  const Drawing* rim = gallery.Find(picture);
  if (!rim) return;
  const Part& part = rim->parts[0];
  const Sprite& s = part.sprite;
  // The outline is cut into an even number of tiles, so that the mirrored ones also meet where it
  // closes: 10 units around and a drawing 128 wide make 5 pairs, so tiles of 1 unit.
  const float around = outline.Around(), tile = around / (2 * std::max(1.f, std::round(around * 64 / rim->width)));
  float walked = 0;
  for (int i = 0; i < Outline::kPoints; ++i) {
    const vec2 a = outline[i], b = outline[i + 1];
    const float length = glm::distance(a, b);
    auto at = [&](float way, float y, float texel) {
      const vec2 out = glm::mix(Outline::Facing(i), Outline::Facing(i + 1), way / length) * ((rim->height / 2 - y) / 128);
      // x goes from 0 to 1 over one tile and back to 0 over the next.
      const float x = 1 - std::abs(glm::fract((walked + way) / tile / 2) * 2 - 1);
      return Corner{(glm::mix(a, b, way / length) + out - corner) * ppu, {glm::mix(s.from.x + 1, s.to.x - 1, x), texel}, {}};
    };
    for (float from = 0, next; from < length; from = next) {                     // a piece ends where the drawing does
      // Where rounding leaves almost nothing of a tile, the 0.01 keeps the loop moving on.
      next = std::min(length, from + std::max(0.01f, tile - std::fmod(walked + from, tile)));
      // The middle of a piece decides for all of it, so a rim ends at whole pieces.
      if (!covered(glm::mix(a, b, (from + next) / 2 / length)))
        rims.push_back({s.texture, power, {at(from, part.min.y, s.from.y), at(next, part.min.y, s.from.y), at(next, part.max.y, s.to.y), at(from, part.max.y, s.to.y)}});
    }
    walked += length;
  }
}
