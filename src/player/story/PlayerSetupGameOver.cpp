/*
 * Runs the closing scene as a chain of steps: a pause, a run to the target, a jump when the plane
 * calls for it, and boarding. EachFrame advances the chain, and Begin restarts the clock that each
 * step reads. The scene ends when the plane reports that it is gone, not when he boards. OnSkip
 * ends it early, also when the run takes too long.
 */
#include "player/story/PlayerSetupGameOver.h"

#include <algorithm>

#include "engine/World.h"
#include "engine/camera/CameraRig.h"
#include "engine/draw/Camera.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"
#include "gameplay/GameMode.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/PlayerSpine.h"
#include "player/story/StoryPlane.h"

namespace game {
namespace {

constexpr float kWidestView = 4.8f;  // half its height, units
constexpr float kPause = 1;          // s before he sets off
constexpr float kLongestRun = 10;    // s: something is in his way
constexpr float kThere = 0.5f;       // units
constexpr float kReach = 0.2f;       // units between him and the plane
constexpr float kMatchReach = 1;

}  // namespace

void PlayerSetupGameOver::OnBegin() {
  hasJumped_ = hasEnded_ = false;
  Begin(Step::Wait);
  // Must follow Begin, which zeroes the clock. A value of 0.4 leaves 0.6 s of the 1 s pause.
  time_ = TimeRemoveOldAnim;
  object().Switch(true);
  CameraRig& rig = *LevelCamera().rig;
  // Widens the view but never narrows it: a size of 5.5 stays 5.5, while 4 becomes 4.8.
  rig.ZoomTo(std::max(kWidestView, rig.camera().orthographicSize));
  if (breach) StartRoutine(BreakIn());
}

Routine PlayerSetupGameOver::BreakIn() {
  constexpr int kBlast = 6;
  constexpr Vec2 kBlasts[] = {{-2.6f, 0.6f}, {2.4f, 0.9f}, {0, -0.8f}};  // units from its middle
  constexpr float kBetweenBlasts = 0.15f;                                // s
  // Takes off the same head start as the step clock, so the first blast comes at 0.5 s of the
  // pause. Three gaps of 0.15 s then open the hole at about 0.95 s, just before he sets off at 1
  // s.
  co_await Seconds(kPause / 2 - TimeRemoveOldAnim);
  for (const Vec2 place : kBlasts) {
    ShowExplosion(kBlast, breach->position() + place, /*scale=*/2);
    co_await Seconds(kBetweenBlasts);
  }
  breach->Switch(true);
}

void PlayerSetupGameOver::Begin(Step step) {
  step_ = step;
  time_ = 0;
}

void PlayerSetupGameOver::EachFrame() {
  if (hasEnded_ || object().IsHeld()) return;
  time_ += FrameTime();
  switch (step_) {
    case Step::Wait:
      if (time_ < kPause) break;
      LocalSoldier().skeletonAnimation->Clear(PlayerSpine::TRACK_ACTION);
      LocalSoldier().isAutoRun = true;
      Begin(Step::Run);
      break;
    case Step::Run:
      Run();
      break;
    case Step::Jump:
      TakeOnBoard();
      break;
    case Step::OnBoard:
      break;
  }
}

void PlayerSetupGameOver::Run() {
  const float way = tfTargetPlayer->position().x - LocalSoldier().object().position().x;
  if (std::abs(way) <= kThere) return CallPlane();
  if (time_ > kLongestRun) return OnSkip();
  LocalSoldier().OnMovement(way > 0 ? BaseCharactor::Right : BaseCharactor::Left);
}

void PlayerSetupGameOver::CallPlane() {
  LocalSoldier().isAutoRun = false;
  LocalSoldier()._PlayerSpine->OnIdle(true);
  Begin(Step::Jump);
  plane->Fly(
      [this](Vec2) {
        hasJumped_ = true;
        LocalSoldier()._PlayerInput->OnJump(true);
      },
      [this] { End(); });
}

void PlayerSetupGameOver::TakeOnBoard() {
  const float reach = GameMode::Instance().modePlay == GameMode::PvpMode ? kMatchReach : kReach;
  const float way = plane->object().position().y - LocalSoldier().object().position().y;
  // Only the height is compared. Asked anew each frame, since he and the plane have to meet after
  // the jump was called.
  if (!hasJumped_ || std::abs(way) > reach) return;
  Begin(Step::OnBoard);
  LocalSoldier().object().Switch(false);
}

void PlayerSetupGameOver::OnSkip() {
  // The idle pose is set only if he was still running by himself; otherwise CallPlane has set it
  // already or the run never began.
  if (std::exchange(LocalSoldier().isAutoRun, false)) LocalSoldier()._PlayerSpine->OnIdle(true);
  LocalSoldier().Steer(BaseCharactor::Release);
  End();
}

void PlayerSetupGameOver::End() {
  // A skip does not stop the plane, whose own report may still follow. Whichever comes first
  // raises OnEnded.
  if (std::exchange(hasEnded_, true)) return;
  OnEnded();
}

}  // namespace game
