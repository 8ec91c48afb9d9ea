#pragma once

#include <boost/describe/class.hpp>

#include "core/Game.h"
#include "engine/physics/Collider.h"

namespace game {

// The FC-10's shell, or one of the fragments into which it bursts.
class PreviewBulletFc final : public Component {
 public:
  float speed = 10;  // units a second

  void OnInit(int rank, Vec2 direction, float angle, float scale, bool isMain,
              Ref<Collider> igroneColl);
  void OnUpdate(float deltaTime);

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(PreviewBulletFc, (), (speed), (), ())

 private:
  void Burst(Collider& hit);

  int rank = 0;
  bool isMain = false;
  Ref<Collider> igroneColl;  // what the shell has hit
  float timeLeft = 0;        // s
};

}  // namespace game
