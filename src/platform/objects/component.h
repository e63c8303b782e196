// What an object does: game classes derive from this and override the steps they need.
#pragma once
#include <glm/vec2.hpp>
#include <string_view>
#include <vector>
#include "platform/objects/ref.h"
#include "platform/objects/routine.h"

class Collider;
class Object;
struct TypeInfo;
using glm::vec2;

class Component : public Mortal {
 public:
  Component() = default;
  Component(const Component& other) : Mortal(), type(other.type) {}   // a copy starts without object and routines
  virtual ~Component() = default;

  Object& object() const { return *owner; }
  template <class T> Ref<T> Get() const;             // on the same object
  template <class T> Ref<T> GetInParents() const;    // on the object or above it
  template <class T> Ref<T> GetInChildren() const;   // on the object or below it, hidden ones too
  Ref<Object> Find(std::string_view path) const;     // below the object, hidden ones too; none if there is nothing

  void Stop(std::string_view routine);   // every running copy
  void StopAll();
  bool Runs(std::string_view routine) const;

  const TypeInfo* type = nullptr;

 protected:
  virtual void Wake() {}                         // once, inside the call that makes the object, or at its first activation
  virtual void Enable() {}                       // at every activation
  virtual void Start() {}                        // once, before the first step after activation
  virtual void Frame() { DoesNotUse(kFrame); }   // every step, also while paused
  virtual void AfterAnimation() { DoesNotUse(kAfterAnimation); }
  virtual void Disable() {}
  virtual void Destroyed() {}
  virtual void TriggerEnter(Collider& /*other*/) { DoesNotUse(kEnter); }
  virtual void TriggerExit(Collider& /*other*/) { DoesNotUse(kExit); }
  virtual void CollisionEnter(Collider& /*other*/, vec2 /*point*/) {}

 private:
  friend class Object;
  friend class Scene;
  friend class Physics;
  friend class Content;
  friend class Animator;
  friend struct Routine::promise_type;
  enum Uses : uint8_t { kFrame = 1, kEnter = 2, kExit = 4, kAfterAnimation = 8 };
  void DoesNotUse(Uses) const;   // the base version ran: this class has none, it is never called again

  Object* owner = nullptr;
  Routine::promise_type* routines = nullptr;
  bool woken = false, enabled = false, started = false, inFrames = false;
};
