#pragma once

#include "engine/skeleton/Skeleton.h"

namespace engine {

// A bone of one skeleton. What code writes here stays, unless a playing clip keys it.
class Bone {
 public:
  Bone() = default;
  Bone(Skeleton& skeleton, int index) : skeleton_(skeleton), index_(index) {}
  explicit operator bool() const { return bool(skeleton_); }

  Vec2 position() const;    // in the world
  float rotation() const;   // in the world, degrees
  Vec2 fromObject() const;  // from the skeleton's object, in its axes, mirrored as it is shown

  // In the bone that carries it, looking right.
  Vec2 localPosition() const;
  float localRotation() const;
  void SetLocalPosition(Vec2 position);
  void SetLocalRotation(float degrees);

 private:
  float Value(int value) const;
  void SetValue(int value, float to);

  Ref<Skeleton> skeleton_;
  int index_ = 0;
};

}  // namespace engine
