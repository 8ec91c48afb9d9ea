#pragma once

#include <string>

#include "core/Game.h"
#include "engine/skeleton/Bone.h"

namespace game {

// Points a gun by moving the bone that its skeleton aims at.
class GunAim {
 public:
  float smoothTime = 0.2f;  // s that the gun lags behind
  float lockDistance = 1;   // units beside the goal at which he pulls the trigger

  void Take(Skeleton& skeleton, const std::string& boneTarget);
  void StartAt(const engine::Bone& muzzle);  // where the gun points now
  // Follows a point, as the skeleton sees it when it looks right. True while the gun is nearly on
  // it.
  bool Follow(Vec2 goal, float deltaTime);

 private:
  Ref<Skeleton> skeleton_;
  engine::Bone bone_;
  Vec2 target_;
  Vec2 velocity_;
};

}  // namespace game
