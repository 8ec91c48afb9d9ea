/*
 * Steers an ally through the same input calls that a player's buttons make. Each update runs the
 * timer, lifts sit and idle orders if the player is too far off, and then picks one behaviour:
 * idle before sitting, sitting before waiting, waiting before walking to the spline's marker. A
 * single timer serves the stuck check: walking or a finished jump starts it, and too little
 * progress when it runs out leads to another jump.
 */
#include "player/support/NPC_FakeControl.h"

#include "engine/motion/SplineMover.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/PlayerInput.h"
#include "player/PlayerMain.h"
#include "player/SkillManager.h"

namespace game {
namespace {

constexpr Vec2 kStickDown{0.2f, -1};
constexpr float kAtMarker = 0.5f;    // units
constexpr float kJumpTime = 0.5f;    // s for which he holds the button
constexpr float kStuckTime = 3;      // s after a jump, or on his way
constexpr float kStuckDistance = 2;  // units: less in that time is stuck
constexpr float kMostLead = 3;       // units before the player from which he waits for him
constexpr float kLeastLead = 1;

}  // namespace

void NPC_FakeControl::AtCreation() { NPC_Player = object().Find<PlayerMain>(); }

PlayerInput& NPC_FakeControl::input() const { return *NPC_Player->_PlayerInput; }

void NPC_FakeControl::OnUpdate(float deltaTime) {
  if (NPC_Player->IsHelpless()) return;
  RunTimer(deltaTime);
  KeepDistanceToMainPlayer();
  // SetIdle has already let go of the stick, so nothing is left to do. Sitting differs: its stick
  // is held down anew in each update.
  if (IsIdle) return;
  if (IsSit) return OnSit();
  if (WaitsForPlayer()) return OnIdle();
  if (IsMove()) OnMove();
}

// The view follows both, so an ally who ran on would leave the player outside it.
bool NPC_FakeControl::WaitsForPlayer() {
  const float lead = object().position().x - LocalSoldier().GetPosition().x;
  // Two limits keep him from stopping and starting at every step. He stops at a lead of 3.2, still
  // waits at 2 and walks on at 0.9.
  return isWaiting_ = lead > (isWaiting_ ? kLeastLead : kMostLead);
}

void NPC_FakeControl::KeepDistanceToMainPlayer() {
  const Vec2 player = LocalSoldier().GetPosition();
  // Orders are dropped at this distance, before the update reads them, so he moves again in the
  // same frame.
  if (Distance(player, object().position()) >= MaxDistanceToMainPlayer) IsSit = IsIdle = false;
}

bool NPC_FakeControl::IsMove() const {
  // A finished spline counts too, as he may still have to catch up with the marker at its end.
  return spline && (spline->isPlaying() || spline->hasFinished());
}

void NPC_FakeControl::OnMove() {
  const float way = spline->object().position().x - object().position().x;
  if (std::abs(way) <= kAtMarker) return;
  input().OnMove(std::clamp(way, -1.0f, 1.0f), 0);
  // Starts a check only when none is running; a restart in each frame would keep the 3 s from ever
  // ending.
  if (!OnCountdownTimerHasExpired) CheckStuck();
}

// Who sits or waits is not stuck.
void NPC_FakeControl::OnSit() {
  input().OnMove(kStickDown.x, kStickDown.y);
  OnCountdownTimerHasExpired = {};
}

void NPC_FakeControl::OnIdle() {
  input().OnMoveEnd();
  OnCountdownTimerHasExpired = {};
}

void NPC_FakeControl::Sit(bool IsSit) { this->IsSit = IsSit; }

void NPC_FakeControl::SetIdle(bool IsIdle) {
  this->IsIdle = IsIdle;
  if (IsIdle) OnIdle();
}

void NPC_FakeControl::SetShoot(bool IsShooting) {
  isShooting_ = IsShooting;
  if (IsShooting) {
    input().OnShootDown();
  } else {
    input().OnShootUp();
  }
}

void NPC_FakeControl::ShowSkill() {
  Game().skillManager->ShowSkill(*NPC_Player, NPC_Player->IDChar);
}

void NPC_FakeControl::Jump(bool isJump) {
  input().OnJump(isJump);  // lets go of the trigger
  if (isJump) return;
  // Presses fire again after the jump if a shoot order still holds, because the jump let go of it.
  if (isShooting_) input().OnShootDown();
  Log::Info("++++++++++ Start check stuck timer after jump");
  CheckStuck();
}

void NPC_FakeControl::CheckStuck() {
  LastNPCPosition = object().position();
  StartTimer(kStuckTime, [this] { OnCheckStuckFinished(); });
}

Routine NPC_FakeControl::TouchJump() {
  Jump(true);
  co_await Seconds(kJumpTime);
  Jump(false);
}

void NPC_FakeControl::OnCheckStuckFinished() {
  // Less than 2 units from where the check began counts as stuck. The jump ends in CheckStuck, so
  // he tries again for as long as he stays there.
  if (Distance(object().position(), LastNPCPosition) >= kStuckDistance) return;
  Log::Info("+++++++++ NPC is stuck -> Jump now");
  StartRoutine(TouchJump());
}

void NPC_FakeControl::StartTimer(float countdown, std::function<void()> timeoutFunc) {
  Countdown = countdown;
  OnCountdownTimerHasExpired = std::move(timeoutFunc);
}

void NPC_FakeControl::RunTimer(float deltaTime) {
  if (!OnCountdownTimerHasExpired) return;
  Countdown -= deltaTime;
  // Empties the timer before the call, so a check that the call starts is not wiped afterwards.
  if (Countdown <= 0) std::exchange(OnCountdownTimerHasExpired, {})();
}

}  // namespace game
