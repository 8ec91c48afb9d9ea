#pragma once

#include <boost/describe/class.hpp>

#include "engine/Resources.h"
#include "weapons/EWeapon.h"
#include "weapons/projectiles/Projectile.h"

namespace engine {
class SoundClip;
}

namespace game {

class FxManager;
class PlayerMain;

// A shot of the player's side.
class BaseBullet : public Projectile {
 public:
  float Damaged = 0;  // of one hit
  float Speed = 0;    // units/s
  Vec2 Direction;
  float counter_time_hide = 0;  // s in flight
  bool isCritical = false;
  Asset<SoundClip> _audio;
  Ref<PlayerMain> player;

  // Without damage for the copy of a shot that another player fired.
  virtual void OnInit(PlayerMain& player, Vec2 Direction, float offsetAngle, bool hasDamage) = 0;
  void OnUpdate(float deltaTime) override;  // ends the flight when the fight is over
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BaseBullet, (Projectile), (_audio), (), ())

 protected:
  static FxManager& fx();
  static bool IsArmoured(const Collider& other);
  // False if it cannot be hurt.
  bool Hurt(Collider& other, EWeapon weapon) const;
  void ShowBlast(Vec2 position) const;
};

}  // namespace game
