#pragma once

#include <functional>

#include "player/effects/PlayerEffect.h"

namespace game {

// A soldier comes back to life.
class PlayerHoiSinh : public PlayerEffect {
 public:
  // Calls back at the moment in which the soldier himself should appear.
  void OnPlay(std::function<void()> OnStartEvent);

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(PlayerHoiSinh, (PlayerEffect), (), (), ())

 private:
  std::function<void()> onStartEvent_;
};

}  // namespace game
