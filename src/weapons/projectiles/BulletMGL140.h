#pragma once

#include <vector>

#include "engine/motion/Curve.h"
#include "weapons/projectiles/Shell.h"

namespace game {

// A grenade that wobbles on its way. However its flight ends, it blows up.
class BulletMGL140 final : public Shell {
 public:
  std::vector<Ref<SceneObject>> bullets;  // looks, by rank
  Ref<SceneObject> tfChild;               // carries them
  std::vector<Curve> curves;              // units aside, over its age

  void OnUpdate(float deltaTime) override;
  void WhenSwitchedOff() override;

  BOOST_DESCRIBE_CLASS(BulletMGL140, (Shell), (bullets, tfChild, curves), (), ())

 private:
  void Launch(int rank) override;
  void Meet(Collider& other) override;
  void Explode();

  Vec2 posBegin;
  int curveId = 0;
};

}  // namespace game
