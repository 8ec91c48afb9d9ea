/*
 * Turns the distance to a spot in the arena into held keys, frame by frame: he walks until he is
 * within 0.2 units of it, then stands or crouches there and shoots. The spot is kept in x_ between
 * frames, and is worked out anew when the arena changes its width or a guide has led him on.
 */
#include "tools/Sentry.h"

#include <cmath>
#include <utility>

#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/Arena.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"
#include "tools/BossFight.h"

namespace game {

void Sentry::Poll(Input& input) {
  constexpr float kRoom = 1;      // units from the edge
  constexpr float kThere = 0.2f;  // units
  constexpr int kPatience = 120;  // frames, before what bars his way
  constexpr int kSetsOff = 5;     // frames, in which nothing does
  if (!IsGameRunning()) return;
  if (guide_ && !FightingBoss()) return FollowBoss(input);
  const auto [min, max] = Arena::Bounds();
  const float width = max.x - min.x;  // some bosses widen it
  // In an arena from 10 to 30, a post of 0.25 lies at 11 + 0.25 * 18 = 15.5.
  if (std::exchange(width_, width) != width || !x_) x_ = Lerp(min.x + kRoom, max.x - kRoom, post_);

  const float x = LocalSoldier().GetPosition().x;
  const float toGo = *x_ - x;
  const bool isThere = std::abs(toGo) < kThere;
  const bool hasMoved = std::abs(x - std::exchange(lastX_, x)) > 0.01f;
  framesStuck_ = isThere || hasMoved ? 0 : framesStuck_ + 1;
  const bool isStuck = framesStuck_ > kSetsOff;
  // The count is not reset when he gets free, so the waits at several obstacles add up; once it is
  // used up, he settles for where he stands.
  if (isStuck && ++heldUp_ > kPatience) x_ = x;
  input.SetKey(Key::Left, !isThere && toGo < 0);
  input.SetKey(Key::Right, !isThere && toGo > 0);
  input.SetKey(Key::Space, isStuck);
  input.SetKey(Key::Down, isThere && sits_);
  input.SetKey(Key::X, isThere);
}

void Sentry::FollowBoss(Input& input) {
  guide_->Poll(input);
  // The next arena may be just as wide, and would then not be noticed by its width.
  x_.reset();
  if (!FightingBoss()) return;
  for (const Key key : {Key::Down, Key::Space, Key::C}) input.SetKey(key, false);
}

}  // namespace game
