/*
 * Moves a boss over the ground by code, with shared moves for its attacks. WalkBy, WalkTo and Fly
 * all ask FootingAt for the height at the new place, and FootingAt remembers the last ground it
 * found. Facing is the sign of the object's x scale, so Flip is what turns it. Disarm brings a
 * boss killed in the air down to that same footing.
 */
#include "bosses/frame/BossOnFoot.h"

#include <cmath>
#include <utility>

#include "bosses/frame/Omen.h"
#include "bosses/frame/Stagecraft.h"
#include "core/data/LayerInt.h"
#include "engine/motion/Smoothing.h"
#include "engine/motion/Tween.h"
#include "engine/physics/Physics.h"
#include "fx/FxManager.h"
#include "gameplay/GameManager.h"
#include "level/InLevel.h"
#include "player/BaseCharactor.h"
#include "weapons/projectiles/BulletEnemy.h"
#include "weapons/projectiles/BulletManager.h"

namespace game {
namespace {

constexpr int kRageTrack = 3;
constexpr float kHighestStep = 3;     // units
constexpr float kDeepestGround = 20;  // units
constexpr float kSoles = 0.2f;        // units: a soldier stands a little above the ground
constexpr float kLandingTime = 0.1f;  // s for which it is dangerous

}  // namespace

float BossOnFoot::Facing() const { return object().localScale().x < 0 ? -1 : 1; }

void BossOnFoot::Flip(bool facesRight) {
  const Vec2 scale = object().localScale();
  // Only the sign changes, so a scale of -1.2 turned right becomes 1.2 and the size is kept.
  object().SetLocalScale({std::copysign(scale.x, facesRight ? 1.0f : -1.0f), scale.y});
}

void BossOnFoot::FaceTarget() { Flip(X() < TargetPosition().x); }

float BossOnFoot::DistanceToTarget() const { return std::abs(X() - TargetPosition().x); }

float BossOnFoot::FootingAt(float x) {
  // The search starts 3 units above the boss, so that ground rising ahead of it is still found.
  const auto hit = GroundBelow({x, GetPosition().y + kHighestStep}, kDeepestGround,
                               LayerMask::Of(LayerInt::GROUND));
  if (hit) ground_ = hit->y;
  // Over a pit the last height stays in force. Before any ground has been found, the target's
  // height stands in for it and is remembered too.
  if (!ground_) ground_ = TargetPosition().y;
  return *ground_;
}

void BossOnFoot::WalkBy(float way) { object().SetPosition({X() + way, FootingAt(X() + way)}); }

bool BossOnFoot::WalkTo(float x, float step) {
  const float next = MovedToward(X(), x, step);
  object().SetPosition({next, FootingAt(next)});
  return next == x;
}

bool BossOnFoot::Fly(Vec2& velocity, float gravityScale, float deltaTime) {
  // The caller must keep `velocity` from frame to frame, since the fall builds up in it.
  velocity.y += Physics::kGravity * gravityScale * deltaTime;
  const Vec2 next = GetPosition() + velocity * deltaTime;
  const float ground = FootingAt(next.x);
  object().SetPosition({next.x, std::max(next.y, ground)});
  // Rising does not count as landing, or a leap would end in the frame in which it leaves the
  // ground.
  return velocity.y <= 0 && next.y <= ground;
}

Vec2 BossOnFoot::HeadingOf(const std::string& muzzle, const std::string& rear) const {
  return (BoneOf(muzzle).position() - BoneOf(rear).position()).Normalized();
}

void BossOnFoot::FireBullet(int type, Vec2 muzzle, Vec2 heading, float damage, float speed) const {
  BulletManager& bullets = *Game().bulletManager;
  bullets.CreateBulletEnemy(type, heading, muzzle, damage, speed, /*angle=*/0)->useByBoss = true;
}

void BossOnFoot::Pound(Vec2 place, float reach, float damage) {
  const auto& side = Game().ListKorrin;
  for (size_t i = 0; i < side.size(); ++i) {  // who dies of it may leave the list
    const Ref<IHealth> health = side[i].As<IHealth>();
    if (!health) continue;
    const Vec2 way = side[i]->GetPosition() - place;
    // There is no lower limit: with the place at 0, a soldier at 0.2 or anywhere below is hurt,
    // one who has jumped to 0.5 is not.
    if (way.y <= kSoles && std::abs(way.x) <= reach) health->AddHealthPoint(-damage, EWeapon::NONE);
  }
}

void BossOnFoot::MarkLanding(Omen& omen, float secondsToLand) {
  // Switching it on starts its clock and books its end, so it must be off while the times are set.
  // A landing in 1 s gives a lead of 0.9 and a life of 1.1.
  omen.object().Switch(false);
  omen.lead = secondsToLand - kLandingTime;
  omen.life = secondsToLand + kLandingTime;
  omen.object().Switch(true);
}

bool BossOnFoot::Enrage() {
  // Later calls stop here, so callers can tie what happens once to the result.
  if (std::exchange(isEnraged_, true)) return false;
  skeletonAnimation->Play(kRageTrack, "rage", /*isLooping=*/true);
  object().Child("Fury")->Switch(true);
  return true;
}

void BossOnFoot::Blast(Vec2 place, float scale) {
  Game().fxManager->ShowFxNoSpine01(0, place, {scale, scale});
}

// Killed in a leap, it drops.
void BossOnFoot::Disarm() {
  constexpr float kDropTime = 0.35f;   // s
  constexpr float kRaisesDust = 0.5f;  // units that it drops
  BossFrame::Disarm();
  // This also ends the rage and aim clips. It has to come before Fall starts the death clip, which
  // it would otherwise wipe out.
  skeletonAnimation->ClearAll();
  skeletonAnimation->timeScale = 1;
  // Killed at 4 above ground at 1, it drops 3 units and raises dust; on the ground the height is 0
  // and it stays put.
  const float height = GetPosition().y - FootingAt(X());
  Tween drop = Tween::MoveLocalY(object(), object().localPosition().y - height, kDropTime);
  drop.With(Ease::CubicIn);
  if (height > kRaisesDust) drop.Then([this] { object().Child("Rubble")->Switch(true); });
}

}  // namespace game
