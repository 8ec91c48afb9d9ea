/*
 * Takes the plane through three nodes: in to the second, where it waits, and on to the third once
 * the soldier touches it. OnBegin must come first, for EachFrame does nothing before it. One
 * callback tells of the arrival, the other of the plane's going out of view afterwards.
 */
#include "player/unused/AirplaneGameOver.h"

#include <cmath>

#include "core/data/TagString.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"

namespace game {
namespace {

constexpr float kComingSpeed = 2;  // units/s
constexpr float kLeavingSpeed = 3;
constexpr float kThere = 0.5f;  // units

}  // namespace

void AirplaneGameOver::OnBegin(std::function<void()> OnEndedStep1, std::function<void()> OnEnded) {
  OnEndedStep1_ = std::move(OnEndedStep1);
  OnEnded_ = std::move(OnEnded);
  step_ = Step::Come;
  isInit_ = true;
  object().SetPosition(tfNode.at(0)->position());
  object().Switch(true);
}

void AirplaneGameOver::EachFrame() {
  if (object().IsHeld()) return;
  if (!isInit_) return;
  if (step_ == Step::Come && FlyTo(*tfNode.at(1), kComingSpeed)) {
    step_ = Step::Wait;
    objump->Switch(true);
    isReadyToDestroy_ = true;
    OnEndedStep1_();
  } else if (step_ == Step::Leave && FlyTo(*tfNode.at(2), kLeavingSpeed)) {
    step_ = Step::Wait;
  }
}

bool AirplaneGameOver::FlyTo(const SceneObject& node, float speed) {
  const Vec2 goal = node.position();
  object().SetPosition(MovedToward(object().position(), goal, speed * FrameTime()));
  // Only the horizontal distance counts, so a step can end while the plane is still higher or
  // lower than the node.
  return std::abs(object().position().x - goal.x) < kThere;
}

void AirplaneGameOver::TriggerEntered(Collider& other) {
  if (other.object().tag != TagString::KORRIN) return;
  other.object().Switch(false);
  isReadyToDestroy_ = true;
  step_ = Step::Leave;
}

void AirplaneGameOver::BecameInvisible() {
  // Going out of view before the arrival or the touch must not end the scene.
  if (!isReadyToDestroy_) return;
  object().Switch(false);
  OnEnded_();
}

}  // namespace game
