/*
 * Flies a rocket along its own up direction while Steer turns it in stages: toward a random stray
 * angle, then toward the target, then not at all. Init sets every timer anew, so the same object
 * can be launched again. Ground, a visible player or too long out of view ends the flight through
 * Hide, and WhenSwitchedOff then passes the rocket to the onHide callback.
 */
#include "enemies/roster/projectiles/RocketBossType1.h"

#include "core/data/LayerInt.h"
#include "core/data/TagString.h"
#include "enemies/IHealth.h"
#include "enemies/Owner.h"
#include "engine/draw/Painter.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "player/ISkill.h"

namespace game {
namespace {

constexpr float kUnseenTime = 5;       // s out of view, in all, that end it
constexpr int kStray = 15;             // degrees to either side
constexpr float kStrayLag = 0.5f;      // s
constexpr float kHuntLag = 0.2f;       // s
constexpr float kAcceleration = 3.6f;  // units/s²
constexpr float kImpactReach = 5;      // units

// Rotation 0 points up, hence the quarter turn: a direction to the right gives 0 - 90 = -90, which
// wraps to 270.
float HeadingOf(Vec2 direction) { return Repeat(AngleOf(direction) - 90, 360); }

}  // namespace

void RocketBossType1::Init(const Ref<SceneObject>& target,
                           std::function<void(RocketBossType1&)> onHide, float damage, float speed,
                           Vec2 direction, Vec2 position, float timeDelayTarget) {
  OnHide = std::move(onHide);
  target_ = target;
  damage_ = damage;
  speed_ = speed;
  object().SetPosition(position);
  object().SetRotation(HeadingOf(direction));
  object().SetLocalScale({1, 1});
  object().Switch(true);
  coolDownHide_ = kUnseenTime;
  coolDownDelayTarget_ = timeDelayTarget;
  coolDownTarget_ = timeTarget;
  // Whole degrees are drawn with the upper bound left out, so a heading of 90 strays to between 75
  // and 104.
  strayAngle_ = std::trunc(HeadingOf(direction)) + RandomBelow(-kStray, kStray);
  // The smoothing works with this from frame to frame, so a turn left over from an earlier flight
  // must not carry into the new one.
  turnSpeed_ = 0;
  isInit = true;
}

void RocketBossType1::OnUpdate(float deltaTime) {
  if (!isInit) return;
  // The time is summed over the whole flight; coming back into view stops the count but does not
  // refill it.
  if (!renderer->isVisible()) coolDownHide_ -= deltaTime;
  if (coolDownHide_ <= 0) return Hide();
  Steer(deltaTime);
  object().SetPosition(object().position() + object().up() * (speed_ * deltaTime));
  speed_ += kAcceleration * deltaTime;
}

void RocketBossType1::Steer(float deltaTime) {
  if (coolDownDelayTarget_ > 0) {
    coolDownDelayTarget_ -= deltaTime;
    RotateTo(strayAngle_, kStrayLag, deltaTime);
  } else if (coolDownTarget_ > 0 && target_) {
    coolDownTarget_ -= deltaTime;
    RotateTo(HeadingOf(target_->position() - object().position()), kHuntLag, deltaTime);
  }
}

void RocketBossType1::RotateTo(float targetZ, float time, float deltaTime) {
  object().SetRotation(
      SmoothedAngle(object().rotation(), targetZ, turnSpeed_, time, kAnySpeed, deltaTime));
}

void RocketBossType1::TriggerEntered(Collider& other) {
  if (!isInit) return;
  const SceneObject& met = other.object();
  FxManager& effects = *Game().fxManager;
  // Ground is checked first and ends the rocket without harming anyone.
  if (met.tag == TagString::GROUND) {
    effects.ShowEffNo02(Impact({0, -1}, LayerInt::GROUND), {1, 1});
    return Hide();
  }
  const Ref<ISkill> skill = FindOwner<ISkill>(other);
  // The rocket passes through whatever is not the player, and through a player whose skill makes
  // him invisible.
  if (TagOf(other) != TagString::KORRIN || (skill && skill->IsInVisible())) return;
  effects.ShowFxNo01(Impact(other.bounds().Center() - object().position(), met.layer()), 1);
  Hide();
  if (const Ref<IHealth> health = FindOwner<IHealth>(other))
    health->AddHealthPoint(-damage_, EWeapon::NONE);
}

Vec2 RocketBossType1::Impact(Vec2 direction, int layer) const {
  const Vec2 place = object().position();
  // The ray looks only at the layer that was struck, to put the effect on its surface; if it meets
  // nothing within 5 units, the rocket's own position serves.
  const auto hit =
      world().Get<Physics>().CastRay(place, direction, kImpactReach, LayerMask::Of(layer));
  return hit ? hit->point : place;
}

void RocketBossType1::WhenSwitchedOff() {
  Projectile::WhenSwitchedOff();
  // The member is emptied before the call, so a callback that launches this rocket again can store
  // a new one without losing it.
  if (const auto onHide = std::exchange(OnHide, nullptr)) onHide(*this);
}

}  // namespace game
