/*
 * A DirectBullet whose damage and speed come from its caller.
 */
#pragma once

#include "weapons/projectiles/DirectBullet.h"

namespace game {

// Fired by the eye-bot drone.
class BulletEyeBot final : public DirectBullet {
 public:
  void OnInitNPC(PlayerMain& player, Vec2 Direction, float Damaged, float Speed);

  BOOST_DESCRIBE_CLASS(BulletEyeBot, (DirectBullet), (), (), ())

 protected:
  // Empty, so the gun's profile does not touch the figures of OnInitNPC.
  void ReloadInfor(const CacheGunProfile&) override {}
  void Hit(Collider& other) override;
};

}  // namespace game
