#pragma once

#include <cstdint>

#include "core/Game.h"
#include "engine/Input.h"
#include "engine/Random.h"
#include "tools/ScriptedPlayer.h"

namespace game {

// Presses the game's keys at random for a while. Before and after that the scripted player plays.
class Fumbler : public InputSource {
 public:
  Fumbler(std::uint64_t seed, float fromSecond, float seconds);

  bool IsDone() const { return frame_ >= lastFrame_; }
  void Poll(Input& input) override;

 private:
  void Fumble(Input& input);
  bool Happens(float every);  // in this frame; s, on average

  Random random_;
  ScriptedPlayer player_;
  long frame_ = 0;
  long firstFrame_, lastFrame_;
};

}  // namespace game
