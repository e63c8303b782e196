// What content may set and call. A component's .cpp lists it once; what its base classes list is found by itself:
//
//   COMPONENT(MonsterAction, FIELDS(baseScanDist, mulMoveSpeed), OPERATIONS(SetAttackBox));
//
// Fields are numbers, truths, texts, enumerations, points, lists of these, or a Ref, for which content gives a path.
// Operations take nothing or one number, truth or text; those of widgets may take the pointer's place (vec2).
#pragma once
#include <array>
#include <glm/vec2.hpp>
#include <glm/vec3.hpp>
#include <glm/vec4.hpp>
#include <initializer_list>
#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>
#include "platform/objects/object.h"

struct Value {   // read from content once
  enum Kind : uint8_t { None, Number, Truth, Text, List, Point } kind = None;
  double number = 0;
  bool truth = false;
  vec2 point{0};
  std::string text;
  std::vector<Value> list;                             // a table's list part
  std::vector<std::pair<std::string, Value>> fields;   // a table's named part, sorted by name
  const Value* Find(std::string_view name) const;      // none if the table has no such field

  Value() = default;
  Value(double n) : kind(Number), number(n), truth(n != 0) {}
  Value(bool t) : kind(Truth), number(t), truth(t) {}
  Value(std::string t) : kind(Text), text(std::move(t)) {}
  Value(vec2 p) : kind(Point), point(p) {}
};

struct Field {
  std::string_view name;
  void (*set)(Component&, const Value&);
  bool refers = false;   // a path, looked up once the whole copy is there
};
struct Operation {
  std::string_view name;
  void (*call)(Component&, const Value&);
  void (*fits)(const Value&);   // throws if it can't be called with that
};
struct TypeInfo {
  std::string_view name;
  Component* (*make)() = nullptr;   // none for abstract classes
  bool (*is)(const Component&) = nullptr;
  std::vector<Field> fields;
  std::vector<Operation> operations;
  mutable uint8_t uses = 0xff;   // which steps the class overrides, learnt by calling them
  int index = 0;
  mutable std::vector<const TypeInfo*> family;

  const std::vector<const TypeInfo*>& Family() const;     // its base classes and itself, itself last
  const Field* FindField(std::string_view field) const;   // its own or a base class's
  const Operation* FindOperation(std::string_view operation) const;
  static const TypeInfo* Find(std::string_view type);
  static std::vector<TypeInfo*>& All();
};
template <class T> TypeInfo& TypeOf() {   // made when it is first asked for: each file registers its own before main, in any order
  static TypeInfo type;
  return type;
}

// "/Player" from the scene, ".." upwards, else below the component's object.
Object* LookUp(Component&, std::string_view path);

// ---- from content's values to a field's type. What doesn't fit throws; content is checked with it while it is read.
struct ContentFault : std::runtime_error {
  using std::runtime_error::runtime_error;
};
const Value& Expect(const Value&, Value::Kind, const char* what);   // else it "must be " what
template <class T> struct FromValue {
  static T Get(const Value& v) { return static_cast<T>(Expect(v, Value::Number, "a number").number); }
};
template <> struct FromValue<bool> {
  static bool Get(const Value& v) { return Expect(v, Value::Truth, "true or false").truth; }
};
template <> struct FromValue<std::string> {
  static std::string Get(const Value& v) { return Expect(v, Value::Text, "a text in quotes").text; }
};
template <> struct FromValue<Value> {
  static Value Get(const Value& v) { return v; }
};
template <int N> struct FromValue<glm::vec<N, float>> {
  static glm::vec<N, float> Get(const Value& v) {
    if (v.kind == Value::Text || v.kind == Value::Truth) throw ContentFault("must be { numbers }");
    glm::vec<N, float> out(static_cast<float>(v.number));
    if (v.kind == Value::Point)
      for (int i = 0; i < N && i < 2; ++i) out[i] = v.point[i];
    for (size_t i = 0; i < v.list.size() && i < N; ++i) out[i] = static_cast<float>(v.list[i].number);
    return out;
  }
};
template <class T> struct FromValue<std::vector<T>> {
  static std::vector<T> Get(const Value& v) {
    std::vector<T> out;
    for (auto& item : v.list) out.push_back(FromValue<T>::Get(item));
    return out;
  }
};
template <class T, size_t N> struct FromValue<std::array<T, N>> {
  static std::array<T, N> Get(const Value& v) {
    std::array<T, N> out{};
    for (size_t i = 0; i < v.list.size() && i < N; ++i) out[i] = FromValue<T>::Get(v.list[i]);
    return out;
  }
};

// A named enumeration may be given by its member's name.
template <class T>
requires std::is_enum_v<T>
struct FromValue<T> {
  static T Get(const Value& v) {
    if constexpr (requires { NamesOf(T{}); })
      if (v.kind == Value::Text) {
        if (!NamesOf(T{}).Has(v.text)) throw ContentFault("cannot be " + v.text);
        return static_cast<T>(NamesOf(T{}).ValueOf(v.text));
      }
    return static_cast<T>(static_cast<int>(Expect(v, Value::Number, "a name or a number").number));
  }
};

