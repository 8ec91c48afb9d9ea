#include "level/traps/BayCau.h"

#include <cmath>
#include <utility>

#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/World.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/CharacterController.h"
#include "engine/physics/Collider.h"
#include "level/InLevel.h"
#include "player/PlayerMain.h"

namespace game {

void BayCau::OnStart() {
  _finished = false;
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
  std::exchange(_isRunning, true) ? Running(deltaTime) : PreRunning();
}

void BayCau::OnDelay(float deltaTime) {
  delayTime -= deltaTime;
  if (style == Falling && vibrating)
    object().SetLocalRotation(vibratingAmount *
                              (2 * PingPong(LevelTime() / vibratingDeltaTime, 1) - 1));
}

void BayCau::PreRunning() {
  _speedFall = speedFall;
  if (nextBay) {
    nextBay->isRun = true;
    nextBay->delayTime = nextDelayTime;
  }
  if (OnActionStart) OnActionStart();
}

void BayCau::Running(float deltaTime) {
  if (style == Falling) {
    object().SetPosition(object().position() + object().up() * _speedFall * deltaTime);
    _speedFall += gravity * deltaTime;
  } else if (_pingPongDelayTime > 0) {
    _pingPongDelayTime -= deltaTime;
  } else {
    style == Spinning ? Spin(deltaTime) : Slide(deltaTime);
  }
}

void BayCau::Spin(float deltaTime) {
  const float target = isOnWayBack_ ? _startEulerZ : targetEulerZ;
  const float step = std::abs(targetEulerZ - _startEulerZ) / runTime * deltaTime;
  const float angle = MovedToward(object().localRotation(), target, step);
  object().SetLocalRotation(angle);
  if (angle == target) ReachEnd();
}

void BayCau::Slide(float deltaTime) {
  const Vec2 start = _startPoint, end = start + targetMovePoint;
  if (isPingPong && pingPongDelayTime == 0) {
    const float part = PingPong(_time / runTime, 1);
    _time += deltaTime;
    return MoveTo(Lerp(start, end, part * part * (3 - 2 * part)));
  }
  const Vec2 target = isOnWayBack_ ? start : end;
  const Vec2 place =
      MovedToward(object().position(), target, Distance(start, end) / runTime * deltaTime);
  MoveTo(place);
  if (place == target) ReachEnd();
}

// Whoever stands on it goes along.
void BayCau::MoveTo(Vec2 place) {
  constexpr Vec2 kFeet{0.6f, 0.2f};
  SceneObject& soldier = LocalSoldier().object();
  const bool isAboard =
      LocalSoldier()._controller->isGrounded() &&
      object().Find<Collider>()->bounds().Overlaps(Rect::Around(soldier.position(), kFeet));
  if (isAboard) soldier.SetPosition(soldier.position() + place - object().position());
  object().SetPosition(place);
}

void BayCau::ReachEnd() {
  _finished = !isPingPong;
  _isRunning = false;
  _pingPongDelayTime = pingPongDelayTime;
  isOnWayBack_ = !isOnWayBack_;
}

}  // namespace game
