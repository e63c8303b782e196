/*
 * Keeps the tree of objects: finding by path, switching on and off, destroying, and the place in
 * the world. Switching first gathers the affected subtree on the shared walk stack, then runs the
 * components' handlers. Destroying switches off, marks everything below as dead and leaves the
 * memory to the scene's graves. Places are stored locally; moving, turning or scaling marks the
 * subtree stale, and World works out the matrix when next asked.
 */
#include "platform/objects/object.h"
#include <cmath>
#include "platform/objects/scene_state.h"

// ---- components
void Component::DoesNotUse(Uses step) const {
  // uses belongs to the type, so one call speaks for all its instances.
  if (type) type->uses &= ~step;
}
Ref<Object> Component::Find(std::string_view path) const { return owner->Find(path); }
void Component::Stop(std::string_view routine) {
  for (auto r = routines; r;) {
    // Read before End, which takes the routine off this list.
    auto next = r->next;
    if (routine == r->name) r->End();
    r = next;
  }
}
void Component::StopAll() {
  while (routines) routines->End();
}
bool Component::Runs(std::string_view routine) const {
  for (auto r = routines; r; r = r->next)
    if (routine == r->name) return true;
  return false;
}

// ---- the tree
Object::~Object() {
  for (Object* child : children) delete child;
  for (Component* c : components) delete c;
}

std::string lastMissing;
Ref<Object> Object::Find(std::string_view path) const {
  lastMissing.clear();
  auto slash = path.find('/');
  auto first = path.substr(0, slash);
  for (Object* child : children) {
    if (child->name.empty()) {
      // A nameless child gets the whole path, and the search goes on if it has nothing. A named
      // match is final: with two children called A, "A/B" is looked for only below the first.
      if (auto found = child->Find(path)) return found;
    } else if (child->name == first) {
      return slash == path.npos ? Ref<Object>(child) : child->Find(path.substr(slash + 1));
    }
  }
  lastMissing = name + "/" + std::string(path);
  return {};
}

void Object::SetParent(Object& newParent, bool keepPlace) {
  // True if the move changes whether it is effectively on. It is then off during the move, and its
  // handlers run only on the side where the parent is active.
  const bool appearsOrHides = self && active != newParent.active;
  if (appearsOrHides) SetActive(false);
  Affine was = World();
  vec2 position = Position();
  if (parent) std::erase(parent->children, this);
  parent = &newParent;
  parent->children.push_back(this);
  Touch();
  if (keepPlace) {
    const Affine& now = parent->World();
    float grown = std::hypot(now.a, now.b);
    // Keeps the world size along x. With a size of 2 before, a new parent of 4 and a local scale
    // of 3, the factor is 2 / (4 * 3), which makes the local scale 0.5, and 4 * 0.5 is 2 again.
    if (grown > 0) local.scale *= std::hypot(was.a, was.b) / (grown * std::max(1e-6f, std::abs(local.scale.x)));
    SetPosition(position);
  }
  if (appearsOrHides) SetActive(true);
}

void Object::MoveToLast() {
  if (!parent) return;
  std::erase(parent->children, this);
  parent->children.push_back(this);
}

// ---- life. Within one activation every Wake comes before the first Enable.
static std::vector<Object*> walk;   // shared stack of the activation walks

// Marks the whole subtree before any handler runs. Children switched off themselves are left out
// with all below them.
void Object::CollectActive(bool on) {
  active = on;
  walk.push_back(this);
  for (Object* child : children)
    if (child->self && child->active != on) child->CollectActive(on);
}

void Object::ActivateFrom(size_t first) {
  // A handler may call SetActive, which pushes above last and cuts back again. The vector may move
  // meanwhile, hence indices and not iterators; active, woken and enabled are asked anew because a
  // handler may have changed them.
  size_t last = walk.size();
  for (size_t i = first; i < last; ++i)
    for (size_t k = 0; k < walk[i]->components.size(); ++k) {
      Component& c = *walk[i]->components[k];
      if (!walk[i]->active || c.woken) continue;
      c.woken = true;
      Guarded(c, "Wake", [&] { c.Wake(); });
    }
  Scene& scene = Scene::Current();
  for (size_t i = first; i < last; ++i)
    for (size_t k = 0; k < walk[i]->components.size(); ++k) {
      Component& c = *walk[i]->components[k];
      if (!walk[i]->active || c.enabled) continue;
      c.enabled = true;
      if (!c.started) scene.toStart.push_back(&c);
      if (!c.inFrames && c.type->uses & (Component::kFrame | Component::kAfterAnimation)) {
        c.inFrames = true;
        scene.frames.push_back(&c);
      }
      Guarded(c, "Enable", [&] { c.Enable(); });
    }
  walk.resize(first);
}

