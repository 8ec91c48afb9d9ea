#pragma once

#include "engine/Resources.h"
#include "weapons/projectiles/Bullet.h"

namespace engine {
class SoundClip;
}

namespace game {

// The heavy shot of turrets and cannons.
class BulletBeSung final : public Bullet {
 public:
  Asset<SoundClip> clip;

  void Init(float speed, float damage, float scale, Vec2 pos, Vec2 direction);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletBeSung, (Bullet), (clip), (), ())

 protected:
  void Meet(Collider& other) override;

 private:
  float coolDownHide = 0;  // s left
};

}  // namespace game
