#pragma once

#include <array>
#include <boost/describe/class.hpp>

#include "menus/preview/PreviewBulletCtUnit.h"

namespace game {

// The CT-9's shell: a growing ball, and one more for each rank that weaves around it.
class PreviewBulletCt final : public Component {
 public:
  Ref<SceneObject> tfChild;  // the core
  std::array<Ref<PreviewBulletCtUnit>, 3> units;
  float Speed = 10;         // units a second
  float pingpongRange = 1;  // half the height of the weave

  void OnInit(int rank, Vec2 direction);
  void OnUpdate(float deltaTime);
  void OnAttack(Vec2 point, bool isMain);

  BOOST_DESCRIBE_CLASS(PreviewBulletCt, (), (tfChild, units, Speed, pingpongRange), (), ())

 private:
  void Grow(float deltaTime);
  void Weave(float deltaTime);

  float childScale = 0;
  float veloChildScale = 0;
  float time = 0;      // of the weave; it goes on from shot to shot
  float timeLeft = 0;  // s
};

}  // namespace game
