#pragma once

#include <boost/describe/class.hpp>

#include "engine/Component.h"
#include "engine/data/Binding.h"
#include "engine/motion/SplinePath.h"

namespace engine {

// Carries its object along a path at a steady speed.
class SplineMover : public Component {
 public:
  Ref<SplinePath> path;
  float speed = 3;  // units a second
  bool looksAlong = false;
  Bindings finished;  // at the end of a path without a loop

  // Starts on a path from its beginning.
  void Follow(Ref<SplinePath> path);
  void Pause() { isPaused_ = true; }
  void Resume() { isPaused_ = false; }
  bool isPlaying() const { return path && !isPaused_ && !hasFinished_; }
  bool hasFinished() const { return hasFinished_; }

  void EachFrame() override;

  BOOST_DESCRIBE_CLASS(SplineMover, (), (path, speed, looksAlong, finished, Pause, Resume), (), ())

 private:
  float walked_ = 0;  // units, over all rounds
  bool isPaused_ = false;
  bool hasFinished_ = false;
};

}  // namespace engine
