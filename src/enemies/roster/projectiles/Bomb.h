#pragma once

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

// A hand grenade of the enemy. It flies in an arc and bursts when it comes down on the ground.
class Bomb : public Projectile {
 public:
  Ref<SceneObject> spinningBody;
  Ref<SpriteRenderer> mSprite;
  std::vector<Asset<Sprite>> ArrSprite;       // by kind of grenade
  std::vector<Ref<SceneObject>> ArrCollider;  // by kind of grenade
  Asset<SoundClip> audioClip;

  void Throw(bool isLeft, int type, float force, float damage, float radius_damage);
  float Damage() const { return damage_; }
  void SetPause() { OnPause(); }
  void SetResume() { OnResume(); }

  void OnUpdate(float deltaTime) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(Bomb, (), (spinningBody, mSprite, ArrSprite, ArrCollider, audioClip), (), ())

 private:
  bool IsFalling();
  bool BurstsOn(const Collider& other);
  void Explode();

  bool isReady_ = false;  // may burst on its next contact
  float damage_ = 0;
  float radius_ = 0;
};

}  // namespace game
