#pragma once

#include <boost/describe/class.hpp>
#include <string_view>
#include <vector>

#include "enemies/BaseEnemy.h"
#include "engine/Resources.h"
#include "engine/motion/Curve.h"

namespace engine {
class SoundClip;
}

namespace game {

// A spiked ball that flies to a point and sways down from there. It can be shot down.
class BongDinh final : public BaseEnemy {
 public:
  static constexpr std::string_view kTemplate = "GameObject/Bosses/BongDinh";

  std::vector<Curve> curves;  // units to the side, by the time of its fall
  Asset<SoundClip> audioS;    // when it breaks

  using BaseEnemy::InitObject;
  using BaseEnemy::UpdateObject;
  void InitObject(float hp, float damage, float speed, Vec2 posTarget);
  void UpdateObject(float deltaTime) { OnUpdate(deltaTime); }
  void OnUpdate(float deltaTime) override;
  void Hit(float damage) override;
  void InActive();

  void TriggerEntered(Collider& other) override;

  BOOST_DESCRIBE_CLASS(BongDinh, (BaseEnemy), (curves, audioS), (), ())

 private:
  Vec2 target_;
  float speed_ = 0;  // units/s
  bool isDown_ = false;
  float time_ = 0;  // s of its fall
  int idCurve_ = 0;
};

}  // namespace game
