#include "platform/objects/content.h"
#include <algorithm>
#include <filesystem>
#include <lua.hpp>
#include <memory>
#include <utility>
#include "platform/objects/found.h"
#include "platform/objects/log.h"
#include "platform/objects/scene_state.h"

namespace {
struct Function {
  const char* name;
  ContentFunction::Does does;
};
std::vector<Function>& Functions() {
  static std::vector<Function> all;
  return all;
}
std::map<std::string, std::string>& Kinds() {   // "image" -> "Image"
  static std::map<std::string, std::string> all;
  return all;
}

// Nodes only mark their table. `from` names the lines on the way, so a fault inside a builder shows who called it.
constexpr const char* kPrelude = R"(
  local kinds, types = ...
  local function from()
    local lines = {}
    for level = 3, 9 do
      local i = debug.getinfo(level, "Sl")
      if not i or i.what == "C" then break end
      lines[#lines + 1] = i.short_src:match("[^/]*$") .. ":" .. i.currentline
    end
    return table.concat(lines, " < ")
  end
  for kind in pairs(kinds) do
    _G[kind] = function(t) t.__kind, t.__from = kind, from() return t end
  end
  setmetatable(_G, { __index = function(_, name)
    if not types[name] then error("unknown name '" .. tostring(name) .. "'", 2) end
    return function(t) t.__type, t.__from = name, from() return t end
  end })
)";
}   // namespace

ContentFunction::ContentFunction(const char* name, Does does) { Functions().push_back({name, std::move(does)}); }
NodeKind::NodeKind(const char* name, const char* component) { Kinds()[name] = component; }

