#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <vector>

#include "engine/Resources.h"
#include "weapons/projectiles/Projectile.h"

namespace engine {
class SoundClip;
class SpriteRenderer;
struct Sprite;
}  // namespace engine

namespace game {

// A rocket that turns toward a point, the more sharply the longer it flies.
class RocketEnemy : public Projectile {
 public:
  float speed = 5;  // units/s
  Ref<SpriteRenderer> spriteRenderer;
  std::array<std::vector<Asset<Sprite>>, 3> sprites;  // by difficulty, then by kind of rocket
  std::vector<Ref<SceneObject>> arrCollider;          // by kind of rocket
  Asset<SoundClip> _AudioRocket;

  void SetFire(int type, Vec2 target, float damage, float angle);
  void FixedUpdateObject() { OnUpdate(kPhysicsStep); }
  void Pause() { OnPause(); }
  void Resume() { OnResume(); }

  void OnUpdate(float deltaTime) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(RocketEnemy, (), (speed, spriteRenderer, sprites, arrCollider, _AudioRocket),
                       (), ())

 private:
  void Steer(float deltaTime);

  Vec2 target_;
  float damage_ = 0;
  float turn_ = 0;  // share of the wanted turn that it makes in a second
  float turnGrowth_ = 0;
};

}  // namespace game
