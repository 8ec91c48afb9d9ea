#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "core/Game.h"
#include "engine/Input.h"
#include "engine/Random.h"
#include "engine/Ref.h"

namespace game {

class GameManager;

// Lets another play, but now and then the soldier turns back, runs past everybody without a shot,
// or dies, also shortly before each zone. He pays for every revive and goes on.
class Mishaps : public InputSource {
 public:
  Mishaps(std::shared_ptr<InputSource> player, std::uint64_t seed);
  void Poll(Input& input) override;

 private:
  void FindZones();
  bool IsTimeToDie();
  bool Happens(float every);  // in this frame; s, on average
  int RandomFrames(float mostSeconds);

  struct Zone {
    Vec2 place;
    float diesBefore;  // units
  };

  std::shared_ptr<InputSource> player_;
  Random random_;
  Ref<GameManager> level_;  // that the zones are of
  std::vector<Zone> zones_;
  int framesBack_ = 0;  // left until he turns round again
  int framesOfRush_ = 0;
};

}  // namespace game
