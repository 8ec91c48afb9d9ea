#pragma once

#include <memory>
#include <optional>

#include "core/Game.h"
#include "engine/Input.h"

namespace game {

// Goes to his post in a boss's arena, or as near as he gets, and stays there with the trigger held,
// whatever comes. A boss who travels on is followed to his next stop.
class Sentry : public InputSource {
 public:
  // 0 is the left edge of the arena, 1 the right one. In a level, a guide brings him there unhurt.
  explicit Sentry(float post, std::shared_ptr<InputSource> guide = nullptr)
      : post_(post), guide_(std::move(guide)) {}
  void Poll(Input& input) override;

 private:
  void FollowGuide(Input& input);
  void FollowBoss(Input& input);

  float post_;
  std::shared_ptr<InputSource> guide_;
  bool hasArrived_ = false;
  std::optional<float> x_;
  float lastX_ = 0;
  int heldUp_ = 0;  // frames
};

}  // namespace game
