#pragma once

#include <exception>
#include <string>
#include <string_view>
#include <type_traits>
#include <typeinfo>

#include "engine/Ref.h"
#include "engine/Routine.h"
#include "engine/Text.h"

namespace engine {

class Body;
class Collider;
class Drawable;
class ParticleSystem;
class Element;
class SceneObject;
class World;
struct Collision;
struct ComponentType;

// A piece of behaviour on a scene object. Subclasses override what they need; the callbacks stay
// public, and each runs inside a guard: a failure is logged and ends only that one callback.
class Component : public Referable {
 public:
  ~Component() override;

  SceneObject& object() const { return *object_; }
  World& world() const;
  const ComponentType& type() const { return *type_; }

  // A component works while it is switched on and its object is active.
  void Switch(bool on);
  bool isSwitchedOn() const { return isSwitchedOn_; }
  bool isActive() const { return isActive_; }
  void Destroy();

  // Runs the routine up to its first wait, at once. It stops when the object is switched off.
  RoutineHandle StartRoutine(Routine routine);
  void StopRoutines();
  // Calls `action` after some scaled game time, unless the object is switched off before.
  template <class Action>
  RoutineHandle After(float seconds, Action action) {
    return StartRoutine(CallAfter(seconds, std::move(action)));
  }

  // Once, when the object is first active: everything built with it exists and is wired.
  virtual void AtCreation() {}
  // Once, before the first frame callback.
  virtual void AtStart() {}
  virtual void EachFrame() {}
  virtual void EachPhysicsStep() {}
  virtual void AfterUpdates() {}
  virtual void WhenSwitchedOn() {}
  virtual void WhenSwitchedOff() {}
  virtual void WhenDestroyed() {}

  // A trigger and another collider touch: told to both sides, on the objects that carry the
  // colliders and on those that carry their bodies.
  virtual void TriggerEntered(Collider& /*other*/) {}
  virtual void TriggerHeld(Collider& /*other*/) {}
  virtual void TriggerLeft(Collider& /*other*/) {}
  // Two solid colliders touch, at least one of them on a dynamic body.
  virtual void Collided(const Collision&) {}
  virtual void CollisionEnded(Collider& /*other*/) {}

  // In each frame in which particles that look for contacts reach a solid collider of this object.
  virtual void ParticlesTouched(ParticleSystem&) {}

  // Something drawn by this object came into the view of a camera, or left it.
  virtual void BecameVisible() {}
  virtual void BecameInvisible() {}

  virtual void ApplicationPaused(bool /*paused*/) {}
  virtual void ApplicationQuits() {}

 private:
  friend class SceneObject;
  friend class World;
  friend class CallList;

  template <class Action>
  static Routine CallAfter(float seconds, Action action) {
    co_await Seconds(seconds);
    action();
  }
  void RefreshActivity();

  SceneObject* object_ = nullptr;
  const ComponentType* type_ = nullptr;
  bool isSwitchedOn_ = true;
  bool isCreated_ = false;
  bool isStarted_ = false;
  bool isActive_ = false;
  unsigned listedIn_ = 0;  // the call lists that hold this component
};

// What the engine knows of a component class.
struct ComponentType {
  enum Callback : unsigned { kEachFrame = 1, kEachPhysicsStep = 2, kAfterUpdates = 4, kStart = 8 };

  std::string name;
  int order = 0;  // lower runs earlier; a class sets it as `static constexpr int kOrder`
  unsigned callbacks = 0;
  bool isDrawn = false;
  bool isPhysical = false;
  bool isElement = false;    // of the interface
  bool drawsFamily = false;  // it draws what stands below it as well
};

void ReportCaught(const Component& component, std::string_view callback,
                  const std::exception& failure);

// Runs one callback of a component. A failure inside ends only this callback.
template <class Call>
void CallGuarded(const Component& component, std::string_view callback, const Call& call) {
  try {
    call();
  } catch (const std::exception& failure) {
    ReportCaught(component, callback, failure);
  }
}

// Places for components whose callbacks must run before or after those of ordinary ones.
namespace order {
constexpr int kCameraRig = -400;
constexpr int kCameraController = -300;
constexpr int kCulling = -200;
constexpr int kFollowers = -100;
constexpr int kEffects = 100;  // trails and particles start from where things came to stand
}  // namespace order

template <class T>
const ComponentType& TypeOf() {
  static const ComponentType type = [] {
    ComponentType made{TypeName(typeid(T))};
    if constexpr (requires { T::kOrder; }) made.order = T::kOrder;
    const auto note = [&made](bool isOverridden, unsigned callback) {
      if (isOverridden) made.callbacks |= callback;
    };
    made.isDrawn = std::is_base_of_v<Drawable, T>;
    made.isPhysical = std::is_base_of_v<Collider, T> || std::is_base_of_v<Body, T>;
    made.isElement = std::is_base_of_v<Element, T>;
    made.drawsFamily = requires { T::kDrawsFamily; };
    using Plain = void (Component::*)();
    note(!std::is_same_v<decltype(&T::EachFrame), Plain>, ComponentType::kEachFrame);
    note(!std::is_same_v<decltype(&T::EachPhysicsStep), Plain>, ComponentType::kEachPhysicsStep);
    note(!std::is_same_v<decltype(&T::AfterUpdates), Plain>, ComponentType::kAfterUpdates);
    return made;
  }();
  return type;
}

}  // namespace engine
