/*
 * Moves a skeleton's aim bone smoothly towards a goal: Take comes first, then StartAt, then Follow
 * in each frame.
 */
#include "enemies/GunAim.h"

#include "engine/motion/Smoothing.h"

namespace game {

void GunAim::Take(Skeleton& skeleton, const std::string& boneTarget) {
  skeleton_ = skeleton;
  bone_ = skeleton.FindBone(boneTarget);
}

void GunAim::StartAt(const engine::Bone& muzzle) {
  const Vec2 point = muzzle.fromObject();
  // Mirrored on a flipped skeleton, because targets are kept as if it looked right.
  target_ = {skeleton_->flipX ? -point.x : point.x, point.y};
  velocity_ = {};
  bone_.SetLocalPosition(target_);
}

bool GunAim::Follow(Vec2 goal, float deltaTime) {
  target_ = Smoothed(target_, goal, velocity_, smoothTime, kAnySpeed, deltaTime);
  bone_.SetLocalPosition(target_);
  return Distance(target_, goal) < lockDistance;
}

}  // namespace game