// ---- models
const ObjectModel* ObjectModel::Find(std::string_view path) const {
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
ObjectModel* ObjectModel::Find(std::string_view path) { return const_cast<ObjectModel*>(std::as_const(*this).Find(path)); }

// ---- reading
class ContentReader {
 public:
  explicit ContentReader(Content& content) : content(content), L(luaL_newstate()) {
    luaL_openlibs(L);
    for (auto& f : Functions()) Offer(f.name, &f);
    Define("scene", [](lua_State* L) { return Reader(L).Scene(), 0; });
    Define("template", [](lua_State* L) { return Reader(L).Template(), 0; });
    Define("layers", [](lua_State* L) { return Reader(L).Layers(), 0; });
    luaL_loadstring(L, kPrelude);
    lua_newtable(L);
    Mark("object");
    for (auto& [kind, component] : Kinds()) Mark(kind.c_str());
    lua_newtable(L);
    for (TypeInfo* type : TypeInfo::All())
      if (type->make) Mark(std::string(type->name).c_str());
    lua_call(L, 2, 0);
  }
  ~ContentReader() { lua_close(L); }

  void Load(const std::string& file) {
    if (luaL_dofile(L, file.c_str()) != LUA_OK) content.Fault("", lua_tostring(L, -1));
    lua_settop(L, 0);
  }
  std::vector<Content::Addition> additions;
  std::vector<Content::Order> orders;

 private:
  static ContentReader& Reader(lua_State* L) { return *static_cast<ContentReader*>(lua_touserdata(L, lua_upvalueindex(1))); }
  void Define(const char* name, lua_CFunction function) {
    lua_pushlightuserdata(L, this);
    lua_pushcclosure(L, function, 1);
    lua_setglobal(L, name);
  }
  void Offer(const char* name, const Function* function) {
    lua_pushlightuserdata(L, this);
    lua_pushlightuserdata(L, const_cast<Function*>(function));
    lua_pushcclosure(
        L,
        [](lua_State* L) {
          auto& self = Reader(L);
          auto called = static_cast<const Function*>(lua_touserdata(L, lua_upvalueindex(2)));
          std::vector<Value> arguments;
          for (int i = 1; i <= lua_gettop(L); ++i) arguments.push_back(self.Read(i));
          try {
            called->does(arguments);
          } catch (const std::exception& e) { self.content.Fault(self.Line(), std::string(called->name) + ": " + e.what()); }
          return 0;
        },
        2);
    lua_setglobal(L, name);
  }
  void Mark(const char* name) { lua_pushboolean(L, true), lua_setfield(L, -2, name); }
  std::string Line() {
    luaL_where(L, 1);
    std::string where = lua_tostring(L, -1);
    lua_pop(L, 1);
    if (where.ends_with(": ")) where.resize(where.size() - 2);
    return where.substr(where.rfind('/') + 1);
  }

  Value Read(int at) {
    switch (lua_type(L, at)) {
      case LUA_TBOOLEAN: return Value(static_cast<bool>(lua_toboolean(L, at)));
      case LUA_TNUMBER: return Value(lua_tonumber(L, at));
      case LUA_TSTRING: return Value(std::string(lua_tostring(L, at)));
      case LUA_TTABLE: break;
      default: return {};
    }
    Value table;
    table.kind = Value::List;
    int count = static_cast<int>(lua_rawlen(L, at));
    for (int i = 1; i <= count; ++i) lua_rawgeti(L, at, i), table.list.push_back(Read(lua_gettop(L))), lua_pop(L, 1);
    for (auto& name : Names(at)) lua_getfield(L, at, name.c_str()), table.fields.emplace_back(name, Read(lua_gettop(L))), lua_pop(L, 1);
    return table;
  }
  std::vector<std::string> Names(int at) {   // Lua's own order changes from run to run
    std::vector<std::string> names;
    for (lua_pushnil(L); lua_next(L, at); lua_pop(L, 1))
      if (lua_type(L, -2) == LUA_TSTRING) names.push_back(lua_tostring(L, -2));
    std::ranges::sort(names);
    return names;
  }
  std::string Text(int at, const char* field) {
    lua_getfield(L, at, field);
    std::string text = lua_type(L, -1) == LUA_TSTRING ? lua_tostring(L, -1) : "";
    lua_pop(L, 1);
    return text;
  }

  void Scene() {
    Content::Addition addition{luaL_checkstring(L, 1), {}};
    addition.added.from = Line();
    for (int i = 2, last = lua_gettop(L); i <= last; ++i) Add(addition.added, i);
    additions.push_back(std::move(addition));
  }
  void Layers() {
    Content::Order order{luaL_checkstring(L, 1), Line(), {}};
    for (auto& name : Read(2).list) order.names.push_back(name.text);
    orders.push_back(std::move(order));
  }
  void Template() {
    std::string path = luaL_checkstring(L, 1);
    ObjectModel list;
    list.from = Line();
    Add(list, 2);
    if (list.children.size() != 1) return content.Fault(list.from, "template " + path + " must be one object");
    if (!content.templates.emplace(path, std::move(list.children[0])).second) content.Fault(list.from, "a second template " + path);
  }

  // A child, a component, a list of them, or nothing.
  void Add(ObjectModel& parent, int at) {
    if (!lua_toboolean(L, at)) return;
    if (!lua_istable(L, at))
      return content.Fault(parent.from, std::string("a ") + luaL_typename(L, at) + " among the children of " + parent.name);
    luaL_checkstack(L, 20, "content is nested too deeply");
    if (std::string type = Text(at, "__type"); !type.empty()) return AddComponent(parent, at, type, {});
    if (Text(at, "__kind").empty()) {
      for (auto& name : Names(at)) content.Fault(parent.from, name + " stands in a plain list");
      return AddAll(parent, at);
    }
    parent.children.push_back(ReadObject(at));
    auto& name = parent.children.back().name;
    auto same = [&](const ObjectModel& other) { return !name.empty() && other.name == name; };
    if (std::ranges::count_if(parent.children, same) > 1)
      content.Fault(parent.children.back().from, "a second child " + name + " of " + parent.name);
  }
  void AddAll(ObjectModel& parent, int at) {   // a list may have holes, where a condition left nothing
    lua_Integer last = 0;
    for (lua_pushnil(L); lua_next(L, at); lua_pop(L, 1))
      if (lua_isinteger(L, -2)) last = std::max(last, lua_tointeger(L, -2));
    for (lua_Integer i = 1; i <= last; ++i) {
      bool isName = lua_geti(L, at, i) == LUA_TSTRING && i == 1;
      if (!isName) Add(parent, lua_gettop(L));
      lua_pop(L, 1);
    }
  }

  ObjectModel ReadObject(int at) {
    ObjectModel object;
    object.from = Text(at, "__from");
    std::string kind = Text(at, "__kind");
    if (lua_geti(L, at, 1) == LUA_TSTRING) object.name = lua_tostring(L, -1);
    lua_pop(L, 1);
    std::vector<std::string> rest;
    for (auto& name : Names(at)) {
      lua_getfield(L, at, name.c_str());
      Value v = Read(lua_gettop(L));
      lua_pop(L, 1);
      try {
        if (!OwnField(object, name, v, kind == "object")) rest.push_back(name);
      } catch (const std::exception& e) { content.Fault(object.from, object.name + ": " + name + " " + e.what()); }
    }
    if (auto component = Kinds().find(kind); component != Kinds().end()) AddComponent(object, at, component->second, rest);
    else
      for (auto& name : rest) content.Fault(object.from, object.name + ": " + name + " is no field of an object");
    AddAll(object, at);
    return object;
  }
  static bool OwnField(ObjectModel& o, const std::string& name, const Value& v, bool placed) {
    if (name.starts_with("__")) return true;
    if (name == "tag") return o.tag = FromValue<std::string>::Get(v), true;
    if (name == "layer") return o.layer = FromValue<int>::Get(v), true;
    if (name == "off") return o.on = !FromValue<bool>::Get(v), true;
    if (!placed) return false;   // widgets have places of their own
    if (name == "at") return o.place.position = FromValue<vec2>::Get(v), true;
    if (name == "z") return o.place.z = FromValue<float>::Get(v), true;
    if (name == "angle") return o.place.angle = FromValue<float>::Get(v), true;
    if (name == "scale") return o.place.scale = FromValue<vec2>::Get(v), true;
    return false;
  }

  // `only`: the fields meant for it, when they stand in the object's own table.
  void AddComponent(ObjectModel& object, int at, const std::string& name, const std::vector<std::string>& only) {
    const TypeInfo* type = TypeInfo::Find(name);
    if (!type || !type->make) return content.Fault(object.from, "no component " + name);
    std::string from = Text(at, "__from");
    std::unique_ptr<Component> trial(type->make());   // a value that doesn't fit shows here, with its line
    ComponentModel model{type, {}};
    auto names = only.empty() && Text(at, "__kind").empty() ? Names(at) : only;
    std::erase_if(names, [](auto& n) { return n.starts_with("__"); });
    for (const TypeInfo* member : type->Family())   // in the order the type lists them
      for (const Field& field : member->fields) {
        auto given = std::ranges::find(names, field.name);
        if (given == names.end() || type->FindField(field.name) != &field) continue;
        lua_getfield(L, at, given->c_str());
        Value v = Read(lua_gettop(L));
        lua_pop(L, 1);
        names.erase(given);
        try {
          if (field.refers) Expect(v, Value::Text, "a path");
          else field.set(*trial, v);
          model.fields.emplace_back(&field, std::move(v));
        } catch (const std::exception& e) {
          content.Fault(from, object.name + ": " + name + "." + std::string(field.name) + " " + e.what());
        }
      }
    for (auto& unknown : names) content.Fault(from, object.name + ": " + name + " has no field " + unknown);
    object.components.push_back(std::move(model));
  }

  Content& content;
  lua_State* L;
};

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
  for (auto& file : sorted(folder, isFile)) reader.Load(file);
  for (auto& part : sorted(folder, isFolder))
    for (auto& file : sorted(part, isFile)) reader.Load(file);
  Merge(std::move(reader.additions));
  for (auto& order : reader.orders) Arrange(order);
}

