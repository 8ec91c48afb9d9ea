#include "enemies/GunAim.h"

#include "engine/motion/Smoothing.h"

namespace game {
namespace {

constexpr float kSmoothTime = 0.2f;  // s that the gun lags behind
constexpr float kLockDistance = 1;   // units beside the goal at which he pulls the trigger

}  // namespace

void GunAim::Take(Skeleton& skeleton, const std::string& boneTarget) {
  skeleton_ = skeleton;
  bone_ = skeleton.FindBone(boneTarget);
}

void GunAim::StartAt(const engine::Bone& muzzle) {
  const Vec2 point = muzzle.fromObject();
  target_ = {skeleton_->flipX ? -point.x : point.x, point.y};
  velocity_ = {};
  bone_.SetLocalPosition(target_);
}

bool GunAim::Follow(Vec2 goal, float deltaTime) {
  target_ = Smoothed(target_, goal, velocity_, kSmoothTime, kAnySpeed, deltaTime);
  bone_.SetLocalPosition(target_);
  return Distance(target_, goal) < kLockDistance;
}

}  // namespace game
