#pragma once

#include "player/unused/SupportPlane.h"

namespace game {

// The bomber crosses the view, the more often the higher its level is.
class AirplaneBombSupport final : public SupportPlane {
 public:
  int count = 3;          // passes left
  int countNodeBomb = 0;  // places for a bomb that this pass has flown over

  void CallSupport() override;

  BOOST_DESCRIBE_CLASS(AirplaneBombSupport, (SupportPlane), (), (), ())

 private:
  void Fly(float deltaTime) override;
  void BeginPass();

  float timeCreateBomb = 0;  // s since the last of those places
};

}  // namespace game
