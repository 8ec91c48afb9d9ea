#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "weapons/projectiles/Projectile.h"

namespace game {

// A ball that bounces along the ground, always to the same height.
class BulletBi final : public Projectile {
 public:
  static constexpr std::string_view kTemplate = "GameObject/Bosses/BulletBi";

  Ref<Drawable> renderer;
  float g = 9.8f;  // units/s²

  // Speeds are units/s: ahead, upward at first, and upward after a bounce.
  void Init(float damage, float speed, float startVeloY, float maxVeloY, bool isMoveLeft);
  void OnUpdate(float deltaTime) override;
  void Hide() { object().Switch(false); }

  BOOST_DESCRIBE_CLASS(BulletBi, (Projectile), (renderer, g), (), ())

 private:
  void Meet(Collider& other) override;

  float damage_ = 0;
  Vec2 velocity_;
  float maxVeloY_ = 0;
  float coolDownHide_ = 0;  // s that it may still spend out of view
};

}  // namespace game
