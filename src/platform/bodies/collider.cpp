/*
 * Keeps a collider's shape in world space and its place in the physics tables while it is on and
 * its object shown. Join enters it in the list of colliders and, if some kind looks for its own,
 * in a tree; Leave undoes both and reports the exits. Both raise armed, which events carry along,
 * so that an event from before a switch is dropped at delivery.
 */
#include "platform/bodies/physics_world.h"
#include "platform/objects/registration.h"

COMPONENT(Collider, FIELDS(kind, radius, size, points, offset, on), OPERATIONS());

void Collider::State::Make(const Collider& c) {
  const Affine& world = c.object().World();
  shape.count = 0, shape.radius = 0;
  placed = c.object().Moved();
  if (!c.points.empty()) {
    for (vec2 p : c.points) shape.Add(world * (p + c.offset));
  } else if (c.size.x > 0) {
    for (vec2 corner : {vec2{-1, -1}, vec2{1, -1}, vec2{1, 1}, vec2{-1, 1}}) shape.Add(world * (c.offset + corner * c.size * 0.5f));
  } else {
    shape.Add(world * c.offset);
    // The circle stays a circle under uneven scale and takes the larger one: radius 0.5 at scale 2
    // by 1 becomes 1.
    shape.radius = c.radius * std::sqrt(std::max(world.a * world.a + world.b * world.b, world.c * world.c + world.d * world.d));
    vec2 flew = body ? body->flew : vec2(0);
    // A circle of radius 0.2 that flew 0.6 in the step is stretched back to where it began, so it
    // cannot skip a thin target.
    if (glm::dot(flew, flew) > shape.radius * shape.radius) {   // fast: the whole way counts, this once
      shape.Add(FromBox(shape.points[0]) - flew);
      // Has the shape made again at the next step even if the object rests by then, which ends the
      // stretch.
      placed = 0;
    }
  }
  shape.Bound();
}

Collider::Collider() = default;
Collider::~Collider() = default;
Ref<Body> Collider::body() const { return GetInParents<Body>(); }
bool Collider::Tagged(std::string_view tag) const { return object().Tagged(tag); }

void Collider::Enable() {
  if (!state) state = std::make_unique<State>();
  if (!state->id) state->id = ++Physics::Current().world->ids;
  state->body = GetInParents<Body>().get();
  if (on) Join();
}
void Collider::Disable() { Leave(); }

void Collider::Join() {
  Physics::World& w = *Physics::Current().world;
  state->index = static_cast<int>(w.colliders.size());
  w.colliders.push_back(this);
  ++state->armed;
  state->Make(*this);
  state->proxy = IsLookedFor(kind) ? w.trees[static_cast<int>(kind)].CreateProxy(state->shape.box, this) : -1;
}
void Collider::Leave() {
  if (!state || state->index < 0) return;
  Physics::World& w = *Physics::Current().world;
  if (state->proxy >= 0) w.trees[static_cast<int>(kind)].DestroyProxy(state->proxy);
  w.colliders.back()->state->index = state->index;
  w.colliders[state->index] = w.colliders.back();
  w.colliders.pop_back();
  // Settled before PartFromAll, because the exit handlers it calls may switch this collider on
  // again.
  state->index = -1;
  ++state->armed;
  if (state->touching) Physics::Current().PartFromAll(*this);
}

void Collider::SetOn(bool o) {
  if (on == o) return;
  on = o;
  if (kind == ContactKind::Solid) ShapeChanged();
  // While the object is hidden only the flag changes; Enable joins later if it is on.
  if (!state || !object().Active()) return;
  if (on) Join();
  else Leave();
}
void Collider::Rearm() {
  // A new armed value makes Meet treat each overlap as new, while the pairs stay as they are and
  // so cause no exit.
  if (!on) SetOn(true);
  else if (state && state->index >= 0) ++state->armed;
}
void Collider::ShapeChanged() {
  if (!state) return;
  state->placed = 0;
  auto own = Get<Body>();
  if (kind == ContactKind::Solid && own && own->solid) own->MakeShapes();
}
void Collider::SetRadius(float r) { radius = r, ShapeChanged(); }
void Collider::SetSize(vec2 s) { size = s, ShapeChanged(); }
void Collider::SetOffset(vec2 o) { offset = o, ShapeChanged(); }
