#pragma once

#include <optional>

#include "core/Game.h"
#include "engine/Input.h"

namespace game {

// Goes to his post in a boss's arena and stays there with the trigger held, whatever comes.
class Sentry : public InputSource {
 public:
  // 0 is the left edge of the arena, 1 the right one.
  explicit Sentry(float post) : post_(post) {}
  void Poll(Input& input) override;

 private:
  float post_;
  std::optional<float> x_;
  float lastX_ = 0;
};

}  // namespace game
