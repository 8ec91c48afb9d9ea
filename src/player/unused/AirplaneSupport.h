#pragma once

#include <string>

#include "engine/skeleton/Skeleton.h"
#include "player/unused/SupportPlane.h"

namespace game {

// The gun-ship rides at the top of the view for ten seconds and fires as its clip says.
class AirplaneSupport final : public SupportPlane {
 public:
  Ref<Skeleton> skeletonAnimation;
  std::string runAnim = "run";
  std::string attackAnim = "attack";
  bool isShowDemo = false;  // it stays until it is sent away

  void CallSupport() override;
  void SetCompleted();  // sends it away

  BOOST_DESCRIBE_CLASS(AirplaneSupport, (SupportPlane), (skeletonAnimation, runAnim, attackAnim),
                       (), ())

 private:
  enum Phase { kComing, kFiring, kLeaving };

  void Fly(float deltaTime) override;
  void Enter(Phase phase);
  void MoveToward(Vec2 place, float share);
  void HandleEvent(TrackEntry& entry, const std::string& name);

  Phase Step = kComing;
  float timeInStep_ = 0;  // s
};

}  // namespace game
