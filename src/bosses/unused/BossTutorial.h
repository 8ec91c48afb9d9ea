#pragma once

#include <boost/describe/class.hpp>
#include <string>
#include <vector>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// A boss that is only shown: it comes slowly to its height and plays one attack.
class BossTutorial : public Component {
 public:
  std::vector<Ref<Skeleton>> skeletonAnimation;
  std::string attack;
  std::vector<Ref<SceneObject>> TiaSet;  // its lightning

  void Show();
  void HandleEvent(TrackEntry& /*entry*/, const std::string& /*event*/) {}  // it hurts nobody

  BOOST_DESCRIBE_CLASS(BossTutorial, (), (skeletonAnimation, attack, TiaSet, Show), (), ())

 private:
  void Attack();
};

}  // namespace game
