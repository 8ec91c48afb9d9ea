#pragma once

#include <memory>

#include "core/Game.h"
#include "engine/Input.h"

namespace game {

// Lets one player bring the soldier to the boss of a level, unhurt and with his own gun in his
// hands, and another fight from then on.
class Escort : public InputSource {
 public:
  Escort(std::shared_ptr<InputSource> guide, std::shared_ptr<InputSource> fighter)
      : guide_(std::move(guide)), fighter_(std::move(fighter)) {}
  void Poll(Input& input) override;

 private:
  std::shared_ptr<InputSource> guide_, fighter_;
  bool hasArrived_ = false;
};

}  // namespace game
