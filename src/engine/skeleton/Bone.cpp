/*
 * Reads and writes one bone through its skeleton's pose, and keeps no values of its own. The world
 * getters start from the bone's posed axes and origin; the local ones use its block of plain
 * values, and a write there marks the skeleton as not posed.
 */
#include "engine/skeleton/Bone.h"

#include "engine/SceneObject.h"

namespace engine {

Vec2 Bone::position() const { return skeleton_->object().pose().Point(fromObject()); }

float Bone::rotation() const {
  return AngleOf(skeleton_->Space().Direction(skeleton_->Pose().Bone(index_).right));
}

Vec2 Bone::fromObject() const {
  // Only x is mirrored: with flipX, an origin of (2, 1) comes back as (-2, 1).
  const Vec2 point = skeleton_->Pose().Bone(index_).origin;
  return {skeleton_->flipX ? -point.x : point.x, point.y};
}

Vec2 Bone::localPosition() const { return {Value(SkeletonData::kX), Value(SkeletonData::kY)}; }

float Bone::localRotation() const { return Value(SkeletonData::kTurn); }

void Bone::SetLocalPosition(Vec2 position) {
  SetValue(SkeletonData::kX, position.x);
  SetValue(SkeletonData::kY, position.y);
}

void Bone::SetLocalRotation(float degrees) { SetValue(SkeletonData::kTurn, degrees); }

float Bone::Value(int value) const {
  return skeleton_->Pose().Value(index_ * SkeletonData::kBoneValues + value);
}

void Bone::SetValue(int value, float to) {
  skeleton_->Pose().SetValue(index_ * SkeletonData::kBoneValues + value, to);
  skeleton_->isPosed_ = false;
}

}  // namespace engine