namespace registration {
template <class T> constexpr bool isRef = false;
template <class T> constexpr bool isRef<Ref<T>> = true;

template <class> struct Member;
template <class C, class F> struct Member<F C::*> { using type = F; };
template <class> struct Argument;
template <class C, class R> struct Argument<R (C::*)()> { using type = void; };
template <class C, class R, class A> struct Argument<R (C::*)(A)> { using type = std::remove_cvref_t<A>; };

template <class T> void Refer(Ref<T>& field, Component& c, const Value& v) {
  Object* found = LookUp(c, v.text);
  if constexpr (std::is_same_v<T, Object>) field = found;
  else if (found) field = found->template Get<T>();
}
template <class T, auto M> void CallWith(T& self, const Value& v) {
  using A = typename Argument<decltype(M)>::type;
  if constexpr (std::is_void_v<A>) (self.*M)();
  else if constexpr (std::is_same_v<A, Value>) (self.*M)(v);
  else (self.*M)(FromValue<A>::Get(v));
}
template <class T, auto M> void SetField(Component& c, const Value& v) {
  T& self = static_cast<T&>(c);
  if constexpr (std::is_member_function_pointer_v<decltype(M)>) CallWith<T, M>(self, v);
  else if constexpr (isRef<std::remove_cvref_t<decltype(self.*M)>>) Refer(self.*M, c, v);
  else self.*M = FromValue<std::remove_cvref_t<decltype(self.*M)>>::Get(v);
}
template <class T, auto M> void CallOperation(Component& c, const Value& v) { CallWith<T, M>(static_cast<T&>(c), v); }
template <auto M> void Fits(const Value& v) {
  using A = typename Argument<decltype(M)>::type;
  if constexpr (!std::is_void_v<A> && !std::is_same_v<A, Value>) (void)FromValue<A>::Get(v);
}
template <auto M> constexpr bool Refers() {
  if constexpr (std::is_member_function_pointer_v<decltype(M)>) return false;
  else return isRef<typename Member<decltype(M)>::type>;
}

template <class T> struct Registered {
  Registered(std::string_view name, std::initializer_list<Field> fields, std::initializer_list<Operation> operations) {
    TypeInfo& type = TypeOf<T>();
    type.name = name, type.fields = fields, type.operations = operations;
    type.is = [](const Component& c) { return dynamic_cast<const T*>(&c) != nullptr; };
    if constexpr (!std::is_abstract_v<T>)
      type.make = []() -> Component* {
        auto made = new T;
        made->Component::type = &TypeOf<T>();   // a class may have a field of that name
        return made;
      };
    type.index = static_cast<int>(TypeInfo::All().size());
    TypeInfo::All().push_back(&type);
  }
};
}   // namespace registration

// A field may also be a setter: an operation with one argument, called with what content gives.
#define COMPONENT(T, fields, operations) \
  static const registration::Registered<T> registered##T(#T, {EACH_OF(FIELD_, T, fields)}, {EACH_OF(OPERATION_, T, operations)})
#define FIELDS(...) (__VA_ARGS__)
#define OPERATIONS(...) (__VA_ARGS__)
// clang-format off
#define FIELD_(T, n) Field{#n, &registration::SetField<T, &T::n>, registration::Refers<&T::n>()}
#define OPERATION_(T, n) Operation{#n, &registration::CallOperation<T, &T::n>, &registration::Fits<&T::n>}
#define PART_(T, n) {#n, [](T& made, const Value& v) { made.n = FromValue<decltype(made.n)>::Get(v); }}
// clang-format on

// EACH_OF(M, T, (a, b)): M(T, a), M(T, b). Up to 340 names.
#define EACH_OF(M, T, list) EACH_UNWRAPPED(M, T, UNWRAP list)
#define EACH_UNWRAPPED(...) EACH(__VA_ARGS__)
#define UNWRAP(...) __VA_ARGS__
#define EACH(M, T, ...) __VA_OPT__(EXPAND(EACH_NEXT(M, T, __VA_ARGS__)))
#define EACH_NEXT(M, T, n, ...) M(T, n), __VA_OPT__(EACH_AGAIN PARENTHESES(M, T, __VA_ARGS__))
#define EACH_AGAIN() EACH_NEXT
#define PARENTHESES ()
#define EXPAND(...) EXPAND4(EXPAND4(EXPAND4(EXPAND4(__VA_ARGS__))))
#define EXPAND4(...) EXPAND3(EXPAND3(EXPAND3(EXPAND3(__VA_ARGS__))))
#define EXPAND3(...) EXPAND2(EXPAND2(EXPAND2(EXPAND2(__VA_ARGS__))))
#define EXPAND2(...) EXPAND1(EXPAND1(EXPAND1(EXPAND1(__VA_ARGS__))))
#define EXPAND1(...) __VA_ARGS__

// A plain struct that content writes as a table: READS(DangerLook, rim, color); for FromValue<DangerLook>.
#define READS(T, ...)                                                                                              \
  template <> struct FromValue<T> {                                                                                \
    static T Get(const Value& table) {                                                                             \
      static const std::map<std::string_view, void (*)(T&, const Value&)> parts{EACH_OF(PART_, T, (__VA_ARGS__))}; \
      T made;                                                                                                      \
      for (auto& [name, value] : table.fields) {                                                                   \
        auto part = parts.find(name);                                                                              \
        if (part == parts.end()) throw ContentFault(#T " has no " + name);                                         \
        part->second(made, value);                                                                                 \
      }                                                                                                            \
      return made;                                                                                                 \
    }                                                                                                              \
  }
