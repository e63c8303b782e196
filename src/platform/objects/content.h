// Reads the Lua files under content/ once and turns them into templates and the scene. Nothing is skipped silently:
// every fault is logged with file and line, and the rest is loaded; what ends a file early ends the loading.
// docs/architecture.md shows the format.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>
#include "platform/objects/registration.h"

struct ComponentModel {
  const TypeInfo* type;
  std::vector<std::pair<const Field*, Value>> fields;
};
struct ObjectModel {             // what copies are made from
  std::string name, tag, from;   // from: the lines of content that wrote it
  int layer = 0;
  Transform place;
  bool on = true;
  std::vector<ComponentModel> components;
  std::vector<ObjectModel> children;

  const ObjectModel* Find(std::string_view path) const;
  ObjectModel* Find(std::string_view path);
};

class Content {
 public:
  static Content& Current();

  void Load(const std::string& folder);   // every folder in it by name, every .lua file in each by name
  const ObjectModel* Template(std::string_view path) const;
  std::vector<std::string> TemplatePaths() const;
  const ObjectModel& Scene() const { return scene; }
  Object& Make(const ObjectModel&, Object& parent, const std::string& name, vec2 localPosition) const;   // live at once
  void BuildScene(Object& root) const;

  int faults = 0;
  void Fault(const std::string& from, const std::string& what);

 private:
  friend class ContentReader;
  struct Addition {   // scene("path", ...): its children and components go there
    std::string path;
    ObjectModel added;
  };
  struct Order {   // layers("path", { ... }): its children, whichever file they come from, the lowest first
    std::string path, from;
    std::vector<std::string> names;
  };
  void Merge(std::vector<Addition>);
  void Arrange(const Order&);
  void CheckNames(const ObjectModel&);
  Object* MakeTree(const ObjectModel&, Object* parent) const;
  void Refer(const ObjectModel&, Object&) const;

  std::map<std::string, ObjectModel, std::less<>> templates;
  ObjectModel scene;
};

// A function that content may call: ContentFunction texts("texts", [](const std::vector<Value>& arguments) { ... });
// What it throws is a content fault with file and line.
struct ContentFunction {
  using Does = std::function<void(const std::vector<Value>&)>;
  ContentFunction(const char* name, Does does);
};
// A way to write an object with one component: NodeKind image("image", "Image"); fields it doesn't know itself go to that component.
struct NodeKind {
  NodeKind(const char* name, const char* component);
};
