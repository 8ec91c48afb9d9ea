/*
 * Moves one platform through waiting, starting and running, according to its style. OnStart() must
 * come first, as it records the place, angle and delay that later steps go back to. OnUpdate()
 * then counts down the delay, spends one call on PreRunning() to prepare the move, and moves in
 * the calls after that. A fall ends in ComeBack(), a slide or spin in ReachEnd(), but the smooth
 * glide goes on without end.
 */
#include "level/traps/BayCau.h"

#include <cmath>
#include <utility>

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Smoothing.h"
#include "engine/motion/Tween.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kTimeAway = 3;   // s from the beginning of a fall until it is back
constexpr float kFadeIn = 0.4f;  // s

}  // namespace

void BayCau::OnStart() {
  _finished = false;
  _usualDelay = delayTime;
  _startPoint = object().position();
  _startEulerZ = object().localRotation();
  _time = 0;
}

Carrier::Way BayCau::WayOfRide() const {
  return {_startPoint, _startPoint + targetMovePoint, object().Find<Collider>()->bounds().Size().x};
}

void BayCau::TriggerEntered(Collider& other) {
  if (IsKorrin(other)) (selfControll ? *this : *controllerBay).isRun = true;
}

void BayCau::OnUpdate(float deltaTime) {
  if (followKorrin) isRun = object().position().x - LocalSoldier().GetPosition().x <= distance;
  if (!isRun || _finished) return;
  if (delayTime > 0) return OnDelay(deltaTime);
  if (std::exchange(_isRunning, true)) {
    Running(deltaTime);
  } else {
    PreRunning();
  }
}

void BayCau::OnDelay(float deltaTime) {
  delayTime -= deltaTime;
  // PingPong's 0 to 1 is stretched to -1 to 1: with 0.06 s and 2 degrees it swings from -2 to 2 in
  // 0.06 s, and back in the next.
  if (style == Style::Falling && vibrating)
    object().SetLocalRotation(vibratingAmount *
                              (2 * PingPong(LevelTime() / vibratingDeltaTime, 1) - 1));
}

void BayCau::PreRunning() {
  if (style == Style::Spinning) PreSpinning();
  if (style == Style::Falling) PreFalling();
  if (style == Style::Moving) PreMoving();
  if (nextBay) {
    nextBay->isRun = true;
    // Only this one wait is replaced; after a fall the next platform returns to the delay it
    // recorded in OnStart().
    nextBay->delayTime = nextDelayTime;
  }
  if (OnActionStart) OnActionStart();
}

void BayCau::Running(float deltaTime) {
  if (style == Style::Falling) return Falling(deltaTime);
  if (_pingPongDelayTime > 0) {
    _pingPongDelayTime -= deltaTime;
  } else {
    if (style == Style::Spinning) {
      Spinning(deltaTime);
    } else {
      Moving(deltaTime);
    }
  }
}

void BayCau::Falling(float deltaTime) {
  object().SetPosition(object().position() + object().up() * _speedFall * deltaTime);
  _speedFall += gravity * deltaTime;
  _time += deltaTime;
  if (_time >= kTimeAway) ComeBack();
}

// Else whoever is left behind could only go on by a fall into the pit.
void BayCau::ComeBack() {
  object().SetPosition(_startPoint);
  object().SetLocalRotation(_startEulerZ);
  // _finished stays false, so a new step on it can make it fall again.
  isRun = _isRunning = false;
  delayTime = _usualDelay;
  _time = 0;
  if (const Ref<SpriteRenderer> picture = object().Find<SpriteRenderer>())
    Tween::Value(object(), 0, 1, kFadeIn, [picture](float alpha) { picture->color.a = alpha; });
}

void BayCau::PreSpinning() {
  _targetEulerZ = object().localRotation() == _startEulerZ ? targetEulerZ : _startEulerZ;
}

void BayCau::Spinning(float deltaTime) {
  // The whole turn takes runTime: from 0 to 90 degrees in 2 s is 45 degrees a second.
  const float step = std::abs(targetEulerZ - _startEulerZ) / runTime * deltaTime;
  const float angle = MovedToward(object().localRotation(), _targetEulerZ, step);
  object().SetLocalRotation(angle);
  if (angle == _targetEulerZ) ReachEnd();
}

void BayCau::PreMoving() {
  const Vec2 place = object().position(), end = _startPoint + targetMovePoint;
  // The farther end becomes the goal: from the start that is the end point, from the end point the
  // start.
  _targetMovePoint = Distance(place, end) >= Distance(place, _startPoint) ? end : _startPoint;
}

void BayCau::Moving(float deltaTime) {
  if (isPingPong && pingPongDelayTime == 0) {
    // With a runTime of 2 s, 0.5 s gives part 0.25, eased below to about 0.16 of the way, and 1 s
    // gives half.
    const float part = PingPong(_time / runTime, 1);
    _time += deltaTime;
    return MoveTo(_startPoint + targetMovePoint * (part * part * (3 - 2 * part)));
  }
  const float step = targetMovePoint.Length() / runTime * deltaTime;
  const Vec2 place = MovedToward(object().position(), _targetMovePoint, step);
  MoveTo(place);
  if (place == _targetMovePoint) ReachEnd();
}

// Whoever stands on it goes along.
void BayCau::MoveTo(Vec2 place) {
  constexpr Vec2 kFeet{0.6f, 0.2f};
  SceneObject& soldier = LocalSoldier().object();
  const bool isAboard =
      LocalSoldier()._controller->isGrounded() &&
      object().Find<Collider>()->bounds().Overlaps(Rect::Around(soldier.position(), kFeet));
  // Must come before the platform itself moves, since the shift is measured from its old position.
  if (isAboard) soldier.SetPosition(soldier.position() + place - object().position());
  object().SetPosition(place);
}

void BayCau::ReachEnd() {
  _finished = !isPingPong;
  // With isPingPong this sends the next update through PreRunning() again, which picks the other
  // end before the rest is counted down.
  _isRunning = false;
  _pingPongDelayTime = pingPongDelayTime;
}

}  // namespace game
