#pragma once

#include <array>

#include "weapons/projectiles/Shell.h"

namespace game {

class BulletCt_UnitDamge;

// The CT-9's shot: a main warhead and, by rank, up to two that weave around it. Each of them blows
// up by itself.
class BulletCt final : public Shell {
 public:
  Ref<SceneObject> tfChild;  // carries the warheads
  std::array<Ref<BulletCt_UnitDamge>, 3> unitDamages;

  void OnUpdate(float deltaTime) override;
  void OnAttack(Vec2 point, bool isMain);

  BOOST_DESCRIBE_CLASS(BulletCt, (Shell), (tfChild, unitDamages), (), ())

 private:
  void Launch(int rank) override;
  void Grow(float deltaTime);
  float Swing() const;
  void Fizzle();

  float childScale = 1;
  float veloChildScale = 0;
};

}  // namespace game
