/*
 * Steers a drone from its launch to its place in the air, then hands each frame to its laser and
 * bursts when that is over. The laser gets no updates during the flight, so its warning starts on
 * arrival.
 */
#include "bosses/t_rex/MiniLaserBoss1_3.h"

#include "bosses/t_rex/LaserBoss1_3.h"

namespace game {
namespace {

constexpr float kStraightTime = 0.2f;  // s
constexpr float kTurnTime = 5;         // s after which it would turn on the spot
constexpr float kNear = 0.2f;          // units
constexpr int kBurst = 5;

}  // namespace

void MiniLaserBoss1_3::InitObjec(Vec2 direction, Vec2 targetMove, float speedMove) {
  // The drone itself carries no damage; its laser has its own.
  SetValue(object().position(), direction, 0, speedMove);
  targetMove_ = targetMove;
  isMoveDone_ = false;
  time_ = 0;
}

void MiniLaserBoss1_3::OnUpdate(float deltaTime) {
  if (!isMoveDone_) return FlyUp(deltaTime);
  laser->UpdateObject(deltaTime);
  if (laser->IsOver()) hideAction();
}

void MiniLaserBoss1_3::FlyUp(float deltaTime) {
  object().SetPosition(object().position() + object().right() * (Speed * deltaTime));
  time_ += deltaTime;
  if (time_ <= kStraightTime) return;
  const Vec2 way = targetMove_ - object().position();
  const float heading = object().rotation();
  // The share of the remaining angle that it turns each frame grows with time: 1.2 s after launch
  // it is a fifth.
  const float share = Clamp01((time_ - kStraightTime) / kTurnTime);
  isMoveDone_ = way.Length() < kNear;
  // On arrival it points straight down.
  object().SetRotation(isMoveDone_ ? AngleOf({0, -1})
                                   : heading + DeltaAngle(heading, AngleOf(way)) * share);
}

void MiniLaserBoss1_3::hideAction() {
  ShowHit(kBurst);
  object().Switch(false);
}

}  // namespace game
