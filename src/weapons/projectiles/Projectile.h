#pragma once

#include <boost/describe/class.hpp>
#include <optional>

#include "core/CachingComponent.h"
#include "engine/SceneObject.h"

namespace engine {
class Collider;
}

namespace game {

// Anything that flies and hurts. A manager owns all copies of it; one that is switched off is free
// for the next shot, so nothing has to be given back.
class Projectile : public CachingComponent {
 public:
  bool isInit = false;   // in flight
  float bodyRadius = 0;  // units, before its scale; 0: as thick as its picture

  virtual void OnUpdate(float /*deltaTime*/) {}

  // The body stands still meanwhile, and goes on as it was.
  void OnPause();
  void OnResume();

  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(Projectile, (), (bodyRadius), (), ())

 protected:
  // Moves it on its way, and calls `Meet` for each collider there, nearest first, until one of them
  // ends the flight. However fast it is, it passes through nothing unnoticed.
  void Fly(Vec2 way);
  virtual void Meet(Collider& /*other*/) {}

  bool IsInView() const;

 private:
  float Thickness() const;  // the radius in the world

  struct Movement {
    Vec2 velocity;
    float spin;
  };
  std::optional<Movement> held_;  // there during a pause
};

}  // namespace game
