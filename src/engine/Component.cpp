/*
 * Drives the life of a component. RefreshActivity compares the switches of the component and its
 * object with the state last announced and sends the callbacks for the difference; Switch and
 * Destroy change the component's own switch and then call it. Routines and call lists belong to
 * the world.
 */
#include "engine/Component.h"

#include <stdexcept>

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/World.h"

namespace engine {

void ReportCaught(const Component& component, std::string_view callback,
                  const std::exception& failure) {
  ReportCaught(Text(component.object().Path(), " (", component.type().name, ", ", callback, ")"),
               failure);
}

Component::~Component() = default;

World& Component::world() const { return object_->world(); }

void Component::Switch(bool on) {
  isSwitchedOn_ = on;
  RefreshActivity();
}

void Component::Destroy() {
  if (IsDestroyed()) return;
  isSwitchedOn_ = false;
  RefreshActivity();
  StopRoutines();
  // A component whose object was never active had no AtCreation, and so hears nothing here either.
  if (std::exchange(isCreated_, false))
    CallGuarded(*this, "when destroyed", [this] { WhenDestroyed(); });
  EndLife();
  auto& components = object_->components_;
  for (auto it = components.begin(); it != components.end(); ++it) {
    if (it->get() != this) continue;
    // The world takes over ownership, so a component that destroys itself is not freed under its
    // own running method.
    world().destroyedComponents_.push_back(std::move(*it));
    components.erase(it);
    return;
  }
}

RoutineHandle Component::StartRoutine(Routine routine) {
  if (!object_->isActive()) {
    Log::Warning(object_->Path(), ": a routine cannot start while its object is switched off");
    return {};
  }
  return world().routines_.Start(*this, std::move(routine));
}

void Component::StopRoutines() { world().routines_.StopOf(*this); }

void Component::RefreshActivity() {
  if (object_->isActive_ && !isCreated_ && !IsDestroyed()) {
    isCreated_ = true;
    CallGuarded(*this, "at creation", [this] { AtCreation(); });
  }
  // Worked out after AtCreation, so a component that switches itself off there is not announced as
  // on.
  const bool active = isSwitchedOn_ && isCreated_ && object_->isActive_;
  if (active == isActive_) return;
  isActive_ = active;
  if (!active) {
    CallGuarded(*this, "when switched off", [this] { WhenSwitchedOff(); });
    return;
  }
  world().eachFrame_.Add(*this);
  world().eachPhysicsStep_.Add(*this);
  world().afterUpdates_.Add(*this);
  // The bit keeps a component that goes off and on again before its start from being queued twice.
  if (!isStarted_ && !(listedIn_ & ComponentType::kStart)) {
    listedIn_ |= ComponentType::kStart;
    world().toStart_.push_back(this);
  }
  CallGuarded(*this, "when switched on", [this] { WhenSwitchedOn(); });
}

}  // namespace engine
