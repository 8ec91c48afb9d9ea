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
  void FeelGround();
  bool IsOnFeet() const;  // on the ground, and about to stay there
  bool CanJump() const;
  bool MayTurn(bool isNewWay) const;
  void Sit();
  void Freeze();
  void Run(float direction);
  void Rest();
  void Jump();
  void PlayBody();
  void Tumble() const;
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
  int framesInAir_ = 0;
  int framesHeldBack_ = 0;      // by a wall
  bool leftOnPurpose_ = false;  // the ground: by a jump, or down through a platform
};

}  // namespace game
