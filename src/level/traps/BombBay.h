#pragma once

#include <boost/describe.hpp>
#include <functional>
#include <optional>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/physics/Collider.h"

namespace game {

// A bomb out of the sky, with the mark that shows where it will strike.
class BombBay : public CachingComponent {
 public:
  bool isInit = false;  // it falls
  float gravityScale = 1;
  Ref<SceneObject> warning;

  void Init(float damage, float speed, std::optional<Vec2> target, std::function<void()> hide);
  void OnUpdate(float deltaTime);
  void AutoDisable() { Hide(); }
  void Hide();

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BombBay, (), (gravityScale, warning), (), ())

 private:
  float damage = 0;
  float speed = 0;  // units/s, upward
  Vec2 target_;
  std::function<void()> hide;
};

}  // namespace game
