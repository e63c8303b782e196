/*
 * Keeps a warning outline on the floor in step with the collider beside it and paints it. Announce
 * sets the clock and the way; Step then moves both on and takes the collider being on, not the
 * clock, as the moment of the blow. DrawDangers turns what is shown into marks, with outlines from
 * Physics::Reach against the hero's collider, and lays the rims down before the fills. The looks
 * and the hero's collider name are shared, and content must have given them before anything is
 * drawn.
 */
#include "platform/drawing/danger.h"
#include "platform/bodies/physics.h"
#include "platform/bodies/walls.h"
#include "platform/drawing/world_painter.h"
#include "platform/objects/content.h"
#include "platform/objects/registration.h"
#include "platform/objects/scene.h"

COMPONENT(Danger, FIELDS(kind), OPERATIONS());

// ---- how each kind looks
// dangers { hurt = "Player/HitBox", fill = "effect/danger-fill", Hurts = { rim = "effect/danger-hurts", color = { 1, 0.4, 0.3, 1 } } }
struct DangerLook {
  std::string rim;
  vec4 color{1};
};
READS(DangerLook, rim, color);
static std::map<DangerKind, DangerLook> looks;
static std::string hurt, fill;
static ContentFunction dangersFunction("dangers", [](const std::vector<Value>& arguments) {
  for (auto& [name, written] : arguments.at(0).fields) {
    if (name == "hurt") hurt = FromValue<std::string>::Get(written);
    else if (name == "fill") fill = FromValue<std::string>::Get(written);
    else looks[FromValue<DangerKind>::Get(Value(name))] = FromValue<DangerLook>::Get(written);
  }
});

// ---- from the warning to the blow
static const Collider& Victim() { return *FindInScene(hurt)->Get<Collider>(); }

// Samples the flight at most a quarter of a cell apart and returns the first sample in a wall,
// once an earlier one was in the open or burstsInWalls is set. For flies = (3, 0) there are 12
// samples; a wall that begins 2 ahead gives (2, 0). A zero flight stays zero.
vec2 Danger::UpToTheWall() const {
  const float steps = std::ceil(glm::length(flies) * 4);   // of a quarter of a cell
  bool inRoom = burstsInWalls;
  for (float step = 0; step < steps; ++step) {
    const vec2 gone = flies * (step / steps);
    const bool wall = Walls().Solid(object().Position() + gone);
    if (wall && inRoom) return gone;
    inRoom |= !wall;
  }
  return flies;
}

void Danger::Announce(float in, vec2 along) {
  constexpr float same = 0.05f;
  flies = along;
  way = UpToTheWall();
  turns.clear();
  // Less than 0.05 s between the time left and the new time counts as the same blow, so announcing
  // it again renews its way but not its clock.
  if (IsShown() && !struck && std::abs(seconds - age - in) < same) return;   // foretold: it goes on filling
  seconds = std::min(in, kSeen);
  // Below 0 while the blow is further off than kSeen: in = 3 gives seconds = 2 and age = -1, so
  // nothing is drawn for one second.
  age = seconds - in;
  struck = false;
  place.Begin();
  Hide();
  Show(this);
}
void Danger::Announce(float in, DangerKind announced, vec2 flies) {
  kind = announced;
  Announce(in, flies);
}
void Danger::AnnounceTurns(float in, std::vector<vec2> at) {
  // Announce clears the turns, so the new ones are stored after it. There must be at least one.
  Announce(in, at.front() - object().Position());
  turns = std::move(at);
}
void Danger::Turned() {
  if (!turns.empty()) turns.erase(turns.begin());
}
void Danger::Withdraw() {
  if (!struck) Hide();   // what has struck fades by itself
}
void Danger::Step() {
  constexpr float fades = 0.3f, rests = 0.4f;   // seconds; what goes on striking calms down to this
  constexpr float late = 0.1f;                  // seconds: whoever has not struck by then was interrupted
  place.StepDone(object().World());
  age += kStepSeconds;
  const bool strikes = Get<Collider>()->on;
  if (struck) {
    // Falls from 1 to 0 in 0.3 s, but stops at 0.4 while the collider is on, so a lasting blow
    // stays visible.
    flare = std::max(flare - kStepSeconds / fades, strikes ? rests : 0);
  } else if (strikes) {
    struck = true;
    flare = 1;
  } else {
    way = UpToTheWall();   // whoever draws back comes from there
  }
  if (!turns.empty()) way = turns[0] - object().Position();
  else if (struck) way = vec2(0);   // the lane is gone: its own spot runs along under it
  if (struck ? flare <= 0 : age > seconds + late) Hide();
}
static vec2 Height() { return Victim().object().Position() - Victim().body()->object().Position(); }
vec2 Danger::Floor() const { return object().Position() - Height(); }
vec2 Danger::Above(vec2 floor) { return floor + Height(); }

// ---- its picture
struct DangerMark {
  Outline outline;
  const DangerLook* look;
  float share, power;   // how far it has filled, how much of it is seen
  bool struck;
};
static vec4 Faded(vec4 color, float power) { return {vec3(color), color.a * power}; }

