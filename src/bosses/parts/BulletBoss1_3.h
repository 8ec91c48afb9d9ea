#pragma once

#include <boost/describe/class.hpp>
#include <string_view>

#include "weapons/projectiles/Bullet.h"

namespace game {

// A straight shot of a boss, which bursts on whatever it meets: `InitObject`, then `SetValue`.
class BulletBoss1_3 final : public Bullet {
 public:
  static constexpr std::string_view kTemplate = "GameObject/Bosses/BulletBoss1_3";

  BOOST_DESCRIBE_CLASS(BulletBoss1_3, (Bullet), (), (), ())

 private:
  void Meet(Collider& other) override;
};

}  // namespace game