// An addition may stand before the one that makes the object it goes to.
void Content::Merge(std::vector<Addition> waiting) {
  for (size_t before = waiting.size() + 1; waiting.size() < before;) {
    before = waiting.size();
    std::vector<Addition> later;
    for (auto& addition : waiting) {
      ObjectModel* to = scene.Find(addition.path);
      if (!to) {
        later.push_back(std::move(addition));
        continue;
      }
      for (auto& component : addition.added.components) to->components.push_back(std::move(component));
      for (auto& child : addition.added.children) {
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
    for (auto* kind : type->Family()) Scene::Current().onlyOf[kind->index] = c;
  }
  object->children.reserve(model.children.size());
  for (auto& child : model.children) object->children.push_back(MakeTree(child, object));
  return object;
}
void Content::Refer(const ObjectModel& model, Object& object) const {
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
  if (parent.active && object->self) object->self = false, object->SetActive(true);
  return *object;
}

void Content::BuildScene(Object& root) const {   // every object is there before the first one wakes
  std::vector<Object*> made;
  for (auto& model : scene.children) {
    made.push_back(MakeTree(model, &root));
    root.children.push_back(made.back());
  }
  for (size_t i = 0; i < made.size(); ++i) Refer(scene.children[i], *made[i]);
  FoundBase::FindAll();
  size_t first = 0;
  for (Object* object : made)
    if (object->self) object->CollectActive(true);
  Object::ActivateFrom(first);
}
