#pragma once

#include <boost/describe/class.hpp>
#include <vector>

#include "engine/Layers.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/sound/SoundClip.h"
#include "weapons/EWeapon.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

class FxManager;
class PlayerMain;

// A grenade of the player's side. Whenever it ends, its blast hurts; only where it hit something
// does one see it.
class BaseGrenade : public Projectile {
 public:
  LayerMask layerMask;  // what the blast reaches
  Ref<SpriteRenderer> spriteMain;
  std::vector<Asset<Sprite>> spriteGrenades;  // by tier
  Asset<SoundClip> blastSound;

  void OnInit(PlayerMain& player, bool FlipX, bool hasDamage);
  void SetSpine(int level);  // the picture for that level of upgrade
  void OnUpdate(float deltaTime) override;
  void WhenSwitchedOff() override;
  void Collided(const Collision& collision) override;
  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BaseGrenade, (), (layerMask, spriteMain, spriteGrenades, blastSound), (), ())

 protected:
  // Its kind is its place in EWeaponProfile.
  BaseGrenade(int kind, EWeapon weapon) : kind_(kind), weaponCurrent(weapon) {}
  virtual void ShowBlast(FxManager& fx, Vec2 place) = 0;
  virtual void Hurt(const SceneObject& target);

  float Damaged = 0;

 private:
  void Explode(const Collider& other);

  const int kind_;
  const EWeapon weaponCurrent;
  float Radius = 0;  // units
};

}  // namespace game
