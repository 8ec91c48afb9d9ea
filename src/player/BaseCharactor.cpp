/*
 * Freezes a character, frees it and times its return to normal speed. Freezing comes in two forms
 * that share the FREEZE state: one glides to a point and is ended by UnFreeze, which starts the
 * count towards normal speed; the other stops the body where it is and ends when its time is up.
 * Both counts advance in UpdateBaseCharacter.
 */
#include "player/BaseCharactor.h"

#include "engine/SceneObject.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Body.h"

namespace game {
namespace {

constexpr float kSlowTime = 5;      // s
constexpr float kGravityScale = 3;  // of a body that is not frozen

}  // namespace

Vec2 BaseCharactor::Origin() const {
  return object().position() + (tfOrigin ? tfOrigin->localPosition() : Vec2{});
}

Vec2 BaseCharactor::GetPosition() const {
  // An inactive character reports the zero point, not where it stands.
  return object().isActive() ? object().position() : Vec2{};
}

void BaseCharactor::Steer(int movement) {
  if (!IsHelpless()) EMovement = movement;
}

void BaseCharactor::Freeze(Vec2 pos, float speed, float /*TimeEndSlow*/, float /*speed_down*/) {
  if (IsDead()) return;
  // The way divided by the speed gives the time: 6 units at a speed of 3 take 2 s. The speed must
  // not be 0.
  Tween::Move(object(), pos, Distance(object().position(), pos) / speed);
  IsGround = false;
  EMovement = FREEZE;
}

void BaseCharactor::UnFreeze() {
  if (EMovement != FREEZE) return;
  EMovement = Release;
  Tween::CancelAllOf(object());
  DownSpeed();
}

void BaseCharactor::FreezeNoSlow(float TimeFreeze) {
  if (IsDead()) return;
  TIME_FREEZE = TimeFreeze;
  if (const Ref<Body>& body = rigidbody2D()) {
    body->velocity = {};
    // Without this, gravity would pull the body down while it is held.
    body->gravityScale = 0;
  }
  EMovement = FREEZE;
}

void BaseCharactor::UnFreezeNoSlow() {
  if (EMovement != FREEZE) return;
  EMovement = Release;
  if (const Ref<Body>& body = rigidbody2D()) body->gravityScale = kGravityScale;
}

void BaseCharactor::OnUpdate(float deltaTime) { UpdateBaseCharacter(deltaTime); }

void BaseCharactor::DownSpeed() {
  // A further call starts the count of 5 s anew.
  timeSpeed = 0;
  active_Count_Down = true;
}

void BaseCharactor::UpdateBaseCharacter(float deltaTime) {
  timeSpeed += deltaTime;
  if (active_Count_Down && timeSpeed >= kSlowTime) {
    Normal_Speed();
    active_Count_Down = false;
  }
  if (TIME_FREEZE <= 0) return;
  TIME_FREEZE -= deltaTime;
  if (TIME_FREEZE <= 0) UnFreezeNoSlow();
}

}  // namespace game
