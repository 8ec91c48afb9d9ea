#pragma once

#include <array>
#include <boost/describe/class.hpp>
#include <vector>

#include "core/CachingComponent.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/sound/SoundClip.h"
#include "menus/weapons/ETypeWeapon.h"

namespace game {

// A harmless shot on the stage, of any gun that fires single bullets.
class PreviewBullet final : public CachingComponent {
 public:
  struct SpriteBullet {
    std::vector<Asset<Sprite>> spriteBullet;  // by rank
    BOOST_DESCRIBE_CLASS(SpriteBullet, (), (spriteBullet), (), ())
  };
  struct SoundBullet {
    Asset<SoundClip> _audio;
    float volume = 1;
  };

  Ref<SpriteRenderer> spriteCurrent;
  std::array<SpriteBullet, 6> spriteBulletPrimary, spriteBulletSpecial;
  Ref<SceneObject> objParticleSmoke;

  void OnShoot(ETypeWeapon type, int rank, int id, Vec2 direction, float offsetRotationZ);
  void SetTarget(SceneObject& dummy);  // for a rocket
  void OnUpdate(float deltaTime);

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(PreviewBullet, (),
                       (spriteCurrent, spriteBulletPrimary, spriteBulletSpecial, objParticleSmoke),
                       (), ())

 private:
  bool IsMain(int gun) const { return EWeapon == ETypeWeapon::PRIMARY && IDWeapon == gun; }
  bool IsSpecial(int gun) const { return EWeapon == ETypeWeapon::SPECIAL && IDWeapon == gun; }
  bool IsShell() const;
  void Steer(float deltaTime);
  void End();

  ETypeWeapon EWeapon{};
  int IDWeapon = 0;
  int CountEnemy = 0;  // dummies touched
  Ref<SceneObject> target;
  float turn = 0;       // of the angle to the target, each second
  float last_turn = 0;  // by which that grows each step
};

}  // namespace game
