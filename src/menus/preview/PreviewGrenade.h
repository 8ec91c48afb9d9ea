#pragma once

#include <boost/describe/class.hpp>

#include "core/CachingComponent.h"
#include "engine/draw/SpriteRenderer.h"

namespace game {

// A grenade on the stage. It bursts where it lands.
class PreviewGrenade final : public CachingComponent {
 public:
  int IDWeapon = 0;
  Ref<SpriteRenderer> imgGrenade;

  void OnShoot(int IDWeapon, int Level);

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(PreviewGrenade, (), (imgGrenade), (), ())

 private:
  void Burst(Vec2 place) const;
};

}  // namespace game
