#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "core/FreshCopy.h"
#include "core/Game.h"
#include "engine/data/SceneFiles.h"

namespace game {

// Every copy of one template that this scene has made. They are never destroyed while it runs: a
// copy that is switched off waits here for its next use. Such templates are switched off
// themselves.
template <class T>
class Copies {
 public:
  // A free copy, or a new one, in place and switched on. A used one is again in its group, at rest,
  // and as large and as turned as its template.
  T& Take(std::string_view path, SceneObject& group, Vec2 position) {
    return Take([&]() -> SceneObject& { return *CreateFromTemplate(path, group); }, group,
                position);
  }
  // The same, where new ones are made in a way of their own.
  template <std::invocable Create>
  T& Take(const Create& create, SceneObject& group, Vec2 position) {
    T* free = FindFree();
    T& copy = free ? *free : Keep(create());
    fresh_->Restore(copy.object(), group);
    copy.object().SetPosition(position);
    copy.object().Switch(true);
    return copy;
  }
  // Makes copies ahead, so that the first ones of a fight cost nothing.
  void Prepare(size_t count, std::string_view path, SceneObject& group) {
    while (copies_.size() < count) Keep(*CreateFromTemplate(path, group));
  }

  // Calls may take further copies; those are visited too.
  template <class Call>
  void ForEachInUse(const Call& call) const {
    for (size_t i = 0; i < copies_.size(); ++i)
      if (copies_[i] && copies_[i]->object().isActive()) call(*copies_[i]);
  }

 private:
  T* FindFree() {
    for (size_t i = 0; i < copies_.size(); ++i) {
      last_ = (last_ + 1) % copies_.size();
      T* copy = copies_[last_].get();
      if (copy && !copy->object().isSwitchedOn()) return copy;
    }
    return nullptr;
  }
  T& Keep(SceneObject& made) {
    if (!fresh_) fresh_.emplace(made);
    return *copies_.emplace_back(made.Find<T>());
  }

  std::vector<Ref<T>> copies_;
  std::optional<FreshCopy> fresh_;
  size_t last_ = 0;  // the one handed out last: those after it have been free the longest
};

}  // namespace game
