#pragma once

#include <boost/describe/class.hpp>
#include <functional>

#include "core/Game.h"
#include "engine/Component.h"
#include "engine/Math.h"

namespace engine {
class SplineMover;
}

namespace game {

class PlayerInput;
class PlayerMain;

// Drives the soldier on its object with the buttons that a player has: after a marker that runs
// along a path, and as the `NPC_ActionBox`es on his way say.
class NPC_FakeControl final : public Component {
 public:
  Ref<SplineMover> spline;
  float MaxDistanceToMainPlayer = 5;  // units: from there on he neither sits nor waits

  void OnUpdate(float deltaTime);

  void Jump(bool isJump);
  Routine TouchJump();  // presses the button and lets it go
  void SetShoot(bool IsShooting);
  void Sit(bool IsSit);
  void SetIdle(bool IsIdle);
  void ShowSkill();
  void OnSit();
  void OnIdle();
  void OnMove();
  bool IsMove() const;

  // There is one timer: a new start drops the old call.
  void StartTimer(float countdown, std::function<void()> timeoutFunc);
  void RunTimer(float deltaTime);
  void KeepDistanceToMainPlayer();
  void OnCheckStuckFinished();

  void AtCreation() override;

  BOOST_DESCRIBE_CLASS(NPC_FakeControl, (), (spline, MaxDistanceToMainPlayer), (), ())

 private:
  PlayerInput& input() const;
  bool WaitsForPlayer();
  void CheckStuck();

  Ref<PlayerMain> NPC_Player;
  bool IsSit = false;
  bool IsIdle = false;
  bool isWaiting_ = false;
  bool isShooting_ = false;
  Vec2 LastNPCPosition;  // when the check began whether he is stuck
  float Countdown = 0;   // s
  std::function<void()> OnCountdownTimerHasExpired;
};

}  // namespace game
