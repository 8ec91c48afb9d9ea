#pragma once

#include <vector>

#include "weapons/projectiles/Bullet.h"

namespace game {

enum class ETypeBullet { BOSS_1_1, BOSS_1_2, BOSS_1_3, BOSS_3_3 };

// What the first bosses throw: a bomb that burns on, a shell, and two kinds of poison.
class BulletAnim final : public Bullet {
 public:
  std::vector<Ref<SceneObject>> looks;  // one a type
  Ref<SceneObject> ColliderAttack;      // the blast that the bomb leaves

  void Setup(ETypeBullet type);
  void SetValue(Vec2 pos, Vec2 direction, float Damage, float Speed);
  void OnUpdate(float deltaTime) override;

  BOOST_DESCRIBE_CLASS(BulletAnim, (Bullet), (looks, ColliderAttack), (), ())

 protected:
  void Meet(Collider& other) override;

 private:
  bool IsPoison() const;
  void Explode(Collider& other);

  ETypeBullet TypeBullet{};
  Vec2 pos;  // without its swinging
};

}  // namespace game
