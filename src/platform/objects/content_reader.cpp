/*
 * Runs content's Lua files in one Lua state and turns the tables they build into models. Calls
 * such as image{...} only mark their table with its kind or type and its lines; the work starts
 * when scene or template receives the finished table, and Add then sorts each value into child,
 * component or plain list. ReadObject and AddComponent check fields against the registered types
 * and report what doesn't fit, while the rest is kept. Templates go straight into the Content, but
 * additions and layer orders are collected for it, as they may concern objects from files not yet
 * run. Functions and kinds have to be registered before a reader is made.
 */
#include "platform/objects/content_reader.h"
#include <algorithm>
#include <lua.hpp>
#include <memory>
#include <utility>

namespace {
struct Function {
  const char* name;
  ContentFunction::Does does;
};
// Made at the first call, so static objects in other files can register in whatever order they are
// initialised. The reader gives Lua pointers into this vector: registering another function while
// a reader lives could leave them dangling.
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
  local kinds, types, from = ...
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
// A second registration of the same name replaces the first.
NodeKind::NodeKind(const char* name, const char* component) { Kinds()[name] = component; }

// ---- what Lua can call
ContentReader& ContentReader::Reader(lua_State* L) { return *static_cast<ContentReader*>(lua_touserdata(L, lua_upvalueindex(1))); }

ContentReader::ContentReader(Content& content) : content(content), L(luaL_newstate()) {
  luaL_openlibs(L);
  for (auto& function : Functions())
    Define(
        function.name,
        [](lua_State* L) {
          auto& self = Reader(L);
          auto called = static_cast<const Function*>(lua_touserdata(L, lua_upvalueindex(2)));
          std::vector<Value> arguments;
          for (int i = 1; i <= lua_gettop(L); ++i) arguments.push_back(self.Read(i));
          // No C++ exception may pass through Lua's own frames. It ends here as a logged fault,
          // and the file runs on.
          try {
            called->does(arguments);
          } catch (const std::exception& e) {
            std::string first = arguments.empty() ? "" : " " + arguments[0].text;
            self.content.Fault(self.Line(), called->name + first + ": " + e.what());
          }
          return 0;
        },
        &function);
  // The number after the comma is the count of results that Lua is told to expect.
  Define("scene", [](lua_State* L) { return Reader(L).Scene(), 0; });
  Define("template", [](lua_State* L) { return Reader(L).Template(), 0; });
  Define("layers", [](lua_State* L) { return Reader(L).Layers(), 0; });

  // The chunk stays on the stack while its three arguments are pushed above it: the table of
  // kinds, the table of component types and the function that gives the lines. The lua_call below
  // takes all four off again.
  luaL_loadstring(L, kPrelude);
  lua_newtable(L);
  // The plain object is a kind without a component of its own, so it isn't in Kinds.
  Mark("object");
  for (auto& [kind, component] : Kinds()) Mark(kind);
  lua_newtable(L);
  for (TypeInfo* type : TypeInfo::All())
    if (type->make) Mark(std::string(type->name));
  lua_pushlightuserdata(L, this);
  auto from = [](lua_State* L) {
    lua_pushstring(L, Reader(L).Line().c_str());
    return 1;
  };
  lua_pushcclosure(L, from, 1);
  lua_call(L, 3, 0);
}
ContentReader::~ContentReader() { lua_close(L); }

// The order of pushing fixes the upvalue numbers: 1 is the reader, 2 is whatever the function
// needs besides.
void ContentReader::Define(const char* name, int (*function)(lua_State*), void* more) {
  lua_pushlightuserdata(L, this);
  lua_pushlightuserdata(L, more);
  lua_pushcclosure(L, function, 2);
  lua_setglobal(L, name);
}
// Expects the table on top of the stack; once the boolean is pushed, it lies at -2.
void ContentReader::Mark(const std::string& name) {
  lua_pushboolean(L, true);
  lua_setfield(L, -2, name.c_str());
}
// All files share the state, so globals set by one are there for the next. A file may return
// values, which are cleared away so that they don't pile up.
void ContentReader::Load(const std::string& file) {
  if (luaL_dofile(L, file.c_str()) != LUA_OK) throw ContentFault(lua_tostring(L, -1));
  lua_settop(L, 0);
}

std::string ContentReader::Line() {
  std::string lines;
  lua_Debug at;
  for (int level = 0; level < 10 && lua_getstack(L, level, &at) && lua_getinfo(L, "Sl", &at); ++level) {
    std::string file = at.source + 1;   // "@content/kit.lua"; the prelude and functions of ours have none
    if (*at.source != '@') continue;
    if (!lines.empty()) lines += " < ";
    // Keeps the last folder and the file name: "content/screens/settings.lua" at 25 becomes
    // "screens/settings.lua:25". With fewer than two slashes the inner search finds nothing, and
    // npos + 1 is 0, so the whole path stays.
    lines += file.substr(file.rfind('/', file.rfind('/') - 1) + 1) + ":" + std::to_string(at.currentline);
  }
  return lines;
}

// ---- values
Value ContentReader::Read(int at) {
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
  for (int i = 1; i <= count; ++i) {
    lua_rawgeti(L, at, i);
    table.list.push_back(Read(lua_gettop(L)));
    lua_pop(L, 1);
  }
  for (auto& name : Names(at)) {
    lua_getfield(L, at, name.c_str());
    table.fields.emplace_back(name, Read(lua_gettop(L)));
    lua_pop(L, 1);
  }
  return table;
}
std::vector<std::string> ContentReader::Names(int at) {   // Lua's own order changes from run to run
  std::vector<std::string> names;
  // The pop takes only the value, as lua_next needs the key to go on. The key's type is tested
  // before lua_tostring, which would turn a number key into a string in place and confuse
  // lua_next.
  for (lua_pushnil(L); lua_next(L, at); lua_pop(L, 1))
    if (lua_type(L, -2) == LUA_TSTRING) names.push_back(lua_tostring(L, -2));
  std::ranges::sort(names);
  return names;
}
std::string ContentReader::Text(int at, const char* field) {
  lua_getfield(L, at, field);
  std::string text = lua_type(L, -1) == LUA_TSTRING ? lua_tostring(L, -1) : "";
  lua_pop(L, 1);
  return text;
}

// ---- objects
void ContentReader::Scene() {
  // Without a path luaL_checkstring raises a Lua error, which ends the file. All arguments after
  // the path are treated alike.
  Content::Addition addition{luaL_checkstring(L, 1), {}};
  addition.added.from = Line();
  for (int i = 2, last = lua_gettop(L); i <= last; ++i) Add(addition.added, i);
  additions.push_back(std::move(addition));
}
void ContentReader::Layers() {
  Content::Order order{luaL_checkstring(L, 1), Line(), {}};
  for (auto& name : Read(2).list) order.names.push_back(name.text);
  orders.push_back(std::move(order));
}
void ContentReader::Template() {
  std::string path = luaL_checkstring(L, 1);
  ObjectModel list;
  list.from = Line();
  Add(list, 2);
  if (list.children.size() != 1) return content.Fault(list.from, "template " + path + " must be one object");
  // emplace doesn't overwrite, so the first template of a path stays.
  if (!content.templates.emplace(path, std::move(list.children[0])).second) content.Fault(list.from, "a second template " + path);
}

void ContentReader::Add(ObjectModel& parent, int at) {
  // Nil and false add nothing, so content can write a condition in front of a node: `hard and
  // image{...}` is simply false when hard is.
  if (!lua_toboolean(L, at)) return;
  if (!lua_istable(L, at))
    return content.Fault(parent.from, std::string("a ") + luaL_typename(L, at) + " among the children of " + parent.name);
  // Every level of nesting keeps values on the Lua stack while its children are read, so each
  // claims its own room.
  luaL_checkstack(L, 20, "content is nested too deeply");
  if (std::string type = Text(at, "__type"); !type.empty()) return AddComponent(parent, at, type, {});
  if (Text(at, "__kind").empty()) {
    for (auto& name : Names(at)) content.Fault(parent.from, name + " stands in a plain list");
    // The elements of an unmarked table go to the parent as if they were written there directly,
    // which lets a function in content return several nodes at once.
    return AddAll(parent, at);
  }
  parent.children.push_back(ReadObject(at));
  auto& name = parent.children.back().name;
  auto same = [&](const ObjectModel& other) { return !name.empty() && other.name == name; };
  // The new child is already in the list and counts itself, so 1 is normal.
  if (std::ranges::count_if(parent.children, same) > 1)
    content.Fault(parent.children.back().from, "a second child " + name + " of " + parent.name);
}
void ContentReader::AddAll(ObjectModel& parent, int at) {   // a list may have holes, where a condition left nothing
  // The length of a Lua table with holes may end at any of them, so the highest whole-number key
  // is searched: keys 1 and 3 give 3, and the nil at 2 is passed over by Add.
  lua_Integer last = 0;
  for (lua_pushnil(L); lua_next(L, at); lua_pop(L, 1))
    if (lua_isinteger(L, -2)) last = std::max(last, lua_tointeger(L, -2));
  for (lua_Integer i = 1; i <= last; ++i) {
    // A text in first place is the object's name, which ReadObject has taken already. A text
    // further on goes to Add, which reports it.
    bool isName = lua_geti(L, at, i) == LUA_TSTRING && i == 1;
    if (!isName) Add(parent, lua_gettop(L));
    lua_pop(L, 1);
  }
}

struct ContentReader::OwnField {   // what an object has besides its components
  std::string_view name;
  void (*set)(ObjectModel&, const Value&);
  bool ofPlace = false;   // widgets have places of their own
};
const std::vector<ContentReader::OwnField> ContentReader::ownFields{
    {"tag", [](ObjectModel& o, const Value& v) { o.tag = FromValue<std::string>::Get(v); }},
    {"layer", [](ObjectModel& o, const Value& v) { o.layer = FromValue<int>::Get(v); }},
    {"off", [](ObjectModel& o, const Value& v) { o.on = !FromValue<bool>::Get(v); }},
    {"at", [](ObjectModel& o, const Value& v) { o.place.position = FromValue<vec2>::Get(v); }, true},
    {"z", [](ObjectModel& o, const Value& v) { o.place.z = FromValue<float>::Get(v); }, true},
    {"angle", [](ObjectModel& o, const Value& v) { o.place.angle = FromValue<float>::Get(v); }, true},
    {"scale", [](ObjectModel& o, const Value& v) { o.place.scale = FromValue<vec2>::Get(v); }, true},
};

ObjectModel ContentReader::ReadObject(int at) {
  ObjectModel object;
  object.from = Text(at, "__from");
  std::string kind = Text(at, "__kind");
  if (lua_geti(L, at, 1) == LUA_TSTRING) object.name = lua_tostring(L, -1);
  lua_pop(L, 1);
  std::vector<std::string> rest;
  for (auto& name : Names(at)) {
    if (name.starts_with("__")) continue;
    auto own = std::ranges::find(ownFields, name, &OwnField::name);
    // Place fields are the object's own only for the kind "object". For image{"a", tag = "x", at =
    // ...} the tag is set here, while at goes to the component with the rest.
    if (own == ownFields.end() || (own->ofPlace && kind != "object")) {
      rest.push_back(name);
      continue;
    }
    lua_getfield(L, at, name.c_str());
    Value value = Read(lua_gettop(L));
    lua_pop(L, 1);
    try {
      own->set(object, value);
    } catch (const std::exception& e) { content.Fault(object.from, object.name + ": " + name + " " + e.what()); }
  }
  // The component of the kind is added before the list is read, so it comes ahead of components
  // written inside.
  if (auto component = Kinds().find(kind); component != Kinds().end()) AddComponent(object, at, component->second, rest);
  else
    for (auto& name : rest) content.Fault(object.from, object.name + ": " + name + " is no field of an object");
  AddAll(object, at);
  object.components.shrink_to_fit(), object.children.shrink_to_fit();   // kept as long as the game runs
  return object;
}

// `only`: the fields meant for it, when they stand in the object's own table.
void ContentReader::AddComponent(ObjectModel& object, int at, const std::string& name, const std::vector<std::string>& only) {
  const TypeInfo* type = TypeInfo::Find(name);
  if (!type || !type->make) return content.Fault(object.from, "no component " + name);
  std::string from = Text(at, "__from");
  std::unique_ptr<Component> trial(type->make());   // a value that doesn't fit shows here, with its line
  ComponentModel model{type, {}};
  // A component's own table gives all its names. In an object's table only the passed ones count,
  // even if there are none: otherwise image{"a", tag = "x"} would have tag reported as unknown to
  // the component.
  auto names = only.empty() && Text(at, "__kind").empty() ? Names(at) : only;
  std::erase_if(names, [](auto& n) { return n.starts_with("__"); });
  for (const TypeInfo* member : type->Family())   // in the order the type lists them
    for (const Field& field : member->fields) {
      auto given = std::ranges::find(names, field.name);
      // If two types of the family have a field of this name, only the one that FindField gives is
      // filled.
      if (given == names.end() || type->FindField(field.name) != &field) continue;
      lua_getfield(L, at, given->c_str());
      Value value = Read(lua_gettop(L));
      lua_pop(L, 1);
      // Taken off before the value is tried, so a bad value is reported once and not again as an
      // unknown field below.
      names.erase(given);
      try {
        // The object a path leads to doesn't exist yet, so only the kind of value is checked.
        // Other values are set on the trial component, and one that throws never reaches the
        // model.
        if (field.refers) Expect(value, Value::Text, "a path");
        else field.set(*trial, value);
        model.fields.emplace_back(&field, std::move(value));
      } catch (const std::exception& e) { content.Fault(from, object.name + ": " + name + "." + std::string(field.name) + " " + e.what()); }
    }
  for (auto& unknown : names) content.Fault(from, object.name + ": " + name + " has no field " + unknown);
  model.fields.shrink_to_fit();
  object.components.push_back(std::move(model));
}
