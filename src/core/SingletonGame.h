#pragma once

#include "core/FindOrCreate.h"

namespace game {

// A component that can be reached from everywhere. A second one in the scene lives on unnoticed.
template <class T>
class SingletonGame : public Component {
 public:
  static T& Instance() {
    if (instance_) return *instance_;
    return FindOrCreate(instance_, Text("(singleton)", TypeName(typeid(T))));
  }

 private:
  inline static Ref<T> instance_;
};

}  // namespace game
