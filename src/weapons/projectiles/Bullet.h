#pragma once

#include <boost/describe/class.hpp>

#include "engine/draw/SpriteRenderer.h"
#include "weapons/EWeapon.h"
#include "weapons/projectiles/Projectile.h"

namespace game {

class FxManager;

// A shot of enemies, or of the support plane. Its right axis points ahead.
class Bullet : public Projectile {
 public:
  float Speed = 5;  // units/s
  float Damage = 0;
  Vec2 Direction;
  bool useByBoss = false;       // flies on for a while out of view
  float counter_time_hide = 0;  // s that it may still spend there
  Ref<SpriteRenderer> spriteRenderer;

  void InitObject() override;
  void SetValue(Vec2 pos, Vec2 Direction, float Damage, float Speed, float angle = 0);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(Bullet, (Projectile), (spriteRenderer), (), ())

 protected:
  static FxManager& fx();
  // Invisible soldiers are flown through.
  static bool IsUnseen(const Collider& other);
  static bool IsKorrin(const Collider& other);
  void Hurt(Collider& other, EWeapon weapon) const;
  void ShowHit(int effect) const;
};

}  // namespace game
