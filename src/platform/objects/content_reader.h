// Runs content's Lua files and keeps what they describe. Only content.cpp uses this.
#pragma once
#include "platform/objects/content.h"

struct lua_State;

class ContentReader {
 public:
  explicit ContentReader(Content& content);
  ~ContentReader();
  void Load(const std::string& file);   // throws what ends the file early

  std::vector<Content::Addition> additions;
  std::vector<Content::Order> orders;

 private:
  struct OwnField;
  static const std::vector<OwnField> ownFields;

  static ContentReader& Reader(lua_State* L);   // in a function that Lua calls
  void Define(const char* name, int (*function)(lua_State*), void* more = nullptr);
  void Mark(const std::string& name);
  std::string Line();   // of content, and the lines that called it: "kit.lua:20 < screens/settings.lua:25"

  Value Read(int at);
  std::vector<std::string> Names(int at);
  std::string Text(int at, const char* field);

  void Scene();
  void Template();
  void Layers();
  void Add(ObjectModel& parent, int at);   // a child, a component, a list of them, or nothing
  void AddAll(ObjectModel& parent, int at);
  void AddComponent(ObjectModel& object, int at, const std::string& name, const std::vector<std::string>& only);
  ObjectModel ReadObject(int at);

  Content& content;
  lua_State* L;
};
