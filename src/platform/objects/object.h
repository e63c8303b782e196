// The scene is a tree of these. An object has a place, may be hidden, and carries components.
#pragma once
#include <string>
#include <string_view>
#include <vector>
#include "platform/objects/component.h"

struct Transform {   // degrees, counter-clockwise; y goes up
  vec2 position{0};
  float z = 0, angle = 0;
  vec2 scale{1};
};

struct Affine {   // x' = a x + c y + at.x,  y' = b x + d y + at.y
  float a = 1, b = 0, c = 0, d = 1;
  vec2 at{0};
  static Affine Moved(vec2 by) { return {1, 0, 0, 1, by}; }
  static Affine Turned(float degrees, vec2 scale = vec2(1), vec2 at = vec2(0));   // scaled first, moved last
  vec2 operator*(vec2 v) const { return {a * v.x + c * v.y + at.x, b * v.x + d * v.y + at.y}; }
  Affine operator*(const Affine& inner) const;
  Affine Inverse() const;
};

class Object : public Mortal {
 public:
  explicit Object(std::string name) : name(std::move(name)) {}
  ~Object();

  std::string name;
  std::string tag;
  int layer = 0;
  bool Tagged(std::string_view t) const { return tag == t; }

  // ---- the tree. A child without a name is no step of a path.
  Ref<Object> Find(std::string_view path) const;   // "Popup/Buttons/Ok", hidden ones too; none if there is nothing
  Ref<Object> Parent() const { return parent; }
  const std::vector<Object*>& Children() const { return children; }
  void SetParent(Object& parent, bool keepPlace = true);   // as its last child; keepPlace: stays where it is in the world
  void MoveToLast();                                       // among its siblings: in front, last in a list

  template <class T> Ref<T> Get() const;
  template <class T> Ref<T> GetInParents() const;
  template <class T> Ref<T> GetInChildren() const;
  template <class T> std::vector<Ref<T>> AllInChildren() const;   // on itself and below, hidden ones too
  const std::vector<Component*>& Components() const { return components; }

  // ---- life
  bool Active() const { return active; }   // it and everything above it is switched on
  bool ActiveSelf() const { return self; }
  void SetActive(bool on);   // off: ends its routines and those below it, and every overlap, at once
  void Restart() {
    SetActive(false);
    SetActive(true);
  }                 // effects play again from their start
  void Destroy();   // references read as none at once, memory is freed at the end of the step

  // ---- place
  const Transform& Local() const { return local; }
  void SetLocal(const Transform&);
  void SetLocalPosition(vec2);
  void SetLocalAngle(float);
  void SetScale(vec2);   // a negative x mirrors the children, their colliders and their turning
  void SetZ(float);      // depth: the larger, the further behind
  vec2 Position() const { return World().at; }
  void SetPosition(vec2 world);   // at once: a body jumps there, and the picture is not smoothed
  float Angle() const;
  void SetAngle(float world);
  bool Mirrored() const;
  const Affine& World() const;
  uint32_t Moved() const { return moved; }   // raised whenever the place in the world may have changed

 private:
  friend class Scene;
  friend class Content;
  friend class Physics;
  void Touch();
  void CollectActive(bool on);
  static void ActivateFrom(size_t first);
  void KillTree();

  Object* parent = nullptr;
  std::vector<Object*> children;
  std::vector<Component*> components;
  Transform local;
  mutable Affine world;
  mutable bool worldStale = true;
  bool self = true, active = false;
  uint32_t moved = 1;
};

template <class T> Ref<T> Object::Get() const {
  for (Component* c : components)
    if (auto found = dynamic_cast<T*>(c)) return found;
  return {};
}
template <class T> Ref<T> Object::GetInParents() const {
  for (const Object* o = this; o; o = o->parent)
    if (auto found = o->Get<T>()) return found;
  return {};
}
template <class T> Ref<T> Object::GetInChildren() const {
  if (auto found = Get<T>()) return found;
  for (Object* child : children)
    if (auto found = child->GetInChildren<T>()) return found;
  return {};
}
template <class T> std::vector<Ref<T>> Object::AllInChildren() const {
  std::vector<Ref<T>> all;
  for (Component* c : components)
    if (auto found = dynamic_cast<T*>(c)) all.push_back(found);
  for (Object* child : children)
    for (auto& found : child->AllInChildren<T>()) all.push_back(found);
  return all;
}
template <class T> Ref<T> Component::Get() const { return owner->Get<T>(); }
template <class T> Ref<T> Component::GetInParents() const { return owner->GetInParents<T>(); }
template <class T> Ref<T> Component::GetInChildren() const { return owner->GetInChildren<T>(); }
