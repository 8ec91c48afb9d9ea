#pragma once

#include "core/Game.h"
#include "engine/World.h"

namespace game {

// One component for the whole run, made when it is first asked for. None stands in a scene, where
// it would end with it.
template <class T>
class RoomSingleton {
 public:
  static T& Instance() {
    if (!m_Instance) {
      SceneObject& object = World::Current().Create(Text(TypeName(typeid(T)), " (Singleton)"));
      object.OutliveScenes();
      m_Instance = object.Add<T>();
    }
    return *m_Instance;
  }

 private:
  static inline Ref<T> m_Instance;
};

}  // namespace game