void WorldPainter::DrawDangers(float between) {
  std::vector<DangerMark> marks;
  for (const Danger* d : Danger::All()) {
    const float age = d->age - kStepSeconds * (1 - between);
    if (age <= 0 && !d->struck) continue;
    DangerMark mark{Physics::Reach(*d->Get<Collider>(), Victim(), d->way), &looks[d->kind], 1, d->flare, d->struck};
    if (!d->struck) {
      mark.share = std::min(1.f, age / std::max(d->seconds, 0.02f));
      mark.power = std::min(1.f, age / 0.1f);
    }
    // The reach was measured from the object's last step; this moves it to where the object is
    // drawn. The later legs join fixed places and need no smoothing.
    mark.outline.Move(d->place.At(between).at - d->object().Position());
    marks.push_back(mark);
    for (size_t i = 1; i < d->turns.size(); ++i) {   // and off the walls
      mark.outline = Physics::Reach(*d->Get<Collider>(), Victim(), d->turns[i] - d->turns[i - 1]);
      mark.outline.Move(d->turns[i - 1] - d->object().Position());
      marks.push_back(mark);
    }
  }

  rims.clear();
  for (const DangerMark& m : marks) {   // areas of a kind that overlap have one rim
    AddRim(m.outline, m.look->rim, m.power, [&](vec2 p) {
      return std::ranges::any_of(marks, [&](auto& other) { return &other != &m && other.look == m.look && other.outline.Has(p); });
    });
  }
  DrawRims(1);
  for (const DangerMark& m : marks) {
    const vec2 middle = (m.outline[0] + m.outline[Outline::kPoints / 2]) * 0.5f;
    const auto crossed = std::ranges::count_if(marks, [&](auto& other) { return other.outline.Has(middle); });
    // Counted with the mark itself, 1 gives full strength, 2 give 0.75, 3 give 0.5, and from 10 on
    // it stays at 0.15.
    const float calm = std::clamp(1.5f / static_cast<float>(crossed), 0.15f, 1.f);   // where many cross, their rims say it
    DrawFill(m.outline, 0, m.share, Faded(m.look->color, calm * m.power * (m.struck ? 0.9f : 0.65f)));
    if (m.share < 1) DrawFill(m.outline, m.share, 1, Faded(m.look->color, calm * m.power * 0.25f));
  }
}
void WorldPainter::DrawRims(float power) {
  for (const Rim& piece : rims) {
    auto at = [&](int i) { return Corner{piece.corners[i].at, piece.corners[i].texel, vec4(1, 1, 1, piece.power * power)}; };
    to->Quad(piece.texture, at(0), at(1), at(2), at(3));
  }
}
// Fills the band between two shares of the way from the middle line (0) to the outline (1), with
// one column of the drawing stretched across it.
void WorldPainter::DrawFill(const Outline& outline, float from, float share, vec4 color) {
  const Drawing* drawing = gallery.Find(fill);
  if (!drawing) return;
  const Sprite& s = drawing->parts[0].sprite;
  const MiddleLine middle(outline);
  const vec2 inner{(s.from.x + s.to.x) / 2, s.from.y + 1}, outer{inner.x, s.to.y};
  auto at = [&](int i, float part, vec2 texel) { return Corner{(middle.Towards(outline[i], part) - corner) * ppu, texel, color}; };
  for (int i = 0; i < Outline::kPoints; ++i)
    to->Quad(s.texture, at(i, from, inner), at(i + 1, from, inner), at(i + 1, share, outer), at(i, share, outer));
}
// The rim's drawing is laid along the outline again and again, every other time mirrored, so that it has no seams.
void WorldPainter::AddRim(const Outline& outline, const std::string& picture, float power, const std::function<bool(vec2)>& covered) {
  const Drawing* rim = gallery.Find(picture);
  if (!rim) return;
  const Part& part = rim->parts[0];
  const Sprite& s = part.sprite;
  const float around = outline.Around();
  // Tiles come in pairs, plain and mirrored, stretched so that whole pairs go round and the ends
  // meet: 9 units around and a drawing 128 wide give 4.5, so 5 pairs of tiles 0.9 long.
  const float pairs = std::max(1.f, std::round(around * 128 / rim->width / 2));
  const float tile = around / (2 * pairs);
  float walked = 0;
  for (int i = 0; i < Outline::kPoints; ++i) {
    const vec2 a = outline[i], b = outline[i + 1];
    const float length = glm::distance(a, b);
    auto at = [&](float way, float y, float texel) {
      const vec2 out = glm::mix(Outline::Facing(i), Outline::Facing(i + 1), way / length) * ((rim->height / 2 - y) / 128);
      const float x = 1 - std::abs(glm::fract((walked + way) / tile / 2) * 2 - 1);
      return Corner{(glm::mix(a, b, way / length) + out - corner) * ppu, {glm::mix(s.from.x + 1, s.to.x - 1, x), texel}, {}};
    };
    float next = 0;
    for (float from = 0; from < length; from = next) {   // a piece ends where the drawing does
      // The texture turns back at the end of a tile, so no quad may reach across it: tile = 1,
      // walked = 0.7 and an edge of 0.6 give two pieces of 0.3. The 0.01 ensures progress when
      // rounding falls just short.
      next = std::min(length, from + std::max(0.01f, tile - std::fmod(walked + from, tile)));
      if (covered(glm::mix(a, b, (from + next) / 2 / length))) continue;
      const float outer = part.min.y, inner = part.max.y;
      rims.push_back(
          {s.texture, power, {at(from, outer, s.from.y), at(next, outer, s.from.y), at(next, inner, s.to.y), at(from, inner, s.to.y)}});
    }
    walked += length;
  }
}
