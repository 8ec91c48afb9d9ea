#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "engine/skeleton/Skeleton.h"
#include "menus/demos/DemoBaseObject.h"

namespace game {

// The gunship: it flies in, strafes the ground and leaves.
class DemoAirplaneSp final : public DemoBaseObject {
 public:
  static constexpr float TIME_LIFE = 6;  // s of fire

  Ref<Skeleton> skeletonAnimation;
  std::string runAnim, attackAnim;
  Vec2 posTarget, posTarget2;  // where it fires, and where it goes then

  void Init() override;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(DemoAirplaneSp, (DemoBaseObject),
                       (skeletonAnimation, runAnim, attackAnim, posTarget, posTarget2), (), ())

 private:
  Routine Fly();
  Routine Approach(Vec2 place, float share);
  void HandleEvent(TrackEntry&, const std::string& event);
};

}  // namespace game
