#pragma once

#include <memory>
#include <optional>

#include "core/Game.h"
#include "engine/Input.h"

namespace game {

// Goes to his post in a boss's arena, or as near as he gets, and stays there with the trigger held,
// whatever comes.
class Sentry : public InputSource {
 public:
  // 0 is the left edge of the arena, 1 the right one. The guide follows a boss who travels on to
  // his next stop.
  Sentry(float post, bool sits, std::shared_ptr<InputSource> guide = nullptr)
      : post_(post), sits_(sits), guide_(std::move(guide)) {}
  void Poll(Input& input) override;

 private:
  void FollowBoss(Input& input);

  float post_;
  bool sits_;
  std::shared_ptr<InputSource> guide_;
  std::optional<float> x_;
  float width_ = 0;  // of the arena in which he took his post
  float lastX_ = 0;
  int framesStuck_ = 0;
  int heldUp_ = 0;  // frames in all
};

}  // namespace game
