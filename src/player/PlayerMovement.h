#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

class PlayerMain;

// Runs, jumps, sits and flies, and says what the body should play.
class PlayerMovement {
 public:
  explicit PlayerMovement(PlayerMain& player);

  void Move(int movement);
  void Fall(float gravityScale);  // without steering
  Vec2 velocity() const { return velocity_; }

 private:
  bool MayTurn() const;
  void Sit();
  void Run(float direction, bool mayTurn);
  void Stand();
  void Jump();
  void PlayBody();
  void Advance();
  void KeepInView();
  void ResizeBox(float height);

  PlayerMain& player_;
  const Vec2 standingOffset_;  // of the body's box
  const Vec2 standingSize_;
  Vec2 velocity_;        // units/s
  float direction_ = 0;  // -1, 0 or 1
  float speed_ = 0;      // units/s that he is heading for
  bool hasJumped_ = false;
};

}  // namespace game
