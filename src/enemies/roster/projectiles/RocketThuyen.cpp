/*
 * Flies a rocket in two overlapping stages measured by time_. For the first second its position
 * comes from the curves, whatever its rotation; after that it dashes along its nose, ever faster.
 * Meanwhile the nose turns toward rotate_, which LockKorrin refreshes until 1.5 s, so the aim
 * still follows the player for the first half second of the dash.
 */
#include "enemies/roster/projectiles/RocketThuyen.h"

#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "enemies/machinery/Battlefield.h"
#include "fx/ShowExplosion.h"
#include "player/ISkill.h"

namespace game {
namespace {

constexpr float kLaunchTime = 1;  // s on its curve
constexpr float kAimTime = 1.5f;  // s for which it follows the player
constexpr float kUnseenTime = 5;  // s
constexpr float kGain = 0.5f;     // of its speed, each second
constexpr float kTurnRate = 2;    // shares of the remaining turn a second
constexpr int kBlast = 5;

}  // namespace

void RocketThuyen::Init(float damage, float speed, Vec2 position, Vec2 direction) {
  damage_ = damage;
  speed_ = speed;
  launchedAt_ = position;
  // A launch straight up counts as leftward, so the curve is never flattened to zero width.
  side_ = direction.x <= 0 ? -1 : 1;
  rotate_ = AngleOf(direction) - 90;
  object().SetPosition(position);
  object().SetRotation(rotate_);
  time_ = 0;
  coolDownHide_ = kUnseenTime;
  isInit = true;
}

void RocketThuyen::LockKorrin() {
  rotate_ = AngleOf(battlefield::PlayerOrigin() - object().position()) - 90;
}

void RocketThuyen::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (!IsInView()) coolDownHide_ -= deltaTime;
  if (coolDownHide_ <= 0) return object().Switch(false);
  time_ += deltaTime;
  if (time_ <= kLaunchTime) {
    object().SetPosition(launchedAt_ + Vec2{curveX.At(time_) * side_, curveY.At(time_)});
  } else {
    object().SetPosition(object().position() + object().up() * (speed_ * deltaTime));
    // Growth is proportional to the present speed: at 10 units/s, a step of 0.02 s adds 0.1.
    speed_ += speed_ * kGain * deltaTime;
  }
  if (time_ <= kAimTime) LockKorrin();
  const float now = object().rotation();
  // Turning goes on after the aim is fixed, closing 4% of the remaining angle in a 0.02 s step.
  object().SetRotation(now + DeltaAngle(now, rotate_) * kTurnRate * deltaTime);
}

void RocketThuyen::TriggerEntered(Collider& other) {
  const Ref<ISkill> skill = FindOwner<ISkill>(other);
  // Apart from an invisible player, whatever it touches sets it off; only the player loses health.
  if (!isInit || (skill && skill->IsInVisible())) return;
  if (TagOf(other) == TagString::KORRIN)
    FindOwner<IHealth>(other)->AddHealthPoint(-damage_, EWeapon::NONE);
  ShowExplosion(kBlast, object().position());
  object().Switch(false);
}

}  // namespace game
