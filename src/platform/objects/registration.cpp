/*
 * Looks up what components have registered: types by name, their fields and operations, and the
 * objects that content's paths mean. Family links a type to its base classes, and the searches for
 * fields and operations go through it.
 */
#include "platform/objects/registration.h"
#include <algorithm>
#include <memory>
#include <unordered_map>
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"

const Value* Value::Find(std::string_view name) const {
  for (auto& [key, value] : fields)
    if (key == name) return &value;
  return nullptr;
}

std::vector<TypeInfo*>& TypeInfo::All() {
  static std::vector<TypeInfo*> all;
  return all;
}

const TypeInfo* TypeInfo::Find(std::string_view type) {
  static std::unordered_map<std::string_view, const TypeInfo*> byName;
  // Catches up when types were added; emplace leaves known names alone.
  if (byName.size() != All().size())
    for (TypeInfo* t : All()) byName.emplace(t->name, t);
  auto found = byName.find(type);
  return found == byName.end() ? nullptr : found->second;
}

const std::vector<const TypeInfo*>& TypeInfo::Family() const {
  // Learnt once, by making a sample and asking each type whether it fits. All types must be
  // registered before the first call, as the result is kept. An abstract class has no sample and
  // lists only itself.
  if (family.empty()) {
    std::unique_ptr<Component> sample(make ? make() : nullptr);
    for (TypeInfo* t : All())
      if (sample && t != this && t->is(*sample)) family.push_back(t);
    family.push_back(this);
  }
  return family;
}

const Field* TypeInfo::FindField(std::string_view field) const {
  // Backwards, so the class's own field wins over a base's of the same name.
  for (auto t = Family().rbegin(); t != Family().rend(); ++t)
    for (auto& f : (*t)->fields)
      if (f.name == field) return &f;
  return nullptr;
}

const Operation* TypeInfo::FindOperation(std::string_view operation) const {
  for (auto t = Family().rbegin(); t != Family().rend(); ++t)
    for (auto& o : (*t)->operations)
      if (o.name == operation) return &o;
  return nullptr;
}

const Value& Expect(const Value& v, Value::Kind kind, const char* what) {
  if (v.kind != kind) throw ContentFault(std::string("must be ") + what);
  return v;
}

Object* LookUp(Component& c, std::string_view path) {
  std::string_view whole = path;
  Object* from = &c.object();
  if (path.starts_with('/')) {
    from = &Scene::Current().root;
    path.remove_prefix(1);
  }
  while (from && path.starts_with("..")) {
    from = from->Parent().get();
    // Takes the slash along: "../../A" becomes "../A", then "A". A bare ".." has only two
    // characters, hence the min.
    path.remove_prefix(std::min<size_t>(path.size(), 3));
  }
  if (from && !path.empty()) from = from->Find(path).get();
  if (!from) LogError(std::string(c.type->name) + " on " + c.object().name + ": nothing at " + std::string(whole));
  return from;
}