void Object::SetActive(bool on) {
  if (self == on || !Alive()) return;
  self = on;
  // Below a hidden parent only the wish is noted; CollectActive reads it when the parent appears.
  if (parent && !parent->active) return;
  size_t first = walk.size();
  CollectActive(on);
  if (on) return ActivateFrom(first);
  size_t last = walk.size();
  // Routines end in the whole subtree before the first Disable runs.
  for (size_t i = first; i < last; ++i)
    for (Component* c : walk[i]->components) c->StopAll();
  for (size_t i = first; i < last; ++i)
    for (size_t k = 0; k < walk[i]->components.size(); ++k) {
      Component& c = *walk[i]->components[k];
      if (!c.enabled) continue;
      c.enabled = false;
      Guarded(c, "Disable", [&] { c.Disable(); });
      c.StopAll();   // what others started on it meanwhile
    }
  walk.resize(first);
}

void Object::KillTree() {
  for (Component* c : components) {
    if (std::exchange(c->enabled, false)) Guarded(*c, "Disable", [&] { c->Disable(); });   // destroyed while its parent was being hidden
    if (c->woken) Guarded(*c, "Destroyed", [&] { c->Destroyed(); });
    // A component may stand as the only one for its own type and for its base types; just the
    // entries that point to it are cleared.
    for (auto* kind : c->type->Family())
      if (Component*& only = Scene::Current().onlyOf[kind->index]; only == c) only = nullptr;
    c->Kill();
  }
  for (Object* child : children) child->KillTree();
  Kill();
}

void Object::Destroy() {
  if (!Alive()) return;
  SetActive(false);   // exits and Disable still see a living object
  KillTree();
  // From here the graves hold it. Left in the list, it would also be deleted by the parent's
  // destructor.
  if (parent) std::erase(parent->children, this);
  parent = nullptr;
  Scene::Current().graves.push_back(this);
}

// ---- place
Affine Affine::Turned(float degrees, vec2 scale, vec2 at) {
  const float radians = glm::radians(degrees), cosine = degrees == 0 ? 1 : std::cos(radians), sine = degrees == 0 ? 0 : std::sin(radians);
  return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, at};
}
Affine Affine::operator*(const Affine& in) const {
  return {a * in.a + c * in.b, b * in.a + d * in.b, a * in.c + c * in.d, b * in.c + d * in.d, *this * in.at};
}
Affine Affine::Inverse() const {
  float det = a * d - b * c;
  // A scale of 0 can't be undone. The zero matrix avoids the division, and SetPosition below such
  // a parent gives the local place 0, 0.
  if (std::abs(det) < 1e-12f) return {0, 0, 0, 0, {0, 0}};
  Affine out{d / det, -b / det, -c / det, a / det, {0, 0}};
  // out.at is still 0 here, so only the turning and scaling part applies to at.
  out.at = -(out * at);
  return out;
}

void Object::Touch() {
  // Children are marked too, since their cached matrices contain this one.
  worldStale = true;
  ++moved;
  for (Object* child : children) child->Touch();
}
void Object::SetLocal(const Transform& t) { local = t, Touch(); }
void Object::SetLocalPosition(vec2 p) { local.position = p, Touch(); }
void Object::SetLocalAngle(float degrees) { local.angle = degrees, Touch(); }
void Object::SetScale(vec2 s) { local.scale = s, Touch(); }
// Depth is not part of the matrix, so nothing becomes stale.
void Object::SetZ(float z) { local.z = z; }
void Object::SetPosition(vec2 world) { SetLocalPosition(parent ? parent->World().Inverse() * world : world); }

const Affine& Object::World() const {
  if (worldStale) {
    const Affine own = Affine::Turned(local.angle, local.scale, local.position);
    world = parent ? parent->World() * own : own;
    worldStale = false;
  }
  return world;
}

// Below a mirrored parent a turn goes the other way round. Never read an angle back from the matrix.
bool Object::Mirrored() const { return (local.scale.x * local.scale.y < 0) != (parent && parent->Mirrored()); }
float Object::Angle() const {
  if (!parent) return local.angle;
  return parent->Angle() + (parent->Mirrored() ? -local.angle : local.angle);
}
// The reverse of Angle. Below a mirrored parent at 30, a world angle of 20 gives own = -10 and is
// stored as 10; Angle then reads 30 - 10 = 20.
void Object::SetAngle(float world) {
  float own = parent ? world - parent->Angle() : world;
  SetLocalAngle(parent && parent->Mirrored() ? -own : own);
}
