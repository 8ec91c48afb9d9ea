/*
 * Steers a rocket by turning it a little toward a wanted course each frame and moving it the way
 * it points. The course starts as a random downward angle, follows the target while delay_ is
 * between 0 and -1, and then stays as it was last set. A hit, or too long out of view, switches
 * the object off.
 */
#include "bosses/tenguka/RocketBoss13.h"

#include "bosses/parts/HurtKorrin.h"
#include "core/data/TagString.h"
#include "enemies/Owner.h"
#include "engine/Random.h"
#include "fx/ShowExplosion.h"
#include "gameplay/GameManager.h"

namespace game {
namespace {

constexpr float kLeastSpeed = 5;  // units/s
constexpr float kDelayPerFrame = 0.01f;
constexpr float kHuntEnds = -1;  // of the delay
constexpr float kFirstAgility = 0.01f;
constexpr float kAgilityGain = 0.05f;  // a second
constexpr float kUnseenTime = 5;       // s
constexpr int kBurst = 5;

}  // namespace

void RocketBoss13::InitObject(const Ref<SceneObject>& target, float damage, float startSpeed,
                              float delay, Vec2 heading) {
  target_ = target;
  damage_ = damage;
  speed_ = std::max(startSpeed, kLeastSpeed);
  delay_ = delay;
  object().SetRotation(AngleOf(heading));
  course_ = static_cast<float>(RandomBelow(-150, -30));  // somewhere downward
  agility_ = kFirstAgility;
  coolDownHide_ = kUnseenTime;
  isInit = true;
}

void RocketBoss13::OnUpdate(float deltaTime) {
  if (!IsInView() && (coolDownHide_ -= deltaTime) <= 0) return InActive();
  // The delay counts frames, not seconds: from 0.3 the hunt starts after about 30 frames and lasts
  // for about 100 more.
  delay_ -= kDelayPerFrame;
  if (delay_ <= 0 && delay_ > kHuntEnds && target_)
    course_ = AngleOf(target_->position() - object().position());
  const float angle = object().rotation();
  // Only a share of the remaining angle is turned: at 0.01, a gap of 90 degrees closes by 0.9. The
  // share grows with time, so its curves get tighter.
  object().SetRotation(angle + DeltaAngle(angle, course_) * agility_);
  agility_ += kAgilityGain * deltaTime;
  Fly(object().right() * (speed_ * deltaTime));
}

void RocketBoss13::Meet(Collider& other) {
  // If the soldier could not be hurt, the rocket flies on without bursting.
  if (TagOf(other) == TagString::KORRIN && !HurtKorrin(other, damage_)) return;
  ShowExplosion(kBurst, object().position());
  InActive();
}

}  // namespace game
