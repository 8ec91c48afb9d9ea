#pragma once

#include <optional>

#include "core/Game.h"
#include "engine/Component.h"

namespace engine {
class Body;
}

namespace game {

// Base of everything that a manager drives: it sets the object up with InitObject, whenever the
// object starts anew, and calls UpdateObject once a frame while the object is in play.
class CachingComponent : public Component {
 public:
  virtual void InitObject() {}
  virtual void UpdateObject() {}

  // The body on the same object, looked up once; absent when there is none.
  const Ref<Body>& rigidbody2D();

 private:
  std::optional<Ref<Body>> rigidbody2D_;
};

}  // namespace game
