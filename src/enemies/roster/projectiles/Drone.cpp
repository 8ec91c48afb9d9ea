/*
 * Moves a drone through two stages told apart by lifeTime_: a figure read from two curves, then a
 * straight dive at a point fixed when the figure ends. FreeDrove replaces both with a plain fall.
 * Arrival, a collision, a solid trigger contact or damage leads to Burst, which switches the drone
 * off and hurts players around the blast. Being switched off is also what tells the launcher,
 * through hideAction_.
 */
#include "enemies/roster/projectiles/Drone.h"

#include "core/data/TagString.h"
#include "enemies/HurtKorrins.h"
#include "enemies/Owner.h"
#include "engine/SceneObject.h"
#include "engine/motion/Smoothing.h"
#include "engine/physics/Collider.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "level/camera/CameraController.h"
#include "player/PlayerMain.h"

namespace game {
namespace {

constexpr float kFigureTime = 2;     // s to fly the whole figure
constexpr float kAttackTime = 2.5f;  // s until it dives
constexpr float kRadius = 1.5f;

}  // namespace

void Drone::Init(float damage, float speed, std::function<void()> hideAction) {
  hideAction_ = std::move(hideAction);
  damage_ = damage;
  speed_ = speed;
  startPos_ = object().position();
  // A start left of or level with the camera's centre flies the curve as drawn; a start to the
  // right mirrors it, so the figure leads toward the centre.
  side_ = startPos_.x <= LevelCamera().Position().x ? 1 : -1;
  idX_ = RandomBelow(0, static_cast<int>(curvesX.size()));
  idY_ = RandomBelow(0, static_cast<int>(curvesY.size()));
  skeletonAnimation->ClearAll();
  skeletonAnimation->Play(0, skeletonAnimation->data->clips.at(Walk), /*isLooping=*/true);
  lifeTime_ = 0;
  isFree_ = false;
  isInit = true;
}

void Drone::OnUpdate(float deltaTime) {
  if (!isInit) return;
  if (isFree_) {
    object().SetPosition(object().position() - Vec2{0, speed_ * deltaTime});
    if (object().position().y < LevelCamera().viewPos.minY - kRadius)
      DisableObject();  // into a pit
  } else if (lifeTime_ < kAttackTime) {
    FlyFigure(deltaTime);
  } else {
    Dive(deltaTime);
  }
}

void Drone::FlyFigure(float deltaTime) {
  // The share is capped at 1, so the drone waits at the end of its curves from 2 s until the dive
  // at 2.5 s; at 1 s it is 0.5.
  const float time = std::min(lifeTime_ / kFigureTime, 1.0f);
  const Vec2 way{side_ * curvesX.at(idX_).At(time), curvesY.at(idY_).At(time)};
  object().SetPosition(startPos_ + way);
  lifeTime_ += deltaTime;
  if (lifeTime_ < kAttackTime) return;
  // Read once, on the frame that ends the figure, so a player who moves on can dodge the dive.
  korrinPos_ = LocalSoldier().GetPosition();
  skeletonAnimation->Play(1, skeletonAnimation->data->clips.at(Hit), /*isLooping=*/true);
}

void Drone::Dive(float deltaTime) {
  object().SetPosition(MovedToward(object().position(), korrinPos_, speed_ * deltaTime));
  // Exact equality works only because the step toward the point must end on it and not pass it.
  if (object().position() == korrinPos_) Explosive();
}

void Drone::FreeDrove() {
  // A drone that was not launched stays put, and the launcher is no longer told when this one
  // goes.
  isFree_ = isInit;
  hideAction_ = {};
}

void Drone::Explosive() { Burst(object().position()); }

void Drone::Burst(Vec2 middleOfBlast) {
  const Vec2 place = object().position();
  DisableObject();
  HurtKorrins(middleOfBlast, kRadius, damage_, EWeapon::NONE, &BaseCharactor::GetPosition);
  Game().fxManager->ShowFxNo01(place, 1);
}

void Drone::AddHealthPoint(float addHP, EWeapon) {
  // There is no health to count down: a loss of any size bursts it, and a gain does nothing.
  if (isInit && addHP < 0) Explosive();
}

void Drone::Collided(const Collision&) {
  if (isInit) Explosive();
}

void Drone::TriggerEntered(Collider& other) {
  const Ref<ISkill> skill = FindOwner<ISkill>(other);
  // Ground stops only a falling drone; one that is still steered flies through it.
  const bool passes = other.isTrigger || (TagOf(other) == TagString::GROUND && !isFree_) ||
                      (skill && skill->IsInVisible());
  if (!isInit || passes) return;
  // The blast is measured to a soldier's feet, which are beyond its reach when it strikes his head.
  const Ref<BaseCharactor> struck = FindOwner<BaseCharactor>(other);
  Burst(struck ? struck->GetPosition() : object().position());
}

void Drone::WhenSwitchedOff() {
  Projectile::WhenSwitchedOff();
  // The action is taken out before it is called, so it runs once even if it switches the drone off
  // or launches it again.
  if (const auto action = std::exchange(hideAction_, {})) action();
}

}  // namespace game
