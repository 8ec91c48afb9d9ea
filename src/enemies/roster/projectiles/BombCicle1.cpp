/*
 * Lets a bomb fall, bounce once, lie blinking and explode. OnUpdate moves it until TriggerEntered
 * has it Lying, and only then does delay_ run down. Both the blast and a fall into a pit switch
 * the object off, and WhenSwitchedOff then tells the callback given to Init.
 */
#include "enemies/roster/projectiles/BombCicle1.h"

#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "engine/motion/FrameAnimator.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kSpin = -1;          // degrees a frame
constexpr float kLostSpeed = -15;    // units/s: it has fallen into a pit
constexpr float kWeakestBounce = 2;  // units/s
constexpr float kStrongestBounce = 3;
constexpr float kReach = 2;        // units, at size 1
constexpr float kNervousPace = 2;  // of its blinking

}  // namespace

void BombCicle1::Init(float damage, float delay, Vec2 position, float size,
                      std::function<void(BombCicle1&)> callback) {
  callback_ = std::move(callback);
  damage_ = damage;
  delay_ = delay;
  size_ = size;
  speed_ = 0;
  obstacleContact_ = 0;
  phase_ = Phase::Falling;
  object().SetPosition(position);
  object().SetLocalScale({size, size});
  animation->speed = 1;
  isInit = true;
}

void BombCicle1::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (phase_ != Phase::Lying) return Fall(deltaTime);
  delay_ -= deltaTime;
  if (delay_ <= 0) Explode();
}

void BombCicle1::Fall(float deltaTime) {
  object().SetRotation(object().rotation() + kSpin);
  object().SetPosition(object().position() + Vec2{0, speed_ * deltaTime});
  speed_ += g * deltaTime;
  if (speed_ < kLostSpeed) object().Switch(false);
}

void BombCicle1::TriggerEntered(Collider& other) {
  const SceneObject& met = other.object();
  // Only the first obstacle gets a draw, and a 1 lets the bomb drop through it; the counter bars
  // later ones from that chance.
  if (obstacleMask.Has(met.layer()) && ++obstacleContact_ == 1 && RandomUpTo(0, 2) == 1) return;
  if (met.tag != TagString::GROUND && met.tag != TagString::OBSTACLE) return;
  // The first landing throws it up at 2 to 3 units/s. Contacts made while it still rises are
  // ignored, so it lies down only once it falls again.
  if (phase_ == Phase::Falling) {
    phase_ = Phase::Bouncing;
    speed_ = RandomReal(kWeakestBounce, kStrongestBounce);
  } else if (speed_ < 0) {
    phase_ = Phase::Lying;
    speed_ = 0;
    animation->speed = kNervousPace;
  }
}

void BombCicle1::Explode() {
  // A bomb of size 1.5 reaches 3 units.
  HurtKorrins(object().position(), kReach * size_, damage_, EWeapon::NONE,
              &BaseCharactor::GetPosition);
  Game().fxManager->ShowFxNo01(object().position(), size_);
  object().Switch(false);
}

void BombCicle1::WhenSwitchedOff() {
  Projectile::WhenSwitchedOff();
  // The callback is emptied before it is called, so it runs once for each Init, and may itself
  // call Init with a new one that stays.
  if (const auto callback = std::exchange(callback_, nullptr)) callback(*this);
}

}  // namespace game
