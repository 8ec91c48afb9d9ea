#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// A dummy to shoot at. Nothing harms it, but ice holds it for a while.
class PreviewEnemy final : public Component {
 public:
  Ref<Skeleton> skeletonAnimation;
  std::string animIce, animIdle;
  bool isIce = false;

  void ShowIce();

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PreviewEnemy, (), (skeletonAnimation, animIce, animIdle), (), ())

 private:
  void Thaw(TrackEntry&);
};

}  // namespace game
