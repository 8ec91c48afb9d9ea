#pragma once

#include <boost/describe/class.hpp>
#include <string>

#include "core/Game.h"
#include "engine/skeleton/Skeleton.h"

namespace game {

// An effect that a skeleton shows for a while on a soldier.
class PlayerEffect : public Component {
 public:
  Ref<Skeleton> skeleton;
  std::string anim;

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PlayerEffect, (), (skeleton, anim), (), ())

 protected:
  static constexpr int kUntilHidden = 0;  // times
  // Plays the clip so many times, then hides.
  void Show(int times);
  // Once and quickly, at a place in the world.
  void ShowAt(Vec2 position);

 private:
  void Count(TrackEntry& entry);
  int timesLeft_ = 0;
};

}  // namespace game
