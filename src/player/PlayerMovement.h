#pragma once

#include "core/Game.h"
#include "engine/Math.h"

namespace game {

class PlayerMain;

// Runs, jumps, sits and flies, and says what the body should play.
class PlayerMovement {
 public:
  explicit PlayerMovement(PlayerMain& player);

  void Move(int movement);        // one frame
  void Fall(float gravityScale);  // without a will of his own
  void PlaceAt(Vec2 place);       // at rest

 private:
  bool IsOnFeet() const;  // on the ground, and about to stay there
  bool MayTurn() const;
  void Sit();
  void Freeze();
  void Run(float direction);
  void Rest();
  void Jump();
  void PlayBody();
  void Advance();
  void Step();
  void KeepInView();
  void SetHeight(float scale);

  PlayerMain& player_;
  const Vec2 standingOffset_;  // of the body's box
  const Vec2 standingSize_;
  Vec2 velocity_;           // units/s
  float direction_ = 0;     // -1, 0 or 1
  float speed_ = 0;         // units/s
  bool hasJumped_ = false;  // in this frame
};

}  // namespace game
