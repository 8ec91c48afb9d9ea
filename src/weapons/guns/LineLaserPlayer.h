#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace game {

class CacheGunProfile;
class LaserHandMade;
class PlayerMain;

// The laser gun's beam, along the right axis of its object. It goes through enemies and hurts them
// in every frame; armour, bosses and the borders of the view stop it.
class LineLaserPlayer final : public Component {
 public:
  Ref<LaserHandMade> laser;
  std::vector<Ref<ParticleSystem>> particles;
  std::vector<Color> colors;           // of the particles, by rank
  float maxLaserRaycastDistance = 20;  // units
  Ref<PlayerMain> player;              // absent in a preview, where it hurts nobody

  void WhenSwitchedOn() override;
  void WhenSwitchedOff() override;
  void AfterUpdates() override;

  BOOST_DESCRIBE_CLASS(LineLaserPlayer, (), (laser, particles, colors, maxLaserRaycastDistance), (),
                       ())

 private:
  const CacheGunProfile& gun() const;
  int Look() const;
  Vec2 Burn(Vec2 start, Vec2 direction);  // where it ends
  void Hurt(const Collider& target) const;
};

}  // namespace game
