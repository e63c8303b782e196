/*
 * Turns what the content files describe into models, and models into live objects. Load runs the
 * files through a ContentReader, then merges the collected additions into the scene, sorts layers
 * and checks names, in that order, because each step needs the tree the one before it leaves. Make
 * and BuildScene later copy models into objects: MakeTree creates them, Refer fills the fields
 * that point at other objects, and only then is anything activated. Faults are counted and logged
 * on the way, and mostly cost just the piece they concern.
 */
#include "platform/objects/content.h"
#include <algorithm>
#include <filesystem>
#include <utility>
#include "platform/drawing/animator.h"
#include "platform/drawing/drawings.h"
#include "platform/drawing/effects.h"
#include "platform/objects/content_reader.h"
#include "platform/objects/found.h"
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"
#include "platform/objects/texts.h"

// ---- models
const ObjectModel* ObjectModel::Find(std::string_view path) const {
  // An empty path means the model itself, so "a/b" ends as a, then b, then the empty rest or a
  // last name without slash. Children without a name are looked through as if their children stood
  // here. The first child with a matching name decides: if the rest isn't below it, no later
  // sibling is tried.
  if (path.empty()) return this;
  auto slash = path.find('/');
  for (auto& child : children) {
    if (child.name.empty()) {
      if (auto found = child.Find(path)) return found;
    } else if (child.name == path.substr(0, slash)) {
      return slash == path.npos ? &child : child.Find(path.substr(slash + 1));
    }
  }
  return nullptr;
}
// as_const picks the const overload; without it this would call itself forever.
ObjectModel* ObjectModel::Find(std::string_view path) { return const_cast<ObjectModel*>(std::as_const(*this).Find(path)); }

// ---- loading
Content& Content::Current() {
  static Content content;
  return content;
}

void Content::Fault(const std::string& from, const std::string& what) {
  ++faults;
  LogError("content: " + (from.empty() ? what : from + ": " + what));
}

void Content::Load(const std::string& folder) {
  namespace fs = std::filesystem;
  // The order in which a directory is listed is unspecified, so paths are sorted: files then load
  // in the same order everywhere, which matters because later files see the Lua globals of earlier
  // ones and the first template of a name wins.
  auto sorted = [](const fs::path& in, auto wanted) {
    std::vector<fs::path> found;
    std::error_code none;
    for (auto& entry : fs::directory_iterator(in, none))
      if (wanted(entry)) found.push_back(entry.path());
    std::ranges::sort(found);
    return found;
  };
  auto isFile = [](const fs::directory_entry& e) { return e.path().extension() == ".lua"; };
  auto isFolder = [](const fs::directory_entry& e) { return e.is_directory(); };
  if (!fs::is_directory(folder)) return Fault("", "no folder " + folder);
  ContentReader reader(*this);
  try {
    for (auto& file : sorted(folder, isFile)) reader.Load(file);
    for (auto& part : sorted(folder, isFolder))
      for (auto& file : sorted(part, isFile)) reader.Load(file);
  } catch (const ContentFault& fault) {   // half a game would only report what follows from that
    Fault("", fault.what());
    throw;
  }
  // Layers may name children that other files add, so nothing is arranged before every addition
  // has been placed.
  Merge(std::move(reader.additions));
  for (auto& order : reader.orders) Arrange(order);
  CheckNames(scene);
  for (auto& [path, model] : templates) CheckNames(model);
}

// What is only a name until it is shown or played.
void Content::CheckNames(const ObjectModel& model) {
  static const std::pair<std::string_view, bool (*)(const std::string&)> known[] = {
      {"picture", [](const std::string& name) { return HasDrawing(name); }},
      {"effect", HasEffect},
      {"set", HasAnimations},
      {"key", [](const std::string& name) { return name.find('/') == name.npos || HasText(name); }},
  };
  // A field is checked by its name alone, whichever component it belongs to. Empty texts pass, and
  // so does a key without a slash.
  for (auto& [type, fields] : model.components)
    for (auto& [field, value] : fields)
      for (auto& [what, isThere] : known)
        if (field->name == what && value.kind == Value::Text && !value.text.empty() && !isThere(value.text))
          Fault(model.from, model.name + ": there is no " + std::string(what) + " " + value.text);
  for (auto& child : model.children) CheckNames(child);
}

