#pragma once

#include <boost/describe.hpp>
#include <functional>

#include "core/CachingComponent.h"
#include "core/Game.h"
#include "engine/Math.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Collision.h"
#include "level/layout/Carrier.h"

namespace game {

// A platform that spins, falls or slides once the player steps on it, or comes near. One that fell
// is back a little later.
class BayCau : public CachingComponent, public Carrier {
 public:
  enum class Style { Spinning, Falling, Moving };
  BOOST_DESCRIBE_NESTED_ENUM(Style, Spinning, Falling, Moving)

  Style style = Style::Falling;
  std::function<void()> OnActionStart;
  bool isRun = false;
  bool followKorrin = false;  // it runs while it is at most `distance` ahead of him
  float distance = 10;
  float delayTime = 0;  // s
  float runTime = 2;    // s, one way
  bool isPingPong = false;
  float pingPongDelayTime = 0;  // s at each end
  bool vibrating = false;       // before it falls
  float vibratingDeltaTime = 0.06f;
  float vibratingAmount = 2;  // degrees
  bool selfControll = true;   // else a step on it starts `controllerBay`
  Ref<BayCau> controllerBay;
  Ref<BayCau> nextBay;  // follows `nextDelayTime` later
  float nextDelayTime = 0;
  float targetEulerZ = 0;
  float gravity = -9.82f;
  float speedFall = 0;
  Vec2 targetMovePoint;  // from where it starts

  void OnStart();
  void OnUpdate(float deltaTime);
  void OnDelay(float deltaTime);
  void PreRunning();
  void Running(float deltaTime);
  void PreSpinning();
  void Spinning(float deltaTime);
  void PreFalling() { _speedFall = speedFall; }
  void Falling(float deltaTime);
  void PreMoving();
  void Moving(float deltaTime);
  Way WayOfRide() const override;

  void TriggerEntered(Collider& other) override;
  void Collided(const Collision& collision) override { TriggerEntered(collision.other); }

  BOOST_DESCRIBE_CLASS(BayCau, (),
                       (style, isRun, followKorrin, distance, delayTime, runTime, isPingPong,
                        pingPongDelayTime, vibrating, vibratingDeltaTime, vibratingAmount,
                        selfControll, controllerBay, nextBay, nextDelayTime, targetEulerZ, gravity,
                        speedFall, targetMovePoint),
                       (), ())

 private:
  void MoveTo(Vec2 place);
  void ReachEnd();
  void ComeBack();

  bool _isRunning = false;
  bool _finished = false;
  float _pingPongDelayTime = 0;  // s of rest left
  float _startEulerZ = 0, _targetEulerZ = 0;
  float _speedFall = 0;
  float _time = 0;        // s that it has glided, or fallen
  float _usualDelay = 0;  // s
  Vec2 _startPoint, _targetMovePoint;
};

}  // namespace game
