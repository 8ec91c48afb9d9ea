#pragma once

#include "core/FindOrCreate.h"

namespace game {

// A component that can be reached from everywhere. The first one of the scene stays, any other
// destroys its own object at creation. A subclass with its own AtCreation calls this one first.
template <class T>
class Singleton : public Component {
 public:
  static T& Instance() { return FindOrCreate(instance_, Text("[", TypeName(typeid(T)), "]")); }

  void AtCreation() override {
    if (&Instance() != this) object().Destroy();
  }

 private:
  inline static Ref<T> instance_;
};

}  // namespace game