// An addition may stand before the one that makes the object it goes to.
void Content::Merge(std::vector<Addition> waiting) {
  // Passes repeat while the last one placed something. With an addition to "x" standing before the
  // one that makes x, the first pass places only the second and leaves 1 of 2; the next finds x
  // and leaves 0. The start value of size + 1 only lets the first pass run.
  for (size_t before = waiting.size() + 1; waiting.size() < before;) {
    before = waiting.size();
    std::vector<Addition> later;
    for (auto& addition : waiting) {
      // Looked up afresh for each addition, since the push_backs below can move models to other
      // storage.
      ObjectModel* to = scene.Find(addition.path);
      if (!to) {
        later.push_back(std::move(addition));
        continue;
      }
      for (auto& component : addition.added.components) to->components.push_back(std::move(component));
      for (auto& child : addition.added.children) {
        // The child that came first stays and the second is dropped. Nameless children can't
        // clash, so any number may be added.
        if (!child.name.empty() && to->Find(child.name)) Fault(child.from, "a second child " + child.name + " of " + addition.path);
        else to->children.push_back(std::move(child));
      }
    }
    waiting = std::move(later);
  }
  for (auto& addition : waiting) Fault(addition.added.from, "nothing at " + addition.path + " to add to");
}

void Content::Arrange(const Order& order) {
  ObjectModel* parent = scene.Find(order.path);
  if (!parent) return Fault(order.from, "nothing at " + order.path + " to put in order");
  // The position of a child's name in the list. With two names listed, a child that isn't among
  // them gets 2: it is reported and sorted behind the others, and the stable sort keeps such
  // children in the order they had.
  auto layer = [&](const ObjectModel& child) { return std::ranges::find(order.names, child.name) - order.names.begin(); };
  for (auto& child : parent->children)
    if (layer(child) == std::ssize(order.names)) Fault(child.from, child.name + " is missing among the layers of " + order.path);
  for (auto& name : order.names)
    if (!parent->Find(name)) Fault(order.from, order.path + " has no " + name);
  std::ranges::stable_sort(parent->children, {}, layer);
}

const ObjectModel* Content::Template(std::string_view path) const {
  auto found = templates.find(path);
  return found == templates.end() ? nullptr : &found->second;
}
std::vector<std::string> Content::TemplatePaths() const {
  std::vector<std::string> paths;
  for (auto& [path, model] : templates) paths.push_back(path);
  return paths;
}

// ---- making: first the whole tree, then what refers to objects in it, then it wakes
Object* Content::MakeTree(const ObjectModel& model, Object* parent) const {
  // Components and children are made in the order of the model, one for one, because Refer later
  // pairs both sides by index. Fields that refer to objects are left out here, as their targets
  // may not exist yet.
  auto object = new Object(model.name);
  object->tag = model.tag, object->layer = model.layer, object->local = model.place;
  object->self = model.on, object->parent = parent;
  object->components.reserve(model.components.size());
  for (auto& [type, fields] : model.components) {
    Component* c = type->make();
    c->owner = object;
    for (auto& [field, value] : fields)
      if (!field->refers) field->set(*c, value);
    object->components.push_back(c);
    // Entered for each type of the family, so a component made later replaces an earlier one of
    // the same kind.
    for (auto* kind : type->Family()) Scene::Current().onlyOf[kind->index] = c;
  }
  object->children.reserve(model.children.size());
  for (auto& child : model.children) object->children.push_back(MakeTree(child, object));
  return object;
}
void Content::Refer(const ObjectModel& model, Object& object) const {
  // Walks model and object side by side by index. This holds only while the tree is as MakeTree
  // left it, so it has to run before anything wakes and could add or remove objects.
  for (size_t i = 0; i < model.components.size(); ++i)
    for (auto& [field, value] : model.components[i].fields)
      if (field->refers) field->set(*object.components[i], value);
  for (size_t i = 0; i < model.children.size(); ++i) Refer(model.children[i], *object.children[i]);
}

Object& Content::Make(const ObjectModel& model, Object& parent, const std::string& name, vec2 at) const {
  Object* object = MakeTree(model, &parent);
  object->name = name;
  object->local.position = at;
  parent.children.push_back(object);
  Refer(model, *object);
  FoundBase::FindAll();
  if (parent.active && object->self) {
    // Cleared first, so that SetActive(true) is a real change from off to on. Under an inactive
    // parent the object keeps its own setting and isn't activated here.
    object->self = false;
    object->SetActive(true);
  }
  return *object;
}

void Content::BuildScene(Object& root) const {   // every object is there before the first one wakes
  // Kept apart from root.children, which may already hold other objects, so that made[i] belongs
  // to scene.children[i].
  std::vector<Object*> made;
  for (auto& model : scene.children) {
    made.push_back(MakeTree(model, &root));
    root.children.push_back(made.back());
  }
  for (size_t i = 0; i < made.size(); ++i) Refer(scene.children[i], *made[i]);
  FoundBase::FindAll();
  // All objects that are on are collected before the single ActivateFrom call, instead of being
  // activated one by one.
  for (Object* object : made)
    if (object->self) object->CollectActive(true);
  Object::ActivateFrom(0);
}
