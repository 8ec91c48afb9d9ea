#pragma once

#include <string_view>

#include "core/Game.h"
#include "engine/SceneObject.h"
#include "engine/skeleton/Bone.h"

namespace game {

// A gun is a pair of bones: shots leave the muzzle, away from the one behind it.
class Barrel {
 public:
  Barrel() = default;
  Barrel(Skeleton& skeleton, std::string_view muzzle, std::string_view back)
      : muzzle_(skeleton.FindBone(muzzle)), back_(skeleton.FindBone(back)) {}

  Vec2 position() const { return muzzle_.position(); }
  Vec2 direction() const { return (muzzle_.position() - back_.position()).Normalized(); }

 private:
  engine::Bone muzzle_;
  engine::Bone back_;
};

// A point of the world as a skeleton sees it when it looks right: where a bone without a parent
// must stand to lie on it.
inline Vec2 SeenBy(const Skeleton& skeleton, Vec2 point) {
  const Vec2 local = skeleton.object().pose().Inverse().Point(point);
  return {skeleton.flipX ? -local.x : local.x, local.y};
}

}  // namespace game
