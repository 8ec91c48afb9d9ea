#pragma once

#include "core/FindOrCreate.h"

namespace game {

// A component that can be reached from everywhere. Once one is registered, any other destroys its
// own object at creation. A subclass with its own AtCreation calls this one first.
template <class T>
class SceneSingleton : public Component {
 public:
  static T& Instance() { return FindOrCreate(instance_, TypeName(typeid(T))); }

  void AtCreation() override {
    T* const self = static_cast<T*>(this);
    if (instance_ && instance_ != self) return object().Destroy();
    instance_ = self;
  }

 private:
  inline static Ref<T> instance_;
};

}  // namespace game
