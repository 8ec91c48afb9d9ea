/*
 * Repeats drop, landing and climb, each step starting the next. The first sight of it begins the
 * first drop; gravity does the falling, and a routine does the climbing.
 */
#include "level/traps/BayDap.h"

#include <utility>

#include "core/data/TagString.h"
#include "engine/Math.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "gameplay/GameState.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "weapons/EWeapon.h"

namespace game {

void BayDap::InitObject() {
  // Once it has been seen it may be in mid-fall, and startY must stay the height of the top.
  if (isInit) return;
  startY = object().position().y;
  colliderBay->Switch(false);
  Block(false);
}

void BayDap::BecameVisible() {
  // Has to precede the setting of isInit, or it would return without doing anything.
  InitObject();
  if (!std::exchange(isInit, true)) StartRoutine(Falling(startTimeDelay));
}

void BayDap::BecameInvisible() {
  if (LevelCamera().viewPos.minX > object().position().x &&
      LevelCamera().LeftCamera() > object().position().x)
    object().Switch(false);
}

Routine BayDap::Falling(float delay) {
  co_await Seconds(delay);
  rigidbody2D()->gravityScale = 1;
  colliderBay->Switch(true);
}

void BayDap::TriggerEntered(Collider& other) {
  if (IsKorrin(other)) Hurt(other, damage, EWeapon::BAY_DAP);
  // colliderBay is on only during a fall, so each drop lands once.
  if (other.object().tag == TagString::GROUND && colliderBay->isSwitchedOn()) Land();
}

void BayDap::Land() {
  particle->Play();
  rigidbody2D()->gravityScale = 0;
  rigidbody2D()->velocity = {};
  colliderBay->Switch(false);
  PlayIfHeard(mAudio);
  Block(true);
  StartRoutine(GoUp());
}

Routine BayDap::GoUp() {
  constexpr float kWinding = 5;  // units/s, each second
  co_await Seconds(1);
  Block(false);
  // The climb speeds up from zero by 5 units/s each second, and may end slightly above startY.
  for (float speed = 0; object().position().y < startY; speed += kWinding * kPhysicsStep) {
    co_await Until(IsGameRunning);
    const Vec2 place = object().position();
    object().SetPosition(place + Vec2{0, speed * kPhysicsStep});
  }
  StartRoutine(Falling(timeDelay));
}

void BayDap::Block(bool blocks) {
  for (const Ref<SceneObject>& stop : Stops) stop->Switch(blocks);
}

}  // namespace game
